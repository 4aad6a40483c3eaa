namespace Darodo.Content;

/// <summary>Each weapon's own colour: of its paint, its pick-up, its shots and its blasts.</summary>
public static class WeaponPalette
{
    public static Color Of(WeaponType type) =>
        Color.Hex(
            type switch
            {
                WeaponType.Machinegun => 0xffd633,
                WeaponType.RocketLauncher => 0xff3524,
                WeaponType.Mortar => 0xff8a1a,
                WeaponType.Electrogun => 0x2ee0ff,
                WeaponType.DrainGun => 0xb055ff,
                WeaponType.Plasmaball => 0x3a6bff,
                WeaponType.Mine => 0x14e8a8,
                WeaponType.Funnybombs => 0xff55bb,
                WeaponType.Oil => 0x9cf028,
                _ => 0xffffff,
            }
        );
}
