namespace Darodo.Offline;

/// <summary>Lets a stand-in answer as a real service does: after the call that asked has returned.</summary>
sealed class NextFrame : WorldSystem
{
    readonly Queue<Action> waiting = [];

    public static void Run(Action action) => World.Current.Get<NextFrame>().waiting.Enqueue(action);

    public override void BeginFrame()
    {
        for (int due = waiting.Count; due > 0; due--)
            waiting.Dequeue()();
    }
}
