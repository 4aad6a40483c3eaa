namespace Darodo.Career;

/// <summary>Units that are spent and come back one at a time while the tank is not full. Each kind has one tank.</summary>
public abstract class Tank<TKind>
    where TKind : Tank<TKind>, new()
{
    /// <summary>Setting it announces nothing and checks nothing, and neither does setting the capacity.</summary>
    public static int Amount { get; set; } = 5;
    public static int MaxAmount { get; set; } = 5;

    protected static int SecondsPerUnit { get; private set; } = 100;

    /// <summary>When the unit now recharging was begun; tick 0 while the clock is idle.</summary>
    protected static DateTime Since { get; private set; }

    protected virtual DateTime Now => TickClock.UtcNow;

    static TKind Kind => field ??= new();
    static double SecondsRun => (Kind.Now - Since).TotalSeconds;

    public static void Init(int amount, int capacity, float secondsPerUnit, double clockStartTicks)
    {
        Amount = Math.Min(amount, capacity);
        MaxAmount = capacity;
        SecondsPerUnit = (int)secondsPerUnit;
        Since =
            clockStartTicks > 0 && clockStartTicks < DateTime.MaxValue.Ticks
                ? new((long)clockStartTicks)
                : default;
    }

    /// <summary>Also counts a unit that came back while nothing was watching the tank.</summary>
    public static bool Holds(int units)
    {
        UpdateAmount();
        return Amount >= units;
    }

    public static int GetDifference() => MaxAmount - Amount;

    /// <summary>Returns 0, or minus the units missing, in which case nothing is spent.</summary>
    public static int Spend(int units)
    {
        if (Amount < units)
            return Amount - units;
        if (Amount == MaxAmount || Since == default)
            Since = Kind.Now;
        Amount -= units;
        Changed(-units);
        return 0;
    }

    public static void Refill()
    {
        int added = GetDifference();
        Amount = MaxAmount;
        Since = default;
        Changed(added);
    }

    public static void EncreaseTank(int units)
    {
        Amount += units;
        MaxAmount += units;
        Changed(units);
    }

    /// <summary>Announces the units asked for, even when fewer fit.</summary>
    public static void RefillTank(int units)
    {
        Amount = Math.Min(Amount + units, MaxAmount);
        Changed(units);
    }

    /// <summary>Grants the units whose time has come. Returns the seconds to the next one, or 0 when full.</summary>
    public static double UpdateAmount()
    {
        if (Amount != MaxAmount && SecondsRun > SecondsPerUnit)
            RechargeAfterTime(SecondsRun);
        return Amount == MaxAmount ? 0 : SecondsPerUnit - SecondsRun;
    }

    public static void RechargeAfterTime(double seconds)
    {
        int earned =
            seconds > (double)SecondsPerUnit * MaxAmount
                ? MaxAmount
                : (int)MathF.Floor((float)seconds / SecondsPerUnit);
        int added = Math.Min(earned, GetDifference());
        Amount += added;
        Since = new(Math.Max(0, Since.Ticks + (long)added * SecondsPerUnit * TimeSpan.TicksPerSecond));
        Changed(added);
    }

    /// <summary>Raises the kind's own event with the signed change.</summary>
    protected abstract void Announce(int change);

    static void Changed(int change)
    {
        SaveProfile.Mark();
        Kind.Announce(change);
    }
}
