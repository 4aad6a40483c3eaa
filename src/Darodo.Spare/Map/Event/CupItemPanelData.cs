/*
 * Init sorts the item by its name into one of three kinds, and the description, amount and icon
 * follow from that.
 */
namespace Darodo.Spare;

/// <summary>A line of a cup's reward table: a pack of upgrades, a random upgrade or chips, and its chance.</summary>
public sealed class CupItemPanelData : Component
{
    public Label l_amount = null!;
    public Label l_description = null!;
    public Label l_percent = null!;
    public Sprite t_icon_upgrade = null!;
    public Node t_icon_premium = null!;

    public void Init(Item item, string percent)
    {
        var texts = Strings.Instance;
        bool isPack = item.name.Contains("pack");
        // A name with both words counts as a pack.
        bool isRandom = !isPack && item.name.Contains("random");
        l_description.Text =
            isPack ? $"{texts.GetUpgradeRarityName(item.rarity)}\n{texts.get_u("upgrades pack")}"
            : isRandom ? texts.get_u($"_{item.name}{item.rarity + 1}")
            : texts.get_u("chips");
        l_amount.Text = isPack ? $"x {item.amount}" : $"{item.amount}";
        l_amount.Node.Active = !isRandom;
        t_icon_upgrade.Node.Active = isPack || isRandom;
        t_icon_upgrade.SpriteName = CardsPanel.GetChipSpriteNameByRarity(item.rarity);
        // Exactly one of the two icons shows, the premium one being for chips.
        t_icon_premium.Active = !t_icon_upgrade.Node.Active;
        l_percent.Text = percent;
    }
}
