namespace Darodo.Engine;

/// <summary>Holds what is to be destroyed until its time has come.</summary>
sealed class Graveyard
{
    readonly PriorityQueue<Entity, (double Time, long Serial)> doomed = new();
    long serial;

    public void Add(Entity entity, float delay) =>
        doomed.Enqueue(entity, (World.Current.Time.now + delay, serial++));

    public void Bury()
    {
        while (doomed.TryPeek(out _, out var due) && due.Time <= World.Current.Time.now)
            doomed.Dequeue().DestroyNow();
    }
}
