/*
 * Supplies the aids that KCModifier's physics step calls above minVelocity: it lowers the centre
 * of mass, twists the body and gives the wheels a grip bonus. At or below that speed the base
 * calls ResetParameters, which cancels the first and the last through the same helpers.
 */
namespace Darodo.Racing;

/// <summary>Makes a sliding car sit lower, grip more and straighten itself.</summary>
public sealed class KCArcader : KCModifier
{
    const float DeepestShift = 0.35f; // metres
    const float TorquePerSlip = 10000; // N m
    const float GripPerKmh = 0.0015f;

    protected override void COGHelper(out float COGYShift, float absLateralSlip, float overallStrength)
    {
        COGYShift = Maths.Saturate(absLateralSlip) * DeepestShift * overallStrength * COGHelperStrength;
        SetCOGYPosition(COGYShift);
    }

    protected override void TorqueHelper(
        out float torque,
        float absLateralSlip,
        float lateralSlip,
        float overallStrength
    )
    {
        torque =
            Maths.Sign(lateralSlip)
            * (absLateralSlip - 1)
            * TorquePerSlip
            * overallStrength
            * torqueHelperStrength;
        // The field is filled at lower slip too, but the body is twisted only above 1: slip 1.5 at
        // strengths 0.5 and 1 gives 0.5 * 10000 * 0.5 = 2500 N m.
        if (absLateralSlip > 1)
            Dynamics.body.TwistLocal(new Vector3(0, -torque, 0));
    }

    protected override void GripHelper(
        out float gripSlip,
        out float gripVelo,
        float absLateralSlip,
        float overallStrength
    )
    {
        gripSlip = Maths.Saturate(absLateralSlip) * overallStrength;
        gripVelo = gripHelperStrength * (veloKmh - minVelocity) * GripPerKmh * overallStrength;
        foreach (var wheel in Dynamics.axles.allWheels)
        {
            wheel.gripSlip = gripSlip;
            wheel.gripVelo = gripVelo;
        }
    }

    protected override void ResetParameters()
    {
        COGHelper(out COGYShift, 0, 0);
        // Zero strength also cancels the speed term, which would be negative below minVelocity.
        GripHelper(out gripSlip, out gripVelo, 0, 0);
    }
}
