namespace Darodo.Menus;

/// <summary>The button of the popup that offers the first refill free, with a larger tank.</summary>
public sealed class FirstFreeRefill : Component
{
    public Label l_capacity = null!;
    public Node panelToClose = null!;

    protected override void OnEnabled() =>
        l_capacity.Text = (Fuel2.MaxAmount + GlobalClass.Instance.firstFreeRefillTankIncrease).ToString();

    protected override void OnClicked()
    {
        UserSettings.Instance.FreeRefillGiven = true;
        Fuel2.EncreaseTank(GlobalClass.Instance.firstFreeRefillTankIncrease);
        Fuel2.Refill();
        l_capacity.Text = Fuel2.MaxAmount.ToString();
        panelToClose.Active = false;
    }
}
