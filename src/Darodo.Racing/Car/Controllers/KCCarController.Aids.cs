/*
 * Corrects the driver's steering, throttle and brakes when the tyres slip or the car slides.
 * ApplyAids first clears what the last step left, then runs each aid whose switch, speed and gear
 * conditions hold. Steering is changed directly, the throttle through the cap maxThrottle, and the
 * brakes wheel by wheel. Traction control comes before stability control, which lowers the cap
 * further from where it then stands.
 */
namespace Darodo.Racing;

// Steer assistance, traction control, stability control and anti-lock brakes. Their speeds are in km/h.
public abstract partial class KCCarController
{
    const float HarmlessSlide = 0.1f; // radians between heading and travel

    public bool steerAssistance = true;
    public float SteerAssistanceMinVelocity = 20;

    public bool TCS = true;
    public float TCSAllowedSlip;
    public float TCSMinVelocity = 20;
    public float externalTCSThreshold;

    public bool ESP = true;
    public float ESPStrength = 2;
    public float ESPMinVelocity = 35;

    public bool ABS = true;
    public float ABSAllowedSlip;
    public float ABSMinVelocity = 20;

    // What the aids did in the last step.
    public float maxSteer = 1;
    public float maxThrottle = 1;
    public bool TCSTriggered;
    public bool ESPTriggered;
    public bool ABSTriggered;

    /// <summary>
    /// Seconds that steer assistance has been at work without a break; it blends the limit in
    /// instead of applying it at once.
    /// </summary>
    float steerTimer;

    void ApplyAids()
    {
        bool isInForwardGear = Drivetrain.ratio > 0;
        maxThrottle = 1;
        TCSTriggered = ESPTriggered = ABSTriggered = false;
        if (
            steerAssistance
            && isInForwardGear
            && veloKmh > SteerAssistanceMinVelocity
            && (!counterSteering || steerInput == 0)
        )
            SteerAssistance();
        else
        {
            steerTimer = 0;
            maxSteer = 1;
        }

        // The aids below act through the tyres' grip, so they are left out in the air; steer
        // assistance is not.
        if (!Drivetrain.OnGround())
            return;
        // Traction control acts only with the clutch nearly or fully engaged and the throttle
        // above idle.
        bool isPulling = Drivetrain.clutch.clutch_position >= 0.9f && throttle > Drivetrain.idlethrottle;
        if (TCS && isInForwardGear && isPulling && veloKmh > TCSMinVelocity)
            DoTCS();
        if (ESP && isInForwardGear && veloKmh > ESPMinVelocity)
            DoESP();
        if (ABS && brake > 0 && veloKmh > ABSMinVelocity)
            DoABS();
    }

    // Takes lock away as the tyres near their limit, and steers into the slide beyond it.
    void SteerAssistance()
    {
        float slip = KCAxles.Mean(AllWheels, static wheel => wheel.lateralSlip);
        steerTimer += Clock.Delta;
        // With a mean slip of 0.4 the limit heads for 0.6 and has reached 0.8 after half a second.
        // It turns negative once the slip exceeds 1.
        maxSteer = Maths.Lerp(1, MathF.Max(1 - MathF.Abs(slip), -1), steerTimer);

        // A negative limit replaces the driver's steering: -0.6 gives 0.3 against the sign of the
        // slip.
        float limited =
            maxSteer > 0 ? Maths.Clamp(steering, -maxSteer, maxSteer) : 0.5f * maxSteer * Maths.Sign(slip);
        // Keeps a share of the previous steering to soften the change. If the factors multiply to
        // 0.25, going from 0.9 towards 0.5 gives 0.6.
        steering = limited - Clock.Delta * (limited - steering) * 40 * Dynamics.fixedTimeStepScalar;
    }

    void DoTCS()
    {
        float slip = 0f;
        // The worst powered wheel decides, and sideways slip weighs half as much again.
        foreach (var wheel in Drivetrain.poweredWheels)
            slip = MathF.Max(slip, MathF.Max(wheel.longitudinalSlip, 1.5f * MathF.Abs(wheel.lateralSlip)));
        // With threshold and allowed slip at 0, a slip of 1.3 caps the throttle at 0.7, while 1.05
        // gives 0.95 and does not trigger.
        float allowed = Maths.Saturate(2 - (externalTCSThreshold + slip * (1 - TCSAllowedSlip)));
        TCSTriggered = allowed <= 0.9f;
        if (TCSTriggered)
            maxThrottle = allowed;
    }

    void DoESP()
    {
        var travel = Dynamics.body.Velocity.Across(Node.Up).Unit();
        // The signed angle between heading and travel in the car's plane. The clamp keeps rounding
        // from giving Asin a value outside its range.
        float slide = MathF.Asin(Maths.Clamp(Vector3.Dot(Vector3.Cross(Node.Forward, travel), Node.Up), -1, 1));
        ESPTriggered = velo > 1 && MathF.Abs(slide) > HarmlessSlide;
        if (!ESPTriggered)
            return;
        // At strength 2, a slide of 0.2 radians adds 0.4 to one front brake and lowers the
        // throttle cap from 1 to 0.6, though never below idle.
        float strength = MathF.Abs(slide) * ESPStrength;
        var front = Dynamics.axles.frontAxle;
        (slide < 0 ? front.leftWheel : front.rightWheel)?.brake = Maths.Saturate(brake + strength);
        maxThrottle = MathF.Max(maxThrottle - strength, Drivetrain.idlethrottle);
    }

    void DoABS()
    {
        foreach (var wheel in AllWheels)
        {
            // Braking slip is negative. With an allowed slip of 0, a wheel at -1.2 is released and
            // one at -0.8 gets the full pedal.
            ABSTriggered = -wheel.longitudinalSlip * (1 - ABSAllowedSlip) >= 1;
            wheel.brake = ABSTriggered ? 0 : brake;
        }
    }
}
