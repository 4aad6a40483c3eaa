namespace Darodo.Menus;

/// <summary>The map's page for the online series, with the one race that is open.</summary>
public sealed class OnlineSeriesManager2 : MenuPanel<OnlineSeriesManager2>
{
    public CityManager cityManager = null!;
    public Template prefabRace = null!;
    public RacesMap racesMap = null!;

    PvpButton? butEvent;

    public void Init()
    {
        var series = OnlineEventsManager.Instance.onlineSeries;
        if (series.GetEventStatus() != OnlineEventStatus.Alive)
            return;
        MapLayout.Discard(butEvent);
        cityManager.ChangeCity(City.OnileSeries, CityManager.TransitionType.Fade);
        butEvent = prefabRace.Place<PvpButton>(Node, MapLayout.At(0.84f, 0.7f));
        butEvent.racesMap = racesMap;
        butEvent.Init(series.pvpEvents[series.GetActiveEventIndex()]);
    }
}
