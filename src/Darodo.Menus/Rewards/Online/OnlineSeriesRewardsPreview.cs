/*
 * Shows the series rewards as a row of cards, with a marker on the next one to win and the
 * cash-out button under the last one earned. The row is rebuilt whenever the panel opens. Cashing
 * out sends a request; on success Collected fills the results panel, which grants the rewards, and
 * then switches to it.
 */
namespace Darodo.Menus;

/// <summary>The rewards of a series in race order, and the button that cashes out those earned so far.</summary>
public sealed class OnlineSeriesRewardsPreview : MenuPanel<OnlineSeriesRewardsPreview>
{
    public Label l_bot = null!;
    public Template card_prefab = null!;
    public Node t_rewards_container = null!;
    public Node b_cash_out = null!;
    public Node t_selection = null!;
    public ScrollView scroller = null!;
    public SwitchUIPanel swithcer = null!;
    public OnlineSeriesResultsPanel resultsPanel = null!;

    readonly List<Node> rewards = [];

    public void Init()
    {
        var tiers = OnlineEventsManager.Instance.onlineSeries.GetRewardTiers();
        rewards.DestroyAll();
        rewards.AddRange(tiers.Select(AddCard));
        // It is -1 when no tier comes next, which hides both the marker and the button.
        int next = tiers.FindIndex(tier => tier.isNextReward);
        t_selection.Active = next >= 0;
        // With next at 0 nothing has been earned yet, so there is nothing to cash out.
        b_cash_out.Active = next >= 1;
        t_selection.LocalPosition = new(RewardWidgets.CardPitch * next, 0, 0);
        // One card before the marker: with next at 2 the marker stands at 1020 and the button at
        // 510.
        b_cash_out.LocalPosition = new(RewardWidgets.CardPitch * (next - 1), -340, 0);
        l_bot.Text =
            next < 0 ? "" : Strings.Instance.get_o(next == 0 ? "_complete_first_event" : "_continue_jackpot");
        // The first two cards need no centring, so the view then stays at its start.
        StartRoutine(RewardWidgets.Settle(scroller, next >= 2 ? rewards[next] : null));
    }

    /// <summary>
    /// Only sends the request, from the callback given to Ask; the outcome arrives in Collected or
    /// Failed.
    /// </summary>
    public void CashOut() =>
        PopupConnecting.Ask(
            "_collecting_rewards_cashout",
            () =>
                CloudCustomRequests.CloudRequestCollectRewards(
                    onlineCupRewards: false,
                    onlineSeriesRewards: true
                )
        );

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Init();
        CloudCustomRequests.collectRewardsSuccess += Collected;
        CloudCustomRequests.collectRewardsException += Failed;
    }

    /// <summary>
    /// The events are static and would go on calling a closed panel, which could then grant rewards
    /// through Collected.
    /// </summary>
    protected override void OnDisabled()
    {
        CloudCustomRequests.collectRewardsSuccess -= Collected;
        CloudCustomRequests.collectRewardsException -= Failed;
    }

    Node AddCard(OnlineSeriesRewardTier tier, int index)
    {
        var card = card_prefab.Place<CardInfo>(t_rewards_container, new(RewardWidgets.CardPitch * index, 0, 0));
        card.InitItem(tier.reward, isPreview: false);
        card.InitClosed(CardInfo.MysteryBack);
        // Earned rewards and the next one lie face up; later ones stay a mystery.
        card.SetOpen(tier.isOpened || tier.isNextReward);
        card.HideOrangeHeader();
        card.HideMaterialRraity();
        card.Deactivate();
        // Only a tier that is opened and is not the next one keeps this header.
        if (!tier.isOpened || tier.isNextReward)
            card.HideBlueeHeader();
        return card.Node;
    }

    // Filling the results also fetches the events again.
    void Collected()
    {
        PopupConnecting.Instance?.Close();
        // The results must be filled before the switch shows them.
        resultsPanel.Init();
        swithcer.SwitchAnyway();
    }

    static void Failed(Exception error)
    {
        PopupConnectionProblem.Instance?.Show("", withAnimation: true);
        PopupConnecting.Instance?.Close();
    }
}
