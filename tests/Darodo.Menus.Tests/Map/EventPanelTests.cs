/*
 * Plays through the map's event panel by clicking named nodes: advice and where it leads, the way
 * to the garage and back, locked races, the ranking and the status strip. State that the panel
 * reads, such as recommendations, required cars or replays, is set before the click that opens the
 * event, since that is when it is shown. Clock skips stand in for waiting, followed by a short run
 * in which the panel's own timers must react.
 */
namespace Darodo.Menus.Tests.Map;

public sealed class EventPanelTests : MapTest
{
    /// <summary>
    /// Looked up anew at each use, so it follows the current map and needs one to be open.
    /// </summary>
    static EventInfoPanel Panel => Map.eventInfoPanel;

    [Theory]
    [InlineData(EventInfoPanel.BoosterAdvice, "map_boosters", "boosters_confirm")]
    [InlineData(EventInfoPanel.LargeUpgradeAdvice, "map_tuners,Curator button,garage_upgrades", "Part Speed")]
    [InlineData(EventInfoPanel.CarAdvice, "Advice,car_advice_shop", "Car shop")]
    [InlineData(EventInfoPanel.MinesAdvice, "Advice,map_to_weapons", nameof(WeaponType.Mine))]
    public void Each_piece_of_advice_leads_to_where_it_can_be_followed(
        int advice,
        string clicks,
        string reached
    )
    {
        // Replacing the list with one entry leaves no other advice that could be shown instead.
        Difficulty.Instance.eventsRecommendation = [new(advice, float.MaxValue)];
        OpenMap(eventId: 8);
        Click("Championship");
        // The target must be absent at first, or finding it after the clicks would say nothing
        // about where they lead.
        Assert.Null(Find.Named(reached));

        Array.ForEach(clicks.Split(','), Click);
        Run(1);

        Assert.NotNull(Find.Named(reached));
    }

    /// <summary>
    /// The walk goes to the weapons and back to the same event. On return the advice must be gone,
    /// and the tip must have been reported once, not again on the second showing.
    /// </summary>
    [Fact]
    public void Advice_that_was_taken_is_not_given_again()
    {
        Difficulty.Instance.eventsRecommendation = [new(EventInfoPanel.MinesAdvice, float.MaxValue)];
        OpenMap(eventId: 8);
        List<string> tips = [];
        PvpPlayerData.action += tips.Add;
        foreach (
            string button in (string[])["Championship", "Advice", "map_to_weapons", "b_Back", "garage_race"]
        )
        {
            Click(button);
            Run(1);
        }

        Assert.True(Panel.Node.ActiveInTree);
        Assert.Null(Find.Named("Advice"));
        Assert.Equal(["tip4_mines_suggested"], tips);
    }

    [Fact]
    public void The_race_gets_the_players_car_however_another_was_looked_at_on_the_way()
    {
        Difficulty.Instance.eventsRecommendation = [new(EventInfoPanel.LargeUpgradeAdvice, float.MaxValue)];
        OpenMap(eventId: 8);
        // With no power needed the race is open whatever the car, so the only question left is
        // which car is sent.
        SeasonController.Instance.GetEvent(8).minCarPower = 0;
        var own = Player.CarID;
        string unowned = EnumHandler.Get_CarName_ByID(CarIDs.Stephanie);
        foreach (
            string button in (string[])["Championship", "map_tuners", "Curator button", "garage_cars", unowned]
        )
            Click(button);
        Click("eye");
        Click("b_Back");
        Run(1);
        Assert.NotNull(Find.Named("Car shop"));
        Click("b_Back");
        Run(1);
        // Selecting a model in the garage changes what is displayed, not the player's car; the
        // setting read once loading starts must still hold the car owned at the beginning.
        MenuGarage2.instance!.selectNewCar(CarIDs.Motorheart);
        Click("GO RACE");
        RunUntil(() => Scene.IsLoading);
        Assert.Equal(own, (CarIDs)SignedSettings.Int("currentcarid"));
    }

    /// <param name="seconds">Left of the series at the click.</param>
    [Theory]
    [InlineData(1.1)]
    [InlineData(0.5)]
    public void A_series_race_that_was_paid_for_in_time_counts_though_the_series_ends_while_it_loads(
        double seconds
    )
    {
        OpenMapOnline();
        var race = OnlineEventsManager.Instance.onlineSeries.pvpEvents[0];
        Click("online series");
        Click("Series race");
        long end = OnlineEventsManager.Instance.TimeOf(race.expirationTime);
        // The clock is moved to the given number of seconds before the end, so the click is in
        // time but the loading outlasts the series.
        TickClock.Skip(TimeSpan.FromTicks(end - TickClock.Ticks) - TimeSpan.FromSeconds(seconds));
        Pointer.Click(Panel.b_race);
        RunUntil(() => Scene.IsLoading);
        Assert.True(TickClock.Ticks > end);

        // The reward is asked for after the end, with the key of the race that was paid for, and
        // the item may be checked only once the write request is finished.
        CloudCustomRequests.CloudRequestGetPvpRaceRewards(0, 0, 1, race.pvpRaceKey);
        RunUntil(() => !CloudCustomRequests.writeRequestSemaphore);
        Assert.True(Player.HasReceivedItem());
    }

    [Fact]
    public void An_event_is_there_again_on_the_way_back_but_not_at_the_end_of_a_link()
    {
        OpenMap(eventId: 22);
        Supplies.Material("m_70", 1);
        foreach (
            string button in (string[])
                ["Championship", "map_upgrade", "materials_title", "b_Back", "b_Back", "map_upgrade"]
        )
            Click(button);
        Run(1);
        // The finder's link opens the daily races, so the championship event kept on the way back
        // from the garage must not be selected here.
        The<PopupFinder>().Show(Player.dailyRewardsMain[0, 0]!);
        Click("Find in DailyRaces");
        Click("Daily race");
        Assert.Equal(
            ("DAILY RACE", RaceEventType.Revenge),
            (Panel.l_eventName.Text, SeasonController.eventType)
        );
    }

    [Fact]
    public void A_weak_car_is_told_what_it_lacks_and_climbs_the_ranking_once_upgraded()
    {
        Player.Username = "[00ff00]Vera"; // which colours nothing
        OpenMap(eventId: 22);
        Click("Championship");
        Assert.False(Panel.b_race.Active);
        // The index counts from 0 at the top, so 5 is sixth place. Plain text is compared so that
        // the brackets in the name must survive as characters and not be taken for a colour.
        int RankOfPlayer() => Panel.players.FindIndex(line => line.l_name.Layout.PlainText == Player.Username);
        Assert.Equal(5, RankOfPlayer());

        Click("Race locked");
        Assert.Contains($"/{Panel.selectedEvent!.minCarPower}", Panel.carpowerPopup.l_carpower.Text);
        Click("power_lacking_upgrade");
        Player.CarAdded(CarIDs.Motorheart);
        Player.CarID = CarIDs.Motorheart;
        Run(1);
        Click("b_Back");
        Run(2);

        Assert.Equal((0, true), (RankOfPlayer(), Panel.b_race.ActiveInTree));
        // The list order must match the order on screen from top to bottom, which is why the rows
        // are given two seconds to move.
        Assert.Equal(Panel.players, Panel.players.OrderByDescending(line => line.Node.Position.Y));
    }

    [Theory]
    [InlineData(CarIDs.Motorheart, false)]
    [InlineData(CarIDs.MotorheartPro, true)]
    public void A_race_for_one_car_names_it_and_takes_its_pro_version_too(CarIDs required, bool onlyPro)
    {
        OpenMap(eventId: 1);
        SeasonController.Instance.GetEvent(1).requiredCarId = required;
        Click("Championship");
        var strip = Panel.eventInfoStatusView;
        // The Pro mark is shown only when the plain version is required, as only then is there a
        // second car that will do.
        Assert.Equal((false, !onlyPro), (Panel.b_race.Active, strip.s_needed_car_pro.Node.Active));
        Assert.Contains(Strings.Instance.get_carname(required), strip.l_car_required.Text);

        // The panel is closed and opened again so that it judges the race by the new car.
        Panel.BackClicked();
        Player.CarAdded(CarIDs.MotorheartPro);
        Player.CarID = CarIDs.MotorheartPro;
        Click("Championship");
        Assert.True(Panel.b_race.Active);
    }

    [Fact]
    public void A_revenge_that_is_out_of_replays_can_be_raced_once_they_are_back_and_nothing_else_is_chosen()
    {
        OpenMap(eventId: 22);
        Player.eventProgress.bossRevenges[0] = 1;
        while (Player.GetDailyEventReplaysLeft() > 0)
            Player.IncrementDailyRaceProgress();
        Array.ForEach(["revenge", "map_challenge", "EVENT 1/6"], Click);
        Run(1);
        // While this revenge is selected no event button may be clickable, so the click on another
        // event cannot have changed the choice.
        Assert.DoesNotContain(WidgetProbe.Clickable(), control => control.Get<EventButton>() is not null);
        Assert.False(Panel.b_race.Active);

        // The skip stops one second short of the refill, so the button must come back while the
        // panel stays open, without a new click.
        TickClock.Skip(TimeSpan.FromSeconds(Player.UpdateDailyEventsTimer() - 1));
        Run(4);
        Assert.True(Panel.b_race.Active);
    }

    [Fact]
    public void The_status_strip_shows_one_thing_at_a_time_and_refills_the_replays_when_its_countdown_ends()
    {
        OpenMap(eventId: 22);
        Click("Daily race");
        var strip = Panel.eventInfoStatusView;
        strip.ShowRevengeInfo(120, 35);
        Assert.Matches("120.*35", strip.l_reward.Text);

        // No replays are left and three seconds remain. The prize must give way to the replay
        // marks, and all of them must light up when the countdown ends, without another call.
        strip.ShowReplayInfo(0, 3);
        Assert.Equal((false, strip.c_inactive_rep), (strip.t_race_prize_info.Active, strip.replays[0].Color));
        Run(3);
        Assert.All(strip.replays, replay => Assert.Equal(strip.c_active_rep, replay.Color));
    }
}
