namespace Darodo.Engine;

public abstract partial class Component
{
    List<Routine>? routines;

    /// <summary>
    /// Runs the steps at once, up to their first wait. The routine dies when the node is deactivated, but not when the
    /// component is disabled. On an inactive node it does not start.
    /// </summary>
    public Routine StartRoutine(IEnumerable<Wait> steps)
    {
        var routine = new Routine(this, steps);
        (routines ??= []).Add(routine);
        if (Node.ActiveInTree && !IsDying)
            World.Current.Routines.Start(routine);
        else
            routine.Stop();
        return routine;
    }

    /// <summary>Calls the action after some game seconds. Like any routine, the call dies with its screen.</summary>
    public Routine CallAfter(float delay, Action action) => StartRoutine(Delayed(delay, action));

    public void StopRoutines()
    {
        for (int i = (routines?.Count ?? 0) - 1; i >= 0; i--)
            routines![i].Stop();
    }

    internal void Forget(Routine routine) => routines!.Remove(routine);

    static IEnumerable<Wait> Delayed(float delay, Action action)
    {
        yield return Wait.Seconds(delay);
        action();
    }
}
