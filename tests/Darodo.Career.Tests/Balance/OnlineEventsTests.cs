/*
 * Tests how OnlineEventsManager turns a server answer into the online cup and the online series.
 * InitializeEvents is the single entry: it takes a Json answer or null, and its result is read
 * from Cup and Series. A missing or refused answer leads to the built-in races, while a race with
 * unusable data makes the call throw. The helpers at the end build a valid answer, and each test
 * changes just the parts it is about.
 */
namespace Darodo.Career.Tests.Balance;

public class OnlineEventsTests : GameTest
{
    /// <summary>
    /// A known rating of 40 differs from the 90 in Answer, so a test can tell whether the answer
    /// was applied.
    /// </summary>
    public OnlineEventsTests() => UserSettings.Instance.Rating = 40;

    static OnlineEventsManager Manager => OnlineEventsManager.Instance;
    static OnlineCup Cup => Manager.onlineCup;
    static OnlineSeries Series => Manager.onlineSeries;

    [Theory]
    [InlineData(false, OnlineEventStatus.NetworkError)]
    [InlineData(true, OnlineEventStatus.CheatingDetected)]
    public void Without_a_usable_answer_the_built_in_races_are_shown(bool refused, OnlineEventStatus status)
    {
        // A rating of -1 marks a refusal and null stands for no answer. Both leave the player's
        // own rating alone.
        Manager.InitializeEvents(refused ? new Json { ["rating"] = -1 } : null);

        Assert.Equal(
            (status, status, 40, false),
            (Cup.eventStatus, Series.eventStatus, UserSettings.Instance.Rating, Manager.forcedFetch)
        );
        Assert.NotEmpty(Series.pvpEvents);
        Assert.All(
            [Cup.pvpEvent, .. Series.pvpEvents],
            race => Assert.Equal(5, race.pvpEnemyStats.Count(rival => rival is { avgSpeed: > 0, name: not "" }))
        );
        // A tier counts either by rank or by percentage, and the side not in use is -1.
        Assert.Equal(
            [(1, -1), (3, -1), (-1, 10), (-1, 50), (-1, 100)],
            Cup.rewardTiers.Select(tier => (tier.rank, tier.percent))
        );
    }

    [Theory]
    [InlineData("tid", "14")]
    [InlineData("wc", null)]
    [InlineData("type", null)]
    [InlineData("items", null)]
    [InlineData("carid", "car_unheard_of")]
    [InlineData("name", null)]
    public void A_race_that_cannot_be_driven_fails_the_read(string key, string? value)
    {
        var race = SeriesRace(0);
        // A key that the race has is changed there, otherwise in its rival. So "items" hits the
        // race's rewards, while "carid" and "name" hit the rival.
        race["pvp_profiles"] = Json.Array(Rival());
        (race.Has(key) ? race : race["pvp_profiles"][0])[key] = value;

        Assert.Throws<InvalidDataException>(() => Manager.InitializeEvents(Answer(race)));
    }

    /// <summary>
    /// Of two cup races the later one is kept, here the survival race on track 7. The answer holds
    /// no series race, so the races come from the built-in answer and the series reports Locked,
    /// although its stored status is still the Countdown that was sent.
    /// </summary>
    [Fact]
    public void The_last_cup_race_counts_and_a_missing_series_comes_from_the_built_in_answer()
    {
        UserSettings.Instance.TicketsRechargeCounter = 3;
        var survival = CupRace(track: 7);
        survival["rm"] = 1;

        Manager.InitializeEvents(Answer(CupRace(track: 2), survival));

        var race = Cup.pvpEvent;
        Assert.Equal(
            (7, 301, RaceType.Survival, 999, "survive", -1),
            (
                race.TrackID,
                race.eventUniqueID,
                race.raceMode,
                race.totalLaps,
                race.aiPreset,
                race.trackDirection
            )
        );
        Assert.Equal((5, 2f), (race.enemies.Count, race.startDelay));
        Assert.Equal(
            (OnlineEventStatus.Alive, OnlineEventStatus.Countdown),
            (Cup.GetEventStatus(), Series.eventStatus)
        );
        Assert.Equal(OnlineEventStatus.Locked, Series.GetEventStatus());
        Assert.NotEmpty(Series.pvpEvents);
        // Applying an answer takes over its rating and sets the ticket counter back to 0.
        Assert.Equal((90, 0), (UserSettings.Instance.Rating, UserSettings.Instance.TicketsRechargeCounter));
    }

    [Fact]
    public void Opponents_are_capped_so_that_their_average_follows_a_fractional_cap()
    {
        var rival = Rival(
            ("speed", 60),
            ("health", 60),
            ("ram", 60),
            ("shield", 4),
            ("missile", 60),
            ("oil", 60)
        );
        rival["bwur"] = 250;
        // Road points come in groups of three numbers, so six make two points. Four do not divide
        // evenly and the whole list is dropped.
        rival["roadpoints"] = Json.Array(1, 2, 3, 4, 5, 6);
        var broken = Rival();
        broken["roadpoints"] = Json.Array(1, 2, 3, 4);
        var race = CupRace();
        race["pvp_profiles"] = Json.Array(rival, broken);
        var answer = Answer(race);
        answer["lvlcap"] = 10.5;

        Manager.InitializeEvents(answer);

        var enemy = Cup.pvpEvent.enemies[0];
        // A cap of 10.5 is met on average by giving one upgrade 10 and the next 11. The 4 is under
        // the cap and stays, the upgrade not listed is 0, and the first level keeps its 60.
        Assert.Equal([60, 0, 10, 11, 4], enemy.carUpgrades.Select(upgrade => upgrade.level));
        Assert.Equal((10, 0), (enemy.frontWeponUpgrades.level, enemy.backWeaponUpgrades.level)); // it carries mines, not oil
        Assert.Equal(
            [("Anna", 100, 2), ("Anna", 0, 0)],
            Cup.pvpEvent.pvpEnemyStats.Select(stats => (stats.name, stats.bwur, stats.roadPoints.Count))
        );
    }

    [Fact]
    public void A_series_is_ordered_grouped_by_city_and_takes_the_status_of_a_race_that_holds_it_up()
    {
        Manager.InitializeEvents(
            Answer(
                SeriesRace(2, track: 7),
                SeriesRace(0, status: "st_completed"),
                SeriesRace(0, track: 8),
                SeriesRace(1),
                SeriesRace(4, track: 3, status: "st_collect_rewards"),
                SeriesRace(9)
            )
        );

        // The races arrive unordered. One of the two at position 0 is dropped and position 9 is
        // left out, but the gap at 3 is allowed. City numbers follow the order of the tracks, with
        // neighbours on the same track sharing a city.
        Assert.Equal(
            [(0, 0), (1, 0), (2, 1), (4, 2)],
            Series.pvpEvents.Select(race => (race.eventID, race.cityIndex))
        );
        // The rewards waiting at position 4 decide the status of the whole series, even though the
        // active race is the one at index 1.
        Assert.Equal((OnlineEventStatus.CollectRewards, 1), (Series.eventStatus, Series.GetActiveEventIndex()));
        Assert.Equal([0, 1], Series.GetAllEventsForCity(2, -1).Select(race => race.eventID));
        Assert.Equal([4], Series.GetAllEventsForCity(2, 1).Select(race => race.eventID));
        Assert.Equal([true, true, false, false], Series.GetRewardTiers().Select(tier => tier.isOpened));
    }

    /// <summary>
    /// Each blueprint reward draws on the reserved list in os_cci. The first gets c_oil_2, the
    /// second cannot use c_necrolancer_1 and falls back to its auxiliary m_70, and the third finds
    /// neither a reserve nor an auxiliary item and becomes cash.
    /// </summary>
    [Fact]
    public void Blueprint_rewards_take_the_reserved_ones_and_fall_back_when_those_are_useless_or_gone()
    {
        var races = Enumerable
            .Range(0, 3)
            .Select(position => SeriesRace(position, reward: Blueprint("c_any_1")))
            .ToArray();
        races[1]["itemsaux"] = Json.Array(new Json { ["name"] = "m_70", ["type"] = "m" });
        var answer = Answer(races);
        answer["os_cci"] = Json.Array(Blueprint("c_oil_2"), Blueprint("c_necrolancer_1"));

        Manager.InitializeEvents(answer);

        Assert.Equal(["c_oil_2", "m_70", Currencies.Cash], Series.GetRewards().Select(item => item.name));
        Assert.Empty(Series.GetCollectedRewards());
    }

    [Fact]
    public void The_events_are_fetched_again_after_an_hour_or_when_the_cup_is_closing()
    {
        Assert.True(Manager.FetchRequired());
        Manager.InitializeEvents(Answer(CupRace()));
        TickClock.Skip(TimeSpan.FromSeconds(3600));
        // Exactly 3600 seconds is still fresh; the limit is crossed one second later. In between,
        // a cup countdown of 119 asks for a fetch at the same clock time.
        Assert.False(Manager.FetchRequired());

        Cup.countdownTime = 119;
        Assert.True(Manager.FetchRequired());

        Cup.countdownTime = 120;
        TickClock.Skip(TimeSpan.FromSeconds(1));
        Assert.True(Manager.FetchRequired());
    }

    /// <summary>
    /// Ranks and percentages must lie strictly below a tier's limit. Rank 3 therefore misses the
    /// tier of 3 and lands in the one of 10, and 20 percent misses the last tier, which gives -1.
    /// Tiers are tried in order, so the first match wins.
    /// </summary>
    [Theory]
    [InlineData(2, 0, 0)]
    [InlineData(3, 0, 1)]
    [InlineData(40, 4, 2)]
    [InlineData(40, 5, 3)]
    [InlineData(40, 20, -1)]
    public void A_standing_reaches_the_first_tier_that_holds_it(int rank, int percent, int tier) =>
        Assert.Equal(
            tier,
            new OnlineCup
            {
                rewardTiers =
                [
                    new() { rank = 3 },
                    new() { rank = 10 },
                    new() { percent = 5 },
                    new() { percent = 20 },
                ],
                rank = rank,
                percent = percent,
            }.TierReached()
        );

    /// <summary>
    /// This is the smallest answer the tests need. It has no "lvlcap" and no "os_cci", which the
    /// tests that need them add themselves.
    /// </summary>
    static Json Answer(params Json[] races) =>
        new()
        {
            ["rating"] = 90,
            ["oc_ct"] = 300,
            ["oc_lr"] = 0,
            ["oc_ss"] = "st_waiting",
            ["os_ss"] = "st_countdown",
            ["pvp_races"] = Json.Array(races),
        };

    static Json CupRace(int track = 1) =>
        new()
        {
            ["type"] = "et_onlinecup",
            ["tid"] = track,
            ["wc"] = "-1",
        };

    /// <summary>
    /// The position goes into "e1" and comes back as the event id. Cash is the default reward, so a
    /// race without a reward argument never touches the reserved blueprints.
    /// </summary>
    static Json SeriesRace(int position, int track = 1, string status = "st_alive", Json? reward = null) =>
        new()
        {
            ["type"] = "et_onlineseries",
            ["tid"] = track,
            ["wc"] = "-1",
            ["e1"] = position,
            ["est"] = status,
            ["items"] = Json.Array(reward ?? new Json { ["name"] = Currencies.Cash, ["type"] = "cr" }),
        };

    static Json Blueprint(string name) => new() { ["name"] = name, ["type"] = "c" };

    /// <summary>
    /// Upgrades not passed in are simply missing from the list and read as level 0. The weapons are
    /// fixed, so levels for any weapon other than missile and mines have no effect.
    /// </summary>
    static Json Rival(params (string Part, int Level)[] upgrades) =>
        new()
        {
            ["name"] = "QW5uYQ==",
            ["carid"] = "car_rusty",
            ["fwid"] = "weapon_missile",
            ["bwid"] = "weapon_mines",
            ["items"] = Json.Array(
                upgrades,
                upgrade => new Json { ["name"] = "upgrade_" + upgrade.Part, ["level"] = upgrade.Level }
            ),
        };
}
