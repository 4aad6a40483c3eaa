namespace Darodo.Engine;

/// <summary>Lets forces move its node. The colliders on and below that node give it its shape.</summary>
/// <remarks>Setting the node's pose teleports the body.</remarks>
public sealed partial class RigidBody : Component
{
    Vector3? centreOfMass;
    Vector3? inertiaPerKilogram;
    Vector3 velocity;
    Vector3 angularVelocity;

    // What the next step will add to the velocities.
    Vector3 pendingVelocity;
    Vector3 pendingSpin;

    public float Mass
    {
        get;
        set
        {
            field = MathF.Max(value, 1e-4f);
            massChanged = true;
        }
    } = 1;

    /// <summary>About the local axes, kg m². Scales with the mass, and follows the colliders until it is set.</summary>
    public Vector3 Inertia
    {
        get => Mass * (inertiaPerKilogram ?? Estimate.InertiaPerKilogram);
        set
        {
            inertiaPerKilogram = Vector3.Max(value / Mass, new Vector3(1e-6f));
            massChanged = true;
        }
    }

    /// <summary>Metres along the local axes, whatever the scale. Follows the colliders until it is set.</summary>
    public Vector3 CentreOfMass
    {
        get => centreOfMass ?? Estimate.Centre;
        set => centreOfMass = value;
    }

    public Vector3 WorldCentreOfMass => Node.Position + Node.DirectionToWorld(CentreOfMass);

    public Vector3 Velocity
    {
        get => velocity;
        set => Stir(ref velocity, value);
    }

    /// <summary>Radians per second about the world's axes.</summary>
    public Vector3 AngularVelocity
    {
        get => angularVelocity;
        set => Stir(ref angularVelocity, value);
    }

    /// <summary>The share of its velocity that the body loses per second.</summary>
    public float Drag { get; set; }
    public float AngularDrag { get; set; }

    /// <summary>Radians per second.</summary>
    public float SpinLimit { get; set; } = 7;

    public bool UsesGravity
    {
        get;
        set
        {
            field = value;
            Wake();
        }
    } = true;

    /// <summary>Moved only by its pose; other bodies give way to it.</summary>
    public bool IsKinematic
    {
        get;
        set => SetHeld(ref field, value);
    }

    /// <summary>Held where it is; pushes are lost on it.</summary>
    public bool IsFrozen
    {
        get;
        set => SetHeld(ref field, value);
    }

    public bool IsAsleep => core is not { IsActive: true } && !stirred;

    bool IsFree => !IsKinematic && !IsFrozen;

    public void Wake() => stirred = true;

    public Vector3 VelocityAt(Vector3 point) =>
        velocity + Vector3.Cross(angularVelocity, point - WorldCentreOfMass);

    public void Push(Vector3 push, PushKind kind = PushKind.Force) =>
        Stir(ref pendingVelocity, pendingVelocity + ToImpulse(push, kind) / Mass);

    public void PushLocal(Vector3 push, PushKind kind = PushKind.Force) =>
        Push(Node.DirectionToWorld(push), kind);

    public void PushAt(Vector3 push, Vector3 point, PushKind kind = PushKind.Force)
    {
        var impulse = ToImpulse(push, kind);
        Push(impulse, PushKind.Impulse);
        Twist(Vector3.Cross(point - WorldCentreOfMass, impulse), PushKind.Impulse);
    }

    public void Twist(Vector3 torque, PushKind kind = PushKind.Force) =>
        TwistLocal(Node.DirectionToLocal(torque), kind);

    public void TwistLocal(Vector3 torque, PushKind kind = PushKind.Force)
    {
        var spin = torque * Duration(kind);
        if (HeedsMass(kind))
            spin /= Inertia;
        Stir(ref pendingSpin, pendingSpin + Node.DirectionToWorld(spin));
    }

    /// <summary>Pushes the nearest point of the body away from an explosion, less and less towards the radius.</summary>
    /// <param name="radius">0 reaches everywhere at full strength.</param>
    /// <param name="lift">Throws the body upwards, as if the explosion lay this many metres lower.</param>
    public void Blast(
        float strength,
        Vector3 centre,
        float radius,
        float lift = 0,
        PushKind kind = PushKind.Force
    )
    {
        var point = NearestPoint(centre);
        float share = radius > 0 ? 1 - Vector3.Distance(point, centre) / radius : 1;
        if (share <= 0)
            return;
        bool isInside = Vector3.DistanceSquared(point, centre) < 1e-6f;
        if (isInside)
            point = WorldCentreOfMass;
        var away = (point - centre + Vector3.UnitY * lift).Unit();
        PushAt((away == Vector3.Zero ? Vector3.UnitY : away) * (strength * share), point, kind);
    }

    /// <summary>Turns the body about its centre of mass as part of the next step's motion: no visible jump.</summary>
    public void TurnTo(Quaternion rotation)
    {
        pendingRotation = Quaternion.Normalize(rotation);
        Wake();
    }

    static float Duration(PushKind kind) =>
        kind is PushKind.Force or PushKind.Acceleration ? Clock.StepLength : 1;

    static bool HeedsMass(PushKind kind) => kind is PushKind.Force or PushKind.Impulse;

    Vector3 ToImpulse(Vector3 push, PushKind kind) => push * (Duration(kind) * (HeedsMass(kind) ? 1 : Mass));

    // One value that is not a number would spread through the solver to everything the body touches.
    void Stir(ref Vector3 motion, Vector3 value)
    {
        if (!IsFree || motion == value || !float.IsFinite(value.LengthSquared()))
            return;
        motion = value;
        Wake();
    }

    void SetHeld(ref bool flag, bool value)
    {
        if (flag == value)
            return;
        flag = value;
        if (value)
            Halt();
        Wake();
    }

    void Halt() => velocity = angularVelocity = pendingVelocity = pendingSpin = Vector3.Zero;

    Vector3 NearestPoint(Vector3 target)
    {
        PhysicsSystem.Current.CatchUp();
        var nearest = WorldCentreOfMass;
        foreach (var collider in solids)
        {
            var point = collider.NearestPoint(target);
            if (Vector3.DistanceSquared(point, target) < Vector3.DistanceSquared(nearest, target))
                nearest = point;
        }
        return nearest;
    }
}
