/*
 * Turns the inputs left by the frame code into commands for the wheels and the drivetrain, once
 * per physics step. The throttle, brake and steering fields carry over between steps: smoothing
 * moves them towards the inputs, ApplyAids runs next, and the limits come last so that they also
 * bound what the aids leave. The next step's smoothing starts from these limited values.
 */
namespace Darodo.Racing;

// Smooths the inputs over time and hands them to the wheels and the drivetrain.
public abstract partial class KCCarController
{
    public bool smoothInput = true;
    public float maxThrottleInReverse = 1;

    // Seconds from nothing to full, and back.
    public float throttleTime = 0.1f;
    public float throttleReleaseTime = 0.1f;
    public float brakesTime = 0.1f;
    public float brakesReleaseTime = 0.1f;
    public float steerTime = 0.1f;
    public float steerReleaseTime = 0.1f;

    // Further seconds for each metre per second of speed.
    public float veloSteerTime = 0.05f;
    public float veloSteerReleaseTime = 0.05f;

    /// <summary>How much faster the wheel turns when catching a slide.</summary>
    public float steerCorrectionFactor;

    public float throttle;
    public float brake;
    public float steering;
    public bool counterSteering;

    public float velo => Dynamics.velo;
    public float veloKmh => velo * Maths.KmhPerMps;

    KCWheel[] AllWheels => Dynamics.axles.allWheels;
    float WantedThrottle => Drivetrain.automatic && Drivetrain.changingGear ? 0 : throttleInput;

    protected override void OnPhysicsStep()
    {
        float oldSteering = steering;
        float slide = Dynamics.LateralSlipVeloRearWheels();
        // Uses the steering of the last step, so it must come before FollowInputs, where
        // SmoothSteer reads the flag.
        counterSteering = MathF.Abs(slide) >= 0.1f && slide * steering > 0;

        FollowInputs();
        ApplyAids();
        LimitThrottle();
        brake = Maths.Saturate(brake);
        steering = Maths.Clamp(steering, -1, 1);
        // The field is static, so another car writing it would overwrite the player's value.
        if (IsPlayer)
            CarControlData.wheelsOutput = steering;
        CommandWheels(steering - oldSteering);
        CommandDrivetrain();
    }

    void FollowInputs()
    {
        if (!smoothInput)
        {
            steering = steerInput;
            brake = brakeInput;
            throttle = WantedThrottle;
            return;
        }
        SmoothSteer();
        smoothThrottle();
        smoothBrakes();
    }

    void SmoothSteer()
    {
        // Seconds for a change of 1, growing with speed: at 20 m/s the defaults give 0.1 + 0.05 *
        // 20 = 1.1 from centre to full lock.
        float seconds =
            steerInput == 0 ? steerReleaseTime + veloSteerReleaseTime * velo : steerTime + veloSteerTime * velo;
        float haste = counterSteering
            ? 1 + steerCorrectionFactor * MathF.Abs(MathF.Abs(steering) - MathF.Abs(steerInput))
            : 1;
        steering = Maths.Approach(steering, steerInput, Clock.Delta * haste / seconds);
    }

    void smoothThrottle() =>
        throttle = SmoothPedal(throttle, WantedThrottle, throttleTime, throttleReleaseTime);

    void smoothBrakes() => brake = SmoothPedal(brake, brakeInput, brakesTime, brakesReleaseTime);

    /// <summary>
    /// With a time of 0.1 and a physics step of 0.02 seconds, the pedal moves 0.2 a step and takes
    /// five steps from 0 to 1.
    /// </summary>
    static float SmoothPedal(float pedal, float input, float pressTime, float releaseTime) =>
        Maths.Approach(pedal, input, Clock.Delta / (pedal < input ? pressTime : releaseTime));

    void LimitThrottle()
    {
        // The limiter cuts the throttle at once, and its release skips the smoothing to return
        // straight to the input. Otherwise the idle throttle is the floor, even with the pedal up.
        if (Drivetrain.revLimiterTriggered)
            throttle = 0;
        else if (Drivetrain.revLimiterReleased)
            throttle = throttleInput;
        else
            throttle = Maths.Clamp(
                throttle,
                Drivetrain.idlethrottle,
                Drivetrain.gearRatios[Drivetrain.gear] > 0 ? maxThrottle : maxThrottleInReverse
            );
    }

    void CommandWheels(float deltaSteering)
    {
        // While ABS is in charge, wheel.brake is left untouched here. The test takes the raw
        // input, so once the pedal is up the fading smoothed brake reaches the wheels again.
        bool absHasTheBrakes = ABS && veloKmh > ABSMinVelocity && brakeInput > 0;
        foreach (var wheel in AllWheels)
        {
            if (!absHasTheBrakes)
                wheel.brake = brake;
            wheel.handbrake = handbrakeInput;
            wheel.steering = steering;
            wheel.deltaSteering = deltaSteering;
        }
    }

    void CommandDrivetrain()
    {
        Drivetrain.throttle = throttle;
        Drivetrain.startEngine = startEngineInput;
        // A full pedal (1) gives position 0, open. With the automatic clutch and no pedal, the
        // position is not touched here.
        if (clutchInput != 0 || !Drivetrain.autoClutch)
            Drivetrain.clutch.SetClutchPosition(1 - clutchInput);
    }
}
