/*
 * Reads out the series' counts, reward status and live race list, which InitializeEvents replaces
 * with a new one.
 */
using static Darodo.Career.SeasonController;

namespace Darodo.Career;

public sealed partial class OnlineSeries
{
    public int GetStartedRacesCount() => startedRacesCount;

    public int GetWinRacesCount() => winRacesCount;

    public int GetRewardsStatus() => rewardsStatus;

    public List<PvpEvent> GetEventsList() => pvpEvents;
}
