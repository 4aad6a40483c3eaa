/*
 * Runs the drive line in a fixed order each physics step: ratio and road speed, idle, clutch,
 * gearbox, engine, wheels, rev limiter. RunEngine leaves netTorqueImpulse, DriveWheels splits it
 * between the engine and the differential through the clutch, and ShareOut writes the result to
 * the powered wheels. OnStart begins SetUp, which may wait for a setup file, prepares the gearbox,
 * wheels, clutch and idle throttle, and starts the engine last.
 */
namespace Darodo.Racing;

/// <summary>Engine, clutch, gearbox and differential: carries the engine's torque to the powered wheels.</summary>
public sealed partial class KCDrivetrain : Component, IFollowsController
{
    public const float angularVelo2RPM = 9.549296f;
    public const float RPM2angularVelo = 0.10471976f;

    const float StalledRpm = 20;
    const float HardestRocking = 2000; // N m

    public Transmissions transmission;
    public float finalDriveRatio = 6.09f;
    public float differentialLockCoefficient = 80;
    public float engineInertia = 0.3f;
    public float drivetrainInertia = 0.02f;
    public Vector3 engineOrientation = Direction.Forward;

    /// <summary>Scales torque, friction and inertias alike, so a stronger engine revs the same way.</summary>
    public float powerMultiplier = 1;
    public float externalMultiplier = 1;

    /// <summary>Metres per second from which the engine gives nothing; 0 at creation is no limit.</summary>
    public float maxAllwdVelo;

    public readonly Clutch clutch = new();
    public KCCarController? carController { get; set; }
    public KCWheel[] poweredWheels = [];
    public float throttle;

    public float velo;
    public float ratio; // the gear's times the final drive's
    public float wheelTireVelo;
    public float differentialSpeed;
    public float clutchDragImpulse;

    // Means over the powered wheels.
    public float slipRatio;
    public float idealSlipRatio;

    RigidBody body = null!;
    KCAxles axles = null!;

    public bool OnGround() => Array.Exists(poweredWheels, static wheel => wheel.onGroundDown);

    public void SetTransmission(Transmissions layout)
    {
        foreach (var axle in axles.All)
        {
            axle.powered = layout switch
            {
                Transmissions.RWD => axle == axles.rearAxle,
                Transmissions.FWD => axle == axles.frontAxle,
                Transmissions.AWD => true,
                _ => axle.powered,
            };
            foreach (var wheel in axle.wheels)
            {
                // ShareOut writes only to powered wheels, so a wheel that loses its drive would
                // otherwise keep its last locking impulse and inertia.
                wheel.lockingTorqueImpulse = 0;
                wheel.drivetrainInertia = 0;
                wheel.isPowered = axle.powered;
            }
        }
        poweredWheels = Array.FindAll(axles.allWheels, wheel => wheel.isPowered);
    }

    protected override void OnCreated()
    {
        body = Node.Require<RigidBody>();
        axles = Node.Require<KCAxles>();
        // Physics steps can run while SetUp still waits for a setup file, so there must be wheels
        // to drive before the transmission is applied.
        poweredWheels = axles.rearAxle.wheels;
        // RunEngine gives torque only below this speed, so 0 would leave none. A 0 written later
        // is not replaced.
        if (maxAllwdVelo == 0)
            maxAllwdVelo = 1000;
    }

    protected override void OnStart() => StartRoutine(SetUp());

    protected override void OnPhysicsStep()
    {
        automatic &= !shifter;
        // Read before WorkGearbox, so a new gear reaches the wheels one step later. First gear by
        // default gives 2.66 * 6.09 = 16.2, neutral 0.
        ratio = gearRatios[gear] * finalDriveRatio;
        velo = MathF.Abs(Vector3.Dot(body.Velocity, Node.Forward));
        RegulateIdle();
        WorkClutch();
        WorkGearbox();

        float wheelImpulse =
            poweredWheels.Length * KCAxles.Mean(poweredWheels, static wheel => wheel.wheelImpulse);
        // RunEngine has not run yet, so startTorque is that of the step before. A stalled engine
        // holds the differential still, unless Freewheel then gives it the speed of the wheels.
        if (rpm < StalledRpm && startTorque == 0)
            differentialSpeed = wheelImpulse = 0;
        RunEngine();
        DriveWheels(wheelImpulse);
        RunRevLimiter();
    }

    IEnumerable<Wait> SetUp()
    {
        if (Node.Get<ISetupFile>() is { Enabled: true } setup)
            while (setup.loadingSetup)
                yield return Wait.Seconds(0.02f);

        CalcValues(1, engineTorqueFromFile);
        SetUpGearbox();
        SetTransmission(transmission);
        // A clutch torque that is already set is kept.
        if (clutch.maxTorque == 0)
            CalcClutchTorque();
        CalcIdleThrottle();
        DisengageClutch();
        StartEngine();
    }

    void DriveWheels(float wheelImpulse)
    {
        float meanSpin = KCAxles.Mean(poweredWheels, static wheel => wheel.angularVelocity);
        float scale = powerMultiplier * externalMultiplier;
        float crankInertia = engineInertia * scale;
        float gearboxInertia = drivetrainInertia * scale;
        float driveInertia =
            gearboxInertia
            + poweredWheels.Length * KCAxles.Mean(poweredWheels, static wheel => wheel.rotationalInertia);

        // Without a gear or with the clutch open nothing passes between engine and wheels.
        // Otherwise the clutch compares speeds on the engine's side: a differential at 20 rad/s in
        // a ratio of 16.2 counts as 324.
        if (ratio == 0 || clutch.clutch_position == 0)
            Freewheel(meanSpin);
        else
            clutchDragImpulse = clutch.GetDragImpulse(
                engineAngularVelo,
                differentialSpeed * ratio,
                crankInertia,
                driveInertia,
                ratio,
                wheelImpulse,
                netTorqueImpulse
            );

        // A computer driver far ahead is left with no power at all, and must get away again later.
        if (crankInertia > 0)
            engineAngularVelo += (netTorqueImpulse - clutchDragImpulse) / crankInertia;
        // The impulse the engine loses reaches the differential multiplied by the ratio, whose
        // negative sign in reverse turns the wheels backwards.
        differentialSpeed += (wheelImpulse + clutchDragImpulse * ratio) / driveInertia;
        // The speed is carried from step to step, so one NaN, such as 0 / 0 without any inertia,
        // would otherwise stay for good.
        if (float.IsNaN(differentialSpeed))
            differentialSpeed = 0;
        // Inertia seen through gears grows with the square of the ratio: 16.2² * 0.02 over two
        // wheels is about 2.6 each with the clutch closed, and 0 with it open.
        ShareOut(meanSpin, clutch.clutch_position * ratio * ratio * gearboxInertia / poweredWheels.Length);
    }

    void Freewheel(float meanSpin)
    {
        clutchDragImpulse = 0;
        differentialSpeed = meanSpin;
        if (autoClutch)
            DisengageClutch();
        // With no load to drive, the net torque rocks the body instead, held within HardestRocking
        // either way.
        body.TwistLocal(-engineOrientation * Maths.Clamp(netTorque, -HardestRocking, HardestRocking));
    }

    void ShareOut(float meanSpin, float inertiaPerWheel)
    {
        // The wheel speed that matches maxRPM: 6000 rpm in a ratio of 16.2 is about 38.8 rad/s. In
        // neutral the division gives infinity, so there is no cap.
        float fastest = revLimiter ? maxRPM / (MathF.Abs(ratio) * angularVelo2RPM) : float.PositiveInfinity;
        foreach (var wheel in poweredWheels)
        {
            wheel.angularVelocity = MathF.Min(wheel.angularVelocity, fastest);
            wheel.lockingTorqueImpulse =
                (meanSpin - wheel.angularVelocity) * differentialLockCoefficient * Clock.Delta;
            // Each wheel gets the same change, so differences between wheels in a bend survive;
            // only the locking impulse works against them.
            wheel.angularVelocity += differentialSpeed - meanSpin;
            wheel.drivetrainInertia = inertiaPerWheel;
        }
        wheelTireVelo = KCAxles.Mean(poweredWheels, static wheel => wheel.wheelTireVelo);
        slipRatio = KCAxles.Mean(poweredWheels, static wheel => wheel.slipRatio);
        idealSlipRatio = KCAxles.Mean(poweredWheels, static wheel => wheel.idealSlipRatio);
    }
}
