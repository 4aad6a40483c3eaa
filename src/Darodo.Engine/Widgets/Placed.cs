/*
 * Walks the tree below a root and folds depth, opacity, clip and transform into one value per
 * component found, then sorts these. The state is handed down by value, so what one child adds
 * never reaches its siblings. Areas and matrices are in the root's space, which leaves out the
 * root's own transform.
 */
namespace Darodo.Engine;

/// <summary>A widget or hit box with all that it inherits from the tree above it. The order is from back to front.</summary>
readonly record struct Placed(
    Component? Item,
    Matrix4x4 ToRoot,
    int PanelDepth,
    int Depth,
    int Sequence,
    float Alpha,
    Edges? Clip
) : IComparable<Placed>
{
    public int CompareTo(Placed other) =>
        (PanelDepth, Depth, Sequence).CompareTo((other.PanelDepth, other.Depth, other.Sequence));

    /// <summary>Lists the enabled components of one type below a root.</summary>
    public static void Collect<T>(WidgetRoot root, List<Placed> found)
        where T : Component
    {
        found.Clear();
        Visit<T>(root.Node, new Placed(null, Matrix4x4.Identity, 0, 0, 0, 1, null), found);
        // The sort is not stable by itself; Sequence keeps equal depths in tree order, parents
        // behind their children.
        found.Sort();
    }

    static void Visit<T>(Node node, Placed state, List<Placed> found)
        where T : Component
    {
        // Widgets are folded in before anything is listed, so a hit box gets its node's depth and
        // clip even if it precedes the widget among the components.
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is Widget widget)
                state = state.Within(widget);
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is T { Enabled: true } item)
                found.Add(state with { Item = item, Sequence = found.Count });
        for (int i = 0; i < node.Children.Count; i++)
            if (node.Children[i] is { Active: true } child && child.Get<WidgetRoot>() is null)
                Visit<T>(child, state with { ToRoot = child.LocalMatrix * state.ToRoot }, found);
    }

    Placed Within(Widget widget)
    {
        var inner = this with { Alpha = Alpha * widget.Alpha };
        if (widget is not Panel panel)
            return inner with { Depth = Depth + widget.Depth };
        // Replaces the outer panel's depth instead of adding to it: a panel of 5 inside one of 10
        // sorts at 5, behind the outer one.
        if (panel.Depth != 0)
            inner = inner with { PanelDepth = panel.Depth, Depth = 0 };
        if (!panel.Clips)
            return inner;
        var area = panel.Area.Transformed(ToRoot);
        return inner with { Clip = Clip?.Intersection(area) ?? area };
    }
}
