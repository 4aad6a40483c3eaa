/*
 * Runs the start countdown frame by frame once the start camera raises numerationStarted. For each
 * number, StartCount empties two lines, OnFrame fills them, and ShowNumber then reveals the number
 * with its sound. NextCount moves activeSecond down through seconds, whose last entry comes first,
 * and switches the node off after GO. The cars are released at GO, or by a separate timer when the
 * event has a delayed start.
 */
namespace Darodo.Racing;

/// <summary>Counts 3, 2, 1, GO, and starts the race.</summary>
public sealed class StartRaceCounter2 : Component
{
    /// <summary>
    /// Shares its index with seconds, so seconds may hold up to four widgets.
    /// </summary>
    static readonly string[] Sounds = ["START_GO", "START_ONE", "START_TWO", "START_THREE"];

    public Sprite topLine = null!;
    public Sprite botLine = null!;
    public Widget bg = null!;

    /// <summary>GO first. Each number's tweens must end before the next count begins.</summary>
    public Widget[] seconds = [];
    public float countDuration = 2.2f;

    StartCamera? startCamera;
    int activeSecond;
    float timeBetweenCounts;
    float startDelayedRaceTime;
    bool counterBegun;
    bool linesAnimating;
    bool delayedStart;
    bool raceStarted;

    public void StartCounting()
    {
        counterBegun = true;
        StartCount();
    }

    /// <summary>
    /// Hides the number that activeSecond points at, so it must run before the count moves on. The
    /// Max covers a call after GO, when activeSecond is already -1.
    /// </summary>
    public void SecondFinished() => seconds[Math.Max(activeSecond, 0)].Node.Active = bg.Node.Active = false;

    protected override void OnStart()
    {
        timeBetweenCounts = countDuration;
        activeSecond = seconds.Length - 1;
        if (SeasonController.raceEventSelected is { startMode: StartType.Delayed } raceEvent)
        {
            delayedStart = true;
            // With four numbers, 2.2 s a count and a startDelay of 1, this is 2.2 * 3 - 1 = 5.6 s,
            // one second before the GO count begins.
            startDelayedRaceTime = countDuration * activeSecond - raceEvent.startDelay;
        }
        startCamera = SceneManager.Instance?.MainCamera.Node.Get<StartCamera>();
        startCamera?.numerationStarted += StartCounting;
    }

    protected override void OnDisabled() => startCamera?.numerationStarted -= StartCounting;

    protected override void OnFrame()
    {
        if (!counterBegun)
            return;
        if (delayedStart && (startDelayedRaceTime -= Clock.Delta) < 0)
            ReleaseCars();
        if ((timeBetweenCounts -= Clock.Delta) <= 0)
            NextCount();
        if (!linesAnimating)
            return;
        // Full after half a second, so countDuration must be longer, or NextCount would empty the
        // lines before the number shows.
        botLine.FillAmount = topLine.FillAmount += 2 * Clock.Delta;
        if (topLine.FillAmount >= 1)
            ShowNumber();
    }

    void NextCount()
    {
        // Added, not assigned, so that a frame's overshoot comes off the next count.
        timeBetweenCounts += countDuration;
        if (--activeSecond < 0)
            Node.Active = linesAnimating = false;
        else
            StartCount();
    }

    void StartCount()
    {
        foreach (var line in (Sprite[])[topLine, botLine])
        {
            var fade = line.Node.Require<AlphaTween>();
            fade.ResetToStart();
            line.FillAmount = 0;
            fade.Enabled = false;
        }
        linesAnimating = true;
    }

    void ShowNumber()
    {
        linesAnimating = false;
        foreach (var part in (Widget[])[bg, seconds[activeSecond], topLine, botLine])
        {
            part.Node.Active = true;
            Tween.RestartAll(part.Node);
        }
        AudioFactory
            .Instance.GetData(Sounds[activeSecond], temporary: true, out _)
            ?.Play(Camera.Main?.Node, true);
        if (activeSecond == 1)
            MusicPlayer.instance?.ChangeVolume(0.5f, 0);
        if (activeSecond > 0)
            return;
        SceneManager.Instance!.RaceStarted();
        if (!delayedStart)
            ReleaseCars();
        MusicPlayer.instance?.PlayMusic();
    }

    void ReleaseCars()
    {
        // A delayed start comes here again in the frames after its time has run out.
        if (raceStarted)
            return;
        raceStarted = true;
        SceneManager.Instance!.StartRace();
    }
}
