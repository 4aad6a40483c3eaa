namespace Darodo.Content;

/// <summary>A track in one direction: its waypoints, its grid and its sprint starts.</summary>
public sealed class Route(Track track, bool reversed)
{
    public const int GridSlots = 8;
    public const int SprintStarts = 11;

    const float WaypointSpacing = 24;
    const float WaypointHeight = 0.5f;
    const float FullSpeed = 200;
    const float FlatOutRadius = 73; // the tightest bend that a slow computer car takes without lifting
    const float Headroom = 1.35f; // on straights the target lies above the top speed, or the car would dab its brakes
    const float BrakingDistance = 60;
    const float NitroStraight = 200; // a driver neither lifts nor brakes while its nitro burns
    const float NitroRadius = 200;
    const float GridBeforeLine = 10;
    const float FirstSprintStart = 135; // leaves the whole grid three waypoints past the line
    const float SlotHeight = 0.15f;

    readonly Course course = track.Course;

    int WaypointCount => Maths.Round(course.Length / WaypointSpacing);

    /// <summary>On the centre line, so many metres after the lap line as this direction is driven.</summary>
    public RoadPose PoseAt(float driven, float height = 0) =>
        course.PoseAt(OnCourse(driven), 0, height, reversed);

    public Node BuildWaypoints(Node parent, Node branchParent)
    {
        var ring = parent.AddChild("Waypoints");
        WaypointClass[] points = [.. Enumerable.Range(0, WaypointCount).Select(i => MainWaypoint(ring, i))];
        points[0].isLapBegining = true;
        if (track.Shortcut is { } shortcut)
            AddBranch(branchParent, points, shortcut);
        return ring;
    }

    public Node BuildGrid(Node parent)
    {
        var grid = PoseAt(-GridBeforeLine, SlotHeight).Put(parent.AddChild("Grid"));
        grid.Add<changedDirectionTrack>();
        for (int slot = 0; slot < GridSlots; slot++)
            grid.AddChild($"Slot {slot}", SlotOffset(slot));
        return grid;
    }

    /// <summary>The first two leave nearly a whole lap to drive; each later one leaves less.</summary>
    public Node[] BuildSprintStarts(Node parent) =>
        [
            .. Enumerable
                .Range(0, SprintStarts)
                .Select(i => PoseAt(SprintStart(i), SlotHeight).Put(parent.AddChild($"Start {i}"))),
        ];

    /// <summary>From the grid's origin: staggered, with the odd slots on the right.</summary>
    public static Vector3 SlotOffset(int slot) => new(slot % 2 == 1 ? 4 : -4, 0, -5.5f * slot);

    /// <summary>The grid's origin, in metres after the lap line.</summary>
    public static float GridDistance => -GridBeforeLine;

    float OnCourse(float driven) => reversed ? course.Length - driven : driven;

    float RadiusAhead(float driven, float reach)
    {
        var (from, to) = (OnCourse(driven), OnCourse(driven + reach));
        return course.LeastRadius(new(MathF.Min(from, to), MathF.Max(from, to)));
    }

    WaypointClass MainWaypoint(Node ring, int index)
    {
        float driven = course.Length * index / WaypointCount;
        var point = PoseAt(driven, WaypointHeight).Put(ring.AddChild($"Waypoint {index}")).Add<WaypointClass>();
        point.isCheckPoint = true;
        point.maxSpeed = MathF.Round(
            FullSpeed * MathF.Sqrt(MathF.Min(Headroom, RadiusAhead(driven, BrakingDistance) / FlatOutRadius))
        );
        point.canUseNitro = RadiusAhead(driven, NitroStraight) > NitroRadius;
        return point;
    }

    void AddBranch(Node parent, WaypointClass[] main, Shortcut shortcut)
    {
        var (from, to) = (WaypointNear(shortcut.Bypassed.From), WaypointNear(shortcut.Bypassed.To));
        var (first, last) = (Math.Min(from, to), Math.Max(from, to));
        // A branch is found only from the checkpoint segment that it leaves, so that segment must span it.
        foreach (var bypassed in main[(first + 1)..last])
            bypassed.isCheckPoint = false;

        float[] stops = shortcut.Course.Whole.Grown(-WaypointSpacing * 1.25f).Every(WaypointSpacing);
        var mouth = reversed ? track.Mouths.Last() : track.Mouths.First();
        float end = reversed ? mouth.Stretch.From : mouth.Stretch.To;
        main[first].branchWall = RockWall.Build(track, mouth, end, parent);
        var previous = main[first];
        foreach (float distance in reversed ? stops.Reverse() : stops)
        {
            var pose = shortcut.Course.PoseAt(distance, 0, WaypointHeight, reversed);
            var point = pose.Put(parent.AddChild("Shortcut waypoint")).Add<WaypointClass>();
            point.maxSpeed = FullSpeed;
            point.multiLane = false;
            point.previous = previous;
            point.next = main[last];
            if (previous == main[first])
            {
                previous.beginWayVariation = true;
                previous.alternativeWay = point;
            }
            else
                previous.next = point;
            previous = point;
        }
        main[last].endWayVariation = true;
        main[last].alternativeWay = previous;
    }

    int WaypointNear(float distance) => Maths.Round(OnCourse(distance) / course.Length * WaypointCount);

    /// <summary>The grid moves as one rigid piece, so it goes to the nearest place where the road is straight and even.</summary>
    float SprintStart(int index)
    {
        float wanted = FirstSprintStart + Math.Max(0, index - 1) * course.Length * 0.06f;
        return new Stretch(FirstSprintStart, course.Length * 0.75f)
            .Every(6)
            .OrderBy(driven => MathF.Abs(driven - wanted))
            .First(HoldsGrid);
    }

    bool HoldsGrid(float driven)
    {
        if (track.Shortcut?.Bypassed.Grown(50).Holds(OnCourse(driven)) == true)
            return false;
        var origin = PoseAt(driven);
        return Enumerable
            .Range(0, GridSlots)
            .Select(SlotOffset)
            .All(offset =>
            {
                var frame = course.FrameAt(OnCourse(driven + offset.Z));
                var miss = origin.Position + origin.Rotation.Apply(offset) - frame.Position;
                return Vector3.Dot(miss, frame.Up) is > -SlotHeight / 2 and < 0.3f && miss.Length() < 5.5f;
            });
    }
}
