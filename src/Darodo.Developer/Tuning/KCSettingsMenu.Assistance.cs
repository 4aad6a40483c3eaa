/*
 * Lays out the page of driving aids and controls, which Assistance redraws as a whole: a control
 * shows a field of the car's controller, drivetrain or arcade aid and writes to it through a ref
 * when used. Groups that need more than a plain write have their own methods: Steering passes two
 * values on to CarControlData, MouseSwitch exchanges the controller, and ArcadeMode settles ESP
 * and gravity. Once the controls are drawn, Gui.Changed decides whether the wheels are set up
 * anew.
 */
namespace Darodo.Developer;

// The page of driving aids and controls.
public sealed partial class KCSettingsMenu
{
    void Assistance()
    {
        var c = carController;
        Tick(0, "ABS (AntiLock Braking)", ref c.ABS);
        Tick(1, "TCS (Traction Control)", ref c.TCS);
        Tick(2, "ESP (Stability Control)", ref c.ESP);
        Tick(3, "Steer Assistance", ref c.steerAssistance);
        Tick(4, "Automatic Transmission", ref drivetrain.automatic);
        Tick(5, "Automatic Clutch", ref drivetrain.autoClutch);
        Tick(6, "Automatic Reverse", ref drivetrain.autoReverse);
        MouseSwitch();
        Slide(
            20,
            $"Steer Correction Factor: {c.steerCorrectionFactor:G7}",
            ref c.steerCorrectionFactor,
            0,
            10,
            0
        );
        // A property cannot be passed by ref, so the step goes through a local and is written
        // back. A step of 0.02 reads as 50 Hz.
        float step = Clock.StepLength;
        Slide(21, $"Fixed TimeStep: {step:G7} secs ({1 / step:G4} Hz)", ref step, 0.01f, 0.05f, 2);
        Clock.StepLength = step;
        Response(c);
        Steering(c);
        if (arcader != null)
            ArcadeMode(arcader);
        // The step decides whether tyre pressure is calculated, so a change on this page has to
        // reach the wheels too.
        if (Gui.Changed)
            ApplyToWheels();
    }

    /// <summary>
    /// The decimals kept match the lower bounds: 0.001 needs three and 0.01 needs two. With one
    /// fewer, a slider at its left end would round to a time of 0.
    /// </summary>
    static void Response(KCCarController c)
    {
        Slide(10, $"Time to fully engage throttle: {c.throttleTime:G7} secs", ref c.throttleTime, 0.001f, 1, 3);
        Slide(
            11,
            $"Time to fully release throttle: {c.throttleReleaseTime:G7} secs",
            ref c.throttleReleaseTime,
            0.001f,
            1,
            3
        );
        Slide(12, $"Time to fully engage brakes: {c.brakesTime:G7} secs", ref c.brakesTime, 0.001f, 1, 3);
        Slide(
            13,
            $"Time to fully release brakes: {c.brakesReleaseTime:G7} secs",
            ref c.brakesReleaseTime,
            0.001f,
            1,
            3
        );
        Slide(14, $"Time to fully turn steering wheel: {c.steerTime:G7} secs", ref c.steerTime, 0.01f, 1, 2);
        Slide(
            15,
            $"Time to fully release steering wheel: {c.steerReleaseTime:G7} secs",
            ref c.steerReleaseTime,
            0.01f,
            1,
            2
        );
        Slide(16, $"Turn steering wheel slow down factor: {c.veloSteerTime:G7}", ref c.veloSteerTime, 0, 1, 2);
        Slide(
            17,
            $"Release steering wheel slow down factor: {c.veloSteerReleaseTime:G7}",
            ref c.veloSteerReleaseTime,
            0,
            1,
            2
        );
    }

    static void Steering(KCCarController c)
    {
        var before = (c.sensitivity, c.sensitivityAtSpeed);
        Slide(30, $"Linearity: {c.linearity:G7}", ref c.linearity, 0, 2, 2);
        Slide(31, $"Sensitivity: {c.sensitivity:G7}", ref c.sensitivity, 0, 2, 2);
        Slide(32, $"Sensitivity at speed: {c.sensitivityAtSpeed:G7}", ref c.sensitivityAtSpeed, 0, 2, 2);
        Slide(33, $"Deadzone: {c.deadzone:G7}", ref c.deadzone, 0, 1, 2);
        // The player's controllers take these two from the control settings in every frame.
        if (before != (c.sensitivity, c.sensitivityAtSpeed))
        {
            // Without this the next frame would bring the old settings back and undo the slider's
            // move.
            CarControlData.sensitivity = c.sensitivity;
            CarControlData.sensitivityAtSpeed = c.sensitivityAtSpeed;
        }
    }

    /// <summary>
    /// A controller of another kind than mouse shows as unticked, and unticking picks axis.
    /// SetController runs on a change alone, not whenever the page is drawn.
    /// </summary>
    void MouseSwitch()
    {
        bool before = carDynamics.controller == KCCarDynamics.Controller.mouse;
        bool mouseControllerEnabled = before;
        Tick(7, "Mouse Controller", ref mouseControllerEnabled);
        if (mouseControllerEnabled == before)
            return;
        carDynamics.SetController(
            mouseControllerEnabled ? KCCarDynamics.Controller.mouse : KCCarDynamics.Controller.axis
        );
        // Read again after the exchange, so that the menu goes on with the controller now in
        // force.
        carController = carDynamics.carController!;
    }

    void ArcadeMode(KCArcader aid)
    {
        bool on = Gui.Toggle(NameLabelRect[22], aid.Enabled, "Arcade Mode");
        if (on != aid.Enabled)
        {
            // ESP goes off as the aid comes on, and takes the menu's own ESP value as the aid goes
            // off. This happens at the change alone, so ESP can still be ticked by hand in
            // between.
            aid.Enabled = on;
            carController.ESP = !on && ESP;
        }
        if (!on)
            return;
        Slide(23, $"Minimum Velocity: {aid.minVelocity:G7} km/h", ref aid.minVelocity, 0, 50, 0);
        Slide(24, $"Overall Strength: {aid.overallStrength:G7}", ref aid.overallStrength, 0, 1, 1);
        Slide(25, $"COG Helper Strength: {aid.COGHelperStrength:G7}", ref aid.COGHelperStrength, 0, 2, 1);
        Slide(
            26,
            $"Torque Helper Strength: {aid.torqueHelperStrength:G7}",
            ref aid.torqueHelperStrength,
            0,
            2,
            1
        );
        Slide(27, $"Grip Helper Strength: {aid.gripHelperStrength:G7}", ref aid.gripHelperStrength, 0, 2, 1);
        // The slider works on a copy, whose X and Z go back unchanged. It runs from 0 down to -30,
        // so moving right pulls harder.
        var gravity = Physics.Gravity;
        Slide(34, $"Gravity: {gravity.Y:G7}", ref gravity.Y, 0, -30, 1);
        Physics.Gravity = gravity;
    }
}
