namespace Darodo.Spare;

/// <summary>Scales an input blocker to the size that another node's widgets have in the world.</summary>
public sealed class BlockScreenResize : Component
{
    public Node sizeReferenceObj = null!;

    protected override void OnStart() => Node.LocalScale = WidgetBounds.InWorld(sizeReferenceObj).Size;
}
