namespace Darodo.Menus;

/// <summary>A button that grants the pending increase of the fuel tank, and fills the tank of respawns.</summary>
public sealed class RefillClick : Component
{
    public Node panelToClose = null!;

    protected override void OnClicked()
    {
        Fuel2.EncreaseTank(GlobalClass.Instance.tankIncrease);
        Respawns.Refill();
        GlobalClass.Instance.tankIncrease = 0;
        panelToClose.Active = false;
    }
}
