/*
 * Flies a shot that Activate starts once it is loaded. Each frame it corrects its height over the
 * ground, moves forward and sweeps the way covered. Only without a hit, and within range, may it
 * turn to its target, so the turn steers the next frame's move.
 */
namespace Darodo.Racing;

/// <summary>A skull or a spike. It skims the ground, and homes on its target while it sees a car that way.</summary>
public sealed class NecrolancerSmart : SignatureShot
{
    public int _layerMaskForFixedHeight = Hits.RoadMask;
    public float _groundHeight = 1;
    public float objectAimingStopDistance;

    public void Activate() => BeginFlight();

    /// <summary>
    /// The ray reaches 1 beyond the aim point, and the car it hits need not be the target. The
    /// player's car does not count for a shot owned by car 0.
    /// </summary>
    public bool CheckTargetVisibility(Node target)
    {
        var way = AimPoint(target) - Node.Position;
        return Physics.CastRay(Node.Position, way.Unit(), out var hit, way.Length() + 1)
            && hit.Node.Root.Get<CarInfo>() is { } car
            && !(car.IsPlayer && ownerCar == 0);
    }

    protected override void Fly()
    {
        Hits.CheckHeightRaycas(Node, _groundHeight, _groundHeight + 1, _layerMaskForFixedHeight);
        Advance(Node.Forward);
        if (Sweep(out var point, out var victim))
            CheckCollision(point, victim);
        else if (myDist > myRange)
            Explode(Node.Position);
        else if (
            myTarget.IfAlive() is { } target
            && Hits.MortalCarOf(target) is not null
            && Vector3.Distance(Node.Position, target.Position) > objectAimingStopDistance
            && CheckTargetVisibility(target)
        )
            Node.Face(AimPoint(target));
    }

    void CheckCollision(Vector3 point, CarInfo? victim)
    {
        Explode(point);
        if (victim is null)
            return;
        TakeDamage(victim);
        victim.ApplyForce(damageForce, point, damageRadius);
    }
}
