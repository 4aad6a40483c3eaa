namespace Darodo.Game;

/// <summary>The fuel tank: a race costs one unit.</summary>
public static class Fuel2
{
    static Tank tank = new(() => TickClock.UtcNow, change => fuelChanged?.Invoke(change));

    /// <summary>Carries the signed change.</summary>
    public static event Action<int>? fuelChanged;

    /// <summary>Setting it announces nothing and checks nothing, and neither does setting the capacity.</summary>
    public static int Amount
    {
        get => tank.Amount;
        set => tank.Amount = value;
    }
    public static int MaxAmount
    {
        get => tank.Capacity;
        set => tank.Capacity = value;
    }
    public static DateTime timeFuelNeeded => tank.Since;
    public static int timeToRechargeFuelUnit => tank.SecondsPerUnit;

    public static void Init(int amount, int capacity, float secondsPerUnit, double clockStartTicks) =>
        tank.Load(Math.Min(amount, capacity), capacity, secondsPerUnit, clockStartTicks);

    public static int GetDifference() => MaxAmount - Amount;

    public static int GetFuelRequiredForOneRace() => 1 - Amount;

    /// <inheritdoc cref="Tank.Spend"/>
    public static int SpendFuel(int units) => tank.Spend(units);

    public static void Refill() => tank.Fill();

    public static void EncreaseTank(int units) => tank.Enlarge(units);

    public static void RefillTank(int units) => tank.Add(units);

    /// <inheritdoc cref="Tank.Recharge"/>
    public static double UpdateFuel() => tank.Recharge();

    public static void GiveFuelAfterTime(double seconds) => tank.Grant(seconds);
}
