namespace Darodo.Content;

/// <summary>The colours of the interface.</summary>
public static class Palette
{
    /// <summary>For the one main action of a screen, and for what is new or won.</summary>
    public static readonly Color Amber = Color.Hex(0xf5a41c);

    /// <summary>For information.</summary>
    public static readonly Color Cyan = Color.Hex(0x4fd8f0);

    /// <summary>For danger, and for what is lacking.</summary>
    public static readonly Color Red = Color.Hex(0xf0503f);
    public static readonly Color Green = Color.Hex(0x6fdc6a);
    public static readonly Color Violet = Color.Hex(0xb877ff);
    public static readonly Color White = Color.White;

    /// <summary>Running text.</summary>
    public static readonly Color Pale = Color.Hex(0xd9e6f2);

    /// <summary>Text of lesser weight.</summary>
    public static readonly Color Muted = Color.Hex(0x93abc4);
    public static readonly Color Disabled = Color.Hex(0x6f7e8f);
    public static readonly Color Steel = Color.Hex(0x3d618a);

    /// <summary>The top and the foot of the player's own row in a table.</summary>
    public static readonly Color Own = Color.Hex(0xd98a10);
    public static readonly Color OwnShade = Color.Hex(0x8a4606);

    /// <summary>Shadows, outlines, and text on amber.</summary>
    public static readonly Color Ink = Color.Hex(0x0a121c);

    /// <summary>Copper, silver, gold, amethyst and ruby.</summary>
    public static readonly IReadOnlyList<Color> Rarities =
    [
        Color.Hex(0xd98a56),
        Color.Hex(0xc3d2e2),
        Color.Hex(0xffcf40),
        Violet,
        Color.Hex(0xff4d6a),
    ];
}
