/*
 * Fills the closing screen of a cup with the final rank and one face-down card for each reward.
 * Init adds the items to the inventory before any card is seen, then asks for fresh race data.
 * Tapped works in two steps that cardsOpen tells apart: it first turns all the cards, then
 * switches panels.
 */
namespace Darodo.Menus;

/// <summary>The end of a cup: it grants the rewards as it is filled, the first tap shows them, the second leaves.</summary>
public sealed partial class WorldCupResultsPanel : MenuPanel<WorldCupResultsPanel>
{
    public Template card_prefab = null!;
    public Label l_header = null!;
    public Label l_rank = null!;
    public Label l_tap = null!;
    public SwitchUIPanel swithcer = null!;

    readonly List<Node> cards = [];
    bool cardsOpen;

    public static event Action<RaceEventType, string, int>? rewardEvent;

    public void Init()
    {
        var texts = Strings.Instance;
        var cup = OnlineEventsManager.Instance.onlineCup;
        l_header.Text = texts.get_u("_title_cup_rewards");
        l_rank.Text = string.Format(
            texts.get_o("_you_ranked_0"),
            $"#{cup.rank + 1} ({texts.get_u("TOP")} {cup.percent + 1}%)."
        );
        l_tap.Text = RewardWidgets.CollectHint;
        cards.DestroyAll();
        foreach (var (index, item) in cup.rewards.Index())
        {
            // Granted here, not on the tap, so a second call of Init would grant the same rewards
            // again.
            Inventory.AddItem(item, "faucet_reward_pvp_world_cup");
            rewardEvent?.Invoke(RaceEventType.OnlineCup, item.name, item.amount);
            var card = card_prefab.Place<CardInfo>(
                Node,
                new(RewardWidgets.CentredX(index, cup.rewards.Count), 20, 0)
            );
            card.InitItem(item, isPreview: false);
            card.InitClosed(CardInfo.CurrencyBack);
            // Single cards take no taps, since Tapped turns them all together.
            card.Deactivate();
            cards.Add(card.Node);
        }
        CloudCustomRequests.CloudRequestGetPvpRaceData();
        // Both are reset so that a refilled panel again needs a tap to open the cards before it
        // can be left.
        swithcer.Enabled = cardsOpen = false;
    }

    public void Tapped()
    {
        if (cardsOpen)
        {
            swithcer.SwitchAnyway();
            return;
        }
        swithcer.Enabled = cardsOpen = true;
        // The list keeps nodes for DestroyAll, so each card's CardInfo is looked up again.
        cards.ForEach(card => card.Require<CardInfo>().Turn());
        UiSounds.Play("collect");
        l_tap.Text = RewardWidgets.ContinueHint;
    }
}
