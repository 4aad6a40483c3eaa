namespace Darodo.Engine;

/// <summary>Puts its active children into equal cells, at start and whenever <see cref="Arrange"/> is called.</summary>
public sealed class CellGrid : Component
{
    public float CellWidth { get; set; } = 200;
    public float CellHeight { get; set; } = 200;

    /// <summary>Horizontal fills rows, vertical fills columns.</summary>
    public Axis Axis { get; set; }

    /// <summary>Cells in a row or column before the next begins; 0 for no limit.</summary>
    public int CellsPerLine { get; set; }

    /// <summary>Which cell centre lies at the node: by default the first one's.</summary>
    public Pivot Pivot { get; set; } = Pivot.TopLeft;

    /// <summary>The active children, in the order of their cells.</summary>
    public List<Node> Items() => [.. Node.Children.Where(child => child.Active)];

    /// <summary>Destroys every child. They leave the grid at once.</summary>
    public void Clear()
    {
        foreach (var child in Node.Children.ToArray())
        {
            child.Active = false;
            child.SetParent(null);
            child.Destroy();
        }
    }

    public void Arrange()
    {
        var items = Items();
        int perLine = Math.Max(CellsPerLine > 0 ? Math.Min(CellsPerLine, items.Count) : items.Count, 1);
        var last = CellCentre(perLine - 1, (items.Count - 1) / perLine);
        var origin = -last * new Vector2(Pivot.Share().X, 1 - Pivot.Share().Y);
        for (int i = 0; i < items.Count; i++)
            items[i].LocalPosition = new(
                origin + CellCentre(i % perLine, i / perLine),
                items[i].LocalPosition.Z
            );
    }

    protected override void OnStart() => Arrange();

    Vector2 CellCentre(int place, int line) =>
        (Axis == Axis.Horizontal ? new Vector2(place, -line) : new Vector2(line, -place))
        * new Vector2(CellWidth, CellHeight);
}
