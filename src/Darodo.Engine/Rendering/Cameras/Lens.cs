namespace Darodo.Engine;

/// <summary>The shape of the space that a camera sees or a projector lights.</summary>
readonly record struct Lens(bool Orthographic, float FieldOfView, float HalfHeight, float Near, float Far)
{
    public Vector2 HalfSizeAt(float distance, float aspect)
    {
        float slope = MathF.Tan(Maths.Clamp(FieldOfView, 0.01f, 179) * Maths.DegreesToRadians / 2);
        return new Vector2(aspect, 1) * (Orthographic ? HalfHeight : slope * distance);
    }

    /// <summary>Left-handed, with depth in -1..1 as OpenGL wants it.</summary>
    public Matrix4x4 Projection(float aspect)
    {
        var half = HalfSizeAt(1, aspect);
        float depth = Far - Near;
        var matrix = Matrix4x4.CreateScale(1 / half.X, 1 / half.Y, 1);
        (matrix.M33, matrix.M43, matrix.M34, matrix.M44) = Orthographic
            ? (2 / depth, -(Far + Near) / depth, 0, 1)
            : ((Far + Near) / depth, -2 * Far * Near / depth, 1, 0);
        return matrix;
    }
}
