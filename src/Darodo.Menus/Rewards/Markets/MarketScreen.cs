namespace Darodo.Menus;

/// <summary>A market that the server stocks: a card for each offer, and a countdown to the next stock.</summary>
/// <param name="connectingKey">What the connecting popup says during a refresh.</param>
public abstract class MarketScreen(int requestType, string category, string connectingKey) : AShop
{
    const int WaitWithoutTime = 60; // seconds, so that a server that never names a time is not asked without end

    public Template cardPrefab = null!;
    public Node t_rewards_container = null!;
    public ScrollView scrollView = null!;
    public MarketCard[] items = [];
    public MarketCard? selectedItem;
    public SwitchUIPanel switcher = null!;
    public BuyInGameItem buy_ingame_item = null!;
    public BoughtItemsPanel boughtItemsPanel = null!;
    public Label l_time = null!;

    readonly Countdown countdown = new();
    bool lacksTime;

    /// <summary>The server keeps the stock, and hands it out.</summary>
    public override bool AlwaysNeedsServer => true;

    protected abstract IEnumerable<MarketOffer> Stock { get; }
    protected abstract int RefreshSeconds { get; }

    /// <summary>Shows the stock that has just come.</summary>
    public void Init()
    {
        MenuController.ClearGrid(t_rewards_container);
        items =
        [
            .. Stock
                .Index()
                .Where(slot => slot.Item.items.Count > 0)
                .Select(slot => LayCard(slot.Item, slot.Index)),
        ];
        bool lackedTime = lacksTime;
        lacksTime = RefreshSeconds <= 1;
        countdown.RunUntil(
            TickClock.Ticks
                + (lacksTime && lackedTime ? WaitWithoutTime : RefreshSeconds) * TimeSpan.TicksPerSecond
        );
    }

    public void ExchangeClicked(MarketCard card)
    {
        selectedItem = card;
        buy_ingame_item.Buy();
    }

    public int GetItemId() => selectedItem!.GetId();

    public string GetItemName() => selectedItem!.GetSourceItemData().name;

    public override string GetProductName() => "";

    public override IReadOnlyList<PurchaseEntry> GetPurchaseRequest() =>
        [new(GetItemName(), category) { ["extra0"] = GetItemId() }];

    public override void ConfirmTransaction()
    {
        if (GetDollarPrice() is > 0 and var price)
            UserSettings.Instance.GiveCurrency(-price, UserSettings.CashCode, GetItemName(), category);
        selectedItem!.MarkAsSold();
        boughtItemsPanel.Init(UserSettings.Instance.PopReceivedItemsList() ?? []);
        switcher.SwitchAnyway();
    }

    protected override void OnStart() => StartRoutine(RewardWidgets.Settle(scrollView, null));

    protected override void OnEnabled()
    {
        selectedItem = null;
        CloudCustomRequests.getOnlineItemsSuccess += OnlineItemsSuccess;
        CloudCustomRequests.getOnlineItemsException += OnlineItemsException;
        // Opened without a stock, or after a failed refresh: the first frame fetches one.
        if (!countdown.timer_running)
            countdown.RunUntil(0);
    }

    protected override void OnDisabled()
    {
        CloudCustomRequests.getOnlineItemsSuccess -= OnlineItemsSuccess;
        CloudCustomRequests.getOnlineItemsException -= OnlineItemsException;
    }

    protected override void OnFrame()
    {
        // New cards under a deal in progress would leave it pointing at another offer.
        if (
            buy_ingame_item.IsDealing
            || PanelFadeScreen.IsClosingScreen
            || countdown.NewSecond() is not { } left
        )
            return;
        l_time.Text = Strings.SecondsToDHMS(left);
        if (left > 0)
            return;
        countdown.Stop();
        PopupConnecting.Ask(
            connectingKey,
            () => CloudCustomRequests.CloudRequestGetOnlineItems(requestType, 0, CloudCustomRequests.ScreenCall)
        );
    }

    MarketCard LayCard(MarketOffer offer, int slot)
    {
        var card = cardPrefab.Instantiate(t_rewards_container).Require<MarketCard>();
        card.Init(offer);
        card.SetId(slot);
        card.market = this;
        card.Node.LocalPosition = new(RewardWidgets.CardPitch * slot, 0, 0);
        return card;
    }

    void OnlineItemsSuccess(int callSourceFlag)
    {
        if (callSourceFlag != CloudCustomRequests.ScreenCall)
            return;
        PopupConnecting.instance?.Close();
        Init();
    }

    void OnlineItemsException(Exception error, int callSourceFlag)
    {
        if (callSourceFlag != CloudCustomRequests.ScreenCall)
            return;
        PopupConnecting.instance?.Close();
        PopupConnectionProblem.instance?.Show("", true);
    }
}
