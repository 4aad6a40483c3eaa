namespace Darodo.Menus;

/// <summary>How a car can be had.</summary>
public enum CarStatus
{
    Owned,

    /// <summary>With the server's special offer.</summary>
    Offered,

    /// <summary>By its blueprints.</summary>
    InPieces,
    ForSale,
}
