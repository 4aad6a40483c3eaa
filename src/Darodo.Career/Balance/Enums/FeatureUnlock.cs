namespace Darodo.Career;

/// <summary>The features that open with the player's level.</summary>
public enum FeatureUnlock
{
    None,
    Customize,
    OnlineCup,
    OnlineSeries,
    Revenge,
    AutoPilot,
    Crates,
    OnlineCupStore,
    CratesRefresh,
    OnlineCupStoreRefresh,
    Boosters,
    CashRace,
    DailyRaces,
}
