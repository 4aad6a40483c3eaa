/*
 * Takes the player from the campaign map into races and back, checking what a launch costs, which
 * rewards are paid and what the map shows afterwards. Most tests open the map at a chosen campaign
 * position, click through to a race and let ExpectOneLaunch follow the change from menu to track.
 * Where a test spans several runs, the stored profile carries its state from one Play to the next.
 * The chapter reward has its own pair of helpers: UntilChapterCard waits for the card, and
 * ClaimChapterReward calls it before collecting and checking the sum.
 */
namespace Darodo.Journeys;

public sealed class MapJourneys : Journey
{
    /// <summary>
    /// Tests that need the later map features open it one position past this, at 43.
    /// </summary>
    const int WithCashRace = 42;
    const int FirstDuel = 6;

    /// <summary>
    /// A row names the buttons that lead to the race, separated by commas, and the event type
    /// expected at launch. The daily race runs under the type Revenge.
    /// </summary>
    [Theory]
    [InlineData("Championship", RaceEventType.Seasons)]
    [InlineData("Daily race", RaceEventType.Revenge)]
    [InlineData("Cash race,veterans,continue", RaceEventType.CashRace)]
    [InlineData("online cup,Curator button,Cup race", RaceEventType.OnlineCup)]
    public void A_race_is_paid_for_and_launched_once_however_often_the_button_is_pressed(
        string way,
        RaceEventType kind
    ) =>
        Play(
            game =>
            {
                // The type and the path arrive joined in one string: "CashRace,Cash
                // race,veterans,continue" yields the type CashRace and three clicks. A button name
                // containing a comma would be split in two.
                string[] clicks = Argument.Split(',');
                var kind = Enum.Parse<RaceEventType>(clicks[0]);
                game.OpenMap(WithCashRace + 1);
                CupTickets.Refill();
                Array.ForEach(clicks[1..], name => game.Click(name));
                int fuel = Fuel2.Amount;
                int tickets = CupTickets.Amount;
                // Saves first and keeps a copy of the stored profile, so that the difference found
                // after the launch comes from paying for the race and not from earlier unsaved
                // changes.
                UserSettings.Instance.SaveSettings();
                game.Wait(1);
                string unpaid = StoredProfile;

                game.Click("GO RACE");
                // The second press calls the handler directly, so it arrives even if the button
                // can no longer be clicked on the screen.
                GoButton.Clicked();
                Assert.False(game.CanClick("b_Back"));
                ExpectOneLaunch(game);
                Assert.NotEqual(unpaid, StoredProfile);

                bool cup = kind == RaceEventType.OnlineCup;
                Assert.Equal(kind, SeasonController.eventType);
                // A cup race costs one ticket and no fuel, the others one fuel and no ticket. With
                // 5 fuel and 3 tickets, a cup leaves (5, 2) and another race (4, 3).
                Assert.Equal(
                    (fuel - (cup ? 0 : 1), tickets - (cup ? 1 : 0)),
                    (Fuel2.Amount, CupTickets.Amount)
                );
                Assert.Equal(cup ? 1 : 0, SignedSettings.Int("multiplayer"));
                // Checked before the race has begun: a daily race is counted when it is launched,
                // not when it is finished.
                Assert.Equal(kind == RaceEventType.Revenge ? 1 : 0, UserSettings.Instance.DailyRacesCompleted);
                game.UntilGo();
            },
            $"{kind},{way}"
        );

    [Fact]
    public void An_empty_tank_offers_a_refill_but_a_ticket_that_has_come_back_is_taken() =>
        Play(game =>
        {
            game.OpenMap(WithCashRace + 1, prepare: () => Fuel2.SpendFuel(Fuel2.Amount));
            game.Click("Championship");
            game.Click("GO RACE");
            Assert.True(MenuController.Instance!.fuelOfferPopUp.Active);
            MenuController.Instance.fuelOfferPopUp.Active = false;

            game.Press(Key.Escape);
            Array.ForEach(["online cup", "Curator button", "Cup race"], name => game.Click(name));
            // The tickets are spent after the cup page has opened, and the clock then moves one
            // second past a recharge. The press must therefore count the tickets anew instead of
            // relying on what the page found when it opened.
            CupTickets.Spend(CupTickets.Amount);
            TickClock.Skip(TimeSpan.FromSeconds(CupTickets.timeToRechargeUnit + 1));
            GoButton.Clicked();
            ExpectOneLaunch(game);
        });

    [Fact]
    public void A_won_duel_leads_to_the_outro_its_reward_and_the_next_chapter() =>
        Play(game =>
        {
            // The full upgrade lets the autopilot win the duel reliably, and the rest of the test
            // depends on that win.
            game.OpenMap(FirstDuel, prepare: UpgradeFully);
            game.Click("Championship");
            game.Click("GO RACE");
            game.Click("Next frame");
            game.Click("map_skip");
            ExpectOneLaunch(game);
            game.UntilGo();
            game.Autopilot();
            game.ClickThroughResults();
            Assert.Equal(FirstDuel + 1, CampaignPage.Position);

            ClaimChapterReward(game);
            game.Click("close"); // the duel's blueprint, which the garage announces
            game.Click("garage_race");
            game.Until(Strings.Instance.GetStorylineText("necrolancer_beaten"));
            Array.ForEach(
                ["Curator button", "Curator button", "Championship", "GO RACE", "continue"],
                name => game.Click(name)
            );
            var intro = MenuController.Instance!.Node.GetBelow<IntroOutroPrefab>()!;
            // Presses on once more after the "continue" click above, since an intro continued
            // twice must still launch a single race.
            intro.Continue();
            ExpectOneLaunch(game);
        });

    /// <summary>
    /// Five runs share one stored profile: win and quit, see the card and quit, die during the
    /// payment, collect properly, and look again. The reward must survive the first three and be
    /// gone after the fourth.
    /// </summary>
    [Fact]
    public void The_chapter_reward_is_paid_once_though_the_game_is_quit_before_the_card_and_dies_as_it_pays()
    {
        const string CashKey = "cash with the reward";
        Play(game =>
        {
            game.OpenMap(FirstDuel);
            Playtester.WinCurrentEvent();
            UserSettings.Instance.SaveSettings();
        });
        Play(game =>
        {
            game.OpenMenu(TestProfile.Stored);
            UntilChapterCard(game);
        });
        Play(game =>
        {
            game.OpenMenu(TestProfile.Stored);
            // Ends the run at the first increase of a currency, in the middle of the payment. The
            // Assert.Fail below is reached only if claiming raised no such change.
            UserSettings.currencyAmountChanged += (delta, _) =>
            {
                if (delta > 0)
                    Die();
            };
            ClaimChapterReward(game);
            Assert.Fail("The card paid nothing.");
        });
        Play(game =>
        {
            game.OpenMenu(TestProfile.Stored);
            ClaimChapterReward(game);
            // Kept in the local settings so that the last run can compare its cash with the sum
            // held right after the claim.
            LocalSettings.Set(CashKey, $"{UserSettings.Instance.Cash}");
            game.Until(() => !game.Sees("Leave the chapter"), "the end of the outro");
        });
        Play(game =>
        {
            game.OpenMenu(TestProfile.Stored);
            game.Wait(1);
            Assert.False(game.Sees("Leave the chapter"));
            Assert.Equal(LocalSettings.Text(CashKey), $"{UserSettings.Instance.Cash}");
        });
    }

    [Fact]
    public void The_revenge_line_is_paged_by_swipe_and_arrow_and_moves_on_after_a_win() =>
        Play(game =>
        {
            Economy.lockedFeatureLevel = 0;
            BossRevenge Revenges() => BossRevenge.Instance;
            City CityAt(int progress) => (City)Revenges().GetRevengeEvent(0, progress)!.raceEvent.trackID;
            game.OpenMap(WithCashRace + 1);
            int[] progress = UserSettings.Instance.eventProgress.bossRevenges;
            // Setting the progress to the number of events in the first city completes them: with
            // 5 events, indexes 0 to 4 are done and 5 is the next one. Together with revengeWon
            // this makes the map open on the old city and then move on by itself.
            progress[0] = Revenges().GetAllEventsForCity(0, 0, 0).Count;
            SeasonController.revengeWon = true;
            Array.ForEach(["revenge", "Curator button", "map_challenge"], name => game.Click(name));
            var backdrop = RacesMap.Instance!.cityManager;
            Assert.Equal(CityAt(0), backdrop.currentCity);
            game.Wait(3);
            Assert.Equal(CityAt(progress[0]), backdrop.currentCity);

            Swipe(-600); // there is no way beyond the current city
            // Too short to count as a swipe, so the page must stay. The 600 to the right that
            // follows does turn back to the first city.
            Swipe(15);
            Assert.Equal(CityAt(progress[0]), backdrop.currentCity);
            Swipe(600);
            Assert.Equal(CityAt(0), backdrop.currentCity);
            game.Click("arrow_right");
            game.Wait(2);
            Assert.Equal(CityAt(progress[0]), backdrop.currentCity);

            void Swipe(float pixels)
            {
                game.Drag(new(900, 930), new(900 + pixels, 930));
                game.Wait(2);
            }
        });

    [Fact]
    public void The_daily_race_shows_what_is_paid_and_comes_back_when_its_countdown_ends() =>
        Play(game =>
        {
            UserSettings Player() => UserSettings.Instance;
            game.OpenMap(WithCashRace + 1);
            game.Click("Daily race");
            int paid = Economy.Instance.GetLevelFinish(
                SeasonController.raceEventSelected!.averageEnemyLevel,
                0
            );
            Assert.Equal($"{paid}", RacesMap.Instance!.eventInfoPanel.l_dollarAmount.Text);

            // Uses up the day's replays directly in the settings; the loop ends because each
            // increment lowers the number left.
            while (Player().GetDailyEventReplaysLeft() > 0)
                Player().IncrementDailyRaceProgress();
            // Leaving for the player page and coming back makes the race panel show the changed
            // count.
            game.Click("b_player");
            game.Wait(1);
            game.Click("b_Back");
            game.Wait(1);
            Assert.False(game.CanClick("GO RACE"));
            // Only the first three characters are compared, because the countdown keeps running
            // between the drawing of the label and this second calculation.
            Assert.Contains(
                Strings.SecondsToDHMS((int)Player().UpdateDailyEventsTimer())[..3],
                RacesMap.Instance.eventInfoPanel.eventInfoStatusView.l_replays.Text
            );
            game.Press(Key.Escape);
            game.Click("Daily race");
            game.Click("ok");

            game.Skip(TimeSpan.FromHours(12));
            game.Click("Daily race");
            game.Until(() => game.CanClick("GO RACE"), "the first of the new daily races");
        });

    [Fact]
    public void The_guided_tutorial_leads_through_the_map_and_the_chapter_intro_to_the_first_race() =>
        Play(game =>
        {
            game.OpenMenu(prepare: () =>
                UserSettings.Instance.TutorialStep = nameof(TutorialPanel.TutorialStep.ReadyToRace)
            );
            var tutorial = TutorialPanel.Instance!;
            for (
                int clicks = 0;
                clicks < 9 && tutorial.currentStep != TutorialPanel.TutorialStep.TapGoRace;
                clicks++
            )
            {
                // Presses the button inside the current step's view, or the hologram's ok where
                // the step has none. The limit of nine clicks keeps a stuck tutorial from looping
                // for ever.
                game.Click(
                    tutorial.CurrentStepView()!.GetBelow<Button>()?.Node ?? HologramPanel.Instance!.b_ok.Node
                );
                game.Wait(1.5f);
            }
            Assert.False(game.CanClick("b_Back"));
            game.Click("GO RACE");
            game.Click("continue");
            ExpectOneLaunch(game);
        });

    /// <summary>
    /// Asserts nothing itself: the outcome is that of a separate playtest, which goes through the
    /// gallery in Russian.
    /// </summary>
    [Fact]
    public void The_layouts_and_notices_that_the_map_never_opens_show_without_a_raw_key_or_cut_off_text() =>
        Playtest("gallery", Path.Combine(Home, "pictures"), "--set", nameof(MapLayoutsGallery), "--lang", "ru");

    /// <summary>
    /// Searched for again at each use. Calling Clicked on it bypasses the checks that a
    /// playtester's click makes.
    /// </summary>
    static selectedRace GoButton => MenuController.Instance!.Node.GetBelow<selectedRace>()!;

    /// <summary>What the next launch would find.</summary>
    static string StoredProfile => ProfileFile.ReadInPlace()!.ToString();

    // In a close race, how a processor rounds would decide.
    static void UpgradeFully()
    {
        // Repeats until a pass reports that it upgraded nothing more.
        while (Playtester.UpgradeEverything(Profile)) { }
    }

    static void UntilChapterCard(Playtester game) =>
        game.Until(
            () => game.Sees(Strings.Instance.GetTutorialString("tut_tap_screen_to_collect")),
            "the chapter's card"
        );

    static void ClaimChapterReward(Playtester game)
    {
        // The balance is read only once the card is up, so that earlier income is not taken for
        // the reward.
        UntilChapterCard(game);
        long cash = UserSettings.Instance.Cash;
        game.Wait(1);
        game.Click(new Vector2(200, 200)); // too early to leave
        game.Click(Playtester.ScreenCentre);
        game.Click(Playtester.ScreenCentre);
        game.Wait(1);
        // The first check rules out a reward of zero, which the exact comparison would let
        // through. Single also requires that the card holds exactly one reward: 1000 cash and a
        // reward of 250 must give 1250.
        Assert.True(UserSettings.Instance.Cash > cash);
        Assert.Equal(cash + CardsPanel.chapterRewards.Single().amount, UserSettings.Instance.Cash);
        game.Click(new Vector2(200, 200));
    }

    static void ExpectOneLaunch(Playtester game)
    {
        int launches = 0;
        var menu = MenuController.Instance!;
        // Counts only launches logged from here on, so call this straight after the press, with no
        // wait between. The count is read when the track has loaded, which leaves a second launch
        // time to show up.
        Log.Written += (_, message) => launches += message.EndsWith("> goToRace") ? 1 : 0;
        // Watches the menu instance taken above, as the static one may change while scenes are
        // switched.
        game.Until(() => !menu.IsAlive(), "the loader");
        game.Until(() => Scene.CurrentIndex == SeasonController.raceEventSelected!.trackID, "the track");
        Assert.Equal(1, launches);
    }
}
