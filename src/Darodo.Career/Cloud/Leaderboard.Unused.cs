namespace Darodo.Career;

public sealed partial class Leaderboard
{
    public static Leaderboard Instance => field ??= new();

    public static List<LeaderboardPage> LeaderboardPages => leaderboardPages;

    public static int GetMaxPages() => numPages;

    public static int GetPlayerPage() => playerPage;

    /// <summary>Without avatar, name and country, which are the profile's.</summary>
    public static BoardEntry GetPlayerEntry() => playerEntry;
}
