namespace Darodo.Spare;

/// <summary>Makes another screen's back button lead to the screen that it was opened from.</summary>
public sealed class ChangeBackButtonToGoHere : Component
{
    public TopBarAdd panelTopBarAdd = null!;
    public Node currentPanel = null!;

    public void Clicked() => panelTopBarAdd.GetTopBar().sw_back.activateUI = currentPanel;
}
