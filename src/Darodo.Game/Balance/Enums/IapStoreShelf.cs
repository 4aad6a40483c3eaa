namespace Darodo.Game;

/// <summary>The shelves of the currency store.</summary>
public enum IapStoreShelf
{
    Dollars,
    Credits,
    Offers,
}
