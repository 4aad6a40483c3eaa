/*
 * Runs a car's two weapon slots as a pair, passing mounting, activity, resets and aim lists on to
 * both. Init reads the race type and stores the usage probabilities, then InstallWeapon builds new
 * slots, fills their aim lists and raises weaponsInitialized. PreInit has to come before
 * InstallWeapon, because the race type decides whether weapons are mounted and which cars may be
 * aimed at. While the player's weapons are active, OnFrame searches for targets at intervals and
 * updates the cursor, aiming times and lanes each frame.
 */
namespace Darodo.Racing;

/// <summary>A car's front and back weapon slots and, for the player, the search for targets.</summary>
public sealed partial class CarWeapon : Component
{
    const int OwnProbability = -1;
    public float aimChangeRate = 0.5f; // seconds between searches
    public float aimingSpeedCoef = 10;
    public Node? aimTarget;
    public Node? backAimTarget;

    /// <summary>
    /// Null when there is none below the car's node; InstallWeapon then does nothing and the slots
    /// stay empty.
    /// </summary>
    WeaponInitializer? weaponInitializer;
    RaceType raceType;
    /// <summary>
    /// Set by the player's first activation outside a time trial, so that the fight sound plays
    /// only once.
    /// </summary>
    bool nonInitialActivation;
    float timer; // when the last search was made
    int frontUsage = OwnProbability;
    int backUsage = OwnProbability;
    AudioController? targetOn;
    AudioController? targetOff;
    AudioController? fightActivation;

    public event Action? weaponsInitialized;

    public WeaponFunctionality FrontWeapon { get; private set; } = new();
    public WeaponFunctionality BackWeapon { get; private set; } = new();
    public bool IsPlayer { get; set; }
    public bool IsActive { get; set; }

    /// <summary>The weapons were switched off globally.</summary>
    public bool NonActiveFilter { get; set; }

    public CarInfo carInfo => field ??= Node.Require<CarInfo>();

    static AimGUIDynamic? aimTexture => AimGUIDynamic.instance.IfAlive();
    static guicontrollers? Hud => guicontrollers.instance.IfAlive();
    /// <summary>
    /// Evaluated anew at each enumeration. Without a scene manager it is empty.
    /// </summary>
    IEnumerable<CarInfo> OtherCars =>
        SceneManager.Instance?.carsInfo.Where(car => car != carInfo && !Escorts(car)) ?? [];

    public void PreInit()
    {
        raceType = SceneManager.Instance?.EventInfo?.raceMode ?? RaceType.Race;
        IsPlayer = carInfo.IsPlayer;
    }

    /// <summary>Mounts the pair that a car starts an ordinary race with.</summary>
    public void Init()
    {
        // Index 0 is the player's, so computer cars are shifted by one: car 3 takes the computer
        // pair 2.
        int index = carInfo.carInfoIndex;
        Init(
            index == 0 ? GlobalClass.Instance.getPlayerWeapons() : GlobalClass.Instance.getAIWeapons(index - 1),
            OwnProbability,
            OwnProbability
        );
    }

    /// <summary>The probabilities also hold for what the car picks up later; -1 keeps a weapon's own.</summary>
    public void Init(WeaponType[] pair, int frontUsageProb, int backUsageProb)
    {
        PreInit();
        (frontUsage, backUsage) = (frontUsageProb, backUsageProb);
        InstallWeapon(pair);
    }

    /// <summary>The pair is front, then back.</summary>
    public void InstallWeapon(WeaponType[] pair)
    {
        if (weaponInitializer == null)
            return;
        // A time trial ignores the pair, and the slots take whatever the initializer already
        // holds.
        if (!ModeRoster.Find(raceType).IsTimeTrial)
            weaponInitializer.Init(pair[0], pair[1]);
        FrontWeapon = NewSlot(weaponInitializer.FrontWeapon, frontUsage);
        BackWeapon = NewSlot(weaponInitializer.BackWeapon, backUsage);
        // New slots have empty aim lists. They are filled before listeners are told; null excludes
        // nobody.
        ResetAimStackByExceptions(null);
        weaponsInitialized?.Invoke();
    }

    public void SetActiveState(bool b)
    {
        // The global filter blocks only switching on. Switching off still goes through, so the
        // weapons can be silenced at any time.
        if (b && NonActiveFilter)
            return;
        IsActive = b;
        carInfo.aiDriverControllerScript?.aggressionIsOn = b;
        if (IsPlayer)
            ShowActivity(b);
        FrontWeapon.SetActivity(b);
        BackWeapon.SetActivity(b);
    }

    /// <summary>
    /// Raises a negative result to 0, so callers can use it as a count.
    /// </summary>
    public int RechargeAmmo(bool rechargeFull, bool isFrontWeapon) =>
        Math.Max((isFrontWeapon ? FrontWeapon : BackWeapon).Recharge(rechargeFull), 0);

    public void ResetCurrentWeapon()
    {
        FrontWeapon.Reset();
        BackWeapon.Reset();
    }

    public void RemoveCarFromAimStack(CarInfo car)
    {
        FrontWeapon.RemoveCarFromAimList(car);
        BackWeapon.RemoveCarFromAimList(car);
    }

    /// <summary>Aims at every other car but those with these indices.</summary>
    public void ResetAimStackByExceptions(IReadOnlyList<int>? exceptions) =>
        AimAt(OtherCars.Where(car => exceptions?.Contains(car.carInfoIndex) != true));

    /// <summary>
    /// The cursor follows the front weapon alone; its ammunition and target decide what is shown.
    /// </summary>
    public void SetAimCursor()
    {
        aimTexture?.SetHasAmmo(FrontWeapon.GetAmmo() > 0);
        aimTexture?.SetAimCursor(aimTarget.IsAlive(), aimTarget.IfAlive(), aimingSpeedCoef);
    }

    /// <summary>
    /// Must run before weapons are installed, as InstallWeapon gives up without the initializer.
    /// </summary>
    protected override void OnCreated() => weaponInitializer = Node.GetBelow<WeaponInitializer>();

    protected override void OnStart()
    {
        // Relies on PreInit having set IsPlayer by now; for other cars the sounds stay null and
        // the HUD is left alone.
        if (!IsPlayer)
            return;
        Hud?.ActivateWeaponIcons();
        targetOn = AudioFactory.Attach("TAR_ON", Node);
        targetOff = AudioFactory.Attach("TAR_OFF", Node);
        fightActivation = AudioFactory.Attach("AFTER_PENLT", Node);
    }

    protected override void OnFrame()
    {
        if (!IsPlayer || !IsActive)
            return;
        // Searching costs sight tests against the cars, so it runs only once more than
        // aimChangeRate seconds have passed. The rest of the frame uses the targets last found.
        if (Clock.Now - timer > aimChangeRate)
            SearchTargets();
        if (aimTarget.IsAlive())
            PlayerStatistics.Instance.fAimingTime += Clock.Delta;
        if (backAimTarget.IsAlive())
            PlayerStatistics.Instance.bAimingTime += Clock.Delta;
        SetAimCursor();
        // Clearing comes first, so a car that is no longer the target gets its lane back. The
        // current target is marked again only if it has been held for more than 2 seconds.
        FrontWeapon.RemoveAimedLanes();
        FrontWeapon.ConsiderAimedLanes(2);
    }

    static WeaponFunctionality NewSlot(WeaponClass? weapon, int usageProbability)
    {
        var slot = new WeaponFunctionality(weapon);
        // Skipped for -1, which would otherwise overwrite the weapon's own probability.
        if (usageProbability != OwnProbability)
            slot.SetUsageProbability(usageProbability);
        slot.SetActivity(true);
        return slot;
    }

    /// <summary>An escort that shot its own boss would win the hunt for the player.</summary>
    bool Escorts(CarInfo car) => raceType == RaceType.Hunt && !IsPlayer && car.aiType == AIType.Boss;

    /// <summary>
    /// Each slot copies the sequence into a list of its own, so a later change to one does not
    /// reach the other.
    /// </summary>
    void AimAt(IEnumerable<CarInfo> cars)
    {
        FrontWeapon.SetAimList(carInfo, cars);
        BackWeapon.SetAimList(carInfo, cars);
    }

    void ShowActivity(bool isOn)
    {
        // Old targets are dropped on switching either way, so the next search counts as finding a
        // new one and plays its sound.
        aimTarget = backAimTarget = null;
        Hud?.isActive = isOn;
        if (ModeRoster.Find(raceType).IsTimeTrial)
            return;
        if (isOn && !nonInitialActivation)
        {
            fightActivation?.Play();
            // Set before the HUD call below, which therefore gets true from the first activation
            // on, and false if the weapons are switched off before it.
            nonInitialActivation = true;
        }
        Hud?.SetUIActivityColor_Weapon(isOn, nonInitialActivation);
        aimTexture?.SetIsActiveFight(isOn);
    }

    void SearchTargets()
    {
        var old = aimTarget;
        aimTarget = FrontWeapon.GetTarget();
        // Moving from one target straight to another plays the "on" sound; only losing the target
        // plays "off".
        if (aimTarget != old)
            (aimTarget == null ? targetOff : targetOn)?.Play();
        backAimTarget = BackWeapon.GetTarget();
        timer = Clock.Now;
    }
}
