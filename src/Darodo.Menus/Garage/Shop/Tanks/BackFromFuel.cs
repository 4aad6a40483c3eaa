namespace Darodo.Menus;

/// <summary>A button that returns to the last main screen without a fade.</summary>
public sealed class BackFromFuel : Component
{
    protected override void OnClicked()
    {
        var screens = Helper.Instance!;
        screens.currentPanel?.Active = false;
        screens.parentPanel?.Active = true;
        screens.currentPanel = screens.parentPanel;
    }
}
