/*
 * Builds fallbackresponse.json from a cup race and the legs of a series, each against the same
 * built-in rivals. Generate loads the recorded runs into a field; Race looks up the run for its
 * track and direction, and Profile adapts it to each rival's pace. The field must therefore be
 * filled before a race is made. The anonymous types' member names serve as the answer's keys, so
 * renaming one changes the answer.
 */
using System.Text;
using Darodo.Career;

namespace Darodo.Tables;

/// <summary>The online-events answer that the game shows when the server gives none: a cup race and a series.</summary>
sealed class FallbackAnswer : ITableGenerator
{
    const int CupTrack = 4;
    const int Laps = 2;
    const double UnmeasuredSpeed = 115; // km/h, for a track without a recorded run

    static readonly (int Track, bool Forward)[] Series =
    [
        (2, true),
        (2, false),
        (3, true),
        (3, false),
        (8, true),
        (8, false),
    ];
    static readonly string[] Parts = ["speed", "nitro", "health", "ram", "shield"];

    // A reward's level is its tier: -3 is the best three players, 10 the best tenth.
    static readonly (int Tier, int Cash)[] CupRewards =
    [
        (-1, 20000),
        (-3, 12000),
        (10, 6000),
        (50, 3000),
        (100, 1000),
    ];

    /// <summary>
    /// Pace multiplies the recorded speeds: 1.00 replays the run as it was driven, 0.88 is 12%
    /// slower. Level sets the rating and each upgrade.
    /// </summary>
    static readonly Rival[] Rivals =
    [
        new("Night Heron", "FI", "inspector", "missile", "mines", Level: 8, Pace: 1.00),
        new("Torque Queen", "BR", "rusty", "machinegun", "oil", Level: 7, Pace: 0.97),
        new("Iron Fedya", "KZ", "stephanie", "mortar", "mines", Level: 5, Pace: 0.94),
        new("Dustdevil", "AU", "necrolancer", "missile", "bombs", Level: 4, Pace: 0.91),
        new("Lowbeam", "CA", "stephanie", "laser", "exploder", Level: 2, Pace: 0.88),
    ];

    /// <summary>
    /// Replaced by Generate; Race reads it.
    /// </summary>
    JsonNode runs = new JsonObject();

    public void Generate(TableSet tables)
    {
        runs = tables.ReadSource("online/runs.json");
        object cup = Race(
            "et_onlinecup",
            0,
            CupTrack,
            forward: true,
            CupRewards.Select(reward => Cash(reward.Cash, reward.Tier))
        );
        // The legs pay 1000, 1500 and so on up to 3500. Select is lazy, so Race runs, and reads
        // the runs, only when the table's races are enumerated.
        var series = Series.Select(
            (leg, position) =>
                Race("et_onlineseries", position, leg.Track, leg.Forward, [Cash(1000 + 500 * position)])
        );
        tables.Add(
            "fallbackresponse.json",
            new
            {
                rating = 0,
                league = 0,
                oc_ss = "st_waiting",
                oc_ct = 0,
                oc_lr = -1,
                os_ss = "st_waiting",
                os_ct = 0,
                os_lr = -1,
                os_sc = 0,
                os_wc = 0,
                pvp_races = series.Prepend(cup),
            }
        );
    }

    /// <summary>
    /// The cup passes a reward's tier as the level; other cash keeps level 0.
    /// </summary>
    static object Cash(int amount, int level = 0) =>
        new
        {
            name = Currencies.Cash,
            type = ItemTypes.Currency,
            amount,
            level,
        };

    object Race(string type, int position, int track, bool forward, IEnumerable<object> items)
    {
        // The flat list is cut into threes of distance, speed and deviation; track 4 forwards is
        // found under "4+". A track without a run gives an empty array, hence no road points and
        // the assumed speed.
        double[][] run =
            runs[$"{track}{(forward ? '+' : '-')}"]
                ?.AsArray()
                .Select(number => (double)number!)
                .Chunk(3)
                .ToArray()
            ?? [];
        return new
        {
            type,
            e1 = position,
            e2 = 0,
            prk = "-1",
            etm = 0,
            tid = track,
            tdir = forward ? 1 : 0,
            rm = 0,
            tl = Laps,
            wc = "-1",
            cc = "-1",
            items,
            itemsaux = new[] { Cash(500) },
            pvp_profiles = Rivals.Select((rival, slot) => Profile(rival, slot, run)),
        };
    }

    /// <summary>
    /// Only speed is scaled by pace; distance and deviation stay, so a recorded 200 km/h becomes
    /// 176 at pace 0.88. The average speed is divided by 3.6 to give metres per second: without a
    /// run, pace 0.97 gives 115 * 0.97 / 3.6 = 30.99. The slot makes ids and avatars distinct: slot
    /// 2 has builtin2 and avatar 11. The upgrades cover the five parts and both weapons.
    /// </summary>
    static object Profile(Rival rival, int slot, double[][] run) =>
        new
        {
            id = $"builtin{slot}",
            name = Convert.ToBase64String(Encoding.UTF8.GetBytes(rival.Name)),
            country = rival.Country,
            avatar = 3 + 4 * slot,
            level = rival.Level,
            league = 0,
            rating = 40 * rival.Level,
            carid = "car_" + rival.Car,
            fwid = "weapon_" + rival.Front,
            bwid = "weapon_" + rival.Back,
            fwur = 25,
            bwur = 15,
            avgspd = Math.Round(
                run.Select(point => point[1]).DefaultIfEmpty(UnmeasuredSpeed).Average() * rival.Pace / 3.6,
                2
            ),
            roadpoints = run.SelectMany(point =>
                new[] { point[0], Math.Round(point[1] * rival.Pace), point[2] }
            ),
            items = Parts
                .Append(rival.Front)
                .Append(rival.Back)
                .Select(part => new
                {
                    name = "upgrade_" + part,
                    type = ItemTypes.Upgrade,
                    level = rival.Level,
                }),
        };

    /// <summary>
    /// Car, Front and Back are bare names, since Profile puts "car_", "weapon_" or "upgrade_"
    /// before them.
    /// </summary>
    sealed record Rival(
        string Name,
        string Country,
        string Car,
        string Front,
        string Back,
        int Level,
        double Pace
    );
}
