/*
 * Reads the menu's keys and runs the aids that act while driving, once a frame from OnFrame. Keys
 * that need no car come first; the rest runs only while the menu is bound to one. The launch key
 * and the handbrake switch aids off with Suspend and give them back with Resume, each remembering
 * in its own flags what it took. FreeStuckCar comes last and sets a stranded car upright.
 */
namespace Darodo.Developer;

// The keys, and the aids that act while the car is driven.
public sealed partial class KCSettingsMenu
{
    const float HandbrakeAidSeconds = 2.5f;
    const float StuckSeconds = 2;

    bool showForces;
    float timer; // seconds since the handbrake was pulled
    bool startTimer;
    float timer1; // seconds for which the car has been stuck

    // Aids that the launch key, or the handbrake, has switched off.
    bool TCSChanged;
    bool ESPChanged;
    bool steerAssistanceStateChanged;
    /// <summary>
    /// Kept apart from ESPChanged. If the launch key has already taken ESP, the handbrake finds it
    /// off and notes nothing, so letting go of the handbrake does not bring ESP back too early.
    /// </summary>
    bool ESPStateChanged;
    bool ABSStateChanged;

    /// <summary>
    /// Lifts the car by 3, keeps its heading but drops pitch and roll, and stops all motion so that
    /// it falls straight.
    /// </summary>
    public void ResetCarPosition()
    {
        var car = carDynamics.Node;
        car.SetPose(car.Position + Direction.Up * 3, Rotations.FromEuler(0, car.Euler.Y, 0));
        mrigidbody.Velocity = mrigidbody.AngularVelocity = Vector3.Zero;
    }

    protected override void OnFrame()
    {
        if (Gui.IsTyping)
            return;
        isEnabled ^= Keyboard.Released(Key.B);
        if (Keyboard.Pressed(Key.Escape))
        {
            // Wipes the curves from the picture before the scene is left.
            Restore();
            Scene.Load(0);
        }
        if (Keyboard.Pressed(Key.F1))
            Clock.Scale = Clock.Scale == 1 ? 0.05f : 1;
        if (!IsBound)
            return;
        ReadDisplayKeys();
        ReadDrivingKeys();
        EaseHandbrakeTurn();
        FreeStuckCar();
    }

    /// <summary>
    /// The right side is read first, so the flag sees the aid's old state. Repeated calls are
    /// harmless: the aid is off by then, but the flag stays set.
    /// </summary>
    static void Suspend(ref bool aid, ref bool suspended) => (aid, suspended) = (false, suspended || aid);

    /// <summary>
    /// An aid that was already off before Suspend stays off, and one ticked by hand meanwhile stays
    /// on.
    /// </summary>
    static void Resume(ref bool aid, ref bool suspended) => (aid, suspended) = (aid || suspended, false);

    void ReadDisplayKeys()
    {
        if (Keyboard.Released(Key.N) && dashBoard != null)
            dashBoard.Node.Active ^= true;
        if (Keyboard.Released(Key.G))
        {
            showForces = !showForces;
            foreach (var wheel in axles.allWheels)
                wheel.showForces = showForces;
        }
        if (!Keyboard.Pressed(Key.F2) || !App.IsDeveloper)
            return;
        // The first press adds the component; later ones switch it on and off.
        if (carDebug == null)
            carDebug = carDynamics.Node.Add<KCCarDebug>();
        else
            carDebug.Enabled ^= true;
    }

    void ReadDrivingKeys()
    {
        if (Keyboard.Pressed(Key.LeftShift))
        {
            drivetrain.engageRPM = drivetrain.maxPowerRPM;
            Suspend(ref carController.TCS, ref TCSChanged);
            Suspend(ref carController.ESP, ref ESPChanged);
        }
        if (Keyboard.Released(Key.LeftShift))
        {
            drivetrain.engageRPM = engageRPM;
            Resume(ref carController.TCS, ref TCSChanged);
            Resume(ref carController.ESP, ref ESPChanged);
        }
        if (!Keyboard.Pressed(Key.R))
            return;
        if (Keyboard.Held(Key.LeftShift))
            carDamage?.repair = true;
        else
            ResetCarPosition();
    }

    /// <summary>
    /// ABS returns once the handbrake is released, steering assistance and ESP only when the timer
    /// has run out too. The timer starts with the pull and starts over while the handbrake is held:
    /// after a pull of 3 seconds, they return at about 5.
    /// </summary>
    void EaseHandbrakeTurn()
    {
        if (startTimer && (timer += Clock.Delta) >= HandbrakeAidSeconds)
        {
            timer = 0;
            startTimer = false;
        }
        if (carController.handbrakeInput != 0)
        {
            startTimer = true;
            Suspend(ref carController.steerAssistance, ref steerAssistanceStateChanged);
            Suspend(ref carController.ESP, ref ESPStateChanged);
            Suspend(ref carController.ABS, ref ABSStateChanged);
            if (drivetrain.autoClutch)
                drivetrain.clutch.SetClutchPosition(0);
            return;
        }
        Resume(ref carController.ABS, ref ABSStateChanged);
        if (startTimer)
            return;
        Resume(ref carController.steerAssistance, ref steerAssistanceStateChanged);
        Resume(ref carController.ESP, ref ESPStateChanged);
    }

    void FreeStuckCar()
    {
        bool stuck = !carDynamics.OneWheelOnGround() && mrigidbody.Velocity.Length() <= 1;
        // One frame with a wheel down or a speed above 1 starts the count again, so a short jump
        // does not trigger a reset.
        timer1 = stuck ? timer1 + Clock.Delta : 0;
        if (timer1 < StuckSeconds)
            return;
        ResetCarPosition();
        timer1 = 0;
    }
}
