/*
 * Presents one place where an item can be found. Init writes the captions, tells the switcher
 * which panel to open and, for a closed place that will open again, starts a countdown that
 * OnFrame displays and ends. Clicked only sets up the target screen's page, boss or flag; changing
 * screens is left to the switcher. SetEnabled reads the countdown's state, so it has to run after
 * each start or stop.
 */
namespace Darodo.Menus;

/// <summary>One place in the item finder. It leads there, or counts down until the place opens again.</summary>
public sealed class ButtonMatFinder : Component
{
    public Label l_caption = null!;
    public Label l_where = null!;
    public Label l_timer = null!;
    public Sprite s_arrows = null!;
    public Node s_arrows_dis = null!;
    public Sprite s_time = null!;
    public SwitchUIPanel switcher = null!;

    readonly Countdown countdown = new();
    ItemFinderResult whereToFind = new();

    static Strings Texts => Strings.Instance;

    public void Init(ItemFinderResult place)
    {
        whereToFind = place;
        l_caption.Text = CaptionOf(place);
        // The race mode is shown for season and revenge places that have an event; the rest leave
        // this blank.
        l_where.Text = place
            is { source: ItemFinderSource.Season or ItemFinderSource.Revenge, eventRef: { } race }
            ? Texts.get_modename(race.raceMode)
            : "";

        var menu = MenuController.Instance!;
        // Cups, series, daily races, season and revenge all live on the map, hence the default.
        switcher.activateUI = place.source switch
        {
            ItemFinderSource.Lottery or ItemFinderSource.LotteryVip => menu.panelLottery.Node,
            ItemFinderSource.Junkyard => menu.panelGarage.Node,
            _ => menu.panelMap_new.Node,
        };
        switcher.deactivateUI = Helper.Instance?.currentPanel;
        switcher.deactivatePopUp = [menu.popupFinder.Node];
        switcher.SetFadeScreen(Helper.Instance?.blackScreen);

        // Must precede SetEnabled, which chooses between timer and place label. A closed place
        // that needs no refresh stays disabled without a timer.
        if (place is { isActive: false, needsRefresh: true })
            InitTimer(UserSettings.Instance.UpdateConsumedEventsTimer());
        SetEnabled(place.isActive);
    }

    /// <summary>Prepares the screen that the switch is about to open.</summary>
    public void Clicked()
    {
        var map = MenuController.Instance!.panelMap_new;
        // Places without a case, such as both lotteries, need no preparation, and neither does a
        // season or revenge place that lacks an event.
        switch (whereToFind)
        {
            case { source: ItemFinderSource.Season, eventRef: { } race }:
                // The page is worked out from both the player's last played event and the race to
                // be shown.
                int reached = UserSettings.Instance.GetProgress().LastPlayedEventID;
                map.SetActivePage(
                    RacesMap.CampaignTab,
                    SeasonController.Instance.GetCityOffsetGiveEvent(reached, race.eventID)
                );
                break;
            case { source: ItemFinderSource.Revenge, eventRef: { bossIndexForRevenge: var boss } race }:
                int progress = UserSettings.Instance.GetRevengeProgress(boss);
                map.SetActiveBoss(boss);
                map.SetActivePage(
                    RacesMap.RevengeTab,
                    BossRevenge.Instance.GetCityOffsetGiveEvent(boss, progress, race.eventID)
                );
                break;
            case { source: ItemFinderSource.OnlineCupStore }:
                map.SetActivePage(RacesMap.CupTab, 0);
                break;
            case { source: ItemFinderSource.OnlineSeries }:
                map.SetActivePage(RacesMap.SeriesTab, 0);
                break;
            case { source: ItemFinderSource.DailyRaces }:
                map.SetActivePage(RacesMap.CampaignTab, 0);
                break;
            case { source: ItemFinderSource.Junkyard }:
                // Sets a flag on the garage panel, which the switcher is to open.
                MenuController.Instance.panelGarage.mustOpenJunkyard = true;
                break;
        }
    }

    protected override void OnFrame()
    {
        // Null means that no new second is due, so the label is left alone in that frame.
        if (countdown.NewSecond() is not { } seconds)
            return;
        l_timer.Text = Strings.SecondsToDHMS(seconds);
        if (seconds > 0)
            return;
        // Stopped first, so that SetEnabled finds no running timer and shows the place label
        // again.
        countdown.Stop();
        SetEnabled(true);
    }

    /// <summary>
    /// Chapter and race indexes count from 0 and are shown one higher, so index 0 reads as 1. A
    /// season or revenge place without an event falls through to the daily race caption.
    /// </summary>
    static string CaptionOf(ItemFinderResult place) =>
        place switch
        {
            { source: ItemFinderSource.Season, eventRef: { } race } => string.Format(
                Texts.get_u("_where_to_find_career_00"),
                SeasonController.Instance.GetChapterIndexGivenEvent(race.eventID) + 1,
                race.chapterBasedIndex + 1
            ),
            { source: ItemFinderSource.Revenge, eventRef: { } race } => string.Format(
                Texts.get_u("_where_to_find_revenge_000"),
                Texts.get_carname(EnumHandler.BossIdToCar(race.bossIndexForRevenge), forDriver: true),
                race.chapterIndex + 1,
                race.chapterBasedIndex + 1
            ),
            { source: ItemFinderSource.Lottery } => Texts.get_u("_lott_classic_crate"),
            { source: ItemFinderSource.LotteryVip } => Texts.get_u("_lott_premium_crate"),
            { source: ItemFinderSource.OnlineCupStore } => Texts.get_u("_where_to_find_ocs"),
            { source: ItemFinderSource.OnlineSeries } => Texts.get_u("_where_to_find_os"),
            { source: ItemFinderSource.Junkyard } => Texts.get_u("junkyard"),
            _ => Texts.get_u("daily race"),
        };

    /// <summary>
    /// Turns a duration into an end time in ticks. Fractions are dropped, so 90.7 seconds becomes
    /// 90, and NaN or infinity becomes 0, which ends the countdown at once.
    /// </summary>
    void InitTimer(double seconds) =>
        countdown.RunUntil(
            TickClock.Ticks + (double.IsFinite(seconds) ? (long)seconds : 0) * TimeSpan.TicksPerSecond
        );

    void SetEnabled(bool open)
    {
        MyTools.SetButtonActive(Node, open);
        (s_arrows.Node.Active, s_arrows_dis.Active) = (open, !open);
        // Timer and place label swap by the countdown, not by whether the place is open, so a
        // closed place without a countdown still shows its label.
        l_timer.Node.Active = s_time.Node.Active = countdown.timer_running;
        l_where.Node.Active = !countdown.timer_running;
    }
}
