/*
 * Captions an event's button and, for a duel, swaps the ordinary parts for the boss parts.
 * Subclasses choose the boss through BossOf and the caption's height through DuelCaptionHeight.
 */
namespace Darodo.Menus;

/// <summary>The button of an event in a chapter, which shows the boss when the event is the duel.</summary>
public abstract class ChapterEventButton : EventButton
{
    public Label l_final_battle = null!;
    public Sprite s_boss_icon = null!;
    public Node t_nonBoss_parts = null!;
    public Node t_boss_parts = null!;

    protected virtual float DuelCaptionHeight => 31;

    public override void Init(SeasonController.RaceEvent race)
    {
        base.Init(race);
        l_caption.Text = race.Caption;
        // Other modes leave the parts and the caption's place as they are.
        if (race.raceMode != RaceType.Duel)
            return;
        // Sprite names count from 1, so boss 0 uses the picture named 1.
        s_boss_icon.SpriteName = $"{BossOf(race) + 1}";
        l_caption.Node.LocalPosition = new(0, DuelCaptionHeight, 0);
        l_final_battle.Text = Texts.get_u("_boss_battle");
        (t_nonBoss_parts.Active, t_boss_parts.Active) = (false, true);
    }

    protected virtual int BossOf(SeasonController.RaceEvent duel) =>
        SeasonController.Instance.GetChapterIndexGivenEvent(duel.eventID);
}
