namespace Darodo.Career;

/// <summary>The kinds of weapon, and the other sources of damage. The values are stored in profiles.</summary>
public enum WeaponType
{
    None,
    Flame,
    Nitro,
    Shield,
    Machinegun,
    Mortar,
    Homing,
    Electrogun,
    Mine,
    Plasmaball,
    DrainGun,
    RocketLauncher,
    Funnybombs,
    Oil,
    Special,
    Hit,
}
