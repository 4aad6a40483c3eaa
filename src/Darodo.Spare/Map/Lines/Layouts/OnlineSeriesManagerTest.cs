namespace Darodo.Spare;

/// <summary>A layout of the series page on the grouped line, built whenever that line comes to rest.</summary>
public sealed class OnlineSeriesManagerTest : LinePage<OnlineSeriesManagerTest>
{
    public Label l_time = null!;

    readonly OnlineDeadline deadline = new();

    protected override void WonEventAnimationEnded()
    {
        var series = OnlineEventsManager.Instance.onlineSeries;
        if (series.pvpEvents is not [var first, ..] || !deadline.Run(first.expirationTime))
            return;
        int active = series.GetActiveEventIndex();
        eventsManager.Init(
            LineAround(series.pvpEvents[active], offset => series.GetAllEventsForCity(active, offset)),
            t_forRevenge: false
        );
    }

    protected override void OnFrame() => deadline.UpdateTime(l_time, eventsManager.racesMap);
}
