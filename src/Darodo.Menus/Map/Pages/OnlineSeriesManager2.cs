/*
 * Rebuilds the page for the series' active event: the old button goes first, then the map changes
 * city, and a new button is placed only if the deadline accepts the race's expiration time.
 */
namespace Darodo.Menus;

/// <summary>The map's page for the online series, with the one race that is open.</summary>
public sealed class OnlineSeriesManager2 : OnlinePage<OnlineSeriesManager2>
{
    PvpButton? butEvent;

    /// <summary>
    /// Looked up anew at each read, so it follows the active index.
    /// </summary>
    protected override SeasonController.PvpEvent Race => Series.pvpEvents[Series.GetActiveEventIndex()];

    static OnlineSeries Series => OnlineEventsManager.Instance.onlineSeries;

    public override void Init()
    {
        if (!Series.IsAlive)
            return;
        MapLayout.Discard(butEvent);
        cityManager.ChangeCity(City.OnileSeries, CityManager.TransitionType.Fade);
        if (!deadline.Run(Race.expirationTime))
            return;
        butEvent = prefabRace.Place<PvpButton>(Node, MapLayout.At(0.84f, 0.7f));
        butEvent.racesMap = racesMap;
        butEvent.Init(Race);
    }
}
