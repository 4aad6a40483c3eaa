namespace Darodo.Engine;

/// <summary>Turns normals as a matrix turns surfaces: its cofactors, which are right under uneven scale and need no inverse.</summary>
readonly struct NormalMatrix
{
    // Nine floats in a row, as OpenGL takes a mat3.
    readonly Vector3 x,
        y,
        z;

    public NormalMatrix(in Matrix4x4 matrix)
    {
        var (right, up, forward) = (matrix.X.AsVector3(), matrix.Y.AsVector3(), matrix.Z.AsVector3());
        Mirrors = Vector3.Dot(Vector3.Cross(right, up), forward) < 0;
        float sign = Mirrors ? -1 : 1;
        (x, y, z) = (
            Vector3.Cross(up, forward) * sign,
            Vector3.Cross(forward, right) * sign,
            Vector3.Cross(right, up) * sign
        );
    }

    public bool Mirrors { get; }

    public Vector3 Apply(Vector3 normal)
    {
        var turned = x * normal.X + y * normal.Y + z * normal.Z;
        return turned == default ? normal : Vector3.Normalize(turned);
    }
}
