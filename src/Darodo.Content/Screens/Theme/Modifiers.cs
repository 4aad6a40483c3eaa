namespace Darodo.Content;

/// <summary>Adjusts a piece of the <see cref="Theme"/> and gives it back, so that calls chain.</summary>
public static class Modifiers
{
    /// <summary>Hands over the first component of the field's type on or below the node: <c>Value().Into(out bar.l_cash)</c>.</summary>
    public static Node Into<T>(this Node node, out T field)
        where T : Entity?
    {
        field = (T)(typeof(T) == typeof(Node) ? node : (Entity)FirstOf(node, typeof(T)));
        return node;
    }

    /// <summary>The same, from the child at a path.</summary>
    public static Node Into<T>(this Node node, string path, out T field)
        where T : Entity?
    {
        (node.Child(path) ?? throw new InvalidOperationException($"{node.Path} has no child {path}.")).Into(
            out field
        );
        return node;
    }

    /// <summary>Changes the first component of a type on or below the node.</summary>
    public static Node Set<T>(this Node node, Action<T> change)
        where T : Component
    {
        change((T)FirstOf(node, typeof(T)));
        return node.Settled();
    }

    public static Node Named(this Node node, string name)
    {
        node.Name = name;
        return node;
    }

    public static Node Hidden(this Node node, bool hidden = true)
    {
        node.Active = !hidden;
        return node;
    }

    /// <summary>A set size. A label shrinks its text to fit it.</summary>
    public static Node Size(this Node node, int width, int height) => node.Wide(width).Tall(height);

    public static Node Wide(this Node node, int width) =>
        node.Set<Widget>(widget => widget.Fix(Axis.Horizontal, width));

    public static Node Tall(this Node node, int height) =>
        node.Set<Widget>(widget => widget.Fix(Axis.Vertical, height));

    /// <summary>In a row or column of a set size: shares the room that is left along it.</summary>
    public static Node Grow(this Node node) => node.InFlow(item => item.Grows = true);

    /// <summary>In a row or column: takes its full size across.</summary>
    public static Node Stretch(this Node node) => node.InFlow(item => item.Stretches = true);

    /// <summary>Pins this side or corner to the same one of the parent, plus an offset. Rows and columns then leave it out.</summary>
    public static Node At(this Node node, Pivot side, float x = 0, float y = 0) =>
        node.With(new Pin { Side = side, Offset = new(x, y) }).Settled();

    /// <summary>Covers the parent, but for a margin.</summary>
    public static Node Cover(this Node node, Edges margin = default) =>
        node.With(Anchor.Covering(margin)).Settled();

    /// <summary>A plain local position, for a piece in a group or box that code or a tween will move.</summary>
    public static Node Offset(this Node node, float x, float y)
    {
        node.LocalPosition = new(x, y, 0);
        return node;
    }

    public static Node Scaled(this Node node, float scale)
    {
        node.LocalScale = new(scale);
        return node.InFlow(item => item.Scale = scale);
    }

    /// <summary>Anticlockwise.</summary>
    public static Node Turned(this Node node, float degrees)
    {
        node.LocalEuler = new(0, 0, degrees);
        return node;
    }

    public static Node Gap(this Node node, float gap) => node.Set<Flow>(flow => flow.Gap = gap);

    public static Node Padded(this Node node, float all) => node.Padded(new Edges(all));

    public static Node Padded(this Node node, Edges padding) => node.Set<Flow>(flow => flow.Padding = padding);

    /// <summary>Aligns the content of a row or column, or the text of a label (whose pivot it also becomes).</summary>
    public static Node Aligned(this Node node, Pivot side) =>
        node.Get<Label>() is null ? node.Set<Flow>(flow => flow.Alignment = side) : node.Pivoted(side);

    public static Node Pivoted(this Node node, Pivot pivot) => node.Set<Widget>(widget => widget.Pivot = pivot);

    public static Node Tinted(this Node node, Color color)
    {
        if (node.Get<Button>() is { TintTarget: not null } button)
            button.NormalColor = button.HoverColor = button.PressedColor = color;
        return node.Set<Widget>(widget => widget.Color = color);
    }

    /// <summary>Tints from one colour at the top to another at the bottom.</summary>
    public static Node Tinted(this Node node, Color top, Color bottom) =>
        node.Set<Widget>(widget => widget.SetGradient(top, bottom));

    public static Node Faded(this Node node, float alpha) => node.Set<Widget>(widget => widget.Alpha = alpha);

    public static Node Filled(this Node node, SpriteMode mode, float amount = 1) =>
        node.Set<Sprite>(sprite =>
        {
            sprite.Mode = mode;
            sprite.FillAmount = amount;
        });

    public static Node FontSize(this Node node, int size) => node.Set<Label>(label => label.FontSize = size);

    public static Node Outlined(this Node node, float width = 4) =>
        node.Set<Label>(label => label.Outline = width);

    /// <summary>The label follows its text up to this width, and then shrinks it.</summary>
    public static Node Limited(this Node node, int width) => node.Set<Label>(label => label.MaxWidth = width);

    /// <summary>The label follows its text up to this width, and then begins a new line.</summary>
    public static Node Wrapped(this Node node, int width) =>
        node.Limited(width).Set<Label>(label => label.Wraps = true);

    /// <summary>For what players have typed, such as their names: brackets in it are only brackets.</summary>
    public static Node Verbatim(this Node node) => node.Set<Label>(label => label.ReadsMarkup = false);

    /// <summary>Puts the node and all below it on a panel of its own, in front of every panel of lower depth.</summary>
    public static Node OnLayer(this Node node, int depth)
    {
        var size = node.Get<Widget>()?.Size ?? default;
        (node.Get<Panel>() ?? node.Add(new Panel { Size = size })).Depth = depth;
        return node;
    }

    /// <summary>Keeps the pointer from what lies behind.</summary>
    public static Node Blocking(this Node node)
    {
        node.GetOrAdd<HitBox>();
        return node;
    }

    /// <summary>Has keys click the button too, whenever the pointer could.</summary>
    public static Node PressedBy(this Node node, ButtonKeys keys) =>
        node.Set<Button>(button => button.Keys = keys);

    /// <summary>Leaves a popup's main button to the pointer, for what no stray key may do.</summary>
    public static Node ConfirmedByPointer(this Node popup)
    {
        foreach (var button in popup.GetAllBelow<Button>(includeInactive: true))
            button.Keys &= ~ButtonKeys.Accept;
        return popup;
    }

    /// <summary>Clockwise, for ever.</summary>
    public static Node Spinning(this Node node, float secondsPerTurn) =>
        node.With(
            new RotationTween
            {
                To = new(0, 0, -360),
                Duration = secondsPerTurn,
                Style = TweenStyle.Loop,
            }
        );

    public static Node Pulsing(this Node node) =>
        node.With(
            new ScaleTween
            {
                From = node.LocalScale,
                To = node.LocalScale * 1.06f,
                Duration = 0.55f,
                Style = TweenStyle.PingPong,
                Curve = Curve.EaseInOut,
            }
        );

    public static Node Blinking(this Node node) =>
        node.With(
            new AlphaTween
            {
                From = 1,
                To = 0.3f,
                Duration = 0.6f,
                Style = TweenStyle.PingPong,
                Curve = Curve.EaseInOut,
            }
        );

    /// <summary>Fades in each time it becomes active.</summary>
    public static Node FadesIn(this Node node, float seconds = 0.25f, float delay = 0) =>
        node.With(new TweenRestarter(node.Add(new AlphaTween { Duration = seconds, Delay = delay })));

    /// <summary>Springs open each time it becomes active.</summary>
    public static Node PopsIn(this Node node) =>
        node.With(
            new TweensResetter
            {
                ts_tweener = node.Add(
                    new ScaleTween
                    {
                        From = node.LocalScale * 0.9f,
                        To = node.LocalScale,
                        Duration = 0.16f,
                        Curve = Curve.EaseOut,
                    }
                ),
                ta_tweener = node.Add(new AlphaTween { Duration = 0.12f }),
            }
        );

    /// <summary>Lays the node out now, so that its size and its children's places can be read before the first frame.</summary>
    public static Node Settled(this Node node)
    {
        LayoutRule.ApplyTo(node);
        LayoutRule.ApplyToChildren(node);
        return node;
    }

    static Node InFlow(this Node node, Action<FlowItem> change)
    {
        change(node.GetOrAdd<FlowItem>());
        return node;
    }

    static Component FirstOf(Node node, Type type) =>
        node.Components.FirstOrDefault(type.IsInstanceOfType)
        ?? node.GetAllBelow<Component>(includeInactive: true).Find(type.IsInstanceOfType)
        ?? throw new InvalidOperationException($"{node.Path} has no {type.Name}.");
}
