namespace Darodo.Racing;

/// <summary>Whole seconds left until a moment of the <see cref="TickClock"/>, for labels that change once a second.</summary>
public sealed class Countdown
{
    long exp_time;
    int? told;

    public bool timer_running { get; private set; }

    /// <summary>A second past the moment, by when a server that counts in whole seconds has got there, too.</summary>
    public bool IsOver => timer_running && TickClock.Ticks - exp_time > TimeSpan.TicksPerSecond;

    public void RunUntil(long ticks)
    {
        exp_time = ticks;
        told = null;
        timer_running = true;
    }

    public void Stop() => timer_running = false;

    /// <summary>The seconds left, never below 0; none while stopped, or if they are the same as last time.</summary>
    public int? NewSecond()
    {
        int left = (int)Math.Clamp((exp_time - TickClock.Ticks) / TimeSpan.TicksPerSecond, 0, int.MaxValue);
        return timer_running && left != told ? told = left : null;
    }
}
