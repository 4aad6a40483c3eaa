namespace Darodo.Engine;

/// <summary>How the debug GUI writes a text.</summary>
public sealed record GuiStyle
{
    public static GuiStyle Plain { get; } = new();
    public static GuiStyle Centred { get; } = new() { Alignment = Pivot.Centre };

    public Color Color { get; init; } = Color.White;
    public Font Font { get; init; } = Font.Body;
    public float FontSize { get; init; } = 14;
    public Pivot Alignment { get; init; } = Pivot.TopLeft;

    /// <summary>Moves the text from where its rectangle puts it.</summary>
    public Vector2 Offset { get; init; }
    public bool Wraps { get; init; } = true;
}
