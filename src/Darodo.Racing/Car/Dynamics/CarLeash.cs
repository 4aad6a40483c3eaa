namespace Darodo.Racing;

/// <summary>Keeps a race car upright, on the ground and sliding along walls, whatever hits it.</summary>
public sealed class CarLeash : Component
{
    const float GroundReach = 25; // metres
    const float SlowestScrape = 3; // m/s
    const float FreeSlide = 15; // degrees; more than any bend causes
    const float SlowestSlide = 8; // m/s
    const float SpinShareAgainstCars = 0.15f;

    public Node cog = null!;
    public float maxZAngle = 30;
    public float maxXAngle = 20;
    public float maxYpsAngle = 8.1f; // degrees of yaw per step
    public float forceToApply = 15000;
    public float maxAnglVelo = 1.5f; // radians per second, while touching anything
    public float maxForce = 10000;

    /// <summary>How quickly, a second, a spin is caught and turned into a fishtail; 0 lets the car spin right round.</summary>
    public float slideRecovery;

    /// <summary>The share of its speed, a second, that a car loses along a wall. At 0 leaning on the walls beats steering.</summary>
    public float wallDrag;

    RigidBody body = null!;
    float initMaxAngVelo;
    float prevYAngle;

    protected override void OnCreated()
    {
        body = Node.Require<RigidBody>();
        initMaxAngVelo = body.SpinLimit;
    }

    protected override void OnStart() => prevYAngle = Node.Euler.Y;

    protected override void OnPhysicsStep()
    {
        KeepUpright();
        CatchSlide();
        bool isAboveRoad = Physics.CastRay(
            cog.Position,
            Direction.Down,
            out var hit,
            GroundReach,
            Layers.Mask(Layers.Road)
        );
        body.Push(-forceToApply * (isAboveRoad ? hit.Normal : Direction.Up));
    }

    protected override void OnContactBegan(Contact contact)
    {
        bool isCar = contact.Other.Node.Tag == Tags.Enemy || contact.OtherNode.Tag == Tags.Enemy;
        body.SpinLimit = isCar ? maxAnglVelo * SpinShareAgainstCars : maxAnglVelo;
    }

    protected override void OnContactHeld(Contact contact)
    {
        if (Clock.Scale <= 0 || contact.RelativeVelocity.Length() <= SlowestScrape)
            return;
        if (contact.OtherBody is null && contact.OtherNode.Layer == Layers.Default)
            body.Push(-wallDrag * body.Velocity.Flat(), PushKind.Acceleration);
        var travel = body.Velocity.Flat().Unit();
        float steepness = MathF.Abs(Vector3.Dot(contact.Normal, travel));
        if (steepness > 0.1f)
            body.PushAt(travel.Across(contact.Normal).Unit() * (steepness * maxForce), contact.Point);
    }

    protected override void OnContactEnded(Contact contact) => body.SpinLimit = initMaxAngVelo;

    protected override void OnDisabled() => body.SpinLimit = initMaxAngVelo;

    void CatchSlide()
    {
        var travel = body.Velocity.Flat();
        float slide = Vectors.AngleAbout(travel, Node.Forward.Flat(), Direction.Up);
        if (travel.Length() < SlowestSlide || MathF.Abs(slide) is < FreeSlide or > 100)
            return;
        float back = -2 * Maths.Approach(slide, 0, FreeSlide) * Maths.DegreesToRadians;
        body.AngularVelocity = body.AngularVelocity with
        {
            Y = Maths.Lerp(body.AngularVelocity.Y, back, slideRecovery * Clock.Delta),
        };
    }

    void KeepUpright()
    {
        var euler = Node.Euler;
        var (pitch, roll) = (Maths.TurnBetween(0, euler.X), Maths.TurnBetween(0, euler.Z));
        float yawStep = Maths.TurnBetween(prevYAngle, euler.Y);
        prevYAngle += Maths.Clamp(yawStep, -maxYpsAngle, maxYpsAngle);
        if (MathF.Abs(pitch) <= maxXAngle && MathF.Abs(roll) <= maxZAngle && MathF.Abs(yawStep) <= maxYpsAngle)
            return;
        body.AngularVelocity = Vector3.Zero;
        body.TurnTo(
            Rotations.FromEuler(
                Maths.Clamp(pitch, -maxXAngle, maxXAngle),
                euler.Y,
                Maths.Clamp(roll, -maxZAngle, maxZAngle)
            )
        );
    }
}
