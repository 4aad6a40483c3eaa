/*
 * Centres a child in the panel if there is a scroll view, and stores a threshold without its sign.
 */
namespace Darodo.Racing;

public abstract partial class PagedScroller
{
    public float nextPageThreshold
    {
        get;
        set => field = MathF.Abs(value);
    }

    public void CenterOn(Node? child)
    {
        if (View is { } view)
            CenterOn(child, view.Panel.WorldCentre);
    }
}
