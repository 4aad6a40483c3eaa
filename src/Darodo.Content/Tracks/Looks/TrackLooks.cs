namespace Darodo.Content;

/// <summary>Everything of a track that is only seen.</summary>
static class TrackLooks
{
    public static void Build(Track track, Node parent)
    {
        var roads = track.Roads.Select(road =>
            Shapes
                .Sweep(
                    f => [new(-road.WallAt(f.Distance), 0), new(road.WallAt(f.Distance), 0)],
                    road.Frames(road.Whole, 4),
                    8
                )
                .Painted(Color.Grey)
        );
        var walls = track.Walls.Select(wall => wall.Sweep([new(0, 0), new(0, 1.2f), new(0.5f, 1.2f)], 6, 8));
        var stripes = Texture.Paint(2, 64, (_, v) => Color.White.Shaded(v < 0.5f ? 0.7f : 0.8f));
        parent
            .AddChild("Looks")
            .Add(
                new MeshRenderer(
                    new Shape(roads.Concat(walls)).ToMesh(),
                    new Material(Shader.Lit) { Texture = stripes }
                )
            );
    }
}
