/*
 * Pause freezes the game clock, dims and hides the HUD, and shows the pause panel; Resume undoes
 * this and puts back the scale saved in previousTimeScale. Quit, SkipTutorial and outside callers
 * leave through BeginLeaving, which sets buttonPressed; after that Resume and a second attempt to
 * leave do nothing, and Pause no longer opens the menu. Panel changes use the fades of RaceMenu,
 * which call DisablePauseBlockScreen when they end.
 */
namespace Darodo.Racing;

/// <summary>The race's pause menu. Everything in it runs on real time, since it stops the game's.</summary>
public sealed class PauseMenu : RaceMenu
{
    public delegate void PauseMenuDelegate();

    const float LeaveSeconds = 1;

    public Node localCamera = null!;
    public Node blockScreenPanel = null!;
    public Node blockPausePanel = null!;
    public Node accelCtrl = null!;
    public float fadingTime = 0.25f;

    public float previousTimeScale = 1;
    public GUIPause? guiPause;

    Panel? pausePanel;
    Panel? controlPanel;

    /// <summary>The race is being left, and nothing may stop that.</summary>
    bool buttonPressed;

    public static event PauseMenuDelegate? quitEvent;
    public static event PauseMenuDelegate? skipEvent;

    /// <summary>Raised each time the menu opens; the component itself is enabled for the whole race.</summary>
    public static event Action? screenActivated;

    public static PauseMenu? Instance { get; private set; }

    public bool IsActive() => isActive;

    public void Pause()
    {
        localCamera.Active = true;
        // A second Pause would save the stopped scale of 0 as previousTimeScale, and Resume could
        // then not restart time.
        if (buttonPressed || isActive)
            return;
        isActive = blockScreenPanel.Active = GlobalClass.Instance.isPause = true;
        previousTimeScale = Clock.Scale;
        Clock.Scale = 0;
        var hud = guicontrollers.Instance!;
        // OnStart sets the wall's tween to deactivate at zero, where Resume takes it, so the wall
        // is activated again before it fades.
        hud.sBlackWall.Active = true;
        hud.FadeForward(0, 0.5f, 0.5f);
        hud.SetVisibleHiddenObjects(false, false);
        hud.ShowMessages(false);
        if (pausePanel is not null)
            FadeIn(pausePanel, 0);
        PauseSounds(true);
        screenActivated?.Invoke();
    }

    public void Resume()
    {
        if (buttonPressed || !isActive)
            return;
        isActive = blockScreenPanel.Active = localCamera.Active = GlobalClass.Instance.isPause = false;
        Clock.Scale = previousTimeScale;
        guiPause?.isPaused = false;
        var hud = guicontrollers.Instance!;
        hud.SetVisibleHiddenObjects(true, false);
        hud.ShowMessages(true);
        hud.FadeTo(0, 0.5f);
        ClosePanels();
        PauseSounds(false);
    }

    public void SwitchToPanel(Panel panel)
    {
        // Stays active until the fade ends in DisablePauseBlockScreen. Both fades run on one
        // timer, so the panels cross over within fadingTime seconds.
        blockPausePanel.Active = true;
        FadeOut(currentPanel, fadingTime);
        FadeIn(panel, fadingTime);
    }

    public override void DisablePauseBlockScreen()
    {
        base.DisablePauseBlockScreen();
        blockPausePanel.Active = false;
    }

    public void ActivateControls() => Swap(pausePanel, controlPanel);

    public void HideControls() => Swap(controlPanel, pausePanel);

    public void Quit()
    {
        if (!BeginLeaving())
            return;
        quitEvent?.Invoke();
        if (SeasonController.raceEventSelected?.eventType == RaceEventType.Seasons)
            SeasonController.raceLost = true;
        StartRoutine(GoToMenu());
    }

    public void SkipTutorial()
    {
        if (!BeginLeaving())
            return;
        UserSettings.Instance.TutorialPassed = true;
        skipEvent?.Invoke();
        StartRoutine(GoToMenu());
    }

    /// <summary>Closes the panels for good and lets time run again. False when the race is being left already.</summary>
    public bool BeginLeaving()
    {
        // buttonPressed is not reset, so just one caller gets true and goes on to leave.
        if (buttonPressed)
            return false;
        buttonPressed = true;
        SceneManager.Instance?.modeManager.RaceQuit(); // or a car close to the line could still finish
        // The clock still stands at 0 when the race is left from the open menu.
        Clock.Scale = previousTimeScale;
        ClosePanels();
        return true;
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnStart()
    {
        guicontrollers.Instance?.blackwallTween.DeactivatesAtZero = true;
        accelCtrl.Active = true;
        pausePanel = HiddenPanel("PausePanel");
        controlPanel = HiddenPanel("ControlsPanel");
        HiddenPanel("QuitPanel");
        HiddenPanel("RestartPanel");
    }

    protected override void OnDestroyed()
    {
        // Leaving from a paused game skips PauseSounds(false), and the listener's static flag
        // would outlast this menu.
        SoundListener.Paused = false;
        if (Instance == this)
            Instance = null;
        TqDebug.Log("PauseMenu detroyed");
    }

    static void PauseSounds(bool paused)
    {
        // Reading the setting on resume applies whatever volume was chosen while paused.
        float volume = paused ? 0 : UserSettings.Instance.SoundVolume;
        SoundListener.Paused = paused;
        GearSoundParameters.Pause(paused);
        MusicPlayer.instance?.Pause(paused);
        KCSoundController.UpdateVolume(volume);
        AudioFactory.Instance.UpdateVolume(volume);
    }

    static IEnumerable<Wait> GoToMenu()
    {
        guicontrollers.Instance?.FadeTo(1, LeaveSeconds);
        // The extra 0.1 lets the fade of 1 second finish before the scene is left.
        yield return Wait.Seconds(LeaveSeconds + 0.1f);
        SceneManager.Instance?.GoToMainMenu();
    }

    /// <summary>
    /// Gives null when no panel below has that name, which Pause and Swap allow for.
    /// </summary>
    Panel? HiddenPanel(string name)
    {
        Panel? panel = Node.GetAllBelow<Panel>(includeInactive: true).Find(panel => panel.Node.Name == name);
        panel?.Node.Active = false;
        return panel;
    }

    /// <summary>
    /// The outgoing panel is only checked for null here; a FadeIn with time 0 ends at once and
    /// closes currentPanel.
    /// </summary>
    void Swap(Panel? from, Panel? to)
    {
        if (from is not null && to is not null)
            FadeIn(to, 0);
    }
}
