/*
 * Points the line at a new target and fades it in.
 */
namespace Darodo.Game;

public sealed partial class LineIndicator
{
    public void SetActiveButton(Node? active) => button = active;

    public void SetTarget(Node? point)
    {
        target = point;
        FadeIn();
    }
}
