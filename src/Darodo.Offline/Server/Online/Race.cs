namespace Darodo.Offline;

/// <summary>An online race on offer. Its key can be paid for once.</summary>
/// <param name="Rivals">Their places in the roster.</param>
sealed record Race(string Key, int Track, bool Forward, int[] Rivals)
{
    const int Opponents = 5;
    const int Laps = 2; // as many as the recorded runs have

    /// <summary>The game has told that it began, and the series had not run out by then.</summary>
    public bool Started { get; set; }

    public static Race Offer(Player player, int track, bool forward) =>
        new(
            $"{player.Id}-{++player.RacesOffered}",
            track,
            forward,
            [.. Enumerable.Range(0, Rival.Roster.Count).OrderBy(_ => Rng.Fraction()).Take(Opponents)]
        );

    public Json Describe(Player player, string type, string status, IEnumerable<Json> rewards) =>
        new()
        {
            ["type"] = type,
            ["est"] = status,
            ["prk"] = Key,
            ["tid"] = Track,
            ["tdir"] = Forward ? 1 : 0,
            ["rm"] = 0,
            ["tl"] = Laps,
            ["wc"] = "-1",
            ["cc"] = "-1",
            ["items"] = Json.Array(rewards),
            ["pvp_profiles"] = status == RaceStatus.Alive ? new Grid(this, player).Profiles() : Json.Array(),
        };
}
