/*
 * Holds one axle's suspension, brake, steering and tyre settings and copies them to its wheels.
 * Assemble has to run first, since the other methods go through the wheels array that it builds.
 * The wheels receive plain values, so a changed setting reaches them when ApplyToWheels or
 * ApplyBrakes is next called. ApplyAntiRollBar instead works from the two wheels' present
 * compression.
 */
namespace Darodo.Racing;

/// <summary>A pair of wheels and the settings they share.</summary>
public sealed class Axle
{
    public KCWheel? leftWheel;
    public KCWheel? rightWheel;
    /// <summary>
    /// Left before right, without the missing ones; empty until Assemble has run.
    /// </summary>
    public KCWheel[] wheels = [];
    public bool powered;

    public float suspensionTravel = 0.2f;
    public float suspensionRate = 20000;
    public float bumpRate = 4000;
    public float reboundRate = 4000;
    public float fastBumpFactor = 0.3f;
    public float fastReboundFactor = 0.3f;
    public float antiRollBarRate = 10000;

    public float brakeFrictionTorque = 1500;
    public float handbrakeFrictionTorque;
    public float maxSteeringAngle;
    public float camber;
    public float caster;
    public float deltaCamber;
    public float oldCamber;

    public float forwardGripFactor = 1;
    public float sidewaysGripFactor = 1;
    public Tires tires;
    public float tiresPressure = 200;
    public float optimalTiresPressure = 200;

    public float MeanLoad => KCAxles.Mean(wheels, static wheel => wheel.normalForce);

    public void Assemble()
    {
        // OfType drops nulls, so an axle with one wheel gets an array of one.
        wheels = [.. new[] { leftWheel, rightWheel }.OfType<KCWheel>()];
        camber = Maths.Clamp(camber, -10, 10);
    }

    /// <param name="steeringSign">-1 on a rear axle, which steers against the front.</param>
    public void ApplyToWheels(int steeringSign, int axleCount)
    {
        foreach (var wheel in wheels)
        {
            // Mirrors the camber settings: a camber of 2 becomes 2 on the left wheel and -2 on the
            // right.
            int side = wheel == rightWheel ? -1 : 1;
            wheel.forwardGripFactor = forwardGripFactor;
            wheel.sidewaysGripFactor = sidewaysGripFactor;
            wheel.suspensionTravel = suspensionTravel;
            wheel.suspensionRate = suspensionRate;
            wheel.bumpRate = bumpRate;
            wheel.reboundRate = reboundRate;
            wheel.fastBumpFactor = fastBumpFactor;
            wheel.fastReboundFactor = fastReboundFactor;
            wheel.pressure = tiresPressure;
            wheel.optimalPressure = optimalTiresPressure;
            wheel.SetTireStiffness();
            // With a sign of -1, a limit of 30 becomes -30, and the same steering input turns the
            // wheel the other way.
            wheel.maxSteeringAngle = maxSteeringAngle * steeringSign;
            wheel.axleWheelsLength = wheels.Length;
            wheel.axlesNumber = axleCount;
            wheel.caster = caster;
            wheel.camber = camber * side;
            wheel.deltaCamber = deltaCamber * side;
        }
    }

    /// <summary>A share of a half or more gives the full torque.</summary>
    public void ApplyBrakes(float brakeShare, float handbrakeShare)
    {
        foreach (var wheel in wheels)
        {
            // A share of 0.3 gives 0.6 * 1500 = 900; from 0.5 up it is the whole 1500. The
            // handbrake follows the same rule with its own torque.
            wheel.brakeFrictionTorque = MathF.Min(2 * brakeShare, 1) * brakeFrictionTorque;
            wheel.handbrakeFrictionTorque = MathF.Min(2 * handbrakeShare, 1) * handbrakeFrictionTorque;
        }
    }

    public void ApplyAntiRollBar()
    {
        // A bar needs both ends; with a wheel missing no force is written.
        if (leftWheel == null || rightWheel == null)
            return;
        // The forces are equal and opposite, so they shift load across the axle without adding
        // any. With the left wheel compressed 0.02 further they are 200 and -200.
        leftWheel.antiRollBarForce = (leftWheel.compression - rightWheel.compression) * antiRollBarRate;
        rightWheel.antiRollBarForce = -leftWheel.antiRollBarForce;
    }
}
