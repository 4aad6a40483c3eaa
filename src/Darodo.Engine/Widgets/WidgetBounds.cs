namespace Darodo.Engine;

/// <summary>Measures groups of widgets.</summary>
public static class WidgetBounds
{
    /// <summary>The rectangle round the active widgets on and below a node, in another node's space; none without widgets.</summary>
    public static Edges? Of(Node node, Node space)
    {
        var widget = node.Get<Widget>();
        Edges? own = widget is { Enabled: true } ? widget.AreaIn(space) : null;
        return widget is Panel { Clips: true } ? own : Union(own, OfChildren(node, space));
    }

    public static Edges? OfChildren(Node node, Node space)
    {
        Edges? bounds = null;
        for (int i = 0; i < node.Children.Count; i++)
            if (node.Children[i].Active)
                bounds = Union(bounds, Of(node.Children[i], space));
        return bounds;
    }

    /// <summary>The world box round the active widgets on and below a node.</summary>
    public static Bounds InWorld(Node node)
    {
        var bounds = Bounds.Empty;
        foreach (var widget in node.GetAllBelow<Widget>())
            for (int corner = 0; corner < 4; corner++)
                bounds = bounds.Including(widget.WorldCorner(corner));
        return bounds;
    }

    /// <summary>The smallest rectangle in one node's space that holds a rectangle of another's.</summary>
    public static Edges Convert(Edges area, Node from, Node to) => area.Transformed(Relative(from, to));

    /// <summary>Goes through the nearest common parent: roots lie far out, where world coordinates are too coarse.</summary>
    internal static Matrix4x4 Relative(Node from, Node to)
    {
        var common = to;
        while (common is not null && !from.IsWithin(common))
            common = common.Parent;
        if (common == to)
            return UpTo(from, to);
        return Matrix4x4.Invert(UpTo(to, common), out var down)
            ? UpTo(from, common) * down
            : Matrix4x4.CreateScale(0);
    }

    static Matrix4x4 UpTo(Node? node, Node? ancestor)
    {
        var matrix = Matrix4x4.Identity;
        for (; node != ancestor; node = node.Parent)
            matrix *= node!.LocalMatrix;
        return matrix;
    }

    static Edges? Union(Edges? first, Edges? second) =>
        first is { } a && second is { } b ? a.Including(b.Min).Including(b.Max) : first ?? second;
}
