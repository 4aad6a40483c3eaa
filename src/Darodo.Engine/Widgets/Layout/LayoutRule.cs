namespace Darodo.Engine;

/// <summary>Places widgets. A rule acts only when what it depends on has changed, so tweens and code may move them in between.</summary>
public abstract class LayoutRule : Component
{
    /// <summary>Applies the rule now, and then those of the children if it changed anything.</summary>
    public void Apply()
    {
        if (Enabled && Node.Get<Widget>() is { } widget && Arrange(widget))
            ApplyToChildren(Node);
    }

    public static void ApplyTo(Node node)
    {
        for (int i = 0; i < node.Components.Count; i++)
            (node.Components[i] as LayoutRule)?.Apply();
    }

    public static void ApplyToChildren(Node node)
    {
        for (int i = 0; i < node.Children.Count; i++)
            ApplyTo(node.Children[i]);
    }

    /// <summary>Returns whether anything was placed.</summary>
    private protected abstract bool Arrange(Widget widget);

    /// <summary>The area of a target in the space of this node's parent. No target means the nearest widget above.</summary>
    private protected Edges? AreaOf(Node? target) =>
        Node.Parent is { } parent ? (target.IfAlive() ?? parent).GetAbove<Widget>()?.AreaIn(parent) : null;

    protected override void OnEnabled() => Apply();

    protected override void OnLateFrame() => Apply();
}
