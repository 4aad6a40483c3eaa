/*
 * Gathers a car's inputs, motor state and switches for motor, life, weapon and nitro. OnCreated
 * prepares the ramming damage and the sparks; OnStart builds the hit zones, installs a controller
 * and switches everything off globally, so the car waits for SetGlobalActivity before it can
 * drive. A global call sets the filters and then goes through SetLocalActivity, where SetActive
 * refuses to start a motor whose filter is up.
 */
namespace Darodo.Racing;

/// <summary>The one place through which the race reads a car's controls and switches its parts on and off.</summary>
/// <remarks>A part that is switched off globally stays off, whatever local switches ask, until it is switched on globally.</remarks>
public sealed partial class CarHandler : Component
{
    /// <summary>
    /// In m/s. It serves as MaxSpeed, by which StrikeSparks divides, when there is no drivetrain.
    /// </summary>
    const float SpeedWithoutDrivetrain = 60;

    /// <summary>
    /// The last two are groups, which Covers resolves to single parts.
    /// </summary>
    public enum ActionPart
    {
        Motor,
        Life,
        Weapon,
        Nitro,
        All,
        AllButMotor,
    }

    public bool isPlayer = true;

    /// <summary>The controller that drives the car now; none before the car has started.</summary>
    public KCCarController? kcCarController;

    public CarInfo carInfo => field ??= Node.Require<CarInfo>();
    public AIDriverController aiDriverController => field ??= Node.Require<AIDriverController>();
    public CarWeapon carWeapon => field ??= Node.Require<CarWeapon>();
    public NewCarWeaponAI? carWeaponAI => field ??= Node.Get<NewCarWeaponAI>();
    public CarNitro carNitro => field ??= Node.Require<CarNitro>();
    public KCDrivetrain? kcDrivetrain => field ??= Node.Get<KCDrivetrain>();
    public KCCarDynamics? carDynamics => field ??= Node.Get<KCCarDynamics>();

    /// <summary>The motor is on.</summary>
    public bool IsActive { get; set; }

    /// <summary>The motor was switched off globally.</summary>
    public bool NonActiveFilter { get; set; }

    public float SteerInput => kcCarController?.steerInput ?? 0;
    public float MotorInput => kcCarController?.throttleInput ?? 0;
    public float BrakeInput => kcCarController?.brakeInput ?? 0;
    public float HandBrakeInput => kcCarController?.handbrakeInput ?? 0;

    /// <summary>In m/s.</summary>
    public float MaxSpeed => kcDrivetrain?.maxAllwdVelo ?? SpeedWithoutDrivetrain;

    RigidBody Body => field ??= Node.Require<RigidBody>();

    /// <summary>In m/s along the car; negative when it rolls backwards.</summary>
    public float GetSpeed() => Vector3.Dot(Body.Velocity, Node.Forward);

    /// <summary>
    /// Gear 0 counts as backward too. Without a controller the comparison with null gives false.
    /// </summary>
    public bool IsGearBackward() => kcCarController?.CurrentGear < 1;

    public bool IsMotorInputFixed() => kcCarController is { useFixedMotorInput: true };

    /// <summary>
    /// Without KCCarDynamics nothing happens, and kcCarController stays as it was.
    /// </summary>
    public void InitializeController(bool isAI_mode)
    {
        if (carDynamics == null)
            return;
        var human = GlobalClass.Instance.DeviceIsMobile()
            ? KCCarDynamics.Controller.mobile
            : KCCarDynamics.Controller.axis;
        carDynamics.SetController(isAI_mode ? KCCarDynamics.Controller.ai : human);
        // Cannot be null here, because the three choices made above all yield a component.
        kcCarController = carDynamics.carController!;
        // Follows the car's owner and not the mode, so a player's car on autopilot has it off as
        // well.
        kcCarController.autoBrakes = !isPlayer;
        // Covers the switch to the computer; SetPlayerAutoPlay sets the flag back to true for a
        // human.
        if (isPlayer && isAI_mode)
            carInfo.aiDriverControllerScript?.IsPlayer = false;
    }

    public void SetPlayerAutoPlay(bool b)
    {
        if (!isPlayer)
            return;
        InitializeController(b);
        carInfo.aiDriverControllerScript?.IsPlayer = !b;
    }

    /// <summary>
    /// The script's IsPlayer is true while a human drives, so that case turns autopilot on.
    /// Otherwise, or without a script, control goes to the human.
    /// </summary>
    public void SwitchPlayerAuto() => SetPlayerAutoPlay(carInfo.aiDriverControllerScript is { IsPlayer: true });

    /// <summary>
    /// The filters are set before the local switch: when a motor is switched on, SetActive would
    /// refuse if NonActiveFilter were still up.
    /// </summary>
    public void SetGlobalActivity(ActionPart part, bool b)
    {
        if (Covers(part, ActionPart.Motor))
            NonActiveFilter = !b;
        if (Covers(part, ActionPart.Life))
            carInfo.ImmortalFilter = !b;
        if (Covers(part, ActionPart.Weapon) && isPlayer)
            carWeapon.NonActiveFilter = !b;
        if (Covers(part, ActionPart.Weapon) && !isPlayer)
            carWeaponAI?.NonActiveFilter = !b;
        if (Covers(part, ActionPart.Nitro))
            carNitro.NonActiveFilter = !b;
        SetLocalActivity(part, b);
    }

    /// <summary>
    /// Life is inverted, since switching it on makes the car vulnerable. The weapon part is chosen
    /// by isPlayer, which autopilot does not change.
    /// </summary>
    public void SetLocalActivity(ActionPart part, bool b)
    {
        if (Covers(part, ActionPart.Motor))
            SetActive(b);
        if (Covers(part, ActionPart.Life))
            carInfo.IsImmortal = !b;
        if (Covers(part, ActionPart.Weapon) && isPlayer)
            carWeapon.SetActiveState(b);
        if (Covers(part, ActionPart.Weapon) && !isPlayer)
            carWeaponAI?.SetActiveState(b);
        if (Covers(part, ActionPart.Nitro))
            carNitro.SetActive(b);
    }

    public void SetActive(bool b)
    {
        // Blocks switching on alone; switching off passes whatever the filter says.
        if (b && NonActiveFilter)
            return;
        SetCarMotorActivity(b);
        IsActive = b;
    }

    /// <summary>
    /// Leaves IsActive untouched, so the landing watch goes on as before; SetActive changes both.
    /// </summary>
    public void SetCarMotorActivity(bool b) => kcCarController?.IsActive = b;

    /// <summary>
    /// Acts through SetGlobalActivity when the time is up, overriding filters set in the meantime.
    /// </summary>
    public void SetDelayedGlobalActivity(ActionPart part, bool b, float time) =>
        CallAfter(time, () => SetGlobalActivity(part, b));

    /// <summary>A finished car is driven on by the computer, unarmed and unhurt.</summary>
    public void MoveAfterFinish()
    {
        // Returns at once for a computer's car, which then just loses its other parts. AllButMotor
        // leaves the motor as it is and switches nitro off too.
        SetPlayerAutoPlay(true);
        SetGlobalActivity(ActionPart.AllButMotor, false);
    }

    public void UnfixMotorInput() => kcCarController?.UnfixMotorInput();

    public void StopMotor(float waitTime) => kcCarController?.StopMotor(waitTime);

    public void ConsiderNoBrakes(bool b) => kcCarController?.ConsiderNoBrakes(b);

    /// <summary>
    /// False brings back the car's own setting from CarPhysics and does not force reversing on.
    /// </summary>
    public void ConsderNoAutoreverse(bool b) =>
        kcDrivetrain?.autoReverse = !b && CarPhysics.Instance.GetCarPhysics(carInfo.carID).autoReverse;

    protected override void OnCreated()
    {
        // Kept so that ResetPhysicsMaterial can put it back.
        initialMaterial = carCollider.Surface;
        // A car of 1250 kg gets 100, and one of 750 kg gets 0.
        RAM = (Body.Mass - 750) / 5;
        // Creates the emitter before OnStart sets CollSparksOn, which would otherwise stay false.
        FitSparks();
    }

    protected override void OnStart()
    {
        BuildZones();
        // Comes before the global switch below, so that there is a controller whose motor can be
        // switched off.
        InitializeController(!isPlayer || ResourcesClass.instance is { tutorialMode: true });
        SetGlobalActivity(ActionPart.All, false);
        CollSparksOn = true;
        carScratchSound = AudioFactory.Attach("CAR_SCRATCH", Node);
        // Other cars keep a null sound, so their landings show sparks at most.
        if (isPlayer)
            groundHitSound = AudioFactory.Attach("GRND_HIT", Node);
    }

    /// <summary>
    /// Asking for AllButMotor matches Life, Weapon and Nitro; asking for Motor matches Motor alone.
    /// </summary>
    static bool Covers(ActionPart asked, ActionPart part) =>
        asked == part
        || asked == ActionPart.All
        || (asked == ActionPart.AllButMotor && part != ActionPart.Motor);
}
