namespace Darodo.Racing;

/// <summary>A rough "could the player see this?", by which effects are spared. Damage and sound never depend on it.</summary>
public static class CameraSight
{
    public const float Reach = 200;

    /// <summary>Within reach of the main camera, and in front of it.</summary>
    public static bool IsInCameraView(Vector3 point, float reach = Reach) =>
        Camera.Main?.Node is { } eye
        && Vector3.Distance(eye.Position, point) < reach
        && Vector3.Dot(eye.Forward, point - eye.Position) > 0;

    /// <summary>Makes an upright copy of an effect, if it would be seen.</summary>
    public static Node? Show(Template? effect, Vector3 point) =>
        IsInCameraView(point) ? effect?.Instantiate(point, Quaternion.Identity) : null;
}
