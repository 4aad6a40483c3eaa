namespace Darodo.Engine;

/// <summary>Vector operations that never give NaN.</summary>
public static class Vectors
{
    const float Tiny = 1e-5f;

    /// <summary>The vector at length 1, or zero when it is too short to have a direction.</summary>
    public static Vector3 Unit(this Vector3 vector) =>
        vector.Length() is > Tiny and var length ? vector / length : default;

    public static Vector2 Unit(this Vector2 vector) =>
        vector.Length() is > Tiny and var length ? vector / length : default;

    /// <summary>The vector without its height.</summary>
    public static Vector3 Flat(this Vector3 vector) => vector with { Y = 0 };

    public static Vector3 Limited(this Vector3 vector, float maxLength) =>
        vector.LengthSquared() > maxLength * maxLength ? vector.Unit() * maxLength : vector;

    /// <summary>The part of the vector that lies along the axis.</summary>
    public static Vector3 Along(this Vector3 vector, Vector3 axis) =>
        axis.Unit() * Vector3.Dot(vector, axis.Unit());

    /// <summary>The part of the vector that lies in the plane with this normal.</summary>
    public static Vector3 Across(this Vector3 vector, Vector3 normal) => vector - vector.Along(normal);

    public static bool IsFinite(this Vector3 vector) => float.IsFinite(vector.X + vector.Y + vector.Z);

    /// <summary>Degrees, 0..180; 0 when either vector is zero.</summary>
    public static float Angle(Vector3 a, Vector3 b) =>
        // Adding zero turns a negative zero, for which Atan2 gives 180, into a plain one.
        MathF.Atan2(Vector3.Cross(a, b).Length(), Vector3.Dot(a, b) + 0f) * Maths.RadiansToDegrees;

    /// <summary>Degrees, positive when the turn from a to b is clockwise seen from the tip of the axis.</summary>
    public static float AngleAbout(Vector3 a, Vector3 b, Vector3 axis) =>
        Angle(a, b) * Maths.Sign(Vector3.Dot(axis, Vector3.Cross(a, b)));
}
