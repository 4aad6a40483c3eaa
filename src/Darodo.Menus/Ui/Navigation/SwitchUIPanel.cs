namespace Darodo.Menus;

/// <summary>A button that hides one screen and shows another. A side left unset is taken from the <see cref="Helper"/>.</summary>
public sealed class SwitchUIPanel : Component
{
    public delegate void PanelChanged();

    public bool deactivate = true;
    public Node? deactivateUI;
    public bool activate = true;
    public Node? activateUI;

    /// <summary>The screen shown becomes the one that back buttons without a target return to.</summary>
    public bool primaryPanel = true;
    public bool useFadeEffect = true;
    public Node? fadeScreen;
    public float timeToFade = 0.25f;
    public Node[] deactivatePopUp = [];
    public Node[] activatePopUp = [];

    PanelFadeScreen? fadeScreenScript;
    Node? currPanel;
    Node? nextPanel;

    public static event PanelChanged? panelActivated;

    /// <summary>Raised behind the fade, just before the switch; never without a fade.</summary>
    public event PanelChanged? panelChanged;

    /// <param name="bwAlphaValue">How dark the next fade begins.</param>
    public void Init(float bwAlphaValue)
    {
        if (!useFadeEffect)
            return;
        SetFadeScreen(fadeScreen);
        fadeScreenScript?.BeginAt(bwAlphaValue);
    }

    public void SetFadeScreen(Node? tFadeScreen)
    {
        fadeScreen = tFadeScreen.IfAlive() ?? Find.Named(PanelFadeScreen.SharedName);
        fadeScreenScript = fadeScreen?.Get<PanelFadeScreen>();
        fadeScreenScript?.twColor.Duration = timeToFade;
    }

    public void PelkinSwitch()
    {
        TqDebug.Log($"ENTERED SWITCHPANEL: {Enabled}");
        if (!Enabled || IsStrayPress)
            return;
        if (deactivate || activate)
        {
            SwitchAnyway();
            return;
        }
        DeactivatePopups();
        ActivatePopups();
    }

    public void SwitchAnyway()
    {
        if (useFadeEffect)
            SwitchWithFade();
        else
            Switch();
    }

    public void SwitchWithFade()
    {
        if (!fadeScreenScript.IsAlive())
            SetFadeScreen(fadeScreen);
        // On the fade object: were this button hidden meanwhile, the routine would die and leave the menu locked.
        if (fadeScreenScript is { } fade)
            fade.StartRoutine(FadeInSwitch(fade));
        else
            Switch();
    }

    public void Switch()
    {
        if (deactivate)
            Deactivate();
        if (activate)
            Activate();
    }

    public void Deactivate()
    {
        currPanel = deactivateUI ?? Helper.Instance?.currentPanel ?? currPanel;
        currPanel?.Active = false;
        DeactivatePopups();
    }

    public void Activate()
    {
        var helper = Helper.Instance;
        nextPanel = activateUI ?? helper?.parentPanel ?? nextPanel;
        nextPanel?.Active = true;
        helper?.currentPanel = nextPanel;
        if (primaryPanel)
            helper?.parentPanel = nextPanel;
        panelActivated?.Invoke();
    }

    public void DeactivatePopups() => Array.ForEach(deactivatePopUp, popup => popup.Active = false);

    public void ActivatePopups() => Array.ForEach(activatePopUp, popup => popup.Active = true);

    protected override void OnStart()
    {
        // A screen that opens behind a running fade must leave that fade alone.
        if (Find.Named(PanelFadeScreen.SharedName)?.Get<PanelFadeScreen>() is not { IsLocked: true })
            Init(0);
    }

    protected override void OnClicked()
    {
        if (Node.Get<Button>() is not { Usable: false })
            PelkinSwitch();
    }

    bool IsStrayPress =>
        Pointer.Pressed == Node && Node.Get<HitBox>() is null && deactivateUI is not { Active: true };

    IEnumerable<Wait> FadeInSwitch(PanelFadeScreen fade)
    {
        fade.Cover();
        yield return Wait.Seconds(fade.twColor.Duration);
        panelChanged?.Invoke();
        Switch();
        fade.ShowNextScreen();
    }
}
