namespace Darodo.Offline;

/// <summary>One priced entry of a purchase. Cash has no part in it: the game charges that itself.</summary>
/// <param name="Deliver">Changes the server's state and gives the goods; run only once the whole purchase is affordable.</param>
sealed record Deal(int Price, Func<IEnumerable<Goods>>? Deliver = null, string Balance = Deal.Credits)
{
    public const string Credits = "prem";
    public const string Experience = "xp";
    public const string Medals = "medals";
}
