/*
 * Keeps the latest leaderboard answer in static fields, which PopulateLeaderboard fills from the
 * server's short keys. Screens read the fields directly and find a page through GetPageId, because
 * a page's index and its place in the list can differ.
 */
namespace Darodo.Career;

/// <summary>The server's last leaderboard answer.</summary>
public sealed partial class Leaderboard
{
    public static int numPages;
    public static int playerPage;
    public static BoardEntry playerEntry = new();
    public static List<LeaderboardPage> leaderboardPages = [];

    /// <summary>Where in the list the page of this index is; -1 when it is not loaded.</summary>
    public static int GetPageId(int lb_page) => leaderboardPages.FindIndex(page => page.index == lb_page);

    /// <summary>
    /// Replaces the former answer instead of merging with it, so pages loaded earlier are gone
    /// afterwards and list places from GetPageId have to be looked up again.
    /// </summary>
    public static void PopulateLeaderboard(Json answer)
    {
        numPages = answer["np"].Int;
        playerPage = answer["ppg"].Int;
        playerEntry = new()
        {
            experience = answer["pe"].Int,
            rank = answer["pr"].Int,
            position = answer["pp"].Int,
            wins = answer["pw"].Int,
            loses = answer["pl"].Int,
        };
        leaderboardPages = [.. answer["pages"].Select(ReadPage)];
    }

    /// <summary>
    /// The index is kept as sent: if pages 4 and 5 arrive, they lie at places 0 and 1, and
    /// GetPageId(5) gives 1.
    /// </summary>
    static LeaderboardPage ReadPage(Json page) =>
        new() { index = page["page_index"].Int, entries = [.. page["leaderboard"].Select(ReadEntry)] };

    /// <summary>
    /// Names travel in Base64 and are decoded here. favCar is not read and stays 0.
    /// </summary>
    static BoardEntry ReadEntry(Json entry) =>
        new()
        {
            avatar = entry["a"].Int,
            position = entry["p"].Int,
            experience = entry["e"].Int,
            rank = entry["r"].Int,
            country = entry["c"].Text,
            wins = entry["w"].Int,
            isMe = entry["i"].Int,
            loses = entry["l"].Int,
            name = Utils.FromBase64(entry["n"].Text),
        };

    public sealed class BoardEntry
    {
        public int avatar;
        public int position = -1; // from 0; negative when not placed
        public int experience; // fame, or cup points
        public int rank = -1; // the league, or the top percentage in the cup
        public string country = "XX";
        public int wins;
        public int isMe;
        public int loses;
        public int favCar;
        public string name = "DefaultPlayer";
    }

    public sealed class LeaderboardPage
    {
        public int index;
        public List<BoardEntry> entries = [];
    }
}
