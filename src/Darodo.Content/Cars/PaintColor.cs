/*
 * Keeps each colour in the enum value itself, so a cast gives the colour; members with equal
 * numbers would compare as equal.
 */
namespace Darodo.Content;

/// <summary>The body colours, as 0xRRGGBB.</summary>
enum PaintColor
{
    Crimson = 0xc2161c,
    Orange = 0xe8621a,
    Amber = 0xe39a1e,
    Yellow = 0xf7cf16,
    Lime = 0x7fcb22,
    Olive = 0x5c7038,
    Teal = 0x22b0a6,
    Sky = 0x1f8ce8,
    Midnight = 0x1e3480,
    Violet = 0x7230c4,
    Rose = 0xf0569a,
    Sand = 0xc0a570,
    Pearl = 0xe4e6ea,
    Graphite = 0x3b3e46,
}
