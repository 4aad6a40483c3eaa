namespace Darodo.Menus;

/// <summary>A chain of event circles that can slide sideways over the city.</summary>
public abstract class EventLine : Component
{
    const float WonPause = 1.4f;

    public RacesMap racesMap = null!;
    public CityManager cityManager = null!;
    public Node line_container = null!;
    public Template prefabCircle = null!;

    /// <summary>Its end calls <see cref="TweenComplete"/>.</summary>
    public PositionTween tp_line = null!;

    readonly List<EventCircle> circles = [];

    public bool isAnimating { get; private set; }

    public void TweenPosTo(Vector3 target) => tp_line.PlayTo(target, tp_line.Duration);

    public void TweenComplete()
    {
        isAnimating = false;
        line_container.LocalPosition = Vector3.Zero;
        Moved();
    }

    /// <summary>A slide does not go on when the page is opened again, as that shows the line anew.</summary>
    protected override void OnDisabled()
    {
        tp_line.Enabled = isAnimating = false;
        line_container.LocalPosition = Vector3.Zero;
    }

    protected static City CityOf(IReadOnlyList<SeasonController.RaceEvent> races) =>
        races is [var first, ..] ? CityManager.TrackIDToCity(first.trackID) : City.None;

    /// <summary>The line is back at its origin, and has to be built for where it has gone.</summary>
    protected abstract void Moved();

    protected void ClearCircles()
    {
        circles.ForEach(MapLayout.Discard);
        circles.Clear();
    }

    /// <param name="ahead">How many events this one lies after the current one.</param>
    protected EventCircle AddCircle(Vector3 spot, int ahead)
    {
        var circle = prefabCircle.Place<EventCircle>(line_container, spot);
        circle.Init(circles.Count, racePassed: ahead < 0, is_active: ahead <= 0, circles.LastOrDefault());
        circles.Add(circle);
        return circle;
    }

    protected EventButton AddButton(EventCircle circle, Template prefab, SeasonController.RaceEvent race)
    {
        var button = prefab.Instantiate(circle.Node).Require<EventButton>();
        circle.AddEvent(button.Node);
        button.racesMap = racesMap;
        button.Init(race);
        return button;
    }

    /// <summary>The current event's button; for an event that was just won, it cannot be clicked.</summary>
    protected EventButton AddCurrent(
        EventCircle circle,
        Template prefab,
        SeasonController.RaceEvent race,
        bool won
    )
    {
        var button = AddButton(circle, prefab, race);
        circle.Pulse();
        if (!won)
            return button;
        button.Node.Require<HitBox>().Enabled = false;
        circle.AnimateCheck();
        return button;
    }

    /// <summary>Leaves the tick on a won event for a while before the line goes on by itself. Nobody can move it until then.</summary>
    protected void PauseOnWin(Action goOn)
    {
        isAnimating = true;
        CallAfter(
            WonPause,
            () =>
            {
                isAnimating = false;
                goOn();
            }
        );
    }

    /// <summary>Whether the slide began: it does not during another.</summary>
    protected bool Slide(float distance)
    {
        if (isAnimating)
            return false;
        isAnimating = true;
        TweenPosTo(new(distance, 0, 0));
        return true;
    }
}
