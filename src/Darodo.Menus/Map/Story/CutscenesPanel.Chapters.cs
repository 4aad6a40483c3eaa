/*
 * Runs the pop-ups one after another, and the blackout and music round a chapter's opening and
 * closing screens. ShowStoryPopUp starts a run, and each panel calls back for the next line until
 * the story has none left. A season outro blocks pop-ups from its start until its closing blackout
 * has lifted. The chapter screens report back through static events, to which this panel listens
 * only while enabled.
 */
namespace Darodo.Menus;

// The pop-ups after a race, and the screens that open and close a chapter.
public sealed partial class CutscenesPanel
{
    /// <summary>
    /// Chapters above this index open without an intro.
    /// </summary>
    const int LastChapter = 15;

    /// <summary>Active for as long as a run of pop-ups lasts.</summary>
    public Node popUp = null!;
    public Atlas characterAtlas = null!;
    public Atlas beatenAtlas = null!;

    /// <summary>The blackout round the chapter screens; its node is hidden between uses.</summary>
    public ColorTween ta_common_blackout = null!;
    public Template introOutroPrefab = null!;
    public Template seasonOutroPrefab = null!;
    public Node? goSeasonOut;

    /// <summary>
    /// Lines shown so far for the present event; it doubles as the index of the next one.
    /// </summary>
    int sameEventPopCount;
    /// <summary>
    /// The clock time at which the outro's music starts, or null when none is waiting.
    /// </summary>
    float? outroMusicDue;

    /// <summary>The pop-ups wait for a chapter's outro.</summary>
    bool popupsBlocked;

    public static event Action? popupStarted;
    public event Action? popupEnded;

    float BlackoutSeconds => ta_common_blackout.Duration;

    /// <summary>
    /// Returns false when pop-ups are blocked, a cut-scene is active or the event has no line;
    /// popupStarted is raised only in the other case.
    /// </summary>
    public bool ShowStoryPopUp(int eventId)
    {
        if (popupsBlocked || cutscene.Active)
            return false;
        presentEventId = eventId;
        sameEventPopCount = 0;
        if (!ShowNextPopUp())
            return false;
        popupStarted?.Invoke();
        return true;
    }

    public void ShowNextStrory() => ShowNextPopUp();

    /// <summary>Whether the race has to wait for the chapter's intro.</summary>
    public bool ShowIntroOutroBoss(int eventId)
    {
        if (!OpensChapter(eventId))
        {
            // Any event inside a chapter clears the mark, so the next chapter's intro can be
            // shown. IntroOutroPrefab.Continue sets it.
            LocalSettings.Set(CareerSettings.ChapterIntroSeen, 0);
            return false;
        }
        if (LocalSettings.Int(CareerSettings.ChapterIntroSeen) != 0)
            return false;
        StartRoutine(OpenChapter());
        return true;
    }

    /// <param name="isSeasonEnd">False after the duel of a revenge.</param>
    public void ShowSeasonOutro(bool isSeasonEnd)
    {
        popupsBlocked = true;
        // Set before the screen is made, because the screen reads it in OnEnabled.
        SeasonOutroPrefab.isSeasonEnd = isSeasonEnd;
        goSeasonOut = seasonOutroPrefab.Instantiate(Node);
        outroMusicDue = Clock.Now + 1;
    }

    protected override void OnCreated()
    {
        // An outro still pending from before blocks the pop-ups from the start; CloseChapter lifts
        // the block.
        popupsBlocked |= LocalSettings.Int(UserSettings.PendingOutroKey) != 0;
        // Remembers the cut-scenes' own source, since PlayMusicOf puts a chapter screen's source
        // in its place. Begin restores it.
        storyMusic = startCutsceneMusic.cutscAudioSource;
    }

    protected override void OnEnabled()
    {
        IntroOutroPrefab.continueToRace += DisableMusic;
        SeasonOutroPrefab.hideSeasonOutro += HideSeasonEffect;
    }

    protected override void OnDisabled()
    {
        IntroOutroPrefab.continueToRace -= DisableMusic;
        SeasonOutroPrefab.hideSeasonOutro -= HideSeasonEffect;
    }

    protected override void OnFrame()
    {
        // A comparison with null is false, so the negated form returns when nothing is due. Turned
        // round to "less than", it would let null through.
        if (!(Clock.Now >= outroMusicDue))
            return;
        outroMusicDue = null;
        PlayMusicOf(goSeasonOut!);
    }

    public static bool OpensChapter(int eventId)
    {
        var campaign = SeasonController.Instance;
        int chapter = campaign.GetChapterIndexGivenEvent(eventId);
        // Event 0 has no predecessor to compare with. Any other event opens a chapter if its index
        // differs from that of the event before: 15 after 14 does, 16 after 15 does not.
        return eventId == 0
            || (chapter <= LastChapter && chapter != campaign.GetChapterIndexGivenEvent(eventId - 1));
    }

    bool ShowNextPopUp()
    {
        int id = Story.CanShowPopUp(presentEventId, sameEventPopCount);
        if (id < 0)
        {
            EndPopUps();
            return false;
        }
        if (UserSettings.Instance.eventProgress.CareerFinish == 1)
            ShowOutro();
        else
            Say(Story.GetPopUp(id));
        return true;
    }

    void EndPopUps()
    {
        // A run that showed no line leaves the due mark alone and raises no end event.
        if (sameEventPopCount == 0)
            return;
        LocalSettings.Set(Cutscenes.PopUpsDueKey, 0);
        popUp.Active = false;
        popupEnded?.Invoke();
    }

    void Say(Cutscenes.PopUp line)
    {
        var texts = Strings.Instance;
        bool isDriver = line.character != CarIDs.None;
        // Counted before the panel is shown, so that its callback asks for the following line: 0
        // gives the first, 1 the second.
        sameEventPopCount++;
        popUp.Active = true;
        HologramPanel.Instance!.s_avatar_char.Atlas = line.textID.EndsWith("_beaten")
            ? beatenAtlas
            : characterAtlas;
        // Ids outside the range get the curator's picture, yet any id other than None still gets
        // its car's driver name.
        HologramPanel.Instance.ShowPanel(
            texts.GetStorylineText(line.textID),
            line.character is >= 0 and < CarIDs.NecrolancerPro
                ? MapWords.DriverSprite(line.character)
                : HologramPanel.CuratorSprite,
            isDriver ? texts.get_carname(line.character, forDriver: true) : texts.get_u("CURATOR"),
            isDriver ? characterAtlas : null,
            ShowNextStrory,
            0.5f,
            "next",
            -1
        );
    }

    void PlayMusicOf(Node screen)
    {
        UseMusic(screen.Require<SoundSource>());
        startCutsceneMusic.EnableCutsceneMusic(BlackoutSeconds);
    }

    void DisableMusic() => startCutsceneMusic.DisableCutsceneMusic(WallSeconds, fadeInOtherIn: false);

    void HideSeasonEffect() => StartRoutine(CloseChapter());

    Wait BlackOut()
    {
        ta_common_blackout.Node.Active = true;
        ta_common_blackout.Restart();
        return Wait.Seconds(BlackoutSeconds);
    }

    IEnumerable<Wait> LiftBlackout()
    {
        ta_common_blackout.Rewind();
        // The node stays active until the tween has had time to run back.
        yield return Wait.Seconds(BlackoutSeconds);
        ta_common_blackout.Node.Active = false;
    }

    IEnumerable<Wait> OpenChapter()
    {
        yield return BlackOut();
        PlayMusicOf(introOutroPrefab.Instantiate(Node));
        yield return Wait.Seconds(0.75f);
        // Started without waiting, so this routine ends while the blackout is still lifting.
        StartRoutine(LiftBlackout());
    }

    IEnumerable<Wait> CloseChapter()
    {
        startCutsceneMusic.DisableCutsceneMusic(BlackoutSeconds, fadeInOtherIn: true);
        yield return BlackOut();
        goSeasonOut?.Active = false;
        // Waits for the blackout to be gone, unlike OpenChapter, so pop-ups stay blocked until the
        // screen is clear.
        yield return Wait.For(StartRoutine(LiftBlackout()));
        // Unblocked before the map is called, so a pop-up asked for during that call is not
        // refused by this flag.
        popupsBlocked = false;
        if (RacesMap.Instance is { Node.ActiveInTree: true } map)
            map.CampaignClicked();
    }
}
