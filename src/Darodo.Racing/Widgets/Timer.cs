namespace Darodo.Racing;

/// <summary>A countdown in game time, which its owner advances once a frame.</summary>
public sealed partial class Timer(float tTimeToCount, bool tPlayOnce)
{
    public delegate void TimerTick();

    public float timeToCount = tTimeToCount; // seconds
    public float timePassed;
    public bool playOnce = tPlayOnce;

    bool isRunning;

    public event TimerTick? timerTick;

    /// <summary>Ticks at most once; what is left over counts towards the next tick.</summary>
    public void Update() => Advance(Clock.Delta);

    /// <summary>For an owner that keeps another time than the game's.</summary>
    public void Advance(float seconds)
    {
        if (!isRunning)
            return;
        timePassed += seconds;
        if (timePassed < timeToCount)
            return;
        timePassed -= timeToCount;
        timerTick?.Invoke();
        if (playOnce)
            Stop();
    }

    public void Play() => isRunning = true;

    public void Stop() => isRunning = false;
}
