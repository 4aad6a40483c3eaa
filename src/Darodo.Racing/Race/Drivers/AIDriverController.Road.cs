namespace Darodo.Racing;

// Where the car is on the ring, and places on the road relative to it.
public sealed partial class AIDriverController
{
    /// <summary>The first waypoint that the car has not passed.</summary>
    public WaypointClass currentWayPoint { get; private set; } = null!;

    static WaypointClass? firstWaypoint => SceneManager.Instance?.FirstWaypoint;

    /// <summary>As long as the car's distance from the road's line; points up when the car is to the right of it.</summary>
    public Vector3 CarDeviationVector() =>
        Vector3.Cross(currentWayPoint.Position - Node.Position, RoadLocalDirection());

    public float CarDeviation() => CarDeviationVector().Length();

    public Vector3 RoadLocalDirection() => currentWayPoint.GetWayPointDirection();

    public Vector3 GetCarToRoadProjection() =>
        currentWayPoint.Position + (Node.Position - currentWayPoint.Position).Along(RoadLocalDirection());

    /// <summary>Metres into the lap.</summary>
    public float CarDistance() => currentWayPoint.DistanceOf(Node.Position);

    public float MinLocalRoadHeight() =>
        MathF.Min(currentWayPoint.Position.Y, (currentWayPoint - 1).Position.Y);

    public bool IsShortCut() => currentWayPoint.isShortCut;

    public Node GetCurrentWPTransform() => currentWayPoint.Node;

    public bool CompareWPTo(WaypointClass? wp) => wp == currentWayPoint;

    public void SetCurrentWaypoint(WaypointClass wp) => currentWayPoint = wp;

    /// <summary>Without a ring there is nothing to follow, and the driver leaves the car.</summary>
    public void SetCurrentWaypointByPos(Vector3 pos)
    {
        if (firstWaypoint != null)
        {
            currentWayPoint = GetNearestWPOfMainRoad(pos);
            return;
        }
        TqDebug.LogError("firstWaypoint = null");
        DestroyNow();
    }

    public void RefreshCurrentWP() => currentWayPoint = GetNearestWPOfAll();

    public WaypointClass GetNearestWPOfMainRoad(Vector3 position)
    {
        var first = firstWaypoint!;
        var nearest = first;
        for (var waypoint = first + 1; waypoint != first; waypoint += 1)
            nearest = Nearer(nearest, waypoint, position);
        return nearest;
    }

    /// <summary>The nearest waypoint ahead, searching only the neighbouring checkpoint segments and their branches.</summary>
    public WaypointClass GetNearestWPOfAll()
    {
        var waypoint = (currentWayPoint.GetCheckPoint(isLower: true) - 1).GetCheckPoint(isLower: true);
        var stop = (currentWayPoint.GetCheckPoint(isLower: false) + 1).GetCheckPoint(isLower: false);
        var nearest = waypoint;
        do
        {
            waypoint += 1;
            nearest = Nearer(nearest, waypoint, Node.Position);
            if (waypoint.beginWayVariation || waypoint.endWayVariation)
                nearest = NearerOnBranch(nearest, waypoint);
        } while (waypoint != stop);

        // Measured on the candidate's own chord: distances on either side of the lap line do not compare.
        return nearest.DistanceOf(Node.Position) > nearest.GetWayPointDistance() ? nearest + 1 : nearest;
    }

    /// <summary>The point on the road's line at a distance ahead of the car, or behind it when negative.</summary>
    public WaypointClass Get_WP_FromNearestByDistance(
        float compareDist,
        out Vector3 position,
        out Quaternion rotation
    )
    {
        int step = compareDist >= 0 ? 1 : -1;
        var reached = currentWayPoint;
        var waypoint = step > 0 ? reached : reached - 1;
        var origin = GetCarToRoadProjection();
        float rest = MathF.Abs(compareDist);
        while (Vector3.Distance(origin, waypoint.Position) is var stretch && rest >= stretch)
        {
            rest -= stretch;
            origin = waypoint.Position;
            reached = waypoint += step;
        }
        var direction = (waypoint.Position - origin).Unit();
        position = origin + rest * direction;
        rotation = Rotations.Facing(step * direction);
        return reached;
    }

    /// <summary>The point of the main road at a distance past the car's place in the lap.</summary>
    public WaypointClass Get_WP_FromNearestCentralByDistance(
        float compareDist,
        out Vector3 position,
        out Quaternion rotation
    )
    {
        float wanted = Maths.Wrap(Hub.GetCarUniformDistance(CarIndex) + compareDist, Hub.LapLength);
        var waypoint = firstWaypoint! + 1;
        while (waypoint != firstWaypoint && wanted >= waypoint.GetWayPointDistance())
            waypoint += 1;

        // The lap's first waypoint carries the lap's length as its distance.
        var before = waypoint - 1;
        var direction = waypoint.GetWayPointDirection();
        position =
            before.Position
            + (wanted - (before == firstWaypoint ? 0 : before.GetWayPointDistance())) * direction;
        rotation = Rotations.Facing(direction);
        return waypoint;
    }

    /// <summary>Waypoint positions ahead or behind, up to a distance. The last is listed twice, to end a spline on.</summary>
    public List<Vector3> GetRoadCenterPoints(float compareDist, bool forward)
    {
        List<Vector3> points = [];
        var waypoint = GetNearestWPOfAll();
        do
        {
            var neighbour = forward ? waypoint + 1 : waypoint - 1;
            points.Add(neighbour.Position);
            compareDist -= Vector3.Distance(waypoint.Position, neighbour.Position);
            waypoint = neighbour;
        } while (compareDist >= 0);
        points.Add(waypoint.Position);
        return points;
    }

    static WaypointClass Nearer(WaypointClass best, WaypointClass other, Vector3 to) =>
        Vector3.DistanceSquared(other.Position, to) < Vector3.DistanceSquared(best.Position, to) ? other : best;

    WaypointClass NearerOnBranch(WaypointClass best, WaypointClass junction)
    {
        bool opening = junction.beginWayVariation;
        for (
            var waypoint = junction.alternativeWay!;
            !CheckForVariativeEnd(waypoint, opening);
            waypoint += opening ? 1 : -1
        )
            best = Nearer(best, waypoint, Node.Position);
        return best;
    }
}
