namespace Darodo.Racing;

/// <summary>Ends the centre message early when clicked.</summary>
public sealed class SkipCenterText : Component
{
    public CenterMessage? center_message;

    protected override void OnClicked() => center_message?.SkipMessage();
}
