namespace Darodo.Game;

/// <summary>The respawn tank, which is not saved and recharges by the device's own clock.</summary>
public sealed class Respawns : Tank<Respawns>
{
    public static event Action<int>? respawnChanged;

    public static DateTime timeRespawnNeeded => Since;
    public static int timeToRechargeRespawnUnit => SecondsPerUnit;

    protected override DateTime Now => DateTime.Now;

    /// <summary>Unlike the other tanks it does not cut the amount to the capacity, and it recharges at once.</summary>
    public static new void Init(int amount, int capacity, float secondsPerUnit, double clockStartTicks)
    {
        Tank<Respawns>.Init(amount, capacity, secondsPerUnit, clockStartTicks);
        Amount = amount;
        UpdateRespawns();
    }

    public static int SpendRespawn(int units) => Spend(units);

    public static void IncreaseTank(int units) => EncreaseTank(units);

    public static double UpdateRespawns() => UpdateAmount();

    public static void GiveRespawnsAfterTime(double seconds) => RechargeAfterTime(seconds);

    protected override void Announce(int change) => respawnChanged?.Invoke(change);
}
