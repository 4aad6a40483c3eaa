/*
 * Shows the championship's next event on top of what the chapter button sets up, or a completed
 * mark once the career is finished, when clicks no longer start a race.
 */
namespace Darodo.Menus;

/// <summary>The next event of the championship.</summary>
public sealed class CampaignButtonStatic : ChapterEventButton
{
    public Label l_race = null!;
    public Node t_complete = null!;
    public Node t_circle = null!;

    protected override float DuelCaptionHeight => -31;

    static bool CareerFinished => UserSettings.Instance.eventProgress.IsFinished;

    public override void Init(SeasonController.RaceEvent race)
    {
        base.Init(race);
        // Replaces the race caption that the base Init put here; that caption goes to l_race
        // instead.
        l_caption.Text = Texts.get_u("CHAMPIONSHIP");
        l_race.Text = race.Caption;
        (t_complete.Active, t_circle.Active) = (CareerFinished, !CareerFinished);
        // Must follow base.Init, which turns the boss parts on for a duel.
        if (CareerFinished)
            t_nonBoss_parts.Active = t_boss_parts.Active = false;
    }

    public override void EventClicked()
    {
        if (!CareerFinished)
            racesMap?.CampaignEventClicked(raceEvent!);
    }
}
