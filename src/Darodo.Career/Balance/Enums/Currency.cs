namespace Darodo.Career;

/// <summary>What a shop price is in. These are not the profile's currency codes.</summary>
public enum Currency
{
    Dollars,
    Credits,
    Both,
    Fuel,
    Xp,
    Medals,
}
