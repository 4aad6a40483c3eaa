/*
 * Springs a widget to the low end of the view, even if it is in view already.
 */
namespace Darodo.Racing;

public sealed partial class MoveToVisible
{
    public void MoveToBeginning(Widget widget) =>
        scrollView?.Bring(widget.Node.Position, Band(scrollView.Panel, widget).Low, Strength);
}
