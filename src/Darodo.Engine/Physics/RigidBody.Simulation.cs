using Jitter2.Dynamics;
using Jitter2.LinearMath;
using CoreBody = Jitter2.Dynamics.RigidBody;

namespace Darodo.Engine;

// The library's body ("core") sits at the centre of mass, and only resolves contacts and integrates the pose.
// Forces are summed on our side because the library's own act a step late, which makes a parked car shake.
public sealed partial class RigidBody
{
    const float NoticeableShift = 0.005f; // metres
    const float LostBelow = -2000; // metres; what has fallen off the world stops here and costs nothing more

    readonly List<Collider> solids = [];
    PhysicsSystem? system;
    CoreBody? core;
    bool stirred;
    bool massChanged;
    Quaternion? pendingRotation;
    MassEstimate? estimate;

    Pose pose; // of the node, as last seen or set by us

    internal CoreBody Core => core!;
    internal bool IsSimulated => core != null;
    internal List<Collider> Solids => solids;

    /// <summary>The centre of mass that the shapes are laid out around at present.</summary>
    internal Vector3 AppliedCentre { get; private set; }

    internal Vector3 VelocityBeforeSolve { get; private set; }
    internal bool IsMoving => core is { IsActive: true } && IsFree;

    MassEstimate Estimate => estimate ??= MassEstimate.Of(this);

    protected override void OnEnabled()
    {
        system = PhysicsSystem.Current;
        core = system.Add(this);
        pose = Pose.Of(Node);
        Node.Interpolated = true;
        ShapeChanged();
        AppliedCentre = CentreOfMass;
        Place();
        RefitColliders();
    }

    protected override void OnDisabled()
    {
        while (solids.Count > 0)
            solids[^1].Unfit();
        system!.Remove(this);
        core = null;
        Node.Interpolated = false;
        pendingVelocity = pendingSpin = Vector3.Zero;
        pendingRotation = null;
        RefitColliders();
    }

    internal void ShapeChanged()
    {
        estimate = null;
        massChanged = true;
        Wake();
    }

    /// <summary>Teleports the body if somebody else has moved its node.</summary>
    internal void FollowNode()
    {
        var seen = Pose.Of(Node);
        if (core == null || seen == pose)
            return;
        pose = seen;
        if (!IsKinematic)
            Node.SkipInterpolation();
        Place();
        Wake();
    }

    internal void BeginStep(float step, Vector3 gravity)
    {
        if (IsAsleep)
            return;
        ApplySettings();
        if (IsFree)
            Accelerate(step, gravity);
        if (stirred)
            Core.SetActivationState(true);
        stirred = false;
        VelocityBeforeSolve = Core.Data.Velocity = velocity;
        Core.Data.AngularVelocity = angularVelocity;
    }

    internal void EndStep()
    {
        if (!IsMoving)
        {
            VelocityBeforeSolve = velocity = angularVelocity = Vector3.Zero;
            return;
        }
        ref var data = ref Core.Data;
        velocity = data.Velocity;
        angularVelocity = LimitSpin(data.AngularVelocity);
        Quaternion rotation = data.Orientation;
        Node.SetPose((Vector3)data.Position - rotation.Apply(AppliedCentre), rotation);
        pose = Pose.Of(Node);
    }

    void Accelerate(float step, Vector3 gravity)
    {
        velocity += pendingVelocity + (UsesGravity ? gravity * step : Vector3.Zero);
        velocity *= MathF.Max(0, 1 - Drag * step);
        angularVelocity = LimitSpin((angularVelocity + pendingSpin) * MathF.Max(0, 1 - AngularDrag * step));
        pendingVelocity = pendingSpin = Vector3.Zero;
        if (pose.Position.Y < LostBelow && velocity.Y < 0)
            Halt();
    }

    Vector3 LimitSpin(Vector3 spin)
    {
        float speed = spin.Length();
        return speed > SpinLimit ? spin * (SpinLimit / speed) : spin;
    }

    void ApplySettings()
    {
        var motion = IsFree ? MotionAxes.All : MotionAxes.None;
        if (Core.AllowedMotion != motion)
            Core.AllowedMotion = motion;
        var type = IsKinematic ? MotionType.Kinematic : MotionType.Dynamic;
        if (Core.MotionType != type)
            Core.MotionType = type;
        if (massChanged)
            Core.SetMassInertia(JSymmetricMatrix.CreateScale(Inertia), Mass);
        massChanged = false;
        if (CentreOfMass != AppliedCentre)
            ShiftCentre();
        if (pendingRotation is { } rotation && IsFree)
            Core.Orientation = rotation;
        pendingRotation = null;
    }

    // Goes round the library's position setter, which would drop the contacts however small the shift.
    void ShiftCentre()
    {
        var shift = CentreOfMass - AppliedCentre;
        AppliedCentre = CentreOfMass;
        Core.Data.Position = pose.ToWorld(AppliedCentre);
        foreach (var collider in solids)
            collider.Shift(-shift);

        // Remembered points are measured from the old centre. The coming step finds them afresh.
        if (shift.Length() > NoticeableShift)
            Core.ClearContactCache();
    }

    void Place()
    {
        Core.Position = pose.ToWorld(AppliedCentre);
        Core.Orientation = pose.Rotation;
    }

    void RefitColliders()
    {
        foreach (var collider in Node.GetAllBelow<Collider>())
            collider.Refit();
    }
}
