namespace Darodo.Racing;

/// <summary>A menu over the race that shows one panel at a time. It fades them on real time, since the game's may stand.</summary>
public abstract class RaceMenu : Component
{
    public bool isActive;

    protected Panel? currentPanel;

    Panel? nextPanel;
    float timeUntilfade;
    float timeToFade;
    bool fadingIn;
    bool fadingOut;

    /// <summary>The panel takes the current one's place when the time is over; with a time of 0, at once.</summary>
    public void FadeIn(Panel panel, float time)
    {
        nextPanel = panel;
        fadingIn = true;
        panel.Node.Active = true;
        SetFadingParameters(time);
    }

    public void FadeOut(Panel? panel, float time)
    {
        currentPanel = panel;
        fadingOut = true;
        SetFadingParameters(time);
    }

    public void SetFadingParameters(float time)
    {
        timeUntilfade = Clock.RealNow + time;
        timeToFade = time;
        Fade();
    }

    /// <summary>Ends the fade: only the panel that was coming in stays.</summary>
    public virtual void DisablePauseBlockScreen()
    {
        if (currentPanel != nextPanel)
            currentPanel?.Node.Active = false;
        currentPanel = nextPanel;
        nextPanel = null;
        fadingIn = false;
        fadingOut = false;
    }

    /// <summary>Closes whatever is shown, also in the middle of a fade.</summary>
    protected void ClosePanels()
    {
        nextPanel?.Node.Active = false;
        nextPanel = null;
        DisablePauseBlockScreen();
    }

    protected override void OnFrame()
    {
        if (fadingIn || fadingOut)
            Fade();
    }

    void Fade()
    {
        float left = timeToFade > 0 ? Maths.Saturate((timeUntilfade - Clock.RealNow) / timeToFade) : 0;
        if (fadingOut)
            currentPanel?.Alpha = left;
        if (fadingIn)
            nextPanel?.Alpha = 1 - left;
        if (left == 0)
            DisablePauseBlockScreen();
    }
}
