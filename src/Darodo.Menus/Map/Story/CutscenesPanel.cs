/*
 * Plays an event's frames as a chain of short routines. Begin resets the counters, and
 * ShowNextCutscene asks the story for the frame at the current count, then starts the first frame,
 * a following frame or the close. Pictures are swapped while the black wall covers the screen, and
 * the click zone opens only at the end of a frame's chain. A click starts the next round. The
 * count moves on in ShowFrame, which also has the next picture made ahead of time.
 */
namespace Darodo.Menus;

/// <summary>Presents the story. Here, the cut-scenes: pictures with a text each, which a click moves on.</summary>
public sealed partial class CutscenesPanel : Component
{
    /// <summary>A picture is the template "Cutscenes/SET_NUMBER"; the set is "Intro", "Outro" or a base car.</summary>
    public const string PictureFolder = "Cutscenes/";
    const float Unseen = 0.003f; // drawn, but too faint for any colour to change
    /// <summary>
    /// A frame with this text id shows its picture without words.
    /// </summary>
    const string NoText = "none";
    /// <summary>
    /// A count put beyond the frames, which makes the next lookup end the cut-scene. It has no link
    /// with the 999 under which the outro is reported.
    /// </summary>
    const int PastTheEnd = 999;

    public Node cutscene = null!;
    public StartCutsceneMusic startCutsceneMusic = null!;
    public Widget blackWallBehind = null!;

    /// <summary>Holds the picture.</summary>
    public Widget sceneSprite = null!;
    public Node topBlack = null!;
    public Node bottomBlack = null!;

    /// <summary>Covers the screen when played forward.</summary>
    public ColorTween tc_blackWall = null!;
    public AlphaTween ta_textArrow = null!;
    public AlphaTween ta_skip = null!;
    public Label cutText = null!;
    public Node cutTextBack = null!;
    public HitBox csClickZone = null!;
    public Node hologram = null!;
    public TweenSize hologramSpriteScale = null!;
    public ScaleTween hologramScale = null!;
    public PositionTween hologramPos = null!;
    public ScaleTween sceneSpriteScale = null!;

    SoundSource? storyMusic;
    Node? picture;
    (string Path, Node Picture)? upcoming;

    /// <summary>A cut-scene before a race leaves the screen black instead.</summary>
    bool hideWhenDone;
    /// <summary>
    /// Scene index of the last frame shown; -1 makes the first frame load its picture.
    /// </summary>
    int prevSceneIndex = -1;
    /// <summary>
    /// The id used in reports. It differs from presentEventId for the intro and the outro.
    /// </summary>
    int showindCutSceneEventID = -1;
    int showindCutSceneID = -1;
    int presentEventId = -1;
    /// <summary>
    /// Frames shown so far, and so the index of the next one to ask for.
    /// </summary>
    int sameEventCutsceneCount;

    public static event Action? cutsceneShown;
    public static event Action? tutCutSceneShown;
    public static event Action<string>? nextCusceneBlackIn;
    public static event Action<string>? nextCusceneBlackOut;
    public static event Action<string>? nextCusceneSkip;

    static Cutscenes Story => Cutscenes.Instance;

    float WallSeconds => tc_blackWall.Duration;

    string AnalyticsWord => $"cutscene_{showindCutSceneEventID}_{showindCutSceneID}";

    /// <summary>
    /// A story frame goes by the normal version of its character's car, so variants share one set.
    /// Scene 2 of the intro gives "Cutscenes/Intro_2".
    /// </summary>
    public static string PictureOf(Cutscenes.Cutscene frame)
    {
        string set = frame.eventId switch
        {
            Cutscenes.IntroEvent => "Intro",
            Cutscenes.OutroEvent => "Outro",
            _ => EnumHandler.GetNormalCarByCarID(frame.character).ToString(),
        };
        return $"{PictureFolder}{set}_{frame.sceneindex}";
    }

    /// <summary>Whether it plays: it does once.</summary>
    public bool ShowIntro()
    {
        if (!MapWords.FirstTime(Cutscenes.IntroSeenKey))
            return false;
        tutCutSceneShown?.Invoke();
        Begin(Cutscenes.IntroEvent, reportedAs: 0, delay: 0);
        return true;
    }

    public void ShowOutro()
    {
        if (MapWords.FirstTime(Cutscenes.OutroSeenKey))
            Begin(Cutscenes.OutroEvent, reportedAs: 999, delay: 1);
    }

    /// <summary>Whether the race has to wait for <see cref="cutsceneShown"/>.</summary>
    public bool ShowStoryCutscene(int eventId)
    {
        // Three conditions must hold: the selected race is not completed, no frames are marked as
        // seen, and the story has a first frame for this event.
        bool due =
            !SeasonController.Instance.EventAlreadyCompleted(SeasonController.raceEventSelected)
            && LocalSettings.Int(Cutscenes.FramesSeenKey) == 0
            && Story.IsCutsceneExpected(eventId, 0).haveToShow;
        if (due)
            Begin(eventId, reportedAs: eventId, delay: 1);
        return due;
    }

    public void ShowCutsceneOnClick()
    {
        // Closed at once, so a second click cannot move on before AwaitClick opens the zone again.
        csClickZone.Enabled = cutTextBack.Active = false;
        HideHints();
        ShowNextCutscene(delay: 0);
    }

    public void SkipCustscene()
    {
        sameEventCutsceneCount = PastTheEnd;
        ShowCutsceneOnClick();
        nextCusceneSkip?.Invoke(AnalyticsWord);
    }

    void Begin(int eventId, int reportedAs, float delay)
    {
        presentEventId = eventId;
        showindCutSceneEventID = reportedAs;
        sameEventCutsceneCount = 0;
        prevSceneIndex = -1;
        // A negative id stands alone: the wall opens again at the end. From zero up, a race
        // follows and the screen stays covered.
        hideWhenDone = eventId < 0;
        blackWallBehind.Alpha = hideWhenDone ? 1 : 0;
        cutTextBack.Active = false;
        cutscene.Active = true;
        // A chapter screen may have left its own source in place.
        UseMusic(storyMusic);
        ShowNextCutscene(delay);
    }

    void ShowNextCutscene(float delay)
    {
        var next = Story.IsCutsceneExpected(presentEventId, sameEventCutsceneCount);
        // Stored before the event is raised, because AnalyticsWord is built from it.
        showindCutSceneID = next.cutsceneId;
        nextCusceneBlackIn?.Invoke(AnalyticsWord);
        if (!next.haveToShow)
        {
            StartRoutine(Close());
            // Marked as soon as the end is reached, without waiting for the closing routine.
            MarkShown();
            return;
        }
        var frame = Story.GetCutScene(next.cutsceneId);
        // Only the first frame has the hologram's entrance and the zoom before it.
        StartRoutine(sameEventCutsceneCount == 0 ? FirstFrame(frame, delay) : FollowingFrame(frame));
    }

    void MarkShown()
    {
        // The intro is left out, having its own key, which ShowIntro checks.
        if (presentEventId != Cutscenes.IntroEvent)
            LocalSettings.Set(Cutscenes.FramesSeenKey, 1);
    }

    IEnumerable<Wait> FirstFrame(Cutscenes.Cutscene frame, float delay)
    {
        yield return Wait.Seconds(delay);
        yield return MoveWall(cover: true);
        nextCusceneBlackOut?.Invoke(AnalyticsWord);
        // Changed while the wall covers the screen, so the switch of background is not seen.
        blackWallBehind.Alpha = 1;
        MusicPlayer.instance?.ChangeVolume(1, 0);
        yield return MoveWall(cover: false);
        hologram.Active = true;
        hologramSpriteScale.Restart();
        startCutsceneMusic.EnableNoise();
        yield return Wait.Seconds(hologramSpriteScale.Duration);
        // The first picture appears inside the small hologram, and is zoomed to full height a
        // second later.
        ShowFrame(frame);
        yield return Wait.Seconds(1);
        ZoomIn();
        yield return Wait.Seconds(hologramScale.Duration);
        startCutsceneMusic.EnableCutsceneMusic(WallSeconds);
        StartRoutine(ShowNextCutsceneBlackOut());
    }

    IEnumerable<Wait> FollowingFrame(Cutscenes.Cutscene frame)
    {
        // Compared before ShowFrame overwrites the index. Frames with scenes 3, 3, 4 change only
        // the text at the second and cover the screen at the third.
        bool samePicture = frame.sceneindex == prevSceneIndex;
        if (!samePicture)
            yield return MoveWall(cover: true);
        // With a new picture the wall has closed by now, and ShowNextCutsceneBlackOut opens it
        // again.
        ShowFrame(frame);
        StartRoutine(samePicture ? AwaitClick() : ShowNextCutsceneBlackOut());
    }

    IEnumerable<Wait> ShowNextCutsceneBlackOut()
    {
        nextCusceneBlackOut?.Invoke(AnalyticsWord);
        sceneSpriteScale.Restart();
        yield return MoveWall(cover: false);
        StartRoutine(AwaitClick());
    }

    IEnumerable<Wait> AwaitClick()
    {
        // A frame without text gets no backing panel.
        cutTextBack.Active = cutText.Text.Length > 0;
        // Clicks and hints are held back for half a second after the frame is in view.
        yield return Wait.Seconds(0.5f);
        csClickZone.Enabled = ta_textArrow.Node.Active = ta_skip.Node.Active = true;
        ta_textArrow.Restart();
        ta_skip.Restart();
    }

    IEnumerable<Wait> Close()
    {
        yield return MoveWall(cover: true);
        nextCusceneBlackOut?.Invoke(AnalyticsWord);
        blackWallBehind.Alpha = 0;
        // The zoom is undone behind the wall, ready for the next cut-scene's small hologram.
        hologramScale.ResetToStart();
        hologramPos.ResetToStart();
        sceneSpriteScale.ResetToStart();
        sceneSpriteScale.Enabled = hologram.Active = false;
        ShowPicture(false);
        // Raised while the screen is still covered, so listeners can change what lies behind the
        // wall.
        cutsceneShown?.Invoke();
        startCutsceneMusic.DisableCutsceneMusic(WallSeconds, fadeInOtherIn: hideWhenDone);
        // Before a race the routine ends here, with the cutscene node active and the wall closed.
        if (!hideWhenDone)
            yield break;
        yield return MoveWall(cover: false);
        cutscene.Active = false;
    }

    Wait MoveWall(bool cover)
    {
        tc_blackWall.Play(cover);
        return Wait.Seconds(WallSeconds);
    }

    void ZoomIn()
    {
        // Scales the picture to the design height: at 720, a picture 240 high gets 3. The cast
        // makes this a floating-point division.
        float scale = (float)WidgetRoot.DesignHeight / sceneSprite.Height;
        hologramScale.To = new(scale, scale, 1);
        // The picture's offset grows with the scale, so the hologram moves by the scaled offset
        // the other way. With scale 3, an offset of (10, 20) needs (-30, -60).
        hologramPos.To = -sceneSprite.Node.LocalPosition * scale;
        hologramScale.Restart();
        hologramPos.Restart();
    }

    void HideHints() => ta_textArrow.Node.Active = ta_skip.Node.Active = false;

    void ShowPicture(bool shown) => sceneSprite.Node.Active = topBlack.Active = bottomBlack.Active = shown;

    void ShowFrame(Cutscenes.Cutscene frame)
    {
        ShowPicture(true);
        cutText.Text = frame.textID == NoText ? "" : Strings.Instance.GetCutsceneText(frame.textID);
        if (frame.sceneindex != prevSceneIndex)
            ChangePicture(PictureOf(frame));
        // The index and the count must be up to date before PrepareNextPicture, which looks up the
        // following frame with both.
        prevSceneIndex = frame.sceneindex;
        sameEventCutsceneCount++;
        PrepareNextPicture();
    }

    /// <summary>Has the next picture made while the player looks at this one: some take seconds.</summary>
    void PrepareNextPicture()
    {
        var next = Story.IsCutsceneExpected(presentEventId, sameEventCutsceneCount);
        if (!next.haveToShow)
            return;
        var frame = Story.GetCutScene(next.cutsceneId);
        string path = PictureOf(frame);
        // Nothing is made if the next frame keeps this picture or the template gives no node.
        if (
            frame.sceneindex == prevSceneIndex
            || Assets.Instantiate(path, sceneSprite.Node) is not { } prepared
        )
            return;
        prepared.Require<Widget>().Alpha = Unseen;
        upcoming = (path, prepared);
    }

    // A cut-scene that lacks a picture goes on with the last one, and is not offered again.
    void ChangePicture(string path)
    {
        // Checked before the old picture is destroyed, so that it can stay on screen.
        if (!Assets.Has<Template>(path))
        {
            MarkShown();
            return;
        }
        picture?.Destroy();
        // The prepared picture is taken only if its path matches. After a skip it may belong to
        // another cut-scene, and is then destroyed below.
        picture = upcoming?.Path == path ? upcoming.Value.Picture : Assets.Instantiate(path, sceneSprite.Node);
        picture?.Require<Widget>().Alpha = 1;
        if (upcoming is { } unused && unused.Picture != picture)
            unused.Picture.Destroy();
        upcoming = null;
    }

    void UseMusic(SoundSource? source) => startCutsceneMusic.cutscAudioSource = source;
}
