/*
 * Builds a revenge race out of a campaign row that serves as template. Build reads the template
 * with five opponents, writes the revenge row's own values over it, and then recasts the
 * opponents. The steps depend on each other: SoftenOpening shifts the level range before the
 * average and the opponents' levels are taken from it, CopyDescription sets the required car that
 * RecastOpponents checks, and ApplyModeRules needs the average level for the mines.
 */
using static Darodo.Career.BossRevenge;
using static Darodo.Career.SeasonController;

namespace Darodo.Career;

/// <summary>Builds the race that a row of the revenge table describes.</summary>
static class RevengeRace
{
    const int Opponents = 5;
    const int SecondFileStart = 100;
    const int GentleEvents = 5;

    public static RaceEvent Build(RevengeEventDesc desc)
    {
        var race = SeasonController.Instance.ReadEventInfo(Template(desc.seasonsEventIndex), Opponents);
        CopyDescription(desc, race);
        SoftenOpening(desc);
        // Values above the highest plain level are codes for negative levels, not strengths. They
        // count as 0 here, as does a minimum that is negative itself.
        race.averageEnemyLevel = desc.averageAiLevelMin is >= 0 and <= Enemy.HighestPlainLevel
            ? desc.averageAiLevelMin
            : 0;
        race.ScalePropDamage(race.averageEnemyLevel);
        PutBossFirst(race.Rivals, (CarIDs)desc.bossIndexCarBased);
        RecastOpponents(desc, race);
        ApplyModeRules(desc, race);
        return race;
    }

    /// <summary>
    /// Both files are numbered as one list: row 99 is in the first, and row 130 is row 30 of the
    /// second.
    /// </summary>
    static Json Template(int row) =>
        row < SecondFileStart
            ? SeasonController.Instance.seasons1JSON["seasons"][row]
            : SeasonController.Instance.seasons2JSON["seasons"][row - SecondFileStart];

    static void CopyDescription(RevengeEventDesc desc, RaceEvent race)
    {
        race.eventType = RaceEventType.Revenge;
        race.eventID = desc.eventIndex;
        // Boss 2 with event 7 gets 707. The ids of two bosses stay apart as long as event indexes
        // are below 100.
        race.eventUniqueID = 500 + 100 * desc.bossIndex + desc.eventIndex;
        race.bossIndexForRevenge = desc.bossIndex;
        race.requiredCarId =
            (CarIDs)desc.bossIndexCarBased + (desc.needProCar != 0 ? EnumHandler.ProOffset : 0);
        race.minCarPower = desc.minCarPowerOverride;
        race.TrackID = desc.track;
        race.trackDirection = desc.trackDirection;
        race.totalLaps = desc.lapsOverride;
        race.startPosition = Opponents;
        race.destructibleObjects = true;
        race.replayable = desc.replayable;
        race.chapterBasedIndex = desc.chapterBasedIndex;
        race.chapterIndex = desc.revengeIndex;
        race.totalChapterEvents = desc.totalChapterEvents;
        (race.cityIndex, race.posX, race.posY) = (desc.cityIndex, desc.posX, desc.posY);
        race.reward = [.. desc.rewardsOverride];
        race.rewardChapter = desc.rewardsChapterOverride;
    }

    static void SoftenOpening(RevengeEventDesc desc)
    {
        // Only events 0 to 4 of a boss's first group are shifted, which also keeps the index
        // within the columns meant for them.
        if (desc.revengeIndex != 0 || desc.eventIndex is < 0 or >= GentleEvents)
            return;
        int offset = HardcodedBalance._PRODUCTION_REVENGE_FIRST_CHAPTER_ADDITIONAL_OFFET[
            desc.bossIndex,
            desc.eventIndex
        ];
        // The shift is written into the table's row itself, so a row should be built only once.
        // GetRevengeEvent keeps to this by storing what it has built.
        desc.averageAiLevelMin += offset;
        desc.averageAiLevelMax += offset;
    }

    // A double of the boss's car further back takes the car that the boss displaced.
    static void PutBossFirst(List<Enemy> rivals, CarIDs boss)
    {
        if (rivals.Count == 0 || rivals[0].carID == boss)
            return;
        // Pro versions count as doubles too. With boss B, the grid A, C, B becomes B, C, A.
        if (
            rivals.Skip(1).FirstOrDefault(rival => EnumHandler.GetNormalCarByCarID(rival.carID) == boss) is
            { } twin
        )
            twin.carID = rivals[0].carID;
        rivals[0].carID = boss;
    }

    static void RecastOpponents(RevengeEventDesc desc, RaceEvent race)
    {
        int firstName = Enemy.DrawFirstName(race.enemiesCountForAdvisor);
        foreach (var (slot, rival) in race.Rivals.Index())
        {
            // This comes before Recast, which may reset the paint of pro cars only and looks it up
            // by the final car.
            if (race.requiredCarId >= CarIDs.NecrolancerPro)
                rival.MakePro();
            // Each upgrade draws its own level. A draw of 2 with an offset of -4 gives -2, which
            // is stored as 201.
            rival.Recast(
                slot,
                firstName,
                offset => Utils.RandIntInRange(desc.averageAiLevelMin, desc.averageAiLevelMax) + offset
            );
            if (race.raceMode == RaceType.Duel)
                rival.UseBasePaint();
        }
    }

    static void ApplyModeRules(RevengeEventDesc desc, RaceEvent race)
    {
        // Any other override is dropped, leaving the plain family name. Thus "easy" gives
        // "raceeasy" in a race but only "duel" in a duel.
        string handicap = desc.aiPresetOverride is "monkey" or "easy" ? desc.aiPresetOverride : "";
        switch (race.raceMode)
        {
            case RaceType.Race:
                SetDrivers(race, "race", handicap);
                race.UseDelayedStart();
                break;
            case RaceType.Survival:
                SetDrivers(race, "survive", handicap);
                race.UseDelayedStart();
                // Replaces the lap count that CopyDescription took from the row.
                race.totalLaps = EndlessLaps;
                break;
            case RaceType.Duel:
                SetDrivers(race, "duel", handicap == "monkey" ? handicap : "");
                break;
            case RaceType.TimeTravel:
                SetDrivers(race, "time", "");
                race.startPosition = 0;
                race.ScaleMineDamage(race.averageEnemyLevel);
                race.SetPositionTimes(desc.timeTrialIncrement, [desc.t1, desc.t2, desc.t3, desc.t4, desc.t5]);
                break;
        }
    }

    static void SetDrivers(RaceEvent race, string family, string handicap) =>
        (race.aiPreset, race.aiPresetMax) = (family + handicap, family);
}
