namespace Darodo.Developer;

/// <summary>Shows a sample text, for judging a style.</summary>
public sealed class DemoScript : Component
{
    public GuiStyle? guiSkin;

    protected override void OnDebugGui()
    {
        var area = new Rect(Screen.Width / 2 - 100, 50, 200, 30);
        Gui.Box(area);
        Gui.Label(area, "Click Here", guiSkin);
    }
}
