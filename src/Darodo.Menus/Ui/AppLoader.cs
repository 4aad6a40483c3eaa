/*
 * Runs the start-up as one chain of routines: the logos, a wait until the first scene is prepared,
 * then the load. Preparation starts alongside the logos, so their time is used for it. A black
 * wall hides each change of panel, and static events announce the stages. The node outlives the
 * change of scene to fade its own picture out, and then destroys itself.
 */
namespace Darodo.Menus;

/// <summary>The start-up show: two logos and the loading panel, then the menu or, for a new player, the tutorial race.</summary>
public sealed class AppLoader : Component
{
    public const int StartScene = 0;
    public const int MenuScene = LoadingManager.MenuLevel;
    public const int TutorialScene = LoadingManager.TutorialLevel;

    /// <summary>Forward it uncovers the screen.</summary>
    public ColorTween tc_blackWall = null!;
    public Node panelOrvintaLogo = null!;
    public Node panelBrindleLogo = null!;
    public Node panelLoading = null!;
    public AlphaTween ta_imageFade = null!;
    /// <summary>
    /// This and the two times below are in seconds.
    /// </summary>
    public float timeToShowBlack = 0.5f;
    public float timeToShowLogo = 3;
    public float timeToShowAnimation = 3;

    public static event Action? screenActivatedLogo;
    public static event Action? screenActivatedOrvtLogo;
    public static event Action? loadingTime;
    public static event Action? screenActivatedCg;
    public static event Action? screenActivatedLoading;

    protected override void OnStart()
    {
        // The routine goes on after the new scene has loaded, so its node must not go with the old
        // one.
        Node.SurvivesSceneChange = true;
        GlobalClass.Instance.cameFromAppLoader = true;
        // On all processors, so it leaves them to the first picture.
        var preparation = StartRoutine(Scene.Prepare(FirstScene).Prepend(Wait.EndOfFrame));
        StartRoutine(ShowLogos().Append(Wait.For(preparation)).Concat(LoadFirstScene()));
    }

    /// <summary>
    /// Worked out anew at each use, so TutorialPassed must not change during the show, or the scene
    /// loaded would not be the one prepared.
    /// </summary>
    static int FirstScene => UserSettings.Instance.TutorialPassed ? MenuScene : TutorialScene;

    /// <summary>
    /// The key is stored before the announcement, so a handler that throws does not cause a repeat
    /// at the next start.
    /// </summary>
    static void OnceEver(string key, Action? announce)
    {
        if (LocalSettings.Int(key) > 0)
            return;
        LocalSettings.Set(key, 1);
        announce?.Invoke();
    }

    /// <summary>
    /// With the default times and a fade of f seconds this takes 9.5 + 4f seconds.
    /// </summary>
    IEnumerable<Wait> ShowLogos()
    {
        float fade = tc_blackWall.Duration;
        yield return Wait.Seconds(timeToShowBlack);
        tc_blackWall.PlayForward();
        screenActivatedLogo?.Invoke();
        OnceEver("OrvtLogoShown", screenActivatedOrvtLogo);
        // The first logo's time includes the uncovering; the later waits add the fade to it.
        yield return Wait.Seconds(timeToShowLogo);

        // Played back, the wall covers the screen; waiting out the fade keeps the swap of panels
        // unseen.
        tc_blackWall.PlayBack();
        yield return Wait.Seconds(fade);
        Uncover(panelBrindleLogo, inPlaceOf: panelOrvintaLogo);
        yield return Wait.Seconds(fade + timeToShowLogo);

        tc_blackWall.PlayBack();
        yield return Wait.Seconds(fade);
        loadingTime?.Invoke();
        OnceEver("VideoShown", screenActivatedCg); // the place of an intro movie, of which there is none
        Uncover(panelLoading, inPlaceOf: panelBrindleLogo);
        screenActivatedLoading?.Invoke();
        yield return Wait.Seconds(fade + timeToShowAnimation);
    }

    IEnumerable<Wait> LoadFirstScene()
    {
        TqDebug.Log("LOADING STARTED");
        // Stays true only on the way to the menu; a new player's tutorial race starts with it
        // false.
        GlobalClass.Instance.cameFromAppLoader = FirstScene == MenuScene;
        Scene.Load(FirstScene);
        while (Scene.IsLoading)
            yield return Wait.Frame;

        // Real time, since a race begins with game time stopped.
        yield return Wait.RealSeconds(1);
        ta_imageFade.PlayForward();
        yield return Wait.RealSeconds(ta_imageFade.Duration);
        panelLoading.Active = false;
        Node.Destroy();
    }

    /// <summary>
    /// Call it only while the wall is closed, since the panels change at once.
    /// </summary>
    void Uncover(Node panel, Node inPlaceOf)
    {
        (inPlaceOf.Active, panel.Active) = (false, true);
        tc_blackWall.PlayForward();
    }
}
