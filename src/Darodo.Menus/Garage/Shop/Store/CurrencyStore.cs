/*
 * Runs the real-money store: a choice of shelves, the cards on them and the notices around a
 * purchase. OnEnabled shows the choice, MarkCurrencyChosen sets storeShelfChosen, and LoadData
 * asks for the catalogue, registering the player first if needed. The answer arrives through
 * static events and ends in DataLoaded, which rebuilds the cards and shows the chosen shelf, or on
 * failure the choice with a connection notice. Each product card carries its index in StoreInfo's
 * items, and Chosen reads lastPackageIndexChosen against that same list, so the choice holds only
 * while the list keeps its order.
 */
namespace Darodo.Menus;

/// <summary>The screen where cash, credits, offers and subscriptions are bought for real money.</summary>
public sealed partial class CurrencyStore : AShop
{
    public Node ChooseCurrencyPanel = null!;
    public ChooseCurrencyPackage BuyCashPanel = null!;
    public ChooseCurrencyPackage BuyCreditsPanel = null!;
    public ChooseCurrencyPackage BuyOffersPanel = null!;
    public Node ConfirmPanel = null!;
    public Node ThanksPanel = null!;
    public Node connectProblem = null!;
    public Node noAdsInfo = null!;
    public Template adTileTemplate = null!;
    public Template specialCardTemplate = null!;
    public Template packCardTemplate = null!;
    public int lastPackageIndexChosen;
    public IapStoreShelf storeShelfChosen;
    public bool mustOpenOffers;

    readonly List<Node> storeItems = [];
    /// <summary>
    /// True only if this screen hid the tutorial, so that closing the store doesn't bring up one
    /// that wasn't running.
    /// </summary>
    bool shouldResumeTutorial;
    /// <summary>
    /// Marks a registration that LoadData asked for. The events are static, so without it one begun
    /// elsewhere would reload the store.
    /// </summary>
    bool isRegistering;
    /// <summary>
    /// Kept from OnEnabled so that OnDisabled detaches from the very object it attached to; null
    /// where there is no store service.
    /// </summary>
    IStoreService? platform;

    public static event Action? storeConfirm;
    public static event Action? storeCancelled;
    public static event Action? marketUnexpectedError;
    public static event Action<string>? storeError;

    // Published at once: the offer popup reaches the store before it has ever been shown.
    public CurrencyStore() => instance = this;

    public static CurrencyStore? instance
    {
        get => field.IfAlive();
        private set;
    }

    /// <summary>
    /// Null when the index lies outside the list, as with an empty catalogue, so callers have to
    /// test it.
    /// </summary>
    public StoreInfo.StoreItemInfo? Chosen =>
        StoreInfo.instance.items.ElementAtOrDefault(lastPackageIndexChosen);
    public Button ReturnButton => SwitchPanel.Node.Require<Button>();
    public SwitchUIPanel SwitchPanel => Node.Require<TopBarAdd>().GetBackSwitchPanel();
    public SwitchUIElements SwitchElements => SwitchPanel.Node.GetOrAdd<SwitchUIElements>();

    static UserSettings Profile => UserSettings.Instance;

    /// <summary>By <see cref="IapStoreShelf"/>.</summary>
    ChooseCurrencyPackage[] Shelves => [BuyCashPanel, BuyCreditsPanel, BuyOffersPanel];

    /// <summary>The answer is shown wherever the player is by then.</summary>
    public static void CollectSubscriptions()
    {
        PopupConnecting.Ask(
            "_collecting_rewards",
            () =>
            {
                // Not before: the game's own check for updates brings no reward.
                StopAwaitingReward();
                // Both handlers were removed just above, so asking again before an answer came
                // leaves one pair attached and the reward is announced once.
                CloudCustomRequests.checkForUpdatesSuccess += RewardCollected;
                CloudCustomRequests.checkForUpdatesException += CollectingFailed;
                CloudCustomRequests.CloudRequestCheckForUpdates(false, false, true, false);
            }
        );
    }

    public static void ShowSubscriptionReward() =>
        HologramPanel.instance?.ShowCurator(
            Strings.Instance.get_o("_iap_subs_reward"),
            premReward: UserSettings.SubscriptionsManager.premReward
        );

    public void SetMustOpenOffers(bool open) => mustOpenOffers = open;

    /// <summary>
    /// Takes two rounds for an unregistered player: the first registers, then Registered calls this
    /// again, and with IsRegistered now true it asks for the catalogue.
    /// </summary>
    public void LoadData()
    {
        isRegistering = !Profile.IsRegistered;
        PopupConnecting.Ask(
            "_contacting_store",
            isRegistering ? CloudCustomRequests.RegisterOnce : CloudCustomRequests.CloudRequestGetIapInfo
        );
    }

    public void DataLoaded(bool loaded)
    {
        PopupConnecting.instance?.Close();
        if (loaded)
            UpdateStoreItemList();
        ShowShelf(loaded ? storeShelfChosen : null);
        if (loaded)
            return;
        ConfirmPanel.Active = false;
        ThanksPanel.Active = false;
        // Has to follow ShowShelf, which hides this notice.
        connectProblem.Active = true;
        storeError?.Invoke("data_not_loaded");
    }

    /// <summary>
    /// Starts from empty shelves, because it also runs on videoStoreItemRefresh and would otherwise
    /// double the cards. Ad tiles are shelved before products, and payers get none.
    /// </summary>
    public void UpdateStoreItemList()
    {
        storeItems.Clear();
        Array.ForEach(Shelves, shelf => shelf.grid.Clear());
        if (Profile.Ad1_permission == 1 && !AdsLogic.IsPayer)
            InitStoreAdItem(Shelve(adTileTemplate, IapStoreShelf.Credits), premium: true);
        if (Profile.Ad2_permission == 1 && !AdsLogic.IsPayer)
            InitStoreAdItem(Shelve(adTileTemplate, IapStoreShelf.Dollars), premium: false);
        foreach (var (index, product) in StoreInfo.instance.items.Index())
        {
            var card = product.iapType == IapType.Pack ? packCardTemplate : specialCardTemplate;
            // The index is the place in StoreInfo's items, not in storeItems: with two ad tiles
            // present, product 0 is storeItems[2].
            InitStoreItem(Shelve(card, product.Shelf), index);
        }
        Array.ForEach(Shelves, shelf => shelf.Arrange());
    }

    public void ShowBuySuccessPanel() => ThanksPanel.Active = true;

    /// <summary>While a shelf shows, the back button only returns to the choice of shelves.</summary>
    public void SetBackLeavesStore(bool leaves) => SwitchPanel.activate = SwitchPanel.deactivate = leaves;

    /// <summary>
    /// Adds salesPercent as a plain number of units, not as a share: an Amount of 1000 with 200
    /// gives 1200. Without a chosen product the result is 0.
    /// </summary>
    public int GetAmountToBuy() => Chosen is { } pack ? pack.Amount + pack.salesPercent : 0;

    public override int GetDollarPrice() => GetAmountToBuy();

    public override int GetCreditPrice() => GetAmountToBuy();

    public override string GetProductName() => "money!";

    public override void ConfirmTransaction() { }

    protected override void OnEnabled()
    {
        CloudCustomRequests.playerRegisterSuccess += Registered;
        CloudCustomRequests.playerRegisterException += RegistrationFailed;
        CloudCustomRequests.getIapInfoSuccess += CatalogueLoaded;
        CloudCustomRequests.getIapInfoException += CatalogueFailed;
        AdsLogic.videoStoreItemRefresh += UpdateStoreItemList;
        platform = PlatformServices.Store;
        platform?.PurchasePending += OnMarketPurchasePending;
        platform?.PurchaseCancelled += OnMarketPurchaseCancelled;
        platform?.PurchaseFailed += OnMarketPurchaseFailed;

        ShowShelf(null);
        SetBackLeavesStore(true);
        shouldResumeTutorial = TutorialPanel.instance?.HasActiveStep() == true;
        if (shouldResumeTutorial)
            TutorialPanel.instance!.Node.Active = false;
        if (!mustOpenOffers)
            return;
        // Picks the shelf in the player's place, and only once: with the flag cleared, the next
        // opening waits for a choice again.
        storeShelfChosen = IapStoreShelf.Offers;
        mustOpenOffers = false;
        LoadData();
    }

    protected override void OnDisabled()
    {
        CloudCustomRequests.playerRegisterSuccess -= Registered;
        CloudCustomRequests.playerRegisterException -= RegistrationFailed;
        CloudCustomRequests.getIapInfoSuccess -= CatalogueLoaded;
        CloudCustomRequests.getIapInfoException -= CatalogueFailed;
        AdsLogic.videoStoreItemRefresh -= UpdateStoreItemList;
        platform?.PurchasePending -= OnMarketPurchasePending;
        platform?.PurchaseCancelled -= OnMarketPurchaseCancelled;
        platform?.PurchaseFailed -= OnMarketPurchaseFailed;
        if (shouldResumeTutorial)
            TutorialPanel.instance?.Node.Active = true;
    }

    static void OnMarketPurchasePending(string sku) => storeConfirm?.Invoke();

    static void OnMarketPurchaseCancelled(string sku) => storeCancelled?.Invoke();

    static void OnMarketPurchaseFailed(string sku, string message) => marketUnexpectedError?.Invoke();

    /// <summary>
    /// Detaches both, since either answer ends the wait. Removing a handler that isn't attached
    /// does nothing, so this can also run before the first request.
    /// </summary>
    static void StopAwaitingReward()
    {
        CloudCustomRequests.checkForUpdatesSuccess -= RewardCollected;
        CloudCustomRequests.checkForUpdatesException -= CollectingFailed;
    }

    static void RewardCollected()
    {
        StopAwaitingReward();
        PopupConnecting.instance?.Close();
        ShowSubscriptionReward();
    }

    static void CollectingFailed(Exception error)
    {
        StopAwaitingReward();
        PopupConnecting.instance?.Close();
        PopupConnectionProblem.instance?.Show("", true);
    }

    static void InitStoreAdItem(Node tile, bool premium) => tile.Require<StoreAdItem>().Init(premium);

    static void InitStoreItem(Node card, int itemIndex)
    {
        card.GetAllBelow<BuyItem>(includeInactive: true).ForEach(button => button.itemIndex = itemIndex);
        card.Require<StoreItemData>().Init(StoreInfo.instance.items[itemIndex]);
    }

    /// <summary>
    /// Indexes Shelves by the enum's number, so the order of that array must follow IapStoreShelf.
    /// The node is also kept in storeItems, which LockScroll walks.
    /// </summary>
    Node Shelve(Template card, IapStoreShelf shelf)
    {
        storeItems.Add(card.Instantiate(Shelves[(int)shelf].grid.Node));
        return storeItems[^1];
    }

    /// <summary>
    /// Null asks for the choice of shelves instead of a shelf. The connection notice is hidden in
    /// both cases, so a caller that wants it turns it on afterwards.
    /// </summary>
    void ShowShelf(IapStoreShelf? shown)
    {
        Array.ForEach(Shelves, shelf => shelf.Node.Active = shelf.iapShelf == shown);
        ChooseCurrencyPanel.Active = shown is null;
        noAdsInfo.Active = shown is not null && !AdsLogic.IsPayer;
        connectProblem.Active = false;
    }

    void Registered()
    {
        if (isRegistering)
            LoadData();
    }

    void RegistrationFailed(Exception error)
    {
        // The assignment clears the flag and passes false in one go: the failure notice shows, and
        // a later registration failure from elsewhere is ignored.
        if (isRegistering)
            DataLoaded(isRegistering = false);
    }

    void CatalogueLoaded() => DataLoaded(true);

    void CatalogueFailed(Exception error) => DataLoaded(false);
}
