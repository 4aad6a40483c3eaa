namespace Darodo.Content;

/// <summary>Who looks how.</summary>
static class Cast
{
    const int Pale = 0xecc9b0,
        Fair = 0xe2ae8a,
        Tan = 0xcb9168,
        Olive = 0xb58358,
        Brown = 0x8f5c3c,
        Dark = 0x694230;
    const int Black = 0x22202a,
        Chestnut = 0x54331f,
        Ginger = 0xb24d1e,
        Blond = 0xdfb65a,
        Grey = 0x9aa0a8,
        White = 0xe4e8ee;
    const int Leather = 0x3a2c28,
        Navy = 0x24395c,
        Khaki = 0x5a6238,
        Slate = 0x38414f,
        Crimson = 0xb02a2a,
        Sand = 0xa98a5c,
        Plum = 0x4b2a66;
    const int Amber = 0xf5a41c,
        Cyan = 0x4fd8f0,
        Red = 0xff5340,
        Green = 0x6fe88a,
        Violet = 0xb877ff,
        Pink = 0xff5cb0,
        Blue = 0x5c9dff;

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

    /// <summary>By the car that each drives.</summary>
    public static readonly Dictionary<CarIDs, Face> Bosses = new()
    {
        [CarIDs.Necrolancer] = new(
            "lean overalls crop goggles stubble wry smirk scar",
            Tan,
            Black,
            Slate,
            0x8a5a2a,
            Green
        ),
        [CarIDs.Stephanie] = new(
            "fine arched racing long smile earrings",
            Tan,
            Blond,
            0x1c9aa0,
            0xff7a59,
            Amber
        )
        {
            Eye = 0x2e9c9a,
            Lip = 0xd4544e,
        },
        [CarIDs.Rusty] = new(
            "square jacket crop peaked beard patch stern grim aged",
            Fair,
            Ginger,
            Navy,
            0xe3ae3c,
            Amber
        )
        {
            Hat = 0xd8d2c0,
        },
        [CarIDs.Motorheart] = new(
            "square fur long crown beard stern grim aged implant chain",
            Tan,
            Grey,
            0x6e1420,
            0xd9d2c4,
            Red
        ),
        [CarIDs.Beaver] = new(
            "square plaid crop beanie beard calm grin",
            Fair,
            Chestnut,
            Crimson,
            0xc9781e,
            Green
        ),
        [CarIDs.Inspector] = new(
            "lean suit crop fedora moustache stern grim aged",
            Pale,
            Grey,
            Sand,
            Navy,
            Blue
        )
        {
            Hat = Slate,
        },
        [CarIDs.Lightning] = new("lean racing spikes wry grin bolt", Fair, 0xf3e9a8, Black, 0xffd21c, Cyan)
        {
            Eye = 0x3c8ce0,
        },
        [CarIDs.Mountain] = new(
            "square fur crop goggles beard stern grim aged",
            Olive,
            White,
            0x2f5a78,
            0x8a6a48,
            Blue
        ),
        [CarIDs.Oscar] = new(
            "square suit quiff shades pencil calm grin",
            Tan,
            0x3a2418,
            0xd0a23a,
            Black,
            Amber
        ),
        [CarIDs.Space] = new("square racing crop space calm grim", Dark, Black, 0xd8dee6, 0xf0701c, Blue)
        {
            Eye = 0x5a3a22,
        },
        [CarIDs.Panthera] = new(
            "fine arched fur long domino sly earrings",
            Brown,
            0x17141f,
            Plum,
            0x2c2836,
            Violet
        )
        {
            Eye = 0xe8c22c,
            Lip = 0x7c1440,
        },
        [CarIDs.Prickly] = new(
            "fine arched poncho long stetson lips scar",
            Fair,
            Ginger,
            0x3f7046,
            Crimson,
            Amber
        )
        {
            Hat = 0x7a5230,
            Eye = 0x4a9a4a,
        },
        [CarIDs.Armorman] = new(
            "square armour army stubble stern grim scar cigar",
            Olive,
            Grey,
            Khaki,
            Amber,
            Red
        ),
        [CarIDs.Vendravoodoo] = new(
            "lean suit dreads top-hat skull-paint grin",
            Dark,
            Black,
            Plum,
            Crimson,
            Green
        )
        {
            Hat = Black,
            Eye = 0x7cf08a,
        },
        [CarIDs.Hacker] = new(
            "fine arched jacket shaved undercut visor lips headset",
            Pale,
            0xe83c9c,
            Black,
            Green,
            Green
        )
        {
            Lip = 0x3a2050,
        },
        [CarIDs.Phantom] = new("armour hood wraith", Pale, Black, 0x232a3a, 0x6a7c9c, Cyan),
        [CarIDs.Car33] = new(
            "lean cape suit slick goatee stern smirk aged",
            0xcfc8cc,
            Black,
            Black,
            0x9c1428,
            Violet
        )
        {
            Eye = 0xd02828,
        },
        [CarIDs.Car34] = new(
            "fine arched plaid bun headband lips aged cigar",
            Tan,
            Grey,
            0x38608c,
            Crimson,
            Amber
        )
        {
            Lip = 0x94564c,
        },
        [CarIDs.Car35] = new("square racing helmet", Fair, Black, White, 0xe3ae3c, Amber),
    };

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
