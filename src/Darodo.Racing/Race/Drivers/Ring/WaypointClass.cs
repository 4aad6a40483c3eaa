namespace Darodo.Racing;

/// <summary>One point of the ring along the middle of the road, or of a branch off it.</summary>
/// <remarks>Distance round the lap is measured along the chords between checkpoints.</remarks>
public sealed partial class WaypointClass : Component
{
    public bool isLapBegining;

    // The race links the main road; a branch brings its own links.
    public WaypointClass? previous;
    public WaypointClass? next;

    public bool beginWayVariation;
    public bool endWayVariation;

    /// <summary>Where a branch leaves, its first waypoint; where it rejoins, its last.</summary>
    public WaypointClass? alternativeWay;

    /// <summary>Where a branch leaves, what stands across it until the player breaks through.</summary>
    public dinamicWallRock? branchWall;
    public bool multiLane = true;

    /// <summary>The speed that computer drivers keep after passing here; 200 is the car's top speed.</summary>
    public float maxSpeed = 200;
    public bool canUseNitro;
    public bool isCheckPoint;
    public float checkPointDistance;
    public bool isShortCut;

    PointOrientation mainOrient;
    PointOrientation alternativeOrient;
    WaypointClass? chPoint1;
    WaypointClass? chPoint2;
    Vector3 roadDirection;

    public Vector3 Position => Node.Position;

    public bool IsBranchShut => branchWall is { isExplode: false };

    /// <summary>Steps along the ring, never into a branch.</summary>
    public static WaypointClass operator +(WaypointClass waypoint, int steps)
    {
        for (int i = Math.Abs(steps); i > 0; i--)
            waypoint =
                (steps > 0 ? waypoint.next : waypoint.previous)
                ?? throw new InvalidOperationException($"The ring is broken at {waypoint.Node.Path}");
        return waypoint;
    }

    public static WaypointClass operator -(WaypointClass waypoint, int steps) => waypoint + -steps;

    public static Vector3 VectorProportion(Vector3 pos1, Vector3 pos2, float proportion) =>
        (pos1 + pos2 * proportion) / (proportion + 1);

    /// <summary>Measures the linked ring and builds its borders. Only the lap's first waypoint does so.</summary>
    public void Initialize()
    {
        if (!isLapBegining)
            return;
        SettleFlags();
        var lower = this;
        float sum = 0;
        do
        {
            var upper = (lower + 1).FirstCheckPoint();
            upper.checkPointDistance = sum += Vector3.Distance(lower.Position, upper.Position);
            for (var waypoint = lower; ; )
            {
                waypoint.SettleFlags();
                waypoint.FindBorder();
                if (waypoint.beginWayVariation)
                    waypoint.alternativeWay!.InitializeBranch(lower);
                waypoint += 1;
                waypoint.SetCheckPoints(lower, upper);
                if (waypoint == upper)
                    break;
            }
            lower = upper;
        } while (lower != this);
    }

    public void SetCheckPoints(WaypointClass wp1, WaypointClass wp2)
    {
        chPoint1 = wp1;
        chPoint2 = wp2;
        roadDirection = (wp2.Position - wp1.Position).Unit();
    }

    public WaypointClass GetCheckPoint(bool isLower) => (isLower ? chPoint1 : chPoint2)!;

    public Vector3 GetVectorFromCheckPoint(Vector3 position) => position - chPoint2!.Position;

    /// <summary>That of the checkpoint here or next ahead; for the lap's first waypoint, the lap's length.</summary>
    public float GetCheckPointDistance() => chPoint2!.checkPointDistance;

    /// <summary>How far round the lap a position near this waypoint is.</summary>
    public float DistanceOf(Vector3 position) =>
        GetCheckPointDistance() + Vector3.Dot(roadDirection, GetVectorFromCheckPoint(position));

    public float GetWayPointDistance() => DistanceOf(Position);

    /// <summary>From the previous waypoint to this one.</summary>
    public Vector3 GetWayPointDirection() => -Towards(this - 1);

    public void FindBorder()
    {
        mainOrient = new PointOrientation((this - 1).Position, Position, GetWayPointDirection());
        if (beginWayVariation)
            alternativeOrient = GetBorder(alternativeWay, 0.01f) ?? mainOrient;
    }

    public PointOrientation? GetBorder(WaypointClass? nWP, float proportion) =>
        nWP == null
            ? null
            : new PointOrientation(
                Position,
                VectorProportion(Position, nWP.Position, proportion),
                Towards(nWP)
            );

    /// <summary>True until the position has passed this waypoint.</summary>
    public bool InBorder(Vector3 carPos, bool mainWay) =>
        (beginWayVariation && !mainWay ? alternativeOrient : mainOrient).CheckIfCooriented(carPos);

    public bool IsInFirstWPBorder(Vector3 pos) => InBorder(pos, mainWay: true);

    /// <summary>The first waypoint that a car heading for this one has not passed: at most one step from here.</summary>
    public WaypointClass FindNextWayPoint(Vector3 carNewPos, Vector3 carDirection, bool mainWay)
    {
        var back = endWayVariation && !mainWay ? alternativeWay! : this - 1;
        var ahead = beginWayVariation && !mainWay ? alternativeWay! : this + 1;
        if (Vector3.Dot(carDirection, Towards(back)) > 0 && back.InBorder(carNewPos, mainWay))
            return back;
        return Vector3.Dot(carDirection, Towards(ahead)) > 0 && !InBorder(carNewPos, mainWay) ? ahead : this;
    }

    public WaypointClass GetCurrentWayPoint(
        Vector3 carOldPos,
        Vector3 carNewPos,
        bool isPlayer,
        bool defaultWay
    ) => FindNextWayPoint(carNewPos, (carNewPos - carOldPos).Unit(), isPlayer || defaultWay);

    protected override void OnCreated() => Node.Get<Renderer>()?.Enabled = false;

    protected override void OnStart() => SettleFlags();

    void SettleFlags()
    {
        endWayVariation &= !beginWayVariation;
        isCheckPoint |= isLapBegining;
    }

    Vector3 Towards(WaypointClass other) => (other.Position - Position).Unit();

    WaypointClass FirstCheckPoint()
    {
        var waypoint = this;
        while (!waypoint.isCheckPoint)
            waypoint += 1;
        return waypoint;
    }

    void InitializeBranch(WaypointClass lower)
    {
        var upper = FirstCheckPoint();
        for (var waypoint = this; !waypoint.endWayVariation; waypoint += 1)
        {
            waypoint.isShortCut = true;
            waypoint.FindBorder();
            waypoint.SetCheckPoints(lower, upper);
        }
    }
}
