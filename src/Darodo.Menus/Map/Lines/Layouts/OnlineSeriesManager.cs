namespace Darodo.Menus;

/// <summary>A layout of the series page that shows one city's races at their own spots.</summary>
public sealed class OnlineSeriesManager : CityLine
{
    /// <summary>A race of the series was won, and the page has not shown that yet.</summary>
    public static bool seriesWon;

    public Label l_time = null!;

    readonly OnlineDeadline deadline = new();

    public static event Action? screenActivated;

    static OnlineSeries Series => OnlineEventsManager.Instance.onlineSeries;

    public void Init()
    {
        if (Series.pvpEvents is not [var first, ..] || !deadline.Run(first.expirationTime))
            return;
        int active = Series.GetActiveEventIndex();
        bool won = seriesWon && active > 0;
        seriesWon = false;
        Draw(Series.pvpEvents[won ? active - 1 : active], won);
    }

    protected override IReadOnlyList<SeasonController.RaceEvent> EventsAround(
        SeasonController.RaceEvent race,
        int offset
    ) => Series.GetAllEventsForCity(race.eventID, offset);

    protected override void Moved() => Init();

    protected override void OnEnabled() => screenActivated?.Invoke();

    protected override void OnFrame() => deadline.UpdateTime(l_time, racesMap);
}
