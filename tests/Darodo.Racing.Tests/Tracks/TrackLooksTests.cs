/*
 * Checks the visible dressing of the tracks: that it is absent until asked for, leaves the road
 * free, stays within a triangle budget and partly moves. Stage loads a track together with a
 * camera node, and the tests that need scenery then call TrackLooks.Build themselves, since
 * loading alone adds no meshes. They work on the DrawnMesh components found below the scene's
 * root.
 */
namespace Darodo.Racing.Tests.Tracks;

public class TrackLooksTests : GameTest
{
    const int TriangleBudget = 55_000;

    public static TheoryData<int> Ids => TrackGeometryTests.Ids;

    [Fact]
    public void A_track_that_is_not_drawn_is_not_dressed()
    {
        var (scene, _) = Stage(1);

        Assert.Empty(scene.Root.GetAllBelow<DrawnMesh>());
    }

    [Theory]
    [MemberData(nameof(Ids))]
    public void Scenery_keeps_off_the_road_and_every_view_within_budget(int id)
    {
        var (scene, eye) = Stage(id);
        scene.Root.GetBelow<TrackLooks>()!.Build();
        var renderers = scene.Root.GetAllBelow<DrawnMesh>();

        Assert.Empty(Obstructions(scene.Track, renderers));
        foreach (float distance in scene.Track.Course.Whole.Every(30))
        foreach (bool reversed in (bool[])[false, true])
        {
            scene.Track.Course.PoseAt(distance, 0, 3, reversed).Put(eye);
            // The sky is added by hand so that it counts towards the budget. Visibility depends on
            // the eye, which must be posed first.
            int triangles = renderers
                .Append(scene.Sky.Require<DrawnMesh>())
                .Where(renderer => renderer.IsVisible)
                .Sum(renderer => renderer.Mesh!.TriangleCount);
            // The lower bound catches a view in which almost nothing is drawn, which an upper
            // limit alone would let pass.
            Assert.InRange(triangles, 3000, TriangleBudget);
        }
    }

    [Theory]
    [MemberData(nameof(Ids))]
    public void Some_of_the_scenery_moves(int id)
    {
        var (scene, _) = Stage(id);
        scene.Root.GetBelow<TrackLooks>()!.Build();
        var poses = Poses();
        RunFrames(10);

        // Both lists come from the same walk through the scene, so poses are compared by position,
        // and the meshes must not change in number or order in between.
        int moving = Poses().Zip(poses).Count(pose => pose.First != pose.Second);
        Assert.InRange(moving, 1, 60);

        List<Matrix4x4> Poses() =>
            scene.Root.GetAllBelow<DrawnMesh>().ConvertAll(renderer => renderer.Node.WorldMatrix);
    }

    /// <summary>Where something is drawn in the space that cars and the chase camera pass through.</summary>
    static IEnumerable<string> Obstructions(Track track, List<DrawnMesh> renderers)
    {
        var drawn = new Shape();
        foreach (var renderer in renderers)
        {
            var mesh = renderer.Mesh!;
            // Indices go in before the vertices of the same mesh, while the count still covers
            // only earlier meshes. If the first mesh has 4 vertices, index 0 of the second becomes
            // 4.
            drawn.Indices.AddRange(mesh.Indices.Select(index => index + drawn.Vertices.Count));
            drawn.Vertices.AddRange(
                mesh.Positions.Select(position => new ShapeVertex
                {
                    Position = renderer.Node.PointToWorld(position),
                })
            );
        }
        var tree = new TriangleTree(drawn);
        // Each ray runs from the left edge across the full width, so with a half width of 6 m it
        // is 12 m long.
        return from road in track.Roads
            from distance in road.Whole.Grown(-1).Every(2)
            from height in (float[])[0.25f, 1.5f, 3, 5]
            let reach = road.HalfWidthAt(distance)
            let left = road.PointAt(distance, -reach, height)
            where tree.Blocks(left, road.FrameAt(distance).Right, 2 * reach)
            select $"{distance:0} m along, {height} m up";
    }

    (RaceScene Scene, Node Eye) Stage(int id)
    {
        (RaceScene, Node) staged = default;
        Scene.Load(
            new Scene(
                -1,
                "Track",
                () =>
                    staged = (
                        new(Track.Find(id)!),
                        new Node("Eye").With(new Camera { Far = Track.ViewDistance, FieldOfView = 65 })
                    )
            )
        );
        RunFrames(2);
        return staged;
    }
}
