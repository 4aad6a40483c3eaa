/*
 * Takes a race scene from loading to the results. OnCreated publishes the instance and settles the
 * event; OnStart derives laps, direction and the number of opponents from it, prepares the track
 * and starts BuildAndStart. That routine builds the camera, the hub and the interface, then starts
 * the camera sequence. RaceEndedSequence later replaces the HUD. SceneManager reads many of these
 * fields while it makes the cars, so they must be set before the hub's Init.
 */
namespace Darodo.Racing;

/// <summary>The bootstrap of a race scene: fixes the event, creates everything that races and swaps the HUD for the results.</summary>
public sealed partial class ResourcesClass : Component
{
    public const int MaxOpponents = 7;
    const int TutorialOpponents = 3;
    /// <summary>
    /// Up to this difficulty index a variant of the preset is looked up; above it the plain preset
    /// is used.
    /// </summary>
    const int MildestPresetVariant = 2;
    const float BuildDelay = 0.4f;
    const float StartDelay = 0.6f;
    const float ResultsDelay = 0.5f;

    // Interface roots stand far from the track and from each other, so that no camera sees another's world.
    static readonly Vector3 ScreenPlace = new(-1000, -2000, -1000);
    static readonly Vector3 PauseMenuPlace = new(-2000, -2000, -1000);
    static readonly Vector3 CameraParking = new(0, 1000, 0);

    /// <summary>Null outside a race.</summary>
    public static ResourcesClass? instance { get; private set; }

    public Node? cameraBeautyTransform;
    public Template musicPlayerPrefab = null!;
    public Template? pauseMenuPrefab;
    public Template _mainPrefab = null!;
    public Template? weaponHolder;
    public Template _cameraPrefab = null!;
    public string guiPrefabRes = "";
    public string afteracePrefabRes = "";
    public Template? _betweenPrefab;
    public Template? _carStatsManagerPrefab;
    public Template? _arrowDynamicPrefab;
    public Template? _aiGlobalManagerPrefab;
    public Template? soundFactory;
    public string[] carsPath = [];
    public List<Node> _waypointsDirect = [];
    public List<Node> _waypointsInverse = [];
    public float _mainCameraFAR; // 0 keeps the camera's own
    public bool tutorialMode;

    public int _totalLaps = 1; // below 1: a sprint from a start position
    /// <summary>
    /// Set from the event in OnStart, then overwritten by SceneManager.MakeCars with the number it
    /// could create.
    /// </summary>
    public int _totalCarsInEvent = 1; // opponents only
    public int playerCarId;
    public List<int> enemyCarIds = [];

    /// <summary>
    /// The clock reading at creation, which OnDestroyed subtracts: 100 at creation and 340 at the
    /// end add 240.
    /// </summary>
    float timeInRace;
    guicontrollers? _guiControllers;

    public SeasonController.RaceEvent EventInfo { get; set; } = null!;
    public AIModification.AISettings AISettings { get; set; } = null!;
    public int TrackDirection { get; set; }
    public Node? PauseMenuObject { get; set; }
    public Node? ui_between { get; private set; }

    public int totalCarsInEvent => _totalCarsInEvent;

    /// <summary>
    /// Zero counts as direct; only a negative value picks the inverse waypoints.
    /// </summary>
    public bool IsDirect => TrackDirection >= 0;

    /// <summary>
    /// An id outside carsPath gives null, which SceneManager treats as a car without a template.
    /// </summary>
    public Template? GetCarPrefab(int _idPrefabFromGallery) =>
        carsPath.ElementAtOrDefault(_idPrefabFromGallery) is { } path ? Assets.Load<Template>(path) : null;

    /// <summary>
    /// A sprint has no laps to time.
    /// </summary>
    public bool CanRecordBestLap() => !EventInfo.Mode.IsEndless && _totalLaps > 0;

    public void RaceEndedSequence() => StartRoutine(ShowResults());

    /// <summary>Shares the run just driven with other players, if it was an online race worth replaying.</summary>
    public void AfterRaceSaves(bool canSave)
    {
        if (canSave && EnumHandler.IsMultiplayer(SeasonController.eventType) && !EventInfo.Mode.IsEndless)
            CloudCustomRequests.CloudRequestSharePvpProfile(UserSettings.Instance.GetPlayerProfileAfterRace2());
    }

    protected override void OnCreated()
    {
        // Set before the templates below are created, so that their components can already reach
        // it.
        instance = this;
        GlobalClass.Instance.Reset();
        timeInRace = Clock.RealNow;
        EventInfo = tutorialMode
            ? SeasonController.Instance.GetEvent(-1)
            : SeasonController.raceEventSelected
                ?? throw new InvalidOperationException("A race scene was loaded with no event selected.");
        playerCarId = tutorialMode ? (int)CarIDs.PricklyPro : GlobalClass.Instance.getCurrentCarID();
        // Event order is kept, because a car's position here is also the number by which
        // SceneManager looks up its enemy.
        enemyCarIds = [.. EventInfo.enemies.Select(enemy => (int)enemy.carID)];
        weaponHolder?.Instantiate();
        soundFactory?.Instantiate();
    }

    protected override void OnStart()
    {
        App.Current.FrameRate = App.TopFrameRate;
        if (tutorialMode)
            GlobalClass.Instance.panelToOpen = GlobalClass.Panel.Garage;
        _totalLaps = EventInfo.totalLaps;
        TrackDirection = EventInfo.trackDirection;
        // The first match wins, so a time trial has no opponents whatever its race type. In an
        // ordinary race, nine enemies are cut to seven.
        _totalCarsInEvent = EventInfo switch
        {
            { Mode.IsTimeTrial: true } => 0,
            { raceMode: RaceType.Duel } => 1,
            { raceMode: RaceType.Tutorial } => TutorialOpponents,
            _ => Math.Min(EventInfo.enemies.Count, MaxOpponents),
        };

        SetWaypoints();
        StartGates.Instance?.Init(IsDirect);
        TurnArrowFixDirection.DirectArrows(IsDirect);
        EffectZoneController.Direct = IsDirect;
        AISettings = AIModification.Instance.LoadAISettings(PresetName());
        MeshFactory.Instance?.GenerateAllCOMBs(playerCarId, enemyCarIds);
        MeshFactory.Instance?.CleanUp();
        CreatePropPool();
        StartRoutine(BuildAndStart());
    }

    protected override void OnDestroyed()
    {
        // A newer scene may already have put its own instance here.
        if (instance == this)
            instance = null;
        _waypointsDirect.Clear();
        _waypointsInverse.Clear();
        GlobalClass.Instance.timeSpentDarodo += Clock.RealNow - timeInRace;
    }

    void SetWaypoints()
    {
        var (kept, dropped) = IsDirect
            ? (_waypointsDirect, _waypointsInverse)
            : (_waypointsInverse, _waypointsDirect);
        foreach (var node in kept)
        {
            node.Active = true;
            // Detached before the other set is destroyed, so that a kept waypoint can't go down
            // with a parent from that set.
            node.SetParent(null);
        }
        foreach (var node in dropped)
            node.Destroy();
        dropped.Clear();
    }

    /// <summary>
    /// An event already completed uses aiPresetMax. With a preset called "hard" and difficulty 1,
    /// "hard_1" is taken if it exists and "hard" if not; difficulty 3 goes straight to "hard".
    /// </summary>
    string PresetName()
    {
        bool replayed = SeasonController.Instance.EventAlreadyCompleted(SeasonController.raceEventSelected);
        string name = replayed ? EventInfo.aiPresetMax : EventInfo.aiPreset;
        int difficulty = SeasonController.RaceAdvisor.Instance.GetDifficultyIndex();
        string variant = $"{name}_{difficulty}";
        return difficulty <= MildestPresetVariant && AIModification.Instance.PresetAvailable(variant)
            ? variant
            : name;
    }

    void CreatePropPool()
    {
        if (!EventInfo.destructibleObjects)
            return;
        // The pool is found by name alone, so its asset must follow this pattern, as
        // Tut_DestructObjectsPool does for the tutorial.
        string code =
            EventInfo.raceMode == RaceType.Tutorial ? "Tut" : EnumHandler.GetTrackNameByID(EventInfo.trackID);
        Assets.Instantiate($"Destructables/{code}_DestructObjectsPool");
    }

    IEnumerable<Wait> BuildAndStart()
    {
        yield return RehearseFor(BuildDelay);
        BuildSceneObjects();
        // It stalls, and had better do so behind the black screen than in the first bend.
        yield return RehearseFor(StartDelay, first: ProcessMemory.Release);
        // The camera's instance exists by now, because BuildSceneObjects created the rig.
        CameraControl.instance!.Node.Require<StartCamera>().StartSequence();
        KCSoundController.UpdateVolume(0);
        KCSoundController.ChangeVolume(0.5f, 1);
        MusicPlayer.instance?.PlayIntroMusic(EventInfo.trackID);
    }

    /// <summary>Waits for so long, and makes use of the time.</summary>
    Wait RehearseFor(float seconds, Action? first = null)
    {
        IEnumerable<Wait> Steps()
        {
            // Created before the rehearsal but yielded after it, so a rehearsal that outlasts the
            // given seconds still runs to its end.
            var end = Wait.Seconds(seconds);
            yield return Wait.Frame; // the scenery is made for the first frame that is drawn
            first?.Invoke();
            foreach (var step in RenderWorld.Current.Rehearse())
                yield return step;
            yield return end;
        }
        return Wait.For(StartRoutine(Steps()));
    }

    void BuildSceneObjects()
    {
        musicPlayerPrefab.Instantiate();
        var director = CreateCameraRig();
        var hub = _mainPrefab.Instantiate().Require<SceneManager>();
        // The hub needs its camera and event before Init, because making the cars uses both.
        hub.MainCamera = director;
        hub.EventInfo = EventInfo;

        _guiControllers = Place(Assets.Load<Template>(guiPrefabRes), ScreenPlace)?.Require<guicontrollers>();
        _guiControllers?.script_CarInput = hub;
        var carBars = _carStatsManagerPrefab?.Instantiate().Require<CarStatsManager>();
        PauseMenuObject = Place(pauseMenuPrefab, PauseMenuPlace);

        // Comes before the pacing manager is created: a hunt's manager counts the hub's cars at
        // its start and switches itself off with fewer than two.
        hub.Init();
        _guiControllers?.init();
        if (!tutorialMode && !EventInfo.isMultiplayer)
            _aiGlobalManagerPrefab?.Instantiate();
        carBars?.Init();
    }

    CameraControl CreateCameraRig()
    {
        var rig = _cameraPrefab.Instantiate(CameraParking, Quaternion.Identity);
        if (cameraBeautyTransform is { } pose && !tutorialMode)
            rig.SetPose(pose.Position, pose.Rotation);
        var director = rig.Require<CameraControl>();
        // A distance of 1000 with a coefficient of 0.5 gives 500.
        if (_mainCameraFAR != 0)
            director.Camera.Far = _mainCameraFAR * PerformanceSettings.renderDistCoef;
        return director;
    }

    IEnumerable<Wait> ShowResults()
    {
        yield return Wait.EndOfFrame;
        // Goes up before the HUD is destroyed, so that the two overlap and leave no gap.
        ui_between = Place(_betweenPrefab, ScreenPlace);
        ui_between?.Active = true;
        _guiControllers?.Node.Destroy();

        yield return Wait.Seconds(ResultsDelay);
        Place(Assets.Load<Template>(afteracePrefabRes), ScreenPlace)?.Active = true;
    }

    /// <summary>
    /// A null template gives null, so optional screens can be left unset and callers carry on with
    /// a null check.
    /// </summary>
    static Node? Place(Template? template, Vector3 position) =>
        template?.Instantiate(position, Quaternion.Identity);
}
