namespace Darodo.Game;

// The names of the cars' shop pictures.
public sealed partial class CarsPanel
{
    public const string CarAtlasPath = "Atlases/Cars";

    static readonly string[] BasePictures =
    [
        "necrolancer",
        "stephanie",
        "rusty",
        "motorheart",
        "beaver",
        "inspector",
        "lightning",
        "mountain",
        "oscar",
        "space",
        "pantherra",
        "prickly",
        "armorman",
        "voodoo",
        "hacker",
        "phantom",
    ];
    static readonly string[] PictureNames =
    [
        .. BasePictures,
        .. BasePictures.Select(name => name + "_pro"),
        "warlock",
        "car34",
        "car35",
    ];

    public readonly record struct CarSprite(Atlas? atlas, string spriteName);

    /// <summary>One atlas serves the big and the small pictures: each is drawn at the size at which it is shown.</summary>
    public static CarSprite GetCarSprite(CarIDs car, bool big) =>
        new(Assets.Load<Atlas>(CarAtlasPath), PictureNames.ElementAtOrDefault((int)car) ?? "");
}
