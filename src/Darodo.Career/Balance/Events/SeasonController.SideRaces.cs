/*
 * Builds extra races around the city of the last played event. Each generator takes that city's
 * first event as the anchor and draws campaign rows from seasons1JSON, so Init must have loaded
 * the table. FromTemplate moves a row to the anchor's track, CashEvent or DailyEvent sets its type
 * and ids, and RecastOpponents sets levels last. A null list means nothing was generated; an empty
 * one means that an anchor was found but no row suited.
 */
namespace Darodo.Career;

// Cash and daily races: campaign rows taken as templates and given new opponents. Neither is saved.
public sealed partial class SeasonController
{
    const int FirstTemplate = 10;
    const int TemplatesEnd = 99;
    const int TemplateTries = 1000;
    const int HighestLevel = 99;
    const int DailyOpponents = 5;

    // By slot
    static readonly float[] cashProChances = [0.1f, 0.5f, 1];
    static readonly float[] dailyProChances = [0.1f, 0.3f, 0.5f];
    static readonly string[] cashPresetSuffixes = ["easy", "", "_1"];

    /// <summary>One race at three difficulties; none when the city has no cash race.</summary>
    public List<RaceEvent>? cashEvents;
    public List<RaceEvent>? dailyEvents;

    int CurrentCity => GetEvent(UserSettings.Instance.GetProgress().LastPlayedEventID).cityIndex;

    /// <summary>
    /// The three races share one drawn row and one base level, so they differ by slot: level
    /// offsets, AI preset and the chance of Pro opponents, besides what is drawn at random.
    /// </summary>
    public void GenerateCashEvents()
    {
        cashEvents = null;
        if (!HasCashRace(CurrentCity) || GetFirstEventGivenCityIndex(CurrentCity) is not { } anchor)
            return;
        cashEvents = [];
        var mode = UserSettings.Instance.CashRaceMode % 2 == 0 ? RaceType.Survival : RaceType.Race;
        if (DrawTemplate(race => race.raceMode == mode) is not { } template)
            return;
        int level = CashBaseLevel();
        for (int slot = 0; slot < cashProChances.Length; slot++)
            cashEvents.Add(CashEvent(template, anchor, slot, level));
    }

    public List<RaceEvent>? GetDailyEventsList()
    {
        // Only null starts a generation. An empty list left by failed draws is returned as it is
        // until ResetDailyEventsList sets it back to null.
        if (dailyEvents == null && UserSettings.Instance.GetDailyEventsStatus() == DailyEventStatus.Alive)
            GenerateDailyEvents();
        return dailyEvents;
    }

    public void GenerateDailyEvents()
    {
        var pool = Lottery.UpToDate().classicData!;
        dailyEvents = null;
        if (GetFirstEventGivenCityIndex(CurrentCity) is not { } anchor)
            return;
        dailyEvents = [];
        // A slot whose draw fails is left out of the list, so match a race to its rewards by
        // eventID, which is the slot, and not by its place in the list.
        for (int slot = 0; slot < HardcodedBalance._PRODUCTION_MAX_DAILY_EVENTS_COUNT; slot++)
            if (DrawTemplate(race => race.raceMode is RaceType.Survival or RaceType.Race) is { } template)
            {
                dailyEvents.Add(DailyEvent(template, anchor, slot));
                DrawDailyRewards(pool, slot);
            }
    }

    public void ResetDailyEventsList() => dailyEvents = null;

    static bool HasCashRace(int city)
    {
        int steps = city - HardcodedBalance._PRODUCTION_FIRST_CITY_INDEX_TO_SPAWN_CASH_RACE;
        var (region, rest) = Math.DivRem(
            steps,
            HardcodedBalance._PRODUCTION_CITIES_INTERVAL_TO_SPAWN_CASH_RACE
        );
        // Cities before the first one must be refused on their own: at an interval of 5, steps of
        // -5 would leave rest 0 and give region -1. Steps of 10 give region 2, and the settings
        // then decide for that region.
        return steps >= 0 && rest == 0 && UserSettings.Instance.CanGenerateCashEventForRegion(region);
    }

    // High enough that the easiest race's opponents do not fall below level 0.
    static int CashBaseLevel()
    {
        int level = PlainLevel(Lottery.Instance.GetAverageLevelOfCarAndWpnUpgrades());
        int easiest = Difficulty.Instance.settings.cashEventAiLevelOffsetMin[0];
        // With an easiest offset of -3 and an average level of 1, the base becomes 3, so the
        // lowest draw starts at 0.
        return easiest < 0 ? Math.Max(level, -easiest) : level;
    }

    /// <summary>
    /// A level above the plain range starts again from 0; it is not cut to the highest plain level.
    /// </summary>
    static int PlainLevel(int level) => level > Enemy.HighestPlainLevel ? 0 : level;

    /// <summary>
    /// Both bounds are capped: min 97 and end 103 reach the draw as 97 and 99.
    /// </summary>
    static int DrawLevel(int min, int end) =>
        Utils.RandIntInRange(Math.Min(min, HighestLevel), Math.Min(end, HighestLevel));

    Json? DrawTemplate(Predicate<RaceEvent> suits)
    {
        // A missing row, a skipped event or an unsuitable mode each costs a try, and the limit
        // ends the search when hardly any row suits. The -1 keeps the row's own opponent count.
        // The row is returned instead of the race, so that FromTemplate can read it anew for each
        // slot with another count.
        for (int tries = 0; tries < TemplateTries; tries++)
        {
            var row = seasons1JSON["seasons"][Utils.RandIntInRange(FirstTemplate, TemplatesEnd)];
            if (row.Exists && ReadEventInfo(row, -1) is { skipEvent: false } race && suits(race))
                return row;
        }
        return null;
    }

    RaceEvent CashEvent(Json template, RaceEvent anchor, int slot, int level)
    {
        var settings = Difficulty.Instance.settings;
        int opponents = Utils.RandIntInRange(
            settings.cashEventEnemiesCountMin,
            settings.cashEventEnemiesCountMax
        );
        int min = level + settings.cashEventAiLevelOffsetMin[slot];
        int end = level + settings.cashEventAiLevelOffsetMax[slot];

        var race = FromTemplate(template, anchor, opponents, cashPresetSuffixes[slot]);
        race.eventType = RaceEventType.CashRace;
        // The slot serves as id here, not a position in events as in the campaign. The unique ids
        // run from 200 to 202.
        race.eventID = slot;
        race.eventUniqueID = 200 + slot;
        (race.posX, race.posY) = (anchor.cashPosX, anchor.cashPosY);
        // FromTemplate leaves 0 laps in this mode, so the count is drawn here. A survival race
        // keeps EndlessLaps.
        if (race.raceMode == RaceType.Race)
            race.totalLaps = Utils.RandIntInRange(
                settings.cashEventEnemiesLapsMin,
                settings.cashEventEnemiesLapsMax
            );
        RecastOpponents(race, cashProChances[slot], offset => DrawLevel(min + offset, end + offset));
        return race;
    }

    RaceEvent DailyEvent(Json template, RaceEvent anchor, int slot)
    {
        int level =
            PlainLevel(anchor.averageEnemyLevel) + HardcodedBalance._PRODUCTION_DAILY_RACES_LEVEL_OFFSET[slot];
        var race = FromTemplate(template, anchor, DailyOpponents, presetSuffix: "");
        race.eventType = RaceEventType.Revenge;
        race.eventID = slot;
        race.eventUniqueID = 500 + slot;
        (race.posX, race.posY) = (0, 0);
        // No draw here, unlike in cash races: the level is the anchor's average plus the slot's
        // offset, then each opponent's own offset, capped at 99.
        RecastOpponents(race, dailyProChances.RowAt(slot), offset => Math.Min(level + offset, HighestLevel));
        return race;
    }

    RaceEvent FromTemplate(Json template, RaceEvent anchor, int opponents, string presetSuffix)
    {
        var race = ReadEventInfo(template, opponents);
        bool survival = race.raceMode == RaceType.Survival;
        race.cityIndex = anchor.cityIndex;
        race.TrackID = anchor.trackID;
        // Whatever is drawn, the direction ends up as -1 or 1, never 0.
        race.trackDirection = Utils.RandIntInRange(-1, 1) == -1 ? -1 : 1;
        race.totalLaps = survival ? EndlessLaps : 0;
        // The last cash slot gives "race_1" or "survive_1", the first "raceeasy" or "surviveeasy",
        // and daily races the bare word.
        race.aiPreset = race.aiPresetMax = (survival ? "survive" : "race") + presetSuffix;
        race.startPosition = opponents;
        race.minCarPower = 0;
        race.destructibleObjects = true;
        race.UseDelayedStart();
        return race;
    }

    static void RecastOpponents(RaceEvent race, float proChance, Func<int, int> drawLevel)
    {
        int firstName = Enemy.DrawFirstName(race.enemiesCount);
        foreach (var (slot, enemy) in race.enemies.Index())
        {
            // This is rolled for each opponent separately. The slot in this loop is the opponent's
            // index, not the slot of the race.
            if (Utils.RandFloat() < proChance)
                enemy.MakePro();
            enemy.Recast(slot, firstName, drawLevel);
        }
        // The average has to be taken after all levels are recast and before prop damage, which is
        // scaled by it.
        race.UpdateAverageEnemyLevel();
        race.ScalePropDamage(race.averageEnemyLevel);
    }

    // Two materials and a blueprint, with a third material in reserve for when the blueprint is missed.
    static void DrawDailyRewards(DataLocal pool, int slot)
    {
        string?[,] main = UserSettings.Instance.dailyRewardsMain;
        string?[,] aux = UserSettings.Instance.dailyRewardsAux;
        string first = MaterialOtherThan("none");
        // The first index is the reward, the second the race's slot. Both tables share rewards 0
        // and 1 and part at 2, where aux holds the reserve material. The arrays belong to
        // UserSettings and are written in place.
        main[0, slot] = aux[0, slot] = first;
        main[1, slot] = aux[1, slot] = MaterialOtherThan(first);
        main[2, slot] = pool.GetRandomCollectableItem()?.name ?? MaterialOtherThan("none");
        aux[2, slot] = MaterialOtherThan(first);

        // Cash stands in when the pool yields no material, so no cell is left null.
        string MaterialOtherThan(string name) => pool.GetRandomMaterialItem(name)?.name ?? Currencies.Cash;
    }
}
