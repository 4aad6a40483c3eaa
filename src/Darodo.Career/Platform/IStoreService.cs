namespace Darodo.Career;

/// <summary>A store that sells packs for real money. Its events carry the product's SKU and come on the main thread.</summary>
public interface IStoreService
{
    event Action<string>? PurchasePending;
    event Action<string>? PurchaseCancelled;

    /// <summary>Gives the SKU and the reason.</summary>
    event Action<string, string>? PurchaseFailed;

    /// <summary>False for a stand-in that can sell nothing, and the screens then say so.</summary>
    bool CanSell => true;

    /// <summary>Connects, and looks up the prices of these products. A store with nothing to connect to may leave it out.</summary>
    void Open(IEnumerable<IapPacks> products) { }

    /// <summary>The product's local price; null when the store does not know it.</summary>
    StoreProduct? FindProduct(string sku);

    void StartPurchase(string sku);
}
