namespace Darodo.Racing;

/// <summary>Bends the physics in the driver's favour above a minimum speed, the more the car slides.</summary>
public abstract class KCModifier : Component
{
    public float minVelocity = 35; // km/h
    public float overallStrength = 0.5f;
    public float COGHelperStrength = 1;
    public float torqueHelperStrength = 1;
    public float gripHelperStrength = 1;

    public float COGYShift;
    public float torque;
    public float gripSlip;
    public float gripVelo;

    protected float veloKmh;

    protected KCCarDynamics Dynamics => field ??= Node.Require<KCCarDynamics>();

    /// <summary>The comparison is signed, so a slide to the left counts a little less than one to the right.</summary>
    public float MaxLateralSlip()
    {
        float slip = 0f;
        foreach (var wheel in Dynamics.axles.allWheels)
            if (slip < MathF.Abs(wheel.lateralSlip))
                slip = wheel.lateralSlip;
        return slip;
    }

    public void SetCOGYPosition(float COGYShift)
    {
        if (Dynamics.centerOfMass is { } marker)
            Dynamics.body.CentreOfMass = marker.LocalPosition = new Vector3(
                Dynamics.xlocalPosition,
                Dynamics.ylocalPosition - COGYShift,
                Dynamics.zlocalPosition
            );
    }

    protected abstract void COGHelper(out float COGYShift, float absLateralSlip, float overallStrength);

    protected abstract void TorqueHelper(
        out float torque,
        float absLateralSlip,
        float lateralSlip,
        float overallStrength
    );

    protected abstract void GripHelper(
        out float gripSlip,
        out float gripVelo,
        float absLateralSlip,
        float overallStrength
    );

    protected abstract void ResetParameters();

    protected override void OnStart()
    {
        COGHelperStrength = MathF.Max(COGHelperStrength, 0);
        torqueHelperStrength = MathF.Max(torqueHelperStrength, 0);
        gripHelperStrength = MathF.Max(gripHelperStrength, 0);
    }

    protected override void OnPhysicsStep()
    {
        overallStrength = Maths.Saturate(overallStrength);
        veloKmh = Dynamics.velo * Maths.KmhPerMps;
        if (veloKmh <= minVelocity)
        {
            ResetParameters();
            return;
        }
        float slip = MaxLateralSlip();
        COGHelper(out COGYShift, MathF.Abs(slip), overallStrength);
        TorqueHelper(out torque, MathF.Abs(slip), slip, overallStrength);
        GripHelper(out gripSlip, out gripVelo, MathF.Abs(slip), overallStrength);
    }

    // Before the first step the hub has not yet read its marker, and a reset would move that to the origin.
    protected override void OnDisabled()
    {
        if (veloKmh > minVelocity)
            ResetParameters();
    }
}
