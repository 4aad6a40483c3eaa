namespace Darodo.Game.Tests;

public sealed class OnlineRewardTests : CloudTest
{
    [Theory]
    [InlineData(1, 0, 1)]
    [InlineData(40, 12, 4)]
    [InlineData(40, 0, 3)]
    [InlineData(40, 21, -1)]
    public void A_standing_reaches_the_first_tier_that_holds_it(int rank, int percent, int tier) =>
        Assert.Equal(
            tier,
            OnlineCupRewardsPreview.TierReached(
                [
                    new() { rank = 0 },
                    new() { rank = 2 },
                    new() { rank = 9 },
                    new() { percent = 5 },
                    new() { percent = 20 },
                ],
                rank,
                percent
            )
        );

    [Fact]
    public void A_page_that_the_answer_lacks_is_asked_for_once_and_shown_empty()
    {
        Register();
        Scene.Load(AppLoader.MenuScene);
        Run(1);
        LeaderboardPanel board = LeaderboardPanel.Instance!;
        board.Node.Active = true;
        Succeed(() => board.MakePreRequest(false));
        Assert.Equal(7, board.board.entryContainer.Children.Count);

        Leaderboard.playerPage = 500;
        Events.Clear();
        board.PlayerPageClicked();
        Run(2);
        Assert.Single(Events, name => name.StartsWith("getPvpLeaderboard"));
        Assert.Empty(board.board.entryContainer.Children);
        Assert.False(PopupConnecting.Instance!.Node.Active);
    }

    [Fact]
    public void The_time_filter_toggles_and_fetches_the_first_page_again()
    {
        Register();
        var board = new LeaderboardPanel { page = 3, l_time = new() };

        Succeed(board.TimeFilterChangeClicked);
        Assert.Equal((168, 0, "LAST WEEK"), (board.hours_filter, board.page, board.l_time.Text));
        Succeed(board.TimeFilterChangeClicked);
        Assert.Equal((0, "ALL TIME"), (board.hours_filter, board.l_time.Text));
    }

    [Fact]
    public void A_registration_sent_by_someone_else_fetches_no_board()
    {
        new Node("Button").Add<GoToLeaderboard>();
        Register();
        Run(1);
        Assert.Equal(["playerRegisterSuccess"], Events);
    }
}
