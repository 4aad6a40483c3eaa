/*
 * Shows one page of a leaderboard, filtered to the cup, the world or the player's country, and
 * asks the cloud for a page that is not held yet. The buttons change the page or the filters and
 * end in either ShowPage, when the page is at hand, or MakeRequest, whose answer comes back
 * through static events to Answered or Failed. The public filter fields hold what is wanted, while
 * "shown" holds what was last drawn, so that a failed request can be undone. GoToLeaderboard may
 * send the first request before the panel is open.
 */
namespace Darodo.Menus;

/// <summary>The leaderboards, a page at a time, with the player's own entry pinned below.</summary>
public sealed class LeaderboardPanel : MenuPanel<LeaderboardPanel>
{
    const string WholeWorld = "0";
    const int HoursInAWeek = 168;
    const float Dimmed = 0.25f;

    public int page;
    public int add_pages = 2;
    public int n_entries = 7;
    public string location_filter = WholeWorld;

    /// <summary>0 for all time. The request has no field for it, so the board is the same either way.</summary>
    public int hours_filter;
    public bool cup_filter;

    public LeaderboardTable board = null!;
    public Label l_pages = null!;
    public Label l_time = null!;

    /// <summary>Shown in place of the rows when there are none.</summary>
    public Label l_empty = null!;
    public Sprite s_playerEntry = null!;
    public Button b_nextPage = null!;
    public Button b_prevPage = null!;
    public Button b_local = null!;
    public Button b_global = null!;
    public Button b_cup = null!;
    public Button b_top = null!;
    public Button b_me = null!;
    public LeaderboardEntryData playerData = null!;

    (int Page, bool Cup, string Location, int Hours) shown = (0, false, WholeWorld, 0);

    public static event Action? localClicked;
    public static event Action? globalClicked;
    public static event Action? cupClicked;

    public void MakePreRequest(bool cupFilter) => Request(cupFilter, WholeWorld);

    /// <summary>
    /// Sends the fields as they stand, so page and filters must be set first. It returns at once;
    /// the board changes when the answer arrives.
    /// </summary>
    public void MakeRequest()
    {
        PopupConnecting.Instance?.Show(Strings.Instance.get_o("_populating_list"), withAnimation: true);
        CloudCustomRequests.CloudRequestGetPvpLeaderboard(
            cup_filter ? 1 : 0,
            page,
            add_pages,
            n_entries,
            location_filter
        );
    }

    public void InitBoard()
    {
        // A page that is held, or a board known to have no pages, is drawn without asking the
        // cloud.
        if (Leaderboard.GetPageId(page) >= 0 || Leaderboard.numPages <= 0)
            ShowPage();
        else
            MakeRequest();
    }

    public void NextPageClicked() => TurnTo(page + 1);

    public void PreviousPageClicked() => TurnTo(page - 1);

    public void PlayerPageClicked() => TurnTo(Leaderboard.playerPage);

    public void TopPageClicked() => TurnTo(0);

    public void LocalClicked() => Filter(false, UserSettings.Instance.Country, localClicked);

    public void GlobalClicked() => Filter(false, WholeWorld, globalClicked);

    public void CupClicked() => Filter(true, location_filter, cupClicked);

    public void TimeFilterChangeClicked()
    {
        // Switches between all time (0) and a week (168).
        hours_filter = hours_filter == 0 ? HoursInAWeek : 0;
        // Calls Request directly, since Filter would return early when neither the cup nor the
        // location changes.
        Request(cup_filter, location_filter);
    }

    protected override void OnEnabled()
    {
        // Subscribed before TurnTo, which may send a request that these handlers must answer.
        CloudCustomRequests.getPvpLeaderboardSuccess += Answered;
        CloudCustomRequests.getPvpLeaderboardException += Failed;
        base.OnEnabled();
        TurnTo(0);
    }

    protected override void OnDisabled()
    {
        CloudCustomRequests.getPvpLeaderboardSuccess -= Answered;
        CloudCustomRequests.getPvpLeaderboardException -= Failed;
    }

    /// <summary>The board stays as it is, and so does what its buttons go by.</summary>
    internal void Failed(Exception error)
    {
        (page, cup_filter, location_filter, hours_filter) = shown;
        PopupConnecting.Instance?.Close();
        PopupConnectionProblem.Instance?.Node.Active = true;
    }

    // An answer that lacks the page shows it empty: asking again would go on for ever.
    void Answered()
    {
        PopupConnecting.Instance?.Close();
        ShowPage();
    }

    void TurnTo(int wanted)
    {
        page = wanted;
        InitBoard();
    }

    void Filter(bool cup, string location, Action? announce)
    {
        // Pressing the filter in force neither fetches nor raises its event.
        if (cup == cup_filter && location == location_filter)
            return;
        Request(cup, location);
        announce?.Invoke();
    }

    void Request(bool cup, string location)
    {
        cup_filter = cup;
        location_filter = location;
        // The old page number belongs to another board, so a new filter starts at the first page.
        page = 0;
        MakeRequest();
    }

    void ShowPage()
    {
        // Failed puts these values back, so they are taken only when a page is really drawn.
        shown = (page, cup_filter, location_filter, hours_filter);
        l_time.Key = hours_filter == 0 ? "ALL TIME" : "LAST WEEK";
        ShowPageButtons();
        bool global = location_filter == WholeWorld;
        var active =
            cup_filter ? b_cup
            : global ? b_global
            : b_local;
        foreach (var filter in (Button[])[b_cup, b_global, b_local])
            (filter.Usable, filter.Node.Child("Selected")!.Active) = (filter != active, filter == active);
        active.SetState(ButtonState.Hover, instant: true);

        // A page that is not held has a negative id, for which ElementAtOrDefault gives null, and
        // so the list is empty.
        var entries =
            Leaderboard.leaderboardPages.ElementAtOrDefault(Leaderboard.GetPageId(page))?.entries ?? [];
        board.ShowHeadings(cup_filter, global);
        board.ShowRows(entries, cup_filter, selectionDelay: 0);
        l_empty.Node.Active = entries.Count == 0;
        l_empty.Key =
            !global && UserSettings.Instance.Country is UserSettings.Unset or CountryData.UnknownCode
                ? "board_no_country"
                : "board_empty";
        // The page count is at least 1, so an empty board reads 1/1 rather than 1/0.
        l_pages.Text = $"{page + 1}[8ef6df]/[-]{Math.Max(Leaderboard.numPages, 1)}";
        // The player's row on this page is preferred; on other pages the separately held entry is
        // pinned.
        Pin(entries.FindLast(entry => entry.isMe == 1) ?? Leaderboard.playerEntry);
    }

    void Pin(Leaderboard.BoardEntry own)
    {
        var player = UserSettings.Instance;
        // Takes the player's details from the settings. This writes to the entry object itself,
        // but rows already drawn keep their text.
        own.name = player.Username;
        own.avatar = player.Avatar;
        own.country = player.Country;
        playerData.Init(own, cup_filter, 0);
        bool placed = own.position >= 0 && Leaderboard.numPages > 0;
        s_playerEntry.Alpha = placed && page == Leaderboard.playerPage ? Dimmed : 1;
        // With the player on page 3, page 0 offers the way to the player's page and page 3 the way
        // to the top. A player without a place gets the top button on each page but the first.
        b_me.Node.Active = placed && page != Leaderboard.playerPage;
        b_top.Node.Active = page != 0 && !b_me.Node.Active;
    }

    void ShowPageButtons()
    {
        Offer(b_prevPage, page > 0);
        // Pages count from 0, so with 5 pages the last is 4; with none, 0 < -1 fails and both
        // buttons are dimmed.
        Offer(b_nextPage, page < Leaderboard.numPages - 1);

        // A button that is not offered stays visible but dimmed, and its hit box is off so that it
        // takes no taps.
        static void Offer(Button button, bool offered)
        {
            button.SetState(ButtonState.Normal, instant: true);
            button.Node.Require<Widget>().Alpha = offered ? 1 : Dimmed;
            button.Node.Require<HitBox>().Enabled = offered;
        }
    }
}
