/*
 * Fills the closing screen of a series from its reward status and lays out one card for each
 * collected reward. Init grants won items straight away, so the cards only reveal what the player
 * already has. CardClicked counts the cards down, and Tapped leaves once none are left to open;
 * after a lost series it leaves at the first tap.
 */
namespace Darodo.Menus;

/// <summary>The end of a series. A won one is granted as the screen is filled; a lost one shows its rewards crossed out.</summary>
public sealed partial class OnlineSeriesResultsPanel : MenuPanel<OnlineSeriesResultsPanel>
{
    const int Won = 1;

    public Template card_prefab = null!;
    public Node t_card_container = null!;
    public Node t_scroller = null!;
    public ScrollView scroller = null!;
    public Label l_title_2 = null!;
    public Label l_place = null!;
    public Label l_bot = null!;
    public SwitchUIPanel switcher = null!;

    readonly List<Node> cards = [];
    /// <summary>
    /// Won cards still face down. It is 0 from the start for a lost series, whose cards are already
    /// open.
    /// </summary>
    int cardsToOpen;
    bool success;

    public static event Action<RaceEventType, string, int>? rewardEvent;
    public static event Action<bool, int>? onlineSeriesResult;

    /// <summary>
    /// Each call for a won series grants the rewards again, so call it once for each collection.
    /// </summary>
    public void Init()
    {
        var texts = Strings.Instance;
        var series = OnlineEventsManager.Instance.onlineSeries;
        success = series.rewardsStatus == Won;
        l_title_2.Text = texts.get_u(success ? "_title_online_series_rewards" : "_title_online_series_failed");
        l_place.Text = success
            ? string.Format(texts.get_o("_you_completed_0_of_1"), series.winRacesCount, series.pvpEvents.Count)
            : texts.get_o("_better_luck");
        l_bot.Text = success ? RewardWidgets.CollectHint : RewardWidgets.ContinueHint;
        onlineSeriesResult?.Invoke(success, series.winRacesCount);
        // The rewards are read and granted before the settings are saved and the race data is
        // fetched anew.
        LayOut(series.GetCollectedRewards());
        UserSettings.Instance.SaveSettings();
        CloudCustomRequests.CloudRequestGetPvpRaceData();
    }

    public void Tapped()
    {
        if (cardsToOpen == 0)
            switcher.SwitchAnyway();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        StartRoutine(RewardWidgets.Settle(scroller, null));
    }

    void LayOut(List<Item> rewards)
    {
        // Cards are 510 apart, so 3 need 1530. A row wider than the design goes into the scroller
        // from x = 0; a narrower one is centred on the panel.
        bool needsScroll = WidgetRoot.DesignWidth < RewardWidgets.CardPitch * rewards.Count;
        t_scroller.Active = needsScroll;
        cardsToOpen = success ? rewards.Count : 0;
        cards.DestroyAll();
        foreach (var (index, item) in rewards.Index())
        {
            var card = needsScroll
                ? card_prefab.Place<CardInfo>(t_card_container, new(RewardWidgets.CardPitch * index, 0, 0))
                : card_prefab.Place<CardInfo>(Node, new(RewardWidgets.CentredX(index, rewards.Count), 0, 0));
            card.InitClosed(CardInfo.CurrencyBack);
            // The preview has marked the rewards as pending, which they no longer are.
            item.isPending = false;
            if (success)
                Grant(item, card);
            else
                CrossOut(card);
            card.InitItem(item, isPreview: false);
            cards.Add(card.Node);
        }
    }

    void Grant(Item item, CardInfo card)
    {
        // The item is added now rather than when its card is tapped.
        Inventory.AddItem(item, "faucet_reward_pvp_series");
        rewardEvent?.Invoke(RaceEventType.OnlineSeries, item.name, item.amount);
        card.cardClicked = CardClicked;
    }

    static void CrossOut(CardInfo card)
    {
        // A lost reward is shown face up and takes no taps, so it never reaches CardClicked.
        card.Deactivate();
        card.SetOpen(true);
        card.SetCrossed(true);
    }

    void CardClicked(CardInfo card)
    {
        card.Turn();
        card.Deactivate();
        // The handler is dropped so that one card cannot be counted twice.
        card.cardClicked = null;
        if (--cardsToOpen > 0)
            return;
        // Reached when the last card is turned; from here Tapped may leave.
        t_scroller.Active = false;
        l_bot.Text = RewardWidgets.ContinueHint;
    }
}
