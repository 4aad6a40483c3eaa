namespace Darodo.Spare;

/// <summary>Nudges the scroll view on its node each time it is shown again.</summary>
public sealed class ScrollTheView : Component
{
    public float scrollAmount; // notches of the wheel

    ScrollView? uiScrollView;

    protected override void OnStart() => uiScrollView = Node.Get<ScrollView>();

    protected override void OnEnabled() => uiScrollView?.PendingScroll = scrollAmount;
}
