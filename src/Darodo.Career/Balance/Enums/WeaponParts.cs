namespace Darodo.Career;

/// <summary>The upgradable parts of a weapon.</summary>
public enum WeaponParts
{
    Damage,
    None,
}
