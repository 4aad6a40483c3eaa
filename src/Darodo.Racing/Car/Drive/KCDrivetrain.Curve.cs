namespace Darodo.Racing;

// The engine's torque and power by its speed. Torque is in N m, power in metric horsepower (CV).
public sealed partial class KCDrivetrain
{
    public const float KW2CV = 1.359f;
    public const float CV2KW = 0.7358f;

    public float maxPower = 210;
    public float maxPowerRPM = 5000;
    public float maxTorque = 360;
    public float maxTorqueRPM = 2500;

    /// <summary>Friction at the rev limit, as a share of the torque at peak power.</summary>
    public float engineFrictionFactor = 0.25f;

    // A measured curve in place of the built-in one: rows of rpm and torque, in rising rpm.
    public bool engineTorqueFromFile;
    public int torqueRPMValuesLen;
    public float[,] torqueRPMValues = new float[0, 2];

    // Derived by CalcValues; "net" is after friction.
    public float originalMaxPower = 210;
    public float maxPowerDriveShaft;
    public float maxPowerEngineTorque;
    public float maxNetPower;
    public float maxNetPowerRPM;
    public float maxNetTorque;
    public float maxNetTorqueRPM;
    public float curveFactor;

    float maxPowerAngVel;

    public void CalcValues(float externalFactor, bool setMaxPower)
    {
        maxPowerDriveShaft = maxPower * externalFactor;
        maxPowerAngVel = maxPowerRPM * RPM2angularVelo;
        maxPowerEngineTorque = CalcEngineTorque(1, maxPowerRPM);
        CalcengineMaxTorque(1, setMaxPower);
        CalcEngineMaxPower(1, setMaxPower);
        curveFactor = externalFactor;
        originalMaxPower = maxPower;
    }

    public float CalcEngineTorque(float factor, float rpm) =>
        factor * (engineTorqueFromFile ? CalcEngineTorqueExt(rpm) : CalcEngineTorqueInt(rpm));

    /// <summary>The textbook cubic power curve through the same peak, for comparison.</summary>
    public float CalcEngineTorqueInt_reference(float factor, float rpm)
    {
        float share = rpm * RPM2angularVelo / maxPowerAngVel;
        float reference = maxPowerDriveShaft * CV2KW * 1000 / maxPowerAngVel * (1 + share - Sqr(share));
        return factor * reference * (rpm < maxTorqueRPM ? RiseToPeak(rpm) : 1);
    }

    public float CalcEngineFrictionTorque(float factor, float rpm)
    {
        float floor = rpm < minRPM ? 1 - 0.9f * rpm / minRPM : 0.1f;
        return maxPowerEngineTorque * factor * engineFrictionFactor * (floor + (1 - floor) * rpm / maxRPM);
    }

    /// <param name="total">After friction.</param>
    public float CalcEnginePower(float rpm, bool total, float factor) =>
        KW2CV * (total ? NetTorque(factor, rpm) : CalcEngineTorque(factor, rpm)) * rpm * RPM2angularVelo / 1000;

    public void CalcengineMaxTorque(float powerMultiplier, bool setMaxTorque)
    {
        FindPeak(at => NetTorque(powerMultiplier, at), ref maxNetTorque, ref maxNetTorqueRPM);
        if (setMaxTorque)
            FindPeak(at => CalcEngineTorque(powerMultiplier, at), ref maxTorque, ref maxTorqueRPM);
    }

    public void CalcEngineMaxPower(float powerMultiplier, bool setMaxPower)
    {
        FindPeak(at => CalcEnginePower(at, true, powerMultiplier), ref maxNetPower, ref maxNetPowerRPM);
        if (setMaxPower)
            FindPeak(at => CalcEnginePower(at, false, powerMultiplier), ref maxPower, ref maxPowerRPM);
    }

    /// <summary>The first row of the measured curve above this speed; the row count if there is none.</summary>
    public int FindRightPoint(float rpm)
    {
        int row = 0;
        while (row < torqueRPMValuesLen && torqueRPMValues[row, 0] <= rpm)
            row++;
        return row;
    }

    static float Sqr(float x) => x * x;

    float NetTorque(float factor, float rpm) =>
        CalcEngineTorque(factor, rpm) - CalcEngineFrictionTorque(factor, rpm);

    float RiseToPeak(float rpm) => 1 - Sqr(rpm / maxTorqueRPM - 1);

    // Two parabolas that meet at the peak torque; the second passes through the torque at peak power.
    float CalcEngineTorqueInt(float rpm)
    {
        if (rpm < maxTorqueRPM)
            return rpm < 0 ? 0 : maxTorque * RiseToPeak(rpm);
        float atPeakPower = maxPower * CV2KW * 1000 / maxPowerAngVel;
        float falling =
            maxTorque - (maxTorque - atPeakPower) * Sqr((rpm - maxTorqueRPM) / (maxPowerRPM - maxTorqueRPM));
        return falling > 0 && maxPowerAngVel > 0 ? falling : 0;
    }

    float CalcEngineTorqueExt(float rpm)
    {
        int row = FindRightPoint(rpm);
        if (row == 0 || row == torqueRPMValuesLen)
            return 0;
        float share = Maths.Unlerp(torqueRPMValues[row - 1, 0], torqueRPMValues[row, 0], rpm);
        return Maths.Lerp(torqueRPMValues[row - 1, 1], torqueRPMValues[row, 1], share);
    }

    /// <summary>The last speed between idle and the limit at which the curve still rises.</summary>
    void FindPeak(Func<float, float> curve, ref float peak, ref float peakRpm)
    {
        float previous = curve(minRPM);
        for (float at = minRPM; at < maxRPM; at++)
        {
            float next = curve(at + 1);
            if (next > previous)
                (peak, peakRpm) = (next, at + 1);
            previous = next;
        }
    }
}
