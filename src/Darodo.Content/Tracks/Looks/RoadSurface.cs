/*
 * Builds the meshes of one road piece by piece: asphalt, verges and everything painted on top.
 * Each is a Band, a ribbon swept along the road's frames between a left and a right lane that may
 * change with distance. Paint lifts such a band just above the asphalt and brightens its colour.
 * Paved, Bed and Edge fix the widths that all of them share, so neighbouring bands meet without
 * gaps.
 */
namespace Darodo.Content;

/// <summary>The paving of one road, the paint on it and the verges beside it. Texture coordinates are lane and distance.</summary>
sealed class RoadSurface(Track track, Course road)
{
    const float Step = 4;

    /// <summary>Metres above the asphalt at which shadows and stains must lie, to cover its paint too.</summary>
    public const float AbovePaint = 0.055f;

    /// <summary>
    /// Has to stay below AbovePaint, or shadows and stains would vanish under the paint. On the
    /// shortcut, paint lies at -0.06 + 0.025 = -0.035, still under the lap's asphalt.
    /// </summary>
    const float PaintLift = 0.025f;
    /// <summary>
    /// Bends tighter than this radius in metres get kerbs.
    /// </summary>
    const float KerbedRadius = 170;
    /// <summary>
    /// Metres at both ends of the lap that are kept free of lane dashes, leaving room for the grid
    /// boxes.
    /// </summary>
    const float GridReach = 58;
    const float PaintBrightness = 1.65f; // the asphalt's grain is about half as bright as white

    readonly TrackStyle style = track.Style;
    readonly Verge verge = new(track, road);
    readonly RoadMark[] marks = [.. track.Marks];

    // Where two roads overlap, the shortcut goes underneath.
    float Level => road.IsLap ? 0 : -0.06f;

    public Shape Asphalt(Stretch piece)
    {
        // Four strips, each half of the paved half-width: with 8 m to a side they run from -8 to
        // -4, -4 to 0, 0 to 4 and 4 to 8.
        var shape = new Shape();
        for (int strip = -2; strip < 2; strip++)
            shape.Add(
                Band(piece, distance => (strip * Paved(distance) / 2, (strip + 1) * Paved(distance) / 2), Level)
            );
        return shape.Painted(style.RoadColor.Shaded(road.IsLap ? 2 : 1.75f));
    }

    /// <summary>
    /// Where the paving reaches the bed, a verge has no width and Band leaves out its faces.
    /// </summary>
    public Shape Verges(Stretch piece, Color color) =>
        new Shape(
            Band(piece, distance => (-Bed(distance), -Paved(distance)), Level),
            Band(piece, distance => (Paved(distance), Bed(distance)), Level)
        ).Painted(color);

    public Shape Markings(Stretch piece)
    {
        var shape = new Shape();
        // A shortcut gets dashes along its middle and nothing else.
        if (!road.IsLap)
            return shape.Add(
                piece
                    .Every(12)
                    .SkipLast(1)
                    .Select(from => Patch(new(from, from + 5), 0, 0.3f, style.Kerb.Item1))
            );
        foreach (int side in Scenery.Sides)
        {
            shape.Add(Paint(piece, distance => Across(side * (Edge(distance) - 0.3f), 0.3f), style.EdgeLines));
            if (style.LaneLines is { } dashes)
                shape.Add(
                    piece
                        .Every(12)
                        .SkipLast(1)
                        .Where(from => road.Whole.Grown(-GridReach).Holds(from))
                        .Select(from => Patch(new(from, from + 4.5f), side * 3.3f, 0.24f, dashes))
                );
            shape.Add(Kerb(piece, side));
        }
        // Drawn with the first piece only, which must therefore start at exactly 0.
        if (piece.From == 0)
            shape.Add(LapLine());
        // A mark goes whole to the piece that holds its middle, even if it sticks out over the
        // end. Wrapping finds the piece for marks across the start: on a 3000 m lap, a middle of
        // 3005 counts as 5.
        return shape.Add(
            marks.Where(mark => piece.Holds(Maths.Wrap(mark.Stretch.Middle, road.Length))).Select(Mark)
        );
    }

    /// <summary>
    /// Slant is spread evenly over the length, so lane 1 with a slant of 4 is at lane 3 halfway.
    /// The length must not be zero, as it is divided by. Marks wider than the road are cut to the
    /// paving.
    /// </summary>
    Shape Mark(RoadMark mark) =>
        Paint(
            mark.Stretch,
            distance =>
                OnPaving(
                    distance,
                    Across(
                        mark.Lane + mark.Slant * (distance - mark.Stretch.From) / mark.Stretch.Length,
                        mark.Width
                    )
                ),
            mark.Color
        );

    IEnumerable<Shape> Kerb(Stretch piece, int side)
    {
        // An even number of blocks ends on the second colour, so the next piece can start with the
        // first again.
        float[] cuts = [.. Enumerable.Range(0, 25).Select(i => piece.From + piece.Length * i / 24)];
        return from i in Enumerable.Range(0, cuts.Length - 1)
            where MathF.Abs(road.CurvatureAt(cuts[i])) * KerbedRadius > 1
            select Paint(
                new(cuts[i], cuts[i + 1]),
                distance => Across(side * (Edge(distance) + 0.55f), 1.3f),
                i % 2 == 0 ? style.Kerb.Item1 : style.Kerb.Item2
            );
    }

    /// <summary>The chequered line, and the boxes of both grids.</summary>
    IEnumerable<Shape> LapLine()
    {
        // A half-width of 7.5 m gives columns -6 to 5. The remainder of a negative odd sum is -1,
        // which still counts as dark.
        int squares = (int)road.HalfWidthAt(0) - 1;
        for (int row = -2; row < 2; row++)
        for (int column = -squares; column < squares; column++)
            yield return Patch(
                new(row, row + 1),
                column + 0.5f,
                1,
                Color.White.Shaded((row + column) % 2 == 0 ? 1 : 0.1f)
            );

        foreach (int way in Scenery.Sides)
        foreach (var slot in Enumerable.Range(0, Route.GridSlots).Select(Route.SlotOffset))
        {
            // The second way mirrors the grid for a race in the other direction. The arms start at
            // the back of the nose bar, and their outer edges, at 1.5 m, are flush with its ends.
            float nose = way * (Route.GridDistance + slot.Z + 3);
            float lane = way * slot.X;
            yield return Patch(new(nose - 0.15f, nose + 0.15f), lane, 3, Color.White);
            foreach (int side in Scenery.Sides)
                yield return Patch(
                    new Stretch(nose - way, nose - way).Grown(0.85f),
                    lane + side * 1.4f,
                    0.2f,
                    Color.White
                );
        }
    }

    /// <summary>
    /// Reaches a little past the wall line, so that the ground runs on under the foot of the
    /// barrier.
    /// </summary>
    float Bed(float distance) => road.WallAt(distance) + 0.1f;

    float Paved(float distance) => MathF.Min(verge.PavedAt(distance), Bed(distance));

    /// <summary>Where the edge line runs, with room beyond it for a kerb.</summary>
    float Edge(float distance) => MathF.Min(verge.PavedAt(distance), road.WallAt(distance)) - Course.Shoulder;

    static (float, float) Across(float lane, float width) => (lane - width / 2, lane + width / 2);

    (float, float) OnPaving(float distance, (float Left, float Right) lanes)
    {
        float edge = Paved(distance);
        return (Math.Clamp(lanes.Left, -edge, edge), Math.Clamp(lanes.Right, -edge, edge));
    }

    Shape Patch(Stretch stretch, float lane, float width, Color color) =>
        Paint(stretch, _ => Across(lane, width), color);

    Shape Paint(Stretch stretch, Func<float, (float, float)> lanes, Color color) =>
        Band(stretch, lanes, Level + PaintLift).Painted(color.Shaded(PaintBrightness));

    Shape Band(Stretch stretch, Func<float, (float Left, float Right)> lanes, float height)
    {
        var band = new Shape();
        foreach (var frame in road.Frames(stretch, Step))
        {
            var (left, right) = lanes(frame.Distance);
            band.AddVertex(frame.Point(new(left, height)), new(left, frame.Distance), frame.Up);
            int last = band.AddVertex(frame.Point(new(right, height)), new(right, frame.Distance), frame.Up);
            // Joins this pair of vertices to the pair before it. A quad is left out only if it has
            // no width at either end, so tapers keep their tips.
            if (last > 1 && (right > left || band.Vertices[last - 2].Uv.X > band.Vertices[last - 3].Uv.X))
                band.Indices.AddRange(last - 3, last - 1, last, last - 3, last, last - 2);
        }
        return band;
    }
}
