namespace Darodo.Spare;

/// <summary>Scales a node that was drawn for a 4:3 screen to the real width, at start.</summary>
public sealed class ScaleInitializer : Component
{
    const float DesignWidth = 2048;

    public Node ObjToScale = null!;

    protected override void OnStart() =>
        ObjToScale.LocalScale = new(new Vector2(WidgetRoot.VirtualWidth / DesignWidth), 1);
}
