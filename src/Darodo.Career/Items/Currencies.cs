namespace Darodo.Career;

/// <summary>The names of the currencies as items, as the tables, the profile and the server write them.</summary>
public static class Currencies
{
    public const string Cash = "currency_soft";
    public const string Credits = "currency_premium";
    public const string Xp = "currency_xp";
    public const string Medals = "currency_medals";
    public const string Fuel = "currency_fuel";
}
