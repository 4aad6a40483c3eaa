/*
 * Hands over a purchase and lets the player turn its cards. Init adds each item to the inventory
 * and lays out a closed card for it, CardClicked counts the turned cards down, and Tapped leaves
 * the panel once none is left.
 */
namespace Darodo.Menus;

/// <summary>Shows what a market has delivered, face down. The items are the player's before any card is turned.</summary>
public abstract partial class BoughtItemsPanel(string source) : Component
{
    public Template cardPrefab = null!;
    public Node t_cards_container = null!;
    public ScrollView scrollView = null!;
    public SwitchUIPanel switcher = null!;
    public Label l_bot = null!;
    public PadAnyKey padAnyKey = null!;
    public CardInfo[] cards = [];
    public int cardsToOpen;

    public void Init(Item[] prizes)
    {
        MenuController.ClearGrid(t_cards_container);
        cardsToOpen = prizes.Length;
        // The spread runs Deliver once per prize, here and now. A lazy query kept in its place
        // would add the items again each time it was read.
        cards = [.. prizes.Select((prize, i) => Deliver(prize, RewardWidgets.CentredX(i, prizes.Length)))];
        ShowHint();
    }

    public void CardClicked(CardInfo card)
    {
        card.Turn();
        card.Deactivate();
        // A turned card stops reporting, so that it cannot lower cardsToOpen twice.
        card.cardClicked -= CardClicked;
        cardsToOpen--;
        ShowHint();
    }

    public void Tapped()
    {
        if (cardsToOpen > 0)
            return;
        // Turned off before the switch, so that another key press does not ask for it again.
        padAnyKey.Enabled = false;
        switcher.SwitchAnyway();
    }

    protected override void OnEnabled() => StartRoutine(RewardWidgets.Settle(scrollView, null));

    CardInfo Deliver(Item prize, float x)
    {
        Inventory.AddItem(prize, source);
        var card = cardPrefab.Place<CardInfo>(t_cards_container, new(x, 0, 0));
        card.InitItem(prize, false);
        card.InitClosed(CardInfo.CurrencyBack);
        card.cardClicked += CardClicked;
        return card;
    }

    void ShowHint()
    {
        l_bot.Key = cardsToOpen > 0 ? "tut_tap_screen_to_collect" : "tut_tap_screen_to_continue";
        padAnyKey.Enabled = cardsToOpen == 0;
    }
}
