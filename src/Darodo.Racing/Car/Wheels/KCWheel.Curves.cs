/*
 * Computes the longitudinal force, lateral force and aligning moment of a tyre from its load and
 * slip. Each of the three methods derives a peak, a slope and a curvature from the load and passes
 * them to MagicFormula. They also store the peak in a field, and the two force methods a
 * relaxation value, so they are not free of side effects. CalculateIdealSlipRatioIdealSlipAngle
 * samples the force curves in advance to find the slip of greatest force at each load, and
 * LookupIdealSlipRatioIdealSlipAngle reads between those entries.
 */
namespace Darodo.Racing;

// Pacejka's tyre curves, without their horizontal shifts. Loads (Fz) are in kN.
public sealed partial class KCWheel
{
    const float LoadPerEntry = 0.5f;

    /// <summary>
    /// Each wheel has its own copies of the coefficients, so changing one wheel's leaves the
    /// defaults alone.
    /// </summary>
    public readonly float[] a = [.. TireParameters.aDefault];
    public readonly float[] b = [.. TireParameters.bDefault];
    public readonly float[] c = [.. TireParameters.cCompetitionFront];

    // The slips at which the curves peak under the present load.
    public float idealSlipRatio;
    public float idealSlipAngle;

    // The peaks themselves. The letters are crossed: maxFx is the lateral one.
    public float maxFx;
    public float maxFy;
    public float maxMz;

    /// <summary>
    /// Entry i belongs to a load of (i + 1) * LoadPerEntry: 0.5, 1, 1.5 and so on.
    /// </summary>
    float[] slipRatio_hat = [];
    float[] slipAngle_hat = [];
    float relaxLong;
    float relaxLat;

    public static float PseudoAtan(float x)
    {
        float size = MathF.Abs(x);
        // Approximates the arctangent without calling it: 1 gives about 0.772 instead of 0.785. It
        // keeps the sign of x and tends to half of pi for large values.
        return x * (1 + 1.1f * size) / (1 + 2 / MathF.PI * (1.6f * size + 1.1f * x * x));
    }

    public float CalcLongitudinalForce(float Fz, float slipRatio)
    {
        maxFy = (b[1] * Fz + b[2]) * Fz * forwardGripFactor * m_gripMaterial;
        float slope = (b[3] * Fz + b[4]) * Fz * MathF.Exp(-b[5] * Fz);
        relaxLong = Relaxation(slope, 2 * lateralTireStiffness);
        // The slip ratio comes in as a fraction and the curve takes percent, so 0.1 goes in as 10.
        return MagicFormula(100 * slipRatio, b[0], maxFy, slope, (b[6] * Fz + b[7]) * Fz + b[8]);
    }

    public float CalcLateralForce(float Fz, float slipAngle, float inclination)
    {
        float lean = MathF.Abs(inclination);
        maxFx = (a[1] * Fz + a[2]) * Fz * sidewaysGripFactor * m_gripMaterial;
        float slope = a[3] * MathF.Sin(2 * PseudoAtan(Fz / a[4])) * (1 - a[5] * lean);
        relaxLat = Relaxation(slope, lateralTireStiffness);
        // Added after the curve, so there can be a force at zero slip. The lean's part fades in
        // with road speed and is whole from 0.01 up, so a standing wheel gets none of it.
        float shift = a[12] * Fz + a[13] - a[11] * Fz * Maths.Saturate(100 * MathF.Abs(wheelRoadVelo)) * lean;
        return MagicFormula(slipAngle, a[0], maxFx, slope, a[6] * Fz + a[7]) + shift;
    }

    public float CalcAligningForce(float Fz, float slipAngle, float inclination)
    {
        float lean = MathF.Abs(inclination);
        maxMz = (c[1] * Fz + c[2]) * Fz * sidewaysGripFactor * m_gripMaterial;
        float slope = (c[3] * Fz + c[4]) * Fz * (1 - c[6] * lean) * MathF.Exp(-c[5] * Fz);
        float curvature = ((c[7] * Fz + c[8]) * Fz + c[9]) * (1 - c[10] * lean);
        // Uses the signed inclination, unlike the slope and curvature, so leaning the other way
        // turns this part of the moment round.
        float shift = (c[14] * Fz + c[15]) * Fz * inclination + c[16] * Fz + c[17];
        return MagicFormula(slipAngle, c[0], maxMz, slope, curvature) + shift;
    }

    /// <summary>Tabulates the curves' peaks by load. Far too slow for a physics step.</summary>
    public void CalculateIdealSlipRatioIdealSlipAngle(int tablesize)
    {
        Array.Resize(ref slipRatio_hat, tablesize);
        Array.Resize(ref slipAngle_hat, tablesize);
        // Each entry costs 800 curve evaluations. These trials also overwrite maxFx, maxFy and the
        // relaxation values, which stay wrong for the real load until the forces are next
        // calculated.
        for (int i = 0; i < tablesize; i++)
            FindIdealSlipRatioIdealSlipAngle((i + 1) * LoadPerEntry, i, iterations: 400);
    }

    void FindIdealSlipRatioIdealSlipAngle(float load, int i, int iterations)
    {
        FindPeak(slip => CalcLongitudinalForce(load, slip), 2, iterations, ref slipRatio_hat[i]);
        FindPeak(slip => CalcLateralForce(load, slip, 0), 20, iterations, ref slipAngle_hat[i]);
    }

    static void FindPeak(Func<float, float> curve, float reach, int iterations, ref float peak)
    {
        float best = 0f;
        for (int i = 0; i < iterations; i++)
        {
            // Runs from -reach to one step short of reach: with 400 iterations and a reach of 2 it
            // goes from -2 to 1.99 in steps of 0.01.
            float slip = reach * (2f * i / iterations - 1);
            float force = curve(slip);
            // Looks for the greatest positive force and keeps the first of equal ones. If none is
            // above 0, peak keeps its earlier value.
            if (force > best)
                (best, peak) = (force, slip);
        }
    }

    void LookupIdealSlipRatioIdealSlipAngle(float load)
    {
        int last = slipRatio_hat.Length - 1;
        // Without a table the ideal slips stay as they were.
        if (last < 0)
            return;
        // A load of 1.25 gives place 1.5, halfway between the entries for 1 and 1.5. Loads outside
        // the table take its first or last entry.
        float place = Maths.Clamp(load / LoadPerEntry - 1, 0, last);
        var (below, above) = (Maths.Floor(place), Maths.Ceiling(place));
        idealSlipRatio = Maths.Lerp(slipRatio_hat[below], slipRatio_hat[above], place - below);
        idealSlipAngle = Maths.Lerp(slipAngle_hat[below], slipAngle_hat[above], place - below);
    }

    /// <summary>
    /// Returns 0 for a flat tyre or one without stiffness, which also avoids dividing by 0.
    /// </summary>
    float Relaxation(float slope, float stiffness) => stiffness > 0 && IsInflated ? slope / stiffness : 0;

    static float MagicFormula(float slip, float shape, float peak, float slope, float curvature)
    {
        // Dividing by shape * peak makes the curve leave zero slip at exactly the given slope;
        // neither factor may be 0.
        float x = slope / (shape * peak) * slip;
        return peak * MathF.Sin(shape * PseudoAtan(x - curvature * (x - PseudoAtan(x))));
    }
}
