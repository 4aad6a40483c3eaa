namespace Darodo.Game;

/// <summary>Which picture stands for an avatar, a country or a car.</summary>
public static class MenuPictures
{
    public static string AvatarOf(int avatar) => $"{avatar + 1}";

    public static string FlagOf(string country) => country == UserSettings.Unset ? "XX" : country;

    /// <summary>Shows a car's picture at a width, in its own proportions.</summary>
    public static void ShowCar(Sprite sprite, CarIDs car, int width, bool big = false)
    {
        var picture = CarsPanel.GetCarSprite(car, big);
        (sprite.Atlas, sprite.SpriteName) = (picture.atlas, picture.spriteName);
        sprite.Width = width;
        sprite.Height = sprite.Picture is { Width: > 0 } shown ? shown.Height * width / shown.Width : 0;
    }
}
