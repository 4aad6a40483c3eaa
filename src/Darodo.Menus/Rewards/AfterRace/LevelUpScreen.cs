/*
 * Shows the rewards of a level-up over the results panel, which it hides by alpha and not by
 * switching it off. The rewards are granted in InitCards, before a card is turned, so turning them
 * is only display. When no cards are left, ActivatePanelTouch admits taps and keys, and OnClick
 * closes the screen and hands control back to ResultsPanel.
 */
namespace Darodo.Menus;

/// <summary>Opens over the results, grants a level's rewards at once, and lets the player turn their cards.</summary>
public abstract class LevelUpScreen<T>(string titleKey, string source) : CardScreen<T>
    where T : LevelUpScreen<T>
{
    public Panel panel_results = null!;
    public PadAnyKey anyKey = null!;

    protected List<Item> items = [];

    public void OnClick()
    {
        panel_results.Alpha = 1;
        Node.Active = false;
        panel_results.Node.Require<ResultsPanel>().LvlOrRankUpClosed();
    }

    public virtual void CollectClicked() => OnClick();

    protected abstract List<Item> Rewards();

    protected virtual void GiveFuel(int units) { }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        panel_results.Alpha = 0;
        anyKey.Enabled = false;
        PlayTitle("", Strings.Instance.get_u(titleKey) + "!");
    }

    protected override void InitCards()
    {
        // Struck off together with the grant, so the level's rewards are not still owed once
        // given.
        UserSettings.Instance.Owed.Strike(source);
        items = Rewards();
        items.ForEach(Grant);
        CardInfo.cardsToOpen = items.Count;
        LayOut(items.Count, CardInfo.UpgradeBack);
        // With no cards to turn, no click could ever open the way out.
        if (items.Count == 0)
            ActivatePanelTouch();
    }

    // The rewards come from the end of the list, whichever card is turned.
    protected override void CardClicked(Node clicked)
    {
        if (!drop.Contains(clicked))
        {
            TqDebug.Log("We didn't find the clicked card in drop pool");
            return;
        }
        var card = clicked.Require<CardInfo>();
        card.Deactivate();
        // With cardsToOpen at 3 the card shows items[2], so the count must not exceed the size of
        // the list.
        card.TurnTo(items[CardInfo.cardsToOpen - 1]);
    }

    protected override void ActivatePanelTouch()
    {
        base.ActivatePanelTouch();
        HintToContinue();
        anyKey.Enabled = true;
    }

    /// <summary>
    /// Handles credits, cash and fuel; an item of another name is shown but adds nothing here.
    /// </summary>
    void Grant(Item item)
    {
        if (item.name == Currencies.Credits)
            UserSettings.Instance.GiveCurrency(item.amount, UserSettings.CreditsCode, source);
        else if (item.name == Currencies.Cash)
            UserSettings.Instance.GiveCurrency(item.amount, UserSettings.CashCode, source);
        else if (item.name == Currencies.Fuel)
            GiveFuel(item.amount);
    }
}
