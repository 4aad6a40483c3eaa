/*
 * Names the colours for portraits as 0xRRGGBB integers, which Cast gives to each Face and
 * PortraitPainter converts for SVG.
 */
namespace Darodo.Content;

/// <summary>Skin, hair, cloth and glow.</summary>
static class PortraitColors
{
    public const int Pale = 0xecc9b0,
        Fair = 0xe2ae8a,
        Tan = 0xcb9168,
        Olive = 0xb58358,
        Brown = 0x8f5c3c,
        Dark = 0x694230;
    /// <summary>
    /// The groups do not restrict use: Cast also takes Chestnut for eyes and Cyan for trim.
    /// </summary>
    public const int Black = 0x22202a,
        Chestnut = 0x54331f,
        Ginger = 0xb24d1e,
        Blond = 0xdfb65a,
        Grey = 0x9aa0a8,
        White = 0xe4e8ee;
    public const int Leather = 0x3a2c28,
        Navy = 0x24395c,
        Khaki = 0x5a6238,
        Slate = 0x38414f,
        Crimson = 0xb02a2a,
        Sand = 0xa98a5c,
        Plum = 0x4b2a66;
    public const int Amber = 0xf5a41c,
        Cyan = 0x4fd8f0,
        Red = 0xff5340,
        Green = 0x6fe88a,
        Violet = 0xb877ff,
        Pink = 0xff5cb0,
        Blue = 0x5c9dff;
}
