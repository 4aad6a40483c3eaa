namespace Darodo.Menus;

/// <summary>The button of a shelf.</summary>
public sealed class MarkCurrencyChosen : Component
{
    public IapStoreShelf iapStoreShelf;

    public void OnClick() => CurrencyStore.instance!.storeShelfChosen = iapStoreShelf;
}
