/*
 * Keeps the race clock, times the player's laps and carries out the end of a race. Init hooks the
 * manager to the scene's start event and to the static lap event; from the start on, OnFrame
 * advances the clock until raceRunning is cleared. Derived rules decide when to call RaceEnded,
 * and must have settled the car positions by then. Car 0 is the player throughout.
 */
namespace Darodo.Racing;

/// <summary>What all race rules share: the clock, the player's lap times and the end of the race.</summary>
public partial class ModeManager : Component
{
    public delegate void RaceOver();

    public delegate void FastestLapAchieved();

    public bool raceRunning;
    public float raceTime;

    protected SeasonController.RaceEvent eventInfo = null!;
    protected SceneManager sceneManager = null!;

    int playerLap;
    /// <summary>
    /// Stops a lap from being offered as a record twice when the player backs over the line and
    /// crosses it again.
    /// </summary>
    int lastLap; // the highest lap number that has been timed
    float lastLapTime;

    /// <summary>At the end of any race, after <see cref="raceEnded"/> and the player's figures.</summary>
    public static event RaceOver? SceneStuffEnd;

    public event RaceOver? raceEnded;
    public event FastestLapAchieved? fastestLapAchieved;

    public virtual void Init()
    {
        sceneManager = SceneManager.Instance!;
        eventInfo = sceneManager.EventInfo;
        sceneManager.raceStarted += RaceStarted;
        CarInfo.lapCountChanged += CarFinishedLap;
    }

    /// <summary>Seconds since the start, also where <see cref="raceTime"/> counts down.</summary>
    public float elapsed { get; private set; }

    public void RaceStarted() => raceRunning = true;

    public void RaceQuit() => raceRunning = false;

    public virtual void UpdateTime() => raceTime += Clock.Delta;

    public virtual void CarFinishedLap(int carId, int lapCount) => TimeLap(carId, lapCount);

    protected static void PlaySound(string name) =>
        AudioFactory.Instance.GetData(name, temporary: true, out _)?.Play(Camera.Main?.Node, follow: true);

    /// <summary>
    /// The clock stops before listeners are told, so they already see a finished race; the
    /// statistics are written between the two events.
    /// </summary>
    protected virtual void RaceEnded()
    {
        raceRunning = false;
        raceEnded?.Invoke();

        // Places count from 0, so 1 and 2 are second and third; the tutorial always sounds like a
        // win.
        int place = sceneManager.resourceClass.tutorialMode ? 0 : sceneManager.carsInfo[0].carPosition;
        PlaySound(
            place switch
            {
                0 => "FIN_FRST",
                1 or 2 => "FIN_SEC",
                _ => "FIN_LAST",
            }
        );

        // Distance is counted from the starting position and clamped, so rolling back gives 0 and
        // driving past the finish adds nothing.
        float driven = sceneManager.GetCurrentCarDistance(0) - sceneManager.InitialDistance;
        PlayerStatistics.Instance.raceTime = elapsed;
        PlayerStatistics.Instance.raceDistance = Maths.Clamp(driven, 0, sceneManager.GetRaceDistance());
        SceneStuffEnd?.Invoke();
    }

    protected override void OnFrame()
    {
        if (!raceRunning || GlobalClass.Instance.isPause)
            return;
        elapsed += Clock.Delta;
        UpdateTime();
    }

    /// <summary>
    /// The lap event is static and would go on calling a destroyed manager; overrides must call
    /// this base method.
    /// </summary>
    protected override void OnDestroyed() => CarInfo.lapCountChanged -= CarFinishedLap;

    void TimeLap(int carId, int lapCount)
    {
        if (carId != 0)
            return;
        bool backwards = lapCount < playerLap;
        playerLap = lapCount;
        if (backwards)
            return;

        float lapTime = raceTime - lastLapTime;
        lastLapTime = raceTime;
        // Reaching lap 1 only starts the timing, as no full lap lies behind it yet.
        if (lapCount < 2)
            return;
        // A count above the total is the finish: in a three-lap race, 2 and 3 play the sound and 4
        // does not.
        if (lapCount <= sceneManager.totalLaps)
            PlaySound("LAP_PASS");
        if (lapCount <= lastLap)
            return;
        lastLap = lapCount;

        // Once the race is over the clock stands, and the lap would seem shorter than it was.
        if (raceRunning && sceneManager.resourceClass.CanRecordBestLap())
            OfferRecord(lapTime);
    }

    void OfferRecord(float lapTime)
    {
        var record = new TrackRecord(eventInfo.trackID, sceneManager.resourceClass.IsDirect)
        {
            lapTime = lapTime,
        };
        if (!UserSettings.Instance.UpdateTrackRecords(record))
            return;
        sceneManager.carsInfo[0].bestLap = true;
        fastestLapAchieved?.Invoke();
    }
}
