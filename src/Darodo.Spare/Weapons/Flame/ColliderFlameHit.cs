namespace Darodo.Spare;

/// <summary>Reports whatever stays inside a flame's volume, but for the car that carries it.</summary>
public sealed class ColliderFlameHit : Component
{
    public enum FlameCldrType
    {
        Body,
        End,
    }

    public FlameCldrType cldrType;

    ColliderFlame? cldrFlame;

    protected override void OnCreated()
    {
        if ((cldrFlame = Node.Parent?.Get<ColliderFlame>()) is null)
            Destroy();
    }

    protected override void OnTriggerHeld(Collider other)
    {
        if (cldrFlame is { gunIsFiring: true } && !other.IsTrigger && other.Node.Root != Node.Root)
            cldrFlame.HasHitSomething(other.Node.Root, entered: true);
    }
}
