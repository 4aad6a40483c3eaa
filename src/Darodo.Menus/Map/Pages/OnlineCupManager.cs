namespace Darodo.Menus;

/// <summary>The map's page for the online cup.</summary>
public sealed partial class OnlineCupManager : MenuPanel<OnlineCupManager>
{
    public CityManager cityManager = null!;
    public Template prefabRace = null!;
    public Template prefabMarket = null!;
    public RacesMap racesMap = null!;
    public Label l_time = null!;
    public RewardButton butRewards = null!;
    public LeaderboardButton butLeaderboard = null!;

    readonly OnlineDeadline deadline = new();
    CupButton? cupButton;
    MarketButton? butMarket;

    public void Init()
    {
        var cup = OnlineEventsManager.Instance.onlineCup;
        if (cup.GetEventStatus() != OnlineEventStatus.Alive)
            return;
        MapLayout.Discard(cupButton);
        MapLayout.Discard(butMarket);
        butLeaderboard.Init();
        butRewards.Init();
        cityManager.ChangeCity(City.Cup, CityManager.TransitionType.Fade);
        if (deadline.Run(cup.pvpEvent.expirationTime, racesMap))
        {
            cupButton = prefabRace.Place<CupButton>(Node, MapLayout.At(0.32f, 0.36f));
            cupButton.Init(cup.pvpEvent, racesMap, deadline.End);
        }
        butMarket = prefabMarket.Place<MarketButton>(Node, MapLayout.At(0.19f, 0.9f));
        butMarket.racesMap = racesMap;
        butMarket.Init();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CloudCustomRequests.getPvpRaceDataSuccess += ShowNextCup;
    }

    protected override void OnDisabled() => CloudCustomRequests.getPvpRaceDataSuccess -= ShowNextCup;

    protected override void OnFrame() => deadline.UpdateTime(l_time, racesMap);

    // Not one without any time left, for which the page would ask again at once.
    void ShowNextCup()
    {
        var events = OnlineEventsManager.Instance;
        if (MapTime.SecondsUntil(events.TimeOf(events.onlineCup.pvpEvent.expirationTime)) > 0)
            Init();
    }
}
