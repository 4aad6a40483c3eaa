/*
 * Draws the engine and gearbox pages and carries their changes into the drivetrain. Engine edits
 * the power and torque figures, and a change leads through ApplyEngine, which recalculates and
 * replots the curve and then derives idle throttle, clutch torque and the traction threshold.
 * Transmission edits the ratios and replots the gears' speeds through ApplyGears, while a new type
 * of drive goes through SetTransmission. Both pages show their graph in the same picture.
 */
namespace Darodo.Developer;

// The pages of engine and gearbox.
public sealed partial class KCSettingsMenu
{
    static readonly string[] transmissionTypes = ["RWD", "FWD", "AWD"];

    /// <summary>
    /// The menu's wish. ApplyEngine compares it with the drivetrain's flag of the same name to
    /// notice a switch, then copies it there.
    /// </summary>
    bool engineTorqueFromFile;
    int transmissionType;
    float ScrollPosition;

    /// <summary>
    /// An index outside the three types keeps the drivetrain's present type, which is then set
    /// again.
    /// </summary>
    public void SetTransmission()
    {
        if (transmissionType is >= 0 and <= 2)
            drivetrain.transmission = (Transmissions)transmissionType;
        drivetrain.SetTransmission(drivetrain.transmission);
    }

    void Engine()
    {
        var d = drivetrain;
        // Captions show boosted figures, while the sliders hold the plain ones: 200 HP with a
        // multiplier of 1.5 reads as 300.
        float boost = d.powerMultiplier;
        Slide(0, $"Power Multiplier: {boost:G7}X", ref d.powerMultiplier, 0.1f, 25, 1);
        Peak(
            1,
            $"max Power: {Whole(d.maxPower * boost)} HP (Max NET Power: {Whole(d.maxNetPower * boost)} HP @ {d.maxNetPowerRPM:G7} RPM)",
            ref d.maxPower,
            10,
            d.maxTorque
        );
        // This range and that of the torque's RPM hold the two peaks apart. With peak torque at
        // 4000 RPM, power starts at 5000; with peak power at 6000, torque ends at 4500.
        Peak(2, $"max Power RPM: {d.maxPowerRPM:G7} RPM", ref d.maxPowerRPM, d.maxTorqueRPM * 1.25f, d.maxRPM);
        Peak(
            3,
            $"max Torque: {m_maxTorque * boost:G7} Nm (Max NET Torque: {Whole(d.maxNetTorque * boost)} Nm @ {d.maxNetTorqueRPM:G7} RPM)",
            ref d.maxTorque,
            d.maxPower,
            d.maxPower * 8
        );
        Peak(4, $"max Torque RPM: {d.maxTorqueRPM:G7} RPM", ref d.maxTorqueRPM, 500, d.maxPowerRPM * 0.75f);
        Slide(5, $"Engine Friction: {d.engineFrictionFactor:G7}", ref d.engineFrictionFactor, 0.1f, 0.5f, 2);
        Slide(6, $"Engine Inertia: {d.engineInertia:G7}", ref d.engineInertia, 0.1f, 10, 2);
        Tick(7, " Rev Limiter", ref d.revLimiter);
        d.canStall = Gui.Toggle(Below(NameLabelRect[7], 22), d.canStall, " Engine Can Stall");
        DrawGraph(NameLabelRect[20].Min + new Vector2(50, 0), EngineCaptions);
        if (Gui.Changed)
            ApplyEngine();
    }

    /// <summary>A figure of the built-in curve, which a measured curve dictates.</summary>
    void Peak(int cell, string label, ref float value, float left, float right)
    {
        if (engineTorqueFromFile)
            Gui.Label(NameLabelRect[cell], label);
        else
            Slide(cell, label, ref value, left, right, 0);
    }

    void ApplyEngine()
    {
        // Leaving the table for the built-in curve loads the engine's values again. The test must
        // stand before the flag is copied, or the switch would go unnoticed.
        if (!engineTorqueFromFile && drivetrain.engineTorqueFromFile)
            setup?.LoadEngineValues(false);
        drivetrain.engineTorqueFromFile = engineTorqueFromFile;
        ApplyEngineTorque();
        drivetrain.externalMultiplier = drivetrain.maxPower / drivetrain.originalMaxPower;
        drivetrain.CalcIdleThrottle();
        drivetrain.CalcClutchTorque();
        // The threshold grows with the total gain in power: none gives 0, 2.5 times gives 0.5, and
        // 4 times or more gives 1.
        carController.externalTCSThreshold = Maths.Saturate(
            (drivetrain.powerMultiplier * drivetrain.externalMultiplier - 1) / 3
        );
    }

    void Transmission()
    {
        var d = drivetrain;
        int oldTransmissionType = transmissionType;
        Slide(
            0,
            $"Differential Lock Coefficient: {Whole(d.differentialLockCoefficient)}%",
            ref d.differentialLockCoefficient,
            0,
            100,
            null
        );
        transmissionType = Pick(1, $"Type of drive: {d.transmission}", transmissionType, transmissionTypes, 3);
        var readOut = NameLabelRect[20] with { X = ColumnWidth + 40 };
        Gui.Label(readOut, $"Current Gear Engaged: {KCDashBoard.GearText(d)} @ {Whole(d.rpm)} RPM");
        Gui.Label(Below(readOut, 30), $"Current Speed: {Whole(MathF.Abs(d.velo) * Maths.KmhPerMps)} km/h");

        // Slot 0 is reverse, and slot 1 gets neither a slider nor a line in the graph. Seven
        // ratios therefore make five forward gears.
        int gears = d.gearRatios.Length - 2;
        Gui.Label(NameLabelRect[10], $"Number of Gears: {gears}");
        Slide(11, $"Final Drive Ratio: {d.finalDriveRatio:G7}", ref d.finalDriveRatio, 0.5f, 15, 2);
        Slide(12, $"Reverse Gear Ratio: {d.gearRatios[0]:G7}", ref d.gearRatios[0], -0.5f, -15, 2);

        ScrollPosition = Gui.ScrollView(
            ScrollViewRect,
            ScrollPosition,
            GearRowHeight * (gears + 1),
            ForwardGears
        );
        DrawGraph(NameLabelRect[1].Min - new Vector2(10, 20), SpeedCaptions);

        // Ratios are edited in place, so only the graph needs renewing. The type of drive is
        // compared separately, to keep a ratio's slider from setting the transmission again.
        if (Gui.Changed)
            ApplyGears();
        if (transmissionType != oldTransmissionType)
            SetTransmission();
    }

    /// <summary>
    /// Gear 1 sits at index 2 of the ratios, so the loop ends one short of the array's length. With
    /// two slots or fewer, nothing is drawn.
    /// </summary>
    void ForwardGears()
    {
        float[] ratios = drivetrain.gearRatios;
        for (int gear = 1; gear + 1 < ratios.Length; gear++)
            Slide(
                ScrollRectCalculation(gear),
                $"Gear {gear} Ratio: {ratios[gear + 1]:G7}",
                ref ratios[gear + 1],
                0.5f,
                15,
                3
            );
    }
}
