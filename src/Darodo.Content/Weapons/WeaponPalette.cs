namespace Darodo.Content;

/// <summary>Each weapon's own colour: of its paint, its pick-up, its shots and its blasts.</summary>
public static class WeaponPalette
{
    public static Color Of(WeaponType type) =>
        RaceWeapons.Designs.TryGetValue(type, out var design) ? Color.Hex(design.Color) : Color.White;
}
