namespace Darodo.Racing;

/// <summary>Turns a driver's raw inputs into what the wheels and the drivetrain are told.</summary>
/// <remarks>Each frame shapes the inputs (this file); each physics step smooths them and applies the aids.</remarks>
public abstract partial class KCCarController : Component
{
    const float FreezeDelay = 3; // seconds
    const float FullSpeed = 55; // m/s at which the steering gain has fallen all the way
    const float Standing = 0.5f; // m/s
    protected const int FirstForwardGear = 2;

    public float sensitivity = 1.3f;
    public float sensitivityAtSpeed = 0.25f;
    public float linearity = 1;
    public float deadzone; // for tilt only

    public float throttleInput;
    public float brakeInput;
    public float steerInput;

    /// <summary>The same without the drive assist, which may steer the other way.</summary>
    public float wantedSteer;
    public float handbrakeInput;
    public float clutchInput;
    public bool startEngineInput;
    public bool brakeKey;
    public bool accelKey;

    /// <summary>Backing up: throttle and brake change places once the reverse gear is in.</summary>
    public bool reverse;
    public bool useFixedMotorInput;
    public float fixedMotorInput;

    /// <summary>For a driver who has yet to learn braking. Whoever takes over may brake.</summary>
    public bool noBrakes;

    /// <summary>Brake whenever the computer driver finds itself too fast.</summary>
    public bool autoBrakes;

    bool stopFlag;
    float stopTime;
    float timeToFreeze;

    /// <summary>The gear last asked for: 0 reverse, 1 neutral, 2 first.</summary>
    public int CurrentGear { get; set; }

    /// <summary>An inactive car stands on its hand brake, and is frozen once it has had time to settle.</summary>
    public bool IsActive
    {
        get;
        set
        {
            field = value;
            timeToFreeze = Clock.Now + FreezeDelay;
            if (value)
                Dynamics.body.IsFrozen = false;
        }
    }

    protected KCCarDynamics Dynamics => field ??= Node.Require<KCCarDynamics>();
    protected KCDrivetrain Drivetrain => field ??= Node.Require<KCDrivetrain>();

    /// <summary>Every race car has one; the player's only advises.</summary>
    protected AIDriverController? Driver => field ??= Node.Get<AIDriverController>();

    bool IsPlayer => Driver is { isPlayer: true };

    /// <summary>Maps -1, 0 and 1 to themselves. A linearity below 1 softens the centre, one above sharpens it.</summary>
    public static float GetLinearValue(float input, float linearity)
    {
        float size = MathF.Abs(input);
        float curved = linearity <= 1 ? size * size * size : 1 - MathF.Pow(1 - size, 3);
        return Maths.Sign(input) * (size + (curved - size) * MathF.Abs(linearity - 1));
    }

    public void KeepMotorInputFixed(float fixedValue)
    {
        useFixedMotorInput = true;
        fixedMotorInput = fixedValue;
    }

    public void UnfixMotorInput()
    {
        useFixedMotorInput = false;
        brakeInput = 0;
    }

    /// <summary>Brakes from now on, until the time is up or the car has all but stopped.</summary>
    public void StopMotor(float waitTime)
    {
        KeepMotorInputFixed(0);
        brakeInput = 1;
        stopFlag = true;
        stopTime = Clock.Now + waitTime;
    }

    public void ConsiderNoBrakes(bool b) => noBrakes = b;

    /// <summary>Whatever holds the car goes on holding it, and pedals and steering go on from where they are.</summary>
    public void TakeOverFrom(KCCarController last)
    {
        IsActive = last.IsActive;
        timeToFreeze = last.timeToFreeze;
        (useFixedMotorInput, fixedMotorInput) = (last.useFixedMotorInput, last.fixedMotorInput);
        (stopFlag, stopTime) = (last.stopFlag, last.stopTime);
        (throttleInput, brakeInput, steerInput) = (last.throttleInput, last.brakeInput, last.steerInput);
        (throttle, brake, steering) = (last.throttle, last.brake, last.steering);
        handbrakeInput = last.handbrakeInput;
        reverse = false;
    }

    public void ModifyThrottle() =>
        throttleInput = Maths.Clamp(throttleInput, 0, useFixedMotorInput ? fixedMotorInput : 1);

    protected abstract DriverInput GetInput();

    protected override void OnFrame()
    {
        (throttleInput, brakeInput, steerInput, CurrentGear, handbrakeInput, clutchInput, startEngineInput) =
            IsActive ? GetInput() : GetInputByDefault();
        OverridePedals();
        ShapeSteering();
        if (!Drivetrain.changingGear && CurrentGear != Drivetrain.gear)
            Drivetrain.Shift(CurrentGear);
        if (!stopFlag) // whose braking is no wish to back up
            ChooseDirection();
        brakeKey = brakeInput > 0;
        accelKey = throttleInput > 0;
        if (handbrakeInput > 0)
            brakeInput = 1;
    }

    DriverInput GetInputByDefault()
    {
        if (Clock.Now > timeToFreeze)
            Dynamics.body.IsFrozen = true;
        return new DriverInput(0, 0, 0, FirstForwardGear, Handbrake: 1);
    }

    void OverridePedals()
    {
        if (autoBrakes && Driver?.IsSpeedExceeding() == true)
            brakeInput = 1;
        if (noBrakes)
            brakeInput = 0;
        ModifyThrottle();
        if (!stopFlag)
            return;
        brakeInput = 1;
        stopFlag = Clock.Now <= stopTime && Dynamics.body.Velocity.LengthSquared() >= 1;
        if (!stopFlag)
            UnfixMotorInput();
    }

    void ShapeSteering()
    {
        float dead = IsPlayer && CarControlData.controlType == ControlsType.Tilt ? deadzone : 0;
        if (MathF.Abs(steerInput) < dead)
        {
            steerInput = wantedSteer = 0;
            return;
        }
        float gain = Maths.Lerp(sensitivity, sensitivityAtSpeed, Dynamics.body.Velocity.Length() / FullSpeed);
        steerInput = wantedSteer = gain * GetLinearValue(Maths.Approach(steerInput, 0, dead), linearity);
        if (IsPlayer && UserSettings.Instance.usingDriveAssist)
            steerInput = Assisted(wantedSteer, Driver!.steerInput);
    }

    /// <summary>A small disagreement is left to the player; a large one is mostly overruled.</summary>
    static float Assisted(float wanted, float advised) =>
        Maths.Lerp(wanted, advised, 1 - MathF.Cos(MathF.Abs(wanted - advised) * 0.3f * MathF.PI));

    void ChooseDirection()
    {
        if (!Drivetrain.automatic || !Drivetrain.autoReverse)
        {
            reverse = false;
            return;
        }
        if (velo <= Standing && brakeInput > 0)
            Engage(backwards: true);
        // After quick taps on the brake, the change out of reverse may have been refused or broken off.
        bool isInWrongGear = !reverse && Drivetrain.gear == Drivetrain.firstReverse;
        if ((velo <= Standing || isInWrongGear) && throttleInput > 0)
            Engage(backwards: false);
        if (reverse && Drivetrain.gear == Drivetrain.firstReverse)
            (throttleInput, brakeInput) = (brakeInput, throttleInput);
    }

    void Engage(bool backwards)
    {
        reverse = backwards;
        int gear = backwards ? Drivetrain.firstReverse : Drivetrain.first;
        if (Drivetrain.gear != gear)
            Drivetrain.Shift(gear);
    }
}
