/*
 * Answers the requests of the online cup and series from the state kept on the player. Describe
 * replaces a cup or series that is spent and puts races on offer; Start and Finish then look a
 * race up by its key, and refuse one that is not on offer. Finish reports the race to the cup or
 * to the series, while fame grows either way. Collect pays out a cup that is over or closes the
 * series, and KeepRun stores a driven run that RingPace can later replay for rivals.
 */
namespace Darodo.Offline;

/// <summary>The requests of the online cup and series.</summary>
static class OnlineRaces
{
    const int LastPlace = 5;
    const int FirstTrack = 2;

    public static Json Describe(Player player, Json body)
    {
        // The fallback comes after the filter, so the list is never empty: Series.Open takes a
        // remainder by its length.
        List<int> tracks =
        [
            .. body["ut"].Select(id => id.Int).Where(RingPace.IsMeasured).DefaultIfEmpty(FirstTrack),
        ];
        var cup = CurrentCup(player);
        var series = CurrentSeries(player, tracks);
        return new()
        {
            ["rating"] = player.Fame,
            ["league"] = Leagues.Of(player.Fame).League,
            ["oc_lr"] = -1, // the game's own tables say when the events open
            ["os_lr"] = -1,
            ["oc_ct"] = cup.End.SecondsLeft,
            ["os_ct"] = series.End.SecondsLeft,
            ["oc_ss"] = RaceStatus.Alive,
            ["os_ss"] = series.Collected ? RaceStatus.Countdown : RaceStatus.Alive,
            ["os_sc"] = series.Won + (series.Lost ? 1 : 0),
            ["os_wc"] = series.Won,
            ["pvp_races"] = Json.Array(
                (series.Collected ? [] : series.Describe(player)).Prepend(cup.Describe(player, tracks))
            ),
        };
    }

    public static Json Start(Player player, Json body)
    {
        // A series race begun in time still counts when it is reported after the end. One begun
        // later stays unstarted, and Series.Finish then ignores its result.
        RaceOf(player, body).Started = player.Series is not { HasRunOut: true };
        return new();
    }

    /// <summary>The race need not have been started: the game does not wait to hear that its notice arrived.</summary>
    public static Json Finish(Player player, Json body)
    {
        var race = RaceOf(player, body);
        int place = Refusal.Number(body, "finish_position", 0, LastPlace);
        int kills = Refusal.Number(body, "kills", 0, int.MaxValue);
        var answer = AwardFame(player, place, kills);
        var cup = player.Cup ??= new();
        // Has to be settled before cup.Finish, which clears the cup's race.
        bool inCup = race == cup.Race;

        answer["pvp_world_cup_rating_old"] = cup.Points;
        answer["ocpts"] = inCup ? cup.Finish(place, kills, (CarIDs)body["car"].Int) : Cup.NoPoints();
        answer["pvp_world_cup_rating_new"] = cup.Points;
        answer["pvp_world_cup_leaderboard"] = Boards.AroundPlayer(player, inCup);
        var prize = inCup ? Cup.RacePrize(place) : player.Series!.Finish(won: place == 0);
        answer["items"] = prize == null ? Json.Array() : Json.Array(prize.ToJson());
        return cup.WithRanking(answer);
    }

    public static Json KeepRun(Player player, Json body)
    {
        // Three numbers make a point, and RingPace.RunAt divides by the second, the speed. So a
        // speed of 0 or an incomplete last point drops the whole run, with the same empty answer.
        float[] numbers = body["roadpoints"].Rows(number => number.Float);
        int track = body["tid"].Int;
        if (
            RingPace.IsMeasured(track)
            && numbers.Length > 0
            && numbers.Chunk(3).All(point => point is [_, > 0, _])
        )
            player.Runs[RingPace.Key(track, body["did"].Int > 0)] = numbers;
        return new();
    }

    public static Json Collect(Player player, Json body)
    {
        var answer = new Json();
        if (body["occ"].IsOne && player.Cup is { IsOver: true, IsEntered: true } cup)
        {
            // Even behind all 99 rivals the percentage is 99 * 100 / 100 = 99, below the last tier
            // of 100, so there is a prize for every rank.
            answer["occ"] = cup.Payout();
            player.Cup = CupAfter(cup);
        }
        if (body["ocs"].IsOne)
            answer["ocs"] = (player.Series ?? new()).Collect();
        return answer;
    }

    static Cup CurrentCup(Player player) =>
        player.Cup is null or { IsOver: true, IsEntered: false }
            ? player.Cup = CupAfter(player.Cup)
            : player.Cup;

    // The last race on offer may still be on the player's screen.
    static Cup CupAfter(Cup? last) => new() { Race = last?.Race };

    static Series CurrentSeries(Player player, List<int> tracks)
    {
        // A race that was started and never reported was given up.
        if (player.Series?.NextRace is { Started: true })
            player.Series.Finish(won: false);
        // A defeat or uncollected wins keep an expired series until Collect. One cashed out early
        // stays too, until its 24 hours are over, so that no second series opens meanwhile.
        return player.Series is null or { HasRunOut: true, AwaitsCollection: false }
            ? player.Series = Series.Open(player, tracks)
            : player.Series;
    }

    static Race RaceOf(Player player, Json body) =>
        Array.Find([player.Cup?.Race, player.Series?.NextRace], race => race?.Key == body["pvp_race_key"].Text)
        ?? throw new Refusal("That race is not on offer.");

    static Json AwardFame(Player player, int place, int kills)
    {
        // Read before the fame is added. A win with 4 kills at 90 fame gives 34: from league 0 at
        // 0.9 to league 1 at 24 / 150 = 0.16.
        var before = Leagues.Of(player.Fame);
        player.Fame += Leagues.FameFor(place, kills);
        player.Wins += place == 0 ? 1 : 0;
        player.Losses += place == 0 ? 0 : 1;
        var after = Leagues.Of(player.Fame);
        return new()
        {
            ["rating"] = player.Fame,
            ["league"] = after.League,
            ["rn_old"] = before.Progress,
            ["rn_new"] = after.Progress,
        };
    }
}
