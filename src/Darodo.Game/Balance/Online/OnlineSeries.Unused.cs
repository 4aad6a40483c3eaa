using static Darodo.Game.SeasonController;

namespace Darodo.Game;

public sealed partial class OnlineSeries
{
    public int GetStartedRacesCount() => startedRacesCount;

    public int GetWinRacesCount() => winRacesCount;

    public int GetRewardsStatus() => rewardsStatus;

    public List<PvpEvent> GetEventsList() => pvpEvents;
}
