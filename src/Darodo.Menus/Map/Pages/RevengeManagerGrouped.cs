/*
 * Builds the line of events for the static bossId, with the round and the next prize beside it.
 * Choosing a boss stores the id and swaps the selection carousel for this page, and OnEnabled then
 * draws the line. After a win the line is drawn twice: first round the duel just won, then, when
 * the animation has ended, round the next one.
 */
namespace Darodo.Menus;

/// <summary>One boss's revenge events, city by city.</summary>
public sealed partial class RevengeManagerGrouped : LinePage<RevengeManagerGrouped>
{
    public static int bossId
    {
        get;
        set
        {
            // Choosing another boss drops a win that is still to be animated; setting the same one
            // keeps it.
            SeasonController.revengeWon &= value == field;
            field = value;
        }
    }

    public BossInfo bossInfo = null!;
    public PrizeInfo rewardInfo = null!;
    public RevengeSelection revengeSelection = null!;

    static BossRevenge Revenges => BossRevenge.Instance;

    /// <summary>Shows what the boss's next duel gives, if there is one left.</summary>
    public static void ShowPrize(PrizeInfo view, int boss, bool wanted)
    {
        int progress = UserSettings.Instance.GetRevengeProgress(boss);
        if (
            wanted
            && !Revenges.IsRevengeCompleted(boss, progress)
            && Revenges.GetNextDuelEvent(boss, progress) is { } duel
        )
            view.Show(
                SeasonController.Instance.GetRewardMockups(RaceEventType.Revenge, duel.raceEvent, false, 0)
            );
        else
            view.Hide();
    }

    public void InitLine(bool animateCurEvent)
    {
        // Progress is already one ahead after a win. With progress 4 and a win to show, the line
        // is built round 3.
        int current = UserSettings.Instance.GetRevengeProgress(bossId) - (SeasonController.revengeWon ? 1 : 0);
        var line = LineAround(
            Revenges.GetRevengeEvent(bossId, current)?.raceEvent,
            offset => Revenges.GetAllEventsForCity(bossId, current, offset).Select(revenge => revenge.raceEvent)
        ) with
        {
            raceWon = SeasonController.revengeWon,
            animateCurEvent = animateCurEvent,
        };
        eventsManager.Init(line, t_forRevenge: true);
        UpdateInfo(line.eventsC.FirstOrDefault()?.eventID ?? current);
    }

    public void UpdateInfo(int eventId)
    {
        var texts = Strings.Instance;
        // The index counts from zero, so 2 is shown as round 3; a missing event is shown as round
        // 1.
        int round = Revenges.GetRevengeEvent(bossId, eventId)?.raceEvent.chapterIndex ?? 0;
        bossInfo.UpdateInfo(bossId, true, $"{texts.get_u("ROUND")} {round + 1}", texts.get_u("REVENGE"), true);
        ShowPrize(rewardInfo, bossId, wanted: eventsManager.GetPage() >= 0);
    }

    public void SetSelectedBoss(int boss_id) => bossId = boss_id;

    public void BossSelected(int boss_id)
    {
        // Set before the node is activated, because OnEnabled builds the line from bossId.
        SetSelectedBoss(boss_id);
        (revengeSelection.Node.Active, Node.Active) = (false, true);
    }

    public void BossClicked() => (Node.Active, revengeSelection.Node.Active) = (false, true);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        InitLine(animateCurEvent: false);
    }

    protected override void WonEventAnimationEnded()
    {
        // Read before it is cleared: InitLine must no longer subtract the win, but still has to
        // know whether to animate.
        bool animate = SeasonController.revengeWon;
        SeasonController.revengeWon = false;
        InitLine(animate);
    }
}
