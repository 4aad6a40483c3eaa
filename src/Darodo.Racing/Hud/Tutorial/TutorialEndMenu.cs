/*
 * Closes the tutorial race through one of two screens. UITutorial calls ShowCongratulations and
 * later HideCongratulations when the lessons are done, and Pause when they are not; Skip and Retry
 * are the ways out of the failure screen. HideCongratulations, Skip and Retry pass through
 * TakeChoice, which lets the first one win, and start a routine that fades to black before it
 * leaves the scene.
 */
namespace Darodo.Racing;

/// <summary>The end of the tutorial race: congratulations and on to the menu, or the choice between skipping and trying again.</summary>
public sealed class TutorialEndMenu : RaceMenu
{
    public delegate void TutorialRaceEnd();

    const float LeaveSeconds = 1;

    public Panel congPanel = null!;
    public Panel finishPanel = null!;

    bool buttonPressed;

    public static event TutorialRaceEnd? simulationFailed;
    public static event TutorialRaceEnd? loadMainMenu;

    public static TutorialEndMenu? Instance { get; private set; }

    public void ShowCongratulations()
    {
        Open(congPanel);
        UserSettings.Instance.TutorialPassed = true;
    }

    public void HideCongratulations()
    {
        if (TakeChoice())
            StartRoutine(SkipAfter(LeaveSeconds));
    }

    /// <summary>Opens the failure screen.</summary>
    public void Pause()
    {
        simulationFailed?.Invoke();
        Open(finishPanel);
        guicontrollers.Instance!.FadeTo(0.6f, 0);
    }

    public void Skip()
    {
        if (!TakeChoice())
            return;
        // Skipping counts as passing, just as finishing the lessons does.
        UserSettings.Instance.TutorialPassed = true;
        StartRoutine(SkipAfter(LeaveSeconds));
    }

    public void Retry()
    {
        if (TakeChoice())
            StartRoutine(ReloadAfter(LeaveSeconds));
    }

    public void FadeForward(float duration) => guicontrollers.Instance!.FadeTo(1, duration);

    protected override void OnCreated() => Instance = this;

    protected override void OnStart() => congPanel.Node.Active = finishPanel.Node.Active = false;

    protected override void OnDestroyed() => Instance = null;

    IEnumerable<Wait> SkipAfter(float sec)
    {
        // Raised before the fade, so listeners hear of the exit about 1.1 s before the menu is
        // loaded.
        loadMainMenu?.Invoke();
        yield return FadeToBlack(sec);
        SceneManager.Instance!.GoToMainMenu();
    }

    IEnumerable<Wait> ReloadAfter(float sec)
    {
        yield return FadeToBlack(sec);
        LoadingManager.LoadThroughLoader(LoadingManager.TutorialLevel);
    }

    Wait FadeToBlack(float seconds)
    {
        MusicPlayer.instance?.ChangeVolume(0.5f, 0);
        KCSoundController.ChangeVolume(0.5f, 0);
        FadeForward(seconds);
        // The extra tenth lets the fade finish first: 1 s of fade gives a wait of 1.1 s.
        return Wait.Seconds(seconds + 0.1f);
    }

    /// <summary>Only the first way out that is chosen counts.</summary>
    bool TakeChoice()
    {
        // Never cleared, so a second click during the fade cannot start another routine.
        if (buttonPressed)
            return false;
        isActive = false;
        ClosePanels();
        return buttonPressed = true;
    }

    void Open(Panel panel)
    {
        isActive = true;
        FadeIn(panel, 0);
        GearSoundParameters.Pause(true);
    }
}
