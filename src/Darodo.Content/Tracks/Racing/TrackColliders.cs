namespace Darodo.Content;

/// <summary>What cars touch: the road, and plain walls far higher than the ones that are drawn.</summary>
static class TrackColliders
{
    const float Spacing = 4;
    const float WallSpacing = 6;

    static readonly SurfaceMaterial Barrier = new("Barrier", friction: 0.05f);

    public static void Build(Track track, Node parent)
    {
        Add(parent, "Road", Layers.Road, new(track.Roads.Select(Surface))).Surface = RoadSurfaces.Track;
        Add(
            parent,
            "Walls",
            Layers.Default,
            new(track.Walls.Select(wall => Wall(wall, track.WallHeight)))
        ).Surface = Barrier;
    }

    // Several strips across, since a twisting quad as wide as the road would be a washboard.
    static Shape Surface(Course course) =>
        Shapes.Sweep(
            frame =>
                [
                    .. Enumerable
                        .Range(-2, 5)
                        .Select(i => new Vector2(i * (course.WallAt(frame.Distance) + 1) / 2, 0)),
                ],
            course.Frames(course.Whole, Spacing)
        );

    static Shape Wall(WallRun wall, float height) => wall.Sweep([new(0, -2), new(0, height)], WallSpacing);

    static CollisionMesh Add(Node parent, string name, int layer, Shape shape)
    {
        var node = parent.AddChild(name);
        (node.Tag, node.Layer) = (Hits.TrackTag, layer);
        var collider = node.Add<CollisionMesh>();
        collider.SetShape([.. shape.Vertices.Select(vertex => vertex.Position)], [.. shape.Indices]);
        return collider;
    }
}
