namespace Darodo.Content;

/// <summary>What cars touch: the road, and plain walls far higher than the ones that are drawn.</summary>
static class TrackColliders
{
    const float Spacing = 4;
    const float WallSpacing = 6;
    const float ForkSetback = 1.75f; // with less, cars catch on both walls at once; with more, they slip in between

    public static readonly SurfaceMaterial Barrier = new("Barrier", friction: 0.05f);

    public static void Build(Track track, Node parent)
    {
        Add(parent, "Road", Layers.Road, new(track.Roads.Select(road => Paving(track, road)))).Surface =
            RoadSurfaces.Track;
        if (track.Style.Verge is { } verge)
            Add(
                parent,
                "Verges",
                Layers.Road,
                new(track.Roads.SelectMany(road => Verges(track, road)))
            ).Surface = verge.Surface;
        Add(
            parent,
            "Walls",
            Layers.Default,
            new([
                .. track.Walls.Select(wall => Wall(track, wall)),
                .. track.Dividers.Select(plate => Plate(track, plate.End, plate.Tip)),
            ])
        ).Surface = Barrier;
    }

    // Several strips across, since a twisting quad as wide as the road would be a washboard.
    static Shape Paving(Track track, Course road)
    {
        var verge = new Verge(track, road);
        return Strips(road, distance => Enumerable.Range(-2, 5).Select(i => i * verge.PavedAt(distance) / 2));
    }

    static IEnumerable<Shape> Verges(Track track, Course road)
    {
        var verge = new Verge(track, road);
        return Scenery.Sides.Select(side =>
            Strips(
                    road,
                    distance =>
                        new[] { verge.PavedAt(distance), road.WallAt(distance) + Verge.BehindWall }
                            .Select(lane => side * lane)
                            .Order()
                )
                .Where((_, normal) => normal != default) // it has no width where the road is paved
        );
    }

    static Shape Strips(Course road, Func<float, IEnumerable<float>> lanes) =>
        Shapes.Sweep(
            frame => [.. lanes(frame.Distance).Select(lane => new Vector2(lane, 0))],
            road.Frames(road.Whole, Spacing)
        );

    static Shape Wall(Track track, WallRun wall)
    {
        // Where the roads part, a car slides off along the lap's wall, or is pushed back out from behind it.
        bool isOnIsland = track.Island.Contains(wall);
        if (isOnIsland && !wall.Course.IsLap)
            wall = wall with { Stretch = wall.Stretch.Grown(-ForkSetback) };
        var face = wall.Sweep([new(0, -2), new(0, track.WallHeight)], WallSpacing);
        return isOnIsland && wall.Course.IsLap ? face.TwoSided() : face;
    }

    static Shape Plate(Track track, Vector3 end, Vector3 tip)
    {
        var (foot, top) = (Direction.Up * -2, Direction.Up * track.WallHeight);
        return Shapes
            .Sheet([
                [end + foot, end + top],
                [tip + foot, tip + top],
            ])
            .TwoSided();
    }

    static CollisionMesh Add(Node parent, string name, int layer, Shape shape)
    {
        var node = parent.AddChild(name);
        node.Tag = Hits.TrackTag;
        node.Layer = layer;
        var collider = node.Add<CollisionMesh>();
        collider.SetShape([.. shape.Vertices.Select(vertex => vertex.Position)], [.. shape.Indices]);
        return collider;
    }
}
