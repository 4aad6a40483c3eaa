namespace Darodo.Career;

/// <summary>The base values of every car.</summary>
public sealed class CarBaseUpgradeClass
{
    public readonly List<CarUpgradeUnit> carUpgrades = [];

    public void Add(CarUpgradeUnit row) => carUpgrades.Add(row);

    /// <summary>All zero for a car without a row.</summary>
    public CarUpgradeUnit Read(CarIDs car) => carUpgrades.Find(row => row.car == car);
}
