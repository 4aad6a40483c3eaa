/*
 * Runs a screen's own copy of the top bar. TopBarAdd makes the copy, calls Initialize to aim its
 * buttons at the panels in RootTopBarHolder, adapts it and then activates it. While enabled, the
 * bar listens to static events for fuel, tickets, level, money, name and car and refreshes the
 * parts concerned; when disabled it lets go of them. The back button works through sw_back, whose
 * flags decide between leaving the screen and only closing a panel, and GoBack performs the same
 * switch for MenuController.
 */
namespace Darodo.Menus;

/// <summary>The strip above each menu screen: player, car, tanks, money and the way back. Each screen has its own.</summary>
public sealed partial class TopBar : Component
{
    public enum ButtonTypes
    {
        Back,
        Profile,
        Level,
        Fuel,
        Shop,
    }

    public Node b_back = null!;
    public Node b_exit = null!;
    public Node b_player = null!;
    public Node b_carLevel = null!;
    public Node b_cars = null!;
    public Node b_fuel = null!;
    public Node b_currency = null!;
    public Node b_cupTickets = null!;
    public Node b_shop = null!;
    public Node b_shop_paid = null!;
    public SwitchUIPanel sw_back = null!;
    public SwitchUIPanel sw_player = null!;
    public SwitchUIPanel sw_carLevel = null!;
    public SwitchUIPanel sw_cars = null!;
    public SwitchUIPanel sw_fuel = null!;
    public SwitchUIPanel sw_cup_tickets = null!;
    public SwitchUIPanel sw_currency = null!;
    public SwitchUIPanel sw_shop = null!;
    public Node s_gradient = null!;
    public Node socialNetworks = null!;
    public Node b_Share = null!;
    public Node ads_group = null!;
    public Node videoAd = null!;
    public Node backButton = null!;
    public bool mustShowAdBut = true;

    SwitchUIPanel? switchUIPanel;
    bool initialized;

    // Looked up each time: a screen may add it long after the bar was set up.
    SwitchUIElements? switchUIElements => backButton.Get<SwitchUIElements>();

    static UserSettings Profile => UserSettings.Instance;

    /// <summary>
    /// Needs all five conditions at once. OnEnabled reads this, so TopBarAdd sets ads_group before
    /// it activates the bar.
    /// </summary>
    bool OffersVideo =>
        mustShowAdBut
        && ads_group.Active
        && Profile.Ad0_permission == 1
        && Profile.Ad0_reward >= 1
        && !AdsLogic.IsPayer;

    /// <summary>
    /// Must come before a screen's own changes, because it puts b_fuel and b_shop back in sight and
    /// hides b_cars and b_shop_paid. TopBarAdd therefore hides buttons and applies its toggles
    /// afterwards. sw_back gets no target here; TopBarAdd aims it.
    /// </summary>
    public void Initialize()
    {
        b_cars.Active = b_shop_paid.Active = false;
        b_fuel.Active = b_shop.Active = true;
        var screens = Node.Root.Require<RootTopBarHolder>();
        sw_fuel.activateUI = screens.fuelPanel;
        sw_cup_tickets.activateUI = screens.cupTicketsPanel;
        sw_player.activateUI = screens.profilePanel;
        sw_carLevel.activateUI = screens.carUpgrades;
        sw_cars.activateUI = screens.cars;
        sw_shop.activateUI = screens.storePanel;
        Node.LocalPosition = Vector3.Zero;
        switchUIPanel = backButton.Get<SwitchUIPanel>();
        initialized = true;
    }

    /// <summary>
    /// The flag keeps this to one run. OnFrame calls it every frame, and a repeated Initialize
    /// would bring back buttons that the screen has hidden.
    /// </summary>
    public void UpdateTopBar()
    {
        if (!initialized)
            Initialize();
    }

    /// <summary>
    /// Fuel stands for three nodes, so a screen that hides or deactivates it reaches whichever of
    /// them is in sight. b_cupTickets belongs to no type. Shop takes the default arm.
    /// </summary>
    public Node[] ButtonsOf(ButtonTypes type) =>
        type switch
        {
            ButtonTypes.Back => [b_back],
            ButtonTypes.Profile => [b_player],
            ButtonTypes.Level => [b_carLevel],
            ButtonTypes.Fuel => [b_fuel, b_cars, b_currency],
            _ => [b_shop, b_shop_paid],
        };

    public void ToggleSkillRank(bool showSkill)
    {
        l_skill.Node.Active = pb_skill.Node.Active = showSkill;
        l_rank.Node.Active = pb_rank.Node.Active = !showSkill;
    }

    public void ToggleFuelCurrency(bool showFuel) => (b_fuel.Active, b_currency.Active) = (showFuel, !showFuel);

    /// <summary>
    /// Leaves b_currency alone, just as ToggleFuelCurrency leaves b_cupTickets alone. After both
    /// have been called with false, fuel is hidden while tickets and currency both show.
    /// </summary>
    public void ToggleFuelCupTickets(bool showFuel) =>
        (b_fuel.Active, b_cupTickets.Active) = (showFuel, !showFuel);

    /// <summary>
    /// Clears the flag as well as the node, or the next OnEnabled could bring the button back
    /// through OffersVideo.
    /// </summary>
    public void HideAdButton() => videoAd.Active = mustShowAdBut = false;

    /// <summary>Has the back button close a panel, and perhaps open another, without leaving the screen.</summary>
    public void SetBackFunctionality(Node panelToClose, Node? panelToOpen)
    {
        SetBackLeavesScreen(false);
        sw_back.deactivatePopUp = [panelToClose];
        if (panelToOpen is not null)
            sw_back.activatePopUp = [panelToOpen];
    }

    public void SetBackFunctionalityBack() => SetBackLeavesScreen(true);

    /// <summary>
    /// Stores the new state in the profile too, from which OnEnabled restores it on the next bar.
    /// </summary>
    public void ShareClicked() => Profile.SocialNetworkActive = socialNetworks.Active = !socialNetworks.Active;

    /// <summary>
    /// Answers MenuController.goBack. A hidden back button means that this screen offers no way
    /// back, so nothing happens then.
    /// </summary>
    public void GoBack()
    {
        if (!backButton.Active)
            return;
        // Also while it only closes a panel: the key is to do whatever the button does.
        switchUIPanel?.PelkinSwitch();
        switchUIElements?.SwitchElementsActivity();
    }

    /// <summary>
    /// The events are static and outlive the bar, so each subscription needs its counterpart in
    /// OnDisabled. Without it a disabled bar would still be called, and enabling it again would
    /// make its handler run twice.
    /// </summary>
    protected override void OnEnabled()
    {
        TqDebug.Log("!!!! TopBarEnabled !!!!");
        Fuel2.fuelChanged += FuelChanged;
        CupTickets.amountChanged += CupTicketsChanged;
        PlayerLevel.levelEncreased += LevelChanged;
        StringsReplacer.stringsUpdated += UpdateStrings;
        ChooseAvatarPanel.avatarChanged += AvatarChanged;
        UserSettings.currencyAmountChanged += CurrencyAmmountChanged;
        ProfilePanel.usernameChanged += UsernameChanged;
        CarsPanel.carChanged += CarChanged;
        InventoryPrefab.closeSellPopup += UpdateCarInfo;
        OpenCratePanel.screenClosed += UpdateCarInfo;
        MenuController.goBack += GoBack;
        CloudCustomRequests.accountSyncSuccess += UpdateInfo;
        // Catches up on changes made while the bar was disabled and heard no events.
        UpdateInfo();
        // The stored state counts only where the share button shows. TopBarAdd switches that
        // button off, so the networks stay folded on its bars unless other code turns it on.
        socialNetworks.Active = b_Share.Active && Profile.SocialNetworkActive;
        videoAd.Active = OffersVideo;
    }

    protected override void OnDisabled()
    {
        TqDebug.Log("!!!! TopBarDisabled !!!!");
        Fuel2.fuelChanged -= FuelChanged;
        CupTickets.amountChanged -= CupTicketsChanged;
        PlayerLevel.levelEncreased -= LevelChanged;
        StringsReplacer.stringsUpdated -= UpdateStrings;
        ChooseAvatarPanel.avatarChanged -= AvatarChanged;
        UserSettings.currencyAmountChanged -= CurrencyAmmountChanged;
        ProfilePanel.usernameChanged -= UsernameChanged;
        CarsPanel.carChanged -= CarChanged;
        InventoryPrefab.closeSellPopup -= UpdateCarInfo;
        OpenCratePanel.screenClosed -= UpdateCarInfo;
        MenuController.goBack -= GoBack;
        CloudCustomRequests.accountSyncSuccess -= UpdateInfo;
    }

    /// <summary>
    /// UpdateTopBar is the fallback for a bar that nobody has initialized by its first frame.
    /// </summary>
    protected override void OnFrame()
    {
        Fuel2.UpdateFuel();
        CupTickets.UpdateAmount();
        UpdateTopBar();
    }

    /// <summary>
    /// These four flags change together: true makes the back button switch screens, false leaves
    /// only the pop-up lists that SetBackFunctionality fills.
    /// </summary>
    void SetBackLeavesScreen(bool leaves) =>
        sw_back.deactivate = sw_back.activate = sw_back.primaryPanel = sw_back.useFadeEffect = leaves;
}
