/*
 * Drives the tutorial as a small state machine over stage and one timer. While the timer is off,
 * WatchPlayer, or CarExploded in the weapon lessons, waits for the player to do what was asked and
 * starts it. When it runs out, TakeStep either praises, which starts the timer again, or moves to
 * the next stage and sets up its hint. RaceEnded stops the lessons whatever the stage, and
 * EndOfRace later picks the way out by LessonsDone.
 */
namespace Darodo.Racing;

/// <summary>The overlay of the tutorial race: it walks the player through the lessons, one hint at a time.</summary>
public sealed partial class UITutorial : UIMode
{
    /// <summary>
    /// The order is the order of play, since IncreaseStage adds one and LessonsDone compares with
    /// &gt;. The numbers also go out through raceTutorialStep and DoStageStuff.
    /// </summary>
    public enum TutorialStage
    {
        None,
        Begin,
        Driving,
        Nitro,
        FrontWeapon,
        BackWeapon,
        PassFinish,
        Brakes,
    }

    /// <summary>How long a hint stays once it was followed, and then the praise.</summary>
    const float Beat = 3;

    public Template? afterRaceMenu;
    public Template? beforeRaceMenu;
    public float timeToFadePassFinish = 0.75f;

    bool isActive;
    bool timerOn;
    bool showMessage;
    bool raceFinishedD;
    float timer;

    /// <summary>The side that the player steered to first; 0 before that.</summary>
    int firstTurn;
    /// <summary>
    /// The pending fade to black, kept so that RaceEnded can stop it.
    /// </summary>
    Routine? blackout;

    public static event Action<int>? raceTutorialStep;

    public TutorialStage stage { get; private set; }

    /// <summary>Also while the last one is still being praised, when the car may reach the line.</summary>
    bool LessonsDone => stage > TutorialStage.BackWeapon || stage == TutorialStage.BackWeapon && timerOn;
    TutorialManager tutorialManager => field ??= (TutorialManager)Race.modeManager;

    public override void PreStart()
    {
        stage = TutorialStage.Begin;
        isActive = true;
    }

    public bool IsTimeOver() => timerOn && Clock.Now > timer;

    /// <summary>
    /// Turning the timer off hands the new stage to WatchPlayer.
    /// </summary>
    public void IncreaseStage()
    {
        stage++;
        timerOn = false;
    }

    /// <summary>
    /// A second call replaces the deadline; wellDone decides whether TakeStep praises or moves on
    /// when it passes.
    /// </summary>
    public void TurnOnTimer(float sec, bool wellDone)
    {
        timerOn = true;
        timer = Clock.Now + sec;
        showMessage = wellDone;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // A static event, which would keep a disabled overlay listening if OnDisabled did not
        // unsubscribe.
        CarInfo.carExploded += CarExploded;
    }

    protected override void OnStart()
    {
        base.OnStart();
        afterRaceMenu?.Instantiate(new(-3000, -2000, -1000), Quaternion.Identity);
        beforeRaceMenu?.Instantiate(new(-4000, -2000, -1000), Quaternion.Identity);
        HideWhatIsNotTaughtYet();
        RechargeModuleController.Instance?.SetActive(false);
        raceTutorialStep?.Invoke((int)stage);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Checked before isActive, which RaceEnded has already cleared.
        if (raceFinishedD && (finishTime -= Clock.Delta) <= 0)
            PreEnd();
        if (!isActive)
            return;
        if (!timerOn)
            WatchPlayer();
        else if (IsTimeOver())
            TakeStep();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        CarInfo.carExploded -= CarExploded;
    }

    protected override void OnDestroyed()
    {
        // Also covers a player who leaves after the last lesson without finishing the race.
        if (LessonsDone)
            UserSettings.Instance.TutorialPassed = true;
    }

    protected override void RaceEnded()
    {
        // Otherwise the screen could still go black over the ending.
        blackout?.Stop();
        base.RaceEnded();
        tutorialGO.Active = false;
        raceFinishedD = true;
        isActive = false;
        finishTime = 3;
        if (!LessonsDone)
            return;
        raceTutorialStep?.Invoke((int)TutorialStage.PassFinish);
        TutorialEndMenu.Instance?.ShowCongratulations();
    }

    protected override void PreEnd()
    {
        base.PreEnd();
        // Stops the countdown in OnFrame, so PreEnd is not called again from there.
        raceFinishedD = false;
    }

    protected override IEnumerable<Wait> EndOfRace(float secs)
    {
        yield return Wait.Seconds(secs);
        if (LessonsDone)
            TutorialEndMenu.Instance?.HideCongratulations();
        else
            TutorialEndMenu.Instance?.Pause();
    }

    void WatchPlayer()
    {
        switch (stage)
        {
            case TutorialStage.Begin:
                TurnOnTimer(1.5f, wellDone: false);
                break;
            case TutorialStage.Driving when tutorialManager.PlayerUsedSteer(out int side):
                // Steering left, left, right passes on the third: the first side is stored, the
                // same side again changes nothing, and the opposite one starts the timer.
                if (firstTurn == 0)
                    firstTurn = side;
                else if (side != firstTurn)
                    TurnOnTimer(Beat, wellDone: true);
                break;
            case TutorialStage.Nitro when tutorialManager.PlayerUsedNitro():
                SwipeUp_l.Active = false;
                TurnOnTimer(Beat, wellDone: true);
                break;
            case TutorialStage.PassFinish:
                // Brings the picture back after the blackout that Praise started.
                StartRoutine(FadeBlackWallCoroutine(1, 0, timeToFadePassFinish, Beat, turnOn: false));
                TurnOnTimer(timeToFadePassFinish + Beat, wellDone: false);
                RechargeModuleController.Instance?.SetActive(true);
                break;
            case TutorialStage.Brakes:
                isActive = false;
                break;
        }
    }

    void TakeStep()
    {
        DeactivateUIStageStuff(stage);
        WellDoneOn(showMessage);
        // Nitro used at 10 s, for example, brings the praise at 13 s and the next lesson at 16 s.
        if (showMessage)
        {
            Praise();
            return;
        }
        // RaceEnded reports the PassFinish step.
        if (stage != TutorialStage.PassFinish)
            raceTutorialStep?.Invoke((int)stage);
        IncreaseStage();
        ActivateUIStageStuff(stage);
        tutorialManager.DoStageStuff((int)stage);
    }

    void Praise()
    {
        bool regrids = stage == TutorialStage.BackWeapon;
        // The blackout waits 3 s and then fades for 0.75 s, so with a timer of 3.75 s the step to
        // PassFinish falls when the screen has gone black.
        TurnOnTimer(Beat + (regrids ? timeToFadePassFinish : 0), wellDone: false);
        if (!regrids)
            return;
        Race.MainCamera.Look(ahead: true);
        blackout = StartRoutine(FadeBlackWallCoroutine(0, 1, timeToFadePassFinish, Beat, turnOn: true));
    }

    void CarExploded(CarInfo car)
    {
        // An explosion while the timer runs is ignored, or a second wreck would put off the step.
        if (
            car == Player
            || !isActive
            || timerOn
            || stage is not (TutorialStage.FrontWeapon or TutorialStage.BackWeapon)
        )
            return;
        TurnOnTimer(Beat, wellDone: true);
        SwipeUp_r.Active = SwipeDown_r.Active = false;
        CamSmoothFollow.instance?.FixCamLook(car.Node, 20, 2);
        if (stage == TutorialStage.BackWeapon)
            tutorialManager.StopPlayer();
    }

    IEnumerable<Wait> FadeBlackWallCoroutine(
        float from,
        float to,
        float timeToFade,
        float timeToWait,
        bool turnOn
    )
    {
        if (turnOn)
            yield return Wait.Seconds(timeToWait);
        Hud.sBlackWall.Active = true;
        FadeBlackWall(from, to, timeToFadePassFinish);
        yield return Wait.Seconds(timeToFade);
        // The wall stays on after a fade to black and goes off after a fade from it.
        Hud.sBlackWall.Active = turnOn;
    }
}
