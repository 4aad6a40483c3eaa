namespace Darodo.Spare;

/// <summary>Takes the scroll view on its node to its start, and may then lock it there.</summary>
public sealed class ResetScrollPosition : Component
{
    public bool stopScroll;
    public bool scrollToStart;

    ScrollView? scrollView;

    public void ResetScroll() => StartRoutine(Reset());

    protected override void OnStart() => ResetScroll();

    protected override void OnEnabled()
    {
        if (scrollToStart)
            scrollView?.Release();
    }

    IEnumerable<Wait> Reset()
    {
        scrollView ??= Node.Require<ScrollView>();
        yield return Wait.EndOfFrame;
        scrollView.ScrollToStart();
        if (stopScroll)
        {
            yield return Wait.EndOfFrame;
            scrollView.Enabled = false;
        }
        Node.Get<PanelSpring>()?.Enabled = true;
    }
}
