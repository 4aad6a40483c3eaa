namespace Darodo.Career;

/// <summary>The upgradable parts of a car. The order differs from <see cref="UpgradeType"/>.</summary>
public enum CarParts
{
    Nitro,
    Speed,
    Ram,
    Health,
    Shield,
    None,
}
