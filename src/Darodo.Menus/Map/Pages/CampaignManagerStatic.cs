/*
 * Places the championship, daily and cash buttons at fixed spots on the map and fills the boss and
 * prize strips. Init takes the event at the player's position and lets its track decide the city
 * shown. It can be called again: each Add method discards its earlier button before it places
 * another. The buttons get racesMap from here, since their clicks go through it.
 */
namespace Darodo.Menus;

/// <summary>The map's campaign page: the next championship event, the daily race and the city's cash race.</summary>
public sealed class CampaignManagerStatic : MenuPanel<CampaignManagerStatic>
{
    public CityManager cityManager = null!;
    public Template prefabRace = null!;
    public Template prefabCash = null!;
    public Template prefabDaily = null!;
    public RacesMap racesMap = null!;
    public BossInfo bossInfo = null!;
    public PrizeInfo rewardInfo = null!;
    public Node bottomInfo = null!;

    CampaignButtonStatic? butRace;
    DailyButton? butDaily;
    CashButton? t_cashButton_c;

    public static event CampaignPage.RaceInited? raceInited;

    public void Init()
    {
        var race = SeasonController.Instance.GetEvent(CampaignPage.Position);
        // A finished career has no next boss or prize to announce.
        bottomInfo.Active = !UserSettings.Instance.eventProgress.IsFinished;
        AddRace(race);
        cityManager.ChangeCity(CityManager.TrackIDToCity(race.trackID), CityManager.TransitionType.Fade);
        AddDailyRace();
        AddCashEvent(race.trackID);
        UpdateInfo(CampaignPage.Position);
        CampaignPage.TellStory();
    }

    /// <summary>
    /// A currentCity of -1 removes the button and adds none. Any other value merely allows one, as
    /// the races themselves come from CampaignPage.
    /// </summary>
    public CashButton? AddCashEvent(int currentCity)
    {
        MapLayout.Discard(t_cashButton_c);
        // The spot ignores the race it is given, unlike on the line, where the button stands at
        // the race's own place.
        return t_cashButton_c =
            currentCity == -1
                ? null
                : CampaignPage.NewCashButton(prefabCash, Node, racesMap, _ => MapLayout.At(0.83f, 0.78f));
    }

    public void UpdateInfo(int eventId)
    {
        CampaignPage.ShowBoss(bossInfo, eventId);
        CampaignPage.ShowPrize(rewardInfo, eventId);
    }

    void AddRace(SeasonController.RaceEvent race)
    {
        MapLayout.Discard(butRace);
        butRace = prefabRace.Place<CampaignButtonStatic>(Node, MapLayout.At(0.16f, 0.58f));
        butRace.racesMap = racesMap;
        butRace.Init(race);
        // Raised after Init, so listeners receive a button that already has its race and caption.
        raceInited?.Invoke(butRace.Node, race);
    }

    void AddDailyRace()
    {
        MapLayout.Discard(butDaily);
        butDaily = prefabDaily.Place<DailyButton>(Node, MapLayout.At(0.5f, 0.26f));
        butDaily.racesMap = racesMap;
        butDaily.Init();
    }
}
