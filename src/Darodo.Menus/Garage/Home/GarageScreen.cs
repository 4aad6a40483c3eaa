/*
 * Runs the garage home screen. Each time it is enabled it refreshes the car, weapon slots, locks,
 * hints and crate timer, and announces blueprints. Server answers come through static events of
 * CloudCustomRequests, heard only between OnEnabled and OnDisabled. The junkyard may take two
 * rounds: JunkyardClicked first registers a player who is not registered, Registered calls it
 * again, and StockArrived then switches to the junkyard.
 */
namespace Darodo.Menus;

/// <summary>The home screen: the way to every other screen, and the place for news of blueprints and crates.</summary>
public sealed partial class GarageScreen : MenuPanel<GarageScreen>
{
    const string CustomizeHintKey = "hint_new_area_customize_shown";

    public PanelCollectableEarned panelCollectableRecieved = null!;
    public CollectableCompletePanel collectableCompletePanel = null!;
    public SwitchUIPanel mapSwitcher = null!;
    public JunkyardPanel junkyard = null!;
    public SwitchUIPanel junkyardSwitcher = null!;
    public Node carpartsNewItems_arrow = null!;
    public Node customizeNewArea_arrow = null!;
    public CarPowerView carPowerView = null!;
    public TutorialPanel tutorialPanel = null!;
    public ProCarPopup popupProCar = null!;
    public LockableButton lb_customize = null!;
    public Node b_boosters = null!;
    public ShippingsButton shippingsButton = null!;
    public Label l_carName = null!;

    /// <summary>Goes on to the junkyard when the screen next opens.</summary>
    public bool mustOpenJunkyard;

    /// <summary>
    /// True from a registration asked for here until it is answered, so that the handlers pass over
    /// registrations begun elsewhere.
    /// </summary>
    bool awaitsRegistration;

    static int CustomizeLevel => Economy.Instance.GetFeatureUnlockLevel(FeatureUnlock.Customize);

    public void Init() => instance = this;

    public void TurnSwipeOn() => CamMouseOrbit.Instance?.SetCameraType(CamMouseOrbit.MotionTypes.FullSwipe);

    public void CheckForNewItems()
    {
        // During a tutorial step, or before the upgrades step is passed, the arrow is left as it
        // stands.
        if (tutorialPanel.PassedUpgradesStep() && !tutorialPanel.HasActiveStep())
            carpartsNewItems_arrow.Active = CarUpgradePanel.ThereIsSomethingToUpgrade();
    }

    public void CustomizeClicked()
    {
        // The test uses the raw level, but the text adds one: with a CustomizeLevel of 4, a player
        // whose Level is 3 is stopped and reads 5.
        if (PlayerLevel.Level < CustomizeLevel)
            AreaLockedPanel.Instance?.Show(
                string.Format(Strings.Instance.get_o("_info_area_locked"), CustomizeLevel + 1)
            );
        LocalSettings.Set(CustomizeHintKey, 1);
    }

    public void JunkyardClicked()
    {
        // Worked out anew at each call, so the second call, from Registered, clears it once the
        // player is registered and goes on to ask for the stock.
        awaitsRegistration = !UserSettings.Instance.IsRegistered;
        if (awaitsRegistration)
            PopupConnecting.Register();
        else
            PopupConnecting.Ask(
                "_connecting_junkyard",
                () =>
                    CloudCustomRequests.CloudRequestGetOnlineItems(
                        CloudCustomRequests.JunkyardType,
                        0,
                        CloudCustomRequests.ScreenCall
                    )
            );
    }

    /// <summary>Opens one popup at a time: closing that of a first blueprint calls this again.</summary>
    public void AnnounceBlueprints()
    {
        string? piece = GlobalClass.Instance.collectableRecieved?.GetName();
        // Cleared before a popup opens, so the next call finds no piece and moves on to completed
        // collections.
        GlobalClass.Instance.collectableRecieved = null;
        // Only a first piece gets this popup. With a second one the count is 2, and the method
        // falls through to the completed collections.
        if (piece is not null && !tutorialPanel.HasActiveStep() && Inventory.GetCollectables(piece).Count == 1)
        {
            if (EnumHandler.GetCarIdGivenCollectionPart(piece) is var car and not CarIDs.None)
                panelCollectableRecieved.ShowPanel(car);
            else
                panelCollectableRecieved.ShowPanel(EnumHandler.GetWeaponIdGivenCollectionPart(piece));
            return;
        }

        // Only the first completed collection is shown, and none at all when the list is empty.
        if (Inventory.GetCollectedItems() is not [var completed, ..])
            return;
        if (completed.car != CarIDs.None)
            collectableCompletePanel.ShowPanel(completed.car);
        else
            collectableCompletePanel.ShowPanel(completed.weapon);
    }

    /// <summary>Counts down to the first free crate, from the moment the server told of it.</summary>
    public void ResetCratesTimer()
    {
        // The sooner of the two crates counts. A wait of 90 seconds becomes the tick count of the
        // last server update plus 900,000,000, while 0 stays 0 and -40 becomes -1, so the button
        // gets either an end time or a bare sign.
        int seconds = Math.Min(Lottery.GetFreeCrateTime(true), Lottery.GetFreeCrateTime(false));
        if (Node.ActiveInTree)
            shippingsButton.Init(
                seconds <= 0
                    ? Math.Sign(seconds)
                    : Lottery.lastServerUpdate.Ticks + seconds * TimeSpan.TicksPerSecond
            );
    }

    protected override void OnCreated()
    {
        // The colours are taken here, once, because OnEnabled goes on to repaint the slot buttons.
        Init();
        TakeSlotColors();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        tutorialPanel.GarageEntered();
        CheckForNewItems();
        ShowCar();
        OpenSlots();
        PopupsManager.Instance.ShowPopup(null);
        AnnounceBlueprints();
        // Passing false keeps the locked button clickable, so CustomizeClicked can tell which
        // level is needed. The arrow below reads this lock, so it must be set first.
        lb_customize.SetLocked(PlayerLevel.Level < CustomizeLevel, false);
        b_boosters.Active = !MapWords.IsLocked(FeatureUnlock.Boosters);
        customizeNewArea_arrow.Active = !lb_customize.IsLocked() && LocalSettings.Int(CustomizeHintKey) != 1;
        ResetCratesTimer();

        // Subscribed before JunkyardClicked can run below, so that its answer finds a listener.
        CloudCustomRequests.getOnlineItemsSuccess += StockArrived;
        CloudCustomRequests.getOnlineItemsException += StockFailed;
        CloudCustomRequests.playerRegisterSuccess += Registered;
        CloudCustomRequests.playerRegisterException += RegistrationFailed;
        if (mustOpenJunkyard)
            JunkyardClicked();
        mustOpenJunkyard = false;
        // Comes after ShowCar has chosen the car, since the weapons are put on it.
        MountWeapons();
        StartRoutine(CheckProCarPopup());
    }

    protected override void OnDisabled()
    {
        GlobalClass.Instance.cameFromGarage = true;
        // The events are static: without this a hidden screen would go on answering, and each
        // reopening would add another handler.
        CloudCustomRequests.getOnlineItemsSuccess -= StockArrived;
        CloudCustomRequests.getOnlineItemsException -= StockFailed;
        CloudCustomRequests.playerRegisterSuccess -= Registered;
        CloudCustomRequests.playerRegisterException -= RegistrationFailed;
    }

    protected override void OnDestroyed() => TqDebug.Log("GarageScreen detroyed");

    static void ReportProblem()
    {
        PopupConnecting.Instance?.Close();
        PopupConnectionProblem.Instance?.Show("", true);
    }

    void ShowCar()
    {
        var car = UserSettings.Instance.CarID;
        bool hasCar = car != CarIDs.None;
        // A car from the shop is still on show if the player left it by way of the observation screen.
        MenuGarage2.instance?.selectNewCar(car);
        l_carName.Text = hasCar ? Strings.Instance.get_carname(car) : Strings.Instance.get_u("garage_no_car");
        carPowerView.UpdatePower(CarIDs.None, false, 0);
        // Without a car there is nothing to rate or arm, so the power view and slots are hidden
        // and CameraForPanelSetter is enabled instead.
        carPowerView.Node.Active = slotsPool.Active = hasCar;
        Node.Require<CameraForPanelSetter>().Enabled = !hasCar;
        CamMouseOrbit.Instance?.TurnFreely(new(50, 200, Screen.Width - 100, Screen.Height - 250), near: false);
        CamMouseOrbit.Instance?.ResetCamRotation();
    }

    IEnumerable<Wait> CheckProCarPopup()
    {
        // Waits until OnEnabled and the rest of the frame are done, so that a blueprint popup
        // opened meanwhile is seen and keeps this one back.
        yield return Wait.EndOfFrame;
        if (!panelCollectableRecieved.Node.Active && !collectableCompletePanel.Node.Active)
            popupProCar.CheckIfNeedsOpened();
    }

    void Registered()
    {
        if (awaitsRegistration)
            JunkyardClicked();
    }

    void RegistrationFailed(Exception error)
    {
        if (!awaitsRegistration)
            return;
        awaitsRegistration = false;
        TqDebug.Log("Register Exception");
        ReportProblem();
    }

    void StockArrived(int callSource)
    {
        // Stock asked for by another caller only refreshes the crate timer and must not open the
        // junkyard.
        if (callSource != CloudCustomRequests.ScreenCall)
        {
            ResetCratesTimer();
            return;
        }
        PopupConnecting.Instance?.Close();
        junkyard.Init();
        // The fade takes over from the popup's shade.
        junkyardSwitcher.Init(0.78f);
        junkyardSwitcher.SwitchAnyway();
    }

    void StockFailed(Exception error, int callSource)
    {
        // A failure of a request made elsewhere is not reported here.
        if (callSource == CloudCustomRequests.ScreenCall)
            ReportProblem();
    }
}
