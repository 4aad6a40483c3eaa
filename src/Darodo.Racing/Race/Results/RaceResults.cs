/*
 * Builds the standings from the cars' data and works out what a finish earns. GatherResults makes
 * the rows through TimeTrialRows or RowOf, sorts and renumbers them, then fills in the prizes;
 * results and playerResult hold the outcome. FinishReward and ActionRewards ask Economy, by the
 * level from RewardLevel or else by the selected event. ExperienceReward reads playerResult, so
 * GatherResults must run first.
 */
namespace Darodo.Racing;

/// <summary>The standings of the last race. They last until the next one ends.</summary>
public static class RaceResults
{
    public const int MaxRows = 6;

    public static ResultInfo[] results = [];
    public static ResultInfo playerResult = new();
    public static List<Elimination>? eliminationList;

    public static void GatherResults()
    {
        var hub = SceneManager.Instance!;
        var race = hub.EventInfo;
        var rows = race.Mode.IsTimeTrial
            ? TimeTrialRows(hub.carsInfo[0], race)
            : [.. hub.carsInfo.Take(MaxRows).Select(RowOf)];
        // Survival time counts intervals: with 6 cars, position 0 gets 6 of them and position 5
        // gets 1. This needs the cars' own positions, so it comes before the renumbering below.
        if (race.raceMode == RaceType.Survival)
            foreach (var row in rows)
                row.time = race.eliminationInterval * (hub.carsInfo.Count - row.position);

        results = [.. rows.OrderBy(row => row.position)];
        var awards = SeasonController
            .Instance.GetEvent(UserSettings.Instance.eventProgress.LastPlayedEventID)
            .awards;
        // Renumbering closes gaps: positions 0, 2 and 3 become 0, 1 and 2, and the prize goes by
        // the new number. Places beyond the awards list pay 0.
        foreach (var (index, row) in results.Index())
        {
            row.position = index;
            row.prize = awards.ElementAtOrDefault(index)?.cash ?? 0;
            // This is the same object as in results, so a later change to it shows in both.
            if (row.isPlayer)
                playerResult = row;
        }
    }

    /// <summary>The cash that a place in the selected event pays. Online, it goes by the player's level.</summary>
    public static int FinishReward(int position, int playerLevel) =>
        RewardLevel(playerLevel) is { } level
            ? Economy.Instance.GetLevelFinish(level, position)
            : Economy.Instance.GetSeasonFinish(SeasonController.raceEventSelected!.eventID, position);

    public static int ExperienceReward() =>
        Experience.Instance.GetLevelExp(
            SeasonController.raceEventSelected!.averageEnemyLevel,
            playerResult.position
        );

    public static Economy.Actions ActionRewards(int playerLevel) =>
        RewardLevel(playerLevel) is { } level
            ? Economy.Instance.GetLevelActions(level)
            : Economy.Instance.GetSeasonActions(SeasonController.raceEventSelected!.eventID);

    /// <summary>None for a campaign race, which pays by its event.</summary>
    static int? RewardLevel(int playerLevel) =>
        SeasonController.eventType switch
        {
            RaceEventType.OnlineCup or RaceEventType.OnlineSeries => playerLevel,
            RaceEventType.Revenge or RaceEventType.CashRace => SeasonController
                .raceEventSelected!
                .averageEnemyLevel,
            _ => null,
        };

    static ResultInfo RowOf(CarInfo car)
    {
        // The stats must be present for a car that gets a row. The row carries two ranks: place
        // from these stats, which ResultInfo.CompareTo uses, and position from the car, by which
        // GatherResults sorts.
        var stats = car.carAchievementStats!;
        return new()
        {
            numberOfKills = stats.numberOfKills,
            numberOfDoubleKills = stats.numberOfDoubleKills,
            numberOfTripleKills = stats.numberOfTripleKills,
            numberOfMadnessKills = stats.numberOfMadnessKills,
            numberOfRevenges = stats.numberOfRevenges,
            numberOfDeaths = stats.numberOfDeaths,
            place = stats.racePosition,
            position = car.carPosition,
            time = car.finishedTime,
            isPlayer = car.IsPlayer,
            name = car.playerName,
            avatar = car.avatar,
            driver =
                !car.IsPlayer && SeasonController.eventType == RaceEventType.Seasons
                    ? (CarIDs)car.carID
                    : CarIDs.None,
            country = car.playerCountry,
            bestLap = car.bestLap,
        };
    }

    /// <summary>The player drove alone: the others are the advisor's rivals, with the event's target times.</summary>
    static ResultInfo[] TimeTrialRows(CarInfo player, SeasonController.RaceEvent race)
    {
        CarIDs[] rivals =
        [
            .. SeasonController
                .RaceAdvisor.Instance.GetSortedParticipantsList()
                .Where(participant => !participant.IsPlayer())
                .Select(participant => participant.enemyReference!.carID),
        ];
        return [.. Enumerable.Range(0, MaxRows).Select(RowAt)];

        ResultInfo RowAt(int position)
        {
            var row = new ResultInfo
            {
                position = position,
                place = position,
                isPlayer = position == player.carPosition,
            };
            // The player's row takes no rival, so the rows after it look one back: with the player
            // at 2, rows 0 and 1 use rivals 0 and 1, and row 3 uses rival 2. The same index picks
            // the target time.
            int rival = position > player.carPosition ? position - 1 : position;
            // With too few target times a rival's row gets 0; with too few rivals it has no driver
            // and a blank name.
            row.time = row.isPlayer ? player.finishedTime : race.posTimes.ElementAtOrDefault(rival);
            row.driver = !row.isPlayer && rival < rivals.Length ? rivals[rival] : CarIDs.None;
            row.name =
                row.isPlayer ? DriverOf(UserSettings.Instance.CarID)
                : rival < rivals.Length ? DriverOf(rivals[rival])
                : "";
            return row;
        }

        static string DriverOf(CarIDs car) => Strings.Instance.get_carname(car, forDriver: true);
    }
}
