namespace Darodo.Content;

/// <summary>A direction from which figures are drawn onto a body, with the axes of the drawing.</summary>
readonly record struct Aspect(Vector3 Outward, Vector3 Across, Vector3 Upward)
{
    /// <summary>Drawn in x and y.</summary>
    public static readonly Aspect Front = new(Direction.Forward, Direction.Right, Direction.Up);

    /// <summary>Drawn in x and y.</summary>
    public static readonly Aspect Rear = new(Direction.Back, Direction.Right, Direction.Up);

    /// <summary>Drawn in z and y.</summary>
    public static readonly Aspect Side = new(Direction.Right, Direction.Forward, Direction.Up);

    /// <summary>Drawn in x and z.</summary>
    public static readonly Aspect Top = new(Direction.Up, Direction.Right, Direction.Forward);

    public Vector2 Flatten(ShapeVertex vertex) =>
        new(Vector3.Dot(vertex.Position, Across), Vector3.Dot(vertex.Position, Upward));

    public Vector3 Raise(Vector2 point, float height = 0) =>
        Across * point.X + Upward * point.Y + Outward * height;
}
