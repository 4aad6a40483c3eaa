namespace Darodo.Content;

/// <summary>
/// Loose stones that close a gap in the lap's wall and lead round the bend as the wall does, up to a pier that stands fast.
/// The player's touch opens the shortcut behind.
/// </summary>
static class RockWall
{
    const float StoneLength = 2;
    const float StoneHeight = 0.75f;
    const int Courses = 3;
    const float Depth = 1.1f;
    const float PierLength = 7; // with less, a car that breaks through beside it is wedged where the roads part
    const float PierHeight = 1.3f;
    const int Rings = 4;
    const float RingWidth = 0.36f;
    const float Foreshortening = 2; // as the target is seen on the way into the bend

    /// <param name="gap">In the lap's wall.</param>
    /// <param name="end">The later end of the gap, as the track is driven.</param>
    public static dinamicWallRock Build(Track track, WallRun gap, float end, Node parent)
    {
        var (from, to) = gap.Stretch;
        var (loose, pier) =
            end == to
                ? (new Stretch(from, to - PierLength), new Stretch(to - PierLength, to))
                : (new Stretch(from + PierLength, to), new Stretch(from, from + PierLength));
        AddPier(track, gap with { Stretch = pier }, parent);
        gap = gap with { Stretch = loose };

        var (finish, tint, target) = track.Style.LooseStones;
        var wall = new Node("Rock wall", parent) { Layer = Layers.SmallProps };
        PoseAt(gap, end, 0).Put(wall);

        var material = new Material(Shader.Lit, "Loose stones") { Texture = finish.Texture };
        float aim = gap
            .Stretch.Every(1)
            .MinBy(distance => track.Shortcut!.Course.Clearance(PoseAt(gap, distance, 0).Position));
        var script = new dinamicWallRock();
        foreach (var (i, place) in Layout(gap.Stretch).Index())
        {
            // Seen from the road, distance runs to the right along a wall on the left.
            var fromAim = new Vector2(
                (place.Centre.X - aim) * -gap.Side,
                place.Centre.Y - Courses * StoneHeight / 2
            );
            var stone = new Node("Stone", wall) { Layer = Layers.PassThrough };
            PoseAt(gap, place.Centre.X, place.Centre.Y).Put(stone);
            stone.With(
                new DrawnMesh(
                    Paint(Stone(place, i).BoxMapped(finish.Tile).Painted(tint), fromAim, target)
                        .ToMesh("Stone"),
                    material
                ),
                new CollisionBox { Size = new(place.Width - 0.1f, place.Height - 0.1f, Depth) }
            );
            script._rockFragments.Add(stone);
        }

        var dust = Pyro.Smoke(3.5f, tint.WithAlpha(0.5f));
        dust.Shape = EmitterShape.Box(new(10, 2, 10), Direction.Up);
        script.dust = wall.AddChild("Dust").Add(dust.Once(24));
        wall.With(Solid(track, gap, wall), script);
        return script;
    }

    static void AddPier(Track track, WallRun run, Node parent)
    {
        var pier = new Node("Pier", parent) { Tag = Hits.TrackTag };
        PoseAt(run, run.Stretch.Middle, PierHeight / 2).Put(pier);
        var block = Shapes.Box(PierLength, PierHeight, Depth).BoxMapped(Finishes.Hazard.Tile);
        pier.With(
            new DrawnMesh(
                block.ToMesh("Pier"),
                new Material(Shader.Lit, "Pier") { Texture = Finishes.Hazard.Texture }
            ),
            Solid(track, run, pier)
        );
    }

    /// <summary>
    /// Open at the ends, which would stop a car that comes along the wall. The road's face has a back as well: it puts
    /// out a car that came in there.
    /// </summary>
    static CollisionMesh Solid(Track track, WallRun run, Node node)
    {
        var shape = run.Sweep(
            [
                new(0, track.WallHeight),
                new(0, -2),
                new(0, track.WallHeight),
                new(Depth, track.WallHeight),
                new(Depth, -2),
            ],
            2
        );
        var collider = new CollisionMesh { Surface = TrackColliders.Barrier };
        collider.SetShape(
            [.. shape.Vertices.Select(vertex => node.PointToLocal(vertex.Position))],
            [.. shape.Indices]
        );
        return collider;
    }

    /// <summary>The middle of the wall's thickness, with +z away from the road.</summary>
    static RoadPose PoseAt(WallRun gap, float distance, float height)
    {
        var frame = gap.Course.FrameAt(distance);
        var outwards = frame.Right * gap.Side;
        return new(
            frame.Position + outwards * (gap.Course.WallAt(distance) + Depth / 2) + frame.Up * height,
            Rotations.Facing(outwards, frame.Up)
        );
    }

    /// <summary>Courses in a running bond, as distance and height. The top one has gaps.</summary>
    static IEnumerable<Rect> Layout(Stretch stretch)
    {
        float[] joints = stretch.Every(StoneLength / 2);
        for (int course = 0; course <= Courses; course++)
        for (int i = -(course % 2); i < joints.Length - 1; i += 2)
            if (course < Courses || Noise.Hash(i, 7) < 0.4f)
                yield return Rect.Between(
                    new(joints[Math.Max(i, 0)], course * StoneHeight),
                    new(joints[Math.Min(i + 2, joints.Length - 1)], (course + 1) * StoneHeight)
                );
    }

    static Shape Stone(Rect place, int seed) =>
        Shapes
            .BevelledBox(place.Width - 0.04f, place.Height - 0.03f, Depth, 0.09f)
            .Roughened(0.12f, 0.7f, seed)
            .Moved(0, 0, (Noise.Hash(seed, 3) - 0.5f) * 0.16f);

    /// <summary>Rings of paint on the stone's own face.</summary>
    static Shape Paint(Shape stone, Vector2 fromAim, Color[] colors)
    {
        var result = new Shape();
        for (int ring = 1; ring <= Rings; ring++)
        {
            var (inside, outside) = stone.Split([
                .. Outline.Limits(
                    Outline.Circle(ring * RingWidth, 20),
                    vertex =>
                        (new Vector2(vertex.Position.X, vertex.Position.Y) + fromAim)
                        / new Vector2(Foreshortening, 1)
                ),
                vertex => -vertex.Normal.Z - 0.5f,
            ]);
            result.Add(inside.Painted(colors[ring % 2].Shaded(1.3f)));
            stone = outside;
        }
        return result.Add(stone).Compacted();
    }
}
