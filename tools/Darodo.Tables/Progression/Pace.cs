namespace Darodo.Tables;

/// <summary>The curves that tie the campaign together: how opponents, purses and experience grow.</summary>
static class Pace
{
    public const int Chapters = 16;
    public const int ChapterLength = 7;
    public const int Events = Chapters * ChapterLength + 1;
    public const int TopPlayerLevel = 74;

    /// <summary>The rows of a table that is read by upgrade level.</summary>
    public const int Levels = 100;

    /// <summary>The upgrade level of an event's strongest opponent: two chapters take it through one grade of car.</summary>
    public static int OpponentLevel(int eventIndex) =>
        eventIndex * CarLadder.StartLevel(1) / (2 * ChapterLength);

    /// <summary>Where a player who wins every race stands on reaching that level: the top level comes with the last event.</summary>
    public static int EventAtPlayerLevel(int playerLevel) => playerLevel * (Events - 1) / TopPlayerLevel;

    /// <summary>The cash for a win against that level, and the unit in which every price is set.</summary>
    /// <remarks>Nothing but its price keeps a car from the player: on a flatter curve, saving up would skip several grades.</remarks>
    public static double Purse(int level) => 500 * Math.Pow(1.06, level);

    public static int WinExperience(int level) => 100 + 5 * level;

    /// <summary>The power index asked of a car that may be some levels behind; matches the weights of difficulty2.json.</summary>
    public static int PowerNeeded(int level, int slack) => level <= slack ? 0 : 100 + 10 * (level - slack);

    /// <summary>Rounds to two significant digits, as a price tag would.</summary>
    public static int Round(double amount)
    {
        double step = Math.Max(5, Math.Pow(10, Math.Floor(Math.Log10(amount)) - 1));
        return (int)(Math.Round(amount / step) * step);
    }

    /// <summary>A row with the keys "p1" to "p6".</summary>
    public static Dictionary<string, int> ByPlace(double[] shares, Func<double, int> amount) =>
        shares.Index().ToDictionary(place => $"p{place.Index + 1}", place => amount(place.Item));

    public static IEnumerable<T> Rows<T>(int count, Func<int, T> row) => Enumerable.Range(0, count).Select(row);
}
