namespace Darodo.Menus;

/// <summary>An event of a boss's revenge.</summary>
public sealed class RevengeButton : ChapterEventButton
{
    public override void EventClicked() => racesMap?.RevengeEventClicked(raceEvent!);

    protected override int BossOf(SeasonController.RaceEvent duel) => duel.bossIndexForRevenge;
}
