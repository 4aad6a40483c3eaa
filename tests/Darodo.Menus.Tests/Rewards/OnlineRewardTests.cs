/*
 * Covers the online screens of the menu: leaderboard, cup tiers, series rewards, subscription and
 * free crates. OpenInMenu registers a player, loads the menu scene and shows the wanted panel,
 * after which the tests act on the panel and compare its widgets with the recorded cloud events.
 * Failures are provoked with a player id the server does not know, or with a loopback server whose
 * answers the test dictates. Events accumulates over a test, so it is cleared before a step whose
 * own requests matter.
 */
using Darodo.Offline;

namespace Darodo.Menus.Tests.Rewards;

public sealed class OnlineRewardTests : CloudTest
{
    [Fact]
    public void A_page_that_the_answer_lacks_is_asked_for_once_and_shown_empty()
    {
        var board = OpenInMenu<LeaderboardPanel>();
        Succeed(() => board.MakePreRequest(false));
        Assert.Equal(7, board.board.entryContainer.Children.Count);

        // A page far beyond the entries that exist. The board must accept the empty answer after
        // one request, not ask again, and close the connecting popup.
        Leaderboard.playerPage = 500;
        Events.Clear();
        board.PlayerPageClicked();
        Run(2);
        Assert.Single(Events, name => name.StartsWith("getPvpLeaderboard"));
        Assert.Empty(board.board.entryContainer.Children);
        Assert.False(PopupConnecting.Instance!.Node.Active);
    }

    [Fact]
    public void The_board_fetches_only_what_it_does_not_hold()
    {
        var board = OpenInMenu<LeaderboardPanel>();
        Succeed(() => board.MakePreRequest(false));
        (Action Click, int Page, bool Fetches, string Title, string Period)[] steps =
        [
            (board.GlobalClicked, 0, false, "GLOBAL", "ALL TIME"),
            (board.NextPageClicked, 1, false, "GLOBAL", "ALL TIME"),
            (board.NextPageClicked, 2, true, "GLOBAL", "ALL TIME"),
            (board.PreviousPageClicked, 1, true, "GLOBAL", "ALL TIME"),
            (board.TimeFilterChangeClicked, 0, true, "GLOBAL", "LAST WEEK"),
            (board.NextPageClicked, 1, false, "GLOBAL", "LAST WEEK"),
            (board.TopPageClicked, 0, false, "GLOBAL", "LAST WEEK"),
            (board.LocalClicked, 0, true, "LOCAL", "LAST WEEK"),
            (board.CupClicked, 0, true, "TOURNAMENT", "LAST WEEK"),
            (board.CupClicked, 0, false, "TOURNAMENT", "LAST WEEK"),
            (board.TimeFilterChangeClicked, 0, true, "TOURNAMENT", "ALL TIME"),
        ];
        foreach (var (click, page, fetches, title, period) in steps)
        {
            Events.Clear();
            click();
            Run(1);
            Assert.Equal(
                (page, fetches, period),
                (board.page, Events.Contains("getPvpLeaderboardSuccess"), board.l_time.Text)
            );
            Assert.Contains(
                Strings.Instance.get_u(title == "TOURNAMENT" ? "tournament rankings" : title),
                board.board.l_title.Text
            );
        }
    }

    [Fact]
    public void A_board_that_cannot_be_fetched_leaves_the_one_on_show_as_it_was()
    {
        var board = OpenInMenu<LeaderboardPanel>();
        Succeed(() => board.MakePreRequest(true));
        board.NextPageClicked();
        // Taken on the second page, so that a failed request which reset the page, title or
        // buttons would show up in the comparison.
        var before = Look();
        string player = Profile.Id;
        Action[] ways =
        [
            board.GlobalClicked,
            board.LocalClicked,
            board.TimeFilterChangeClicked,
            board.NextPageClicked,
            () => board.MakePreRequest(false),
        ];
        foreach (var way in ways)
        {
            // An unknown id makes the server refuse the request. The real one is restored before
            // paging back and forth, which proves that the old entries are still held and usable.
            Profile.Id = "a stranger";
            Assert.Equal("getPvpLeaderboardException", Ask(way));
            Assert.Equal(before, Look());
            Profile.Id = player;
            board.PreviousPageClicked();
            Assert.Contains("1[", board.l_pages.Text);
            board.NextPageClicked();
            Assert.Equal(before, Look());
        }
        Succeed(board.GlobalClicked);

        (string, string, string, bool, bool, bool, float) Look() =>
            (
                board.board.l_title.Text,
                board.l_pages.Text,
                board.l_time.Text,
                board.b_cup.Usable,
                board.b_global.Usable,
                board.b_local.Usable,
                board.b_nextPage.Node.Require<Widget>().Alpha
            );
    }

    /// <summary>
    /// Ranks count from zero, so 3 is shown as #4 and just misses the first tier, landing on index
    /// 1 at 680 * (2 - 1) = 680. Rank 40 misses both rank tiers but its 12 percent is within 20,
    /// giving index 2 and position 0.
    /// </summary>
    [Theory]
    [InlineData(3, 0, "#4", 1)]
    [InlineData(40, 12, "TOP 13%", 2)]
    public void The_tiers_put_the_player_under_the_one_reached(int rank, int percent, string standing, int tier)
    {
        var preview = OpenInMenu<OnlineCupRewardsPreview>();
        var cup = OnlineEventsManager.Instance.onlineCup;
        cup.rank = rank;
        cup.percent = percent;
        cup.rating = 50;
        cup.rewardTiers = [new() { rank = 3 }, new() { rank = 10 }, new() { percent = 20 }];

        preview.Init();

        Assert.Equal((standing, 680f * (2 - tier)), (preview.l_top.Text, preview.t_playerPos.LocalPosition.X));
    }

    [Fact]
    public void A_lost_series_shows_its_rewards_crossed_out_and_grants_none()
    {
        var results = OpenInMenu<OnlineSeriesResultsPanel>();
        var series = OnlineEventsManager.Instance.onlineSeries;
        // Status 0 marks the series as lost: the reward is still displayed face up, but crossed
        // out and not added to the inventory.
        series.rewardsStatus = 0;
        series.rewardsMain = [ItemGenerator.HelperGenerateMaterialItem("m_80", 1)];

        results.Init();

        var card = Assert.Single(results.Node.GetAllBelow<CardInfo>());
        Assert.Equal(
            (true, true, 0),
            (card.t_open.Active, card.s_crossed.Active, Inventory.GetMaterialCount("m_80"))
        );
    }

    [Fact]
    public void A_cash_out_that_fails_says_so_and_stays_on_the_rewards()
    {
        var preview = OpenInMenu<OnlineSeriesRewardsPreview>();
        // The id is changed after the panel has opened, so the cash-out is what fails. The popup
        // must report it while the preview keeps running.
        Profile.Id = "a stranger";

        Assert.Equal("collectRewardsException", Ask(preview.CashOut));

        Assert.Equal(
            (true, false, true),
            (preview.IsRunning, PopupConnecting.Instance!.IsRunning, PopupConnectionProblem.Instance!.IsRunning)
        );
    }

    [Fact]
    public void A_subscription_shows_its_days_and_offers_its_payment_when_that_is_due()
    {
        var status = OpenInMenu<SubscriptionInfo>();
        // Kept hidden until the remaining time has been shortened below, so that it starts from
        // the short value.
        status.Node.Active = false;
        StoreInfo.instance.LoadItems(
            Json.Parse("""{"iap_products":[{"pid":"iap_cr_offer_04","type":"subscription","usd":4.99}]}""")
        );
        UserSettings.SubscriptionsManager.Instance.Read(
            Json.Parse("""[{"id":"iap_cr_offer_04","ft":93784,"dtotal":30,"dleft":28,"prem":75}]""")
        );

        var calendar = Show<SubscriptionBought>();
        // 93784 seconds are one day plus 02:03:04, and the timer leaves the day out. 30 days in
        // total less 28 left gives 2 active cells, the second of them selected.
        Assert.Equal(("02:03:04", 2), (calendar.timer.Text, calendar.cells.Count(cell => cell.Active)));
        Assert.Equal(calendar.cells[1].Position, calendar.selected.Position);

        // Three seconds remain: after one the collect button is still hidden, after four it is
        // shown.
        UserSettings.SubscriptionsManager.Instance.subscriptions[0].fireTimeSeconds = 3;
        status.Node.Active = true;
        Run(1);
        Assert.Contains(" 75 ", status.description.Text);
        Assert.False(status.collectButton.Active);
        Run(3);
        Assert.True(status.collectButton.Active);
        Assert.Equal("checkForUpdatesSuccess", Ask(status.Collect));
        Assert.Equal((false, true), (PopupConnecting.Instance!.IsRunning, HologramPanel.Instance!.IsRunning));
    }

    /// <summary>
    /// The leaderboard button exists but was not clicked, so a registration from elsewhere must not
    /// make it request anything.
    /// </summary>
    [Fact]
    public void A_registration_sent_by_someone_else_fetches_no_board()
    {
        new Node("Button").Add<GoToLeaderboard>();
        Register();
        Run(1);
        Assert.Equal(["playerRegisterSuccess"], Events);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_free_crate_is_reported_until_the_server_has_heard_of_it(int crate)
    {
        using var server = new LoopbackServer();
        OfflineServices.Install(server.Address);
        Profile.Id = "42";
        var panel = new LotteryPanel { lotteryPrefabAdded = new() };
        LotteryPanel.requestArg = crate;
        server.Answer = _ => LoopbackServer.Response("500 Broken", "");
        Ask(panel.Initialize);
        server.Answer = _ => LoopbackServer.Ok("""{"classictime":5,"viptime":6}""");
        Ask(panel.Initialize);
        Ask(panel.Initialize);

        // The failed first call must not clear the pending crate. For crate 2 the server sees 2,
        // then 2 again, and 0 once a request has succeeded.
        Assert.Equal(
            [crate, crate, 0],
            server.Requests.Select(request => Json.Parse(request.Body)["freereset"].Int)
        );
    }

    /// <summary>
    /// Searches inactive nodes too, because panels in the menu may start out hidden.
    /// </summary>
    static T Show<T>()
        where T : Component
    {
        var screen = MenuController.Instance!.Node.GetBelow<T>(includeInactive: true)!;
        screen.Node.Active = true;
        return screen;
    }

    T OpenInMenu<T>()
        where T : Component
    {
        // Registration comes before the scene load, so the menu starts with a player the server
        // knows.
        Register();
        Scene.Load(AppLoader.MenuScene);
        Run(1);
        return Show<T>();
    }
}
