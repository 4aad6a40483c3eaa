namespace Darodo.Engine;

/// <summary>A node or a component: something that can be destroyed, and counts as absent afterwards.</summary>
public abstract class Entity
{
    bool dying;

    public bool IsDestroyed { get; private set; }

    /// <summary>Destroys this at the end of the frame, or after some game seconds. Until then it works as before.</summary>
    public void Destroy(float delay = 0) => World.Current.Graveyard.Add(this, delay);

    public void DestroyNow()
    {
        if (dying)
            return;
        dying = true;
        Dismantle();
        IsDestroyed = true;
    }

    private protected bool IsDying => dying;

    private protected abstract void Dismantle();
}
