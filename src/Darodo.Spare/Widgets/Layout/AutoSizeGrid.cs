namespace Darodo.Spare;

/// <summary>Sizes the cells of the grid on its node to a share of the screen's width.</summary>
public sealed class AutoSizeGrid : Component
{
    public float share = 0.2f;
    public int spaceBetween = 20;

    /// <summary>A clipping panel that is made as wide as the screen.</summary>
    public Panel? pPanel;

    bool bNeedFix;

    public void ForceResize()
    {
        bNeedFix = false;
        int screenWidth = Maths.Floor(WidgetRoot.VirtualWidth);
        int cellWidth = (int)(screenWidth * share);
        var grid = Node.Require<CellGrid>();
        grid.CellWidth = cellWidth;
        grid.Arrange();
        pPanel?.Width = screenWidth;
        foreach (var child in Node.Children)
            child.Get<Sprite>()?.Fix(Axis.Horizontal, cellWidth - spaceBetween);
    }

    protected override void OnStart() => bNeedFix = true;

    protected override void OnPhysicsStep()
    {
        if (bNeedFix)
            ForceResize();
    }
}
