namespace Darodo.Menus;

/// <summary>The crates screen's shell: introduces it once, and fetches the free crates' timers for it.</summary>
public sealed partial class LotteryPanel : MenuPanel<LotteryPanel>
{
    const string IntroducedKey = "lotteryCurator";

    /// <summary>Off while a purchase may be registering the player for itself.</summary>
    public static bool specialLotteryRegisterCase = true;

    public LotteryPrefab lotteryPrefabAdded = null!;

    public static event Action<bool, string>? showConnecting;

    /// <summary>The free crate to report with each request for the timers until one succeeds: 1 classic, 2 premium, 0 none.</summary>
    public static int requestArg
    {
        get => UserSettings.Instance.Owed.FreeCrate;
        set => UserSettings.Instance.Owed.FreeCrate = value;
    }

    public void Init() => instance = this;

    public void Reconnect()
    {
        LocalSettings.Set(IntroducedKey, 1);
        ShowConnecting(true);
        Initialize();
    }

    public void Initialize()
    {
        specialLotteryRegisterCase = true;
        Lottery.Instance.Initialize();
        if (!UserSettings.Instance.IsRegistered)
        {
            CloudCustomRequests.InTurn(CloudCustomRequests.RegisterOnce);
            return;
        }
        RequestTimers(requestArg);
    }

    protected override void OnCreated() => Init();

    protected override void OnEnabled()
    {
        specialLotteryRegisterCase = LotteryPrefab.classicCrateSelected = true;
        CloudCustomRequests.playerRegisterSuccess += PlayerRegisteredSuccess;
        CloudCustomRequests.playerRegisterException += PlayerRegisteredException;
        CloudCustomRequests.getOnlineItemsSuccess += RequestSucceeded;
        CloudCustomRequests.getOnlineItemsException += RequestFailed;
        LotteryPrefab.reconnect += Reconnect;
        OpenCratePanel.screenClosed += CardsClosed;
        if (LocalSettings.Int(IntroducedKey) == 1)
            Reconnect();
        else
            HologramPanel.instance?.ShowCurator(Strings.Instance.get_o("_info_lottery_curator"), Reconnect);
    }

    protected override void OnDisabled()
    {
        CloudCustomRequests.playerRegisterSuccess -= PlayerRegisteredSuccess;
        CloudCustomRequests.playerRegisterException -= PlayerRegisteredException;
        CloudCustomRequests.getOnlineItemsSuccess -= RequestSucceeded;
        CloudCustomRequests.getOnlineItemsException -= RequestFailed;
        LotteryPrefab.reconnect -= Reconnect;
        OpenCratePanel.screenClosed -= CardsClosed;
    }

    static void ShowConnecting(bool show) =>
        showConnecting?.Invoke(show, Strings.Instance.get_o("_connecting_lottery"));

    // What the game fetched by itself leaves the popup: the screen, or a purchase, still waits.
    static void EndConnecting(int callSourceFlag)
    {
        if (callSourceFlag == CloudCustomRequests.ScreenCall)
            ShowConnecting(false);
    }

    static void RequestTimers(int freeCrateOpened) =>
        CloudCustomRequests.InTurn(() =>
            CloudCustomRequests.CloudRequestGetOnlineItems(
                CloudCustomRequests.CrateTimersType,
                freeCrateOpened,
                CloudCustomRequests.ScreenCall
            )
        );

    // The old timers may say "free" of the crate just opened, so they stop until the new ones come.
    void CardsClosed()
    {
        lotteryPrefabAdded.SetConnectException();
        Reconnect();
    }

    void PlayerRegisteredSuccess()
    {
        if (specialLotteryRegisterCase)
            RequestTimers(0);
    }

    void PlayerRegisteredException(Exception error)
    {
        if (specialLotteryRegisterCase)
            RequestFailed(error, CloudCustomRequests.ScreenCall);
    }

    void RequestSucceeded(int callSourceFlag)
    {
        EndConnecting(callSourceFlag);
        lotteryPrefabAdded.SetConnectSuccess();
    }

    void RequestFailed(Exception error, int callSourceFlag)
    {
        EndConnecting(callSourceFlag);
        lotteryPrefabAdded.SetConnectException();
    }
}
