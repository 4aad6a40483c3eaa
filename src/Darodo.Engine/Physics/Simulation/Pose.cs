/*
 * Converts points and poses between world space and a frame without scale, using the conjugate as
 * the inverse rotation, which holds only for unit quaternions.
 */
namespace Darodo.Engine;

/// <summary>A position and a rotation.</summary>
readonly record struct Pose(Vector3 Position, Quaternion Rotation)
{
    public static readonly Pose Origin = new(Vector3.Zero, Quaternion.Identity);

    public static Pose Of(Node node) => new(node.Position, node.Rotation);

    public Vector3 ToWorld(Vector3 point) => Position + Vector3.Transform(point, Rotation);

    public Vector3 ToLocal(Vector3 point) =>
        Vector3.Transform(point - Position, Quaternion.Conjugate(Rotation));

    /// <summary>
    /// The right factor applies first, so this rotation times the result gives back pose.Rotation.
    /// A pose relative to itself is Origin, up to rounding.
    /// </summary>
    public Pose ToLocal(Pose pose) =>
        new(ToLocal(pose.Position), Quaternion.Conjugate(Rotation) * pose.Rotation);

    /// <summary>Equal but for the rounding that a detour through world space brings.</summary>
    public bool IsNear(Pose other) =>
        Vector3.DistanceSquared(Position, other.Position) < 4e-6f
        && MathF.Min((Rotation - other.Rotation).LengthSquared(), (Rotation + other.Rotation).LengthSquared())
            < 1e-8f;
}
