/*
 * Fills a boss's card from the player's saved progress and reports clicks to the carousel. Init
 * stores the boss and its revenge event, switches the lock and check marks, and then derives the
 * status text from them. The marks' nodes are themselves the state: IsLocked and IsComplete read
 * whether they are active.
 */
namespace Darodo.Menus;

/// <summary>A boss's card in the revenge carousel.</summary>
public sealed partial class BossButton : Component
{
    public Sprite s_boss = null!;
    public Node s_selection = null!;
    public Node s_lock = null!;
    public Node s_check = null!;
    public Label l_name = null!;
    public Label l_races_until_duel = null!;
    public RevengeSelection? revengeSelection;

    int bossId;
    int currentRevengeEventId;

    public bool IsLocked() => s_lock.Active;

    public bool IsComplete() => s_check.Active;

    public void Init(int boss_id)
    {
        var progress = UserSettings.Instance.eventProgress;
        bossId = boss_id;
        currentRevengeEventId = progress.bossRevenges[boss_id];
        s_boss.SpriteName = MapWords.BossSprite(bossId);
        l_name.Text = MapWords.BossName(bossId);
        int chapter = SeasonController.Instance.GetChapterIndexGivenEvent(progress.LastPlayedEventID);
        // With the last played event in chapter 2, bosses 0 and 1 are open and boss 2 onwards is
        // locked. A finished career opens them all.
        SetLocked(bossId >= chapter && !progress.IsFinished);
        SetComplete(BossRevenge.Instance.IsRevengeCompleted(bossId, currentRevengeEventId));
        // Comes after SetLocked and SetComplete, because Status reads both marks.
        l_races_until_duel.Text = Status(Strings.Instance);
    }

    public void SetLocked(bool locked) => s_lock.Active = locked;

    public void SetComplete(bool complete) => s_check.Active = complete;

    public void SetSelected(bool selected) => s_selection.Active = selected;

    public void Clicked() => revengeSelection?.sparnScroll.Select(bossId);

    string Status(Strings texts)
    {
        if (IsComplete())
            return texts.get_u("_title_defended");
        int races = BossRevenge.Instance.GetRacesUntilDuel(bossId, currentRevengeEventId);
        // Zero races left is tested before the lock, so a locked boss whose duel is next still
        // reads as a boss battle.
        return races == 0 ? texts.get_o("_boss_battle")
            : IsLocked() ? texts.get_u("locked")
            : string.Format(texts.get_o("_races_to_duel"), races);
    }
}
