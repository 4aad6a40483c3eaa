using static Darodo.Career.SeasonController;

namespace Darodo.Menus;

/// <summary>A page that shows its events on the <see cref="EventsManagerGrouped"/>, and builds that anew after each move.</summary>
public abstract class LinePage<T> : MenuPanel<T>
    where T : LinePage<T>
{
    public EventsManagerGrouped eventsManager = null!;
    public Template prefabRace = null!;

    protected abstract void WonEventAnimationEnded();

    /// <param name="eventsAt">The events of the city that lies so many from the current event's.</param>
    protected EventsManagerGrouped.LineData LineAround(
        RaceEvent? current,
        Func<int, IEnumerable<RaceEvent>> eventsAt
    )
    {
        int page = eventsManager.GetPage();
        return new(
            eventsAt(page - 2).LastOrDefault(),
            [.. eventsAt(page - 1)],
            [.. eventsAt(page)],
            [.. eventsAt(page + 1)],
            eventsAt(page + 2).FirstOrDefault(),
            current,
            prefabRace
        );
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        eventsManager.Node.Active = true;
        eventsManager.eventAnimationEnded += WonEventAnimationEnded;
        eventsManager.ResetPage();
    }

    protected override void OnDisabled()
    {
        eventsManager.eventAnimationEnded -= WonEventAnimationEnded;
        eventsManager.Node.Active = false;
    }
}
