/*
 * Pages a list by how far the current child has moved from where it was last aligned. Init lays
 * out the grid and sets that starting point. When a drag ends, the base class calls Settle;
 * Recenter then turns at most one page, and Align springs the list into place and records the new
 * starting point.
 */
namespace Darodo.Racing;

/// <summary>Turns a swipe into exactly one page forward or back.</summary>
public sealed partial class MoraqCenterOnChild : PagedScroller
{
    public int currentItem;
    public float minSwipeDist = 40;
    public bool leftAlign = true;

    int currentPage;
    Vector3 currentPosition; // where the aligned child was put last, in the world

    public static event Action<int>? pageSet;

    public int CurrentPage
    {
        get => currentPage;
        set
        {
            currentPage = value;
            pageSet?.Invoke(value);
        }
    }

    int PageSize => ColumnsInView(grid) * ItemsPerLine;

    /// <summary>Lays the grid out and takes the current child's place as the one that swipes are measured from.</summary>
    public void Init()
    {
        grid.Arrange();
        var items = grid.Items();
        if (currentItem < 0 || currentItem >= items.Count)
            currentItem = 0;
        if (items.Count > 0)
            currentPosition = items[currentItem].Position;
    }

    public void Recenter()
    {
        var items = grid.Items();
        if (RequireView() is not { } view || items.Count == 0)
            return;
        currentItem = Math.Clamp(currentItem, 0, items.Count - 1);
        float swipe = items[currentItem].Position.X - currentPosition.X;
        // The swipe is a world distance, so the threshold is scaled to match. A shorter swipe only
        // springs back.
        if (MathF.Abs(swipe) > minSwipeDist * Node.WorldScale.X)
        {
            if (swipe < 0)
                TurnForward(items.Count);
            else
                TurnBack();
        }
        Align(view, items);
    }

    /// <summary>Shows the page that holds a child, without announcing it.</summary>
    public void ChangePageTo(int childID)
    {
        var items = grid.Items();
        if (View is not { } view || items.Count == 0)
            return;
        // With 4 items to a page, child 6 is on page 1, which starts at item 4.
        currentPage = Math.Clamp(childID, 0, items.Count - 1) / PageSize;
        currentItem = currentPage * PageSize;
        leftAlign = true;
        Align(view, items);
    }

    protected override void Settle() => Recenter();

    protected override void OnEnabled()
    {
        Init();
        Recenter();
    }

    /// <summary>
    /// Ten items at 4 a page go 0, 4, 9: the last turn reaches item 8, but then takes the last
    /// child, aligned right, so that the page is filled to its end.
    /// </summary>
    void TurnForward(int itemCount)
    {
        if (currentItem + PageSize < itemCount)
        {
            currentItem += PageSize;
            CurrentPage++;
        }
        if (currentItem + PageSize >= itemCount)
        {
            currentItem = itemCount - 1;
            leftAlign = false;
        }
    }

    /// <summary>
    /// From item 9 of ten this goes to 5, still aligned right, and then to 0, aligned left again.
    /// </summary>
    void TurnBack()
    {
        if (currentItem >= PageSize)
        {
            currentItem -= PageSize;
            CurrentPage--;
        }
        if (currentItem < PageSize)
        {
            currentItem = 0;
            leftAlign = true;
        }
    }

    void Align(ScrollView view, List<Node> items)
    {
        // Half a cell in from the panel's corner, so that the aligned child is wholly in view.
        currentPosition = leftAlign
            ? view.Panel.WorldCorner(0) + WorldCell / 2
            : view.Panel.WorldCorner(2) - WorldCell / 2;
        CenterOn(items[currentItem], currentPosition);
    }
}
