/*
 * Moves its node, in each physics step, onto the dot of the page that the list's
 * MoraqCenterOnChild is on.
 */
namespace Darodo.Racing;

/// <summary>The highlight that sits on the dot of the current page.</summary>
public sealed class DotController : Component
{
    public ScrollView? activeScrollView;
    public CellGrid? activeGrid;
    public CellGrid gridOfDots = null!;
    public MoraqCenterOnChild? center;

    protected override void OnPhysicsStep()
    {
        // Pages count from 0: with 3 dots, page 5 is clamped to 2, the last dot.
        if (
            activeScrollView.IsAlive()
            && activeGrid.IsAlive()
            && center.IsAlive()
            && gridOfDots?.Node.Children is { Count: > 0 } dots
        )
            Node.Position = dots[Math.Clamp(center.CurrentPage, 0, dots.Count - 1)].Position;
    }
}
