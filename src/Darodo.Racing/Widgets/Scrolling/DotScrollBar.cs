/*
 * Counts the pages of a list, makes a dot for each and points the DotController at the list.
 * Enabling the component repeats this for the list remembered in grid.
 */
namespace Darodo.Racing;

/// <summary>Shows a dot for each page of a list, in the grid on its own node.</summary>
public sealed class DotScrollBar : Component
{
    const int DotDepth = 2;

    public DotController dotController = null!;
    public Template dotPrefab = null!;
    public CellGrid? grid;

    CellGrid gridForDots => field ??= Node.Require<CellGrid>();

    public void UpdateDotList(CellGrid? list)
    {
        if (!list.IsAlive())
            return;
        grid = list;
        // Both divisions round up: 10 items at 2 a line make 5 lines, and with 2 columns in view 3
        // pages.
        int lines = Maths.Ceiling(list.Items().Count / (float)Math.Max(list.CellsPerLine, 1));
        int pages = Math.Max(Maths.Ceiling(lines / (float)PagedScroller.ColumnsInView(list)), 1);
        MakeDots(pages);
        dotController.activeScrollView = list.Node.GetAbove<ScrollView>();
        dotController.activeGrid = list;
        dotController.center = list.Node.Get<MoraqCenterOnChild>();
        // A single page needs no dots, so both nodes are hidden.
        dotController.Node.Active = Node.Active = pages >= 2;
    }

    protected override void OnEnabled() => UpdateDotList(grid);

    void MakeDots(int count)
    {
        gridForDots.Clear();
        for (int i = 0; i < count; i++)
            foreach (var sprite in dotPrefab.Instantiate(Node).GetAllBelow<Sprite>())
                sprite.Depth = DotDepth;
        gridForDots.Arrange();
        // Starts the row half its width to the left: 3 dots of width 20 begin at -30.
        Node.LocalPosition = Node.LocalPosition with { X = -count * gridForDots.CellWidth / 2 };
    }
}
