namespace Darodo.Game;

/// <summary>A point of the ring along the middle of the road.</summary>
public sealed class WaypointClass : Component
{
    // TODO(carstate): the ring's set-up and searches
    public bool isLapBegining;
    public WaypointClass previous = null!;
    public WaypointClass next = null!;
    public bool beginWayVariation;
    public bool endWayVariation;
    public WaypointClass? alternativeWay;
    public bool multiLane = true;
    public float maxSpeed;
    public bool canUseNitro;
    public bool isCheckPoint;

    public void Initialize() { }

    public float GetCheckPointDistance() => 0;

    public static WaypointClass operator -(WaypointClass from, int steps) => from;
}
