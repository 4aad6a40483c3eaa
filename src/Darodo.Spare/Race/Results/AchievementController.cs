/*
 * Tests a car's race statistics against an event's special condition. ConditionIsAchieved joins
 * two checks: the car's own counters and kills, and the race-wide eliminations in RaceResults.
 * Both break down into single comparisons made by Holds, and all of them must succeed. Lists left
 * out of a condition are treated as empty and so demand nothing.
 */
namespace Darodo.Spare;

/// <summary>Decides whether what a car did in a race meets an event's special condition.</summary>
public sealed class AchievementController
{
    public static AchievementController Instance { get; } = new();

    public bool ConditionIsAchieved(CarAchievementStats stats, SeasonController.SpecialCondition cond) =>
        CarAchievementStatsSatisfiesCondition(
            stats,
            cond.globalStatistics ?? new(),
            cond.killList,
            cond.allowedCars
        ) && EliminationsSatisfy(RaceResults.eliminationList ?? [], cond.eliminationList ?? []);

    public bool CarAchievementStatsSatisfiesCondition(
        CarAchievementStats stats,
        SeasonController.GlobalStatistics counters,
        List<KillCondition>? kills,
        string allowedCars
    )
    {
        // EachHolds matches by position, so the rows must be in their sort order first. This
        // reorders the caller's own lists.
        counters.shotsByWeapon?.Sort();
        counters.carHits?.Sort();
        // The car must be listed by number: "3,7" admits car 7. Entries that are not numbers are
        // skipped.
        return allowedCars.Split(',').Any(text => int.TryParse(text, out int id) && id == stats.carID)
            && CountersSatisfy(stats, counters)
            && EachHolds(counters.shotsByWeapon?.Select(row => row.shotsMade), stats.numberOfShotsByWeapon)
            && EachHolds(counters.carHits?.Select(row => row.numberOfHits), stats.numberOfCarHits)
            && KillsSatisfy(stats.infoAboutKills, kills ?? []);
    }

    public bool KillSatisfiesCondition(Kill kill, KillCondition wanted) =>
        Holds(wanted.isBoss, kill.isBoss)
        && Holds(wanted.weaponID, (int)kill.weaponType)
        && Holds(wanted.specialWeaponUsage, kill.thisEnemyAlreadyUsedHisSpecialWeapon)
        && Holds(wanted.revenge, kill.isRevenge)
        && Holds(wanted.duringElimination, kill.duringElimination)
        && Holds(wanted.lapNumber, kill.lap)
        && Holds(wanted.combo, kill.combo)
        && Holds(wanted.time, kill.time);

    /// <summary>Every condition has to be met by a car of its own.</summary>
    public bool EliminationSatisfiesCondition(Elimination elimination, List<CarStateCondition> conditions)
    {
        // A copy, because each match is taken out and the recorded elimination must stay whole.
        // Each condition takes the first remaining car that fits, so a strict condition belongs
        // before a loose one: if "any car" comes first, it may use up the player's car that the
        // next condition needs.
        List<CarState> unused = [.. elimination.carStates];
        return conditions.All(wanted =>
            unused.Find(state => CarStateSatisfiesCondition(state, wanted)) is { } match && unused.Remove(match)
        );
    }

    public bool CarStateSatisfiesCondition(CarState carState, CarStateCondition wanted)
    {
        // The length of ammoLeft sets how many weapon slots count for shotsMade and for both
        // totals. With two entries and ammunition of 5, 3 and 9, the total compared is 8; without
        // the list it is 0.
        int slots = wanted.ammoLeft?.Count ?? 0;
        return Holds(wanted.isPlayer, carState.isPlayer)
            && Holds(wanted.nitroWasEmpty, carState.nitroWasEmpty)
            && Holds(wanted.nitroWasFull, carState.nitroWasFull)
            && Holds(wanted.nitroWasUsed, carState.nitroWasUsed)
            && Holds(wanted.wasMomentWithoutTurning, carState.wasMomentWithoutTurning)
            && Holds(wanted.wasMomentWithTurning, carState.wasMomentWithTurning)
            && Holds(wanted.position, carState.position)
            && Holds(wanted.speed, carState.speed)
            && EachHolds(wanted.ammoLeft, carState.ammoLeft)
            && EachHolds(wanted.shotsMade?.Take(slots), carState.shotsMade)
            && Holds(wanted.totalAmmoLeft, carState.ammoLeft.Take(slots).Sum())
            && Holds(wanted.totalShotsMade, carState.shotsMade.Take(slots).Sum());
    }

    static bool Holds<T>(Condition<T> condition, T value)
        where T : struct, IComparable<T> => condition.CheckIfValueSatisfiesCondition(value);

    /// <summary>Conditions are matched to counters by position.</summary>
    static bool EachHolds(IEnumerable<Condition<int>>? conditions, List<int> counters) =>
        (conditions ?? []).Index().All(entry => Holds(entry.Item, counters.ElementAtOrDefault(entry.Index)));

    static bool CountersSatisfy(CarAchievementStats stats, SeasonController.GlobalStatistics wanted) =>
        Holds(wanted.numberOfDoubleKills, stats.numberOfDoubleKills)
        && Holds(wanted.numberOfTripleKills, stats.numberOfTripleKills)
        && Holds(wanted.numberOfMadnessKills, stats.numberOfMadnessKills)
        && Holds(wanted.nitroUsage, stats.numberOfNitroUsage)
        && Holds(wanted.shortcutUsage, stats.numberOfShortcutUsage)
        && Holds(wanted.deaths, stats.numberOfDeaths)
        && Holds(wanted.healthPickUps, stats.numberOfHealthPickUps)
        && Holds(wanted.nitroPickUps, stats.numberOfNitroPickUps)
        && Holds(wanted.ammoPickUps, stats.numberOfAmmoPickUps)
        && Holds(
            wanted.totalPickups,
            stats.numberOfHealthPickUps + stats.numberOfNitroPickUps + stats.numberOfAmmoPickUps
        )
        && Holds(wanted.environmentHits, stats.numberOfEnvironmentHits)
        && Holds(wanted.timeToWin, stats.timeToWin)
        && Holds(wanted.totalShots, stats.numberOfShotsByWeapon.Sum())
        && Holds(wanted.totalCarHits, stats.numberOfCarHits.Sum());

    /// <summary>A kill counts towards the first condition that it fits, and no other.</summary>
    bool KillsSatisfy(List<Kill> kills, List<KillCondition> conditions)
    {
        // RemoveAll both counts the fitting kills and withholds them from later conditions. Of
        // three kills, two of them revenge, a first condition for revenge sees 2 and a second that
        // fits any kill sees 1. Working on a copy keeps the car's statistics intact.
        List<Kill> unused = [.. kills];
        return conditions.All(wanted =>
            Holds(wanted.numberOfAppearances, unused.RemoveAll(kill => KillSatisfiesCondition(kill, wanted)))
        );
    }

    /// <summary>
    /// eliminationNumber counts from 0. A condition on an elimination that was not recorded passes.
    /// </summary>
    bool EliminationsSatisfy(List<Elimination> recorded, List<EliminationCondition> conditions) =>
        conditions.All(wanted =>
            recorded.ElementAtOrDefault(wanted.eliminationNumber) is not { } elimination
            || EliminationSatisfiesCondition(elimination, wanted.carStates ?? [])
        );
}
