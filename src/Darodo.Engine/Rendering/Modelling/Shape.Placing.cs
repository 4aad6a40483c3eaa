namespace Darodo.Engine;

public sealed partial class Shape
{
    public Shape Transformed(Matrix4x4 matrix)
    {
        var normals = Matrix4x4.Invert(matrix, out var inverse) ? Matrix4x4.Transpose(inverse) : matrix;
        var result = With(v =>
            v with
            {
                Position = Vector3.Transform(v.Position, matrix),
                Normal = Unit(Vector3.TransformNormal(v.Normal, normals)),
            }
        );
        if (matrix.GetDeterminant() < 0)
            result.Indices.Reverse();
        return result;
    }

    public Shape Moved(Vector3 offset) => With(v => v with { Position = v.Position + offset });

    public Shape Moved(float x, float y, float z) => Moved(new Vector3(x, y, z));

    public Shape Turned(Quaternion rotation) => Transformed(Matrix4x4.CreateFromQuaternion(rotation));

    /// <summary>Turns about the origin by degrees: roll (about z) first, then pitch (x), then yaw (y).</summary>
    public Shape Turned(float pitch = 0, float yaw = 0, float roll = 0) =>
        Transformed(
            Matrix4x4.CreateFromYawPitchRoll(
                float.DegreesToRadians(yaw),
                float.DegreesToRadians(pitch),
                float.DegreesToRadians(roll)
            )
        );

    public Shape Scaled(float factor) => Scaled(factor, factor, factor);

    public Shape Scaled(float x, float y, float z) => Transformed(Matrix4x4.CreateScale(x, y, z));

    /// <summary>Puts the origin at <paramref name="position"/> with +z along <paramref name="forward"/>.</summary>
    public Shape Placed(Vector3 position, Vector3 forward, Vector3? up = null) =>
        Placed(PathFrame.Facing(position, forward, up));

    public Shape Placed(PathFrame frame) => Transformed(frame.Matrix);

    /// <summary>Moved up or down so that its lowest point is at height 0.</summary>
    public Shape Grounded() => Moved(0, -Extent.Min.Y, 0);

    /// <summary>This shape together with its mirror image on the other side of x = 0.</summary>
    public Shape Mirrored() => Scaled(-1, 1, 1).Add(this);

    public Shape InsideOut()
    {
        var result = With(v => v with { Normal = -v.Normal });
        result.Indices.Reverse();
        return result;
    }

    public Shape TwoSided() => InsideOut().Add(this);

    /// <summary>A row of copies, the first in place.</summary>
    public Shape Repeated(int count, Vector3 step) =>
        new(Enumerable.Range(0, count).Select(i => Moved(step * i)));

    /// <summary>Copies spread evenly around an axis through the origin, by default the upright one.</summary>
    public Shape Around(int count, Vector3? axis = null) =>
        new(
            Enumerable
                .Range(0, count)
                .Select(i =>
                    Turned(Quaternion.CreateFromAxisAngle(axis ?? Vector3.UnitY, MathF.Tau * i / count))
                )
        );

    /// <summary>Moves every point freely, then works out the normals again.</summary>
    public Shape Warped(Func<Vector3, Vector3> move, float creaseDegrees = Shapes.UsualCrease) =>
        With(v => v with { Position = move(v.Position) }).Smoothed(creaseDegrees);

    /// <summary>Narrows or widens the top: x and z are scaled by 1 at the bottom and by the factors at the top.</summary>
    public Shape Tapered(float topX, float topZ)
    {
        var (min, max) = Extent;
        var top = new Vector3(topX, 1, topZ);
        return Warped(p => p * Vector3.Lerp(Vector3.One, top, (p.Y - min.Y) / MathF.Max(max.Y - min.Y, 1e-6f)));
    }

    /// <summary>Pushes points about by up to <paramref name="amount"/>, in lumps of about <paramref name="size"/>: rocks, foliage, wrecks.</summary>
    public Shape Roughened(float amount, float size, int seed = 0, float creaseDegrees = 20) =>
        Warped(p => p + Noise.Offset(p / size, seed) * amount, creaseDegrees);
}
