/*
 * Wires the main menu together and chooses its first view. OnCreated publishes the screens through
 * their static instances, OnEnabled subscribes to game events and handles what was left pending,
 * and OnStart starts the tutorial, a requested screen, and then the intro or the music. Later
 * screen changes asked of GoToPanel run as a routine that hands the old and new screens to
 * SwitchUIPanel and keeps Helper in step. OnDisabled must undo the subscriptions, because the
 * events are static and outlive the scene.
 */
namespace Darodo.Menus;

/// <summary>The root of the main menu: publishes its screens to one another, and decides what the menu opens with.</summary>
public sealed partial class MenuController : Component
{
    public delegate void GoBackAction();

    /// <summary>
    /// How long a switch started from here waits before it sets the fade sprite's alpha back to 0.
    /// </summary>
    const float BlackSeconds = 0.2f;
    /// <summary>
    /// May be unset: OnStart then logs it and starts neither story nor music.
    /// </summary>
    public CutscenesPanel? panelCutscene;
    public TutorialPanel panelTutorial = null!;
    public WelcomeScreenPanel panelWelcome = null!;
    public GarageScreen panelGarage = null!;
    public RacesMap panelMap_new = null!;
    public CarsPanel panelCars = null!;
    public LotteryPanel panelLottery = null!;
    public WeaponUpgradePanel panelWeapons = null!;
    public CarUpgradePanel panelUpgradeCar = null!;
    public CustomizePanel customizePanel = null!;
    public LeaderboardPanel panelLeaderboard = null!;
    public Node appLoaderFader = null!;
    public AreYouSure popupAreYouSureBuy = null!;
    public AreYouSureSell popupAreYouSureSell = null!;
    public MoneyOfferWindow popupMoneyOffer = null!;
    public PopupConnecting popupConnecting = null!;
    public PopupConnectionProblem popupConnectionProblem = null!;
    public HologramPanel panelHologram = null!;
    public RestoreAccount popupRestoreAccount = null!;
    public NotEnoughXpPopup popupNotEnoughXP = null!;
    public NotEnoughMedalsPopup popupNotEnoughMedals = null!;
    public AreaLockedPanel popupAreaLocked = null!;
    public PvpEventsNotReady onlineSeriesNotReady = null!;
    public PopupFinder popupFinder = null!;
    public IapOfferPopUp iapOfferPopUp = null!;
    public Node exitGamePopup = null!;
    public TunersPanel panelTuners = null!;
    public Node dailyDepletedPopUp = null!;
    public Node fuelOfferPopUp = null!;
    public Node cupTicketsOfferPopUp = null!;

    public static event GoBackAction? goBack;
    public static event GoBackAction? showProfileFallback;

    /// <summary>
    /// Gives null once the menu has been destroyed, so callers from other scenes must check it.
    /// </summary>
    public static MenuController? Instance
    {
        get => field.IfAlive();
        private set;
    }

    /// <summary>
    /// Both must hold: a fallback still to be handled, and a compensation above 0 to show for it.
    /// </summary>
    static bool CheckForProfileFallback =>
        UserSettings.Instance.NeedToHandleProfileFallback()
        && UserSettings.Instance.GetProfileFallbackCompensation() > 0;

    public static void GoBack() => goBack?.Invoke();

    public static void ClearGrid(Node grid)
    {
        // ToList takes a snapshot, since detaching a child changes the list being walked.
        // Detaching comes first so that the grid is rid of the child whenever the destruction
        // takes effect.
        foreach (var child in grid.Children.Reverse().ToList())
        {
            child.SetParent(null);
            child.Destroy();
        }
    }

    /// <summary>
    /// A value without a case of its own, None included, leads to the welcome screen.
    /// </summary>
    public void GoToPanel(GlobalClass.Panel tPanel)
    {
        Component screen = tPanel switch
        {
            GlobalClass.Panel.Garage => panelGarage,
            GlobalClass.Panel.Weapons => panelWeapons,
            GlobalClass.Panel.Map => panelMap_new,
            GlobalClass.Panel.Cars => panelCars,
            _ => panelWelcome,
        };
        StartRoutine(SwitchToEventsPanel(screen.Node));
    }

    public void ExitClicked() => exitGamePopup.Active = true;

    public void ExitApp()
    {
        TqDebug.Log("AppExited");
        App.Quit();
    }

    /// <summary>
    /// Publishes the screens before OnStart, so that they can be reached without having been
    /// opened. Others rely on this: the top bar asks CarUpgradePanel for its upgradable parts, and
    /// PopupsManager asks TutorialPanel whether it is guiding.
    /// </summary>
    protected override void OnCreated()
    {
        Instance = this;
        panelGarage.Init();
        panelCars.Init();
        LotteryPanel.instance = panelLottery;
        panelWelcome.Init();
        CarUpgradePanel.instance = panelUpgradeCar;
        LeaderboardPanel.instance = panelLeaderboard;
        PopupConnecting.instance = popupConnecting;
        PopupConnectionProblem.instance = popupConnectionProblem;
        RestoreAccount.instance = popupRestoreAccount;
        MoneyOfferWindow.instance = popupMoneyOffer;
        CustomizePanel.instance = customizePanel;
        NotEnoughXpPopup.instance = popupNotEnoughXP;
        NotEnoughMedalsPopup.instance = popupNotEnoughMedals;
        AreaLockedPanel.instance = popupAreaLocked;
        PvpEventsNotReady.instance = onlineSeriesNotReady;
        PopupFinder.instance = popupFinder;
        panelMap_new.Init();
        IapOfferPopUp.instance = iapOfferPopUp;
        WeaponUpgradePanel.instance = panelWeapons;
        HologramPanel.instance = panelHologram;
        TunersPanel.instance = panelTuners;
        TutorialPanel.instance = panelTutorial;
    }

    protected override void OnEnabled()
    {
        CutscenesPanel.cutsceneShown += ShowPlayerFallbackIfNeeded;
        UserSettings.mechanicNeeded += SkipUpgradeLesson;
        UserSettings.careerLeft += StartOver;
        var state = GlobalClass.Instance;
        state.isInMainMenu = true;
        // Cleared as it is used, so returning to the menu later does not bring up the loader's
        // fader again.
        if (state.cameFromAppLoader)
        {
            appLoaderFader.Active = true;
            state.cameFromAppLoader = false;
        }
        // Only a stored 0 counts, as a missing key reads as 1. Writing 1 before the handling keeps
        // it from running again at the next opening.
        if (LocalSettings.Int(ShippedToPersistentCopy.FreshCopyKey, 1) == 0)
        {
            SignedSettings.Set(ShippedToPersistentCopy.FreshCopyKey, 1);
            UserSettings.Instance.HandleProfileFallback();
        }
        // A stored 1 passes true to the outro and 2 passes false; any other number shows none.
        if (LocalSettings.Int(UserSettings.PendingOutroKey) is (1 or 2) and var outro)
            panelCutscene?.ShowSeasonOutro(outro == 1);
    }

    protected override void OnStart()
    {
        // Must come before the test below, which reads whether the tutorial is showing. An active
        // tutorial wins over the requested screen, and the request is then kept.
        panelTutorial.Init(UserSettings.Instance.TutorialStep);
        var state = GlobalClass.Instance;
        if (!panelTutorial.Node.Active && state.panelToOpen != GlobalClass.Panel.None)
        {
            GoToPanel(state.panelToOpen);
            // The request is used up, or the next visit to the menu would jump there again.
            state.panelToOpen = GlobalClass.Panel.None;
        }
        if (panelCutscene is null)
            TqDebug.Log("No link to the cutscene panel script");
        else
            BeginStoryOrMusic(panelCutscene);
        // Reached with or without a cutscene panel, once the opening steps above have run.
        SaveProfile.Allow();
    }

    protected override void OnDisabled()
    {
        CutscenesPanel.cutsceneShown -= ShowPlayerFallbackIfNeeded;
        UserSettings.mechanicNeeded -= SkipUpgradeLesson;
        UserSettings.careerLeft -= StartOver;
        GlobalClass.Instance.isInMainMenu = false;
    }

    protected override void OnDestroyed() => TqDebug.Log("MenuController detroyed");

    /// <summary>
    /// Reached from two sides: when a cutscene reports that it was shown, and directly when there
    /// is no intro to wait for.
    /// </summary>
    static void ShowPlayerFallbackIfNeeded()
    {
        if (CheckForProfileFallback)
            showProfileFallback?.Invoke();
    }

    /// <summary>
    /// Does nothing unless the lesson is waiting for an upgrade, so other steps are left alone.
    /// </summary>
    void SkipUpgradeLesson()
    {
        if (panelTutorial.WaitingForUpgrade())
            panelTutorial.JumpOverUpgradePart();
    }

    // All that the menu shows is of the career that ends: its lesson, its car, the event that was chosen on the map.
    void StartOver()
    {
        panelTutorial.Node.Active = false; // it stores its step as it closes, which must not come after the new profile's
        SeasonController.ForgetRace();
        // The tab and the boss choice are static and would survive the scene load, so they are
        // reset by hand.
        RacesMap.activeBotButton = RacesMap.CampaignTab;
        RevengeSelection.bossSelected = false;
        Scene.Load(AppLoader.StartScene);
    }

    void BeginStoryOrMusic(CutscenesPanel story)
    {
        // The tutorial is told to wait before anything is shown. If the intro plays, the method
        // ends early, and the fallback notice follows from the cutsceneShown event; otherwise
        // music and notice come at once.
        if (CheckForProfileFallback)
            panelTutorial.WaitForPlayerFallback();
        if (story.ShowIntro())
        {
            panelTutorial.WaitForTheCutscene();
            return;
        }
        MusicPlayer.instance?.PlayGarageMusic();
        ShowPlayerFallbackIfNeeded();
    }

    /// <summary>
    /// Needs a SwitchUIPanel with a fade screen on this node, and a living Helper.
    /// </summary>
    IEnumerable<Wait> SwitchToEventsPanel(Node screen)
    {
        var switcher = Node.Require<SwitchUIPanel>();
        var black = switcher.fadeScreen!.Require<Sprite>();
        var helper = Helper.Instance!;
        // The old screen must be read before Helper is overwritten two lines below. Going from
        // garage to map, this stores the garage to hide, and Helper then names the map as both
        // current and parent.
        switcher.deactivateUI = helper.currentPanel;
        switcher.activateUI = screen;
        helper.currentPanel = helper.parentPanel = screen;
        black.Alpha = 1;
        switcher.PelkinSwitch();
        yield return Wait.Seconds(BlackSeconds);
        black.Alpha = 0;
    }
}
