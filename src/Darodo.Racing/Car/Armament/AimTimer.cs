namespace Darodo.Racing;

/// <summary>Measures how long a weapon slot has held its target.</summary>
public sealed class AimTimer
{
    float runningTime;

    public BaseInfo? carInfo { get; private set; }

    public void Reset(BaseInfo? target)
    {
        if (target.IsAlive() && target != carInfo)
            runningTime = Clock.Now;
        carInfo = target;
    }

    /// <summary>In seconds; -1 without a target.</summary>
    public float GetTime() => carInfo.IsAlive() ? Clock.Now - runningTime : -1;
}
