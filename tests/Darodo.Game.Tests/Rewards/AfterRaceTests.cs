namespace Darodo.Game.Tests;

/// <summary>The screens after a race, over standings that are made up.</summary>
public sealed class AfterRaceTests : CloudTest
{
    readonly SceneCloudRequests cloud;
    Node screens = null!;

    public AfterRaceTests() => cloud = new Node("Race").Add<SceneCloudRequests>();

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
        Assert.Equal(
            (outro, outro / 2),
            (LocalSettings.Int("showSeasonOutro"), CardsPanel.chapterRewards.Count)
        );
    }

    [Fact]
    public void A_race_without_rewards_gives_a_cash_card()
    {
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
        PlayerLevel.Init(0, PlayerLevel.MaxExp - 1);
        (Profile.League, Profile.Rn_old, Profile.Rn_new) = (1, 0.9f, 0.1f);
        var results = Open<ResultsPanel>();
        RunUntil(() => results.lvlUpPanel.stage.ActiveInTree);
        Assert.False(results.rankUpPanel.IsRunning);
        results.lvlUpPanel.OnClick();
        RunUntil(() => results.rankUpPanel.stage.ActiveInTree);
        Assert.False(results.tapArea.Enabled);
        results.rankUpPanel.OnClick();
        RunUntil(() => results.tapArea.Enabled);
        Assert.Equal(0.1f, results.rank.fill.value, 3);
    }

    [Fact]
    public void Cup_points_that_the_server_left_out_read_zero()
    {
        Finish(RaceEventType.OnlineCup, 0);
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

    [Fact]
    public void A_reply_that_never_comes_is_given_up()
    {
        SceneCloudRequests.RequestSent();
        Run(39);
        Assert.Equal(1, SceneCloudRequests.ReqCount);
        Run(2);
        Assert.Equal(0, SceneCloudRequests.ReqCount);
    }

    static SeasonController.RaceEvent Select(RaceEventType type)
    {
        var race = SeasonController.raceEventSelected = SeasonController.Instance.GetEvent(0);
        race.eventType = SeasonController.eventType = type;
        return race;
    }

    SeasonController.RaceEvent Finish(RaceEventType type, int position)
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
        cloud.pvpResponseRecieved = true;
        screens = Assets.Instantiate(AfterRaceScreens.Path)!;
        T screen = screens.GetBelow<T>(includeInactive: true)!;
        AfterraceUI.instance!.panel_results.Active = screen is ResultsPanel;
        screen.Node.Active = true;
        return screen;
    }

    Item ClaimCard()
    {
        Open<CardsPanel>();
        RunUntil(() => screens.GetBelow<CardInfo>() is not null);
        CardInfo card = screens.GetBelow<CardInfo>()!;
        card.Clicked();
        return card.itemOnTheCard!;
    }
}
