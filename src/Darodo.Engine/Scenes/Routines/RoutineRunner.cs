/*
 * Keeps routines that outlast their first advance, and advances them when a phase finds them due.
 */
namespace Darodo.Engine;

/// <summary>Resumes waiting routines, in the order in which they were started.</summary>
sealed class RoutineRunner
{
    readonly List<Routine> waiting = [];

    public void Start(Routine routine)
    {
        routine.Advance();
        if (!routine.IsDone)
            waiting.Add(routine);
    }

    public void Resume(Phase phase)
    {
        var time = World.Current.Time;
        // Steps may start routines; the fixed count leaves those for a later call.
        for (int i = 0, count = waiting.Count; i < count; i++)
            if (waiting[i].IsDue(phase, time))
                waiting[i].Advance();
        if (phase == Phase.EndOfFrame)
            waiting.RemoveAll(static routine => routine.IsDone);
    }
}
