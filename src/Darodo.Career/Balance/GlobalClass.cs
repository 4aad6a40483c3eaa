namespace Darodo.Career;

/// <summary>The state that outlives a scene, and the globals table.</summary>
public sealed partial class GlobalClass : BalanceTable<GlobalClass>
{
    /// <summary>A screen with which the main menu can open.</summary>
    public enum Panel
    {
        None,
        Tutorial,
        Welcome,
        Garage,
        Weapons,
        Map,
        Cars,
    }

    const float KilometresPerMile = 1.6093f;

    /// <summary>Chooses the touch controls over keys and pads. Only tests set it.</summary>
    public static bool hasTouchScreen;

    /// <summary>Switches car wear off, and locks the mechanic's screen.</summary>
    public static bool disableMechanic = true;
    public static int pvpUnlockEventIndex = 10;
    public static bool useRT;
    public static int ScreenHeight = Screen.Height;
    public static int ScreenWidth = Screen.Width;
    public static bool profileSavingAllowed;
    public static bool profileNeedsSaving;
    public static float fakeSpeedAdjustFactor = 50;
    public static bool isDevFlagOn;

    public Globals globals = new();

    // The race under way
    public bool isIPhone;
    public bool isPause;
    public bool isPausePlayer;
    public bool isE;
    public bool isReload;
    public bool isHome;
    public bool isTiltOn = true;
    public int isNitro;
    public int _moveId;
    public float forwardValue = 1;
    public float reverseValue;
    public float speed;
    public double timeSpentDarodo; // real seconds in races since the process started
    public float respawnWeaponTimeDisabled = 3;
    public float delayDelayed = 1;
    public float delayCounterTime = 2;
    public float counterTime = 3;
    public int wpStartOffset = 3;

    // What one screen leaves for the next
    public bool isInMainMenu;
    public bool cameFromGarage;
    public bool cameFromRace;
    public bool cameFromAppLoader;
    public int firstFreeRefillTankIncrease = 1;
    public int tankIncrease;
    public Panel panelToOpen;
    public Item? upgradeRecieved;
    public Item? collectableRecieved;

    // The speedometer's scale; clear the flag when the units change
    public bool speedDataInitialized;
    public float unitsCoef;
    public float maxAvlSpeedInGame;
    public float fakeSpeedDecrsUnits;

    public GlobalClass() => TqDebug.Log("GLOBAL CLASS: INSTANTIATED!");

    public override void Init() => InitLocalGlobals();

    public void InitLocalGlobals()
    {
        globals = new Globals();
        globals.Read(TableFile.Read("globals2.json")["globals"]);
    }

    /// <summary>Restores the per-race state.</summary>
    public void Reset()
    {
        isIPhone = isPause = isPausePlayer = isE = isReload = isHome = false;
        isNitro = _moveId = 0;
        forwardValue = 1;
        reverseValue = 0;
        respawnWeaponTimeDisabled = 3;
        delayDelayed = 1;
        delayCounterTime = 2;
        counterTime = 3;
        wpStartOffset = 3;
        ForgetCachedSettings();
    }

    /// <summary>The number shown for a speed in metres a second. It flatters on purpose.</summary>
    public float GetFakeSpeedNumber(float realSpeed)
    {
        if (!speedDataInitialized)
            InitSpeedScale();
        return unitsCoef * realSpeed * (1 - fakeSpeedDecrsUnits / maxAvlSpeedInGame);
    }

    /// <summary>In credits; each refill moves on to the next price.</summary>
    public int GetTicketsCost(int ticketsCount) =>
        ticketsCount * globals.ticketRefillCost.RowAt(UserSettings.Instance.TicketsRechargeCounter);

    public bool DeviceIsMobile() => isIPhone = hasTouchScreen;

    // Cars start unarmed and pick their weapons up on the track.
    public WeaponType[] getAIWeapons(int orderIndx) => [WeaponType.None, WeaponType.None];

    public WeaponType[] getPlayerWeapons() => [WeaponType.None, WeaponType.None];

    public void loadLevel(string name) => Scene.Load(name);

    void InitSpeedScale()
    {
        bool metric = StoredUnits == VelocityUnits.Kmph;
        unitsCoef = metric ? 5.79348f : 3.6f;
        fakeSpeedDecrsUnits = fakeSpeedAdjustFactor * (metric ? KilometresPerMile : 1);
        maxAvlSpeedInGame = UpgradeClass.Instance.GetMaxSpeedWithMaxUpgrd() * unitsCoef;
        speedDataInitialized = true;
    }
}
