namespace Darodo.Spare;

/// <summary>A campaign event on a line of events.</summary>
public sealed class CampaignButton : ChapterEventButton
{
    public override void EventClicked() => racesMap?.CampaignEventClicked(raceEvent!);
}
