namespace Darodo.Menus;

/// <summary>A button that stands for one event.</summary>
public abstract class EventButton : MapButton
{
    public SeasonController.RaceEvent? raceEvent;

    public virtual void Init(SeasonController.RaceEvent race)
    {
        raceEvent = race;
        ShowMode(race.raceMode);
    }

    public abstract void EventClicked();
}
