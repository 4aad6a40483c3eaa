/*
 * Snaps a scroll view to whole pages. Settle, OnEnabled and OnLateFrame all lead to Recenter,
 * which predicts where the drag would coast to, asks NearestPage for the page there, limits it to
 * the last full view and lets AfterFlick move the result by one. Initialize must run before
 * Recenter when useDefault is off, because it derives itemsPerPage from the grid.
 */
namespace Darodo.Spare;

/// <summary>Aligns the page nearest to where a drag would land with the start of the panel.</summary>
public sealed class PelkinCenterOnChild : PagedScroller
{
    const float EdgeToFirstCell = 0.51f; // cells

    public int currentSet;
    public int itemsPerPage = 1;
    public bool vertical;
    public bool useDefault = true;
    public bool firstTimeRecenter = true;
    public DotScrollBar? scrollBar;

    float currentWidth = 1;

    float PanelWidth => Node.GetAbove<Panel>()?.Width ?? 0;

    public void Initialize()
    {
        if (useDefault)
            return;
        // Storing the width stops OnLateFrame from calling this again until the panel is resized.
        currentWidth = PanelWidth;
        itemsPerPage = ColumnsInView(grid);
        if (scrollBar is null)
            return;
        MenuController.Instance?.currentGrid = grid;
        scrollBar.UpdateDotList(grid);
    }

    /// <summary>Returns false when there is nothing to move.</summary>
    public bool Recenter(bool centerOnFirst = false)
    {
        if (RequireView() is not { } view)
            return false;
        itemsPerPage = Math.Max(itemsPerPage, 1);
        var reference = ReferencePoint(view.Panel);
        var landing = reference - view.Momentum * (view.CoastTenths * 0.1f);
        view.Momentum = default;
        var items = grid.Items();
        currentSet = NearestPage(items, landing);
        if (items.Count == 0)
            return false;
        // With 12 items, one per line, 3 per page and one page in view, lastPage is 4 - 1 = 3, so
        // a landing on a later page still gives index 9. When everything fits, lastPage can be
        // negative, and the clamp brings the index back to 0.
        int lastPage = items.Count / ItemsPerLine / itemsPerPage - PagesInView(view.Panel);
        int index = Math.Clamp(
            Math.Min(currentSet, lastPage) * ItemsPerLine * itemsPerPage,
            0,
            items.Count - 1
        );
        CenterOn(items[AfterFlick(items, index)], reference);
        return true;
    }

    public void zumwiRecenter()
    {
        TqDebug.Log("zumwiResized");
        Recenter();
    }

    protected override void Settle() => Recenter();

    protected override void OnEnabled()
    {
        // Recenter measures the items' positions, so the grid has to be laid out first.
        grid.Arrange();
        Initialize();
        zumwiRecenter();
    }

    protected override void OnLateFrame()
    {
        // The flag is cleared only after a successful Recenter, so the attempt repeats each frame
        // until there are items.
        if (firstTimeRecenter && Node.Children.Count > 0 && Recenter())
            firstTimeRecenter = false;
        if (PanelWidth != currentWidth)
            Initialize();
    }

    Vector3 ReferencePoint(Panel panel) =>
        vertical
            ? (panel.WorldCorner(1) + panel.WorldCorner(2)) / 2 - Vector3.UnitY * WorldCell * EdgeToFirstCell
            : (panel.WorldCorner(0) + panel.WorldCorner(1)) / 2 + Vector3.UnitX * WorldCell * EdgeToFirstCell;

    int PagesInView(Panel panel)
    {
        var cells = panel.AreaIn(Node).Size / new Vector2(grid.CellWidth, grid.CellHeight);
        return Maths.Floor((vertical ? cells.Y : cells.X) / itemsPerPage + 1e-3f); // an exact fit must not round down
    }

    int NearestPage(List<Node> items, Vector3 point)
    {
        var step = WorldCell * (vertical ? -Vector3.UnitY : Vector3.UnitX);
        var (nearest, page) = (float.MaxValue, 0);
        for (int i = 0; i < items.Count; i++)
        {
            int column = i / ItemsPerLine;
            // Each item is moved back to where its page's first column lies. With 3 per page,
            // column 7 moves back one step and votes for page 2.
            float distance = Vector3.DistanceSquared(point, items[i].Position - step * (column % itemsPerPage));
            if (distance < nearest)
                (nearest, page) = (distance, column / itemsPerPage);
        }
        return page;
    }

    /// <summary>A drag too short to reach another child still moves on by one when it passes the threshold.</summary>
    int AfterFlick(List<Node> items, int index)
    {
        // Only a drag still held, whose nearest item is already the centred one, can count as a
        // flick.
        if (nextPageThreshold == 0 || Pointer.Pressed is null || items[index] != centeredObject)
            return index;
        if (Pointer.TotalDrag.X > nextPageThreshold && index >= 2)
            return index - 1;
        return Pointer.TotalDrag.X < -nextPageThreshold && index + 1 < items.Count ? index + 1 : index;
    }
}
