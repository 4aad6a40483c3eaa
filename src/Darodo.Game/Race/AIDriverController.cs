/*
 * Holds the driving inputs, lane and behaviour flags of one car as plain values that callers read
 * and set directly. The queries do not depend on those values: distance is 0, direction is the
 * default vector and the speed is not exceeded.
 */
namespace Darodo.Game;

/// <summary>Drives a computer car, and follows the player's round the track.</summary>
public sealed class AIDriverController : Component
{
    public bool isPlayer;
    public float throttleInput;
    public float brakeInput;
    public float steerInput;
    public float handbrakeInput;

    public bool IsSpeedExceeding() => false; // TODO

    public bool wayVariability;
    public bool noBackwardDriving;
    public int LaneIndx { get; set; }

    public float CarDistance() => 0;

    public Vector3 RoadLocalDirection() => default;

    /// <summary>
    /// The position plays no part in the answer, which is the scene's first waypoint wherever the
    /// car is.
    /// </summary>
    public WaypointClass GetNearestWPOfMainRoad(Vector3 position) => SceneManager.Instance.FirstWaypoint;

    public WaypointClass Get_WP_FromNearestByDistance(
        float compareDist,
        out Vector3 position,
        out Quaternion rotation
    ) => throw new NotImplementedException();

    public void SetCurrentWaypoint(WaypointClass wp) { }

    public void SetMultiplayerMode(float averageTime, List<RoadPoint> pvpRoadPoints) { }

    public void SetEquidistantCar(int carIndx, float distance) { }

    public void ReleaseEquidistantCar() { }

    public void ResetInitLanes() { }

    /// <summary>
    /// Static, so one set of handlers serves all cars and outlives each of them until it is
    /// removed.
    /// </summary>
    public static Action<int>? ExternalDangerDetection;

    public void DetectForwardDangers(int laneIndx, float distance, float speed) { }
}
