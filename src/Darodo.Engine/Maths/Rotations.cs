namespace Darodo.Engine;

/// <summary>Makes and reads rotations, in degrees. In <c>a * b</c>, b is applied first.</summary>
public static class Rotations
{
    /// <summary>Rolls about z, then pitches about x (positive looks down), then yaws about y (positive turns right).</summary>
    public static Quaternion FromEuler(float pitch, float yaw, float roll)
    {
        // The framework's own is several times slower: its precompiled vector sines are made for the oldest processors.
        const float ToHalfRadians = Maths.DegreesToRadians / 2;
        var (sp, cp) = MathF.SinCos(pitch * ToHalfRadians);
        var (sy, cy) = MathF.SinCos(yaw * ToHalfRadians);
        var (sr, cr) = MathF.SinCos(roll * ToHalfRadians);
        return new(
            cy * sp * cr + sy * cp * sr,
            sy * cp * cr - cy * sp * sr,
            cy * cp * sr - sy * sp * cr,
            cy * cp * cr + sy * sp * sr
        );
    }

    public static Quaternion FromEuler(Vector3 degrees) => FromEuler(degrees.X, degrees.Y, degrees.Z);

    /// <summary>Pitch, yaw and roll, each in 0..360.</summary>
    public static Vector3 ToEuler(this Quaternion rotation)
    {
        var axes = Matrix4x4.CreateFromQuaternion(rotation);
        float level = MathF.Sqrt(axes.M31 * axes.M31 + axes.M33 * axes.M33);
        bool vertical = level < 1e-4f; // yaw and roll are then one and the same turn
        return new(
            Degrees(-axes.M32, level),
            vertical ? Degrees(-axes.M13, axes.M11) : Degrees(axes.M31, axes.M33),
            vertical ? 0 : Degrees(axes.M12, axes.M22)
        );

        static float Degrees(float y, float x)
        {
            float angle = MathF.Atan2(y, x) * Maths.RadiansToDegrees;
            return angle < -1e-4f ? angle + 360 : MathF.Max(angle, 0);
        }
    }

    public static Quaternion About(Vector3 axis, float degrees) =>
        axis.Unit() == default
            ? Quaternion.Identity
            : Quaternion.CreateFromAxisAngle(axis.Unit(), degrees * Maths.DegreesToRadians);

    public static Quaternion Facing(Vector3 forward) => Facing(forward, Direction.Up);

    /// <summary>No rotation for a zero direction.</summary>
    public static Quaternion Facing(Vector3 forward, Vector3 up)
    {
        var z = forward.Unit();
        if (z == default)
            return Quaternion.Identity;
        var x = Vector3.Cross(up, z).Unit();
        if (x == default)
            return Between(Direction.Forward, z);
        var y = Vector3.Cross(z, x);
        return Quaternion.Normalize(
            Quaternion.CreateFromRotationMatrix(
                new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)
            )
        );
    }

    /// <summary>The shortest rotation that takes one direction to the other.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        var axis = Vector3.Cross(from.Unit(), to.Unit());
        if (axis.Unit() == default) // parallel or opposite: any axis at right angles serves
            axis = Vector3.Cross(from.Unit(), MathF.Abs(from.Unit().X) < 0.9f ? Direction.Right : Direction.Up);
        return About(axis, Vectors.Angle(from, to));
    }

    public static Vector3 Apply(this Quaternion rotation, Vector3 vector) =>
        Vector3.Transform(vector, rotation);

    public static Quaternion Inverted(this Quaternion rotation) => Quaternion.Conjugate(rotation);

    public static float Angle(Quaternion a, Quaternion b)
    {
        var turn = a.Inverted() * b;
        return 2
            * MathF.Atan2(new Vector3(turn.X, turn.Y, turn.Z).Length(), MathF.Abs(turn.W))
            * Maths.RadiansToDegrees;
    }

    public static Quaternion Lerp(Quaternion from, Quaternion to, float factor) =>
        Quaternion.Lerp(from, to, Maths.Saturate(factor));

    public static Quaternion Slerp(Quaternion from, Quaternion to, float factor) =>
        Quaternion.Normalize(Quaternion.Slerp(from, to, Maths.Saturate(factor)));
}
