namespace Darodo.Game;

/// <summary>The respawn tank, which is not saved and recharges by the device's own clock.</summary>
public static class Respawns
{
    static Tank tank = new(() => DateTime.Now, change => respawnChanged?.Invoke(change));

    /// <summary>Carries the signed change.</summary>
    public static event Action<int>? respawnChanged;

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
    public static DateTime timeRespawnNeeded => tank.Since;
    public static int timeToRechargeRespawnUnit => tank.SecondsPerUnit;

    public static void Init(int amount, int capacity, float secondsPerUnit, float clockStartTicks)
    {
        tank.Load(amount, capacity, secondsPerUnit, clockStartTicks);
        tank.Recharge();
    }

    public static int GetDifference() => MaxAmount - Amount;

    /// <inheritdoc cref="Tank.Spend"/>
    public static int SpendRespawn(int units) => tank.Spend(units);

    public static void Refill() => tank.Fill();

    public static void IncreaseTank(int units) => tank.Enlarge(units);

    /// <inheritdoc cref="Tank.Recharge"/>
    public static double UpdateRespawns() => tank.Recharge();

    public static void GiveRespawnsAfterTime(double seconds) => tank.Grant(seconds);
}
