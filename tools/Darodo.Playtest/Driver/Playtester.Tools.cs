namespace Darodo.Playtest;

// Working the developer windows.
public sealed partial class Playtester
{
    /// <summary>Clicks the first control whose caption begins so; on a slider, this many pixels right of its middle.</summary>
    public void ClickTool(string caption, float right = 0)
    {
        bool Fits((string Caption, Vector2 Point) control) =>
            control.Caption.StartsWith(caption, StringComparison.Ordinal);

        Until(() => Gui.Controls.Any(Fits), $"the tool control \"{caption}\"", seconds: 5);
        InputFeed.MovePointer(Gui.Controls.First(Fits).Point + new Vector2(right, 0));
        Frame();
        Press(Key.MouseLeft);
        Frame();
    }
}
