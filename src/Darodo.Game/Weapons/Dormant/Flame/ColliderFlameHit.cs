namespace Darodo.Game;

/// <summary>Reports whatever stays inside a flame's volume, but for the car that carries it.</summary>
public sealed class ColliderFlameHit : Component
{
    protected override void OnTriggerHeld(Collider other)
    {
        if (
            !other.IsTrigger
            && other.Node.Root != Node.Root
            && Node.Parent?.Get<ColliderFlame>() is { gunIsFiring: true } flame
        )
            flame.HasHitSomething(other.Node.Root);
    }
}
