namespace Darodo.Offline;

/// <summary>The leaderboards of fame and of the cup: the roster, and the player once they have raced.</summary>
static class Boards
{
    const string WholeWorld = "0";
    const int RowsAfterRace = 7;
    const int MostRows = 100;
    const int MostPages = 10_000;

    public static Json Answer(Player player, Json body)
    {
        bool ofCup = Refusal.Number(body, "leaderboard_id", 0, 1) == 1;
        // The screen leaves its country filter set when it turns to the cup, which is ranked as a whole.
        string country = ofCup ? WholeWorld : body["geo_filter"].Text;
        return Pages(
            player,
            ofCup,
            country,
            Refusal.Number(body, "entries_per_page", 1, MostRows),
            Refusal.Number(body, "start_page_index", 0, MostPages),
            Refusal.Number(body, "pages_to_fetch", 1, MostPages)
        );
    }

    public static Json AroundPlayer(Player player, bool ofCup) =>
        Pages(player, ofCup, WholeWorld, RowsAfterRace, first: null, count: 1);

    /// <param name="first">None for the player's page.</param>
    static Json Pages(Player player, bool ofCup, string country, int rows, int? first, int count)
    {
        var cup = ofCup ? player.Cup ?? new() : null;
        var me = RowOf(player, cup);
        var rivals = Rival
            .Roster.Where(rival => country == WholeWorld || rival.Country == country)
            .Select(rival => RowOf(rival, cup));
        // The sort is stable, so the player is ahead of those with the same score.
        var board = (me.Wins + me.Losses > 0 ? rivals.Prepend(me) : rivals)
            .OrderByDescending(row => row.Score)
            .ToList();
        int place = board.IndexOf(me);
        int pageCount = (board.Count + rows - 1) / rows;
        int playerPage = Math.Max(place, 0) / rows;
        int start = first ?? playerPage;

        int RankOf(Row row, int position) => ofCup ? Cup.PercentAt(position) : Leagues.Of(row.Score).League;
        Json Page(int index) =>
            new()
            {
                ["page_index"] = index,
                ["leaderboard"] = Json.Array(
                    board.Index().Skip(index * rows).Take(rows),
                    row => row.Item.ToJson(row.Index, RankOf(row.Item, row.Index))
                ),
            };
        return new()
        {
            ["np"] = pageCount,
            ["ppg"] = playerPage,
            ["pp"] = place,
            ["pe"] = me.Score,
            ["pr"] = RankOf(me, place),
            ["pw"] = me.Wins,
            ["pl"] = me.Losses,
            // The page asked for is always there, even if empty, or the screen would ask for it for ever.
            ["pages"] = Json.Array(Enumerable.Range(start, Math.Clamp(pageCount - start, 1, count)), Page),
        };
    }

    static Row RowOf(Player player, Cup? cup)
    {
        var profile = UserSettings.Instance;
        return new(
            profile.Username,
            profile.Country,
            profile.Avatar,
            cup?.Points ?? player.Fame,
            cup?.Wins ?? player.Wins,
            cup?.Losses ?? player.Losses,
            IsMe: true
        );
    }

    // A rival's record is one that would have earned about their score.
    static Row RowOf(Rival rival, Cup? cup)
    {
        int score = cup?.PointsOf(rival) ?? rival.Fame;
        int races = 1 + score / (cup == null ? 20 : 38);
        int wins = races * (3 + rival.Index % 4) / 10;
        return new(rival.Name, rival.Country, rival.Avatar, score, wins, races - wins, IsMe: false);
    }

    sealed record Row(string Name, string Country, int Avatar, int Score, int Wins, int Losses, bool IsMe)
    {
        public Json ToJson(int position, int rank) =>
            new()
            {
                ["n"] = Utils.ToBase64(Name),
                ["c"] = Country,
                ["a"] = Avatar,
                ["p"] = position,
                ["e"] = Score,
                ["r"] = rank,
                ["w"] = Wins,
                ["l"] = Losses,
                ["i"] = IsMe ? 1 : 0,
            };
    }
}
