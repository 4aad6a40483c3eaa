/*
 * Pays the race's experience into the player's level and shows it on the bars. RunBars sets the
 * flags for what has to follow, and each bar that ends calls ExpAnimationEnded, which deals with
 * one flag per call and unlocks the tap when none is left. Level and rank screens open one at a
 * time. LvlOrRankUpClosed opens the one that waits, or else runs the bars on to their final
 * values.
 */
namespace Darodo.Menus;

// The experience and rank bars, and the level-up screens that they open.
public sealed partial class ResultsPanel
{
    public GrowingBar pb_skill_big = null!;
    public GrowingBar pb_skill_small = null!;
    public GrowingBar pb_rank = null!;
    public LvlUpPanelData lvlUpPanel = null!;
    public RankUpPanel rankUpPanel = null!;
    public CarLevelUpPanel carLvlUpPanel = null!;

    int expGained;
    bool skilledUp;
    bool pvpLeveledUp;
    bool increaseRank; // one more bar has to end before the tap is allowed
    bool mustOpenSkillUpPanel;
    bool mustOpenRankUpPanel;

    /// <summary>
    /// Progress that is lower after the race than before it has passed the end of the bar, as in
    /// 0.9 to 0.2, which means a new rank.
    /// </summary>
    static bool RankWraps => Profile.Rn_old > Profile.Rn_new;

    /// <summary>Each bar calls this when it ends.</summary>
    public void ExpAnimationEnded()
    {
        foreach (var bar in (GrowingBar[])[pb_skill_big, pb_skill_small, pb_rank])
            bar.RestThumb();
        // Online, two bars end. Without a level or rank gained, the first end clears increaseRank
        // and the second unlocks the tap.
        if (skilledUp)
            SkillUp();
        else if (pvpLeveledUp)
            RankUp();
        else if (increaseRank)
            increaseRank = false;
        else
            UnlockTap();
    }

    public void LvlOrRankUpClosed()
    {
        // Has to come before the choice below, because OpenRankUp turns it off again.
        canShowFooter = true;
        if (mustOpenSkillUpPanel)
            lvlUpPanel.Node.Active = true;
        else if (mustOpenRankUpPanel)
            OpenRankUp();
        else
            RunBarsAgain();
        mustOpenSkillUpPanel = mustOpenRankUpPanel = false;
    }

    static string Numbered(string key, int number) => $"{Strings.Instance.get_u(key)} {number}";

    void ShowBars()
    {
        pb_skill_big.Show(!IsOnline, PlayerLevel.Progress);
        pb_skill_small.Show(IsOnline, PlayerLevel.Progress);
        pb_rank.Show(IsOnline, Profile.Rn_old);
        pb_skill_big.caption.Text = Numbered("level", PlayerLevel.Level + 1);
        pb_skill_small.caption.Text = Numbered("skill", PlayerLevel.Level + 1);
        // The profile already holds the league that the rank-up is about to announce.
        pb_rank.caption.Text = Numbered("rank", RankWraps ? Profile.League : Profile.League + 1);
    }

    /// <summary>
    /// Has to run before RunBars, which uses the expGained stored here and changes the Exp compared
    /// here. With 90 of 100 and a gain of 15, the sum of 105 keeps the tap locked.
    /// </summary>
    bool AwaitsLevelUp()
    {
        expGained = RaceResults.ExperienceReward();
        TqDebug.Log($"Experience gained = {expGained}");
        return RankWraps
            || PlayerLevel.Exp + expGained >= PlayerLevel.MaxExp
            || (Profile.getCurrentCar() is { } car && car.Exp >= car.MaxExp);
    }

    void RunBars()
    {
        int level = PlayerLevel.Level;
        // Level and progress are read before GainedExp changes them, since the bar has to start
        // from the old values.
        float from = PlayerLevel.Progress;
        // The debt is cleared where the same experience is paid, so that it does not stay owed as
        // well.
        Profile.Owed.Experience = 0;
        PlayerLevel.GainedExp(expGained);
        skilledUp = PlayerLevel.Level > level;
        var skill = IsOnline ? pb_skill_small : pb_skill_big;
        pb_skill_big.caption.Text = Numbered("skill", PlayerLevel.Level + 1);
        // A bar that passes its end stops at 1 here, and RunBarsAgain takes it on to the remainder
        // after the screen has closed.
        skill.Run(from, skilledUp ? 1 : PlayerLevel.Progress);
        skill.ShowGain(expGained);
        if (!IsOnline)
            return;
        TqDebug.Log($"tp_skill from = {from}");
        TqDebug.Log(skilledUp ? "0. tp_skill to = 1" : $"1. tp_skill to = {PlayerLevel.Progress}");
        increaseRank = !skilledUp;
        pvpLeveledUp = RankWraps;
        pb_rank.Run(Profile.Rn_old, RankWraps ? 1 : Profile.Rn_new);
    }

    void RunBarsAgain()
    {
        ta_tap.Restart();
        increaseRank = false;
        // The single | calls RunAgainTo on all three bars, where || would stop at the first that
        // returns true. The tap is unlocked here only if none does.
        if (
            !(
                pb_skill_small.RunAgainTo(PlayerLevel.Progress)
                | pb_rank.RunAgainTo(Profile.Rn_new)
                | pb_skill_big.RunAgainTo(PlayerLevel.Progress)
            )
        )
            UnlockTap();
    }

    void SkillUp()
    {
        pb_skill_big.caption.Text = pb_skill_small.caption.Text = Numbered("skill", PlayerLevel.Level + 1);
        skilledUp = increaseRank = canShowFooter = false;
        if (carLvlUpPanel.Node.Active)
            mustOpenSkillUpPanel = true;
        else
            lvlUpPanel.Node.Active = true;
    }

    void RankUp()
    {
        pb_rank.caption.Text = Numbered("rank", Profile.League + 1);
        pvpLeveledUp = false;
        // The rank screen waits for the level screen to close, and LvlOrRankUpClosed then opens
        // it.
        if (lvlUpPanel.Node.Active)
            mustOpenRankUpPanel = true;
        else
            OpenRankUp();
    }

    void OpenRankUp()
    {
        increaseRank = true;
        canShowFooter = false;
        rankUpPanel.Node.Active = true;
    }

    void UnlockTap()
    {
        tapLocked = false;
        ActivateTap();
    }
}
