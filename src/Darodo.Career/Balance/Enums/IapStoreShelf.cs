namespace Darodo.Career;

/// <summary>The shelves of the currency store.</summary>
public enum IapStoreShelf
{
    Dollars,
    Credits,
    Offers,
}
