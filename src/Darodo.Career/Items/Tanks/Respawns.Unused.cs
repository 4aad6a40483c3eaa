namespace Darodo.Career;

public sealed partial class Respawns
{
    public static DateTime timeRespawnNeeded => Since;

    public static int timeToRechargeRespawnUnit => SecondsPerUnit;

    /// <summary>Unlike the other tanks it does not cut the amount to the capacity, and it recharges at once.</summary>
    public static new void Init(int amount, int capacity, float secondsPerUnit, double clockStartTicks)
    {
        Tank<Respawns>.Init(amount, capacity, secondsPerUnit, clockStartTicks);
        Amount = amount;
        UpdateRespawns();
    }

    public static int SpendRespawn(int units) => Spend(units);

    public static void IncreaseTank(int units) => EncreaseTank(units);

    public static void GiveRespawnsAfterTime(double seconds) => RechargeAfterTime(seconds);

    public static double UpdateRespawns() => UpdateAmount();
}
