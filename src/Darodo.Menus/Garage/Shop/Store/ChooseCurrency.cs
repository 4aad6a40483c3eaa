namespace Darodo.Menus;

/// <summary>The store's first page, on which a shelf is chosen.</summary>
public sealed class ChooseCurrency : MenuPanel<ChooseCurrency>
{
    protected override void OnEnabled()
    {
        base.OnEnabled();
        CurrencyStore.instance!.lastPackageIndexChosen = 0;
        StartRoutine(RestoreBackButton());
    }

    // Not at once, or the click that has led back here would also leave the store.
    static IEnumerable<Wait> RestoreBackButton()
    {
        yield return Wait.EndOfFrame;
        CurrencyStore.instance!.SetBackLeavesStore(true);
    }
}
