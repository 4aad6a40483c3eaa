using static Darodo.Career.SeasonController;

namespace Darodo.Menus;

/// <summary>A page that draws one city's events itself, and moves on to the next city when the last of them is won.</summary>
public abstract class CityLine : EventLine
{
    public Template prefabRace = null!;

    bool wasShown;

    /// <summary>The events of the city that lies so many from this event's.</summary>
    protected abstract IReadOnlyList<RaceEvent> EventsAround(RaceEvent race, int offset);

    /// <summary>Gives the current event's button, if that is on the page.</summary>
    protected EventButton? Draw(RaceEvent current, bool won, int page = 0)
    {
        IReadOnlyList<RaceEvent> here = EventsAround(current, page),
            next = EventsAround(current, page + 1);
        bool movesOn = won && next.Count > 0 && here[^1].eventID == current.eventID;
        ClearCircles();
        AddStops(EventsAround(current, page - 1).TakeLast(1), current, won, screens: -1);
        var button = AddStops(here, current, won, screens: 0);
        AddStops(movesOn ? next : next.Take(1), current, won, screens: 1);
        ShowCity(CityOf(here));
        if (won)
            PauseOnWin(movesOn ? () => MoveTo(CityOf(next), right: true) : Moved);
        return button;
    }

    protected bool MoveTo(City city, bool right)
    {
        if (city == City.None || !Slide(right ? -MapLayout.screenW : MapLayout.screenW))
            return false;
        cityManager.ChangeCity(
            city,
            right ? CityManager.TransitionType.TranslateLeft : CityManager.TransitionType.TranslateRight
        );
        return true;
    }

    EventButton? AddStops(IEnumerable<RaceEvent> races, RaceEvent current, bool won, int screens)
    {
        EventButton? button = null;
        foreach (var race in races)
        {
            var circle = AddCircle(MapLayout.SpotOf(race, screens), race.eventID - current.eventID);
            if (race.eventID == current.eventID)
                button = AddCurrent(circle, prefabRace, race, won);
        }
        if (won)
            button?.Hide();
        return button;
    }

    void ShowCity(City city)
    {
        if (wasShown)
            cityManager.ChangeCity(city, CityManager.TransitionType.Fade);
        else
            cityManager.SetCity(city);
        wasShown = true;
    }
}
