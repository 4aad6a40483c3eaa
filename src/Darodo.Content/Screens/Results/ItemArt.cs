namespace Darodo.Content;

/// <summary>The pictures of everything that can be won or bought.</summary>
public static class ItemArt
{
    static readonly Color[] CardBacks = [Palette.Amber, Palette.Red, Palette.Green, Color.Hex(0x3f9bf5)];

    /// <summary>By material id.</summary>
    public static Atlas Materials { get; } = FromSheet("items");

    /// <summary>A heap of money, by the name of the store's pack.</summary>
    public static Atlas Packs { get; } = FromSheet("packs");

    /// <summary>The ground and frame of an open card, by its colour as <see cref="SvgColors.ToSvg"/> writes it.</summary>
    public static Atlas CardFaces { get; } = new("Card faces", accent => Accented("card_face", accent));

    /// <summary>
    /// Materials, chips ("chip_gold"...), boosters ("booster_damage", "booster_nitro", "booster_shield", "booster_health"),
    /// a blueprint "piece", a "spray" can, "scrap" and the currencies by item name; all square.
    /// </summary>
    public static Atlas Icons { get; } =
        new("Items", name => Theme.Art.Find(CurrencyIcon(name)) ?? Materials.Find(name));

    /// <summary>16:9, by the names of <see cref="PictureNames.GetCarSprite"/> and <see cref="PictureNames.GetCarSpriteName"/>.</summary>
    public static Atlas Cars { get; } = new("Cars", CarPicture);

    /// <summary>Square, by <see cref="PictureNames.GetWeaponSpriteName"/>.</summary>
    public static Atlas Weapons { get; } = new("Weapons", WeaponPicture);

    /// <summary>
    /// A card's backs "bg_card1" to "bg_card4", its badges "bg_rarity0" to "bg_rarity4", "a" + car id for a boss, and the
    /// cup's trophies from "tier0", the best, down.
    /// </summary>
    public static Atlas Card { get; } = new("Card", CardPicture);

    public static void Register() => Assets.Register(PictureNames.CarAtlasPath, () => Cars);

    static string CurrencyIcon(string item) =>
        item switch
        {
            Currencies.Cash => "cash",
            Currencies.Credits => "credits",
            Currencies.Fuel => "fuel",
            Currencies.Xp => "xp",
            Currencies.Medals => "medal",
            _ => "",
        };

    /// <summary>The groups of one drawing, which shows the group that stands for "#ITEM".</summary>
    static Atlas FromSheet(string file)
    {
        var sheet = new Lazy<string>(() => Read(file));
        return new(
            file,
            name =>
                sheet.Value.Contains($"<g id=\"{name}\">")
                    ? SvgPicture.Parse(sheet.Value.Replace("#ITEM", "#" + name))
                    : null
        );
    }

    static Picture? CarPicture(string name) =>
        Enum.GetValues<CarIDs>()
            .Where(car =>
                PictureNames.GetCarSprite(car, true).spriteName == name
                || PictureNames.GetCarSpriteName(car) == name
            )
            .Select(car => new TexturePicture(640, 360, (width, height) => CarPictures.Of(car, width, height)))
            .FirstOrDefault();

    static Picture? WeaponPicture(string name) =>
        CardInfo
            .PicturedWeapons.Where(weapon => PictureNames.GetWeaponSpriteName(weapon) == name)
            .Select(weapon => new TexturePicture(
                360,
                360,
                (width, height) => WeaponPictures.Of(weapon, width, height)
            ))
            .FirstOrDefault();

    static Picture? CardPicture(string name)
    {
        string kind = name.TrimEnd([.. "0123456789"]);
        if (!int.TryParse(name[kind.Length..], out int number))
            return null;
        return kind switch
        {
            "bg_card" when number > 0 && number <= CardBacks.Length => Accented(
                "card_back",
                CardBacks[number - 1]
            ),
            "bg_rarity" when number < Palette.Rarities.Count => Accented(
                "card_badge",
                Palette.Rarities[number]
            ),
            "tier" => Accented("trophy", Palette.Rarities[Math.Max(Palette.Rarities.Count - 1 - number, 0)]),
            "a" => Portraits.Characters.Find(Portraits.BossName((CarIDs)number)),
            _ => null,
        };
    }

    static SvgPicture Accented(string file, Color accent) => Accented(file, accent.ToSvg());

    static SvgPicture Accented(string file, string accent) =>
        SvgPicture.Parse(Read(file).Replace("ACCENT", accent));

    static string Read(string file) => ContentFiles.All.ReadText($"Art/Items/{file}.svg");
}
