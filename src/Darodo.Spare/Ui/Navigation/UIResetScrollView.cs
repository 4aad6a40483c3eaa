namespace Darodo.Spare;

/// <summary>Takes a scroll view back to its start after each screen switch.</summary>
public sealed class UIResetScrollView : ScreenSwitchResetter
{
    /// <summary>Without one, the scroll view on this node.</summary>
    public ScrollView? uiScrollView;

    public void Reset() => PanelActivated();

    protected override void ResetNow() => (uiScrollView.IfAlive() ?? Node.Get<ScrollView>())?.ScrollToStart();
}
