/*
 * Fills the loading card and, while the player reads it, readies the next scene and then switches
 * to it. OnStart reads the target level from the signed settings, starts the Load routine and
 * picks one of three layouts by level: garage, tutorial or race. Load runs Prepare beside its own
 * reading time and waits for both before it hands the levels to LoadingManager and loads the
 * scene. Static events tell listeners which kind of card is shown and when the screen comes and
 * goes.
 */
namespace Darodo.Racing;

/// <summary>The card shown between two scenes: the race to come, the garage or the tutorial.</summary>
public sealed class LoadingScreen : Component
{
    public enum LoadingType
    {
        Other,
        Garage,
        Race,
        Tutorial,
    }

    /// <summary>
    /// Least time between the start of Load and the scene switch; a slower preparation extends it,
    /// a faster one does not shorten it.
    /// </summary>
    const float ReadingSeconds = 2.5f;
    const float BakingDelay = 0.5f; // seconds, for the card to fade in smoothly

    public Label l_raceMode = null!;
    public Label l_eventName = null!;
    public Label l_raceTarget = null!;
    public Label l_raceName = null!;
    public Label l_difficulty = null!;
    public Label l_difficulty_2 = null!;
    public Label l_tips = null!;
    public Sprite s_raceImage = null!;
    public Sprite s_difficulty_bg = null!;
    public Atlas? atlas1; // for pictures that the image's own atlas lacks
    public Node chartContainer = null!;
    public Template chartlinePrefab = null!;
    public Template chartlineTimedPrefab = null!;
    public Node tips = null!;
    public Node gradientMain = null!; // frames the chart
    public Node gradientImg = null!;
    public Node s_black_wall = null!;
    public Color c_easy;
    public Color c_medium;
    public Color c_hard;
    public Color c_extreme;

    public static event Action<LoadingType>? loadingScene;
    public static event Action? screenActivated;
    public static event Action? screenDeactivated;

    /// <summary>
    /// Stays null on the garage card and on a race card without an event, so readers must check it.
    /// </summary>
    public LoadingScreenChart? chart { get; private set; }

    static Strings Texts => Strings.Instance;

    protected override void OnEnabled() => screenActivated?.Invoke();

    protected override void OnDisabled()
    {
        screenDeactivated?.Invoke();
        CustomizationHandler.Instance.Unload();
    }

    /// <summary>
    /// A level that is neither the menu nor the tutorial counts as a race, and its event comes from
    /// SeasonController, where it may be null.
    /// </summary>
    protected override void OnStart()
    {
        int levelIndex = SignedSettings.Int(LoadingManager.LevelKey);
        StartRoutine(Load(levelIndex, SignedSettings.Int(LoadingManager.PreviousLevelKey)));
        s_black_wall.Active = true;
        if (levelIndex == LoadingManager.MenuLevel)
            ShowGarage();
        else if (levelIndex == LoadingManager.TutorialLevel)
            ShowTutorial();
        else
            ShowRace(SeasonController.raceEventSelected);
    }

    /// <summary>
    /// The steps of Scene.Prepare are passed on one by one, so the preparation is spread over time
    /// and the card can go on fading in.
    /// </summary>
    static IEnumerable<Wait> Prepare(int levelIndex)
    {
        yield return Wait.Seconds(BakingDelay);
        ProcessMemory.Release(); // what making this card's picture has left behind
        foreach (var step in Scene.Prepare(levelIndex))
            yield return step;
    }

    /// <summary>
    /// Preparation and reading overlap: if preparing takes 4 s in all, the switch comes after about
    /// 4 s, not 6.5; if it takes 1 s, after 2.5.
    /// </summary>
    IEnumerable<Wait> Load(int levelIndex, int previousLevel)
    {
        if (levelIndex != previousLevel) // a restarted race needs the same things again
            ProcessMemory.ReleaseScene();
        var preparation = StartRoutine(Prepare(levelIndex));
        yield return Wait.Seconds(ReadingSeconds);
        yield return Wait.For(preparation);
        ProcessMemory.Release();

        // The manager gets its state before Scene.Load, so the new scene finds the level numbers
        // already in place.
        var manager = LoadingManager.getInstance();
        manager.IsLoaded = true;
        manager.CurrentLevel = levelIndex;
        manager.PreviousLevel = previousLevel;
        Scene.Load(levelIndex);
    }

    static void Hide(params ReadOnlySpan<Widget> widgets)
    {
        foreach (var widget in widgets)
            widget.Node.Active = false;
    }

    /// <summary>
    /// Track IDs count from 1 and the name table from 0, so track 1 asks for name 0.
    /// </summary>
    static string TrackName(SeasonController.RaceEvent race) => Texts.get_racename(race.trackID - 1);

    void ShowGarage()
    {
        loadingScene?.Invoke(LoadingType.Garage);
        ShowPicture("garage");
        l_eventName.Text = Texts.get_u("garage");
        HideRaceDetails();
    }

    void ShowTutorial()
    {
        loadingScene?.Invoke(LoadingType.Tutorial);
        // The tutorial's event is looked up under the index -1 and does not depend on the event
        // selected in the season.
        var race = SeasonController.Instance.GetEvent(-1);
        ShowPicture(race.raceImage);
        l_eventName.Text = l_raceName.Text = TrackName(race);
        l_raceMode.Text = Texts.get_u("Tutorial");
        Hide(l_raceTarget, l_difficulty, l_difficulty_2, s_difficulty_bg, l_tips);
        ShowChart(race);
    }

    void ShowRace(SeasonController.RaceEvent? race)
    {
        loadingScene?.Invoke(LoadingType.Race);
        l_eventName.Text =
            race is null ? ""
            : SeasonController.eventType == RaceEventType.OnlineSeries ? Texts.get_u("daily race")
            : race.Title;
        // Without an event there is no picture, target or chart to fill in, so the details are
        // hidden and the title stays empty.
        if (race is null)
        {
            HideRaceDetails();
            return;
        }

        ShowPicture(race.raceImage);
        l_raceName.Text =
            race.trackDirection == -1 ? $"{TrackName(race)} {Texts.get_u("reversed")}" : TrackName(race);
        l_raceMode.Text = Texts.get_modename(race.raceMode).ToUpperInvariant();
        l_raceTarget.Text = Texts.get_modedescription(race.raceMode);
        l_tips.Text = $"[f5a41c]({Texts.get_o("_tip")})[-] {Texts.GetRandomHint()}";
        ShowDifficulty(SeasonController.RaceAdvisor.Instance.GetDifficultyIndex());
        ShowChart(race);
    }

    void ShowPicture(string name)
    {
        // Swaps the atlas only when there is a spare one and the present atlas is missing or lacks
        // the picture; the null-conditional call makes a missing atlas count as lacking it.
        if (atlas1 is not null && s_raceImage.Atlas?.Has(name) != true)
            s_raceImage.Atlas = atlas1;
        s_raceImage.SpriteName = name;
        // Keeps the picture a strip four times as wide as high: a width of 800 gives a height of
        // 200.
        s_raceImage.Height = s_raceImage.Width / 4;
    }

    void ShowDifficulty(int difficulty)
    {
        l_difficulty.Text = Texts.getDifficultyName(difficulty);
        // The index runs from hardest to easiest, so 0 is extreme and 3 is easy; a value outside
        // that range shows up as plain red.
        s_difficulty_bg.Color = difficulty switch
        {
            0 => c_extreme,
            1 => c_hard,
            2 => c_medium,
            3 => c_easy,
            _ => Color.Red,
        };
    }

    void ShowChart(SeasonController.RaceEvent race)
    {
        chart = new LoadingScreenChart(race, chartlinePrefab, chartlineTimedPrefab, chartContainer);
        // Has to follow the building of the chart, because the frame is shown only if the
        // container holds something by then.
        gradientMain.Active = chartContainer.Children.Count > 0;
    }

    void HideRaceDetails()
    {
        Hide(l_raceMode, l_raceTarget, l_difficulty, l_difficulty_2, s_difficulty_bg);
        gradientMain.Active = gradientImg.Active = tips.Active = false;
    }
}
