namespace Darodo.Career;

/// <summary>Where an item can be found.</summary>
public enum ItemFinderSource
{
    None,
    Season,
    Revenge,
    Lottery,
    LotteryVip,
    OnlineCupStore,
    OnlineSeries,
    Junkyard,
    DailyRaces,
}
