namespace Darodo.Game;

/// <summary>The cup tickets: a cup race costs one.</summary>
public static class CupTickets
{
    static Tank tank = new(() => TickClock.UtcNow, change => amountChanged?.Invoke(change));

    /// <summary>Carries the signed change.</summary>
    public static event Action<int>? amountChanged;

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
    public static DateTime timeTicketsNeeded => tank.Since;
    public static int timeToRechargeUnit => tank.SecondsPerUnit;

    public static void Init(int amount, int capacity, float secondsPerUnit, double clockStartTicks) =>
        tank.Load(Math.Min(amount, capacity), capacity, secondsPerUnit, clockStartTicks);

    public static int GetDifference() => MaxAmount - Amount;

    public static int GetAmountRequiredForOneRace() => 1 - Amount;

    /// <inheritdoc cref="Tank.Spend"/>
    public static int Spend(int units) => tank.Spend(units);

    public static void Refill() => tank.Fill();

    public static void EncreaseTank(int units) => tank.Enlarge(units);

    public static void RefillTank(int units) => tank.Add(units);

    /// <inheritdoc cref="Tank.Recharge"/>
    public static double UpdateAmount() => tank.Recharge();

    public static void RechargeAfterTime(double seconds) => tank.Grant(seconds);
}
