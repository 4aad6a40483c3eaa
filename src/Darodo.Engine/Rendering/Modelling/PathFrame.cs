namespace Darodo.Engine;

/// <summary>A place on a path, with the directions that a cross-section is drawn in there.</summary>
public readonly record struct PathFrame(
    Vector3 Position,
    Vector3 Right,
    Vector3 Up,
    Vector3 Forward,
    float Distance = 0
)
{
    public Matrix4x4 Matrix =>
        Matrix4x4.Create(
            new Vector4(Right, 0),
            new Vector4(Up, 0),
            new Vector4(Forward, 0),
            new Vector4(Position, 1)
        );

    /// <summary>A frame as upright as <paramref name="forward"/> allows.</summary>
    public static PathFrame Facing(Vector3 position, Vector3 forward, Vector3? up = null)
    {
        var ahead = Shape.Unit(forward) is var unit && unit != default ? unit : Vector3.UnitZ;
        var right = Vector3.Cross(up ?? Vector3.UnitY, ahead);
        if (right.LengthSquared() < 1e-8f)
            right =
                MathF.Abs(ahead.X) < 0.9f ? Vector3.UnitX - ahead * ahead.X : Vector3.UnitZ - ahead * ahead.Z;
        right = Shape.Unit(right);
        return new(position, right, Vector3.Cross(ahead, right), ahead);
    }

    /// <summary>A frame at each point of a line, twisting as little as possible from one to the next.</summary>
    public static PathFrame[] Along(IReadOnlyList<Vector3> points, Vector3? up = null)
    {
        var frames = new PathFrame[points.Count];
        float distance = 0f;
        for (int i = 0; i < points.Count; i++)
        {
            var behind = points[i] - points[Math.Max(i - 1, 0)];
            var ahead = points[Math.Min(i + 1, points.Count - 1)] - points[i];
            distance += behind.Length();
            frames[i] = Facing(points[i], Shape.Unit(behind) + Shape.Unit(ahead), up) with
            {
                Distance = distance,
            };
            up = frames[i].Up;
        }
        return frames;
    }

    public Vector3 Point(Vector2 offset) => Position + Right * offset.X + Up * offset.Y;

    public PathFrame Shifted(float right, float up = 0) => this with { Position = Point(new(right, up)) };

    /// <summary>Banked about the direction of travel; positive degrees raise the right side.</summary>
    public PathFrame Rolled(float degrees)
    {
        var (sin, cos) = float.SinCosPi(degrees / 180);
        return this with { Right = Right * cos + Up * sin, Up = Up * cos - Right * sin };
    }
}
