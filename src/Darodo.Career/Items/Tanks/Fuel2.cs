/*
 * Gives the shared tank logic its fuel names and its own change event.
 */
namespace Darodo.Career;

/// <summary>The fuel tank: a race costs one unit.</summary>
public sealed partial class Fuel2 : Tank<Fuel2>
{
    public static event Action<int>? fuelChanged;

    public static DateTime timeFuelNeeded => Since;
    public static int timeToRechargeFuelUnit => SecondsPerUnit;

    /// <summary>
    /// Above 0 only when fuel is missing: an empty tank gives 1, three units give -2.
    /// </summary>
    public static int GetFuelRequiredForOneRace() => 1 - Amount;

    public static int SpendFuel(int units) => Spend(units);

    /// <summary>
    /// Grants the units that are due before it returns the wait, so calling it can change the
    /// amount.
    /// </summary>
    public static double UpdateFuel() => UpdateAmount();

    protected override void Announce(int change) => fuelChanged?.Invoke(change);
}
