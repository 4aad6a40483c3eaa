/*
 * Builds the stops of up to three cities, slides between them and keeps the city backdrop in step.
 * The owner passes a LineData to Init, which replaces the circles, sets the arrows and the city
 * and, after a win, moves on by itself. An arrow click goes through DisplaceClicked to NextPage or
 * PrevPage, which change page only if the slide began. When it ends, Moved raises the two end
 * events; nothing is rebuilt here, so the owner has to call Init again with the new surroundings.
 */
using static Darodo.Career.SeasonController;

namespace Darodo.Menus;

/// <summary>A line of events, a city to a screen. Its owner says which events lie around the page, and is told when that changes.</summary>
public sealed partial class EventsManagerGrouped : EventLine
{
    public delegate void AnimationEvt();

    /// <summary>The previous, the shown and the next city, and the loose ends beyond them.</summary>
    public readonly record struct LineData(
        RaceEvent? prevEvent,
        List<RaceEvent> eventsP,
        List<RaceEvent> eventsC,
        List<RaceEvent> eventsN,
        RaceEvent? nextEvent,
        RaceEvent? currentEvent,
        Template prefabRace,
        bool raceWon = false,
        bool animateCurEvent = false
    );

    static readonly Vector3 ReplaySpot = new(0, 100, 0);

    public Node t_arrows = null!;
    public ChangeMapEvents b_left = null!;
    public ChangeMapEvents b_right = null!;

    City cityIdP;
    City cityIdC;
    City cityIdN;
    bool forRevenge;
    bool wasShown;

    /// <summary>In cities from that of the current event.</summary>
    int page;

    public static event CampaignPage.RaceInited? raceInited;
    public event AnimationEvt? eventAnimationEnded;
    public event AnimationEvt? animationStarted;
    public event AnimationEvt? animationEnded;

    public int GetPage() => page;

    public City GetPCity() => cityIdP;

    public City GetNCity() => cityIdN;

    public void PageDecr() => page--;

    public void PageInc() => page++;

    public bool CanDisplaceLeft() => cityIdP != City.None;

    /// <summary>
    /// Page 0 is the current event's city, so only a page before it can go forward.
    /// </summary>
    public bool CanDisplaceRight() => page < 0;

    public void ResetPage()
    {
        // The forced offset is used up here: the next reset leads back to page 0.
        page = racesMap.ForcedCityOffset;
        racesMap.ForcedCityOffset = 0;
    }

    public void Init(LineData lineData, bool t_forRevenge)
    {
        forRevenge = t_forRevenge;
        cityIdP = CityOf(lineData.eventsP);
        cityIdC = CityOf(lineData.eventsC);
        cityIdN = CityOf(lineData.eventsN);
        ShowArrows();
        ClearCircles();
        var stops = StopsOf(lineData).ToList();
        foreach (var (race, screens) in stops)
            AddStop(lineData, race, screens);
        ShowCity(lineData);
        if (lineData is not { raceWon: true, currentEvent: { } won })
            return;
        // The first stop after the won event decides. If it has the same trackID, the line stays
        // and Moved is called directly; if it differs or there is no such stop, the line slides
        // on, provided a next city exists.
        var following = stops.Find(stop => stop.Race.eventID > won.eventID).Race;
        bool movesOn = cityIdN != City.None && following?.trackID != won.trackID;
        animationStarted?.Invoke();
        // DisplaceRight and not NextPage: page is counted from the current event's city, and here
        // that event itself moves on.
        PauseOnWin(movesOn ? () => DisplaceRight() : Moved);
    }

    /// <summary>
    /// Neither direction checks for a city on its side; DisplaceClicked and Init do that before
    /// they call.
    /// </summary>
    public bool DisplaceLeft() =>
        Displace(MapLayout.screenW, cityIdP, CityManager.TransitionType.TranslateLeft);

    public bool DisplaceRight() =>
        Displace(-MapLayout.screenW, cityIdN, CityManager.TransitionType.TranslateRight);

    public bool NextPage() => Turned(DisplaceRight(), 1);

    public bool PrevPage() => Turned(DisplaceLeft(), -1);

    public void DisplaceClicked(bool left)
    {
        if (left && cityIdP != City.None)
            PrevPage();
        else if (!left && cityIdN != City.None)
            NextPage();
    }

    protected override void Moved()
    {
        animationEnded?.Invoke();
        eventAnimationEnded?.Invoke();
    }

    protected override void OnEnabled()
    {
        b_left.clickedd += DisplaceClicked;
        b_right.clickedd += DisplaceClicked;
    }

    protected override void OnDisabled()
    {
        // The base class ends a running slide and puts the line back at its origin.
        base.OnDisabled();
        t_arrows.Active = false;
        b_left.clickedd -= DisplaceClicked;
        b_right.clickedd -= DisplaceClicked;
    }

    static IEnumerable<(RaceEvent Race, int Screens)> StopsOf(LineData line)
    {
        IEnumerable<RaceEvent?>[] cities =
        [
            [line.prevEvent],
            line.eventsP,
            line.eventsC,
            line.eventsN,
            [line.nextEvent],
        ];
        // The index becomes a distance in screens: -2 for prevEvent, 0 for the shown city, 2 for
        // nextEvent. OfType drops the loose ends that are null.
        return cities.SelectMany((races, index) => races.OfType<RaceEvent>().Select(race => (race, index - 2)));
    }

    void ShowArrows()
    {
        t_arrows.Active = true;
        (b_left.Node.Active, b_right.Node.Active) = (cityIdP != City.None, cityIdN != City.None);
        // The right arrow is visible whenever there is a next city, but active only on an earlier
        // page.
        MyTools.SetButtonActive(b_right.Node, CanDisplaceRight());
    }

    void AddStop(LineData line, RaceEvent race, int screens)
    {
        // The subtraction binds before the ??: event 12 with current event 10 is 2 ahead, and
        // without a current event every stop gets -1 and counts as passed.
        int ahead = race.eventID - line.currentEvent?.eventID ?? -1;
        var circle = AddCircle(MapLayout.SpotOf(race, screens), ahead);
        if (ahead < 0 && race.replayable)
            AddButton(circle, line.prefabRace, race).Node.LocalPosition = ReplaySpot;
        if (ahead != 0)
            return;
        var button = AddCurrent(circle, line.prefabRace, race, line.raceWon);
        raceInited?.Invoke(button.Node, race);
        // A won event that can be replayed moves to where the passed ones have their buttons;
        // otherwise its button is hidden.
        if (line.raceWon && race.replayable)
            button.Node.LocalPosition = ReplaySpot;
        else if (line.raceWon)
            button.Hide();
        else if (line.animateCurEvent)
            button.Show();
    }

    void ShowCity(LineData line)
    {
        // The first plain line sets the city at once and later ones fade to it. A line with
        // animateCurEvent and no win leaves the city as it is, unless there is no current event.
        if (line.currentEvent is null || (line is { raceWon: false, animateCurEvent: false } && wasShown))
            cityManager.ChangeCity(cityIdC, CityManager.TransitionType.Fade, forRevenge);
        else if (line.raceWon || !line.animateCurEvent)
        {
            wasShown |= !line.raceWon;
            cityManager.SetCity(cityIdC, forRevenge);
        }
    }

    bool Displace(float distance, City city, CityManager.TransitionType transition)
    {
        // During another slide nothing happens: no event is raised, the city stays and Turned
        // leaves page alone.
        if (!Slide(distance))
            return false;
        animationStarted?.Invoke();
        cityManager.ChangeCity(city, transition, forRevenge);
        return true;
    }

    bool Turned(bool moving, int pages)
    {
        // By now the slide has begun, so listeners of animationStarted still read the old page.
        page += moving ? pages : 0;
        return moving;
    }
}
