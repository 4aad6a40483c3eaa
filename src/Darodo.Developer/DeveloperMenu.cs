namespace Darodo.Developer;

/// <summary>A window of buttons that lead to the developer tools.</summary>
public sealed class DeveloperMenu : Component
{
    const float RowHeight = 30;

    public string title = "";
    public Vector2 corner;
    public (string Caption, Action Run)[] entries = [];

    /// <summary>Hides the window and shows it again.</summary>
    public Key key;
    public bool isOpen = true;

    /// <summary>While this holds, the window keeps out of the way.</summary>
    public Func<bool>? yields;

    protected override void OnDebugGui()
    {
        isOpen ^= key != Key.None && Keyboard.Pressed(key);
        if (isOpen && yields?.Invoke() != true)
            corner = Gui.Window(
                new(corner.X, corner.Y, 220, 32 + entries.Length * RowHeight),
                title,
                DrawEntries,
                draggable: true
            ).Min;
    }

    void DrawEntries()
    {
        foreach (var (row, entry) in entries.Index())
            if (Gui.Button(new(8, 28 + row * RowHeight, 204, RowHeight - 4), entry.Caption))
                entry.Run();
    }
}
