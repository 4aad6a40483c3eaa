namespace Darodo.Game;

// The names of the pictures of cars and weapons.
public sealed partial class CardsPanel
{
    /// <summary>A Pro car shares the picture of its base car.</summary>
    public static string GetCarSpriteName(CarIDs car) => CarRoster.Find(car)?.CardPicture ?? "";

    public static string GetWeaponSpriteName(WeaponType weapon) => WeaponRoster.Find(weapon)?.Picture ?? "";
}
