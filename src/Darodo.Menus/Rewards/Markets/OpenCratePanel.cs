/*
 * Holds the items of an opened crate and gives them to the player one click at a time. Receive
 * stores them and notes them as owed, and InitCards, which must come later, lays one closed card
 * for each. DropClicked then claims the next item through ClaimNext, and once cardsToClaim reaches
 * 0, OnClick may close the panel. Quitting or destroying the panel claims whatever is left.
 */
namespace Darodo.Menus;

/// <summary>Lays a crate's items out as face-down cards. Whichever card is clicked, it holds the next item.</summary>
public sealed class OpenCratePanel : MenuPanel<OpenCratePanel>
{
    public static bool crateIsAnimating;

    public Node card_scroll = null!;
    public Template cardPrefab = null!;
    public ScrollView scrollView = null!;
    public Node tap_tip_obj = null!;
    public Label l_tap = null!;
    public PadAnyKey padAnyKey = null!;
    public string cardClick = "collect";
    public Node[] drop = [];
    /// <summary>
    /// Counts down from items.Count to 0 and also gives the next item's place, counted from the end
    /// of the list.
    /// </summary>
    public int cardsToClaim;
    public bool premiumCards;
    public List<Item> items = [];

    public static event Action? screenClosed;

    /// <summary>For each claimed item: whether the crate was a classic one, the item's name, and its amount.</summary>
    public static event Action<bool, string, int>? dropEvent;

    public static string SourceOf(bool premium) => premium ? "faucet_lottery_vip" : "faucet_lottery_classic";

    /// <summary>Takes charge of the items as soon as they are paid for, so that no end of the game can lose them.</summary>
    public void Receive(List<Item> itemsIn, bool isPremium)
    {
        items = itemsIn;
        premiumCards = isPremium;
        cardsToClaim = itemsIn.Count;
        UserSettings.Instance.Owed.Note(SourceOf(isPremium), items);
    }

    public void InitCards()
    {
        int count = CardInfo.cardsToOpen = items.Count;
        drop = [.. Enumerable.Range(0, count).Select(i => LayCard(RewardWidgets.DealtX(i, count)))];
        scrollView.Node.Parent!.Active = tap_tip_obj.Active = true;
        scrollView.ScrollToStart();
        l_tap.Key = "tut_tap_screen_to_collect";
        crateIsAnimating = false;
    }

    public void DropClicked(Node card)
    {
        // The click event is static, so a click on a card that this panel did not lay can arrive
        // here too.
        if (cardsToClaim == 0 || !drop.Contains(card))
            return;
        var info = card.Require<CardInfo>();
        UiSounds.Play(cardClick);
        info.Deactivate();
        info.TurnTo(ClaimNext());
        if (cardsToClaim > 0)
        {
            // Ten cards are wider than the screen.
            var next = drop.First(other => other.Require<HitBox>().Enabled);
            scrollView.Node.Require<MoveToVisible>().Move(next.Require<Widget>());
            return;
        }
        // The last item is claimed, so OnClick will now let the panel close.
        l_tap.Key = "tut_tap_screen_to_continue";
        padAnyKey.Enabled = true;
    }

    public void OnClick()
    {
        if (crateIsAnimating || cardsToClaim > 0)
            return;
        MenuController.ClearGrid(card_scroll);
        padAnyKey.Enabled = Node.Active = false;
        screenClosed?.Invoke();
    }

    protected override void OnCreated() => instance = this;

    protected override void OnEnabled()
    {
        CardInfo.clickOnCard += DropClicked;
        base.OnEnabled();
    }

    /// <summary>
    /// Hides the cards but claims nothing; unclaimed items still count in cardsToClaim.
    /// </summary>
    protected override void OnDisabled()
    {
        CardInfo.clickOnCard -= DropClicked;
        scrollView.Node.Parent!.Active = tap_tip_obj.Active = false;
    }

    protected override void OnAppQuit() => ClaimTheRest();

    /// <summary>
    /// If quitting has already claimed the items, cardsToClaim is 0 and this does nothing.
    /// </summary>
    protected override void OnDestroyed() => ClaimTheRest();

    Node LayCard(float x)
    {
        var card = cardPrefab.Place<CardInfo>(card_scroll, new(x, 40, 0));
        card.InitClosed(CardInfo.CurrencyBack);
        return card.Node;
    }

    Item ClaimNext()
    {
        // The index is taken before the count drops. With three items, the clicks read items[^3],
        // items[^2] and items[^1], which is the list's own order.
        var item = items[^cardsToClaim--];
        UserSettings.Instance.Owed.Strike(item);
        Inventory.AddItem(item, SourceOf(premiumCards));
        dropEvent?.Invoke(!premiumCards, item.name, item.amount);
        return item;
    }

    void ClaimTheRest()
    {
        if (cardsToClaim == 0)
            return;
        while (cardsToClaim > 0)
            ClaimNext();
        // One save after the loop covers all the items claimed in it.
        UserSettings.Instance.SaveSettings();
    }
}
