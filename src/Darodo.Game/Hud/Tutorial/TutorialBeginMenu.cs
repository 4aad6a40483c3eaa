/*
 * Pause shows the begin panel, pauses the gear sounds and starts a fade. From then on OnFrame
 * waits for a held key or a touch and calls Resume, which hides the panel, fades to 0 and calls
 * ChangeSequence on the start camera. Both go through SetShown, which keeps isActive and the panel
 * in step, so OnFrame resumes once for each pause.
 */
namespace Darodo.Game;

/// <summary>Holds the tutorial race at the end of the fly-past until any key, button or touch.</summary>
public sealed class TutorialBeginMenu : Component
{
    public Node controlsPanel = null!;
    public Node noControlsPanel = null!;
    public Label touchMessage = null!;
    public Panel beginPanel = null!;
    public bool isActive;

    public static TutorialBeginMenu? Instance { get; private set; }

    public void Pause()
    {
        SetShown(true);
        guicontrollers.Instance!.sBlackWall.Active = true;
        guicontrollers.Instance.FadeForward(0, 0.5f, 0.5f);
    }

    public void Resume()
    {
        SetShown(false);
        guicontrollers.Instance!.FadeTo(0, 0.5f);
        SceneManager.Instance.MainCamera.Node.Require<StartCamera>().ChangeSequence();
    }

    protected override void OnCreated()
    {
        Instance = this;
        // Exactly one of the two panels shows; a setting of 1 picks controlsPanel.
        controlsPanel.Active = UserSettings.Instance.TutorialAlternativeControls == 1;
        noControlsPanel.Active = !controlsPanel.Active;
    }

    protected override void OnStart()
    {
        guicontrollers.Instance?.blackwallTween.DeactivatesAtZero = true;
        // Follows isActive instead of hiding outright, so a Pause that came before the start is
        // kept.
        beginPanel.Node.Active = isActive;
    }

    protected override void OnFrame()
    {
        if (isActive && (Keyboard.AnyHeld || Handheld.Touches.Count > 0))
            Resume();
    }

    protected override void OnDestroyed() => Instance = null;

    void SetShown(bool shown)
    {
        isActive = beginPanel.Node.Active = shown;
        GearSoundParameters.Pause(shown);
    }
}
