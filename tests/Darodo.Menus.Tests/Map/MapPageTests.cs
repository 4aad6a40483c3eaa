/*
 * Drives the races map as a player would, by clicks, drags, the wheel and jumps of the clock, and
 * checks its pages, backdrop and pop-ups. The tests cover the online cup and series, offers, the
 * bosses' revenges, locked features and the story. Most begin with OpenMap, or with OpenMapOnline
 * where the server's answers matter, and then change static state such as progress, status or a
 * won flag. The map takes up much of that state when it opens or a page is clicked, so a test
 * often switches Map.Node off and on after a change. The order of these steps matters.
 */
namespace Darodo.Menus.Tests.Map;

public sealed class MapPageTests : MapTest
{
    static SeasonController Campaign => SeasonController.Instance;
    /// <summary>
    /// Read anew at each use, since a fetch can put another cup in the manager's place for it; a
    /// test that keeps the old object does so to notice the exchange.
    /// </summary>
    static OnlineCup Cup => OnlineEventsManager.Instance.onlineCup;

    [Theory]
    [InlineData(OnlineEventStatus.NetworkError, "pvp_down")]
    [InlineData(OnlineEventStatus.CheatingDetected, "map_barred")]
    [InlineData(OnlineEventStatus.Countdown, "Not open yet")]
    public void A_closed_cup_says_why(OnlineEventStatus status, string notice)
    {
        OpenMap(eventId: 22);
        Cup.SetCountdownTime(60);
        ShowMapWith(status);

        Click("online cup");

        Assert.NotNull(Find.Named(notice));
        Assert.False(Map.cupManager.Node.Active);
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void An_event_opens_when_it_has_counted_down_on_the_map_or_elsewhere(bool cup, bool onMap)
    {
        OpenMapOnline();
        // A function and not a variable, so that the checks after the countdown see the event that
        // the manager holds by then.
        OnlineEvent Event() => cup ? Cup : OnlineEventsManager.Instance.onlineSeries;
        CountdownModeButton tab = cup ? Map.cupButton : Map.onlineButton;
        Event().SetCountdownTime(60);
        Event().SetEventStatus(OnlineEventStatus.Countdown);
        Map.Node.Active = false;
        Map.Node.Active = onMap;
        Run(1);
        Assert.Equal(onMap, tab.l_time.Node.ActiveInTree);

        // Jumps to the very tick at which the 60 seconds end by the local clock. Five frames later
        // the status must still be Countdown, and only the further second lets the map ask for the
        // event.
        TickClock.Skip(new(OnlineEventsManager.Instance.TimeOf(60) - TickClock.Ticks));
        RunFrames(5);
        Assert.Equal(OnlineEventStatus.Countdown, Event().GetEventStatus()); // the server's may end a little later
        TickClock.Skip(TimeSpan.FromSeconds(1));
        RunFrames();
        // Opens the map in the cases where the countdown ended elsewhere; where it is open
        // already, this changes nothing.
        Map.Node.Active = true;

        RunUntil(() => Event().GetEventStatus() == OnlineEventStatus.Alive);
        Assert.False(tab.l_time.Node.Active);
    }

    [Fact]
    public void The_map_fetches_the_events_again_after_an_account_was_synchronised()
    {
        OpenMapOnline();
        var before = Cup;
        CloudCustomRequests.CloudRequestAccountSync(UserSettings.Unset);
        // Both conditions are needed: the old cup was Alive before the request, so the status
        // alone would end the wait at once.
        RunUntil(() => Cup != before && Cup.GetEventStatus() == OnlineEventStatus.Alive);
    }

    /// <summary>The requests of a slow start-up end when the player has long been on some screen.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-1)]
    public void Stock_that_the_game_fetches_by_itself_opens_no_market(int callSource)
    {
        OpenMapOnline();
        CloudCustomRequests.CloudRequestRegisterPlayer();
        RunUntil(() => Player.IsRegistered && !CloudCustomRequests.writeRequestSemaphore);
        Fetch();
        Assert.Equal((true, false), (Map.Node.Active, Map.blackMarket.Node.Active));

        OpenGarage();
        Fetch();
        Assert.Equal((true, false), (The<GarageScreen>().Node.Active, The<JunkyardPanel>().Node.Active));

        void Fetch()
        {
            CloudCustomRequests.CloudRequestGetOnlineItems(CloudCustomRequests.JunkyardType, 0, callSource);
            // Sent while the first request is still under way. The refusal must stay silent, which
            // the check for the connection pop-up below proves.
            CloudCustomRequests.CloudRequestGetOnlineItems(CloudCustomRequests.JunkyardType, 0, callSource); // refused
            Run(2);
            Assert.False(The<PopupConnectionProblem>().Node.Active);
        }
    }

    [Fact]
    public void A_chapters_reward_in_credits_is_added_to_those_that_the_server_knows()
    {
        OpenMapOnline();
        CloudCustomRequests.CloudRequestRegisterPlayer();
        RunUntil(() => Player.IsRegistered && !CloudCustomRequests.writeRequestSemaphore);
        // The profile is synchronised before the credits are read, so that the server's amount and
        // the local one agree when the reward of 30 is added.
        CloudCustomRequests.CloudRequestSyncProfile();
        RunUntil(() => !CloudCustomRequests.writeRequestSemaphore);
        long credits = Player.Credits;
        CardsPanel.chapterRewards = [ItemGenerator.HelperGenerateCurrencyItem(Currencies.Credits, 30)];
        // The stored key makes the next OpenMenu show the outro with its cards. The key returns to
        // 0 when the outro is done, and that is what the test waits for before it compares the
        // credits.
        LocalSettings.Set(UserSettings.PendingOutroKey, 1);

        OpenMenu();
        RunUntil(() => Find.First<CardInfo>() is not null);
        The<SeasonOutroPrefab>().DropClicked(Find.First<CardInfo>()!.Node);
        RunUntil(() => LocalSettings.Int(UserSettings.PendingOutroKey) == 0);

        Assert.Equal(credits + 30, Player.Credits);
    }

    [Fact]
    public void A_revenges_chapter_pays_its_cash_though_the_game_was_closed_after_the_duel()
    {
        OpenMap(eventId: 15); // past the first race of a chapter
        long cash = Player.Cash;
        // An emptied list stands for a restarted game, where static state is gone and only the
        // stored key is left. The cash must therefore come from something other than this list.
        CardsPanel.chapterRewards = [];
        LocalSettings.Set(UserSettings.PendingOutroKey, 2);

        OpenMenu();
        RunUntil(() => Find.First<CardInfo>() is not null);
        The<SeasonOutroPrefab>().DropClicked(Find.First<CardInfo>()!.Node);
        RunUntil(() => LocalSettings.Int(UserSettings.PendingOutroKey) == 0);

        Assert.True(Player.Cash > cash);
    }

    [Fact]
    public void A_timed_offer_opens_its_popup_and_goes_when_its_time_is_up()
    {
        OpenMap(eventId: 22);
        // The offer runs for 600 seconds, so the skip of 601 below lands one second past its end.
        // The two numbers belong together.
        UserSettings.OffersManager.Instance.Read(Json.Parse("""[{"t":"iap","rt":600,"rc":33}]"""));
        Click("map_offers");
        var offer = Map.Node.GetBelow<OfferButton>()!.Node;

        Click(offer.Name);
        Assert.Equal(
            (true, IapOfferPopUp.OfferType.Base),
            (IapOfferPopUp.instance!.Node.Active, IapOfferPopUp.offerType)
        );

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
        GlobalClass.hasTouchScreen = byFinger;
        var carousel = Map.revengeSelection.sparnScroll;

        // A drag to the left brings on later bosses. The test accepts 1 or 2, but the chosen one
        // must lie within one unit of the centre, so a carousel that stops between two bosses
        // fails.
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
        var line = Map.revengeManager.eventsManager.line_container;
        Drag(400, byFinger: false);
        // Makes sure that the drag has really moved the line; otherwise the final check for 0
        // would pass without any spring.
        Assert.True(line.LocalPosition.X > 10);

        // Ten steps of 0.2 seconds give the spring two seconds in coarse steps. The position must
        // then be exactly 0, so a spring that overshoots or swings at a low frame rate is caught.
        for (int frame = 0; frame < 10; frame++)
            World.RunFrame(0.2f);

        Assert.Equal(0, line.LocalPosition.X);
    }

    [Fact]
    public void A_boss_is_chosen_by_wheel_or_click_and_his_line_is_paged_by_the_wheel()
    {
        OpenMap(eventId: 22);
        // The number of events in the boss's first city is also the index of the first event after
        // it. With 5 events, 0 to 4 are won and the boss stands at 5, which leaves one earlier
        // city to page back to.
        Player.eventProgress.bossRevenges[1] = BossRevenge.Instance.GetAllEventsForCity(1, 0, 0).Count;
        Click("revenge");
        Run(1);
        // Three notches lead from boss 0 to boss 3, who cannot be selected yet.
        Array.ForEach([-1, -1, -1], Wheel);
        Assert.Equal((3, false), (RevengeSelection.selectedBoss, Map.revengeSelection.but_select.Active));
        InputFeed.MovePointer(WidgetProbe.ClickPoint(Map.revengeSelection.sparnScroll.items[1])!.Value);
        InputFeed.Tap(Key.MouseLeft);
        Click("map_challenge");
        Run(1);
        Assert.Equal(1, RevengeManagerGrouped.bossId);

        // Page 0 is where the boss stands and -1 the city before. A notch forward from 0 stays,
        // one back gives -1, another back stays at -1, and one forward returns to 0.
        foreach (var (notches, page) in new[] { (-1, 0), (1, -1), (1, -1), (-1, 0) })
        {
            Wheel(notches);
            Assert.Equal(page, Map.revengeManager.eventsManager.GetPage());
        }
        Click("map_bosses");
        Assert.False(RevengeSelection.bossSelected || Map.revengeManager.eventsManager.Node.Active);

        // The pointer is put over the line first, and 1.5 seconds pass so that one slide has ended
        // before the next notch.
        void Wheel(int notches)
        {
            InputFeed.MovePointer(new(Screen.Width / 2f, Screen.Height * 0.8f));
            InputFeed.TurnWheel(notches);
            Run(1.5f);
        }
    }

    [Fact]
    public void The_bosses_cards_follow_the_language_and_a_reset_leaves_none_chosen()
    {
        OpenMap(eventId: 22);
        Click("revenge");
        var card = Map.revengeSelection.container.GetBelow<BossButton>()!;
        string english = card.l_name.Text;
        // The language changes while the map is closed, so the cards must take their new words
        // when it opens again.
        Map.Node.Active = false;
        LocalSettings.Set(Strings.LanguageKey, 1);
        Strings.needsUpdate = true;
        Map.Node.Active = true;
        Assert.Equal(MapWords.BossName(0), card.l_name.Text);
        Assert.NotEqual(english, card.l_name.Text);

        Click("map_challenge");
        Assert.True(RevengeSelection.bossSelected);
        // The choice of a boss is static and would outlive the player's progress unless the reset
        // cleared it.
        Player.CreateDefaultSettingsFile();
        Assert.False(RevengeSelection.bossSelected);
    }

    [Fact]
    public void A_line_that_shows_a_win_goes_on_once_however_it_is_paged()
    {
        var next = OpenWonCity();
        Run(0.5f);
        // Half a second in, the line is still on its own way to the next city. The arrow and the
        // drag must neither add a step nor cancel that one, so it ends at page 0 in the third
        // city.
        Pointer.Click(WidgetProbe.FindControl("arrow_left")!);
        Drag(400, byFinger: false);
        Run(4);
        Assert.Equal((next, 0), (Map.cityManager.currentCity, Map.revengeManager.eventsManager.GetPage()));
    }

    [Fact]
    public void After_a_slide_the_map_opens_with_the_boss_s_mark_and_the_offers_without_a_city_s_name()
    {
        OpenWonCity();
        Run(4);
        var backdrop = Map.cityManager;
        Map.Node.Active = false;
        Map.Node.Active = true;
        Run(2);
        Assert.Contains(backdrop.fists, mark => mark.Active);

        Click("arrow_left");
        // Called during the slide to the left. When that slide ends, it must not bring its city or
        // the city's name back over the offers.
        Map.DealsClicked(); // during the slide
        Run(2);
        Assert.Equal((City.Offers, 0), (backdrop.currentCity, backdrop.ta_cityName.Value));
    }

    [Fact]
    public void A_won_revenge_that_is_left_at_once_disturbs_neither_the_campaign_nor_another_boss()
    {
        OpenMap(eventId: 22);
        Player.eventProgress.bossRevenges[0] = BossRevenge.Instance.GetAllEventsForCity(0, 0, 0).Count;
        SeasonController.revengeWon = true;
        Array.ForEach(["revenge", "map_challenge"], Click);
        // Leaves the revenge page time to start showing the win but not to finish. The backdrop
        // must then end at the campaign's city and not at that of boss 0.
        RunFrames();
        Click("map_campaign");
        Run(3);
        Assert.Equal((City)Campaign.GetEvent(22).trackID, Map.cityManager.currentCity);

        // Another boss is opened after the interrupted win. He must show his own first city and
        // mark, with nothing left over from boss 0.
        Map.revengeManager.SetSelectedBoss(1);
        Click("revenge");
        Run(3);
        Assert.Equal(
            (City)BossRevenge.Instance.GetRevengeEvent(1, 0)!.raceEvent.trackID,
            Map.cityManager.currentCity
        );
        Assert.Contains(Map.cityManager.fists, mark => mark.Active);

        // Goes to the campaign, back to the revenges and to the campaign again before the fade is
        // over. The last choice wins, so no boss's mark may remain.
        Array.ForEach(["map_campaign", "revenge"], Click);
        Map.CampaignClicked(); // during the fade
        Run(3);
        Assert.DoesNotContain(Map.cityManager.fists, mark => mark.Active);
    }

    [Fact]
    public void A_revenge_duel_shows_its_boss_and_is_selected_as_a_revenge()
    {
        OpenMap(eventId: 22);
        var duel = BossRevenge.Instance.GetNextDuelEvent(1, 0)!.raceEvent;
        // Progress is an index into the boss's events, so the duel's own id makes the duel his
        // next race.
        Player.eventProgress.bossRevenges[1] = duel.eventID;
        Map.SetActiveBoss(1);
        Click("revenge");
        Run(1);
        var button = Map
            .Node.GetAllBelow<RevengeButton>()
            .Single(pin => pin.raceEvent!.eventID == duel.eventID);
        // Bosses count from 0 but their icons from 1, so boss 1 has the sprite "2".
        Assert.Equal(("2", true), (button.s_boss_icon.SpriteName, button.t_boss_parts.Active));
        Pointer.Click(button.Node);
        Assert.Equal(
            (RaceEventType.Revenge, true),
            (SeasonController.eventType, Map.eventInfoPanel.Node.Active)
        );
    }

    [Theory]
    [InlineData("Cash race", FeatureUnlock.CashRace)]
    [InlineData("Daily race", FeatureUnlock.DailyRaces)]
    [InlineData("online cup", FeatureUnlock.OnlineCup)]
    public void What_is_locked_names_the_level_that_opens_it(string button, FeatureUnlock feature)
    {
        OpenMap(eventId: 43);
        // Has to follow OpenMap, which raises the player to level 27 and would open these features
        // again.
        PlayerLevel.Init(0, 0);
        ShowMapWith(OnlineEventStatus.Alive);
        Click(button);
        Assert.True(AreaLockedPanel.Instance!.Node.Active);
        Assert.Contains(
            $"{Economy.Instance.GetFeatureUnlockLevel(feature) + 1}",
            AreaLockedPanel.Instance.l_info.Text
        );
    }

    [Fact]
    public void The_subscription_is_offered_and_the_black_market_tells_where_medals_are_won()
    {
        OpenMapOnline();
        Click("map_offers");
        Click(Map.Node.GetBelow<SubscriptionButton>()!.Node.Name);
        Assert.Equal(
            (true, IapOfferPopUp.OfferType.Subscription),
            (IapOfferPopUp.instance!.Node.Active, IapOfferPopUp.offerType)
        );
        IapOfferPopUp.instance.Node.Active = false;

        Click("online cup");
        Click(Map.Node.GetBelow<MarketButton>()!.Node.Name);
        Click("b_currency");
        Assert.True(NotEnoughMedalsPopup.instance!.Node.Active);
    }

    [Fact]
    public void The_cup_s_page_shows_the_next_cup_when_the_countdown_ends()
    {
        OpenMapOnline();
        Click("online cup");
        int fetches = 0;
        CloudCustomRequests.getPvpRaceDataSuccess += () => fetches++;

        // Stops three seconds before the end, and the five seconds that follow carry the open page
        // across it. Exactly one fetch may result, and the new cup has almost a day left.
        TickClock.Skip(TimeSpan.FromSeconds(Cup.pvpEvent.expirationTime - 3));
        Run(5);
        Assert.Equal(1, fetches);
        Assert.Contains("23H 59M", Map.cupManager.l_time.Text);
        Assert.True(Map.Node.GetBelow<CupButton>()!.Node.Active);
    }

    /// <summary>A countdown then shows 0 already, and the server would still tell of the same event.</summary>
    [Theory]
    [InlineData(OnlineEventStatus.Alive)]
    [InlineData(OnlineEventStatus.Countdown)]
    public void A_map_that_opens_in_an_event_s_last_second_waits_for_the_next(OnlineEventStatus status)
    {
        OpenMapOnline();
        Map.Node.Active = false;
        Cup.SetEventStatus(status);
        // The countdown gets the same length as the race, so both statuses end at the same moment
        // and one value of end serves both cases.
        Cup.SetCountdownTime(Cup.pvpEvent.expirationTime);
        long end = OnlineEventsManager.Instance.TimeOf(Cup.pvpEvent.expirationTime);
        long fetched = 0;
        CloudCustomRequests.getPvpRaceDataSuccess += () => fetched = TickClock.Ticks;

        // The map opens half a second before the end and runs for one second, so it is about half
        // a second past the end when the test checks that nothing was fetched. The fetch that
        // comes later must carry a time after end; an earlier one could return the same event.
        TickClock.Skip(TimeSpan.FromTicks(end - TickClock.Ticks) - TimeSpan.FromSeconds(0.5));
        RacesMap.activeBotButton = RacesMap.CupTab;
        Map.Node.Active = true;
        Run(1);
        Assert.Equal(0, fetched);
        RunUntil(() => fetched > end);
        Click("online cup");
        Assert.Contains("23H 59M", Map.cupManager.l_time.Text);
    }

    /// <param name="onPage">Otherwise in the garage.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_series_that_ends_offers_its_prizes_in_place_of_the_next_race(bool onPage)
    {
        OpenMapOnline();
        static OnlineSeries Series() => OnlineEventsManager.Instance.onlineSeries;
        // Reports a result for the first race, and the fetch that follows then names the second,
        // index 1, as the active one.
        CloudCustomRequests.CloudRequestGetPvpRaceRewards(0, 0, 1, Series().pvpEvents[0].pvpRaceKey);
        Map.ReconnectClicked();
        RunUntil(() => Series().GetActiveEventIndex() == 1);
        Click("online series");
        Click("Series race");
        // The information on the next race is open when the series ends. In one case the map sees
        // the end itself, in the other it learns of it on opening; both must close the panel and
        // offer the prizes.
        Map.Node.Active = onPage;
        TickClock.Skip(TimeSpan.FromSeconds(Series().countdownTime));
        Run(1);
        Map.Node.Active = true;
        RunUntil(() => !Map.eventInfoPanel.Node.Active);
        Click("Curator button");
        RunUntil(() => Map.onlineseriesResults.Node.Active);
    }

    [Fact]
    public void The_cup_s_countdown_runs_from_the_server_s_last_answer()
    {
        OpenMapOnline();
        // The end is fixed once, before the loop, so each round is measured against the same
        // moment however often the cup is fetched.
        long end = TickClock.Ticks + Cup.pvpEvent.expirationTime * TimeSpan.TicksPerSecond;
        foreach (bool asksAgain in new[] { false, true, true })
        {
            TickClock.Skip(TimeSpan.FromSeconds(200));
            if (asksAgain)
                Map.ReconnectClicked();
            RunUntil(() => Cup.GetEventStatus() == OnlineEventStatus.Alive);
            Click("online cup");
            RunFrames();
            int left = MapTime.SecondsUntil(end);
            // Two seconds either way are allowed: with 800 left, the text may show 798 to 802. A
            // countdown that started again from an old length would be wrong by the 200 seconds of
            // a round and fail.
            Assert.Contains(
                Map.cupManager.l_time.Text.Split("IN ")[^1],
                Enumerable.Range(left - 2, 5).Select(Strings.SecondsToDHMS)
            );
            // Leaves the cup's page so that the next round opens it anew.
            Map.CampaignClicked();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Collecting_an_ended_series_shows_its_results_or_else_the_connection_problem(bool registered)
    {
        OpenMapOnline();
        static OnlineSeries Series() => OnlineEventsManager.Instance.onlineSeries;
        CloudCustomRequests.CloudRequestStartPvpRace(Series().pvpEvents[0].pvpRaceKey);
        Run(1);
        Map.ReconnectClicked(); // the race was never reported, so the server ends the series
        RunUntil(() => Series().GetEventStatus() == OnlineEventStatus.CollectRewards);
        // An id that the server does not know makes the collection fail, so the connection problem
        // must appear in place of the results. The connecting pop-up has to close in both cases.
        if (!registered)
            Player.Id = "nobody";
        Array.ForEach(["online series", "Curator button"], Click);
        Run(2);
        Assert.False(PopupConnecting.Instance!.Node.Active);
        Assert.Equal(
            (registered, !registered),
            (Map.onlineseriesResults.Node.Active, PopupConnectionProblem.Instance!.Node.Active)
        );
    }

    [Fact]
    public void A_cup_that_is_over_when_the_server_has_gone_opens_the_campaign_alone()
    {
        OpenMapOnline();
        TickClock.Skip(TimeSpan.FromSeconds(Cup.pvpEvent.expirationTime + 2));
        ReachabilityChecker.Current.Recheck();
        Map.CupClicked();
        Run(0.1f);
        // The three values are checked together because the campaign must be open alone, with the
        // top bar's fuel button back, and not beside a half-opened cup page.
        Assert.Equal(
            (true, false, true),
            (
                Map.campaignManager.Node.Active,
                Map.cupManager.Node.Active,
                Map.Node.GetBelow<TopBar>()!.b_fuel.Active
            )
        );
    }

    [Fact]
    public void A_failed_registration_closes_the_connecting_popup_and_leaves_the_campaign_open()
    {
        OpenMap(eventId: 22);
        Player.Id = UserSettings.Unset;
        PopupConnecting.Instance!.Show("", true);
        // The failure is handed straight to the callback, so the test needs no request and shows
        // that the callback itself closes the pop-up opened above.
        new CloudCustomRequests.CallBackRegPlayer().OnExceptionToDo(new IOException());
        Run(2);
        Assert.Equal((false, true), (PopupConnecting.Instance.Node.Active, Map.campaignManager.Node.Active));
    }

    [Fact]
    public void The_last_win_plays_the_career_s_outro_once_and_leaves_the_championship_complete()
    {
        OpenMap(Campaign.events.Count - 1);
        // Marks the win before the progress is updated, because the update moves Position on and
        // the story belongs to the event just won.
        Cutscenes.Instance.MarkPopUpShow(CampaignPage.Position, won: true);
        Player.UpdateSeasonsProgress(0);
        Map.CampaignClicked();
        var outro = MenuController.Instance!.panelCutscene!.cutscene;
        Assert.True(outro.Active);
        Run(3);
        Click("map_skip");
        RunUntil(() => !outro.Active, 3);

        // A second visit to the campaign must not play the outro again, nor may the finished
        // championship open a race.
        Map.CampaignClicked();
        Click("Championship");
        Assert.False(outro.Active || Map.eventInfoPanel.Node.Active || Map.campaignManager.bottomInfo.Active);
    }

    [Fact]
    public void A_run_of_story_pop_ups_is_announced_once_and_does_not_return()
    {
        OpenMap(Cutscenes.Instance.PopUps.First(popUp => popUp.winneeded).eventId);
        int announced = 0;
        StorylinePopUpPanel.screenActivated += () => announced++;
        Cutscenes.Instance.MarkPopUpShow(CampaignPage.Position, won: true);
        Player.UpdateSeasonsProgress(0);
        Map.CampaignClicked();
        // Clicks through the whole run, however many pop-ups the shipped story has here. The
        // announcement must count the run and not the single pop-ups.
        while (HologramPanel.Instance!.Node.Active)
            Click("Curator button");

        Map.CampaignClicked();
        Assert.Equal((1, false), (announced, The<StorylinePopUpPanel>().Node.Active));
    }

    /// <summary>
    /// Stamps the fetch time with the present before the map is opened again, so that the status
    /// set here counts as freshly fetched.
    /// </summary>
    void ShowMapWith(OnlineEventStatus status)
    {
        Cup.SetEventStatus(status);
        OnlineEventsManager.Instance.lastFetchTime = TickClock.UtcNow;
        Map.Node.Active = false;
        Map.Node.Active = true;
        Run(1);
    }

    /// <summary>Sideways from the middle of the screen, holding still before letting go.</summary>
    void Drag(float pixels, bool byFinger)
    {
        const int Frames = 20;
        // Runs frames 0 to 22. For 400 pixels the point moves 20 a frame until frame 20, rests
        // there in frame 21 and is let go in frame 22, so the release carries no speed from the
        // drag.
        for (int frame = 0; frame <= Frames + 2; frame++)
        {
            var point = new Vector2(
                Screen.Width / 2f + pixels * Math.Min(frame, Frames) / Frames,
                Screen.Height / 2f
            );
            var stage = frame switch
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

    static void MoveMouse(TouchStage stage, Vector2 point)
    {
        // The pointer moves before the button changes, so that press and release happen at the new
        // point.
        InputFeed.MovePointer(point);
        if (stage == TouchStage.Began)
            InputFeed.Press(Key.MouseLeft);
        else if (stage == TouchStage.Ended)
            InputFeed.Release(Key.MouseLeft);
    }

    /// <summary>Opens the line of a boss whose second city was just won, and tells the third.</summary>
    City OpenWonCity()
    {
        OpenMap(eventId: 22);
        // Twice the size of the first city is the index of the first event in the third, provided
        // that the first two cities are equally long: with 5 events each, 0 to 9 are won and 10 is
        // next.
        int next = 2 * BossRevenge.Instance.GetAllEventsForCity(0, 0, 0).Count;
        Player.eventProgress.bossRevenges[0] = next;
        SeasonController.revengeWon = true;
        Array.ForEach(["revenge", "map_challenge"], Click);
        return (City)BossRevenge.Instance.GetRevengeEvent(0, next)!.raceEvent.trackID;
    }
}
