namespace Darodo.Offline;

/// <summary>An invented player. The roster is the same in every game, and in order of fame.</summary>
sealed record Rival(int Index, string Name, string Country)
{
    const int Avatars = 24;

    // Together at most twelve letters, which is what the results of an online race show.
    static readonly string[] FirstWords =
    [
        "Iron",
        "Night",
        "Dust",
        "Nitro",
        "Rusty",
        "Quiet",
        "Mad",
        "Steel",
        "Turbo",
        "Lucky",
        "Red",
    ];
    static readonly string[] SecondWords =
    [
        "Heron",
        "Jackal",
        "Piston",
        "Comet",
        "Badger",
        "Widow",
        "Anvil",
        "Hornet",
        "Rider",
    ];
    static readonly string[] Countries =
    [
        "US",
        "DE",
        "BR",
        "RU",
        "GB",
        "FR",
        "JP",
        "PL",
        "IT",
        "CA",
        "FI",
        "UA",
        "AU",
    ];

    // The two word lists have no common factor in their lengths, so every pairing comes up once.
    public static IReadOnlyList<Rival> Roster { get; } =
    [
        .. Enumerable
            .Range(0, FirstWords.Length * SecondWords.Length)
            .Select(i => new Rival(
                i,
                $"{FirstWords[i % FirstWords.Length]} {SecondWords[i % SecondWords.Length]}",
                Countries[i % Countries.Length]
            )),
    ];

    public int Avatar => Index * 7 % Avatars;
    public int Fame => (int)(4200 * Math.Pow(0.95, Index));
}
