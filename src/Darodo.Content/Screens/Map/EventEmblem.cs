namespace Darodo.Content;

/// <summary>Shows the mode's emblem and the name of the track, for the event that the panel tells about.</summary>
sealed class EventEmblem(EventInfoPanel panel) : Component
{
    public Sprite mode = null!;
    public Label track = null!;

    SeasonController.RaceEvent? shown;

    protected override void OnEnabled() => shown = null;

    protected override void OnFrame()
    {
        if (panel.selectedEvent is not { } race || race == shown)
            return;
        shown = race;
        mode.SpriteName = MapWords.ModeSprite(race.raceMode) ?? "mode_duel";
        track.Text = Strings.Instance.get_racename(race.trackID - 1);
    }
}
