/*
 * Cuts, colours and sinks parts of the body panels by means of flat figures drawn in one of the
 * car's views. Everything rests on Cut, which divides a shape by a figure: Marking lifts the inner
 * piece slightly to make a coloured overlay, while Stripe, and Recess at close detail, store the
 * divided panels back in skin. Later cuts read that changed skin, which is why the order of calls
 * matters. Plate cuts solid instead, so openings made in skin do not pierce it. Lamps also pass
 * through NoteLamp, which records their places in shell.
 */
namespace Darodo.Content;

// Work on the panels themselves. Figures must be convex. Openings come first, so that markings stop at their edges.
sealed partial class Coachwork
{
    /// <summary>A rectangle between two corners.</summary>
    public Vector2[] Oblong(float left, float bottom, float right, float top, float rounding = 0) =>
        Round(Outline.Of(left, bottom, right, bottom, right, top, left, top), rounding);

    /// <summary>
    /// A full arc ends on the point where it began. The last point is dropped, since an edge of no
    /// length has no direction to cut along.
    /// </summary>
    public Vector2[] Spot(float across, float up, float radius) =>
        Outline.Arc(new(across, up), radius, 0, 360, fine.Sides(20))[..^1];

    /// <summary>Colours a figure. One on a higher <paramref name="layer"/> covers those below.</summary>
    public void Mark(Aspect aspect, Vector2[] figure, Trim trim, int layer = 1) =>
        Fit(Marking(aspect, figure, layer), trim);

    /// <summary>A line through the points (across, up, across, up...).</summary>
    public void Pinstripe(Aspect aspect, float width, Trim trim, params float[] points)
    {
        var line = Outline.Of(points);
        // A line no wider than fine.ThinnestLine is left out altogether. Each pair of neighbouring
        // points becomes its own four-cornered figure, because a bent line as a whole need not be
        // convex; fewer than two points give nothing.
        foreach (var (from, to) in width > fine.ThinnestLine ? line.Zip(line.Skip(1)) : [])
        {
            // Half the width, at right angles to the segment. From (0, 0) to (1, 0) it points up,
            // so the corners run lower left, lower right, upper right, upper left, the same way
            // round as in Oblong.
            var side = new Vector2(from.Y - to.Y, to.X - from.X).Unit() * width / 2;
            Mark(aspect, [from - side, to - side, to + side, from + side], trim, 3);
        }
    }

    public void Seam(Aspect aspect, params float[] points) => Pinstripe(aspect, 0.009f, Trim.Void, points);

    /// <summary>
    /// A stripe over the whole length of the car, between two distances from the centre line. It colours the panels
    /// themselves: a marking laid on them would sink into the first dent.
    /// </summary>
    public void Stripe(float inner, float outer, Trim trim)
    {
        // The range from -4 to 4 is meant to reach past both ends of the car. Only one side needs
        // cutting, as the skin is mirrored.
        var (striped, rest) = Cut(skin, Aspect.Top, Oblong(inner, -4, outer, 4));
        skin = rest + trim.On(striped);
    }

    public void Door(float front, float rear, float low, float high)
    {
        // The line is left open along the top, where the window begins, and cuts off the lower
        // rear corner.
        Seam(
            Aspect.Side,
            front,
            high,
            front + 0.03f,
            (low + high) / 2,
            front - 0.03f,
            low,
            rear + 0.12f,
            low,
            rear,
            low + 0.2f,
            rear - 0.03f,
            high
        );
        if (fine.Finest)
            Fit(Block(0.03f, 0.028f, 0.15f).Moved(OnSide(rear + 0.15f, high - 0.15f)), Trim.Chrome);
    }

    /// <summary>
    /// Drawn from the centre line outwards; the mirror image supplies the other half.
    /// </summary>
    public void Bonnet(float halfWidth, float front, float rear) =>
        Seam(Aspect.Top, 0, front, halfWidth * 0.92f, front - 0.06f, halfWidth, rear);

    /// <summary>Sinks a figure into the panel, with a frame round it.</summary>
    public Shape Recess(Aspect aspect, Vector2[] figure, Trim floor, Trim? frame = null, float depth = 0.05f)
    {
        var (panel, rest) = Cut(skin, aspect, figure);
        // Coarse detail cuts no hole. The floor colour is laid 0.006 above the panel, and the
        // returned shape lies at 0.01 so that bars or glass made from it cover the floor. The
        // frame is not drawn.
        if (!fine.Close)
        {
            Fit(panel.Inflated(0.006f), floor);
            return panel.Inflated(0.01f);
        }
        // This must come before the frame is marked. The frame's figure is 0.018 larger all round,
        // and only with the opening gone from skin does it come out as a ring and not as a lid.
        skin = rest;
        var inwards = -aspect.Outward * depth;
        Fit(panel.Moved(inwards), floor, always: true);
        Fit(OffCentre(panel.Walls(inwards)), Trim.Void, always: true);
        if (frame is { } trim)
            Mark(aspect, Outline.Inset(figure, -0.018f), trim, 4);
        // Callers build bars and glass from this piece, a quarter of the way in. At a depth of
        // 0.05 it lies 0.0125 behind the panel and 0.0375 in front of the floor.
        return panel.Moved(inwards * 0.25f);
    }

    /// <summary>An opening with mesh behind it, and level and upright bars across it.</summary>
    public void Grille(Aspect aspect, Vector2[] figure, Trim frame, int level = 0, int upright = 0)
    {
        var mouth = Recess(aspect, figure, Trim.Mesh, frame, 0.06f);
        if (fine.Rounding == 0)
            return;
        Fit(Bars(mouth, aspect.Upward, level, 0.3f), frame);
        // Upright bars are halved below close detail, rounding down, so 5 become 2.
        Fit(Bars(mouth, aspect.Across, fine.Close ? upright : upright / 2, 0.32f), frame);
    }

    /// <summary>Bolts a plate over a figure, with a rivet in each corner.</summary>
    public void Plate(Aspect aspect, Vector2[] figure, Trim trim, float thickness = 0.025f, bool riveted = true)
    {
        var patch = Cut(solid, aspect, figure).Inside;
        var lift = aspect.Outward * thickness;
        // The patch is lifted by its thickness, and the side walls that hide the gap are added
        // only above the coarsest level.
        Fit(fine.Rounding > 0 ? patch.Moved(lift) + OffCentre(patch.Walls(lift)) : patch.Moved(lift), trim);
        // Rivets start on the panel and are one and a half thicknesses long, so they stand half a
        // thickness above the plate.
        foreach (var corner in riveted && fine.Finest ? Outline.Inset(figure, 0.035f) : [])
            Fit(Rod(On(aspect, corner), On(aspect, corner) + lift * 1.5f, 0.016f, 0.011f), Trim.Chrome);
    }

    /// <summary>A row of slots, each the same figure a step further on.</summary>
    public void Vents(Aspect aspect, Vector2[] figure, int count, float across, float up)
    {
        for (int i = 0; i < count; i++)
        {
            // Slot i is the first figure moved i steps, so the first slot stays where it was
            // drawn.
            Vector2[] slot = [.. figure.Select(point => point + new Vector2(across, up) * i)];
            if (fine.Finest)
                Recess(aspect, slot, Trim.Void, depth: 0.025f);
            else
                Mark(aspect, slot, Trim.Void, 4);
        }
    }

    /// <summary>A lamp cluster let into the nose or the tail, divided into cells.</summary>
    public void Lamp(Aspect aspect, Vector2[] figure, Trim lens, int cells = 1)
    {
        // The glass is made from the piece Recess returns, so it sits inside the opening. At close
        // detail it is drawn in by 0.012, which leaves a dark edge.
        var opening = Recess(aspect, figure, Trim.Black, Trim.Black, 0.03f);
        var glass = fine.Close ? Cut(opening, aspect, Outline.Inset(figure, 0.012f)).Inside : opening;
        var box = glass.Extent;
        // With several cells the strips fill 86 percent of their share, leaving dark dividers.
        // OffCentre here is height in the cluster, from -1 at the bottom to 1 at the top, and not
        // distance from a centre as in Lantern.
        Fit(
            cells > 1 && fine.Rounding > 0 ? Bars(glass, aspect.Across, cells, 0.86f) : glass,
            lens with
            {
                OffCentre = point => (point.Y - box.Centre.Y) / box.HalfSize.Y,
            },
            always: true
        );
        // A figure that misses the panels gives no triangles, and then no lamp is recorded either.
        // The place is the average of the corners, put on the surface.
        if (glass.TriangleCount > 0)
            NoteLamp(
                aspect,
                On(aspect, figure.Aggregate(Vector2.Add) / figure.Length),
                MathF.Min(0.4f, glass.Extent.Size.Length()),
                lens
            );
    }

    public void RoundLamp(Aspect aspect, float x, float y, float radius, Trim lens, float standOut = 0.025f)
    {
        var place = On(aspect, new(x, y)) + aspect.Outward * standOut;
        Lantern(place, aspect.Outward, radius, lens, Trim.Chrome);
        NoteLamp(aspect, place, radius * 3, lens);
    }

    /// <summary>A free-standing headlamp.</summary>
    public void Headlamp(Vector3 place, float radius, Trim lens, Trim bucket)
    {
        Lantern(place, Direction.Forward, radius, lens, bucket);
        // Noted as a front lamp wherever it stands, so a red lens would not be recorded.
        NoteLamp(Aspect.Front, place, radius * 3, lens);
    }

    public void NumberPlate(float y)
    {
        var place = OnRear(0, y) + Direction.Back * 0.012f;
        FitOne(Block(0.34f, 0.12f, 0.02f).Moved(place), Trim.Matt(0xd9cf9f));
        // The number follows from the axle positions, so the same car keeps the same plate. With
        // axles at 1.3 and -1.3 it is 11993, and the loop takes 3, 9, 9 and 1, lowest digit first.
        // It must not be negative, because Digit uses each remainder as an index.
        int number = (int)(stance.FrontAxle * 7919 - stance.RearAxle * 1307);
        for (int i = 0; i < 4 && fine.Close; i++, number /= 10)
            FitOne(
                Digit(number % 10)
                    .Moved(place + new Vector3(i * 0.068f - 0.115f + (i > 1 ? 0.026f : 0), 0, -0.012f)),
                Trim.Void,
                always: true
            );
    }

    /// <summary>Tongues of flame that stream back from a point on the flank.</summary>
    public void Flames(float z, float y, float length, float height, Trim outer, Trim inner)
    {
        for (int i = 0; i < 4; i++)
        {
            // Four tongues are spread evenly about y, at -0.375, -0.125, 0.125 and 0.375 of the
            // height.
            float level = y + height * (i - 1.5f) / 4;
            // Short and long tongues alternate and shrink slightly upwards: 0.7, 0.94, 0.616 and
            // 0.82 of the length.
            float reach = length * (i % 2 == 0 ? 0.7f : 1) * (1 - 0.06f * i);
            Vector2[] Tongue(float size) =>
                Outline.Of(
                    z + height * 0.22f * size,
                    level,
                    z,
                    level - height * 0.13f * size,
                    z - reach * 0.45f * size,
                    level - height * 0.14f * size,
                    z - reach * size,
                    level + height * 0.1f,
                    z - reach * 0.2f,
                    level + height * 0.15f * size,
                    z,
                    level + height * 0.13f * size
                );
            Mark(Aspect.Side, Tongue(1), outer);
            Mark(Aspect.Side, Tongue(0.6f), inner, 2);
        }
    }

    /// <summary>A row of slanted bars.</summary>
    public void Slashes(Aspect aspect, float start, float low, float high, int count, float pitch, Trim trim)
    {
        // The top of each bar is shifted by half its height towards lower values. Bars are half a
        // pitch wide, so gaps and bars are equal.
        float lean = (high - low) / 2;
        Shape Bar(float at) =>
            Marking(
                aspect,
                Outline.Of(at, low, at + pitch / 2, low, at + pitch / 2 - lean, high, at - lean, high),
                2
            );
        Fit(new(Enumerable.Range(0, count).Select(i => Bar(start + i * pitch))), trim);
    }

    /// <summary>A racing roundel that bears a one, which reads the same in the mirror.</summary>
    public void Roundel(float z, float y, float radius)
    {
        Mark(Aspect.Side, Spot(z, y, radius), Trim.White, 2);
        Mark(
            Aspect.Side,
            Oblong(z - radius * 0.14f, y - radius * 0.62f, z + radius * 0.14f, y + radius * 0.62f),
            Trim.Black,
            3
        );
    }

    /// <summary>Bars over one of the cabin's panes: 0 is the windscreen and the last the back light.</summary>
    public void WindowBars(Index pane, int count, Trim trim, bool upright = false, float cover = 0.35f)
    {
        var figure = cabin!.Panes().ToArray()[pane];
        // Opposite corners of the pane are held between 0 and 3 in the greenhouse's own
        // coordinates, so that bars stay within its range.
        var (low, high) = (Vector2.Max(figure[0], Vector2.Zero), Vector2.Min(figure[2], new(3)));
        var size = upright
            ? new Vector2((high.X - low.X) / count, 0)
            : new Vector2(0, (high.Y - low.Y) / count);
        for (int i = 0; i < count && fine.Rounding > 0; i++)
        {
            // Each bar is centred in its share, and along its length it spans the whole pane
            // because size is zero there. For four upright bars over a width of 1 with cover 0.22,
            // the first runs from 0.0975 to 0.1525.
            var (from, to) = (
                low + size * (i + 0.5f - cover / 2),
                high - size * (count - i - 0.5f - cover / 2)
            );
            var bar = OnGreenhouse(Oblong(from.X, from.Y, to.X, to.Y));
            // The bar is lifted 0.03 along the average of its normals, so that it stands off the
            // glass as one flat piece.
            var lift = bar.Vertices.Aggregate(Vector3.Zero, (sum, v) => sum + v.Normal).Unit() * 0.03f;
            // A pane that touches either end of the range meets its mirror image on the centre
            // line. A sideways lift there would pull the halves apart, so it is set to zero.
            lift.X = low.X == 0 || high.X == 3 ? 0 : lift.X;
            Fit(fine.Close ? bar.Moved(lift) + OffCentre(bar.Walls(lift)) : bar.Moved(lift), trim);
        }
    }

    /// <summary>
    /// Each layer adds 0.0015 of height, which keeps overlays from flickering against the panel and
    /// decides which one is seen.
    /// </summary>
    Shape Marking(Aspect aspect, Vector2[] figure, int layer) =>
        Cut(skin, aspect, figure).Inside.Inflated(0.0015f * layer);

    (Shape Inside, Shape Outside) Cut(Shape panels, Aspect aspect, Vector2[] figure)
    {
        float depth = Depth(aspect);
        // A point is inside when every limit is positive. The figure's edges each give one limit,
        // hence the need for convex figures. The normal test drops surfaces turned more than about
        // 83 degrees from the view, and the depth test drops those lying too far back. Cut itself
        // changes no field.
        return panels.Split([
            .. Outline.Limits(figure, aspect.Flatten),
            v => Vector3.Dot(v.Normal, aspect.Outward) - 0.12f,
            v => Vector3.Dot(v.Position, aspect.Outward) - depth,
        ]);
    }

    /// <summary>Drops the wall that a half panel would otherwise get where it meets its mirror image.</summary>
    static Shape OffCentre(Shape walls) => walls.Where((centre, _) => centre.X > 0.001f);

    /// <summary>A figure of up to seven strokes, facing backwards.</summary>
    static Shape Digit(int value)
    {
        // From the lowest bit: bottom, middle, top, lower left, lower right, upper left, upper right.
        int[] strokes = [0x7d, 0x50, 0x4f, 0x57, 0x72, 0x37, 0x3f, 0x54, 0x7f, 0x77];
        Shape Stroke(int i) =>
            i < 3
                ? Shapes.Quad(0.048f, 0.014f).Moved(0, (i - 1) * 0.033f, 0)
                : Shapes.Quad(0.014f, 0.044f).Moved(i % 2 == 0 ? 0.017f : -0.017f, i > 4 ? 0.018f : -0.018f, 0);
        // The value must be from 0 to 9. Bit i of its entry switches stroke i on.
        return new(Enumerable.Range(0, 7).Where(i => (strokes[value] >> i & 1) == 1).Select(Stroke));
    }

    static Shape Bars(Shape panel, Vector3 axis, int count, float cover)
    {
        // Measured from the corner with the lowest coordinates, so the axis must point in a
        // positive direction; otherwise the length turns negative and the strips come out empty.
        var (start, length) = (Vector3.Dot(panel.Extent.Min, axis), Vector3.Dot(panel.Extent.Size, axis));
        return new(
            Enumerable
                .Range(0, count)
                .Select(i =>
                {
                    // A length of 0.6 with three bars and a cover of 0.3 gives strips 0.06 wide,
                    // centred 0.1, 0.3 and 0.5 from the start.
                    var (middle, half) = (start + length * (i + 0.5f) / count, length / count * cover / 2);
                    return panel
                        .Split(
                            v => Vector3.Dot(v.Position, axis) - middle + half,
                            v => middle + half - Vector3.Dot(v.Position, axis)
                        )
                        .Inside;
                })
        );
    }

    /// <summary>
    /// The profiles are for a radius of 1, with the glass meeting the bucket at zero and bulging
    /// forwards from there. Nothing is recorded in shell; callers that want a working lamp call
    /// NoteLamp themselves.
    /// </summary>
    void Lantern(Vector3 place, Vector3 facing, float radius, Trim lens, Trim bucket)
    {
        Shape Turned(params float[] profile) =>
            Shapes
                .Lathe(Outline.Of(profile), fine.Sides(20))
                .Scaled(radius)
                .Turned(pitch: 90)
                .Placed(place, facing);
        if (fine.Rounding > 0)
            Fit(
                fine.Close
                    ? Turned(0, -1.7f, 0.8f, -1.2f, 1.16f, -0.3f, 1.16f, 0.08f, 1, 0.12f, 0.96f, 0)
                    : Turned(0, -1.7f, 1.16f, -0.4f, 1, 0),
                bucket
            );
        Fit(
            fine.Close ? Turned(1, 0, 0.6f, 0.18f, 0, 0.26f) : Turned(1, 0, 0, 0.2f),
            lens with
            {
                OffCentre = point => (point - place).Across(facing).Length() / radius,
            },
            always: fine.Rounding > 0 || radius > 0.06f
        );
    }

    void NoteLamp(Aspect aspect, Vector3 place, float size, Trim lens)
    {
        // Red lenses count only at the rear, and other lenses only elsewhere. An amber lens is
        // recorded only while no headlamp is, so fit headlamps before amber lamps if the amber
        // ones are not to be counted.
        if (
            aspect == Aspect.Rear != (lens == Trim.RedLamp)
            || lens == Trim.AmberLamp && shell.HeadLamps.Count > 0
        )
            return;
        var lamps = aspect == Aspect.Rear ? shell.TailLamps : shell.HeadLamps;
        lamps.Add((place, size, lens.Color));
        lamps.Add((place with { X = -place.X }, size, lens.Color));
    }
}
