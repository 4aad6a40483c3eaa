namespace Darodo.Racing;

// From the wheel's motion over the road to its slips, and from those to the force in the contact patch.
public sealed partial class KCWheel
{
    const float HeaviestLoad = 20; // kN; the curves are not fitted beyond it

    public float sidewaysGripFactor = 1;
    public float forwardGripFactor = 1;

    // Added grip, from the arcade assistance.
    public float gripSlip;
    public float gripVelo;

    public float slipRatio;
    public float slipAngle;

    // As shares of the slip that grips best: beyond 1 the tyre slides.
    public float longitudinalSlip;
    public float lateralSlip;

    public float Fx;
    public float Fy;
    public float Mz;

    float m_gripMaterial = 1;
    float differentialSlipRatio;
    float tanSlipAngle;

    Vector3 RoadForce()
    {
        right = Node.DirectionToWorld(
            Rotations.About(Direction.Up, maxSteeringAngle * steering).Apply(Direction.Right)
        );
        float lean = Vector3.Dot(groundNormal, right);
        rightNormal = right - groundNormal * lean;
        var forwardNormal = Vector3.Cross(rightNormal, groundNormal);
        wheelRoadVelo = Vector3.Dot(wheelVelo, forwardNormal);
        wheelRoadVeloLat = Vector3.Dot(wheelVelo, rightNormal);

        float leanDegrees = MathF.Asin(Maths.Clamp(lean, -1, 1)) * Maths.RadiansToDegrees;
        CalcForces(normalForce / 1000, inclination: -Maths.Clamp(leanDegrees + camber, -15, 15));
        return forwardNormal * Fx + rightNormal * Fy;
    }

    void CalcForces(float load, float inclination)
    {
        float overload = Maths.Clamp(load / HeaviestLoad, 1, 2);
        load = MathF.Min(load, HeaviestLoad);
        LookupIdealSlipRatioIdealSlipAngle(load);
        wheelTireVelo = angularVelocity * radiusLoaded;
        RelaxSlips();

        // Both directions draw on one budget of grip.
        longitudinalSlip = slipRatio / idealSlipRatio;
        lateralSlip = slipAngle / idealSlipAngle;
        float slip = MathF.Max(new Vector2(longitudinalSlip, lateralSlip).Length(), 0.0001f);
        m_gripMaterial = (gripMaterial + gripSlip + gripVelo) * gripPressure * overload;
        Fx = FiniteOrZero(longitudinalSlip / slip * CalcLongitudinalForce(load, idealSlipRatio * slip));
        Fy = FiniteOrZero(lateralSlip / slip * CalcLateralForce(load, idealSlipAngle * slip, inclination));

        Mz = 0;
        if (cardynamics.enableForceFeedback && maxSteeringAngle != 0)
            Mz =
                FiniteOrZero(CalcAligningForce(load, slipAngle, inclination))
                - Fy * radiusLoaded * MathF.Sin(caster * Maths.DegreesToRadians);
    }

    // Slip builds up over a rolled distance, not at once; that also keeps it defined at a standstill.
    void RelaxSlips()
    {
        float slowness = cardynamics.invFixedTimeStepScalar;
        float stretch = MathF.Max(0.02f * cardynamics.velo * Maths.KmhPerMps, 1);
        float lengthAlong = MathF.Max(100 * relaxLong, 0.35f * slowness) * stretch;
        float lengthAcross = MathF.Max(100 * relaxLat, 0.5f * slowness) * stretch;
        float speed = MathF.Max(MathF.Abs(wheelRoadVelo), cardynamics.dampAbsRoadVelo);

        differentialSlipRatio +=
            Clock.Delta * (wheelTireVelo - wheelRoadVelo - differentialSlipRatio * speed) / lengthAlong;
        slipRatio = Maths.Clamp(differentialSlipRatio, -1.5f, 1.5f);
        tanSlipAngle += Clock.Delta * (wheelRoadVeloLat - tanSlipAngle * speed) / lengthAcross;
        slipAngle = Maths.Clamp(-Maths.RadiansToDegrees * PseudoAtan(tanSlipAngle) / RearSlipScale(), -45, 45);
    }

    /// <summary>Below 1 it makes the rear bite earlier, which steadies a car whose load has shifted.</summary>
    float RearSlipScale()
    {
        float share = MathF.Abs(slipAngle) / (idealSlipAngle / 2);
        return IsRear && share < 1 ? Maths.Lerp(cardynamics.factor, 1, share) : 1;
    }

    static float FiniteOrZero(float value) => float.IsFinite(value) ? value : 0;
}
