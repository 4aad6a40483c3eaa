/*
 * Stops the tutorial's opening behind a half-dark screen and lets any input send it on. Pause sets
 * the inherited isActive and shows the panel. OnFrame then waits for input and calls Resume, which
 * takes back the fade and the sound pause and tells the start camera to change sequence.
 */
namespace Darodo.Racing;

/// <summary>Holds the tutorial race at the end of the fly-past until any key, button or touch.</summary>
public sealed class TutorialBeginMenu : RaceMenu
{
    public Node controlsPanel = null!;
    public Node noControlsPanel = null!;
    public Label touchMessage = null!;
    public Panel beginPanel = null!;

    public static TutorialBeginMenu? Instance { get; private set; }

    public void Pause()
    {
        isActive = guicontrollers.Instance!.sBlackWall.Active = true;
        FadeIn(beginPanel, 0);
        FadeForward(0, 0.5f, 0.5f);
        GearSoundParameters.Pause(true);
    }

    public void Resume()
    {
        isActive = false;
        FadeOut(beginPanel, 0);
        FadeBackward(0.5f);
        GearSoundParameters.Pause(false);
        SceneManager.Instance!.MainCamera.Node.Require<StartCamera>().ChangeSequence();
    }

    public void FadeForward(float from, float to, float duration) =>
        guicontrollers.Instance!.FadeForward(from, to, duration);

    public void FadeBackward(float duration) => guicontrollers.Instance!.FadeTo(0, duration);

    protected override void OnCreated()
    {
        Instance = this;
        controlsPanel.Active = UserSettings.Instance.TutorialAlternativeControls == 1;
        noControlsPanel.Active = !controlsPanel.Active;
    }

    protected override void OnStart()
    {
        // Lets the black wall switch itself off when Resume's fade reaches zero.
        guicontrollers.Instance?.blackwallTween.DeactivatesAtZero = true;
        // Pause may already have run, and its panel must then stay open.
        beginPanel.Node.Active = isActive;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Resume clears isActive, so a key still held in the next frame does not resume twice.
        if (isActive && (Keyboard.AnyHeld || Handheld.Touches.Count > 0))
            Resume();
    }

    protected override void OnDestroyed() => Instance = null;
}
