/*
 * Covers the events that are built rather than read as they stand: cash races, daily races and the
 * boss revenge chains. SeasonController makes the first two from the player's progress, so tests
 * set LastPlayedEventID or CashRaceMode before asking for them. BossRevenge builds its races from
 * revenge2.json, which some tests replace with a few rows. Tests on the shipped chains walk the
 * fixture's own rows instead. Reward cards for daily and revenge races come from the same
 * GetRewardMockups call, with the daily reward tables of the profile in between.
 */
namespace Darodo.Career.Tests.Balance;

public sealed class GeneratedEventTests : GameTest
{
    static SeasonController Catalogue => SeasonController.Instance;
    static BossRevenge Revenge => BossRevenge.Instance;

    /// <summary>
    /// The count of races started selects the mode: 4 gives a survival race with 999 laps and 5 an
    /// ordinary race with 2.
    /// </summary>
    [Theory]
    [InlineData(4, RaceType.Survival, 999, "surviveeasy survive survive_1")]
    [InlineData(5, RaceType.Race, 2, "raceeasy race race_1")]
    public void A_cash_race_comes_in_three_difficulties_on_the_current_track(
        int racesStarted,
        RaceType mode,
        int laps,
        string presets
    )
    {
        // Both values must be set before GenerateCashEvents, which takes the track from event 9
        // and the mode from the counter.
        Profile.GetProgress().LastPlayedEventID = 9;
        Profile.CashRaceMode = racesStarted;
        Catalogue.GenerateCashEvents();
        var races = Catalogue.cashEvents!;

        Assert.Equal([200, 201, 202], races.Select(race => race.eventUniqueID));
        Assert.Equal(presets.Split(' '), races.Select(race => race.aiPreset));
        Assert.Equal([0, 3, 5], races.Select(race => race.averageEnemyLevel)); // a new car counts as level 3
        Assert.All(
            races,
            race =>
                Assert.Equal(
                    (mode, laps, Catalogue.GetEvent(9).trackID, 2f),
                    (race.raceMode, race.totalLaps, race.trackID, race.startDelay)
                )
        );
        // The hardest race is filled with pro cars alone, and the names within a grid must not
        // repeat.
        Assert.All(races[2].enemies, enemy => Assert.True(EnumHandler.IsProCar(enemy.carID)));
        Assert.Equal(5, races[0].enemies.DistinctBy(enemy => enemy.name).Count());
    }

    [Fact]
    public void Without_a_fitting_template_there_is_no_cash_race()
    {
        // Turning every row of this file into a plain race takes away the templates that mode 0
        // could use. The result must then be an empty list, not null.
        EditData("seasons12.json", file => file["seasons"].ToList().ForEach(row => row["racemode"] = "race"));
        Profile.CashRaceMode = 0;
        Catalogue.GenerateCashEvents();
        Assert.Empty(Catalogue.cashEvents!);
    }

    [Fact]
    public void Daily_races_follow_the_campaign_and_last_until_they_are_renewed()
    {
        Profile.GetProgress().LastPlayedEventID = 42;
        int level = Catalogue.GetEvent(42).averageEnemyLevel;
        var races = Catalogue.GetDailyEventsList()!;

        // Four races match the level of the campaign event last played, and the fifth is one level
        // harder.
        Assert.Equal([level, level, level, level, level + 1], races.Select(race => race.averageEnemyLevel));
        Assert.All(
            races,
            race => Assert.Equal((500 + race.eventID, 5), (race.eventUniqueID, race.enemies.Count))
        );
        Assert.All(
            races,
            race => Assert.Equal(3, Catalogue.GetRewardMockups(RaceEventType.Revenge, race, false, 0).Count)
        );
        Assert.Same(races, Catalogue.GetDailyEventsList());
        TickClock.Skip(TimeSpan.FromHours(13));
        // The status is read for its effect, not its value: it renews the daily state once 13
        // hours have passed, after which a new list is built instead of the kept one.
        _ = Profile.GetDailyEventsStatus();
        Assert.NotSame(races, Catalogue.GetDailyEventsList());
    }

    [Fact]
    public void The_rivals_of_a_daily_race_are_called_as_the_language_of_the_moment_has_them()
    {
        var rivals = Catalogue.GetDailyEventsList()![0].enemies;
        // Spreading into an array fixes the English names now. A lazy Select would read them again
        // after the language change and compare the new names with themselves.
        string?[] english = [.. rivals.Select(rival => rival.name)];
        // The same rival objects are read before and after, so their names have to be looked up at
        // reading time and not stored when the race is drawn.
        LocalSettings.Set(Strings.LanguageKey, 1);
        Strings.needsUpdate = true;
        Assert.NotEqual(english, rivals.Select(rival => rival.name));
    }

    /// <summary>
    /// The first place always wins the main reward, the third wins it in about 60 % of cases and
    /// the fourth not at all, getting the auxiliary m_70 instead.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 0.6)]
    [InlineData(3, 0)]
    public void A_daily_blueprint_gets_rarer_with_the_place(int position, double chance)
    {
        Profile.dailyRewardsMain[2, 0] = "c_oil_2";
        Profile.dailyRewardsAux[2, 0] = "m_70";
        int won = Enumerable
            .Range(0, 1000)
            .Count(_ =>
                Catalogue.GetRewardMockups(RaceEventType.Revenge, new(), false, position).Single().type == "c"
            );
        // At a chance of 0.6 the share of 1000 draws has a standard deviation of about 0.015, so a
        // tolerance of 0.06 is nearly four of them and a chance failure is rare.
        Assert.Equal(chance, won / 1000.0, 0.06);
    }

    [Theory]
    [InlineData(0)] // the day's races are not drawn yet
    [InlineData(15)]
    public void A_revenge_race_without_daily_rewards_offers_its_own(int eventId)
    {
        var race = Revenge.GetRevengeEvent(0, eventId)!.raceEvent;
        // The race's first reward entry is not among the cards; the others must appear in their
        // order.
        Assert.Equal(
            race.reward.Skip(1),
            Catalogue.GetRewardMockups(RaceEventType.Revenge, race, false, 0).Select(card => card.name)
        );
    }

    [Fact]
    public void A_revenge_race_is_led_by_its_boss_and_built_once()
    {
        WriteData(
            "revenge2.json",
            """
            {"revenge":[{"bi":3,"i":0,"si":4,"bicb":4,"pc":1,"lmin":-3,"lmax":-3,"t1":60,"t5":80,"tti":1.5},
                        {"bi":3,"i":7,"si":100,"bicb":4,"lmin":250,"lmax":250,"aip":"easy","t":8}]}
            """
        );
        // The row's "pc" of 1 makes the pro version both the required car and the first time
        // holder.
        var trial = Revenge.GetRevengeEvent(3, 0)!.raceEvent;
        Assert.Equal(
            (CarIDs.BeaverPro, CarIDs.BeaverPro),
            (trial.requiredCarId, trial.enemiesTimeTrial[0].carID)
        );
        // The first time is 60 + 1.5 and the last is 80 + 1.5 with 10 more on top, giving 61.5 and
        // 91.5.
        Assert.Equal((61.5f, 91.5f, 0), (trial.posTimes[0], trial.posTimes[5], trial.startPosition));
        // A row level of -3 does not stay negative but ends as upgrade level 202.
        Assert.Equal(202, trial.enemiesTimeTrial[4].frontWeponUpgrades.level);

        var later = Revenge.GetRevengeEvent(3, 7)!.raceEvent;
        // The unique id is 800 plus the event index 7. The row's level of 250 leaves the average
        // at 0.
        Assert.Equal(
            (807, 0, 8, RaceEventType.Revenge),
            (later.eventUniqueID, later.averageEnemyLevel, later.trackID, later.eventType)
        );
        // The boss's Beaver may appear just once, counting its pro version too, so no other
        // opponent drives either of them.
        Assert.Equal(
            CarIDs.Beaver,
            Assert
                .Single(later.enemies, enemy => EnumHandler.GetNormalCarByCarID(enemy.carID) == CarIDs.Beaver)
                .carID
        );
        // A second request must return the same object, since callers may hold on to the race they
        // were given.
        Assert.Same(later, Revenge.GetRevengeEvent(3, 7)!.raceEvent);
    }

    /// <summary>
    /// Rewards are searched in different slots of a row. The name has to match as a whole
    /// collection: c_oscar does not find c_oscar_pro_1, and m_1 does not find m_12.
    /// </summary>
    [Fact]
    public void Revenge_rows_are_found_by_reward_but_not_by_the_pro_version_of_it()
    {
        WriteData(
            "revenge2.json",
            """{"revenge":[{"i":0,"r2":"c_oscar_2"},{"i":1,"r0":"c_oscar_pro_1"},{"i":2,"r3":"m_12"}]}"""
        );
        static int Found(string name, string type) =>
            Assert.Single(BossRevenge.Instance.GetAllEventsWithReward(name, type)).eventIndex;

        Assert.Equal((0, 1, 2), (Found("c_oscar", "c"), Found("c_oscar_pro", "c"), Found("m_12", "m")));
        Assert.Empty(BossRevenge.Instance.GetAllEventsWithReward("m_1", "m"));
    }

    [Fact]
    public void Every_shipped_revenge_chain_runs_through_its_duels_to_the_end()
    {
        for (int boss = 0; boss < 16; boss++)
        {
            // The last index is inclusive, so the loop runs up to it and the chain is complete
            // only at last + 1.
            int last = HardcodedBalance._PRODUCTION_MAX_REVENGE_EVENT_INDEX[boss];
            for (int progress = 0; progress <= last; progress++)
            {
                var revenge = Revenge.GetRevengeEvent(boss, progress)!;
                var duel = Revenge.GetNextDuelEvent(boss, progress)!.raceEvent;
                // GetNextDuelEvent and GetRacesUntilDuel must agree from every point of the chain:
                // the progress plus the races left is the duel's event id.
                Assert.Equal(
                    (RaceType.Duel, progress + Revenge.GetRacesUntilDuel(boss, progress)),
                    (duel.raceMode, duel.eventID)
                );
                Assert.Contains(revenge, Revenge.GetAllEventsForCity(boss, progress, 0));
            }
            Assert.True(Revenge.IsRevengeCompleted(boss, last + 1));
            Assert.Equal(
                Revenge.GetRevengeIndexForRevenge(boss, last) + 1,
                Revenge.GetRevengeIndexForRevenge(boss, last + 1)
            );
            Assert.Empty(Revenge.GetAllEventsForCity(boss, last, 1));
        }
    }

    /// <summary>
    /// The player gets the highest weapon and car stages, so his power is the most he can reach
    /// with this loadout. A requirement above it would lock a race for good, which could happen
    /// after a change to either the rows or the upgrade numbers.
    /// </summary>
    [Fact]
    public void Every_shipped_revenge_race_admits_its_car_once_that_is_fully_upgraded()
    {
        var player = UserSettings.Instance;
        (player.FrontWeapon, player.BackWeapon) = (WeaponType.RocketLauncher, WeaponType.Mine);
        player.listOfWeapons =
        [
            .. new[] { player.FrontWeapon, player.BackWeapon }.Select(weapon => new UserSettings.Weapon
            {
                weaponID = weapon,
                stage = Experience.Instance.GetMaxPlayerLevel(),
            }),
        ];
        // Stages are written directly into the lists, so the upgrades have to be rebuilt from them
        // before PowerOf reflects the change; the same holds for the cars below.
        player.RebuildAllUpgradesForAllOwnedWeapons();
        foreach (var races in Revenge.eventsDesc.GroupBy(race => (race.bossIndex, race.needProCar)))
        {
            // Within one boss and car version the highest demand is enough to check, because a car
            // that meets it meets the lower ones.
            var hardest = races.MaxBy(race => race.minCarPowerOverride)!;
            var needed = Revenge
                .GetRevengeEvent(hardest.bossIndex, hardest.eventIndex)!
                .raceEvent.requiredCarId;
            if (!player.CarOwned(needed))
                player.CarAdded(needed);
            var car = player.GetCarInfoByID(needed)!;
            Array.Fill(car.stages, car.GetMaxFakeLevel());
            player.RebuildAllUpgradesForAllOwnedCars();
            Assert.InRange(hardest.minCarPowerOverride, 0, player.PowerOf(needed));
        }
    }
}
