namespace Darodo.Career;

/// <summary>What an upgrade improves. The order differs from <see cref="CarParts"/>.</summary>
public enum UpgradeType
{
    Speed,
    Nitro,
    Health,
    Ram,
    Shield,
    FrontWeapon,
    BackWeapon,
    None,
}
