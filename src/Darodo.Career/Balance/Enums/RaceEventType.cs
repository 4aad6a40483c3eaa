namespace Darodo.Career;

/// <summary>Where an event comes from. Seasons is the campaign; Revenge also covers the daily races.</summary>
public enum RaceEventType
{
    Seasons,
    Revenge,
    CashRace,
    OnlineCup,
    OnlineSeries,
}
