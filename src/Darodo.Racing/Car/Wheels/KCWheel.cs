/*
 * Runs one wheel through each physics step: a ray from the top of the suspension looks for ground,
 * and the wheel then either rolls or flies. Roll goes from suspension to surface to tyre force,
 * turns that force into a change of spin, and pushes the car's body. Fly clears the contact values
 * and lets only the locking impulse and friction act on the spin. State carries over between
 * steps: the ray's length and the friction torque use the radiusLoaded and normalForce of the step
 * before. OnCreated finds the car's components, and OnStart must complete the dimensions before
 * the first step.
 */
namespace Darodo.Racing;

/// <summary>One ray-cast wheel. Its node marks the top of the suspension travel.</summary>
/// <remarks>Metres, newtons and seconds; spin in radians per second, all other angles in degrees.</remarks>
public sealed partial class KCWheel : Component
{
    // A spinning tyre and the road's reaction would otherwise chase each other from step to step.
    const float SpinDamping = 0.85f;

    static readonly int IgnoredLayers = Layers.Mask(
        Layers.SmallProps,
        Layers.TinyProps,
        Layers.DamageableProps,
        Layers.Reflected,
        Layers.PassThrough,
        24,
        26
    );

    public WheelPos wheelPos;
    public float mass = 50;
    public float originalMass;
    public float radius = 0.34f;
    public float rimRadius; // 0: a usual share of the radius
    public float width = 0.2f;
    public float rotationalInertia; // kg m²; at least that of a solid disc
    public float brakeFrictionTorque = 1500;
    public float handbrakeFrictionTorque;
    public float wheelFrictionTorque = 0.5f;
    public float maxSteeringAngle = 33;
    public float camber;
    public float deltaCamber;
    public float caster;

    // From the surface under the wheel.
    public float gripMaterial = 1;
    public float rollingFrictionCoefficient = 0.018f;
    public float staticFrictionCoefficient = 1;
    public KCCarDynamics.SurfaceType surfaceType;
    public bool isDirty;

    // Written in every step by the controller, the drivetrain and the hub.
    public float brake;
    public float handbrake;
    public float steering;
    public float deltaSteering;
    public float lockingTorqueImpulse;
    public float drivetrainInertia;
    public bool isPowered;

    /// <summary>Behave as if in the air.</summary>
    public bool noForceState;

    public bool onGroundDown;
    public Vector3 groundNormal;
    public float angularVelocity;
    public float wheelTireVelo; // the tread's speed
    public float wheelRoadVelo;
    public float wheelRoadVeloLat;

    /// <summary>What road and brake did to the spin in this step, as the drivetrain feels it.</summary>
    public float wheelImpulse;

    KCCarDynamics cardynamics = null!;
    KCDrivetrain? drivetrain;
    KCAxles axles = null!;
    RigidBody body = null!;
    int layerMask;

    public RayHit hitDown;
    float cos; // between the suspension and the ground's normal
    Vector3 wheelVelo;
    Vector3 right; // as steered
    Vector3 rightNormal; // the same, laid on the road
    float totalRotationalInertia;
    float totalFrictionTorque;

    /// <summary>
    /// Relies on WheelPos listing the rear wheels after the front ones.
    /// </summary>
    bool IsRear => wheelPos >= WheelPos.REAR_LEFT;

    /// <summary>
    /// Friction can take no more than the momentum the wheel has. With a friction limit of 10, a
    /// road impulse of 5 and inertia 2, a spin of 3 gives -(5 + 6) = -11, while a spin of 20 gives
    /// -(5 + 10) = -15.
    /// </summary>
    public static float CalcWheelImpulse(
        float totalFrictionTorqueImpulse,
        float roadTorqueImpulse,
        float totalRotationalInertia,
        float angularVelocity
    ) =>
        -(
            roadTorqueImpulse
            + Maths.Clamp(
                totalRotationalInertia * angularVelocity,
                -totalFrictionTorqueImpulse,
                totalFrictionTorqueImpulse
            )
        );

    protected override void OnCreated()
    {
        m_gripMaterial = gripMaterial;
        body = Node.GetAbove<RigidBody>()!;
        cardynamics = Node.GetAbove<KCCarDynamics>()!;
        // May be null; Roll then treats the wheel as uncoupled and reports no impulse.
        drivetrain = cardynamics.Node.Get<KCDrivetrain>();
        axles = cardynamics.Node.Require<KCAxles>();
    }

    protected override void OnStart()
    {
        // The layers of the car and of the wheel are left out too, so that the ray does not stop
        // at colliders on them.
        layerMask = ~(IgnoredLayers | Layers.Mask(cardynamics.Node.Layer, Node.Layer));
        radiusLoaded = radius;
        springLength = suspensionTravel;
        if (rimRadius == 0)
            rimRadius = 0.735f * radius;
        originalMass = mass = MathF.Max(mass, 50 * cardynamics.invFixedTimeStepScalar);
        // Half of mass times radius squared, a solid disc: 50 kg at 0.34 m gives 2.89. The mass
        // must have been raised first.
        rotationalInertia = MathF.Max(rotationalInertia, mass / 2 * radius * radius);
        SetUpLooks();
        SetTireStiffness();
    }

    protected override void OnPhysicsStep()
    {
        wheelVelo = body.VelocityAt(Node.Position);
        totalRotationalInertia = rotationalInertia + drivetrainInertia;
        // normalForce is still that of the previous step. With 3000 N, a radius of 0.34 and a full
        // foot brake at the defaults this is 0.5 + 18.4 + 3000 N m.
        totalFrictionTorque =
            wheelFrictionTorque
            + normalForce * rollingFrictionCoefficient * radiusLoaded
            + 2 * (brakeFrictionTorque * brake + handbrakeFrictionTorque * handbrake);

        onGroundDown = Physics.CastRay(
            Node.Position,
            -Node.Up,
            out hitDown,
            suspensionTravel + radiusLoaded,
            layerMask
        );
        if (onGroundDown && !noForceState)
            Roll();
        else
            Fly();
        ShowSuspensionForce();
    }

    /// <summary>
    /// Putting radiusLoaded and springLength back to full extension gives the next ray its full
    /// reach. With normalForce at 0, rolling friction also drops out of the next step's torque,
    /// which leaves bearing friction and brakes to slow the wheel.
    /// </summary>
    void Fly()
    {
        compression = normalForce = suspensionForce = tireDeflection = 0;
        wheelImpulse = wheelRoadVeloLat = wheelRoadVelo = wheelTireVelo = 0;
        relaxLong = relaxLat = Fx = Fy = 0;
        slipRatio = slipAngle = idealSlipAngle = idealSlipRatio = longitudinalSlip = lateralSlip = 0;
        slipVelo = slipVeloSmoke = 0;
        radiusLoaded = radius;
        springLength = suspensionTravel;
        rimScraping = false;
        lastSkid = -1;
        angularVelocity = SpinAfter(lockingTorqueImpulse);
    }

    /// <summary>
    /// The order matters: the closing speed needs groundNormal and cos, and RoadForce needs the
    /// load, loaded radius and pressure grip from StepSuspension as well as the surface's grip from
    /// ReadSurface.
    /// </summary>
    void Roll()
    {
        groundNormal = hitDown.Normal;
        cos = Vector3.Dot(groundNormal, Node.Up);
        StepSuspension();
        ReadSurface();
        var roadForce = RoadForce();

        float roadTorqueImpulse = Fx * radiusLoaded * Clock.Delta;
        bool isCoupled = drivetrain is { ratio: not 0, clutch.clutch_position: not 0 };
        wheelImpulse = isCoupled
            ? CalcWheelImpulse(
                totalFrictionTorque * Clock.Delta,
                roadTorqueImpulse,
                totalRotationalInertia,
                angularVelocity
            )
            : 0;
        float spin = SpinAfter(lockingTorqueImpulse - roadTorqueImpulse);
        // At a scalar of 1 or more just 15% of the change gets through: from 100 towards 110 the
        // wheel reaches 101.5. At 0 it gets the whole change.
        angularVelocity =
            spin - SpinDamping * (spin - angularVelocity) * Maths.Saturate(cardynamics.invFixedTimeStepScalar);

        ApplyOverturningMoment();
        // StepSuspension has already pushed the bump stop's share, so adding normalForce here
        // would count it twice.
        body.PushAt(roadForce + suspensionForce * groundNormal, modelPosition);
        HoldAtLowSpeed();
        LeaveTraces();
    }

    /// <summary>
    /// Friction comes after the impulse, as a step towards zero: 3000 N m over 0.02 s on an inertia
    /// of 3 takes off up to 20 rad/s.
    /// </summary>
    float SpinAfter(float impulse) =>
        Maths.Approach(
            angularVelocity + impulse / totalRotationalInertia,
            0,
            totalFrictionTorque * Clock.Delta / totalRotationalInertia
        );

    /// <summary>
    /// With no table, no known surface or a dirty tyre, the values read earlier stay in force.
    /// </summary>
    void ReadSurface()
    {
        var surfaces = cardynamics.physicMaterials;
        if (surfaces.Length == 0 || isDirty || hitDown.Surface is not { } material)
            return;
        var surface = surfaces[0];
        // Walking backwards lets the earliest match win; without a match, entry 0 applies.
        for (int i = surfaces.Length - 1; i >= 0; i--)
            if (surfaces[i].physicMaterial == material)
                surface = surfaces[i];
        staticFrictionCoefficient = surface.staticFriction;
        gripMaterial = surface.grip;
        rollingFrictionCoefficient = surface.rollingFriction;
        isSkidSmoke = surface.isSkidSmoke;
        isSkidMark = surface.isSkidMark;
        isDirty = surface.isDirty;
        surfaceType = surface.surfaceType;
        dust = surface.dust;
    }

    // The tyre curves give no force without slip, so alone they would let a standing car creep down a slope.
    void HoldAtLowSpeed()
    {
        // Squared speeds: the sideways hold works up to 2 m/s, the brakes' hold below 1 m/s.
        float squaredSpeed = body.Velocity.LengthSquared();
        if (squaredSpeed > 4)
            return;
        float weight = CalculateFractionalMass() * MathF.Abs(Physics.Gravity.Y);
        float braking = squaredSpeed < 1 ? MathF.Max(brake, handbrake) : 0;

        var across =
            braking == 0
                ? rightNormal
                : (1 - braking) * right - braking * Vector3.Cross(Node.Forward, groundNormal);
        float limit = weight * staticFrictionCoefficient * m_gripMaterial * sidewaysGripFactor;
        // The height of the sideways axis gives both size and direction, so the push points uphill
        // whichever way the road tilts and vanishes on the level. With 3000 N, a cos near 1 and a
        // height of 0.1 it is about 300 N along that axis.
        body.PushAt(Maths.Clamp(cos * weight * across.Y, -limit, limit) * across, modelPosition);
        if (braking == 0)
            return;

        // A wheel without brakes has returned by now, so it stays free to roll downhill.
        var along = Vector3.Cross(Node.Right, groundNormal);
        float hold = weight * along.Y * m_gripMaterial * forwardGripFactor * BrakeShare();
        body.PushAt(
            braking * Maths.Clamp(hold, -totalFrictionTorque, totalFrictionTorque) * along,
            modelPosition
        );
    }

    /// <summary>Above 1 where this axle has to hold the car for the other one too.</summary>
    float BrakeShare()
    {
        float balance = cardynamics.frontRearBrakeBalance;
        // The foot brake counts extra only when at least 90% of it goes to one axle: at a balance
        // of 1 and full brake a front wheel gets 2, while a rear one gets 0 and falls back to 1
        // below.
        float foot = balance is >= 0.9f or <= 0.1f ? 2 * OwnShare(balance) * brake : 1;
        float hand = 2 * OwnShare(cardynamics.frontRearHandBrakeBalance) * handbrake;
        return MathF.Max(1, MathF.Max(foot, hand));
    }

    /// <summary>
    /// The part of the car's mass this wheel carries at rest. A front share of exactly 0 or 1 is
    /// taken as one half. At 0.6 and 1200 kg, two front wheels carry 360 kg each and two rear ones
    /// 240.
    /// </summary>
    float CalculateFractionalMass()
    {
        float front = cardynamics.frontRearWeightRepartition;
        var axle = IsRear ? axles.rearAxle : axles.frontAxle;
        return OwnShare(front is 0 or 1 ? 0.5f : front) / axle.wheels.Length * body.Mass;
    }

    float OwnShare(float frontShare) => IsRear ? 1 - frontShare : frontShare;
}
