namespace Darodo.Game;

/// <summary>Whole seconds left until a moment of the <see cref="TickClock"/>, for labels that change once a second.</summary>
public sealed class Countdown
{
    long expiry;
    int? told;

    public bool IsRunning { get; private set; }

    public void RunUntil(long ticks) => (expiry, told, IsRunning) = (ticks, null, true);

    public void Stop() => IsRunning = false;

    /// <summary>The seconds left, never below 0; none while stopped, or if they are the same as last time.</summary>
    public int? NewSecond()
    {
        int left = (int)Math.Clamp((expiry - TickClock.Ticks) / TimeSpan.TicksPerSecond, 0, int.MaxValue);
        return IsRunning && left != told ? told = left : null;
    }
}
