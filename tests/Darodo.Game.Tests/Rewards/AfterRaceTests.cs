/*
 * Opens the screens that follow a race on standings made up here, and checks rewards, the order of
 * the panels, the notices and the cloud requests. Finish comes first: it fills in the results and
 * selects the event, which it returns so that a test can change it before anything is shown. Open
 * then builds the whole set of screens and switches one on, and ClaimCard goes on to open a card.
 * The tests of saving use the static request count of SceneCloudRequests, raising and lowering it
 * by hand.
 */
namespace Darodo.Game.Tests;

/// <summary>The screens after a race, over standings that are made up.</summary>
public sealed class AfterRaceTests : CloudTest
{
    /// <summary>
    /// Made anew for each test, on a node of its own; Open marks its cup reply as received.
    /// </summary>
    readonly SceneCloudRequests cloud;
    Node screens = null!;

    public AfterRaceTests() => cloud = new Node("Race").Add<SceneCloudRequests>();

    /// <summary>
    /// Places count from zero, so these are the two sides of each limit: a cash race rewards the
    /// first place only, a revenge race the first three.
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

    [Fact]
    public void Deaths_that_outweigh_the_rest_pay_and_cost_nothing()
    {
        Finish(RaceEventType.Seasons, 5);
        // One death at -100,000 takes the sum far below zero, yet the player's cash must stay as
        // it was.
        Economy.Instance.seasonActions[0] = new(0, 0, 0, 0, 0, 0, death: -100_000);
        RaceResults.playerResult.numberOfDeaths = 1;
        long cash = Profile.Cash;
        Open<BonusPanel>();
        Assert.Equal(cash, Profile.Cash);
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 0)]
    public void Only_a_won_revenge_duel_gives_the_chapter_reward(int position, int outro)
    {
        Finish(RaceEventType.Revenge, position).raceMode = RaceType.Duel;
        ClaimCard();
        // A won duel sets the outro to 2 and gives one chapter reward, 2 / 2; otherwise both are
        // zero, as 0 / 2 is.
        Assert.Equal(
            (outro, outro / 2),
            (LocalSettings.Int("showSeasonOutro"), CardsPanel.chapterRewards.Count)
        );
    }

    [Fact]
    public void A_race_without_rewards_gives_a_cash_card()
    {
        // Three zeros mean that the event has nothing of its own to give, so the card has to fall
        // back on cash.
        Finish(RaceEventType.Seasons, 0).reward = ["0", "0", "0"];
        long cash = Profile.Cash;
        Assert.Equal("currency_soft", ClaimCard().name);
        Assert.True(Profile.Cash > cash);
    }

    [Fact]
    public void The_results_can_be_left_when_no_bar_runs_again_after_a_level_up()
    {
        Finish(RaceEventType.Seasons, 0);
        int gain = Experience.Instance.GetLevelExp(SeasonController.raceEventSelected!.averageEnemyLevel, 0);
        // Starts short of the first two levels' points by exactly this race's gain. If those were
        // 100 and 150 and the gain 30, it would start at 220 and end on 250.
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
        // One point below the limit, so the smallest gain brings a level up.
        PlayerLevel.Init(0, PlayerLevel.MaxExp - 1);
        (Profile.League, Profile.Rn_old, Profile.Rn_new) = (1, 0.9f, 0.1f);
        var results = Open<ResultsPanel>();
        RunUntil(() => results.lvlUpPanel.stage.ActiveInTree);
        // The rank panel has to wait until the level panel has been clicked away, and the tap area
        // until both have been.
        Assert.False(results.rankUpPanel.IsRunning);
        results.lvlUpPanel.OnClick();
        RunUntil(() => results.rankUpPanel.stage.ActiveInTree);
        Assert.False(results.tapArea.Enabled);
        results.rankUpPanel.OnClick();
        RunUntil(() => results.tapArea.Enabled);
        // The bar must end at the new rank value, not at the old 0.9.
        Assert.Equal(0.1f, results.rank.fill.value, 3);
    }

    /// <summary>
    /// The game is left after each stage in turn, to show that a reward is neither lost by quitting
    /// early nor given again by quitting late.
    /// </summary>
    [Theory]
    [InlineData("standings")]
    [InlineData("level title")]
    [InlineData("level cards")]
    [InlineData("table")]
    [InlineData("closed card")]
    [InlineData("open card")]
    public void Quitting_on_any_screen_keeps_each_reward_of_a_win_once(string screen)
    {
        Finish(RaceEventType.Seasons, 0).isCompletedAtStart = false;
        PlayerLevel.Init(0, PlayerLevel.MaxExp - 1);
        List<(string Source, int Currency)> grants = [];
        // Both counters are attached before the screens open, so they catch what is granted on
        // opening as well as what is granted when Restart announces the quit.
        UserSettings.currencyGiven += (_, currency, source, _) => grants.Add((source, currency));
        int drops = 0;
        CardsPanel.dropEvent += (_, _, _) => drops++;
        var results = Open<ResultsPanel>();
        AfterraceUI root = AfterraceUI.instance!;
        (string Screen, Action Reach)[] chain =
        [
            ("standings", () => { }),
            ("level title", () => RunUntil(() => results.lvlUpPanel.Node.Active)),
            ("level cards", () => RunUntil(() => results.lvlUpPanel.stage.Active)),
            (
                "table",
                () =>
                {
                    results.lvlUpPanel.OnClick();
                    root.bonusPanel.Node.Active = true;
                }
            ),
            (
                "closed card",
                () =>
                {
                    root.bonusPanel.OnClick();
                    RunUntil(() => root.cardsPanel.stage.ActiveInTree);
                }
            ),
            ("open card", () => root.cardsPanel.Node.GetBelow<CardInfo>()!.Clicked()),
        ];
        // Takes the steps in order up to and including the named one: "table" is at index 3, so
        // the first four run. Each relies on the state that the one before it left.
        foreach (var step in chain[..(Array.FindIndex(chain, step => step.Screen == screen) + 1)])
            step.Reach();

        // Starts again on the same data folder, so the event and level checked next are those that
        // were saved.
        Restart();

        Assert.Equal((1, 1, 1), (Profile.eventProgress.LastPlayedEventID, PlayerLevel.Level, drops));
        Assert.Single(grants, grant => grant == ("faucet_levelup_skill", UserSettings.CashCode));
        Assert.Single(grants, grant => grant.Source == "act_finish_pve");
    }

    [Fact]
    public void A_tap_while_the_profile_is_being_saved_leaves_only_when_that_is_done()
    {
        Finish(RaceEventType.Seasons, 5);
        var table = Open<BonusPanel>();
        AfterraceUI root = AfterraceUI.instance!;
        // Stands for a save under way: while the count is above zero, a tap may show only the
        // connecting popup.
        SceneCloudRequests.RequestSent();

        table.OnClick();
        Run(2);
        Assert.Equal((true, false), (root.popupConnecting.Node.Active, root.tc_blackWall.Node.Active));

        SceneCloudRequests.RequestCompleted();
        // One frame after the last request ends the screen starts to go dark, but the menu is not
        // to be loaded yet.
        RunFrames();
        Assert.Equal((true, false), (root.tc_blackWall.Node.Active, AfterraceUI.loadMenu));
    }

    [Theory]
    [InlineData(11, true, 180)]
    [InlineData(6, false, 0)]
    [InlineData(-1, false, 0)]
    [InlineData(2, true, 0)]
    public void The_rank_notice_points_the_way_that_the_rank_went(int previous, bool arrow, float turn)
    {
        Finish(RaceEventType.OnlineCup, 0);
        // Against a rank of 6, a previous 11 turns the arrow by 180 and a previous 2 leaves it
        // upright. An equal rank or -1 shows no arrow.
        OnlineEventsManager.Instance.onlineCup.rank = 6;
        var notice = Open<RankIncrementPopup>();

        notice.Init(previous);
        Run(2);

        // The rank is kept from zero but shown from one, so 6 reads as 7.
        Assert.Equal((arrow, 7f), (notice.s_triangle.Enabled, notice.tt_rank.value));
        Assert.Equal(turn, notice.s_triangle.Node.LocalEuler.Z, 1);
    }

    [Fact]
    public void The_notices_tell_of_points_and_rank_and_hand_their_items_over()
    {
        Finish(RaceEventType.OnlineCup, 0);
        (Profile.Pvp_world_cup_rating_old, Profile.Pvp_world_cup_rating_new) = (40, 99);
        var total = Open<RatingEncreasePopup>();
        AfterraceUI root = AfterraceUI.instance!;
        // The notices start switched off, so the search has to include inactive nodes.
        var stars = screens.GetBelow<PvpStars>(includeInactive: true)!;
        long credits = Profile.Credits;

        total.Init();
        root.raingRecievedPopup.Init();
        stars.Init(7);
        root.panel_premium_reward.Init(ItemGenerator.HelperGenerateCurrencyItem("currency_premium", 5));
        root.panel_collectable_reward.Init(ItemGenerator.HelperGenerateCollectableItem("c_mortar_1"));
        Run(2);

        // The total shows the new rating and the other popup the difference, 99 - 40 = 59.
        Assert.Equal(("99", "+59"), (total.l_rating.Text, root.raingRecievedPopup.l_rating.Text));
        Assert.Equal(
            [true, true, true, false, false],
            stars.Node.Children.Select(star => star.Require<Sprite>().Gradient)
        );
        // Showing a reward also hands it over: the credits rise by the five of the item, and the
        // mortar part is in the inventory below.
        Assert.Equal(
            (credits + 5, "new_mortar"),
            (Profile.Credits, root.panel_collectable_reward.s_icon.SpriteName)
        );
        Assert.Single(Inventory.GetCollectablesForWeapon(WeaponType.Mortar));
    }

    [Fact]
    public void Cup_points_that_the_server_left_out_read_zero()
    {
        Finish(RaceEventType.OnlineCup, 0);
        // Only the points are filled in, so the bonus line has to cope with a value that never
        // came.
        OnlineEventsManager.Instance.onlineCup.pointsData = [new() { points = 50 }];
        var panel = Open<PvpResultsPanel>();
        Run(2);
        Assert.Equal(("50", "0"), (panel.bonus_place.l_bonus.Text, panel.bonus_bonus.l_bonus.Text));
    }

    [Fact]
    public void The_chain_runs_once_in_order_and_holds_its_count_to_the_end()
    {
        Register();
        Events.Clear();
        cloud.StartCloudRequests();
        // The count stays above zero until the last step of the chain, so reaching zero means that
        // the whole chain has run.
        Await(() => SceneCloudRequests.ReqCount == 0);
        // A second start must add nothing: the list below has each event once.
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

    [Fact]
    public void A_reply_that_never_comes_is_given_up()
    {
        SceneCloudRequests.RequestSent();
        // The request still counts after 39 seconds and is dropped by 41, so the limit lies
        // between the two.
        Run(39);
        Assert.Equal(1, SceneCloudRequests.ReqCount);
        Run(2);
        Assert.Equal(0, SceneCloudRequests.ReqCount);
    }

    static SeasonController.RaceEvent Select(RaceEventType type)
    {
        var race = SeasonController.raceEventSelected = SeasonController.Instance.GetEvent(0);
        // The type is written to the event and to the static field, so that code reading either
        // one gets the same answer.
        race.eventType = SeasonController.eventType = type;
        return race;
    }

    SeasonController.RaceEvent Finish(RaceEventType type, int position)
    {
        Assert.NotNull(Profile.getCurrentCar());
        // Six rows in order of place, with the player in the row asked for. The position must be
        // from 0 to 5, as it is also the index used below.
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
        cloud.pvpResponseRecieved = true;
        screens = Assets.Instantiate(AfterRaceScreens.Path)!;
        T screen = screens.GetBelow<T>(includeInactive: true)!;
        // The standings panel is on only when it is the screen under test, so that it does not run
        // alongside another one.
        AfterraceUI.instance!.panel_results.Active = screen is ResultsPanel;
        // Comes last, so the screen wakes with the reply flag and the panels around it already
        // set.
        screen.Node.Active = true;
        return screen;
    }

    Item ClaimCard()
    {
        Open<CardsPanel>();
        // The card is not there at once, so frames are run until the search finds one; clicking it
        // then opens it and claims the item.
        RunUntil(() => screens.GetBelow<CardInfo>() is not null);
        CardInfo card = screens.GetBelow<CardInfo>()!;
        card.Clicked();
        return card.itemOnTheCard!;
    }
}
