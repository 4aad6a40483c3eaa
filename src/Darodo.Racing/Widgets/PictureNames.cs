namespace Darodo.Racing;

/// <summary>Which picture stands for an avatar, a country, a car or a weapon.</summary>
public static class PictureNames
{
    public const string CarAtlasPath = "Atlases/Cars";

    public readonly record struct CarSprite(Atlas? atlas, string spriteName);

    public static string AvatarOf(int avatar) => $"{avatar + 1}";

    public static string FlagOf(string country) => country == UserSettings.Unset ? "XX" : country;

    /// <summary>One atlas serves the big and the small pictures: each is drawn at the size at which it is shown.</summary>
    public static CarSprite GetCarSprite(CarIDs car, bool big) =>
        new(
            Assets.Load<Atlas>(CarAtlasPath),
            CarRoster.Find(car)?.Picture + (EnumHandler.IsProCar(car) ? "_pro" : "")
        );

    /// <summary>The picture on a card. A Pro car shares that of its base car.</summary>
    public static string GetCarSpriteName(CarIDs car) => CarRoster.Find(car)?.CardPicture ?? "";

    public static string GetWeaponSpriteName(WeaponType weapon) => WeaponRoster.Find(weapon)?.Picture ?? "";

    /// <summary>Shows a car's picture at a width, in its own proportions.</summary>
    public static void ShowCar(Sprite sprite, CarIDs car, int width, bool big = false)
    {
        var picture = GetCarSprite(car, big);
        (sprite.Atlas, sprite.SpriteName) = (picture.atlas, picture.spriteName);
        sprite.Width = width;
        sprite.Height = sprite.Picture is { Width: > 0 } shown ? shown.Height * width / shown.Width : 0;
    }
}
