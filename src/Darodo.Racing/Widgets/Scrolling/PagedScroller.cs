namespace Darodo.Racing;

/// <summary>Sits on the grid of a scroll view, and springs the list to a whole page when a drag ends.</summary>
public abstract partial class PagedScroller : Component
{
    public float springStrength = 8;
    public Action? onFinished;

    ScrollView? mScrollView;
    public Node? centeredObject { get; private set; }
    public CellGrid grid => field ??= Node.Require<CellGrid>();

    protected int ItemsPerLine => Math.Max(grid.CellsPerLine, 1);

    /// <summary>The size of a cell in the world.</summary>
    protected Vector3 WorldCell => new Vector3(grid.CellWidth, grid.CellHeight, 0) * Node.WorldScale;

    /// <summary>How many whole cells fit across the grid's panel; at least one.</summary>
    public static int ColumnsInView(CellGrid grid) =>
        Math.Max(Maths.Floor((grid.Node.GetAbove<Panel>()?.Width ?? 0) / grid.CellWidth), 1);

    public void CenterOn(Node? child, Vector3 referencePoint)
    {
        centeredObject = View is null ? null : child.IfAlive();
        if (centeredObject is not null)
            View!.Bring(centeredObject.Position, referencePoint, springStrength, onFinished);
    }

    public void OnDragFinished()
    {
        if (Enabled)
            Settle();
    }

    /// <summary>The scroll view above, whose drags are listened to from the moment it is found.</summary>
    protected ScrollView? View
    {
        get
        {
            if (mScrollView is null && (mScrollView = Node.GetAbove<ScrollView>()) is { } found)
            {
                found.DragFinished.Add(OnDragFinished);
                found.Bar?.DragFinished.Add(OnDragFinished);
            }
            return mScrollView;
        }
    }

    protected abstract void Settle();

    /// <summary>Without a scroll view above, warns and disables the component.</summary>
    protected ScrollView? RequireView()
    {
        if (View is null)
        {
            Log.Warning($"{GetType().Name} requires {nameof(ScrollView)} on a parent object in order to work");
            Enabled = false;
        }
        return View;
    }
}
