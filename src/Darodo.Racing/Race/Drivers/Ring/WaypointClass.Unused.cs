namespace Darodo.Racing;

public sealed partial class WaypointClass
{
    public static WaypointClass operator +(int steps, WaypointClass waypoint) => waypoint + steps;

    public static WaypointClass operator -(int steps, WaypointClass waypoint) => waypoint - steps;

    /// <summary>Along the chord that this waypoint is measured on.</summary>
    public Vector3 GetRoadDirection() => roadDirection;
}
