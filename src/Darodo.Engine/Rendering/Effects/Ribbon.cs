/*
 * Subclasses list points through Trace, and the ribbon turns them into a camera-facing strip of
 * quads. BoundsAt and Submit each refill the shared path first, so neither relies on the other
 * having run. Submit then measures the path and writes one pair of vertices per point into the
 * scratch mesh.
 */
namespace Darodo.Engine;

/// <summary>A strip through some points that turns its face to the camera. The texture's u runs along it.</summary>
public abstract class Ribbon : Renderer
{
    readonly ScratchMesh mesh = new();
    readonly List<Vector3> path = [];

    private protected Ribbon() => SharedMaterial = EffectMaterials.Beam;

    /// <summary>In metres, whatever the node's scale.</summary>
    public float StartWidth { get; set; } = 0.2f;
    public float EndWidth { get; set; } = 0.2f;
    public Color StartColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White;

    /// <summary>Lists the points in world space, from the start to the end.</summary>
    private protected abstract void Trace(List<Vector3> points, in Matrix4x4 localToWorld);

    internal sealed override Bounds BoundsAt(in Matrix4x4 localToWorld)
    {
        Retrace(localToWorld);
        var box = Bounds.Empty;
        foreach (var point in path)
            box = box.Including(point);
        return path.Count < 2 ? Bounds.Empty : box.Grown(MathF.Max(StartWidth, EndWidth));
    }

    internal sealed override void Submit(DrawList list, in Matrix4x4 localToWorld, float distance)
    {
        Retrace(localToWorld);
        float length = 0,
            travelled = 0;
        for (int i = 1; i < path.Count; i++)
            length += Vector3.Distance(path[i - 1], path[i]);
        // Also catches paths of fewer than two points, and keeps the division by length below from
        // being by zero.
        if (length <= 0)
            return;

        mesh.Begin(path.Count);
        for (int i = 0; i < path.Count; i++)
        {
            var (before, after) = (path[Math.Max(i - 1, 0)], path[Math.Min(i + 1, path.Count - 1)]);
            // Adds zero at the first point, where before is the point itself. Points at 0, 1 and 4
            // metres give along 0, 0.25 and 1.
            travelled += Vector3.Distance(before, path[i]);
            float along = travelled / length;
            float width = Maths.Lerp(StartWidth, EndWidth, along);
            var color = Color.Lerp(StartColor, EndColor, along);
            // Square to both the line of sight and the local direction, so the strip shows its
            // full width to the eye.
            var side = Vector3.Cross(path[i] - list.View.Position, after - before).Unit();
            mesh.Rung(path[i], side * (width / 2), color, along);
            if (i > 0)
                mesh.JoinLastRungs();
        }
        mesh.Submit(list, SharedMaterial!, distance);
    }

    void Retrace(in Matrix4x4 localToWorld)
    {
        path.Clear();
        Trace(path, localToWorld);
    }
}
