namespace Darodo.Menus;

/// <summary>The map's page for an online event. When the event ends, it fetches what follows and shows that.</summary>
public abstract class OnlinePage<T> : MenuPanel<T>
    where T : OnlinePage<T>
{
    public CityManager cityManager = null!;
    public Template prefabRace = null!;
    public RacesMap racesMap = null!;

    protected readonly OnlineDeadline deadline = new();

    /// <summary>Where the page counts down, if it does so openly.</summary>
    protected virtual Label? TimeLabel => null;

    protected abstract SeasonController.PvpEvent Race { get; }

    public abstract void Init();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CloudCustomRequests.getPvpRaceDataSuccess += ShowNext;
    }

    protected override void OnDisabled() => CloudCustomRequests.getPvpRaceDataSuccess -= ShowNext;

    protected override void OnFrame() => deadline.UpdateTime(TimeLabel, racesMap);

    // Not one without any time left, for which the page would ask again and again.
    void ShowNext()
    {
        if (MapTime.SecondsUntil(OnlineEventsManager.Instance.TimeOf(Race.expirationTime)) > 0)
            Init();
    }
}
