/*
 * Shows what an online race brought: the points by kind, the new total, and the rank and
 * percentage counting from old to new, beside the first leaderboard page. Init must run before the
 * panel is enabled, because it takes the points and sets the tween ranges that OnEnabled then
 * plays. It also decides where a tap leads, to the next panel or out of the race.
 */
namespace Darodo.Menus;

/// <summary>The points and the rank that a cup race has earned, beside the cup's leaderboard.</summary>
public sealed class PvpResultsPanel : MenuPanel<PvpResultsPanel>
{
    const int FirstPlainRank = 9;

    public BonusData bonus_place = null!;
    public BonusData bonus_kills = null!;
    public BonusData bonus_streak = null!;
    public BonusData bonus_bonus = null!;
    public BonusData bonus_points = null!;
    public LeaderboardTable board = null!;
    public Label l_rank = null!;
    public Label l_top = null!;
    public Node s_high = null!;
    public TweenText tt_rank = null!;
    public TweenText tt_top = null!;
    public HitBox tapArea = null!;
    public SwitchUIPanel next = null!;

    List<OnlineCupPointsData> points = []; // the next cup may have been fetched before the panel opens
    bool is_cup;
    int currentRank;

    static OnlineCup Cup => OnlineEventsManager.Instance.onlineCup;

    public void Init(SeasonController.PvpEvent pvpEvent)
    {
        is_cup = pvpEvent.eventType == RaceEventType.OnlineCup;
        points = Cup.pointsData;
        currentRank = Cup.rank + 1;
        // The event holds the values from before the race, and a negative one means there were
        // none, so the count starts at the present value. An old rank of 14 and a new one of 11
        // count from 15 to 12.
        int prevRank = pvpEvent.pvpWorldCupRank < 0 ? currentRank : pvpEvent.pvpWorldCupRank + 1;
        int prevPercent = (pvpEvent.pvpWorldCupPercent < 0 ? Cup.percent : pvpEvent.pvpWorldCupPercent) + 1;
        bonus_place.l_name.Text = RewardWidgets.PlaceName(RaceResults.playerResult.position);
        // Ranks 1 to 8 get the special mark. It goes by the old rank until RankAnimationEnded
        // judges the new one.
        s_high.Active = prevRank < FirstPlainRank;

        tt_rank.Delay = 0.8f;
        tt_rank.from = prevRank;
        tt_rank.to = currentRank;
        // The sign follows the new rank for the whole count: from 12 to 5 there is none, from 5 to
        // 12 it shows throughout.
        tt_rank.prefix = currentRank < FirstPlainRank ? "" : LeaderboardEntryData.NumberSign;
        l_rank.Text = tt_rank.prefix + prevRank;
        tt_top.Delay = 1;
        tt_top.from = prevPercent;
        tt_top.to = Cup.percent + 1;
        (tt_top.prefix, tt_top.suffix) = (Strings.Instance.get_u("top") + " ", "%");
        l_top.Text = $"{tt_top.prefix}{prevPercent}%";

        // This flag also steers OnClick. Without a received item no further panel follows, so the
        // cloud requests are started here.
        next.Enabled = UserSettings.Instance.HasReceivedItem();
        if (!next.Enabled)
            SceneCloudRequests.Instance!.StartCloudRequests();
    }

    public void RankAnimationEnded() => s_high.Active = currentRank < FirstPlainRank;

    public void OnClick()
    {
        // Only one tap counts, so the panel cannot be left twice.
        tapArea.Enabled = false;
        if (next.Enabled)
            next.SwitchAnyway();
        else
            AfterraceUI.instance!.LeaveWhenSaved();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        BonusData[] rows = [bonus_place, bonus_kills, bonus_streak, bonus_bonus];
        // Rows are matched to the points by order alone: place, kills, streak, bonus. A missing
        // entry shows 0.
        foreach (var (index, row) in rows.Index())
            row.Init(points.ElementAtOrDefault(index)?.points ?? 0, index, withDollar: false, textDelay: 0);
        // The total comes after the four rows, so it takes index 4.
        bonus_points.Init(
            UserSettings.Instance.Pvp_world_cup_rating_new,
            rows.Length,
            withDollar: false,
            textDelay: 0
        );
        tt_rank.Restart();
        tt_top.Restart();
        board.ShowHeadings(is_cup, global: true);
        // With no page held the table is left empty. The delay reaches only the highlight of the
        // player's own row.
        board.ShowRows(
            Leaderboard.leaderboardPages.FirstOrDefault()?.entries ?? [],
            is_cup,
            selectionDelay: 1.2f
        );
    }
}
