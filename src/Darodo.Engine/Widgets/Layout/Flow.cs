namespace Darodo.Engine;

/// <summary>Lines up the active children in a row or a column. Children with an <see cref="Anchor"/> or a <see cref="Pin"/> are left out.</summary>
public sealed class Flow : LayoutRule
{
    static readonly FlowItem Plain = new();

    readonly List<(Widget Widget, FlowItem Item)> members = [];
    int? applied;

    public Axis Axis { get; set; }
    public float Gap { get; set; }
    public Edges Padding { get; set; }

    /// <summary>Where the line sits when there is room to spare, and how the children align across it.</summary>
    public Pivot Alignment { get; set; } = Pivot.Centre;

    int Along => (int)Axis;
    int Across => 1 - Along;

    private protected override bool Arrange(Widget widget)
    {
        CollectMembers();
        if (applied == Fingerprint(widget))
            return false;
        Hug(widget);
        if (!widget.HugsWidth)
            LimitLabels(widget.Area.Inset(Padding).Size.X);
        ResizeMembers(widget.Area.Inset(Padding).Size);
        Hug(widget); // text that was given a width may have wrapped
        PlaceMembers(widget.Area.Inset(Padding));
        applied = Fingerprint(widget);
        return true;
    }

    void CollectMembers()
    {
        members.Clear();
        for (int i = 0; i < Node.Children.Count; i++)
        {
            var child = Node.Children[i];
            if (
                !child.Active
                || child.Get<Widget>() is not { } widget
                || child.Get<Pin>() is not null
                || child.Get<Anchor>() is not null
            )
                continue;
            LayoutRule.ApplyTo(child);
            members.Add((widget, child.Get<FlowItem>() ?? Plain));
        }
    }

    int Fingerprint(Widget widget)
    {
        int hash = HashCode.Combine(widget.Area, widget.HugsWidth, widget.HugsHeight, Gap, Padding, Alignment);
        foreach (var (member, item) in members)
            hash = HashCode.Combine(hash, member.Serial, member.Area, item.Scale);
        return hash;
    }

    /// <summary>The room the children need. Those that are sized by the flow have no say in that direction.</summary>
    Vector2 ContentSize(bool countGrowing)
    {
        Vector2 content = default;
        content[Along] = Gap * Math.Max(members.Count - 1, 0);
        foreach (var (member, item) in members)
        {
            var size = member.Size * item.Scale;
            if (countGrowing || !item.Grows)
                content[Along] += size[Along];
            if (!item.Stretches)
                content[Across] = MathF.Max(content[Across], size[Across]);
        }
        return content;
    }

    void Hug(Widget widget)
    {
        var size = ContentSize(countGrowing: true) + Padding.Total;
        if (widget.HugsWidth)
            widget.Width = Maths.Ceiling(size.X);
        if (widget.HugsHeight)
            widget.Height = Maths.Ceiling(size.Y);
    }

    /// <summary>Keeps the labels of a column, or the only label of a row, from growing out of it.</summary>
    void LimitLabels(float width)
    {
        float taken = Gap * (members.Count - 1);
        int labels = 0;
        foreach (var (member, item) in members)
        {
            if (member is Label { HugsWidth: true })
                labels++;
            else if (!item.Grows)
                taken += member.Width * item.Scale;
        }
        foreach (var (member, _) in members)
            if (member is Label label)
                label.Room =
                    Axis == Axis.Vertical ? width
                    : labels == 1 ? width - taken
                    : float.PositiveInfinity;
    }

    void ResizeMembers(Vector2 room)
    {
        int growing = 0;
        foreach (var (member, item) in members)
        {
            growing += item.Grows ? 1 : 0;
            if (item.Stretches)
                Resize(member, (Axis)Across, room[Across] / item.Scale);
        }
        float spare = room[Along] - ContentSize(countGrowing: false)[Along];
        foreach (var (member, item) in members)
            if (item.Grows)
                Resize(member, Axis, MathF.Floor(spare / growing / item.Scale));
    }

    static void Resize(Widget member, Axis axis, float length)
    {
        member.Fix(axis, length);
        ApplyTo(member.Node);
        ApplyToChildren(member.Node);
    }

    void PlaceMembers(Edges room)
    {
        // A row runs rightwards from its left end, a column downwards from its top.
        var (start, direction) = Axis == Axis.Horizontal ? (0, 1) : (1, -1);
        var share = Alignment.Share();
        var cursor = room.At(share);
        cursor[Along] += (start - share[Along]) * ContentSize(countGrowing: true)[Along];
        share[Along] = start;
        foreach (var (member, item) in members)
        {
            member.Node.LocalPosition = new(
                cursor - member.Area.At(share) * item.Scale,
                member.Node.LocalPosition.Z
            );
            cursor[Along] += direction * (member.Size[Along] * item.Scale + Gap);
        }
    }
}
