namespace Darodo.Game;

// The names of the pictures of cars, weapons and chips.
public sealed partial class CardsPanel
{
    /// <summary>A Pro car shares the picture of its base car.</summary>
    public static string GetCarSpriteName(CarIDs car) => CarRoster.Find(car)?.CardPicture ?? "";

    public static string GetWeaponSpriteName(WeaponType weapon) => WeaponRoster.Find(weapon)?.Picture ?? "";

    public static string GetChipSpriteNameByRarity(int rarity) =>
        rarity switch
        {
            -1 => "chip_default",
            1 => "chip_silver",
            2 => "chip_gold",
            3 => "chip_amethyst",
            4 => "chip_ruby",
            _ => "chip_copper",
        };
}
