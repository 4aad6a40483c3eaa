/*
 * Runs an endless preview of a crate's possible contents on one card. Start clears the previous
 * run, resets the lottery's reel, shows a first item and begins the routine that swaps items. Stop
 * ends the routine and puts the fade back to its start.
 */
namespace Darodo.Menus;

/// <summary>A card that shows, one after another, what the selected crate may hold.</summary>
public sealed class CrateShowcase : Component
{
    const float SecondsShown = 2;

    public CardInfo cardInfo = null!;

    /// <summary>Fades the card out.</summary>
    public AlphaTween fade = null!;

    bool classicCrates;
    Routine? reel;

    public void Start(bool classic)
    {
        Stop();
        classicCrates = classic;
        Lottery.Instance.ResetShowcaseReel();
        ShowItemOnCard();
        reel = StartRoutine(ResetCardAnimation());
    }

    public void Stop()
    {
        reel?.Stop();
        fade.Enabled = false;
        fade.ResetToStart();
    }

    IEnumerable<Wait> ResetCardAnimation()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsShown);
            fade.Restart();
            yield return Wait.Seconds(fade.Duration);
            // The item is changed while the card is faded out, and Rewind then brings it back into
            // view.
            ShowItemOnCard();
            fade.Rewind();
            yield return Wait.Seconds(fade.Duration);
        }
    }

    void ShowItemOnCard()
    {
        cardInfo.CloseEverything();
        cardInfo.Deactivate();
        // Without an item the card stays closed, and the routine asks again on its next round.
        if (Lottery.Instance.GenerateRandomShowcaseItem(classicCrates) is not { } item)
            return;
        cardInfo.InitItem(item, true);
        cardInfo.HideFooter();
        if (item.isFeatured)
            cardInfo.ShowOrangeHeader(Strings.Instance.get_u("INCREASED ODDS"));
        // The count appears only for pieces, and only from two up.
        cardInfo.ShowCardCount(item.type == ItemTypes.Piece && item.amount > 1, item.amount);
        cardInfo.SetOpen(true);
    }
}
