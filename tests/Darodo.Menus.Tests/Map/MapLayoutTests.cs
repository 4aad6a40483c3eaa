/*
 * Tests three event lines that the map has to be given by hand: a spaced one, one grouped by city
 * and one for the online series. Each test opens the map, sets the player's progress and the won
 * flag, hands a new page to Stage and then calls Init, which reads that state. The flag has to be
 * set after OpenMap, because OpenMap clears it. Time is then run forward to see where the line
 * comes to rest.
 */
using Darodo.Content;

namespace Darodo.Menus.Tests.Map;

/// <summary>The layouts that the map does not open by itself, staged on it.</summary>
public sealed class MapLayoutTests : MapTest
{
    static SeasonController Campaign => SeasonController.Instance;
    static Template CampaignPin => new(() => MapPins.EventOnLine(new CampaignButton()));

    [Theory]
    [InlineData(0, 4)]
    [InlineData(1, 5)]
    [InlineData(9, 6)]
    [InlineData(-2, 5)]
    [InlineData(-1, 4)]
    public void The_spaced_layout_shows_fewer_stops_near_either_end(int eventId, int stops)
    {
        OpenMap(eventId: 0);
        // A negative id counts back from the end: with 50 events, -2 becomes 48 and -1 becomes 49,
        // the last. Four stops show at an end, five one step in, and six further inside.
        Player.eventProgress.LastPlayedEventID = eventId < 0 ? Campaign.events.Count + eventId : eventId;
        var page = Stage(new CampaignManager { prefabRace = CampaignPin });
        page.Init();
        Assert.Equal(stops, page.Node.GetAllBelow<EventCircle>().Count);
    }

    [Fact]
    public void The_spaced_layout_moves_on_after_a_win_and_stops_at_the_first_event()
    {
        OpenMap(eventId: 1);
        var page = Stage(new CampaignManager { prefabRace = CampaignPin });
        SeasonController.raceWon = true;
        page.Init();
        RunUntil(() => page.isAnimating, 2);
        // A line in motion refuses to be moved, so each later step waits until isAnimating is
        // false.
        Assert.False(page.DisplaceLeft());
        RunUntil(() => !page.isAnimating, 2);

        Assert.True(page.DisplaceLeft());
        RunUntil(() => !page.isAnimating, 2);
        Assert.False(page.DisplaceLeft());
        Assert.True(page.DisplaceRight());
    }

    [Fact]
    public void The_city_layout_follows_a_win_to_the_next_city_and_can_be_paged_back()
    {
        int first = Campaign.GetAllEventsForCity(0, 1)[0].eventID;
        OpenMap(first);
        var page = Stage(
            new CampaignManagerGrouped { prefabRace = CampaignPin, prefabCash = new(MapPins.Cash) }
        );
        SeasonController.raceWon = true;
        page.Init();
        // The page starts at the city before the win, that of event 0, though the player already
        // stands at the next one; the slide gets there within three seconds.
        Assert.Equal(CityOf(0), Map.cityManager.currentCity);
        Run(3);
        Assert.Equal(CityOf(first), Map.cityManager.currentCity);

        // Each pair holds a direction and the event whose city must then show: left reaches event
        // 0, a second left stays there, and right returns to the city of the win.
        foreach (var (left, shown) in new[] { (true, 0), (true, 0), (false, first) })
        {
            page.DisplaceClicked(left);
            Run(1.5f);
            Assert.Equal(CityOf(shown), Map.cityManager.currentCity);
        }
        Click("Event");
        Assert.Equal(first, SeasonController.raceEventSelected!.eventID);

        static City CityOf(int eventId) => (City)Campaign.GetEvent(eventId).trackID;
    }

    [Fact]
    public void The_series_layout_ticks_off_a_win_and_then_offers_the_next_race()
    {
        OpenMapOnline();
        var races = OnlineEventsManager.Instance.onlineSeries.pvpEvents;
        races[0].onlineEventStatus = OnlineEventStatus.Completed;
        races[1].onlineEventStatus = OnlineEventStatus.Alive;
        var page = Stage(new OnlineSeriesManager { prefabRace = new(MapPins.SeriesOnLine), l_time = new() });
        OnlineSeriesManager.seriesWon = true;
        page.Init();
        // Right after Init the button still holds the race just won; three seconds later the click
        // below must select races[1] instead.
        Assert.Same(races[0], page.Node.GetBelow<PvpButton>()!.raceEvent);
        Run(3);

        Click(page.Node.GetBelow<PvpButton>()!.Node.Name);
        Assert.Equal(
            (races[1], RaceEventType.OnlineSeries),
            (SeasonController.raceEventSelected, SeasonController.eventType)
        );
    }

    /// <summary>
    /// Switches the campaign's own line off before adding the page, so that two lines do not show
    /// at once.
    /// </summary>
    static T Stage<T>(T page)
        where T : EventLine
    {
        Map.campaignManager.Node.Active = false;
        Map.Node.With(Theme.FullScreen("Layout", MapPages.Line(Map, page)).With(page));
        return page;
    }
}
