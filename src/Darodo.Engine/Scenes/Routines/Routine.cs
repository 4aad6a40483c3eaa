namespace Darodo.Engine;

/// <summary>A method that runs over several frames. See <see cref="Component.StartRoutine"/>.</summary>
public sealed class Routine
{
    const double Tolerance = 1e-6; // sixty frames of 1/60 s must count as a second

    readonly Component owner;
    readonly IEnumerator<Wait> steps;
    Wait wait;
    int waitingSince;
    Routine? waiter;

    internal Routine(Component owner, IEnumerable<Wait> steps)
    {
        this.owner = owner;
        this.steps = steps.GetEnumerator();
    }

    public bool IsDone { get; private set; }

    /// <summary>A step that is running now still runs up to its next wait.</summary>
    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        owner.Forget(this);
    }

    internal bool IsDue(Phase phase, FrameClock time) =>
        !IsDone
        && wait.Phase == phase
        && (phase != Phase.Frame || time.frame > waitingSince)
        && time.now + Tolerance >= wait.GameTime
        && time.realNow + Tolerance >= wait.RealTime
        && wait.Routine is null or { IsDone: true };

    internal void Advance()
    {
        while (TryStep())
        {
            wait = steps.Current;
            waitingSince = Clock.Frame;
            if (wait.Routine is { IsDone: true })
                continue;
            wait.Routine?.waiter = this;
            return;
        }
        Stop();
        if (waiter is { IsDone: false })
            waiter.Advance();
    }

    bool TryStep()
    {
        try
        {
            return !IsDone && steps.MoveNext();
        }
        catch (Exception exception)
        {
            Log.Error(exception, owner);
            return false;
        }
    }
}
