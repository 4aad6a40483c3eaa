/*
 * Reads the held count whenever it is enabled or BoostersPanel refreshes it, shows it as "x3" and
 * hides it at zero; a click selects its booster in BoostersPanel.
 */
namespace Darodo.Menus;

/// <summary>An entry of the booster shop, with the number held.</summary>
public sealed class BoosterButton : Component
{
    public BoosterType booster;
    public Sprite s_bg = null!;
    public Label l_amount = null!;
    public int amount;

    public void Init()
    {
        amount = Inventory.GetBoosterCount(booster);
        l_amount.Text = $"x{amount}";
        l_amount.Enabled = amount > 0;
    }

    protected override void OnEnabled() => Init();

    protected override void OnClicked() => BoostersPanel.instance?.BoosterClicked(this);
}
