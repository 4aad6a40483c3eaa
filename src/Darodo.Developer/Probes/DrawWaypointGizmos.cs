namespace Darodo.Developer;

/// <summary>Shows a waypoint as a box.</summary>
public sealed class DrawWaypointGizmos : Component, IDrawsGuides
{
    public Vector3 _size = new(0.75f);

    public void DrawGuides() =>
        Guides.Box(Matrix4x4.CreateScale(_size) * Matrix4x4.CreateTranslation(Node.Position), Color.White);
}
