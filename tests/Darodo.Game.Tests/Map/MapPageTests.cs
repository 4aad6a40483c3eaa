/*
 * Tests the pages of the map: the cup tab, a timed offer, the boss carousel, a swiped line of
 * events and the spaced campaign layout. Time limits are passed by skipping the clock and then
 * running frames in which the game can react. ShowMapWith puts the cup in a given state and shows
 * the map anew, while Drag feeds one input sample per frame, by mouse or by touch.
 */
namespace Darodo.Game.Tests;

public sealed class MapPageTests : MapTest
{
    static OnlineCup Cup => OnlineEventsManager.Instance.onlineCup;

    [Theory]
    [InlineData(OnlineEventStatus.NetworkError, "pvp_down")]
    [InlineData(OnlineEventStatus.CheatingDetected, "map_barred")]
    [InlineData(OnlineEventStatus.Countdown, "Not open yet")]
    public void A_closed_cup_says_why(OnlineEventStatus status, string notice)
    {
        OpenMap(eventId: 22);
        // ShowMapWith runs only one second, so the countdown case still has time left when the tab
        // is clicked.
        Cup.SetCountdownTime(60);
        ShowMapWith(status);

        Click("online cup");

        Assert.NotNull(Find.Named(notice));
        Assert.False(Map.cupManager.Node.Active);
    }

    [Fact]
    public void The_cup_is_fetched_again_when_its_tab_has_counted_down()
    {
        OpenMap(eventId: 22);
        Cup.SetCountdownTime(60);
        ShowMapWith(OnlineEventStatus.Countdown);
        Assert.True(Map.cupButton.l_time.Node.Active);

        // One second more than the countdown of 60; the frames run next let the page notice and
        // fetch the cup.
        TickClock.Skip(TimeSpan.FromSeconds(61));

        RunUntil(() => Cup.GetEventStatus() == OnlineEventStatus.Alive);
        Assert.False(Map.cupButton.l_time.Node.Active);
    }

    [Fact]
    public void A_timed_offer_opens_its_popup_and_goes_when_its_time_is_up()
    {
        OpenMap(eventId: 22);
        UserSettings.OffersManager.Instance.Read(Json.Parse("""[{"t":"iap","rt":600,"rc":33}]"""));
        Click("map_offers");
        Node offer = Map.Node.GetBelow<OfferButton>()!.Node;

        Click(offer.Name);
        Assert.Equal(
            (true, IapOfferPopUp.OfferType.Base),
            (IapOfferPopUp.instance!.Node.Active, IapOfferPopUp.offerType)
        );

        // One second past the offer's 600, after which the button has two seconds of frames to go.
        TickClock.Skip(TimeSpan.FromSeconds(601));
        RunUntil(() => !offer.Active, 2);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_bosses_are_dragged_by_mouse_or_finger_and_come_to_rest_on_one(bool byFinger)
    {
        OpenMap(eventId: 22);
        Click("revenge");
        Run(1);
        // Has to agree with the kind of input that Drag feeds.
        GlobalClass.hasTouchScreen = byFinger;
        SparnScroll carousel = Map.revengeSelection.sparnScroll;

        // A pull to the left may come to rest on the second or third boss, but the chosen one must
        // lie within one unit of the centre.
        Drag(-500, byFinger);
        Run(4);
        int chosen = RevengeSelection.selectedBoss;
        Assert.InRange(chosen, 1, 2);
        Assert.Equal(0, carousel.items[chosen].LocalPosition.X, 1f);

        Drag(900, byFinger); // past the first
        Run(4);
        Assert.Equal(0, RevengeSelection.selectedBoss);
        Assert.Equal(0, carousel.items[0].LocalPosition.X, 1f);
    }

    [Fact]
    public void A_swiped_line_springs_back_at_five_frames_a_second()
    {
        OpenMap(eventId: 22);
        Click("revenge");
        Click("map_challenge");
        Run(2);
        Node line = Map.revengeManager.eventsManager.line_container;
        Drag(400, byFinger: false);
        // Shows that the drag did move the line, without which the check for zero below would
        // prove nothing.
        Assert.True(line.LocalPosition.X > 10);

        // Ten frames of 0.2 s make two seconds. The line must be back at exactly zero, so a spring
        // that overshoots on long steps fails.
        for (int frame = 0; frame < 10; frame++)
            World.RunFrame(0.2f);

        Assert.Equal(0, line.LocalPosition.X);
    }

    [Fact]
    public void The_spaced_layout_moves_on_after_a_win_and_stops_at_the_first_event()
    {
        OpenMap(eventId: 1);
        var page = new CampaignManager { prefabRace = new(() => MapPins.EventOnLine(new CampaignButton())) };
        Map.Node.With(Theme.FullScreen("Layout", MapPages.Line(Map, page)).With(page));
        // Has to be set before Init, which then starts the move onward.
        SeasonController.raceWon = true;
        page.Init();
        RunUntil(() => page.isAnimating, 2);
        // A step is refused while the page is still moving, so the test waits for it to end before
        // each check of the limits.
        Assert.False(page.DisplaceLeft());
        RunUntil(() => !page.isAnimating, 2);

        Assert.True(page.DisplaceLeft());
        // The step back has reached the first event, so another one to the left is refused while
        // one to the right is taken.
        RunUntil(() => !page.isAnimating, 2);
        Assert.False(page.DisplaceLeft());
        Assert.True(page.DisplaceRight());
    }

    void ShowMapWith(OnlineEventStatus status)
    {
        Cup.SetEventStatus(status);
        // Switching the node off and on makes the page open again with the new status, and the
        // second that follows lets it settle.
        Map.Node.Active = false;
        Map.Node.Active = true;
        Run(1);
    }

    /// <summary>Sideways from the middle of the screen, holding still before letting go.</summary>
    void Drag(float pixels, bool byFinger)
    {
        // The point moves during frames 1 to 20, rests in 21 and is let go in 22 at the same
        // place, so it has no speed on release. With -500 it is 250 pixels left of the middle at
        // frame 10 and 500 from frame 20 on.
        const int Frames = 20;
        for (int frame = 0; frame <= Frames + 2; frame++)
        {
            var point = new Vector2(
                Screen.Width / 2f + pixels * Math.Min(frame, Frames) / Frames,
                Screen.Height / 2f
            );
            TouchStage stage = frame switch
            {
                0 => TouchStage.Began,
                Frames + 2 => TouchStage.Ended,
                _ => TouchStage.Moved,
            };
            if (byFinger)
                InputFeed.Touch(0, stage, point);
            else
                MoveMouse(stage, point);
            RunFrames();
        }
    }

    /// <summary>
    /// The pointer is moved before the button changes, so press and release happen at the given
    /// point. Between them the button stays down.
    /// </summary>
    static void MoveMouse(TouchStage stage, Vector2 point)
    {
        InputFeed.MovePointer(point);
        if (stage == TouchStage.Began)
            InputFeed.Press(Key.MouseLeft);
        else if (stage == TouchStage.Ended)
            InputFeed.Release(Key.MouseLeft);
    }
}
