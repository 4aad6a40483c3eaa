namespace Darodo.Menus;

/// <summary>A button that shows and hides a panel of information.</summary>
public sealed class CarInfoToggle : Component
{
    public Node panel = null!;

    protected override void OnClicked() => panel.Active = !panel.Active;
}
