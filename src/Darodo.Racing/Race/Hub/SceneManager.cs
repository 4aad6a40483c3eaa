/*
 * Sets a race up and holds the state that the rest of the hub works on. Init runs in a fixed order
 * because its steps feed each other: waypoints and grid, cars, upgrades, rules, a possible sprint
 * start, mines, and then the first standings. OnCreated publishes the hub through Instance, and
 * OnDestroyed destroys the cars and withdraws it. IsActive opens the per-frame refresh once Init
 * is done.
 */
namespace Darodo.Racing;

/// <summary>The hub of one race: its cars, grid, waypoint ring and rules. Index 0 of every car list is the player.</summary>
public sealed partial class SceneManager : Component
{
    const int MaxLaps = 10;
    const int TutorialShells = 1000;

    public Template? skidmarks;
    public Template? obstacle; // the mine of time trials

    /// <summary>
    /// The same index means the same car in cars, carsInfo, carsInScene and carDistanceStack, so
    /// they must be filled in step.
    /// </summary>
    public readonly List<CarHandler> cars = [];
    public readonly List<CarInfo> carsInfo = [];
    public readonly List<Node> carsInScene = [];
    public readonly List<float> carDistanceStack = [];
    public readonly List<Node> waypoints = [];
    public Node[] gridPivots = [];

    public int totalCars = 6; // opponents only
    public int activeCars;
    /// <summary>
    /// Below 1 it asks for a sprint, until MoveToStartPosition replaces it with a real count.
    /// </summary>
    public int totalLaps = 3;
    public bool isIOS;
    public bool raceRunning; // from GO on; the rules' own flag also tells when the race is over
    public bool isSpeedMeter = true;
    public bool checkPos = true;

    /// <summary>
    /// Filled by the first read of modeManager with a switched-off ModeManager, or by StartRules
    /// with the race's own rules.
    /// </summary>
    ModeManager? _modeManager;

    /// <summary>Null outside a race.</summary>
    public static SceneManager? Instance { get; private set; }

    public SeasonController.RaceEvent EventInfo { get; set; } = null!;
    public CameraControl MainCamera { get; set; } = null!;
    public ResourcesClass resourceClass { get; private set; } = null!;
    public Node PlayerCar { get; set; } = null!;
    public CarHandler playerCarHandler => cars[0];
    public WaypointClass FirstWaypoint { get; set; } = null!;
    public bool IsActive { get; set; }
    public float LapLength { get; set; }
    public float InitialDistance { get; set; }

    /// <summary>The rules of this race; rules that do nothing before set-up has chosen them.</summary>
    public ModeManager modeManager => _modeManager ??= Node.Add(new ModeManager { Enabled = false });

    public void Init()
    {
        resourceClass = ResourcesClass.instance!;
        // An event assigned before Init is kept.
        EventInfo ??= resourceClass.EventInfo;
        totalCars = activeCars = resourceClass.totalCarsInEvent;
        // Negative counts survive because they choose a sprint's start: 15 becomes 10, -12 becomes
        // -10 and -3 stays.
        totalLaps = Maths.Clamp(resourceClass._totalLaps, -MaxLaps, MaxLaps);
        isIOS = GlobalClass.Instance.DeviceIsMobile();

        LinkWaypoints();
        FindGrid();
        MakeCars();
        ApplyUpgrades();
        ApplyGlobals();
        ResetStatistics();
        // Has to follow ApplyUpgrades, whose slot damage it replaces.
        if (resourceClass.tutorialMode)
            PrepareTutorial();
        StartRules();
        ObstacleBehavior.Damage = UpgradeClass.Instance.TranslateVirtualToReal_Weapon(
            WeaponType.Mine,
            EventInfo.destructibleObjectsDamage
        );

        // The cars move before the mines are laid, because the mines must spare the start. A start
        // from the grid gives null, and FirstWaypoint takes its place.
        var start = totalLaps < 1 ? MoveToStartPosition() : null;
        if (EventInfo.Mode.IsTimeTrial)
            SetObstacles(MineChance, MineDamage(), start ?? FirstWaypoint);

        // The accurate call refreshes the distances that the next line reads. A car 20 metres
        // short of the line gives 0, and a sprint from 400 metres into the lap gives 400.
        CalculateCarPosition(0, accurately: true);
        InitialDistance = Maths.Clamp(GetCurrentCarDistance(0), 0, LapLength);
        if (EventInfo.isMultiplayer)
            StartReplays();
        IsActive = true;
    }

    /// <summary>Moves the whole grid to a pose and answers its slots.</summary>
    public Node[] GetGrid(Vector3 position, Quaternion rotation)
    {
        // With no slots nothing moves and the empty array is returned.
        if (gridPivots.Length > 0)
            gridPivots[0].Root.SetPose(position, rotation);
        return gridPivots;
    }

    protected override void OnCreated()
    {
        Instance = this;
        GlobalClass.Instance.isPause = false;
    }

    protected override void OnDestroyed()
    {
        foreach (var car in carsInScene)
            car.Destroy();
        cars.Clear();
        carsInfo.Clear();
        carsInScene.Clear();
        // A newer hub may already have taken Instance, and then it must stay.
        if (Instance == this)
            Instance = null;
    }

    void LinkWaypoints()
    {
        // The order of the child nodes becomes the order of the ring.
        waypoints.AddRange(Find.Named("Waypoints")?.Children ?? []);
        var ring = waypoints.ConvertAll(node => node.Require<WaypointClass>());
        if (ring.Count < 2 || ring.Find(waypoint => waypoint.isLapBegining) is not { } first)
            return;

        for (int i = 0; i < ring.Count; i++)
        {
            // The remainder closes the ring: of 5 waypoints, number 4 leads on to 0.
            var next = ring[(i + 1) % ring.Count];
            ring[i].next = next;
            next.previous = ring[i];
        }
        FirstWaypoint = first;
        // Runs once the whole ring is linked, and the lap length is read after it.
        first.Initialize();
        LapLength = first.GetCheckPointDistance();
    }

    void FindGrid()
    {
        var grid =
            Find.Named("Grid") ?? throw new InvalidOperationException("The race scene has no start grid.");
        // Comes before the children are listed, so the slots are taken as this leaves them.
        grid.Get<changedDirectionTrack>()?.ChangeDirection();
        gridPivots = [.. grid.Children];
    }

    void ResetStatistics()
    {
        var statistics = PlayerStatistics.Instance;
        var weapons = PlayerCar.Require<CarWeapon>();
        // Comes first so that it cannot wipe the values set below.
        statistics.ResetParameters();
        statistics.FavouriteFrontWeaponID = weapons.FrontWeapon.GetWeaponType();
        statistics.FavouriteBackWeaponID = weapons.BackWeapon.GetWeaponType();
        statistics.TrackID = EventInfo.trackID;
        statistics.TrackDirection = EventInfo.trackDirection;
        statistics.TotalLaps = EventInfo.totalLaps;
    }

    /// <summary>Every lesson's shot kills, and the opponents wait unseen for their turn.</summary>
    void PrepareTutorial()
    {
        foreach (var slot in SlotsOf(PlayerCar))
        {
            slot.ResetShellCount(TutorialShells);
            // Health 500 and shield 200 make 700. The player's figures fit the opponents too,
            // since ApplyUpgrades gives all cars in the tutorial the same model and no upgrades.
            slot.ResetDamage(carsInfo[0].health + carsInfo[0].shield);
        }
        for (int i = 1; i < cars.Count; i++)
            MakeCarInvisible(i, true);
    }

    void StartRules()
    {
        // The field is set before Init runs, so code that asks for modeManager meanwhile gets
        // these rules.
        _modeManager = ModeParts.Of(EventInfo.raceMode).RulesOn(Node);
        _modeManager.Enabled = true;
        _modeManager.Init();
    }

    /// <summary>Turns a lap count below 1 into a sprint. Answers the waypoint it starts at; none when it starts on the grid.</summary>
    WaypointClass? MoveToStartPosition()
    {
        // Reads the requested count before the next line overwrites it. With no starter the new
        // count still holds, but the cars stay where they are.
        var start = StartPositionController.Instance?.GetStarter(totalLaps, resourceClass.IsDirect);
        totalLaps = EventInfo.Mode.IsEndless ? MaxLaps : 1;
        if (start is null)
            return null;

        var waypoint = playerCarHandler.aiDriverController.GetNearestWPOfMainRoad(start.Position);
        bool alone = EventInfo.Mode.IsTimeTrial;
        if (!alone)
            GetGrid(start.Position, start.Rotation);
        for (int i = 0; i < cars.Count; i++)
        {
            // A time trial uses the start pose itself; otherwise carGridIndex must name a slot of
            // the grid just moved.
            var place = alone ? start : gridPivots[carsInfo[i].carGridIndex];
            carsInScene[i].SetPose(place.Position, place.Rotation);
            // The driver's waypoint and the lap number must match the new place, since the
            // distances are worked out from the driver and the lap.
            cars[i].aiDriverController.SetCurrentWaypoint(waypoint);
            carsInfo[i].LapNumber = 1;
        }
        return waypoint;
    }
}
