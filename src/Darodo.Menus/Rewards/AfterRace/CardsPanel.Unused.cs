/*
 * Maps a rarity to a chip sprite; 0 and unlisted values such as 5 give the copper one.
 */
namespace Darodo.Menus;

public sealed partial class CardsPanel
{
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
