namespace Darodo.Engine;

/// <summary>Touches and tilt. A desktop has neither, so they rest unless they are fed.</summary>
public static class Handheld
{
    public static IReadOnlyList<Touch> Touches => InputState.Current.touches;

    /// <summary>In g; (0, 0, -1) for a device lying on its back.</summary>
    public static Vector3 Acceleration => InputState.Current.acceleration;
}
