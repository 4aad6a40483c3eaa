/*
 * Builds the leaderboard page and the buttons that lead to it. A button passed to OpensLeaderboard
 * calls the GoToLeaderboard component, and the switch beside it stays off until the board has
 * come. Add takes the LeaderboardPanel from the menu, fills its fields while the nodes are being
 * made, sends the page's clicks to its methods and then registers the screen with it.
 */
using static Darodo.Content.Theme;

namespace Darodo.Content;

/// <summary>The leaderboards' page of the menu.</summary>
public static class LeaderboardScreen
{
    /// <summary>
    /// Shared by the table and the player's own row, so that their columns line up. A row of 1500
    /// by 64 becomes 2250 by 96 on the page.
    /// </summary>
    const float Scale = 1.5f;

    /// <summary>Has the button fetch a board and then open it.</summary>
    public static Node OpensLeaderboard(this Node button, MenuScene menu, bool toCup)
    {
        var opener = new GoToLeaderboard { toCup = toCup };
        // Switched off, so that the click itself does not leave before the board has come.
        return button
            .With(opener, new SwitchUIPanel { activateUI = menu[MenuPage.Leaderboard], Enabled = false })
            .OnClick(opener.Clicked);
    }

    public static void Add(MenuScene menu)
    {
        var panel = menu.The<LeaderboardPanel>();
        // Must be set before the screen is built, because Table fills this object's fields and
        // attaches it to its node.
        panel.board = new();
        // The player's row is a separate Entry below the table with an amber frame over it. The
        // first-page and my-page buttons are put at the same spot in the bottom right corner, so
        // they would overlap if both were shown.
        var screen = ScreenFrame(
            "Leaderboard",
            "tournament rankings",
            LeaderboardPieces.Table(panel.board).Scaled(Scale).Offset(0, 430),
            Group(
                    LeaderboardPieces.Entry().Into(out panel.playerData),
                    Shape("frame", LeaderboardPieces.RowWidth, 64)
                        .Tinted(Palette.Amber)
                        .Into(out panel.s_playerEntry)
                )
                .Scaled(Scale)
                .Offset(0, -345),
            Row(
                    IconButton("arrow_left", panel.PreviousPageClicked).Into(out panel.b_prevPage),
                    Value().Size(240, 80).Into(out panel.l_pages),
                    IconButton("arrow_right", panel.NextPageClicked).Into(out panel.b_nextPage)
                )
                .At(Pivot.Bottom),
            // Kept out of sight: the server has no board of the last week.
            SecondaryButton("ALL TIME", panel.TimeFilterChangeClicked).Into(out panel.l_time).Hidden(),
            Paragraph("board_empty").Into(out panel.l_empty),
            SecondaryButton("board_first_page", panel.TopPageClicked, "arrow_up")
                .At(Pivot.BottomRight, -168)
                .Into(out panel.b_top),
            SecondaryButton("board_my_page", panel.PlayerPageClicked, "pin")
                .At(Pivot.BottomRight, -168)
                .Into(out panel.b_me),
            Row(
                    Tab("global", panel.GlobalClicked, "globe").Into(out panel.b_global),
                    Tab("local", panel.LocalClicked, "pin").Into(out panel.b_local),
                    Tab("board_cup", panel.CupClicked, "trophy").Into(out panel.b_cup)
                )
                .Gap(-16)
                .At(Pivot.TopRight, 0, 134)
        );
        // The board's title is the page's own header, which exists only once ScreenFrame has run.
        // It is found by its path, so renaming either node breaks this lookup.
        screen.Child("Header/Title")!.Limited(1150).Into(out panel.board.l_title);
        menu.AddScreen(
            MenuPage.Leaderboard,
            screen.OnBackdrop(),
            panel,
            new TopBarAdd { prevScreen = menu[MenuPage.Map] }
        );
    }
}
