namespace Darodo.Engine;

public abstract partial class Component
{
    List<Routine>? routines;

    /// <summary>
    /// Runs the steps at once, up to their first wait. The routine dies when the node is deactivated, but not when the
    /// component is disabled. On an inactive node it does not start.
    /// </summary>
    public Routine StartRoutine(IEnumerable<Wait> steps) => Launch(new(this, steps), Node.ActiveInTree);

    public void StopRoutines() => Stop(calls: false, null);

    /// <summary>Calls the action after some game seconds. Unlike a routine, a call outlives deactivation.</summary>
    public Routine CallAfter(float delay, Action action) =>
        Launch(new(this, Delayed(delay, action), action), allowed: true);

    /// <summary>Cancels the pending calls of one method, or all.</summary>
    public void CancelCalls(Action? action = null) => Stop(calls: true, action);

    internal void Forget(Routine routine) => routines!.Remove(routine);

    Routine Launch(Routine routine, bool allowed)
    {
        (routines ??= []).Add(routine);
        if (allowed && !IsDying)
            World.Current.Routines.Start(routine);
        else
            routine.Stop();
        return routine;
    }

    void Stop(bool calls, Action? action)
    {
        for (int i = (routines?.Count ?? 0) - 1; i >= 0; i--)
            if (routines![i].Call is not null == calls && (action is null || action == routines[i].Call))
                routines[i].Stop();
    }

    static IEnumerable<Wait> Delayed(float delay, Action action)
    {
        yield return Wait.Seconds(delay);
        action();
    }
}
