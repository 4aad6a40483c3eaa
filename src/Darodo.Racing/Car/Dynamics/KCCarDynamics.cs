/*
 * Keeps a car's centre of mass, brake split, tyre data and controller in step with its axles.
 * OnCreated notes the body's own centre and picks the controller; OnStart makes or reads the
 * marker, then passes the settings to the wheels. Each physics step puts the body's centre back on
 * the marker, applies the anti-roll bars and measures how the load is shared. KCModifier moves the
 * same marker, working from the three local coordinates that SetCenterOfMass records.
 */
namespace Darodo.Racing;

/// <summary>The hub of a car's physics: hands the axles' settings to the wheels and watches the load on them.</summary>
public sealed partial class KCCarDynamics : Component
{
    const float TunedStep = 0.02f; // seconds; the vehicle's constants assume it

    public enum SurfaceType
    {
        track,
        grass,
        sand,
        offroad,
        oil,
    }

    /// <summary>The body's centre of mass follows this marker, which is made when missing.</summary>
    public Node? centerOfMass;
    public KCSkidmarks? skidmarks;

    /// <summary>Ground of an unlisted material counts as the first entry.</summary>
    public MyPhysicMaterial[] physicMaterials = [new(), new(), new(), new()];

    public float transitionDamperVelo = 0.3f; // m/s; dampers soften above it
    public float dampAbsRoadVelo = 8; // m/s; tyres relax as if they rolled at least this fast
    public float inertiaFactor = 1;
    public float frontRearWeightRepartition = 0.5f;
    public float frontRearBrakeBalance = 0.65f;
    public float frontRearHandBrakeBalance;
    public bool enableForceFeedback;
    public bool tirePressureEnabled = true;
    public float airDensity = 1.2041f;

    /// <summary>Metres per second, forwards or backwards.</summary>
    public float velo => MathF.Abs(Vector3.Dot(body.Velocity, Node.Forward));

    /// <summary>1 while the load lies as at rest, down to 0.25 as it shifts between the axles.</summary>
    public float factor = 1;
    public float forceFeedback;
    public float fixedTimeStepScalar = 1;
    public float invFixedTimeStepScalar = 1;
    public float invAllWheelsLength;
    /// <summary>
    /// Tells of the latest LoadTiresData call, so after SetTiresType it speaks for the last wheel
    /// loaded.
    /// </summary>
    public bool tiresFound;

    // Where the centre of mass belongs while no driving aid lowers it.
    public float xlocalPosition;
    public float ylocalPosition;
    public float zlocalPosition;

    Vector3 originalCenterOfMass;
    /// <summary>
    /// Stays zero until SetCenterOfMass runs with a marker already in place.
    /// </summary>
    Vector3 deltaCenterOfMass;
    float factor1; // front load over rear, as measured
    float factor2; // the same at rest

    public RigidBody body => field ??= Node.Require<RigidBody>();
    public KCAxles axles => field ??= Node.Require<KCAxles>();
    /// <summary>
    /// Optional, unlike the two above. While it is missing, each read looks it up again, because a
    /// null result is not kept.
    /// </summary>
    public KCDrivetrain? drivetrain => field ??= Node.Get<KCDrivetrain>();

    public static float RoundTo(float value, int precision) => MathF.Round(value, precision);

    /// <summary>The summed sizes of the colliders' boxes, wheels and fuel tanks aside.</summary>
    public static Vector3 BoundingSize(IEnumerable<Collider> colliders) =>
        colliders
            .Where(collider => collider.Node.Layer != Layers.Wheel && collider.Node.Get<KCFuelTank>() == null)
            .Aggregate(Vector3.Zero, (sum, collider) => sum + collider.Bounds.Size);

    /// <summary>
    /// One or more wheels touching is enough; CarHandler takes false to mean that the car is in the
    /// air.
    /// </summary>
    public bool OneWheelOnGround() => Array.Exists(axles.allWheels, static wheel => wheel.onGroundDown);

    public bool AllWheelsOnGround() => Array.TrueForAll(axles.allWheels, static wheel => wheel.onGroundDown);

    public float LateralSlipVeloRearWheels() =>
        KCAxles.Mean(axles.rearAxle.wheels, static wheel => wheel.lateralSlipVelo);

    public float GetCentrifugalAccel() => KCAxles.Mean(axles.allWheels, static wheel => wheel.Fy) / body.Mass;

    public void SetNoSuspension(bool isOff)
    {
        foreach (var wheel in axles.allWheels)
            wheel.noForceState = isOff;
    }

    /// <summary>
    /// Without a position, an existing marker keeps its place and a missing one is made at the
    /// body's present centre. The result becomes the rest position from which KCModifier lowers the
    /// car, so call this while no aid has the marker lowered.
    /// </summary>
    public void SetCenterOfMass(Vector3? position = null)
    {
        if (centerOfMass == null)
            centerOfMass = Node.AddChild("COG", position ?? body.CentreOfMass);
        else
        {
            centerOfMass.LocalPosition = position ?? centerOfMass.LocalPosition;
            deltaCenterOfMass = originalCenterOfMass - centerOfMass.LocalPosition;
        }
        var centre = body.CentreOfMass = centerOfMass.LocalPosition;
        (xlocalPosition, ylocalPosition, zlocalPosition) = (centre.X, centre.Y, centre.Z);
    }

    public void FixPhysics() => body.CentreOfMass -= deltaCenterOfMass;

    public void SetWheelsParams()
    {
        foreach (var axle in axles.All)
            axle.ApplyToWheels(axle == axles.rearAxle ? -1 : 1, axles.All.Length);
    }

    public void SetBrakes()
    {
        // Clamped first so that both shares stay within 0..1 and add up to 1: the default 0.65
        // leaves the rear 0.35. Further axles are outside the split and get the full value.
        frontRearBrakeBalance = Maths.Saturate(frontRearBrakeBalance);
        frontRearHandBrakeBalance = Maths.Saturate(frontRearHandBrakeBalance);
        axles.frontAxle.ApplyBrakes(frontRearBrakeBalance, frontRearHandBrakeBalance);
        axles.rearAxle.ApplyBrakes(1 - frontRearBrakeBalance, 1 - frontRearHandBrakeBalance);
        foreach (var axle in axles.otherAxles)
            axle.ApplyBrakes(1, 1);
    }

    /// <summary>
    /// OnPhysicsStep does not call this, so after changing an axle's tires it has to be called
    /// again.
    /// </summary>
    public void SetTiresType()
    {
        foreach (var axle in axles.All)
        foreach (var wheel in axle.wheels)
            LoadTiresData(wheel, axle.tires.ToString());
    }

    public void LoadTiresData(KCWheel wheel, string name)
    {
        // An unknown name leaves the wheel's coefficients as they were, and the ideal slip is then
        // calculated from those. The wheel's arrays must be at least as long as the tyre's, or
        // CopyTo throws.
        var tyre = TireParameters.Named(name);
        tiresFound = tyre != null;
        tyre?.A.CopyTo(wheel.a, 0);
        tyre?.B.CopyTo(wheel.b, 0);
        tyre?.C.CopyTo(wheel.c, 0);
        wheel.CalculateIdealSlipRatioIdealSlipAngle(20);
    }

    protected override void OnCreated()
    {
        // Has to be read before SetCenterOfMass lets the marker override the body's own centre.
        originalCenterOfMass = body.CentreOfMass;
        SetController(controller);
        ReadStepLength();
    }

    protected override void OnStart()
    {
        invAllWheelsLength = 1f / axles.allWheels.Length;
        // Scales whatever inertia the body has at this moment, so a second run would scale it
        // twice.
        if (inertiaFactor != 1)
            body.Inertia *= inertiaFactor;
        // Gives FollowLiveEdits its starting point; otherwise the first step could take the
        // initial camber for an edit.
        foreach (var axle in axles.All)
            axle.oldCamber = axle.camber;
        // Guarantees the marker that OnPhysicsStep uses without a null check.
        SetCenterOfMass();
        SetWheelsParams();
        SetBrakes();
        SetTiresType();
    }

    protected override void OnPhysicsStep()
    {
        // The marker has the last word: a centre written straight to the body lasts until here,
        // which is why KCModifier moves both.
        body.CentreOfMass = centerOfMass!.LocalPosition;
        ReadStepLength();
        if (App.IsDeveloper)
            FollowLiveEdits();
        foreach (var axle in axles.All)
            axle.ApplyAntiRollBar();
        MeasureBalance();
        forceFeedback = enableForceFeedback ? SteeringMoment() : 0;
    }

    void ReadStepLength()
    {
        // A step of 0.01 s gives 0.02 / 0.01 = 2, and 0.5 for the inverse. It is read again on
        // each step, so a changed step length is picked up.
        fixedTimeStepScalar = TunedStep / Clock.StepLength;
        invFixedTimeStepScalar = 1 / fixedTimeStepScalar;
    }

    /// <summary>
    /// Brakes and controller are simply reapplied on each step. Camber is compared with its last
    /// value, so the wheels are set up again just when it changes; edits to other axle settings
    /// wait until then.
    /// </summary>
    void FollowLiveEdits()
    {
        SetBrakes();
        SetController(controller);
        foreach (var axle in axles.All)
        {
            if (axle.camber == axle.oldCamber)
                continue;
            axle.deltaCamber = axle.camber - axle.oldCamber;
            axle.oldCamber = axle.camber;
            SetWheelsParams();
        }
    }

    /// <summary>
    /// Compares the measured front-to-rear load ratio with the one that the centre's z position
    /// implies. The guards keep the previous values where a division by zero would occur, as with
    /// no load on the rear axle.
    /// </summary>
    void MeasureBalance()
    {
        var (front, rear) = (axles.frontAxle.MeanLoad, axles.rearAxle.MeanLoad);
        if (front + rear != 0)
            frontRearWeightRepartition = RoundTo(front / (front + rear), 2);
        if (rear != 0)
            factor1 = front / rear;
        if (zlocalPosition != 1)
            factor2 = (1 + zlocalPosition) / (1 - zlocalPosition);
        // Moves the resting ratio a quarter of the way towards 1. With z at 0 both are 1, so loads
        // of 3000 in front and 2000 behind measure 1.5 and give 1 - 0.5 = 0.5; a gap of 0.75 or
        // more ends at the floor of 0.25.
        float expected = factor2 + 0.25f * (1 - factor2);
        factor = Maths.Clamp(expected - MathF.Abs(factor1 - expected), 0.25f, 1);
    }

    /// <summary>
    /// Averages over the wheels that can steer. Dividing by at least 1 makes the result 0 when
    /// there are none.
    /// </summary>
    float SteeringMoment()
    {
        float sum = 0;
        int steered = 0;
        foreach (var wheel in axles.allWheels)
            if (wheel.maxSteeringAngle != 0)
            {
                sum += wheel.Mz;
                steered++;
            }
        return sum / Math.Max(steered, 1);
    }
}
