namespace Darodo.Game;

/// <summary>The currency store's catalogue.</summary>
public sealed class StoreInfo
{
    public static readonly StoreInfo instance = new();

    public void LoadItems(Json itemsFromCloud)
    {
        // TODO(shop): read "iap_products".
    }
}
