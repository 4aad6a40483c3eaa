namespace Darodo.Career;

/// <summary>The base damage points of every weapon.</summary>
public sealed class WeaponBaseUpgradeClass
{
    public readonly List<WeaponUpgradeUnit> weaponUpgrades = [];

    public void Add(WeaponUpgradeUnit row) => weaponUpgrades.Add(row);

    /// <summary>All zero for a weapon without a row.</summary>
    public WeaponUpgradeUnit Read(WeaponType weapon) => weaponUpgrades.Find(row => row.weaponType == weapon);
}
