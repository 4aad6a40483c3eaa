/*
 * Describes a weapon that the player does not own and shows either the blueprint count or the
 * price with a buy button. Init fills the whole view, and WeaponUpgradePanel calls it after
 * setting its own selection, because the counts and prices come from that panel and not from the
 * type passed in.
 */
namespace Darodo.Menus;

/// <summary>The data of a weapon that is not owned, with its price or its blueprints.</summary>
public sealed class WeaponInfoView : Component
{
    const int DamageKinds = 2;

    public WeaponUpgradePanel owner = null!;
    public Label l_description = null!;

    /// <summary>Ammunition, fire rate, least and greatest range, body and shield damage, damage radius.</summary>
    public readonly Label[] l_details = new Label[6];
    public Node blueprintInfo = null!;
    public Label l_blueprints = null!;
    public Node shopButtons = null!;
    public Node b_buy = null!;
    public Label l_buy_caption = null!;
    public PriceView priceView = null!;
    public WeaponType weapon;

    public void Init(WeaponType type, bool blueprint)
    {
        var texts = Strings.Instance;
        weapon = type;
        l_description.Text = texts.get_weapondesc(type);
        // One index picks the label, its wording and its value, so the labels must stand in the
        // order of the text keys, 0 to 5.
        for (int i = 0; i < l_details.Length; i++)
            l_details[i].Text = string.Format(
                texts.get_o($"weapon_bp{i}"),
                texts.get_weapon_detail(type, $"_bp{i}"),
                DamageKinds
            );

        (blueprintInfo.Active, shopButtons.Active) = (blueprint, !blueprint);
        if (blueprint)
        {
            string found =
                $"{owner.GetCollectedPartsForSelectedWeapon()}/{owner.GetNeededCollectedPartsForSelectedWeapon()}";
            l_blueprints.Text = string.Format(texts.get_u("_found_0_blueprints"), found);
            // The shop buttons are hidden by now, so the price can stay unset.
            return;
        }
        priceView.Node.Active = b_buy.Active = true;
        priceView.SetPrice(owner.GetCreditPrice(), owner.GetDollarPrice());
        MyTools.SetButtonActive(b_buy, true);
        l_buy_caption.Text = texts.get_u("purchase");
    }

    public void CollectableClicked() => PopupFinder.instance?.Show(weapon);
}
