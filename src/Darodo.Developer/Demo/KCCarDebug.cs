/*
 * Draws two shaded panels in the debug GUI, drivetrain values above and wheel values below.
 * OnDebugGui numbers the strings from DrivetrainLines into rows, then calls DrawWheel for the
 * wheels at places 0 to 3, which works out each row from the place. The components are looked up
 * once at start; only the force feedback may be missing.
 */
namespace Darodo.Developer;

/// <summary>Writes the drivetrain's and the wheels' inner values on the screen.</summary>
public sealed class KCCarDebug : Component
{
    const float LineHeight = 20;
    const float Top = 45; // under the tuning window's title bar

    static readonly Color Shade = Color.Black.WithAlpha(0.6f);

    KCDrivetrain drivetrain = null!;
    KCAxles axles = null!;
    KCForceFeedback? forceFeedback;

    /// <summary>
    /// Two letters per place: place 2 starts at index 4 and gives RL. Places from 4 on give an
    /// empty name.
    /// </summary>
    internal static string Initials(WheelPos place) =>
        (int)place < 4 ? "FLFRRLRR".Substring((int)place * 2, 2) : "";

    protected override void OnStart()
    {
        drivetrain = Node.Require<KCDrivetrain>();
        axles = Node.Require<KCAxles>();
        forceFeedback = Node.Get<KCForceFeedback>();
    }

    protected override void OnDebugGui()
    {
        // Room for 11 rows, ten fixed and one for force feedback. The panel ends at 41 + 228 =
        // 269, just above the wheel panel at 276.
        Gui.Fill(new(10, Top - 4, 720, 11 * LineHeight + 8), Shade);
        foreach (var (row, line) in DrivetrainLines().Index())
            Gui.Label(new(16, Top + row * LineHeight, 900, LineHeight), line);
        Gui.Fill(new(294, 276, 612, 368), Shade);
        // Each block below has rows for four wheels; a fifth would run into the next block.
        foreach (var wheel in axles.allWheels)
            if ((int)wheel.wheelPos < 4)
                DrawWheel(wheel, (int)wheel.wheelPos, Initials(wheel.wheelPos));
    }

    static void DrawWheel(KCWheel wheel, int place, string name)
    {
        static void Write(float y, string text) => Gui.Label(new(300, y, 600, 200), text);

        // The blocks start at 400, 480 and 560, so place 3 writes at 460, 540 and 620.
        float down = place * LineHeight;
        // Rows 280 and 380 hold values of place 0 alone, though the text does not say so; rows 300
        // and 320 come from place 1.
        if (place == 0)
        {
            Write(280, $"hitDown.distance - radius : {wheel.hitDown.Distance:G7}");
            Write(380, $"absRoadVelo : {MathF.Abs(wheel.wheelRoadVelo):G7}");
        }
        if (place == 1)
        {
            Write(300, $"hitDown.normal .x         .z {wheel.hitDown.Normal.X:G7} {wheel.hitDown.Normal.Z:G7}");
            Write(320, $"groundNormal.x groundNormal.z {wheel.groundNormal.X:G7} {wheel.groundNormal.Z:G7}");
        }
        // Places 0 and 1 take rows 340 and 360; the next row, 380, already holds absRoadVelo.
        if (place < 2)
            Write(340 + down, $"wheelRoadVeloLat{name}: {wheel.wheelRoadVeloLat:G7}");
        Write(
            400 + down,
            $"idealSlipRatio{name} :{wheel.idealSlipRatio:G7} idealSlipAngle{name} {wheel.idealSlipAngle:G7}"
        );
        Write(
            480 + down,
            $"slipRatio{name}: {wheel.slipRatio:G7}    Fx: {wheel.Fx:G7} longitudinalSlip:{MathF.Round(wheel.longitudinalSlip, 3)} normalForce:{wheel.normalForce:G7}"
        );
        // Here rho joins both slips as the length of a vector: 0.6 and 0.8 give 1.
        Write(
            560 + down,
            $"slipAngle{name}: {wheel.slipAngle:G7}    Fy: {wheel.Fy:G7} lateralSlip:{MathF.Round(wheel.lateralSlip, 3)} rho:{float.Hypot(wheel.longitudinalSlip, wheel.lateralSlip):G7}"
        );
    }

    IEnumerable<string> DrivetrainLines()
    {
        var d = drivetrain;
        yield return $"clutch.GetClutchPosition: {d.clutch.GetClutchPosition():G7}";
        yield return $"currentPower: {Maths.Round(d.currentPower)}";
        yield return $"engFricTorque: {d.frictionTorque:G7} engineTorque: {d.torque:G7}";
        // An impulse divided by the step length is the mean torque over that step: 2 over 0.02 s
        // is 100.
        yield return $"clutchDrag: {d.clutchDragImpulse / Clock.StepLength:G7}  torque - frictionTorque: {d.torque - d.frictionTorque:G7}";
        yield return $"CanShiftAgain: {d.CanShiftAgain} changingGear: {d.changingGear}";
        yield return $"clutch.speedDiff: {d.clutch.speedDiff:G7}";
        yield return $"gear: {d.gear} clutchEngageSpeed: {d.clutchEngageSpeed:G7}";
        yield return $"maxPowerDriveShaft: {d.maxPowerDriveShaft * d.powerMultiplier:G7} maxNetPower: {d.maxNetPower * d.powerMultiplier:G7} maxTorque: {d.maxTorque:G7} maxNetTorque: {d.maxNetTorque:G7}";
        yield return $"startTorque: {d.startTorque:G7} throttle:{d.throttle:G7}";
        // A common powerMultiplier would cancel out of this ratio: 200 at the shaft and 170 net is
        // a loss of 15%.
        yield return $"% loss power: {(d.maxPowerDriveShaft - d.maxNetPower) / d.maxPowerDriveShaft * 100:G7}%";
        if (forceFeedback != null)
            yield return $"force feedback: {forceFeedback.force}";
    }
}
