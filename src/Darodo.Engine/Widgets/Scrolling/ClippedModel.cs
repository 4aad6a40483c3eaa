namespace Darodo.Engine;

/// <summary>Keeps a 3D model inside a clipping panel, which cannot cut meshes, by shrinking it as it nears the edge.</summary>
public sealed class ClippedModel : Component
{
    Vector3 fullScale;

    /// <summary>The model's radius at full size, in the panel's units.</summary>
    public float Radius { get; set; } = 50;

    protected override void OnStart() => fullScale = Node.LocalScale;

    protected override void OnLateFrame()
    {
        if (Node.GetAbove<Panel>() is not { Clips: true } panel)
            return;
        var centre = panel.Node.PointToLocal(Node.Position).AsVector2();
        Vector2 room = Vector2.Min(centre - panel.Area.Min, panel.Area.Max - centre);
        Node.LocalScale = fullScale * Maths.Clamp(MathF.Min(room.X, room.Y) / Radius, 1e-3f, 1);
    }
}
