/*
 * Carries the body, engine and gearbox sections between the car's components and the setup text.
 * Body and gearbox each use one method for both directions, while the engine has separate ones
 * because loading depends on order: rev range, torque curve, then the power figures if no curve
 * was found. Values that can't be passed by ref, or that need a check first, go through locals and
 * are applied afterwards. The engine and gearbox parts do nothing on a car without a drivetrain.
 */
using System.Text.RegularExpressions;

namespace Darodo.Developer;

// The sections of body, engine and gearbox.
public sealed partial class KCSetup
{
    /// <summary>
    /// Highest forward gear count accepted from a file. The ratio array has two more entries than
    /// that, so at most 22 are walked.
    /// </summary>
    const int MostGears = 20;

    public void SaveBodyData() => CarryBody(saving: true);

    public void LoadBodyData() => CarryBody(saving: false);

    /// <summary>
    /// Writes the power figures even when a torque curve is in use. The "torque-curve" lines are
    /// not written here and stay in the text untouched.
    /// </summary>
    public void SaveEngineData()
    {
        if (drivetrain == null)
            return;
        var section = new SetupSection(this, "engine", saving: true);
        CarryPower(section, drivetrain);
        CarryRevRange(section, drivetrain);
        CarryEngineManners(section, drivetrain);
    }

    public void LoadEngineData()
    {
        if (drivetrain == null)
            return;
        var section = new SetupSection(this, "engine", saving: false);
        // Comes before the curve, which fills in maxRPM only if it is still 0 after the file's own
        // value has been read.
        CarryRevRange(section, drivetrain);
        LoadTorqueCurve(drivetrain);
        // LoadTorqueCurve has just set this flag. With at least one valid point it is true, and
        // the file's power figures are passed over.
        LoadEngineValues(drivetrain.engineTorqueFromFile);
        CarryEngineManners(section, drivetrain);
    }

    /// <summary>
    /// Can be called without LoadEngineData, hence its own check for a missing drivetrain.
    /// </summary>
    public void LoadEngineValues(bool torqueFromFile)
    {
        if (!torqueFromFile && drivetrain != null)
            CarryPower(new(this, "engine", saving: false), drivetrain);
    }

    public void SaveTransmissionData() => CarryTransmission(saving: true);

    public void LoadTransmissionData() => CarryTransmission(saving: false);

    static void CarryPower(SetupSection section, KCDrivetrain engine)
    {
        section.Carry("powerMultiplier", ref engine.powerMultiplier);
        section.Carry("maxPower", ref engine.maxPower);
        section.Carry("maxPowerRPM", ref engine.maxPowerRPM);
        section.Carry("maxTorque", ref engine.maxTorque);
        section.Carry("maxTorqueRPM", ref engine.maxTorqueRPM);
    }

    static void CarryRevRange(SetupSection section, KCDrivetrain engine)
    {
        section.Carry("minRPM", ref engine.minRPM);
        section.Carry("maxRPM", ref engine.maxRPM);
    }

    static void CarryEngineManners(SetupSection section, KCDrivetrain engine)
    {
        section.Carry("revLimiter", ref engine.revLimiter);
        section.Carry("revLimiterTime", ref engine.revLimiterTime);
        section.Carry("engineInertia", ref engine.engineInertia);
        section.Carry("engineFrictionFactor", ref engine.engineFrictionFactor);
        section.Carry("engineOrientation", ref engine.engineOrientation);
        section.Carry("canStall", ref engine.canStall);
    }

    static void CarryGears(SetupSection section, KCDrivetrain gearbox, bool saving)
    {
        float[] old = gearbox.gearRatios;
        // Index 0 is gear "r" and index 1 is not carried, so an array of 7 entries is saved as 5
        // gears. On loading, 0 means that the file gave no usable count.
        int gears = saving ? old.Length - 2 : 0;
        section.Carry("gears", ref gears, 1, MostGears);
        // A count of 5 makes a new array of 7 entries, all 0 at first. Without a valid count the
        // present array is kept and its ratios are overwritten in place.
        if (!saving && gears > 0)
            gearbox.gearRatios = new float[gears + 2];
        for (int i = 0; i < Math.Min(gearbox.gearRatios.Length, MostGears + 2); i++)
        {
            // Index 0 gives "gear-ratio-r", index 2 "gear-ratio-1" and index 6 "gear-ratio-5".
            string key = i == 0 ? "gear-ratio-r" : $"gear-ratio-{i - 1}";
            if (i == 1 || (!saving && section.Read(key) == ""))
                continue;
            // An index past the old array gives 0, as when a car goes from 5 gears to 6. On
            // saving, old is the same array and nothing changes.
            gearbox.gearRatios[i] = old.ElementAtOrDefault(i); // stays if the file's is malformed
            section.Carry(key, ref gearbox.gearRatios[i]);
        }
    }

    void CarryBody(bool saving)
    {
        var section = new SetupSection(this, "body", saving);
        var body = cardynamics.body;
        float mass = body.Mass;
        // The car's own centre-of-mass object takes precedence, and the body's value serves when
        // there is none.
        var centre = cardynamics.centerOfMass?.LocalPosition ?? body.CentreOfMass;
        section.Carry("weight", ref mass);
        section.Carry("weightRepartition", ref cardynamics.frontRearWeightRepartition);
        section.Carry("centerOfMass", ref centre);
        section.Carry("inertiaFactor", ref cardynamics.inertiaFactor);
        if (aerodynamicResistance != null)
        {
            section.Carry("dragCoefficent", ref aerodynamicResistance.Cx);
            section.Carry("dragArea", ref aerodynamicResistance.Area);
        }
        if (saving)
            return;
        // "0" or "-5" parses as a number, so Carry accepts it without a warning and it has to be
        // refused here. With no weight in the file, mass still holds the body's present value.
        if (mass > 0)
            body.Mass = mass;
        else
            WarnOfMalformed("weight", section.Read("weight"));
        // Without the key SetCenterOfMass is not called at all. A malformed value sets the present
        // centre again.
        if (section.Read("centerOfMass") != "")
            cardynamics.SetCenterOfMass(centre);
    }

    /// <summary>
    /// Rebuilds the curve from lines such as "torque-curve1=1000,250", which gives the point 1000
    /// rpm, 250 torque. Points keep the order of the file; whatever follows "torque-curve" in the
    /// key is ignored.
    /// </summary>
    void LoadTorqueCurve(KCDrivetrain engine)
    {
        List<(float Rpm, float Torque)> points = [];
        // In whatever section a line stands, and also after a "#".
        foreach (Match line in Regex.Matches(setupFileText, @"torque-curve.*?=([^=#\r\n]*)"))
        {
            string text = line.Groups[1].Value;
            // Needs two finite numbers and ignores further ones. "1000" or "1000,x" is reported
            // and skipped, and the other points still count.
            if (text.Split(',').Select(SetupSection.Number).ToArray() is [{ } rpm, { } torque, ..])
                points.Add((rpm, torque));
            else
                WarnOfMalformed("torque-curve", text);
        }
        // With no points this clears any earlier curve: length 0, flag false and an empty table.
        engine.torqueRPMValuesLen = points.Count;
        engine.engineTorqueFromFile = points.Count > 0;
        engine.torqueRPMValues = new float[points.Count, 2];
        for (int i = 0; i < points.Count; i++)
            (engine.torqueRPMValues[i, 0], engine.torqueRPMValues[i, 1]) = points[i];
        // Takes the last point that still has torque: 1000/200, 6000/250, 7000/0 gives 6000. If no
        // point has any, FindLast returns zeros and maxRPM stays 0.
        if (engine.maxRPM == 0)
            engine.maxRPM = points.FindLast(point => point.Torque > 0).Rpm;
    }

    void CarryTransmission(bool saving)
    {
        if (drivetrain is not { } gearbox)
            return;
        var section = new SetupSection(this, "transmission", saving);
        string layout = gearbox.transmission.ToString();
        section.Carry("transmissionType", ref layout);
        // The check also keeps Enum.Parse from throwing on an unknown name. On saving, this sets
        // the layout to itself.
        if (layout is "RWD" or "FWD" or "AWD") // XWD is up to the car's own axles
            gearbox.transmission = Enum.Parse<Transmissions>(layout);
        section.Carry("finalDriveRatio", ref gearbox.finalDriveRatio);
        section.Carry("drivetrainInertia", ref gearbox.drivetrainInertia);
        section.Carry("differentialLockCoefficient", ref gearbox.differentialLockCoefficient);
        section.Carry("shifter", ref gearbox.shifter);
        section.Carry("automatic", ref gearbox.automatic);
        section.Carry("autoReverse", ref gearbox.autoReverse);
        if (saving)
        {
            // The fields hold what the drivetrain derived; 0 has it derive the up-shift speed afresh.
            section.Write("shiftDownRPM", "2000");
            section.Write("shiftUpRPM", "0");
        }
        else
        {
            section.Carry("shiftDownRPM", ref gearbox.shiftDownRPM);
            // A "0" in the file leaves the field alone instead of overwriting it with zero.
            if (section.Read("shiftUpRPM") != "0")
                section.Carry("shiftUpRPM", ref gearbox.shiftUpRPM);
        }
        section.Carry("shiftTime", ref gearbox.shiftTime);
        section.Carry("clutchMaxTorque", ref gearbox.clutchMaxTorque);
        section.Carry("autoClutch", ref gearbox.autoClutch);
        section.Carry("engageRPM", ref gearbox.engageRPM);
        section.Carry("disengageRPM", ref gearbox.disengageRPM);
        CarryGears(section, gearbox, saving);
    }
}
