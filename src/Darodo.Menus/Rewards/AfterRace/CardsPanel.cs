/*
 * Lets the player turn one card and grants the prize behind it. OnEnabled fetches the mock-ups,
 * which set the number of cards and the title; after the flash, InitCards deals them face down.
 * The first click runs CardClicked, which draws and stores the item through Claim, shows it and
 * starts the cloud requests. After that cardsToClaim is 0, which makes further card clicks do
 * nothing and lets OnClick leave.
 */
namespace Darodo.Menus;

/// <summary>The pick-a-card screen. The prize is drawn when a card is clicked; which card does not matter.</summary>
public sealed partial class CardsPanel : CardScreen<CardsPanel>
{
    /// <summary>
    /// Set by BonusPanel when it settles the race; it affects both the mock-ups offered and the
    /// draw among them.
    /// </summary>
    public static bool pveRaceCompletedFirstTime = true;

    /// <summary>What a won duel has prepared for the chapter's outro.</summary>
    public static List<Item> chapterRewards = [];

    List<Item> dropList = [];
    int cardsToClaim = 1;

    public static event Action<RaceEventType, string, int>? dropEvent;

    static SeasonController.RaceEvent Race => SeasonController.raceEventSelected!;

    static UserSettings Profile => UserSettings.Instance;

    /// <summary>
    /// Relies on dropList holding at least one item, which Mockups sees to.
    /// </summary>
    bool IsMystery => dropList[0].shirtIndex != 0;

    public void OnClick()
    {
        if (cardsToClaim == 0)
            AfterraceUI.instance!.LeaveWhenSaved();
    }

    protected override void OnCreated() => instance = this;

    protected override void OnEnabled()
    {
        // Must come before the title, which reads IsMystery from this list.
        dropList = Mockups();
        base.OnEnabled();
        var texts = Strings.Instance;
        PlayTitle(
            texts.get_u(IsMystery ? "MYSTERY" : "CLAIM YOUR"),
            texts.get_u(IsMystery ? "PRIZE" : "REWARD")
        );
    }

    protected override void InitCards()
    {
        GlobalClass.Instance.upgradeRecieved = GlobalClass.Instance.collectableRecieved = null;
        CardInfo.cardsToOpen = cardsToClaim = 1;
        LayOut(dropList.Count, IsMystery ? CardInfo.MysteryBack : CardInfo.CurrencyBack);
    }

    protected override void CardClicked(Node clicked)
    {
        // A second click would otherwise draw and grant another prize.
        if (cardsToClaim == 0)
            return;
        cardsToClaim--;
        KeepOnly(clicked);
        HintToContinue();
        var item = Claim();
        clicked.Require<CardInfo>().TurnTo(item);
        if (item.type is ItemTypes.Upgrade or ItemTypes.Piece or "misc")
            GlobalClass.Instance.panelToOpen = GlobalClass.Panel.Garage;
        // Started only after Claim has changed the profile.
        SceneCloudRequests.Instance!.StartCloudRequests();
    }

    /// <summary>
    /// An empty or missing list becomes a single cash mock-up, so there is a card to turn and a
    /// name to draw from.
    /// </summary>
    static List<Item> Mockups() =>
        SeasonController.Instance.GetRewardMockups(
            SeasonController.eventType,
            Race,
            pveRaceCompletedFirstTime,
            RaceResults.playerResult.position
        )
            is { Count: > 0 } mockups
            ? mockups
            : [ItemGenerator.HelperGenerateCurrencyItem(Currencies.Cash, 0)];

    /// <summary>
    /// Takes clicks off the cards, fades out those not chosen and slides the chosen one to the
    /// middle.
    /// </summary>
    void KeepOnly(Node chosen)
    {
        foreach (var card in drop)
        {
            card.Require<CardInfo>().Deactivate();
            var fade = card.Require<AlphaTween>();
            fade.Delay = 0;
            // Put at the end first, so that playing backwards fades a card out from fully shown.
            fade.ResetToEnd();
            fade.Play(forward: card == chosen);
            // A single card needs no slide.
            if (card == chosen && drop.Count > 1)
                card.Add(
                    new PositionTween
                    {
                        From = card.LocalPosition,
                        To = card.LocalPosition with { X = 0 },
                        Duration = fade.Duration,
                    }
                );
        }
    }

    /// <summary>
    /// Draws the prize, strikes it from what is owed and puts it in the inventory. An online race
    /// takes the server's item, but if the reply failed the prize is drawn locally.
    /// </summary>
    Item Claim()
    {
        bool online = EnumHandler.IsMultiplayer(SeasonController.eventType);
        if (online)
            Profile.Pvp_races_comp++;
        var item = online && !SceneCloudRequests.Instance!.pvpException ? TakeServerItem() : DrawItem();
        Profile.Owed.Strike(Source);
        // A pending item is shown but not yet added, and dropEvent is not raised for it.
        if (!item.isPending)
        {
            Inventory.AddItem(item, Source);
            dropEvent?.Invoke(SeasonController.eventType, item.name, item.amount);
        }
        TqDebug.Log($"{item.name} {item.type} {item.rarity}");
        return item;
    }

    internal static string Source =>
        Race.eventType switch
        {
            RaceEventType.Seasons => "faucet_drop_pve",
            RaceEventType.Revenge => "faucet_drop_pve_revenge",
            RaceEventType.CashRace => "faucet_drop_pve_cash",
            RaceEventType.OnlineCup => "faucet_drop_pvp_world_cup",
            RaceEventType.OnlineSeries => "faucet_drop_pvp_series",
            _ => "faucet_drop_unknown",
        };
}
