namespace Darodo.Menus;

/// <summary>A button that closes a panel, through a fade if it has one; the fade's end must call <see cref="Faded"/>.</summary>
public sealed partial class ClosePanel : Component
{
    public Node panel = null!;
    public AlphaTween? ta_panel;

    protected override void OnClicked()
    {
        if (ta_panel is null)
            panel.Active = false;
        else
            ta_panel.PlayBack();
    }
}
