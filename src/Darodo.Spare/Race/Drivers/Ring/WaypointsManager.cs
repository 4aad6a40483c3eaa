namespace Darodo.Spare;

/// <summary>Marks the node that holds a track's waypoints.</summary>
public sealed class WaypointsManager : Component;
