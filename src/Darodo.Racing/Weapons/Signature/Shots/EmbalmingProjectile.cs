namespace Darodo.Racing;

/// <summary>A lobbed shell that stalls the engine of the car it hits.</summary>
public sealed class EmbalmingProjectile : SignatureShot
{
    const float StallSeconds = 5;

    const float CeilingSearch = 100;
    const float CeilingShare = 0.7f;

    /// <summary>A child, whose forward is the line that the arc stands on.</summary>
    public Node aimSystem = null!;
    public float defaultDistance = 150;
    public float farHeight = 10;
    public float nearHeight = 10;
    public int layerMaskForCeiling = Hits.SightMask;

    Arc arc;

    public void Generate()
    {
        float arcLength = GetFutureMaxDistance();
        float arcHeight = Arc.ApexFor(arcLength, nearHeight, farHeight, defaultDistance);
        if (Physics.CastRay(Node.Position, Direction.Up, out var ceiling, CeilingSearch, layerMaskForCeiling))
            arcHeight = MathF.Min(arcHeight, CeilingShare * ceiling.Distance);
        arc = new(arcLength, arcHeight);

        Node.Rotation = Rotations.Facing(Node.Forward.Flat());
        aimSystem.Rotation = Rotations.Facing(
            (Hits.RaceCars.ElementAtOrDefault(ownerCar)?.Node ?? Node).Forward
        );
        if (myTarget.IsAlive())
        {
            var way = aimSystem.PointToLocal(AimPoint(myTarget));
            // The dip is spread over the whole flight, or the shell would meet the road short of a moving car.
            aimSystem.Turn(Direction.Right, -MathF.Atan2(way.Y, arcLength) * Maths.RadiansToDegrees);
        }
        BeginFlight();
    }

    /// <summary>How far it flies before it catches a target that drives straight away.</summary>
    public float GetFutureMaxDistance() =>
        myTarget.IsAlive() && myTarget.Root.Get<CarHandler>()?.GetSpeed() is { } speed && speed < mySpeed
            ? mySpeed * Vector3.Distance(Node.Position, myTarget.Position) / (mySpeed - speed)
            : defaultDistance;

    public float GetParabolaHeight(float x) => arc.HeightAt(x);

    protected override void Fly()
    {
        float height = GetParabolaHeight(myDist);
        Advance(aimSystem.Forward);
        Node.Position += Node.Up * (GetParabolaHeight(myDist) - height);
        if (Sweep(out var point, out var victim))
            CheckCollision(point, victim);
        else if (myDist > myRange)
            Explode(Node.Position);
        else if (myTarget.IsAlive())
        {
            var way = myTarget.Position - Node.Position;
            Node.Rotation = Rotations.Facing(Vector3.Dot(way, Node.Forward) > 0 ? way.Flat() : way);
        }
    }

    void CheckCollision(Vector3 point, CarInfo? victim)
    {
        Explode(point);
        if (victim is null)
            return;
        TakeDamage(victim);
        victim.carHandler.StopMotor(StallSeconds);
    }
}
