/*
 * Opens the results after a race and later fades out to the main menu. OnEnabled shows the results
 * at once for an offline race; for an online one it first needs the reply about rewards, either
 * already stored in SceneCloudRequests or still to come through two static events. Leaving goes
 * through LeaveWhenSaved, which calls LoadMenu directly or sets loadMenu for OnFrame to act on
 * when no request is outstanding.
 */
namespace Darodo.Menus;

/// <summary>The root of the screens after a race: it shows the first, and owns the way back to the menu.</summary>
public sealed class AfterraceUI : Component
{
    /// <summary>The player has asked to leave while requests were outstanding.</summary>
    public static bool loadMenu;

    public Node panel_results = null!;
    public PvpResultsPanel pvpResultsPanel = null!;
    public PanelRewardPremium panel_premium_reward = null!;
    public PanelRewardCollectable panel_collectable_reward = null!;
    public RatingRecievedPopup raingRecievedPopup = null!;
    public RatingEncreasePopup raingIncreasePopup = null!;
    public RankIncrementPopup rankIncreasePopup = null!;
    public PopupConnecting popupConnecting = null!;
    public PopupConnectionProblem popupConnectionProblem = null!;
    public ColorTween tc_blackWall = null!;

    /// <summary>
    /// LoadMenu can be reached from LeaveWhenSaved and from OnFrame; this keeps the fade from being
    /// started twice.
    /// </summary>
    bool leaving;

    public static AfterraceUI? instance
    {
        get => field.IfAlive();
        private set;
    }

    /// <summary>A failed reply still leads to the results, without the server's rewards.</summary>
    public void OkNetworkProblemClicked()
    {
        popupConnectionProblem.Close();
        panel_results.Active = true;
    }

    /// <summary>Leaves now, or behind the connecting dialog once the profile has been synchronised.</summary>
    public void LeaveWhenSaved()
    {
        if (SceneCloudRequests.ReqCount == 0)
        {
            LoadMenu();
            return;
        }
        // OnFrame polls this flag and leaves as soon as the request count is back at 0.
        loadMenu = true;
        popupConnecting.Show(Strings.Instance.get_o("_saving_progress"), withAnimation: true);
    }

    public void LoadMenu()
    {
        // Cleared before the guard, so OnFrame stops calling here while the fade runs.
        loadMenu = false;
        if (leaving)
            return;
        leaving = true;
        SignedSettings.Set(LoadingManager.LevelKey, LoadingManager.MenuLevel);
        StartRoutine(FadeAndLeave());
    }

    protected override void OnCreated()
    {
        instance = this;
        popupConnecting.Init();
        popupConnectionProblem.Init();
    }

    protected override void OnEnabled()
    {
        TqDebug.Log("AfterraceUI enabled");
        // The flag is static and outlives the screen, so one left set would send the player to the
        // menu on the first frame without requests.
        loadMenu = false;
        RaceDues.NoteResults();
        if (Node.Get<SoundSource>() is { } music)
        {
            music.Volume = UserSettings.Instance.MusicVolume;
            music.Play();
        }
        var cloud = SceneCloudRequests.Instance!;
        // If the reply came before this screen opened, its events have already been raised, so the
        // stored outcome decides what to show; only otherwise is it worth subscribing.
        if (!EnumHandler.IsMultiplayer(SeasonController.eventType))
            panel_results.Active = true;
        else if (cloud.pvpResponseRecieved)
            (cloud.pvpException ? popupConnectionProblem.Node : panel_results).Active = true;
        else
            AwaitPvpRewards();
    }

    protected override void OnDisabled()
    {
        // The events are static and would go on calling a closed screen. Removing a handler that
        // was not added does nothing, so offline races need no check.
        CloudCustomRequests.pvpRaceRewardsSuccess -= PvpDataRecieved;
        CloudCustomRequests.pvpRaceRewardsException -= PvpDataException;
    }

    protected override void OnFrame()
    {
        if (loadMenu && SceneCloudRequests.ReqCount == 0)
            LoadMenu();
    }

    void AwaitPvpRewards()
    {
        popupConnecting.Node.Active = true;
        CloudCustomRequests.pvpRaceRewardsSuccess += PvpDataRecieved;
        CloudCustomRequests.pvpRaceRewardsException += PvpDataException;
    }

    void PvpDataRecieved()
    {
        var player = UserSettings.Instance;
        TqDebug.Log(
            $"PVP DATA RECIEVED.. AfterRaceUI League: {player.League}, rn_new: {player.Rn_new}, rn_old: {player.Rn_old}"
        );
        popupConnecting.Close();
        panel_results.Active = true;
    }

    void PvpDataException(Exception error)
    {
        TqDebug.Log("PVP DATA EXCEPTION AfterRaceUI");
        popupConnectionProblem.Node.Active = true;
        popupConnecting.Close();
    }

    IEnumerable<Wait> FadeAndLeave()
    {
        tc_blackWall.Node.Active = true;
        tc_blackWall.PlayForward();
        // The scene changes only after the black wall has had its full duration to cover the
        // screen.
        yield return Wait.Seconds(tc_blackWall.Duration);
        popupConnecting.Close();
        SceneManager.Instance!.GoToMainMenu();
    }
}
