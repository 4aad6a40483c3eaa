namespace Darodo.Content;

/// <summary>The screens of the main menu, of which one shows at a time.</summary>
public enum MenuPage
{
    Welcome,
    Garage,
    Observation,
    Map,
    Cars,
    Customize,
    CarUpgrades,
    Weapons,
    Boosters,
    Mechanic,
    Inventory,
    Crates,
    BlackMarket,
    BlackMarketDelivery,
    Junkyard,
    JunkyardDelivery,
    Store,
    Fuel,
    CupTickets,
    Leaderboard,
    CupTiers,
    CupResults,
    SeriesRewards,
    SeriesResults,
    Profile,
    Achievements,
    Settings,
}
