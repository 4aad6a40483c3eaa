namespace Darodo.Game;

/// <summary>Units that are spent and come back one at a time while the tank is not full.</summary>
sealed class Tank(Func<DateTime> clock, Action<int> changed)
{
    public int Amount = 5;
    public int Capacity = 5;
    public int SecondsPerUnit = 100;

    /// <summary>When the unit now recharging was begun; tick 0 while the clock is idle.</summary>
    public DateTime Since;

    double SecondsRun => (clock() - Since).TotalSeconds;

    public void Load(int amount, int capacity, float secondsPerUnit, double sinceTicks)
    {
        (Amount, Capacity, SecondsPerUnit) = (amount, capacity, (int)secondsPerUnit);
        Since = sinceTicks > 0 && sinceTicks < DateTime.MaxValue.Ticks ? new((long)sinceTicks) : default;
    }

    /// <summary>Returns 0, or minus the units missing, in which case nothing is spent.</summary>
    public int Spend(int units)
    {
        if (Amount < units)
            return Amount - units;
        if (Amount == Capacity || Since == default)
            Since = clock();
        Amount -= units;
        changed(-units);
        return 0;
    }

    public void Fill()
    {
        var added = Capacity - Amount;
        Amount = Capacity;
        Since = default;
        changed(added);
    }

    public void Enlarge(int units)
    {
        Amount += units;
        Capacity += units;
        changed(units);
    }

    /// <summary>Announces the units asked for, even when fewer fit.</summary>
    public void Add(int units)
    {
        Amount = Math.Min(Amount + units, Capacity);
        changed(units);
    }

    /// <summary>Grants the units whose time has come. Returns the seconds to the next one, or 0 when full.</summary>
    public double Recharge()
    {
        if (Amount != Capacity && SecondsRun > SecondsPerUnit)
            Grant(SecondsRun);
        return Amount == Capacity ? 0 : SecondsPerUnit - SecondsRun;
    }

    public void Grant(double seconds)
    {
        var earned =
            seconds > (double)SecondsPerUnit * Capacity
                ? Capacity
                : (int)MathF.Floor((float)seconds / SecondsPerUnit);
        var added = Math.Min(earned, Capacity - Amount);
        Amount += added;
        Since = new(Math.Max(0, Since.Ticks + (long)added * SecondsPerUnit * TimeSpan.TicksPerSecond));
        changed(added);
    }
}
