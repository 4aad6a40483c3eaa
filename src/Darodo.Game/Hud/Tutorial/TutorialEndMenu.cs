/*
 * Ends the tutorial race through one of two panels, opened by ShowCongratulations or Pause. Each
 * way out first asks TakeChoice, which hides both panels and lets one choice through, then starts
 * a routine that fades picture and sound before it changes the scene. HideCongratulations and Skip
 * lead to the main menu, Retry to the tutorial level again.
 */
namespace Darodo.Game;

/// <summary>The end of the tutorial race: congratulations and on to the menu, or the choice between skipping and trying again.</summary>
public sealed class TutorialEndMenu : Component
{
    const float LeaveSeconds = 1;

    public Panel congPanel = null!;
    public Panel finishPanel = null!;

    bool buttonPressed;

    public static event Action? simulationFailed;
    public static event Action? loadMainMenu;

    public static TutorialEndMenu? Instance { get; private set; }

    public void ShowCongratulations()
    {
        // Passing is recorded as soon as the panel opens, so HideCongratulations need not set it.
        congPanel.Node.Active = UserSettings.Instance.TutorialPassed = true;
        GearSoundParameters.Pause(true);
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
        finishPanel.Node.Active = true;
        guicontrollers.Instance!.FadeTo(0.6f, 0);
        GearSoundParameters.Pause(true);
    }

    public void Skip()
    {
        if (!TakeChoice())
            return;
        // The failure screen has not recorded a pass, so skipping does it here; Retry leaves it
        // unset.
        UserSettings.Instance.TutorialPassed = true;
        StartRoutine(SkipAfter(LeaveSeconds));
    }

    public void Retry()
    {
        if (TakeChoice())
            StartRoutine(ReloadAfter(LeaveSeconds));
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnStart() => HidePanels();

    protected override void OnDestroyed() => Instance = null;

    static IEnumerable<Wait> SkipAfter(float sec)
    {
        // Listeners hear this before the fade, while the race scene is still loaded.
        loadMainMenu?.Invoke();
        yield return FadeOut(sec);
        SceneManager.Instance.GoToMainMenu();
    }

    static IEnumerable<Wait> ReloadAfter(float sec)
    {
        yield return FadeOut(sec);
        LoadingManager.LoadThroughLoader(LoadingManager.TutorialLevel);
    }

    static Wait FadeOut(float seconds)
    {
        MusicPlayer.instance?.ChangeVolume(0.5f, 0);
        KCSoundController.ChangeVolume(0.5f, 0);
        guicontrollers.Instance!.FadeTo(1, seconds);
        // The extra 0.1 seconds lets the fade end before the scene changes: a fade of 1 second
        // waits 1.1.
        return Wait.Seconds(seconds + 0.1f);
    }

    /// <summary>Only the first way out that is chosen counts.</summary>
    bool TakeChoice()
    {
        // Nothing in this class clears buttonPressed, so further clicks during the fade do
        // nothing.
        if (buttonPressed)
            return false;
        HidePanels();
        return buttonPressed = true;
    }

    void HidePanels() => congPanel.Node.Active = finishPanel.Node.Active = false;
}
