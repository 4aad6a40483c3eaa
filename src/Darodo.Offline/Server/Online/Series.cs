namespace Darodo.Offline;

/// <summary>A day's chain of races. The prizes pile up with each win until the player cashes out, and one defeat loses them all.</summary>
sealed class Series
{
    const int Length = 6;
    const int LostStatus = 0;
    const int WonStatus = 1;
    const int NothingStatus = 2;

    static readonly TimeSpan Duration = TimeSpan.FromHours(24);

    public Deadline End { get; set; } = Deadline.In(Duration);
    public List<Race> Races { get; set; } = [];
    public List<Goods> Prizes { get; set; } = [];
    public int Won { get; set; }
    public bool Lost { get; set; }
    public bool Collected { get; set; }

    public bool HasRunOut => End.SecondsLeft == 0;
    public bool AwaitsCollection => !Collected && (Lost || Won == Length || (HasRunOut && Won > 0));
    public Race? NextRace => Lost || Collected ? null : Races.ElementAtOrDefault(Won);

    public static Series Open(Player player, IReadOnlyList<int> tracks)
    {
        var pool = Crates.Pool(PlayerLevel.Level, UserSettings.Instance.eventProgress.LastPlayedEventID);
        int first = Rng.Int(0, tracks.Count);
        var legs = Enumerable.Range(0, Length);
        return new()
        {
            Races =
            [
                .. legs.Select(leg =>
                    Race.Offer(player, tracks[(first + leg / 2) % tracks.Count], forward: leg % 2 == 0)
                ),
            ],
            Prizes = [.. legs.Select(leg => PrizeOf(leg, pool))],
        };
    }

    /// <summary>Gives the prize that a win adds to the pile. A race begun after the end does not count.</summary>
    public Goods? Finish(bool won)
    {
        if (NextRace is not { } race || (HasRunOut && !race.Started))
            return null;
        Lost = !won;
        return won ? Prizes[Won++] : null;
    }

    public IEnumerable<Json> Describe(Player player) =>
        Races.Select(
            (race, leg) =>
            {
                var described = race.Describe(player, "et_onlineseries", StatusOf(leg), [Prizes[leg].ToJson()]);
                described["e1"] = leg;
                described["etm"] = End.SecondsLeft;
                return described;
            }
        );

    /// <summary>After a defeat the items are those that were lost.</summary>
    public Json Collect()
    {
        int status =
            Collected ? NothingStatus
            : Lost ? LostStatus
            : Won > 0 ? WonStatus
            : NothingStatus;
        int count = status == NothingStatus ? 0 : Won + (Lost ? 1 : 0);
        Collected |= status != NothingStatus;
        return new()
        {
            ["status"] = status,
            ["items"] = Json.Array(Prizes.Take(count), prize => prize.ToJson()),
        };
    }

    // A material's card names no amount, so it is the cash that grows.
    static Goods PrizeOf(int leg, DataLocal pool) =>
        leg % 2 == 0 && pool.GetRandomMaterialItem("") is { } material
            ? Goods.Of(material)
            : Goods.Cash(pool.GetSoftCurrencyRewardAmount() * (1 + leg / 2));

    string StatusOf(int leg) =>
        AwaitsCollection && leg == Math.Min(Won, Length - 1) ? RaceStatus.Collect
        : leg < Won ? RaceStatus.Completed
        : leg == Won ? RaceStatus.Alive
        : RaceStatus.Waiting;
}
