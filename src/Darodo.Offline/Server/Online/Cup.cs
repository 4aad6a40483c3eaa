namespace Darodo.Offline;

/// <summary>A day's contest for points against the whole roster. It stays until its prize has been collected.</summary>
sealed class Cup
{
    const int WinnersPoints = 800;
    const int PointsAKill = 3;
    const int MostKillsCounted = 10;
    const int PointsAStreakWin = 5;
    const int LongestStreakCounted = 5;

    static readonly TimeSpan Length = TimeSpan.FromHours(24);
    static readonly int[] PointsByPlace = [50, 35, 25, 15, 10, 5];
    static readonly string[] PointSources = ["srcp", "srck", "srcw", "srcc"]; // place, kills, streak, Pro car
    static readonly int[] MedalsByPlace = [40, 28, 20, 14, 10, 6];

    // -3 is the best three, 25 the best quarter.
    static readonly (int Tier, int Credits)[] Prizes = [(-3, 30), (-10, 20), (25, 12), (50, 6), (100, 3)];

    public Deadline End { get; set; } = Deadline.In(Length);

    /// <summary>Turns the roster, so that other rivals lead each cup.</summary>
    public int Draw { get; set; } = Rng.Int(0, Rival.Roster.Count);
    public Race? Race { get; set; }
    public int Points { get; set; }
    public int Wins { get; set; }
    public int Losses { get; set; }
    public int Streak { get; set; }

    public bool IsOver => End.SecondsLeft == 0;
    public bool IsEntered => Wins + Losses > 0;

    /// <summary>From 0, as is the percentage; -1 before the player's first race.</summary>
    public int Rank => IsEntered ? Rival.Roster.Count(rival => PointsOf(rival) > Points) : -1;
    public int Percent => IsEntered ? PercentAt(Rank) : -1;

    public static int PercentAt(int rank) => rank * 100 / (Rival.Roster.Count + 1);

    public static Json NoPoints() => Lines(new int[PointSources.Length]);

    public static Goods RacePrize(int place) => Goods.Medals(MedalsByPlace.RowAt(place));

    /// <summary>The rivals have raced a little when the cup opens, and go on steadily until it closes.</summary>
    public int PointsOf(Rival rival)
    {
        double elapsed = 1 - End.SecondsLeft / Length.TotalSeconds;
        int standing = (rival.Index * 37 + Draw) % Rival.Roster.Count;
        return (int)(WinnersPoints * Math.Pow(0.96, standing) * double.Lerp(0.3, 1, elapsed));
    }

    /// <summary>Scores a race, and gives the four lines that the results show.</summary>
    public Json Finish(int place, int kills, CarIDs car)
    {
        int forPlace = PointsByPlace.RowAt(place);
        int[] points =
        [
            forPlace,
            PointsAKill * Math.Min(kills, MostKillsCounted),
            place == 0 ? PointsAStreakWin * Math.Min(Streak, LongestStreakCounted) : 0,
            EnumHandler.IsProCar(car) ? forPlace / 5 : 0,
        ];
        Points += points.Sum();
        (Wins, Losses, Streak) = place == 0 ? (Wins + 1, Losses, Streak + 1) : (Wins, Losses + 1, 0);
        Race = null;
        return Lines(points);
    }

    public Json Describe(Player player, IReadOnlyList<int> tracks)
    {
        Race ??= Race.Offer(player, Rng.Pick(tracks), forward: Rng.Int(0, 2) == 0);
        var race = Race.Describe(
            player,
            "et_onlinecup",
            IsOver ? RaceStatus.Collect : RaceStatus.Alive,
            Prizes.Select(TierItem)
        );
        race["etm"] = End.SecondsLeft;
        race["pvp_world_cup_rating"] = IsEntered ? Points : -1;
        return WithRanking(race);
    }

    public Json Payout()
    {
        var prize = Prizes.First(prize => prize.Tier < 0 ? Rank < -prize.Tier : Percent < prize.Tier);
        return WithRanking(new() { ["items"] = Json.Array(Goods.Credits(prize.Credits).ToJson()) });
    }

    public Json WithRanking(Json answer)
    {
        answer["pvp_world_cup_rank"] = Rank;
        answer["pvp_world_cup_percent"] = Percent;
        return answer;
    }

    static Json Lines(int[] points) =>
        Json.Array(
            PointSources.Zip(points, (source, amount) => new Json { ["src"] = source, ["pts"] = amount })
        );

    static Json TierItem((int Tier, int Credits) prize)
    {
        var item = Goods.Credits(prize.Credits).ToJson();
        item["level"] = prize.Tier;
        return item;
    }
}
