/*
 * Builds the structures that follow the road and hands them to the scenery. Most shapes are
 * outlines swept along frames of the course, with x across the road and y above it. Barriers set
 * the measures for the rest: banks, fences and hoardings start at BarrierHeight, and the back of a
 * barrier ends at DeckDepth, where a bridge's deck begins. The Add methods put their models into
 * the scenery themselves, while the others return a model for the caller to place.
 */
namespace Darodo.Content;

/// <summary>What is built along the road itself: barriers, fences, bridges and tunnels.</summary>
static class Roadworks
{
    /// <summary>
    /// Banks, fences, hoardings and the dividers at the shortcut all follow this height.
    /// </summary>
    const float BarrierHeight = 1.25f;
    /// <summary>
    /// The barrier's back and the deck's upper edge both use this depth, and both lie 0.9 m outside
    /// the wall line, so they join without a gap.
    /// </summary>
    const float DeckDepth = 2.2f;

    public static void AddBarriers(Scenery scenery)
    {
        var style = scenery.Track.Style;
        foreach (var wall in scenery.Track.Walls)
        foreach (var run in Scenery.Pieces(wall.Stretch).Select(piece => wall with { Stretch = piece }))
        {
            // Covers the top and back; the face is made apart. It starts 0.2 m behind the wall
            // line, just where BarrierFace ends. Bends take frames twice as close, to keep the
            // curve smooth.
            var top = run.Sweep(
                [new(0.2f, BarrierHeight), new(0.7f, BarrierHeight), new(0.9f, -DeckDepth)],
                IsInBend(run.Course, run.Stretch) ? 6 : 12
            );
            var barrier = new Model { Reach = Chunks.Middle }.Add(Finishes.Concrete, 0xb8b4ac, top);
            // Every length chooses its own finish, so one run can change to the bend barrier and
            // back.
            foreach (var length in run.Stretch.Cut(12))
                barrier.Take(
                    IsInBend(run.Course, length) ? style.BendBarrier : style.Barrier,
                    BarrierFace(run with { Stretch = length })
                );
            scenery.Add(barrier);
        }
        if (scenery.Track.Shortcut is { } shortcut)
            AddNoses(scenery, shortcut);
    }

    /// <summary>Snow, sand or earth, heaped against the back of the barrier and up to so many metres over it.</summary>
    public static Model Bank(WallRun wall, float height, Finish finish, Color color)
    {
        // Pairs of distance behind the wall and height: up to a crest at 2.6 m, then down to a
        // foot at 7 m.
        var profile = Outline.Of(0.3f, 0, 1.1f, 0.6f, 2.6f, 1, 7, -1);
        var bank = wall.Surface(
            4.5f,
            profile,
            80,
            (frame, point) =>
            {
                // The heap shrinks to nothing where the noise is low, which breaks the bank into
                // drifts. The side shifts the noise, so that the two sides of the road differ.
                float heap =
                    height
                    * Noise.Ramp(0.25f, 0.85f, Noise.At(frame.Distance / 11, point.X / 3 + wall.Side * 7, 2));
                // Only points above the barrier's top grow with the heap: a full heap of 1 m puts
                // the crest at 1.25 + 1.1 = 2.35 m. The foot stays at 1.25 - 2.6 = -1.35 m,
                // whatever the heap.
                return frame.Point(
                    new(wall.Side * point.X, BarrierHeight + point.Y * (point.Y < 0 ? 2.6f : heap + 0.1f))
                );
            }
        );
        return new Model { Reach = Chunks.Short }.Take(
            finish,
            bank.Painted(color).MappedFromAbove(finish.Tile)
        );
    }

    /// <summary>A mesh fence on top of the barrier.</summary>
    public static Model Fence(WallRun wall, float height, int rgb) =>
        new Model { Reach = Chunks.Middle }.Take(
            Finishes.Fence,
            wall.Sweep([new(0.5f, BarrierHeight), new(0.5f, BarrierHeight + height)], 6, tile: 4)
                .Mapped(vertex => new(vertex.Uv.Y, vertex.Uv.X * 0.99f))
                .Painted(Color.Hex(rgb))
        );

    /// <summary>A row of advertisements on top of the barrier.</summary>
    public static Model Hoardings(WallRun wall, Dice dice)
    {
        var model = new Model { Reach = Chunks.Middle };
        var posts = wall.Frames(8);
        int advert = 0;
        for (int i = 1; i < posts.Length; i++)
        {
            // Draws a new advert at boards 1, 4, 7 and so on, so each is repeated on three boards
            // in a row. The first board always draws, so the starting 0 is only a placeholder.
            advert = i % 3 == 1 ? dice.Whole(0, Signs.AdvertCount - 1) : advert;
            var (from, to) = (posts[i - 1].Shifted(wall.Side * 0.6f), posts[i].Shifted(wall.Side * 0.6f));
            var (foot, top) = (new Vector2(0, BarrierHeight), new Vector2(0, BarrierHeight + 1.7f));
            var board = new Shape() // it is read from either side
                .AddFace(from.Point(foot), from.Point(top), to.Point(top), to.Point(foot))
                .AddFace(to.Point(foot), to.Point(top), from.Point(top), from.Point(foot));
            model.Take(Signs.Adverts, Signs.Showing(board, advert));
        }
        return model;
    }

    /// <summary>A deck under the road, on piers that reach down to the land.</summary>
    public static void AddBridge(Scenery scenery, Stretch stretch, int rgb)
    {
        var course = scenery.Course;
        foreach (var piece in Scenery.Pieces(stretch))
        {
            // Follows the width of the road, as the outline's x is a share of the wall's distance
            // plus 0.9 m.
            var belly = Shapes.Sweep(
                frame =>
                    Outline
                        .Of(1, -DeckDepth, 0.4f, -3.2f, -0.4f, -3.2f, -1, -DeckDepth)
                        .Select(point => point with { X = point.X * (course.WallAt(frame.Distance) + 0.9f) })
                        .ToArray(),
                course.Frames(piece, 9),
                creaseDegrees: 5
            );
            scenery.Add(new Model().Add(Finishes.Concrete, rgb, belly));
        }
        foreach (var frame in course.Frames(stretch, 42))
        {
            // The extra metre sinks the pier's foot into the land.
            float drop = frame.Position.Y - scenery.Land.HeightAt(frame.Position) + 1;
            // Low spots need no pier, and the limit also keeps the neck below the head: at a drop
            // of 5 the neck is at -4.5 and the head at -2.6.
            if (drop < 5 || CrossesRoad(course, frame))
                continue;
            // Half an outline, mirrored: with a drop of 20 the shaft rises from -20 to -7, then
            // spreads to 7 m on either side at -2.6.
            var pier = Shapes.Extrude(
                Outline.Mirrored(Outline.Of(3, -drop, 2.5f, -MathF.Min(drop - 0.5f, 7), 7, -2.6f)),
                2.5f
            );
            scenery.Add(
                new Model { Reach = Chunks.Long }.Add(
                    Finishes.Concrete,
                    rgb,
                    pier.Placed(frame.Position, frame.Forward.Flat())
                )
            );
        }
    }

    /// <summary>
    /// A tube over the road between an inner and an outer outline with equally many points, which run from left to right.
    /// </summary>
    public static Model Tunnel(
        Course course,
        Stretch stretch,
        Vector2[] inner,
        Vector2[] outer,
        Finish finish,
        int rgb,
        float roughness = 0
    )
    {
        var frames = course.Frames(stretch, 6);
        // The inner wall is turned to face the road. The portals close the gap between both
        // outlines at the ends, and the far one is turned to face the other way.
        var tube = new Shape(
            Shapes.Sweep(inner, frames).InsideOut(),
            Shapes.Sweep(outer, frames),
            Portal(frames[0]),
            Portal(frames[^1]).InsideOut()
        );
        // A roughness of 0 gives smooth built walls, anything above it uneven ones like rock.
        return new Model().Add(finish, rgb, roughness > 0 ? tube.Roughened(roughness, 7) : tube.Smoothed(35));

        Shape Portal(PathFrame frame) =>
            Shapes.Sheet([
                [.. inner.Select(frame.Point)],
                [.. outer.Select(frame.Point)],
            ]);
    }

    /// <summary>An outline for <see cref="Tunnel"/>: upright sides under half an ellipse.</summary>
    public static Vector2[] Vault(float halfWidth, float sides, float top, int steps = 8) =>
        [
            new(-halfWidth, -3),
            .. Outline
                .Arc(default, 1, 180, 0, steps)
                .Select(point => new Vector2(point.X * halfWidth, sides + point.Y * (top - sides))),
            new(halfWidth, -3),
        ];

    /// <summary>Pairs of strip lights along a tunnel.</summary>
    public static void AddTunnelLamps(
        Scenery scenery,
        Stretch stretch,
        float lane,
        float height,
        float spacing = 16
    )
    {
        var color = scenery.Track.Atmosphere.TunnelLight;
        var pair = new Model { Reach = Chunks.Middle }
            .Add(
                Finishes.Glow,
                color + Color.Grey,
                Shapes.Box(0.5f, 0.25f, 4).Moved(lane, height, 0).Mirrored()
            )
            .Add(Finishes.Plain, 0x2a2a2e, Kit.Post(0.1f, 3, lane, height, 1.5f).Mirrored().Around(2));
        // The lights hang half a metre further in and a metre lower than the strips. Being part of
        // the model, they come along with each copy.
        foreach (int side in Scenery.Sides)
            pair.Lamp(side * (lane - 0.5f), height - 1, 0, color.Shaded(0.62f), height + 10, 2.6f);
        // Keeps the lamps 7 m clear of both mouths: a tunnel from 100 to 200 is lit from 107 to
        // 193.
        scenery.Around(pair, stretch.Grown(-7).Every(spacing));
    }

    /// <summary>
    /// Looks 6 m past both ends, so the bend barrier begins shortly before the bend. The limit is
    /// the same 170 m below which RoadSurface lays kerbs.
    /// </summary>
    static bool IsInBend(Course course, Stretch stretch) => course.LeastRadius(stretch.Grown(6)) < 170;

    static Shape BarrierFace(WallRun wall) =>
        Shapes
            .Grid(
                Math.Max(1, Maths.Round(wall.Stretch.Length / 6)),
                1,
                (u, v) =>
                {
                    // The two sides run in opposite directions, so that both faces look towards
                    // the road.
                    float distance = float.Lerp(wall.Stretch.From, wall.Stretch.To, wall.Side < 0 ? u : 1 - u);
                    return wall.Course.PointAt(
                        distance,
                        wall.Side * (wall.Course.WallAt(distance) + float.Lerp(-0.05f, 0.2f, v)),
                        float.Lerp(-0.1f, BarrierHeight, v)
                    );
                }
            )
            .MappedInto(new(0, 0.02f), new(1, 0.96f));

    /// <summary>
    /// Searches the rest of the lap, leaving out 100 m before and after the frame: at 500 on a 3000
    /// m lap, from 600 to 3400. Only the distance on the map counts, so a road far below is found
    /// too and no pier stands on it.
    /// </summary>
    static bool CrossesRoad(Course course, PathFrame frame) =>
        course
            .Frames(new(frame.Distance + 100, frame.Distance + course.Length - 100), 10)
            .Any(other => (other.Position - frame.Position).Flat().Length() < 24);

    /// <summary>Striped blocks on the two points where the walls of the lap and of the shortcut meet, and a sign over each mouth.</summary>
    static void AddNoses(Scenery scenery, Shortcut shortcut)
    {
        var island = scenery.Track.Island[^1];
        var nose = new Model { Reach = Chunks.Middle }.Add(
            Finishes.Hazard,
            0xffffff,
            Kit.Block(1.3f, 2.6f, 1.3f)
        );
        // The island's stretch is measured along the shortcut, so its distances are looked up on
        // that course and not on the lap.
        foreach (float distance in (float[])[island.Stretch.From + 2.5f, island.Stretch.To - 2.5f])
            scenery.Put(
                nose,
                shortcut.Course.PointAt(distance, island.Side * (shortcut.Course.WallAt(distance) + 0.7f))
            );
        foreach (var (end, tip) in scenery.Track.Dividers)
            scenery.Add(
                new Model { Reach = Chunks.Middle }.Add(
                    Finishes.Hazard,
                    0xffffff,
                    Shapes.Beam(end, tip, 0.3f, 2 * BarrierHeight)
                )
            );
        var cut = shortcut.Course;
        // With walls at 5 m the posts stand at 5.8 m and the beam is 12.2 m long, flush with their
        // outer sides. The width at the shortcut's start serves for both mouths.
        var gantry = new Model { Reach = Chunks.Middle }
            .Add(
                Finishes.Hazard,
                0xffffff,
                Kit.Post(0.6f, 10, cut.WallAt(0) + 0.8f).Mirrored(),
                Kit.Block(2 * cut.WallAt(0) + 2.2f, 0.6f, 0.6f, y: 9.6f)
            )
            .Add(Signs.Lightboxes, 0xffffff, Signs.Board(Signs.Shortcut, 12, 0, 8.4f, -0.35f).Around(2));
        foreach (float distance in (float[])[island.Stretch.From + 8, island.Stretch.To - 8])
            scenery.Put(gantry, cut.PointAt(distance), cut.PoseAt(distance).Rotation.ToEuler().Y);
    }
}
