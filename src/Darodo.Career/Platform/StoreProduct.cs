namespace Darodo.Career;

/// <summary>What a store asks for a product, in the player's own currency.</summary>
public sealed record StoreProduct(decimal Price, string CurrencyCode);
