/*
 * Exercises the screens that follow a race: standings, bonus table, reward cards, level-up,
 * rank-up and their cloud replies. Most tests call Finish to fake the standings and the selected
 * event, then Open to instantiate the screens and show one of them; Screen finds others in the
 * same tree. Tests about a pending server reply use AwaitReply and raise the cloud events by hand.
 * The two save tests record the settings file at every change and then relaunch from each version,
 * to prove that the rewards come out the same wherever play was cut off.
 */
using System.Reflection;

namespace Darodo.Menus.Tests.Rewards;

/// <summary>The screens after a race, over standings that are made up.</summary>
public sealed class AfterRaceTests : CloudTest
{
    readonly SceneCloudRequests cloud;
    /// <summary>
    /// Root of the instantiated screens. It is null until Open or AwaitReply has run, so Screen and
    /// ClaimCard depend on one of them.
    /// </summary>
    Node screens = null!;

    public AfterRaceTests() => cloud = new Node("Race").Add<SceneCloudRequests>();

    /// <summary>
    /// The entry without a place must sort behind places 1 and 2, not in front of them.
    /// </summary>
    [Fact]
    public void Standings_sort_by_place() =>
        Assert.Equal(
            ["first", "second", "last"],
            new ResultInfo[]
            {
                new() { name = "last" },
                new() { name = "second", place = 2 },
                new() { name = "first", place = 1 },
            }
                .Order()
                .Select(line => line.name)
        );

    /// <summary>
    /// Positions count from zero: a cash race rewards position 0 alone of the two tried, while a
    /// revenge race still rewards 2 and stops at 3.
    /// </summary>
    [Theory]
    [InlineData(RaceEventType.CashRace, 0, true)]
    [InlineData(RaceEventType.CashRace, 1, false)]
    [InlineData(RaceEventType.Revenge, 2, true)]
    [InlineData(RaceEventType.Revenge, 3, false)]
    public void Only_the_rewarded_places_lead_on_to_the_cards(RaceEventType type, int position, bool cards)
    {
        Finish(type, position);
        Assert.Equal(cards, Open<BonusPanel>().next.Enabled);
    }

    /// <summary>
    /// The enemy level is 9 and the player level passed in is 3. The two offline types must pay by
    /// 9, and the cup must ignore it and pay by 3.
    /// </summary>
    [Theory]
    [InlineData(RaceEventType.CashRace, 9)]
    [InlineData(RaceEventType.Revenge, 9)]
    [InlineData(RaceEventType.OnlineCup, 3)]
    public void A_finish_pays_by_the_level_of_the_race_and_online_by_the_players(RaceEventType type, int level)
    {
        Finish(type, 0).averageEnemyLevel = 9;
        Assert.Equal(Economy.Instance.GetLevelFinish(level, 0), RaceResults.FinishReward(0, playerLevel: 3));
        Assert.Equal(Economy.Instance.GetLevelActions(level), RaceResults.ActionRewards(playerLevel: 3));
    }

    /// <summary>
    /// Offline, 16 characters still fit, and the 19 of the third name are cut to 15 plus dots. In
    /// the cup 12 fit, and the cut keeps 11. The player finished first, so the player's own row
    /// leads the table.
    /// </summary>
    [Theory]
    [InlineData(RaceEventType.Seasons, "Inspector Cranes", "Inspector Crane...")]
    [InlineData(RaceEventType.OnlineCup, "Inspector Cr", "Inspector C...")]
    public void The_standings_cut_a_long_name_and_sooner_beside_a_flag(
        RaceEventType type,
        string whole,
        string cut
    )
    {
        Finish(type, 0);
        RaceResults.results[1].name = whole;
        RaceResults.results[2].name = "Inspector Crane Pro";
        Assert.Equal(
            ["Racer", whole, cut],
            Open<ResultsPanel>().table.GetAllBelow<ResultData>().Take(3).Select(row => row.l_name.Text)
        );
    }

    [Fact]
    public void Deaths_that_outweigh_the_rest_pay_and_cost_nothing()
    {
        Finish(RaceEventType.Seasons, 5);
        // One death at this price outweighs whatever else the race earned, so the total would be
        // negative if it were not held at zero.
        Economy.Instance.seasonActions[0] = new(0, 0, 0, 0, 0, 0, death: -100_000);
        RaceResults.playerResult.numberOfDeaths = 1;
        long cash = Profile.Cash;
        Open<BonusPanel>();
        Assert.Equal(cash, Profile.Cash);
    }

    /// <summary>
    /// The expected outro value doubles as the expected reward count: 2 / 2 gives one chapter
    /// reward for the win, and 0 / 2 gives none for the loss.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 0)]
    public void Only_a_won_revenge_duel_gives_the_chapter_reward(int position, int outro)
    {
        Finish(RaceEventType.Revenge, position).raceMode = RaceType.Duel;
        ClaimCard();
        Assert.Equal(
            (outro, outro / 2),
            (LocalSettings.Int("showSeasonOutro"), CardsPanel.chapterRewards.Count)
        );
    }

    /// <summary>
    /// With all three reward slots at "0" the card falls back to cash, and clicking it must raise
    /// the balance.
    /// </summary>
    [Fact]
    public void A_race_without_rewards_gives_a_cash_card()
    {
        Finish(RaceEventType.Seasons, 0).reward = ["0", "0", "0"];
        long cash = Profile.Cash;
        Assert.Equal(Currencies.Cash, ClaimCard().name);
        Assert.True(Profile.Cash > cash);
    }

    [Fact]
    public void The_results_can_be_left_when_no_bar_runs_again_after_a_level_up()
    {
        Finish(RaceEventType.Seasons, 0);
        int gain = Experience.Instance.GetLevelExp(SeasonController.raceEventSelected!.averageEnemyLevel, 0);
        // Starts so that the race's gain lands exactly on the sum of the two thresholds. With
        // thresholds of 100 and 150 and a gain of 60, the start is 190 and the end 250, leaving no
        // remainder for the bar to run on. The tap area must then be released by the click on the
        // level panel itself.
        PlayerLevel.Init(0, Experience.Instance.GetPlayerExp(0) + Experience.Instance.GetPlayerExp(1) - gain);
        var results = Open<ResultsPanel>();
        RunUntil(() => results.lvlUpPanel.stage.ActiveInTree);
        Assert.False(results.tapArea.Enabled);
        results.lvlUpPanel.OnClick();
        Assert.True(results.tapArea.Enabled);
    }

    [Fact]
    public void A_level_up_and_a_rank_up_open_one_after_the_other()
    {
        Finish(RaceEventType.OnlineCup, 0);
        // One point short of the maximum, so any gain from the race triggers the level-up.
        PlayerLevel.Init(0, PlayerLevel.MaxExp - 1);
        Profile.League = 1;
        Profile.Rn_old = 0.9f;
        // A new value below the old one, together with a league above zero, makes the rank bar run
        // over its end. It must come to rest at 0.1 after both panels are closed.
        Profile.Rn_new = 0.1f;
        var results = Open<ResultsPanel>();
        RunUntil(() => results.lvlUpPanel.stage.ActiveInTree);
        Assert.False(results.rankUpPanel.IsRunning);
        results.lvlUpPanel.OnClick();
        RunUntil(() => results.rankUpPanel.stage.ActiveInTree);
        Assert.False(results.tapArea.Enabled);
        results.rankUpPanel.OnClick();
        RunUntil(() => results.tapArea.Enabled);
        Assert.Equal(0.1f, results.pb_rank.fill.value, 3);
    }

    [Fact]
    public void Whichever_save_is_the_last_a_won_duel_pays_each_reward_once()
    {
        var duel = Finish(RaceEventType.Seasons, 0);
        duel.raceMode = RaceType.Duel;
        duel.isCompletedAtStart = false;
        duel.reward = ["m_80", "0", "0"];
        PlayerLevel.Init(0, PlayerLevel.MaxExp - 1);
        // Spent fuel makes the level-up refill part of the final state that each restored save has
        // to reproduce.
        Fuel2.SpendFuel(2);
        // Recording starts after the set-up and before the screens open, so the saves made while
        // rewards are being claimed are captured.
        var saves = RecordSaves();
        var results = Open<ResultsPanel>();
        RunUntil(() => results.lvlUpPanel.stage.ActiveInTree);
        results.lvlUpPanel.OnClick();
        var table = Screen<BonusPanel>();
        table.Node.Active = true;
        RunFrames();
        table.OnClick();
        RunUntil(() => Screen<CardsPanel>().stage.ActiveInTree);
        Screen<CardsPanel>().Node.GetBelow<CardInfo>()!.Clicked();
        RunFrames();
        Assert.Equal(
            (1, 1, 1),
            (Profile.eventProgress.LastPlayedEventID, PlayerLevel.Level, Inventory.GetMaterialCount("m_80"))
        );

        AssertEachRestoresTheEnd(saves, atLeast: 5);
        // AssertEachRestoresTheEnd clears this key before relaunching from a save, so the 1 found
        // here was written again during the last relaunches.
        Assert.Equal(1, LocalSettings.Int(UserSettings.PendingOutroKey));
    }

    [Fact]
    public void Whichever_save_is_the_last_a_cup_race_pays_its_rank_and_its_prize_once()
    {
        Finish(RaceEventType.OnlineCup, 0);
        PlayerLevel.Init(20, 0);
        // MaxExp is evaluated before this call takes effect, so the call above must first put
        // level 20 in force for the limit to belong to that level.
        PlayerLevel.Init(20, PlayerLevel.MaxExp - 1);
        AwaitReply();
        var saves = RecordSaves();
        // The profile is filled in as a reply would leave it before the success event is raised,
        // because the screens react to the event at once.
        Profile.League = 1;
        Profile.Rn_old = 0.9f;
        Profile.Rn_new = 0.1f;
        Profile.SetReceivedItem(ItemGenerator.HelperGenerateMaterialItem("m_80", 3));
        Raise(nameof(CloudCustomRequests.pvpRaceRewardsSuccess));
        var results = Screen<ResultsPanel>();
        Assert.Equal((true, false), (results.IsRunning, AfterraceUI.instance!.popupConnecting.IsRunning));
        RunUntil(() => results.lvlUpPanel.stage.ActiveInTree);
        results.lvlUpPanel.OnClick();
        RunUntil(() => results.rankUpPanel.stage.ActiveInTree);
        results.rankUpPanel.OnClick();
        Screen<BonusPanel>().Node.Active = true;
        RunFrames();
        Screen<BonusPanel>().OnClick();
        RunUntil(() => Screen<CardsPanel>().stage.ActiveInTree);
        Screen<CardsPanel>().Node.GetBelow<CardInfo>()!.Clicked();
        RunFrames();
        // Three pieces were granted, so a count of 6 would reveal a second payment.
        Assert.Equal(3, Inventory.GetMaterialCount("m_80"));

        AssertEachRestoresTheEnd(saves, atLeast: 4);
    }

    /// <summary>
    /// The failure must replace the connecting popup with the problem popup and keep the results
    /// hidden until the player confirms.
    /// </summary>
    [Fact]
    public void A_reply_that_fails_while_it_is_awaited_leads_through_the_problem_to_the_results()
    {
        Finish(RaceEventType.OnlineCup, 0);
        AwaitReply();
        var root = AfterraceUI.instance!;
        Raise(nameof(CloudCustomRequests.pvpRaceRewardsException), new IOException());
        Assert.Equal(
            (false, true, false),
            (root.popupConnecting.IsRunning, root.popupConnectionProblem.IsRunning, root.panel_results.Active)
        );
        root.OkNetworkProblemClicked();
        Assert.True(root.panel_results.Active);
    }

    /// <summary>
    /// Starts with the same 0.9 to 0.1 step that produces a rank-up elsewhere. After the refused
    /// request both values must be equal, so that no step remains to be shown.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_race_that_the_server_does_not_reward_does_not_repeat_the_last_rank_up(bool registered)
    {
        if (registered)
            Register();
        (Profile.Rn_old, Profile.Rn_new) = (0.9f, 0.1f);
        SceneCloudRequests.GetPvpRewards(0, 0, 0, "unknown key");
        Await(() => cloud.pvpException);
        Assert.Equal(Profile.Rn_new, Profile.Rn_old);
    }

    [Fact]
    public void The_level_screen_leads_from_its_credits_page_to_a_refill()
    {
        Finish(RaceEventType.Seasons, 0);
        var screen = Open<ResultsPanel>().lvlUpPanel;
        screen.Node.Active = true;
        screen.page = LvlUpPanelData.Page.CollectChips;
        Fuel2.SpendFuel(2);
        int refills = 0;
        LvlUpPanelData.refill += () => refills++;

        // The first click merely turns to the refill page, with both units of fuel still missing.
        // The second closes the screen, raises refill once and fills the fuel.
        screen.CollectClicked();
        Assert.Equal(
            (true, false, 2),
            (screen.refillPage.Active, screen.cardRow.Active, Fuel2.GetDifference())
        );
        screen.CollectClicked();
        Assert.Equal((false, 1, 0), (screen.IsRunning, refills, Fuel2.GetDifference()));
    }

    [Fact]
    public void A_car_level_pays_its_row_of_the_table_when_the_cards_are_dealt()
    {
        Finish(RaceEventType.Seasons, 0);
        // The expected rewards are computed before the screen opens, since opening it may change
        // the level they depend on.
        var rewards = Economy.Instance.GenerateCarUpItems(Profile.getCurrentCar()!.GetFakeLevel());
        long cash = Profile.Cash;
        var screen = Open<CarLevelUpPanel>();
        RunUntil(() => screen.stage.ActiveInTree);
        // Checked before any card is clicked: the cash belongs to the player from the deal on, and
        // turning the cards just reveals it.
        Assert.Equal(
            cash + rewards.Where(item => item.name == Currencies.Cash).Sum(item => item.amount),
            Profile.Cash
        );

        screen.Node.GetAllBelow<CardInfo>().ForEach(card => card.Clicked());
        Assert.Single(screen.Node.GetAllBelow<CardInfo>(), card => card.t_lvlup_car.Active);
        Assert.True(screen.tapArea.Enabled);
    }

    [Fact]
    public void A_tap_while_the_profile_is_being_saved_leaves_only_when_that_is_done()
    {
        Finish(RaceEventType.Seasons, 5);
        var table = Open<BonusPanel>();
        var root = AfterraceUI.instance!;
        // Holds one request open by hand, so the tap finds a save still in progress.
        // RequestCompleted below balances it and lets the exit go ahead.
        SceneCloudRequests.RequestSent();

        table.OnClick();
        Run(2);
        Assert.Equal((true, false), (root.popupConnecting.Node.Active, root.tc_blackWall.Node.Active));

        SceneCloudRequests.RequestCompleted();
        RunFrames();
        Assert.Equal((true, false), (root.tc_blackWall.Node.Active, AfterraceUI.loadMenu));
    }

    /// <summary>
    /// The current rank is 6, shown as 7 because ranks count from zero. Coming from 11 is a rise
    /// and turns the arrow by 180 degrees; coming from 2 is a fall and leaves it unturned. An equal
    /// rank or -1, meaning no earlier rank, hides the arrow.
    /// </summary>
    [Theory]
    [InlineData(11, true, 180)]
    [InlineData(6, false, 0)]
    [InlineData(-1, false, 0)]
    [InlineData(2, true, 0)]
    public void The_rank_notice_points_the_way_that_the_rank_went(int previous, bool arrow, float turn)
    {
        Finish(RaceEventType.OnlineCup, 0);
        OnlineEventsManager.Instance.onlineCup.rank = 6;
        var notice = Open<RankIncrementPopup>();

        notice.Init(previous);
        Run(2);

        Assert.Equal((arrow, 7f), (notice.s_triangle.Enabled, notice.tt_rank.value));
        Assert.Equal(turn, notice.s_triangle.Node.LocalEuler.Z, 1);
    }

    [Fact]
    public void The_notices_tell_of_points_and_rank_and_hand_their_items_over()
    {
        Finish(RaceEventType.OnlineCup, 0);
        (Profile.Pvp_world_cup_rating_old, Profile.Pvp_world_cup_rating_new) = (40, 99);
        var total = Open<RatingEncreasePopup>();
        var root = AfterraceUI.instance!;
        var stars = screens.GetBelow<PvpStars>(includeInactive: true)!;
        // Read before the Init calls, because initialising the premium notice already adds its 5
        // credits.
        long credits = Profile.Credits;

        total.Init();
        root.raingRecievedPopup.Init();
        stars.Init(7);
        root.panel_premium_reward.Init(ItemGenerator.HelperGenerateCurrencyItem(Currencies.Credits, 5));
        root.panel_collectable_reward.Init(ItemGenerator.HelperGenerateCollectableItem("c_mortar_1"));
        Run(2);

        // The total shows the new rating, 99, while the other popup shows the difference, 99 - 40
        // = 59.
        Assert.Equal(("99", "+59"), (total.l_rating.Text, root.raingRecievedPopup.l_rating.Text));
        Assert.Equal(
            [true, true, true, false, false],
            stars.Node.Children.Select(star => star.Require<Sprite>().Gradient)
        );
        Assert.Equal(
            (credits + 5, "new_mortar"),
            (Profile.Credits, root.panel_collectable_reward.s_icon.SpriteName)
        );
        Assert.Single(Inventory.GetCollectablesForWeapon(WeaponType.Mortar));
    }

    [Fact]
    public void A_cup_race_s_points_outlast_the_next_cup_s_arrival_and_read_zero_where_the_server_left_them_out()
    {
        Finish(RaceEventType.OnlineCup, 0);
        OnlineEventsManager.Instance.onlineCup.pointsData = [new() { points = 50 }];
        Open<BonusPanel>();
        var panel = Screen<PvpResultsPanel>();
        panel.Init(OnlineEventsManager.Instance.onlineCup.pvpEvent);
        // Replaces the cup after the panel was given its event. The panel must still show 50 from
        // the event it holds, and 0 for the bonus that was never filled in.
        OnlineEventsManager.Instance.onlineCup = new();
        panel.Node.Active = true;
        Run(2);
        Assert.Equal(("50", "0"), (panel.bonus_place.l_bonus.Text, panel.bonus_bonus.l_bonus.Text));
    }

    [Fact]
    public void The_chain_runs_once_in_order_and_holds_its_count_to_the_end()
    {
        Register();
        // Registering records an event of its own, which would otherwise head the expected list.
        Events.Clear();
        cloud.StartCloudRequests();
        // The count has to stay above zero between the links of the chain. If it dropped in
        // between, this wait would end early and the second start would meet an unfinished chain.
        Await(() => SceneCloudRequests.ReqCount == 0);
        cloud.StartCloudRequests();
        Run(1);
        Assert.Equal(
            [
                "syncProfileSuccess",
                "checkForUpdatesSuccess",
                "getPvpRaceDataSuccess",
                "getOnlineItemsSuccess 1",
            ],
            Events
        );
    }

    /// <summary>
    /// The open request survives 39 seconds and is gone by 41, so the limit lies between the two.
    /// </summary>
    [Fact]
    public void A_reply_that_never_comes_is_given_up()
    {
        SceneCloudRequests.RequestSent();
        Run(39);
        Assert.Equal(1, SceneCloudRequests.ReqCount);
        Run(2);
        Assert.Equal(0, SceneCloudRequests.ReqCount);
    }

    /// <summary>
    /// Gathers what rewards can change into a tuple, which compares by value. It is computed afresh
    /// at each read, so a stored copy serves as a snapshot.
    /// </summary>
    static (long Cash, long Credits, int Level, int Exp, int Event, int Materials, int Fuel) Wealth =>
        (
            Profile.Cash,
            Profile.Credits,
            PlayerLevel.Level,
            PlayerLevel.Exp,
            Profile.eventProgress.LastPlayedEventID,
            Inventory.GetTotalMaterialsCount(),
            Fuel2.Amount
        );

    /// <summary>
    /// An event can be raised only inside its declaring class, so this fetches the private static
    /// field behind it by reflection. The field is null without subscribers, so the screens must be
    /// listening first, and the arguments must match the delegate's signature.
    /// </summary>
    static void Raise(string request, params object[] arguments) =>
        (
            (Delegate)
                typeof(CloudCustomRequests)
                    .GetField(request, BindingFlags.NonPublic | BindingFlags.Static)!
                    .GetValue(null)!
        ).DynamicInvoke(arguments);

    /// <summary>Lets the game save as it does in play, and keeps each version of the file.</summary>
    List<byte[]> RecordSaves()
    {
        // Saving has to be allowed first, or there would be no versions to keep. The returned list
        // is live and grows as the game saves.
        SaveProfile.Allow();
        var recorder = new SaveRecorder(PathOf(UserSettings.playerSettingsFile));
        new Node("Recorder").With(recorder);
        return recorder.Saves;
    }

    /// <summary>
    /// Takes the present state as the target, puts each recorded save back on disk and relaunches
    /// from it. At least the given number of saves must exist, so the check cannot pass on an empty
    /// list.
    /// </summary>
    void AssertEachRestoresTheEnd(List<byte[]> saves, int atLeast)
    {
        var end = Wealth;
        Assert.InRange(saves.Count, atLeast, 20);
        // Iterates over a copy, because a save made during the relaunches could add to the list
        // and break the enumeration.
        foreach (byte[] save in saves.ToList())
        {
            File.WriteAllBytes(PathOf(UserSettings.playerSettingsFile), save);
            LocalSettings.Set(UserSettings.PendingOutroKey, 0);
            // The first launch pays what the save still owes; the second proves that the payment
            // was remembered and is not made again.
            for (int launch = 0; launch < 2; launch++)
            {
                Restart(killed: true);
                Profile.Owed.PayAll();
                Assert.Equal(end, Wealth);
            }
        }
    }

    /// <summary>
    /// Unlike Open, this leaves pvpResponseRecieved untouched, so a cup race stays waiting for its
    /// reply.
    /// </summary>
    void AwaitReply() => screens = Assets.Instantiate(AfterRaceScreens.Path)!;

    T Screen<T>()
        where T : Component => screens.GetBelow<T>(includeInactive: true)!;

    static SeasonController.RaceEvent Select(RaceEventType type)
    {
        var race = SeasonController.raceEventSelected = SeasonController.Instance.GetEvent(0);
        // The type is kept both on the event and on the controller, and the two must agree.
        race.eventType = SeasonController.eventType = type;
        return race;
    }

    /// <summary>
    /// Fakes six finishers in order and marks the one at the given position as the player, so
    /// position must lie between 0 and 5. The selected event is returned for further adjustment.
    /// </summary>
    static SeasonController.RaceEvent Finish(RaceEventType type, int position)
    {
        Assert.NotNull(Profile.getCurrentCar());
        RaceResults.results =
        [
            .. Enumerable
                .Range(0, 6)
                .Select(row => new ResultInfo { position = row, isPlayer = row == position }),
        ];
        RaceResults.playerResult = RaceResults.results[position];
        return Select(type);
    }

    T Open<T>()
        where T : Component
    {
        // Set before the screens are instantiated, so that a cup race does not wait for a server
        // reply.
        cloud.pvpResponseRecieved = true;
        screens = Assets.Instantiate(AfterRaceScreens.Path)!;
        var screen = Screen<T>();
        // The results panel is switched off unless it was asked for, so that it does not run
        // alongside the screen under test.
        AfterraceUI.instance!.panel_results.Active = screen is ResultsPanel;
        screen.Node.Active = true;
        return screen;
    }

    /// <summary>
    /// Cards appear some time after the panel opens, so this waits for one, clicks it and returns
    /// the item it carried.
    /// </summary>
    Item ClaimCard()
    {
        Open<CardsPanel>();
        RunUntil(() => screens.GetBelow<CardInfo>() is not null);
        var card = screens.GetBelow<CardInfo>()!;
        card.Clicked();
        return card.itemOnTheCard!;
    }

    /// <summary>
    /// Keeps the file's bytes at the moment of each change, since the next save overwrites them. It
    /// subscribes to a static event, so it must unsubscribe when disabled to avoid being kept alive
    /// and called later.
    /// </summary>
    sealed class SaveRecorder(string path) : Component
    {
        public List<byte[]> Saves { get; } = [];

        protected override void OnEnabled() => AtomicFile.Changed += Record;

        protected override void OnDisabled() => AtomicFile.Changed -= Record;

        void Record(string changed)
        {
            // The event reports other files as well, so the path decides which changes count.
            if (changed == path)
                Saves.Add(File.ReadAllBytes(path));
        }
    }
}
