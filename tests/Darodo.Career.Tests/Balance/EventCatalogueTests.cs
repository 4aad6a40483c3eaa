/*
 * Exercises SeasonController, which turns the rows of seasons12.json and seasons22.json into one
 * campaign and answers questions about it. Some tests feed a single row or condition straight to a
 * reader, while others write a small campaign with UseCampaign, which raises needsUpdate so that
 * the next query sees the new files. Event ids are positions in the joined campaign, and the
 * expected numbers below are such positions. The remaining tests query the fixture's own data or
 * plain objects.
 */
using static Darodo.Career.SeasonController;

namespace Darodo.Career.Tests.Balance;

public sealed class EventCatalogueTests : GameTest
{
    static SeasonController Catalogue => SeasonController.Instance;

    /// <summary>
    /// With opponents left at -1 the row's own enemiescount stands; a larger number can replace it,
    /// depending on the race mode.
    /// </summary>
    static RaceEvent Read(string row, int opponents = -1) =>
        Catalogue.ReadEventInfo(Json.Parse(row), opponents);

    // One letter an event: a race, a skipped race or a duel. A city has three events, and a boss's car is the duel's index.
    void UseCampaign(string first, string second = "")
    {
        // The start offset carries the car numbers on from the first file, so that a duel's boss
        // car equals its position in the whole campaign. The city number has no such offset and
        // begins at 0 again in the second file.
        static string File(string letters, int start) =>
            new Json
            {
                ["seasons"] = Json.Array(
                    letters.Select(
                        (letter, i) =>
                            new Json
                            {
                                ["index"] = i, // not its place in the campaign
                                ["c"] = i / 3,
                                ["skp"] = letter == 's' ? 1 : 0,
                                ["racemode"] = letter == 'D' ? "duel" : "race",
                                ["enemiescount"] = 1,
                                ["car0id"] = start + i,
                            }
                    )
                ),
            }.ToString();

        WriteData("seasons12.json", File(first, 0));
        WriteData("seasons22.json", File(second, first.Length));
        // Without this flag the controller could go on answering from the campaign it had read
        // before.
        SeasonController.needsUpdate = true;
    }

    [Fact]
    public void A_row_gives_its_opponents_their_levels_weapons_and_paint()
    {
        var race = Read(
            """
            {"racemode":"hunt","aipreset":"timerace","enemiescount":2,"sd":3,"trackid":7,"brakeson":0,
             "car0id":5,"car0aitype":"boss","car0speedlevel":20,"car0ramlevel":14,"car0aiweaponbacklevel":9,"c0bc":-1,"c0wc":-1,
             "car0aiweaponfront":"weapon_laser","car0aiweaponback":"weapon_missile"}
            """
        );
        var boss = race.enemies[0];
        var blank = race.enemies[1];

        // The delay of 3 is shared by the two opponents, which gives 1.5 per car.
        Assert.Equal(
            (RaceType.Hunt, StartType.Delayed, 1.5f, "race", "SleepingBeauty"),
            (race.raceMode, race.startMode, race.startDelayPerCar, race.aiPresetMax, race.RaceImage)
        );
        Assert.Equal((true, false), (race.breaksAreOn, race.nitroIsOn));
        // A weapon is accepted only in a slot it fits: "weapon_laser" becomes the front
        // Electrogun, but "weapon_missile" at the back is read as None.
        Assert.Equal(
            (CarIDs.Inspector, AIType.Boss, WeaponType.Electrogun, WeaponType.None),
            (boss.carID, boss.aiType, boss.frontWeapon, boss.backWeapon)
        );
        Assert.Equal(
            (14, 9),
            (boss.GetUpgrade(UpgradeType.Ram).level, boss.GetUpgrade(UpgradeType.BackWeapon).level)
        );
        // A colour of -1 on the first opponent selects the car's base preset, whereas the second
        // opponent, absent from the row, keeps zeros.
        Assert.Equal(PresetSettings.GetBasePresetForCar(CarIDs.Inspector), boss.customization);
        Assert.Equal((0, 0), (blank.customization.id_case, blank.customization.id_wheel_color));
        // Integer division: the levels 20 + 14 + 9 = 43 over 14 give 3. The second row has levels
        // of 90 and 201, yet its average must come out as 0.
        Assert.Equal(43 / 14, race.averageEnemyLevel);
        Assert.Equal(
            0,
            Read("""{"enemiescount":1,"car0speedlevel":90,"car0ramlevel":201}""").averageEnemyLevel
        );
    }

    /// <summary>
    /// The row asks for three opponents and a rolling start while the caller asks for five. A race
    /// takes the caller's five, a duel keeps its three, and a time event puts nobody on the track
    /// but lists five time holders. The row's start mode yields to the mode's own in each case.
    /// </summary>
    [Theory]
    [InlineData("race", 5, 5, 0, StartType.Delayed)]
    [InlineData("duel", 3, 3, 0, StartType.Standing)]
    [InlineData("time", 3, 0, 5, StartType.Standing)]
    public void The_mode_decides_the_grid(string mode, int count, int onTrack, int timeHolders, StartType start)
    {
        var race = Read(
            $$"""{"racemode":"{{mode}}","startmode":"rolling","enemiescount":3,"tti":2,"time5th":50}""",
            opponents: 5
        );
        Assert.Equal(
            (count, onTrack, timeHolders, start),
            (race.enemiesCount, race.enemies.Count, race.enemiesTimeTrial.Count, race.startMode)
        );
        // The tti of 2 is added to each time: missing times become 2, the fifth is 50 + 2 = 52,
        // and the sixth lies another 10 behind.
        Assert.Equal([2, 2, 2, 2, 52, 62], race.posTimes);
    }

    [Fact]
    public void Both_files_make_one_campaign_and_an_unreadable_one_adds_nothing()
    {
        // The five rows join to positions 0 to 4 with duels at 2 and 4; the next slot of the array
        // stays 0.
        UseCampaign("rrD", "rD");
        Assert.Equal([2, 4, 0], Catalogue.eventIndexAtDuel[..3]);

        WriteData("seasons22.json", "{ broken");
        SeasonController.needsUpdate = true;
        // Only the first file's three events remain, so a far too high id is held at the last one,
        // 2, and -1 gives the tutorial.
        Assert.Equal([2, 0], Catalogue.eventIndexAtDuel[..2]);
        Assert.Equal(2, Catalogue.GetEvent(10_000).eventID);
        Assert.Equal(RaceType.Tutorial, Catalogue.GetEvent(-1).raceMode);
        Assert.Contains(Logged, line => line.EndsWith("No seasons22.jsonfound"));
    }

    [Fact]
    public void Navigation_steps_over_skipped_events()
    {
        UseCampaign("rrrssrDrs");
        // Positions 3, 4 and 8 are skipped. From 2 the next is therefore 5 and back again, and
        // after 7 nothing valid is left, which is reported as 0.
        Assert.Equal(
            (5, 2, 0),
            (
                Catalogue.GetNextValidEventId(2),
                Catalogue.GetPrevValidEventId(5),
                Catalogue.GetNextValidEventId(7)
            )
        );
        Assert.Equal(4, Catalogue.GetValidRacesUntilEvent(0, 6));
        // Event 7 lies in city 2, so an offset of -1 means city 1 with events 3 to 5, of which
        // only 5 is not skipped.
        Assert.Equal([5], Catalogue.GetAllEventsForCity(7, -1).Select(race => race.eventID));
        Assert.Empty(Catalogue.GetAllEventsForCity(7, 1));
        // The duel at 6 ends the first boss's stretch, so the next one begins at 7; from there no
        // further duel follows and the result is null.
        Assert.Equal(
            (7, null),
            (Catalogue.GetNextBossFirstEvent(0)?.eventID, Catalogue.GetNextBossFirstEvent(7))
        );

        UseCampaign("rrrr", "r"); // the last event lies in the first city
        Assert.Equal([3], Catalogue.GetAllEventsForCity(3, 0).Select(race => race.eventID));
    }

    /// <summary>
    /// The duels stand at 9 and 19, so each chapter has ten events and progress counts the current
    /// one: index 12 is the third of its chapter, 3 / 10 = 0.3. Boss car 9 is the duel's own
    /// position, and index 1 still gets 0 although index 2 already gets 9.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0.2f, 0)]
    [InlineData(2, 0, 0.3f, 9)]
    [InlineData(9, 0, 1, 9)]
    [InlineData(12, 1, 0.3f, 0)] // a duel in the last row is never seen ahead
    [InlineData(19, 1, 1, 0)]
    public void A_duel_closes_a_chapter(int index, int chapter, float progress, int bossCar)
    {
        UseCampaign("rrrrrrrrrDrrrrrrrrrD");
        Assert.Equal(
            (chapter, progress, bossCar),
            (
                Catalogue.GetChapterIndexGivenEvent(index),
                Catalogue.GetSeasonProgress(index),
                (int)Catalogue.GetBossForEvent(index)
            )
        );
    }

    /// <summary>
    /// Chapters end at the duels 2, 5, 8, 11 and 14, and a season holds four of them. A chapter
    /// already passed shows its duel, the current one shows the current event, and a later one
    /// shows its first event that is not skipped, hence 7 instead of 6. Unused slots are 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0, new[] { 1, 3, 7, 9 })]
    [InlineData(4, 0, new[] { 2, 4, 7, 9 })]
    [InlineData(4, 1, new[] { 12, 15, 0, 0 })]
    [InlineData(14, 0, new[] { 2, 5, 8, 11 })]
    [InlineData(14, 1, new[] { 14, 15, 0, 0 })]
    public void A_season_lists_the_event_to_show_for_each_chapter(int current, int season, int[] expected)
    {
        UseCampaign("rrDrrDsrDrrDrrDr");
        UserSettings.Instance.GetProgress().LastPlayedEventID = current;
        Assert.Equal(expected, Catalogue.GetEventIdsForSeason(season));
    }

    /// <summary>
    /// With c_oil_1 held, its place is taken by c_oil_2. A filled first entry can stand alone, as
    /// m_70 does, while a "0" there lets the others through, with the repeated m_71 shown once.
    /// Cards carry shirtIndex 1 only when there is more than one to pick from.
    /// </summary>
    [Theory]
    [InlineData("m_70 m_71 m_72 m_73", "m_70")]
    [InlineData("0 m_71 c_oil_1 m_73", "m_71 c_oil_2 m_73")]
    [InlineData("0 m_71 m_71 0", "m_71 currency_soft")]
    [InlineData("c_oil_1 m_71 m_72 m_73", "c_oil_2")]
    [InlineData("c_missile_1 m_71 m_72 m_73", "m_73 m_71 m_72")]
    [InlineData("0 0 0 m_73", "m_73")]
    public void Campaign_cards_pass_over_blueprints_already_held(string entries, string expected)
    {
        Assert.False(UserSettings.Instance.IsCollectableConsumed("c_oil_1"));
        Inventory.AddItem(ItemGenerator.HelperGenerateCollectableItem("c_oil_1"), "");
        var cards = Catalogue.GetRewardMockups(
            RaceEventType.Seasons,
            new RaceEvent { reward = entries.Split(' ') },
            false,
            0
        );

        Assert.Equal(expected.Split(' '), cards.Select(card => card.name));
        Assert.All(cards, card => Assert.Equal(cards.Count > 1 ? 1 : 0, card.shirtIndex));
    }

    [Fact]
    public void A_plain_collection_is_not_found_in_the_pro_ones_rewards()
    {
        Assert.Empty(Catalogue.GetAllEventsWithReward("c_rusty", "c"));
        Assert.Equal(27, Assert.Single(Catalogue.GetAllEventsWithReward("c_rusty_pro", "c")).eventID);
    }

    /// <summary>
    /// Text that cannot be read in full falls back to code 'd' with all numbers 0, so no half-read
    /// value is left behind. Here "o,2,5" fills min and max, but "i,5,2", with its bounds in
    /// falling order, ends in the fallback.
    /// </summary>
    [Theory]
    [InlineData(">,3", '>', 3, 0, 0)]
    [InlineData("o,2,5", 'o', 0, 2, 5)]
    [InlineData("i,5,2", 'd', 0, 0, 0)]
    [InlineData(">", 'd', 0, 0, 0)]
    [InlineData(">,many", 'd', 0, 0, 0)]
    [InlineData("q,3", 'd', 0, 0, 0)]
    [InlineData("", 'd', 0, 0, 0)]
    public void A_malformed_condition_accepts_anything(string text, char code, int value, int min, int max)
    {
        var read = Catalogue.ReadIntCondition(text);
        Assert.Equal((code, value, min, max), (read.condition, read.value, read.min, read.max));
    }

    [Theory]
    [InlineData(RaceType.Race, true, true, true)]
    [InlineData(RaceType.TimeTravel, true, false, false)]
    [InlineData(RaceType.Block, true, true, true)]
    [InlineData(RaceType.Survival, false, true, false)]
    [InlineData(RaceType.Deathmatch, true, false, true)]
    [InlineData(RaceType.Duel, true, true, false)]
    [InlineData(RaceType.Hunt, false, false, false)]
    public void The_mode_decides_how_a_race_is_scored(RaceType mode, bool laps, bool inverted, bool addsTime)
    {
        var race = new SeasonController.RaceEvent { raceMode = mode };

        Assert.Equal(
            (laps, inverted, addsTime),
            (race.IsLapEvent(), race.NeedToInvertScore(), race.NeedToAddSomeFakeTime())
        );
    }

    /// <summary>
    /// Order() without a key uses each type's own comparison, so these three types must stay
    /// comparable by place, weaponID and carID.
    /// </summary>
    [Fact]
    public void Awards_sort_by_place_and_tallies_by_id()
    {
        int[] ids = [11, 4, 8];
        var awards = ids.Select(id => new SeasonController.Award { place = id });
        var shots = ids.Select(id => new SeasonController.GlobalStatistics.WeaponShots(id, new()));
        var hits = ids.Select(id => new SeasonController.GlobalStatistics.CarHits(id, new()));

        Assert.Equal([4, 8, 11], awards.Order().Select(award => award.place));
        Assert.Equal([4, 8, 11], shots.Order().Select(tally => tally.weaponID));
        Assert.Equal([4, 8, 11], hits.Order().Select(tally => tally.carID));
    }

    [Fact]
    public void Condition_lists_are_read_from_nested_tables()
    {
        var table = Json.Parse(
            """
            {"killList":{"note":"text"},
             "globalStatistics":{"timeToWin":"<,90.5","carHits":{"a":{"carID":"2","numberOfHits":"=,4"}}},
             "EliminationStatistics":{"empty":{"eliminationNumber":"0"},"second":{"eliminationNumber":"1","me":{"isPlayer":"b,true","nitroWasFull":"b,yes",
               "shotsMade":{"a":{"weaponID":11,"numberOfShots":">,3"},"b":{"weaponID":4,"numberOfShots":">,1"}}}}}}
            """
        );
        var totals = Catalogue.ReadGlobalStatistics(table)!;
        // Two nested Single calls show that the "empty" entry, which has no car table, is left out
        // of the list.
        var state = Assert.Single(Assert.Single(Catalogue.ReadEliminationList(table)!).carStates!);

        // A kill list holding nothing but a text note counts as absent and gives null, not an
        // empty list.
        Assert.Null(Catalogue.ReadKillList(table));
        Assert.Equal(
            (90.5f, 4, null),
            (totals.timeToWin.value, Assert.Single(totals.carHits!).numberOfHits.value, totals.shotsByWeapon)
        );
        Assert.Equal((true, 'd'), (state.isPlayer.value, state.nitroWasFull.condition));
        // The shots come back ordered by weaponID, so weapon 4 with value 1 precedes weapon 11
        // with value 3, against their order in the table.
        Assert.Equal([1, 3], state.shotsMade!.Select(shots => shots.value));
    }
}
