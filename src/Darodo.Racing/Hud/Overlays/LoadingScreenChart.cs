/*
 * Builds the table in its constructor: it picks a reward array for the event type, then adds one
 * row per place under the container and keeps the rows in vLines. The table is as long as the
 * shorter of the field and the array.
 */
namespace Darodo.Racing;

/// <summary>The table of the rewards for each place, shown while a race loads.</summary>
public sealed class LoadingScreenChart
{
    public const int LineHeight = 60;
    const int Places = 6;

    public static bool ADD_CASH_REWARD_TO_PLACE_REWARD = true;

    public readonly List<Node> vLines = [];

    /// <param name="line">Has the labels "l_pos" and "l_points".</param>
    /// <param name="timedLine">Has "l_time" as well.</param>
    public LoadingScreenChart(
        SeasonController.RaceEvent tEvent,
        Template line,
        Template timedLine,
        Node container
    )
    {
        bool timed = tEvent.Mode.IsTimeTrial;
        int[] vData = Rewards(tEvent) ?? [];
        // Five enemies give 6 rows, but with only 3 rewards the loop stops at 3.
        int rows =
            timed || EnumHandler.IsMultiplayer(SeasonController.eventType) ? Places : tEvent.enemiesCount + 1;
        for (int i = 0; i < Math.Min(rows, vData.Length); i++)
        {
            var row = (timed ? timedLine : line).Instantiate(container);
            row.LocalPosition = new(0, -LineHeight * i, 0);
            row.Child("l_pos")!.Require<Label>().Text = $"{i + 1}";
            row.Child("l_points")!.Require<Label>().Text = $"{vData[i]}";
            if (timed)
                row.Child("l_time")!.Require<Label>().Text =
                    i < tEvent.posTimes.Length ? Strings.fromTime(tEvent.posTimes[i]) : "--:--:--";
            vLines.Add(row);
        }
    }

    /// <summary>
    /// Online events pay by the player's level, revenge and cash races by the average enemy level,
    /// and the rest by the event's own table; a null result leaves the chart empty.
    /// </summary>
    static int[]? Rewards(SeasonController.RaceEvent raceEvent) =>
        SeasonController.eventType switch
        {
            RaceEventType.OnlineCup or RaceEventType.OnlineSeries => ForLevel(PlayerLevel.Level),
            RaceEventType.Revenge => Economy.Instance.GetLevelFinishes(raceEvent.averageEnemyLevel),
            RaceEventType.CashRace => ForCashRace(SeasonController.raceEventSelected ?? raceEvent),
            _ => Economy.Instance.GetSeasonFinishes(raceEvent.eventID),
        };

    static int[] ForLevel(int level) =>
        [.. Enumerable.Range(0, Places).Select(place => Economy.Instance.GetLevelFinish(level, place))];

    static int[] ForCashRace(SeasonController.RaceEvent raceEvent)
    {
        // ForLevel returns a new array, so adding the purse to first place changes only this
        // chart.
        int[] rewards = ForLevel(raceEvent.averageEnemyLevel);
        if (ADD_CASH_REWARD_TO_PLACE_REWARD)
            rewards[0] += Economy.Instance.GetCashRacePurse(raceEvent);
        return rewards;
    }
}
