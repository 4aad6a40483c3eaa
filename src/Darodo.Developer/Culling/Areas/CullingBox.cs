namespace Darodo.Developer;

/// <summary>An area with rules for a camera inside it: the unit cube at its node's pose and scale.</summary>
public abstract class CullingBox : Component, IDrawsGuides
{
    public Color gizmoColor = Color.Green;

    public void DrawGuides() => Guides.Box(Node.WorldMatrix, gizmoColor);

    public bool Contains(Vector3 point) =>
        Bounds.Around(Vector3.Zero, Vector3.One).Contains(Node.PointToLocal(point));
}
