/*
 * Measures the built tracks: the shape of the course, the waypoint ring, the starting grid, the
 * shortcuts, the walls and the paving. Apart from the first test, which needs only the course,
 * each one loads a scene through Stage and gets the objects of one driving direction, with the
 * ring at index 0 and the grid at index 1. Rays and lines are then cast against the road or the
 * wall layer to find out what a car would meet there.
 */
namespace Darodo.Racing.Tests.Tracks;

public class TrackGeometryTests : GameTest
{
    /// <summary>
    /// Walls are on the default layer and the road on its own, so a search for one is never stopped
    /// by the other.
    /// </summary>
    static readonly int RoadMask = Layers.Mask(Layers.Road);
    static readonly int WallMask = Layers.Mask(Layers.Default);

    public static TheoryData<int> Ids => [.. Track.All.Select(track => track.Id)];

    /// <summary>
    /// Gives each track twice, once for each direction, such as (8, false) and (8, true).
    /// </summary>
    public static IEnumerable<object[]> Rings =>
        Track.All.SelectMany(track =>
            (object[][])
                [
                    [track.Id, false],
                    [track.Id, true],
                ]
        );

    [Theory]
    [MemberData(nameof(Ids))]
    public void A_lap_is_long_enough_and_never_too_tight_or_steep(int id)
    {
        var course = Track.Find(id)!.Course;

        Assert.InRange(course.Length, 1800, 3000);
        // The range works both ways: the tightest bend may not be under 60 m in radius, but a lap
        // without any bend of 130 m or less fails too.
        Assert.InRange(course.LeastRadius(course.Whole), 60, 130);
        Assert.All(course.Frames(course.Whole, 5), frame => Assert.InRange(frame.Forward.Y, -0.1f, 0.1f));
    }

    [Theory]
    [MemberData(nameof(Rings))]
    public void Waypoints_lie_over_open_road_and_face_the_next(int id, bool reversed)
    {
        var objects = Stage(id, reversed).Objects;
        var ring = objects[0].Children;

        Assert.Single(ring, node => node.Get<WaypointClass>()!.isLapBegining);
        // The last waypoint is paired with the first, so the step that closes the lap is checked
        // like the others.
        foreach (var (node, next) in ring.Zip([.. ring.Skip(1), ring[0]]))
        {
            AssertOnRoad(node.Position, 1);
            AssertOpen(node.Position, next.Position);
            Assert.True(Vectors.Angle(node.Forward, next.Position - node.Position) < 12, node.Name);
        }
        float[] speeds = [.. ring.Select(node => node.Get<WaypointClass>()!.maxSpeed)];
        Assert.True(speeds.Min() >= 130, "A bend all but stops the cars");
        Assert.True(speeds.Min() <= speeds.Max() - 5, "No bend needs the brakes");
        Assert.True(speeds.Max() >= 200, "No straight is driven flat out");
    }

    [Theory]
    [MemberData(nameof(Rings))]
    public void The_grid_fits_before_the_line_and_at_every_sprint_start(int id, bool reversed)
    {
        var (scene, objects) = Stage(id, reversed);
        var line = objects[0].Children[0];
        var grid = objects[1];
        var starts = scene.Root.GetBelow<StartPositionController>()!;

        // Local z is negative behind the line, so each slot must stand more than 3 m before it.
        Assert.All(grid.Children, slot => Assert.True(line.PointToLocal(slot.Position).Z < -3));
        foreach (var start in (Node[])[grid, .. reversed ? starts.reversePositions : starts.directPositions])
        {
            // The slots are children of the grid and move with it. The grid's own pose comes first
            // in the list, so the normal start is checked before the sprint starts.
            grid.SetPose(start.Position, start.Rotation);
            Assert.All(grid.Children, slot => AssertOnRoad(slot.Position, 0.5f));
            Assert.All(
                grid.Children,
                slot => AssertOpen(start.Position + Direction.Up, slot.Position + Direction.Up)
            );
        }
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(2, true)]
    [InlineData(7, false)]
    [InlineData(7, true)]
    public void A_shortcut_is_open_shorter_and_within_one_checkpoint_segment(int id, bool reversed)
    {
        var ring = Stage(id, reversed).Objects[0].Children.Select(node => node.Get<WaypointClass>()!).ToList();
        // Keeps both ends, hence the + 1 on a bound that is otherwise left out. The way in must
        // come before the way out in the ring, or the range would be invalid.
        var bypassed = ring[
            ring.FindIndex(point => point.beginWayVariation)..(
                ring.FindIndex(point => point.endWayVariation) + 1
            )
        ];
        List<WaypointClass> branch = [bypassed[0], bypassed[0].alternativeWay!];
        // Follows the branch by its next links until it meets the ring again. The limit of 50 ends
        // the walk if the links run in a circle.
        while (branch[^1] != bypassed[^1] && branch.Count < 50)
        {
            Assert.Same(branch[^2], branch[^1].previous);
            AssertOnRoad(branch[^1].Node.Position, 1);
            AssertOpen(branch[^2].Node.Position, branch[^1].Node.Position);
            branch.Add(branch[^1].next!);
        }

        Assert.Same(branch[^2], bypassed[^1].alternativeWay);
        // The two ends are left out because they belong to both ways. A checkpoint between them
        // would be missed by a car that took the other way.
        Assert.DoesNotContain(bypassed[1..^1].Concat(branch[1..^1]), point => point.isCheckPoint);
        Assert.InRange(LengthOf(bypassed) - LengthOf(branch), 20, 80);

        static float LengthOf(List<WaypointClass> way) =>
            way.Zip(way.Skip(1), (a, b) => Vector3.Distance(a.Node.Position, b.Node.Position)).Sum();
    }

    [Theory]
    [MemberData(nameof(Ids))]
    public void No_gap_in_the_walls_leads_off_the_road(int id)
    {
        var track = Stage(id, reversed: false).Scene.Track;

        // Covers the shortcuts as well as the main course, at steps small enough that a gap wider
        // than 0.7 m cannot fall between two rays.
        foreach (var frame in track.Roads.SelectMany(road => road.Frames(road.Whole, 0.7f)))
        foreach (var side in (Vector3[])[frame.Right, -frame.Right])
        {
            Assert.True(
                Physics.CastRay(frame.Position + frame.Up, side, out var wall, 60, WallMask),
                $"{frame}"
            );
            // A ray that slipped through a gap could still hit a wall further off. Road just in
            // front of the point it struck shows that the wall borders the road.
            AssertOnRoad(wall.Point - side * 0.2f, 1.5f);
        }
    }

    [Theory]
    [InlineData(1, "Snow")]
    [InlineData(2, "Sand")]
    [InlineData(3, "Dirt")]
    [InlineData(4, "Track")]
    [InlineData(7, "Grass")]
    [InlineData(8, "Track")]
    public void The_lanes_are_paved_and_most_of_what_lies_along_the_walls_is_loose(int id, string verge)
    {
        const float Lane = 5; // with half a car's width

        var track = Stage(id, reversed: false).Scene.Track;
        float[] along = track.Course.Whole.Every(7);

        foreach (float lane in (float[])[-Lane, 0, Lane])
            Assert.All(along, distance => Assert.Equal("Track", SurfaceAt(track.Course, distance, lane)));
        if (track.Shortcut?.Course is { } shortcut)
            Assert.All(
                shortcut.Whole.Every(7),
                distance => Assert.Equal("Track", SurfaceAt(shortcut, distance, 1.2f))
            );
        // Samples half a metre inside the wall on each side. Out of 300 samples more than 180 must
        // have the loose surface, which leaves room for paved stretches.
        foreach (int side in (int[])[-1, 1])
            Assert.True(
                along.Count(distance =>
                    SurfaceAt(track.Course, distance, side * (track.Course.WallAt(distance) - 0.5f)) == verge
                )
                    > along.Length * 0.6f
            );
    }

    [Fact]
    public void The_tutorial_has_most_of_a_lap_for_its_lessons_and_a_straight_for_its_last_grid()
    {
        var (scene, objects) = Stage(1, reversed: true);
        var course = scene.Track.Course;
        // In reverse the distance falls towards the line, so a start at 1900 m or more leaves at
        // least that much of the lap to drive.
        float start = course
            .Nearest(scene.Root.GetBelow<StartPositionController>()!.reversePositions[1].Position)
            .Distance;
        float regrid = course.Nearest(objects[0].Children[^26].Position).Distance;

        Assert.InRange(start, 1900, course.Length - 100);
        // The 100 m around the last grid must have no radius of 900 m or less, which is close to
        // straight.
        Assert.True(course.LeastRadius(new(regrid - 30, regrid + 70)) > 900);
    }

    (RaceScene Scene, List<Node> Objects) Stage(int id, bool reversed)
    {
        // Filled in by the callback that the loader runs, so it can be used only after the frames
        // below.
        RaceScene scene = null!;
        Scene.Load(new Scene(-1, "Track", () => scene = new(Track.Find(id)!)));
        RunFrames(2);
        return (scene, reversed ? scene.ReverseObjects : scene.DirectObjects);
    }

    static string SurfaceAt(Course road, float distance, float lane)
    {
        // Starts 1 m above the course and reaches 1 m below it, so the road may differ from the
        // planned height by that much either way.
        Assert.True(
            Physics.CastRay(road.PointAt(distance, lane, 1), Direction.Down, out var hit, 2, RoadMask),
            $"No road {distance:0} m along, {lane:0} m across"
        );
        return hit.Surface!.Name;
    }

    static void AssertOnRoad(Vector3 point, float within) =>
        Assert.True(Physics.CastRay(point, Direction.Down, out _, within, RoadMask), $"No road under {point}");

    static void AssertOpen(Vector3 from, Vector3 to) =>
        Assert.False(Physics.CastLine(from, to, out _, WallMask), $"A wall stands between {from} and {to}");
}
