namespace Darodo.Racing;

/// <summary>Shows a hidden panel and hides a shown one.</summary>
public sealed class PanelToggle : Component
{
    public Node panel = null!;

    public void Clicked() => panel.Active = !panel.Active;
}
