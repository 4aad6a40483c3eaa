namespace Darodo.Menus;

/// <summary>The sheet over the whole menu, which fades between screens and takes every click while it does.</summary>
public sealed class PanelFadeScreen : Component
{
    public const string SharedName = "MenuBlockScreen";

    const float LockedAlpha = 0.1f;

    bool isCovering;

    /// <summary>
    /// The screen on show is about to close, and must ask the server for nothing more: it would not hear the answer, and the
    /// next screen might take it for its own.
    /// </summary>
    public static bool IsClosingScreen => instance is { isCovering: true };

    static PanelFadeScreen? instance
    {
        get => field.IfAlive();
        set;
    }

    public ColorTween twColor => field ??= Node.Require<ColorTween>();

    public bool IsLocked => boxCollider.Enabled;

    HitBox boxCollider => field ??= Node.Require<HitBox>();

    Widget Sheet => field ??= Node.Require<Widget>();

    public void BeginAt(float alpha) => twColor.From = Sheet.Color with { A = alpha };

    public void Cover()
    {
        twColor.PlayForward();
        boxCollider.Enabled = isCovering = true;
    }

    public void ShowNextScreen()
    {
        isCovering = false;
        BeginAt(0);
        twColor.PlayBack();
        StartRoutine(UnlockScreen(twColor.Duration));
    }

    public IEnumerable<Wait> UnlockScreen(float delay)
    {
        yield return Wait.Seconds(delay);
        boxCollider.Enabled = isCovering; // the next fade may have begun
    }

    public void LockScreenNow()
    {
        TqDebug.Log("************************Screen locked!");
        Sheet.Alpha = LockedAlpha;
        boxCollider.Enabled = true;
    }

    public void UnlockScreenNow()
    {
        TqDebug.Log("************************Screen unlocked!");
        Sheet.Alpha = 0;
        boxCollider.Enabled = false;
    }

    protected override void OnCreated() => instance = this;

    protected override void OnEnabled()
    {
        AdsLogic.adsStarted += LockScreenNow;
        AdsLogic.adsClosed += UnlockScreenNow;
        GoogleLogin.gLoginStarted += LockScreenNow;
        GoogleLogin.gLoginClosed += UnlockScreenNow;
    }

    protected override void OnDisabled()
    {
        AdsLogic.adsStarted -= LockScreenNow;
        AdsLogic.adsClosed -= UnlockScreenNow;
        GoogleLogin.gLoginStarted -= LockScreenNow;
        GoogleLogin.gLoginClosed -= UnlockScreenNow;
    }
}
