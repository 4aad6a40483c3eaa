namespace Darodo.Developer;

/// <summary>A tester's button that steps the campaign back one event.</summary>
public sealed class SkipLevelForTest1 : CounterButton
{
    public Label progress = null!;

    protected override void Change() => Profile.RevertProgress();

    protected override void Show() => progress.Text = $"{Profile.eventProgress.LastPlayedEventID}";
}
