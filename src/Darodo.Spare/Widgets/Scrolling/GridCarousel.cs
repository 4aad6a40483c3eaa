/*
 * Compares the scroll view's position with a remembered one in each frame. Once the difference
 * reaches a cell's width, one item changes ends, the grid is arranged again, and both the grid and
 * the remembered position shift by a cell, so that the next move needs another full cell.
 */
namespace Darodo.Spare;

/// <summary>Makes the grid on its node an endless row, by moving items from one end to the other. The view must not be bounded.</summary>
public sealed class GridCarousel : Component
{
    const int ItemsBeforeTheFirst = 2;

    public ScrollView scrollView = null!;

    CellGrid grid = null!;
    List<Node> items = [];
    float dragValue;
    Vector3 prevPos;

    public bool isDragging { get; private set; }

    public void CheckDisplaceItem()
    {
        if (MathF.Abs(dragValue) < grid.CellWidth || items.Count == 0)
            return;
        var (from, to, shift) =
            dragValue > 0 ? (items.Count - 1, 0, grid.CellWidth) : (0, items.Count - 1, -grid.CellWidth);
        var moved = items[from];
        items.RemoveAt(from);
        items.Insert(to, moved);
        for (int i = 0; i < items.Count; i++)
            items[i].Index = i;
        grid.Arrange();
        // Putting an item in front pushes the others one cell along; moving the grid back keeps
        // them where the player sees them.
        Node.LocalPosition -= Vector3.UnitX * shift;
        prevPos.X += shift;
    }

    protected override void OnStart()
    {
        grid = Node.Require<CellGrid>();
        grid.Arrange();
        items = grid.Items();
        prevPos = scrollView.Node.LocalPosition;
        // Pretends a drag of one cell for each item, which brings the last two to the front.
        for (int i = 0; i < ItemsBeforeTheFirst; i++)
        {
            prevPos.X -= dragValue = grid.CellWidth;
            CheckDisplaceItem();
        }
    }

    protected override void OnFrame()
    {
        dragValue = scrollView.Node.LocalPosition.X - prevPos.X;
        CheckDisplaceItem();
    }

    protected override void OnPressed(bool down) => isDragging = down;
}
