/*
 * Works out how hard the road pushes up on the wheel, from the ray's hit and the velocity at the
 * wheel. Roll calls StepSuspension once per step: it runs ReadPressure, TireForce and
 * SuspensionForce in that order, and the last steps springLength and deflectionVelocity on for the
 * next call. The resulting normalForce and radiusLoaded then feed the tyre curves.
 * ApplyOverturningMoment comes after those, since it needs their Fx and Fy. Without a carcass the
 * second spring drops out and the hit distance alone sets springLength.
 */
namespace Darodo.Racing;

// A spring and damper with a bump stop, standing on a second spring: the tyre's carcass.
public sealed partial class KCWheel
{
    const float radialDampingRatio = 0.6f;

    public float suspensionTravel = 0.2f;
    public float suspensionRate = 20000;
    public float bumpRate = 4000;
    public float reboundRate = 4000;
    public float fastBumpFactor = 0.3f;
    public float fastReboundFactor = 0.3f;
    public float pressure = 200;
    public float optimalPressure = 200;
    public bool tirePuncture;
    public float antiRollBarForce;
    public int axleWheelsLength = 2;
    public int axlesNumber = 2;

    public float compression;
    public float normalForce;
    public float suspensionForce;
    public float radiusLoaded;
    public float tireDeflection;
    public bool rimScraping;

    float springLength;
    float normalVelocity; // positive while the spring is being compressed
    float deflectionVelocity;
    float gripPressure = 1;
    float verticalTireStiffness;
    float lateralTireStiffness;
    float tireDampingRate;

    float sidewallHeight => radius - rimRadius;
    bool IsInflated => pressure != 0 && cardynamics.tirePressureEnabled;
    bool HasCarcass => IsInflated && !tirePuncture;

    /// <summary>
    /// Needs rimRadius filled in and mass at its final value, as OnStart arranges. With radius
    /// 0.34, rim 0.25, width 0.2 and pressure 200 the vertical stiffness is about 151,000 N/m.
    /// TireForce zeroes both stiffnesses when there is no carcass; calling this again restores
    /// them.
    /// </summary>
    public void SetTireStiffness()
    {
        verticalTireStiffness = radius / rimRadius * 0.25f * width * pressure * 1000 / sidewallHeight;
        tireDampingRate = radialDampingRatio * 2 * MathF.Sqrt(mass * verticalTireStiffness);
        float lateral =
            radius / width * (1 - sidewallHeight / width) * (pressure + 0.24f * optimalPressure) * 1000;
        lateralTireStiffness = pressure == 0 || lateral == 0 ? 0 : MathF.Max(lateral, 20000);
    }

    void StepSuspension()
    {
        float oldNormalVelocity = normalVelocity;
        normalVelocity = ClosingSpeed(flatAbove: 0.99f);
        // Extrapolated, so that the bump stop can engage a step before the spring is fully closed.
        float nextVelocity = 2 * normalVelocity - oldNormalVelocity;

        ReadPressure();
        float wanted = suspensionTravel - springLength;
        // Equals minus springLength. Without a carcass that can be positive: a hit 0.30 away with
        // radius 0.34 gives 0.04.
        float overTravel = wanted - suspensionTravel;
        compression = Maths.Clamp(wanted, 0, suspensionTravel);
        suspensionForce = SuspensionForce(TireForce());

        float bumpStopForce = 0f;
        if (overTravel >= 0 || wanted + nextVelocity * Clock.Delta >= suspensionTravel)
        {
            // Just the excess over the suspension force, so that both together come to the larger
            // of the two.
            bumpStopForce = MathF.Max(BumpStopForce(overTravel) - suspensionForce, 0);
            body.PushAt(Node.Up * bumpStopForce, Node.Position);
        }
        normalForce = suspensionForce + bumpStopForce;
    }

    float ClosingSpeed(float flatAbove) =>
        cos >= flatAbove ? -Vector3.Dot(wheelVelo, groundNormal) * cos : -Vector3.Dot(wheelVelo, Node.Up);

    void ReadPressure()
    {
        rimScraping = tirePuncture;
        // Pressure above the optimum earns nothing, and below half of it the factor stays at 0.71;
        // 150 against 200 gives 0.87.
        gripPressure =
            tirePuncture ? 0.1f
            : IsInflated ? MathF.Sqrt(Maths.Clamp(pressure / optimalPressure, 0.5f, 1))
            : 1;
        if (!HasCarcass)
            springLength = hitDown.Distance - (tirePuncture ? rimRadius : radiusLoaded);
    }

    float TireForce()
    {
        if (!HasCarcass)
        {
            // A lateral stiffness of 0 also makes ApplyOverturningMoment return before it would
            // divide by it.
            tireDeflection = deflectionVelocity = lateralTireStiffness = verticalTireStiffness = 0;
            radiusLoaded = radius;
            return 0;
        }
        radiusLoaded = Maths.Clamp(hitDown.Distance - springLength, rimRadius, radius);
        tireDeflection = radius - radiusLoaded;
        return MathF.Max(deflectionVelocity * tireDampingRate + verticalTireStiffness * tireDeflection, 0);
    }

    float SuspensionForce(float tireForce)
    {
        normalVelocity -= deflectionVelocity;
        float damper =
            normalVelocity > 0
                ? Damping(normalVelocity, bumpRate, fastBumpFactor)
                : -Damping(-normalVelocity, reboundRate, fastReboundFactor);
        float force = MathF.Max(suspensionRate * compression + damper + antiRollBarForce, 0);
        if (!HasCarcass)
            return force;

        // The hub is a small mass between the two springs.
        float slowness = cardynamics.invFixedTimeStepScalar;
        deflectionVelocity += Clock.Delta * (force - tireForce) / MathF.Max(mass, 150 * slowness);
        springLength = Maths.Clamp(
            springLength + (deflectionVelocity - normalVelocity) * Clock.Delta,
            0,
            suspensionTravel
        );
        if (slowness >= 1)
            deflectionVelocity = 0;
        // Once the spring is fully closed, the tyre's force passes straight through to the body.
        return springLength > 0 ? force : MathF.Max(force, damper + tireForce);
    }

    /// <summary>
    /// Speed beyond transitionDamperVelo counts only by fastFactor: with a threshold of 0.2, a
    /// speed of 0.5 at rate 4000 and factor 0.3 gives 4000 * (0.2 + 0.09) = 1160 N.
    /// </summary>
    float Damping(float speed, float rate, float fastFactor)
    {
        float slow = MathF.Min(speed, cardynamics.transitionDamperVelo);
        return rate * (slow + (speed - slow) * fastFactor);
    }

    float BumpStopForce(float overTravel)
    {
        float scalar = cardynamics.fixedTimeStepScalar;
        float carried = body.Mass / axlesNumber / axleWheelsLength;
        float rate =
            carried * MathF.Abs(Physics.Gravity.Y) * 32 * Maths.Saturate(2 * scalar) * axleWheelsLength;
        // The extra centimetre makes the stop push already at zero over-travel.
        return (overTravel + 0.01f) * rate
            + scalar * 2 * MathF.Sqrt(carried * rate) * ClosingSpeed(flatAbove: 0.8f);
    }

    // Side force bends the carcass, which moves the contact patch out from under the hub.
    void ApplyOverturningMoment()
    {
        if (!IsInflated || lateralTireStiffness == 0)
            return;
        float deflection = Fy / lateralTireStiffness;
        if (MathF.Abs(deflection) <= 0.0001f)
            return;
        body.Twist(-normalForce * deflection * Node.Forward);
        Mz += Fx * deflection;
    }
}
