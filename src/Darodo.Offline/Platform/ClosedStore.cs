namespace Darodo.Offline;

/// <summary>Stands in for the platform's store: it knows no local prices, and every purchase fails.</summary>
public sealed class ClosedStore : IStoreService
{
    public event Action<string, string>? PurchaseFailed;

    public event Action<string>? PurchasePending
    {
        add { }
        remove { }
    }

    public event Action<string>? PurchaseCancelled
    {
        add { }
        remove { }
    }

    public bool CanSell => false;

    public StoreProduct? FindProduct(string sku) => null;

    public void StartPurchase(string sku) =>
        NextFrame.Run(() => PurchaseFailed?.Invoke(sku, "No store is connected."));
}
