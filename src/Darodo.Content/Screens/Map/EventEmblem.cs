namespace Darodo.Content;

/// <summary>Shows the mode's emblem, the track and its direction, for the event that the panel tells about.</summary>
sealed class EventEmblem(EventInfoPanel panel) : Component
{
    public Sprite mode = null!;
    public Label track = null!;
    public Label direction = null!;

    SeasonController.RaceEvent? shown;

    protected override void OnEnabled() => shown = null;

    protected override void OnFrame()
    {
        if (panel.selectedEvent is not { } race || race == shown)
            return;
        shown = race;
        mode.SpriteName = race.Mode.Icon;
        track.Text = Strings.Instance.get_racename(race.trackID - 1);
        direction.Text = race.trackDirection == -1 ? Strings.Instance.get_u("reversed") : "";
    }
}
