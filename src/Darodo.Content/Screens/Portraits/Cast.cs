/*
 * Holds the looks of the curator and of the numbered avatars as plain data. Portraits picks a Face
 * from here by name, Mood swaps some of its words for an expression, and PortraitPainter draws the
 * parts that carry the resulting words.
 */
using static Darodo.Content.PortraitColors;

namespace Darodo.Content;

/// <summary>Who looks how. A boss is described with the car that he or she drives.</summary>
static class Cast
{
    /// <summary>
    /// The colours come in the order skin, hair, cloth, trim, glow. All are plain integers, so a
    /// mix-up still compiles. Hat is not set here and therefore equals Cloth. Under Mood.Beaten the
    /// word "sly" becomes "pout".
    /// </summary>
    public static readonly Face Curator = new(
        "fine arched suit bob specs sly headset",
        Fair,
        0xd5e2ee,
        Navy,
        Cyan,
        Cyan
    )
    {
        Eye = 0x2fa8c8,
        Lip = 0x9c4256,
    };

    /// <summary>
    /// The position is the avatar's name less one: "1" is the first entry and "25" the last, so
    /// inserting or reordering entries gives existing numbers another face. The order of words
    /// within an entry does not affect the drawing, and a word that no part carries draws nothing.
    /// </summary>
    public static readonly Face[] Avatars =
    [
        new("square jacket crop stubble stern smirk", Fair, Chestnut, Leather, Amber, Amber),
        new("fine arched racing ponytail sly", Fair, Chestnut, Crimson, White, Cyan),
        new("lean armour studs shaved mohawk war-paint stern grin", Tan, 0xe0342c, Slate, Black, Red),
        new("square racing helmet", Fair, Black, Crimson, White, Amber),
        new("fine arched jacket afro smile earrings", Brown, Black, 0xc98a1c, Black, Pink) { Eye = Chestnut },
        new("square suit shades goatee calm grim", Dark, Black, Slate, Crimson, Blue),
        new("lean overalls spikes respirator stern", Pale, 0x58c04a, Black, 0xc9b21c, Green),
        new("fine arched armour bob lips implant", Pale, Black, 0x8a2438, White, Red),
        new("square jacket crop headband beard stern grim aged", Tan, Grey, Black, Crimson, Amber),
        new("lean poncho crop stetson scarf stern", Olive, Black, 0x8a4a28, 0x2c7a84, Amber) { Hat = Leather },
        new("fine arched jacket shaved undercut lips scar", Tan, 0x3cb8e8, Plum, Cyan, Violet) { Lip = Plum },
        new("lean racing dreads calm grin", Brown, Black, 0x2c8a4c, 0xf0c82c, Green) { Eye = Chestnut },
        new("lean jacket hood visor grim", Fair, Black, Slate, Cyan, Cyan),
        new("fine arched overalls bun goggles smile", Fair, Ginger, White, Navy, Cyan) { Eye = 0x4a9a4a },
        new("square armour stubble patch stern grim scar", Fair, Chestnut, 0x7a3420, Amber, Red),
        new("lean jacket quiff wry smirk", Pale, Black, Crimson, White, Blue),
        new("fine arched fur long war-paint lips", Pale, White, Slate, 0x3f78b4, Blue),
        new("square armour helmet studs", Fair, Black, Black, Green, Green),
        new("square overalls afro shades moustache calm smirk chain", Brown, Black, 0xd8681c, Leather, Violet),
        new("fine arched suit long peaked lips", Olive, Black, Khaki, Black, Red) { Eye = Chestnut },
        new("lean armour shaved skull-paint grim", Tan, Black, Black, White, Violet),
        new("lean plaid crop beanie specs goatee calm smirk", Fair, Blond, 0x2c6a74, Slate, Cyan),
        new("fine arched racing shaved mohawk shades lips earrings", Dark, Pink, White, Pink, Pink),
        new("square racing slick implant stern grim aged", Olive, White, Navy, Amber, Cyan),
        new("fine arched jacket dreads scarf goggles", Tan, 0x8a2a3c, Khaki, Sand, Amber),
    ];
}
