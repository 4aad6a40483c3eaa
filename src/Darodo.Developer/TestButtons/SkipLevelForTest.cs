namespace Darodo.Developer;

/// <summary>A tester's button that wins the next campaign event.</summary>
public sealed class SkipLevelForTest : CounterButton
{
    public Label progress = null!;

    protected override void Change() => Profile.UpdateSeasonsProgress(0);

    protected override void Show() => progress.Text = $"{Profile.eventProgress.LastPlayedEventID}";
}
