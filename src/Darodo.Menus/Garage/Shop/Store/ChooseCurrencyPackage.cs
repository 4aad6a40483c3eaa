/*
 * Lays out a shelf's items and takes over the store's return button while the shelf is shown.
 * Enabling announces the shelf, stops the button from leaving the store, and makes it switch back
 * to ChooseCurrencyPanel; disabling takes that handler away again.
 */
namespace Darodo.Menus;

/// <summary>A shelf of the store.</summary>
public sealed class ChooseCurrencyPackage : Component
{
    public IapStoreShelf iapShelf;
    public CellGrid grid = null!;
    public ScrollView scrollView = null!;
    public DotScrollBar dotScrollbar = null!;
    public Node emptyNote = null!;

    SwitchUIElements? switchElements;
    Button? returnButton;

    public static event Action? screenActivatedSoft;
    public static event Action? screenActivatedPrem;
    public static event Action? screenActivatedOffer;

    /// <summary>
    /// Needed again whenever the grid's items change, since the dots and the empty note are worked
    /// out from them here.
    /// </summary>
    public void Arrange()
    {
        grid.Arrange();
        scrollView.ScrollToStart();
        dotScrollbar.UpdateDotList(grid);
        emptyNote.Active = grid.Items().Count == 0;
    }

    protected override void OnEnabled()
    {
        var announce = iapShelf switch
        {
            IapStoreShelf.Dollars => screenActivatedSoft,
            IapStoreShelf.Credits => screenActivatedPrem,
            _ => screenActivatedOffer,
        };
        announce?.Invoke();
        var store = CurrencyStore.instance!;
        store.SetBackLeavesStore(false);
        switchElements = store.SwitchElements;
        returnButton = store.ReturnButton;
        switchElements.deactivateUI = [Node, store.noAdsInfo];
        switchElements.activateUI = [store.ChooseCurrencyPanel];
        returnButton.Clicks.Add(switchElements.SwitchElementsActivity);
        Arrange();
    }

    /// <summary>
    /// OnEnabled sets returnButton and switchElements together, so switchElements is present
    /// whenever returnButton is.
    /// </summary>
    protected override void OnDisabled() => returnButton?.Clicks.Remove(switchElements!.SwitchElementsActivity);
}
