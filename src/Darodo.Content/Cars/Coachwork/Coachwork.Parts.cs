/*
 * Builds common fittings such as bumpers, mirrors, exhausts, wings, scoops, engines and
 * suspension. Block, Rod, Pipe, Slab and Barrel form the toolbox: they pick side counts and bevels
 * from fine and return a shape without fitting it. The other public methods place such shapes by
 * measuring the body, or from stance, cabin or a given point, and pass them to Fit, which mirrors
 * them, or to FitOne. Muzzle finishes the exhausts, and TailPipes also records its mouths in
 * shell.Exhausts. Mirrors needs cabin to be set first.
 */
namespace Darodo.Content;

// Parts that road and racing cars have.
sealed partial class Coachwork
{
    /// <summary>
    /// Edges are bevelled only at close detail and when the smallest side exceeds six times the
    /// thinnest line. The bevel is 22 percent of that side, at most 0.03: a side of 0.06 gets
    /// 0.0132, and one of 0.2 gets 0.03.
    /// </summary>
    public Shape Block(float width, float height, float length) =>
        MathF.Min(width, MathF.Min(height, length)) > fine.ThinnestLine * 6 && fine.Close
            ? Shapes.BevelledBox(
                width,
                height,
                length,
                MathF.Min(0.03f, MathF.Min(width, MathF.Min(height, length)) * 0.22f)
            )
            : Shapes.Box(width, height, length);

    public Shape Rod(Vector3 from, Vector3 to, float radius, float? endRadius = null) =>
        Shapes.Rod(
            from,
            to,
            radius,
            fine.Sides(
                radius > 0.06f ? 20
                : radius > 0.02f ? 10
                : 6
            ),
            endRadius
        );

    /// <summary>
    /// Bends are rounded at 3.5 times the pipe's radius, but only at close detail; otherwise the
    /// points are joined by straight runs.
    /// </summary>
    public Shape Pipe(float radius, params Vector3[] points) =>
        Shapes.Tube(
            fine.Close ? Outline.Rounded(points, radius * 3.5f, fine.Rounding - 1) : points,
            radius,
            fine.Sides(10)
        );

    /// <summary>A flat part drawn from the side (z, y, z, y...) and standing at <paramref name="x"/>.</summary>
    public Shape Slab(float x, float thickness, params float[] figure) =>
        Shapes
            .Extrude(Outline.Of(figure), thickness, fine.Close ? MathF.Min(0.008f, thickness * 0.3f) : 0)
            .Turned(yaw: -90)
            .Moved(x, 0, 0);

    /// <summary>Something round that lies along z, from (radius, z) pairs listed back to front.</summary>
    public Shape Barrel(params float[] profile) =>
        Shapes
            .Lathe(
                Outline.Of(profile),
                fine.Sides(
                    profile.Where((_, i) => i % 2 == 0).Max() switch
                    {
                        > 0.2f => 32,
                        > 0.046f => 20,
                        _ => 13,
                    }
                ),
                fine.Close ? 42 : 75
            )
            .Turned(pitch: 90);

    /// <summary>
    /// Runs one bar round an end of the car, shaped as a parabola that clears the panels and then
    /// turns back at the corners. The end must have some part of solid well out from its depth
    /// plane, since Max fails on an empty sequence.
    /// </summary>
    public void Bumper(Aspect end, float y, float height, Trim trim, float standOut = 0.05f)
    {
        float width = solid
            .Vertices.Where(v => Vector3.Dot(v.Position, end.Outward) > Depth(end) + 0.6f)
            .Max(v => v.Position.X);
        int steps = 1 + fine.Rounding;
        // A parabola in front of the panels, so that the bar bridges the gaps between nose and wings.
        float Reach(float share) => Vector3.Dot(On(end, new(width * 0.84f * share, y)), end.Outward);
        // The bow is how far the panels fall back between the centre and the bar's outer point,
        // but at least 0.03, so that a flat end still gets a slight curve.
        float bow = MathF.Max(0.03f, Reach(0) - Reach(1));
        // Tests seven places and takes the furthest apex that any of them asks for, so the bar
        // clears the panels at each. With a reach of 2.0 at the centre and 1.9 at the end, the bow
        // is 0.1; if nothing between sticks out further, the apex is 2.02 at the default standOut.
        float apex =
            Enumerable.Range(0, 7).Select(i => i / 6f).Max(share => Reach(share) + bow * share * share)
            + standOut
            - 0.03f;
        Vector3[] half =
        [
            .. Enumerable
                .Range(0, steps + 1)
                .Select(i => i / (float)steps)
                .Select(share => end.Raise(new(width * 0.84f * share, y), apex - bow * share * share)),
        ];
        // Two points carry the bar round the corner and back along the wing. Both are measured
        // from the last point of the parabola, because half still holds the old array while the
        // new one is built.
        half =
        [
            .. half,
            half[^1] + new Vector3(width * 0.11f, 0, 0) - end.Outward * 0.09f,
            half[^1] + new Vector3(width * 0.14f, 0, 0) - end.Outward * 0.26f,
        ];
        // The mirrored half skips the centre point, which would otherwise occur twice and give the
        // sweep a segment of no length. The line covers both sides, hence FitOne.
        Vector3[] line = [.. half.Skip(1).Reverse().Select(p => p with { X = -p.X }), .. half];
        FitOne(
            Shapes.SweepSolid(Round(Outline.Rectangle(0.1f, height), 0.03f), PathFrame.Along(line), 60),
            trim
        );
    }

    public void Splitter(float y, Trim trim, float reach = 0.1f)
    {
        // Half the width of the nose, taken from the foremost 0.45 of the car.
        float nose = solid
            .Vertices.Where(v => v.Position.Z > shell.Panels.Max.Z - 0.45f)
            .Max(v => v.Position.X);
        Vector2[] edge =
        [
            .. new[] { 0, 0.35f, 0.65f, 0.88f }
                .Select(share => OnFront(nose * share, y + 0.06f))
                .Select(point => new Vector2(point.X, point.Z + reach)),
        ];
        // The rear edge stops 0.08 ahead of the front tyres.
        float back = stance.FrontAxle + stance.FrontRadius + 0.08f;
        // The side corner is kept at least 0.02 ahead of the rear edge. On a short or strongly
        // curved nose the outline would otherwise fold over itself.
        var plan = Outline.Mirrored([
            .. edge,
            new(nose + 0.03f, MathF.Max(back + 0.02f, edge[^1].Y - 0.14f)),
            new(nose + 0.03f, back),
        ]);
        FitOne(Shapes.Extrude(plan, 0.035f, fine.Close ? 0.008f : 0).Turned(pitch: 90).Moved(0, y, 0), trim);
    }

    public void Diffuser(float halfWidth, float top)
    {
        // The figure reaches to -1, well past the centre line, so that its slanting cut falls only
        // on the outer side.
        Mark(Aspect.Rear, Outline.Of(-1, 0, halfWidth + 0.15f, 0, halfWidth, top, -1, top), Trim.Plastic, 2);
        // Blades stand at 0.09, 0.27, 0.45 and so on, short of halfWidth. Starting at half a step
        // keeps the middle pair 0.18 apart as well, once mirrored.
        for (float x = 0.09f; x < halfWidth; x += 0.18f)
        {
            float z = OnRear(x, top - 0.08f).Z;
            Fit(
                Slab(
                    x,
                    0.016f,
                    z + 0.35f,
                    top - 0.3f,
                    z - 0.06f,
                    top - 0.27f,
                    z - 0.03f,
                    top - 0.1f,
                    z + 0.35f,
                    top - 0.1f
                ),
                Trim.Plastic
            );
        }
    }

    /// <summary>A blade along the sill, between the wheels.</summary>
    public void Skirts(float y, Trim trim)
    {
        var (front, rear) = (
            stance.FrontAxle - stance.FrontRadius - 0.1f,
            stance.RearAxle + stance.RearRadius + 0.1f
        );
        // The flank is measured 0.05 above the blade and halfway between the wheels, then Y is set
        // back to y, so only the sideways place comes from the panel.
        Fit(
            Block(0.14f, 0.06f, front - rear).Moved(OnSide((front + rear) / 2, y + 0.05f) with { Y = y }),
            trim
        );
    }

    public void Mirrors(Trim trim)
    {
        float z = cabin!.Foot.Front - 0.2f;
        // The height is read just ahead of the pillar's foot, although the mirror stands 0.25
        // further back, because OnTop could meet the cabin there instead of the body.
        var root = new Vector3(
            cabin.HalfWidth.Foot,
            OnTop(cabin.HalfWidth.Foot, cabin.Foot.Front + 0.05f).Y + 0.02f,
            z
        );
        var head = root + new Vector3(0.17f, 0.09f, 0);
        Fit(Rod(root, head, 0.014f), Trim.Black);
        Fit(Block(0.17f, 0.095f, 0.08f).Turned(yaw: 12).Moved(head), trim);
    }

    public void TailPipes(float x, float y, float radius = 0.05f, int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            // Mouths are 2.3 radii apart, which leaves 0.3 of a radius between pipes: 0.015 at the
            // default size.
            var mouth = OnRear(x + i * radius * 2.3f, y) + Direction.Back * 0.09f;
            Muzzle(mouth, Direction.Back, radius, 0.3f, Trim.Chrome);
            // However many pipes there are, one mouth on each side is recorded.
            if (i == 0)
                shell.Exhausts.AddRange(mouth, mouth with { X = -mouth.X });
        }
    }

    /// <summary>An open pipe end.</summary>
    public void Muzzle(Vector3 mouth, Vector3 facing, float radius, float length, Trim trim)
    {
        // The last pair folds the rim inwards to 0.8 of the radius, where the dark bore begins.
        var pipe = Barrel(radius * 0.9f, -length, radius, 0, radius * 0.8f, 0).Placed(mouth, facing);
        Fit(pipe, trim);
        // The bore is fitted with always, so the pipe is tested first; a bore could otherwise
        // remain where its pipe had been left out.
        if (fine.Rounding > 0 && IsWorthFitting(pipe))
            Fit(Barrel(radius * 0.8f, 0, 0, -radius).Placed(mouth, facing), Trim.Void, always: true);
    }

    public void SidePipes(float y, Trim trim)
    {
        var (front, rear) = (
            stance.FrontAxle - stance.FrontRadius - 0.16f,
            stance.RearAxle + stance.RearRadius + 0.16f
        );
        // Measured at the middle of the car and slightly above the pipe, then moved out by 0.06 to
        // stand clear of the sill.
        float x = OnSide(0, y + 0.08f).X + 0.06f;
        Fit(
            Pipe(0.045f, new(x - 0.15f, y + 0.04f, front), new(x, y, front - 0.08f), new(x, y, rear + 0.1f)),
            trim
        );
        // A wider sleeve over the straight run. It stops short of both ends, so the thinner pipe
        // shows there.
        Fit(Rod(new(x, y, front - 0.35f), new(x, y, rear + 0.4f), 0.061f), Trim.Gunmetal);
        Muzzle(new(x + 0.05f, y, rear), new(0.4f, 0, -1), 0.055f, 0.16f, trim);
    }

    /// <summary>Exhausts that stand up like chimneys.</summary>
    public void Stacks(Vector3 foot, float height, float radius = 0.06f)
    {
        var top = foot + Direction.Up * height;
        Fit(Rod(foot, top, radius * 0.9f), Trim.Chrome);
        // A shield half again as wide as the pipe covers it from 10 to 60 percent of its height.
        Fit(
            Rod(foot + Direction.Up * height * 0.1f, foot + Direction.Up * height * 0.6f, radius * 1.35f),
            Trim.Steel
        );
        // The tip leans back, and its length of 0.18 brings its lower end about 0.05 below the top
        // of the pipe, so the two overlap at the bend.
        Muzzle(top + new Vector3(0, 0.1f, -0.08f), new(0, 1, -0.6f), radius, 0.18f, Trim.Chrome);
    }

    /// <summary>An aerofoil on two struts, <paramref name="rise"/> above the deck.</summary>
    public void Wing(float z, float rise, float halfSpan, Trim trim, float chord = 0.34f)
    {
        // The deck is measured where the strut will stand, at 55 percent of the half span, and
        // this height also sets the blade.
        var foot = OnTop(halfSpan * 0.55f, z + 0.1f);
        float y = foot.Y + rise;
        float lead = z + chord / 2;
        float trail = z - chord / 2;
        // A slab as thick as the whole span, centred on X = 0, makes the blade in one piece. This
        // relies on Slab spreading its thickness equally to both sides of x.
        FitOne(
            Slab(
                0,
                halfSpan * 2,
                lead,
                y,
                lead - 0.05f,
                y - 0.03f,
                z,
                y - 0.02f,
                trail,
                y + 0.07f,
                trail + 0.02f,
                y + 0.08f,
                z,
                y + 0.025f
            ),
            trim
        );
        Fit(
            Slab(
                halfSpan,
                0.02f,
                lead + 0.02f,
                y - 0.07f,
                trail + 0.05f,
                y - 0.08f,
                trail - 0.05f,
                y + 0.13f,
                z,
                y + 0.09f
            ),
            Trim.Black,
            always: fine.Rounding > 0
        );
        // The strut's foot goes 0.05 below the deck and its top meets the underside of the blade,
        // so changes to the blade's profile must keep them touching.
        Fit(
            Slab(
                foot.X,
                0.028f,
                z + 0.24f,
                foot.Y - 0.05f,
                z + 0.06f,
                foot.Y - 0.05f,
                z - 0.04f,
                y,
                z + 0.08f,
                y
            ),
            Trim.Gunmetal,
            always: true
        );
    }

    /// <summary>A lip along the edge of the tail or the roof.</summary>
    public void Ducktail(float z, float halfSpan, float rise, Trim trim)
    {
        Vector3[] Rib(float x)
        {
            // The deck is measured at the positive X, as it is the same on both sides. Each rib
            // takes its own height, so the lip follows the crown of the deck.
            float y = OnTop(MathF.Abs(x), z + 0.12f).Y;
            return
            [
                new(x, y - 0.01f, z + 0.24f),
                new(x, y + rise * 0.35f, z + 0.08f),
                new(x, y + rise, z - 0.06f),
                new(x, y + rise - 0.02f, z - 0.07f),
                new(x, y - 0.05f, z + 0.03f),
            ];
        }
        FitOne(
            Shapes.Loft([.. new[] { -1, -0.55f, 0, 0.55f, 1 }.Select(share => Rib(share * halfSpan))]),
            trim
        );
    }

    /// <summary>A tail fin that rises from <paramref name="front"/> to its tip.</summary>
    public void Fins(float x, float front, float rear, float rise, Trim trim, float thickness = 0.05f)
    {
        // The rear height is taken 0.25 ahead of the end, where the deck has not yet dropped away.
        // The tip still overhangs the rear by 0.1.
        var (start, end) = (OnTop(x, front).Y, OnTop(x, rear + 0.25f).Y);
        Fit(
            Slab(
                x,
                thickness,
                front,
                start - 0.03f,
                rear + 0.15f,
                end - 0.12f,
                rear - 0.1f,
                end + rise,
                rear + 0.12f,
                end + rise,
                (front + rear) / 2,
                (start + end) / 2 + rise * 0.35f
            ),
            trim
        );
    }

    /// <summary>An air intake that opens forwards at <paramref name="z"/>.</summary>
    public void Scoop(float x, float z, float width, float height, float length, Trim trim)
    {
        // Both ends are measured, so the scoop follows the slope of the panel.
        var (mouth, end) = (OnTop(x, z), OnTop(x, z - length));
        Vector3[] Rib(Vector3 at, float wide, float high) =>
            Outline.At(
                [
                    .. Round(
                            Outline.Of(
                                -wide / 2 - 0.03f,
                                -0.06f,
                                wide / 2 + 0.03f,
                                -0.06f,
                                wide * 0.42f,
                                high,
                                -wide * 0.42f,
                                high
                            ),
                            0.04f
                        )
                        .Select(p => p + new Vector2(at.X, at.Y)),
                ],
                at.Z
            );
        // The last rib has no height and brings the roof down to the panel, while the base stays
        // 0.06 below the surface throughout and hides the seam. Off the centre line a second scoop
        // is made.
        FitOne(
            Shapes.Loft([
                Rib(mouth, width, height),
                Rib(Vector3.Lerp(mouth, end, 0.4f), width, height * 0.9f),
                Rib(end, width * 0.8f, 0),
            ]),
            trim,
            mirrored: x > 0
        );
        // A dark sheet 0.004 ahead of the first rib stands in for the hole. The half turn makes it
        // face forwards.
        FitOne(
            Shapes
                .Quad(width * 0.76f, height * 0.62f)
                .Turned(yaw: 180)
                .Moved(mouth + new Vector3(0, height * 0.48f, 0.004f)),
            Trim.Void,
            mirrored: x > 0
        );
    }

    /// <summary>A supercharger through the bonnet, with its belt and three throats.</summary>
    public void Blower(float z, float x = 0, float size = 1)
    {
        // Scaling comes before moving, so size changes the parts about their own origin and leaves
        // the place on the bonnet alone.
        var place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(OnTop(x, z));
        void Piece(Shape part, Trim trim) => FitOne(part.Transformed(place), trim, mirrored: x > 0);
        Piece(Block(0.42f, 0.05f, 0.6f), Trim.Void);
        Piece(Block(0.3f, 0.2f, 0.44f).Moved(0, 0.05f, 0), Trim.Steel);
        if (fine.Close)
            Piece(
                Shapes.Box(0.32f, 0.15f, 0.018f).Moved(0, 0.05f, -0.16f).Repeated(5, new(0, 0, 0.08f)),
                Trim.Chrome
            );
        // The warp makes the intake flare forwards: its width goes from about 0.79 to 1.01 of the
        // drawing and its height from 0.69 to 1.01.
        Piece(
            Shapes
                .Extrude(Round(Outline.Rectangle(0.36f, 0.125f), 0.06f), 0.36f)
                .Warped(p => p * new Vector3(0.9f + p.Z * 0.6f, 0.85f + p.Z * 0.9f, 1))
                .Moved(0, 0.215f, 0.03f),
            Trim.Chrome
        );
        // The front face lies at 0.21, so the throats at 0.213 sit just in front of it and are not
        // hidden.
        Piece(
            Barrel(0.046f, 0, 0, 0.002f).Moved(-0.108f, 0.215f, 0.213f).Repeated(3, new(0.108f, 0, 0)),
            Trim.Red
        );
        Piece(Block(0.13f, 0.2f, 0.05f).Moved(0, 0.01f, 0.25f), Trim.Rubber);
        Piece(Rod(new(0, 0.07f, 0.2f), new(0, 0.07f, 0.285f), 0.052f), Trim.Chrome);
    }

    /// <summary>A bare engine with a pipe from each cylinder.</summary>
    public void Engine(Vector3 centre, Trim covers)
    {
        FitOne(Block(0.42f, 0.36f, 0.72f).Moved(centre), Trim.Gunmetal);
        if (fine.Close)
            FitOne(
                Rod(centre + new Vector3(0, 0.03f, -0.4f), centre + new Vector3(0, 0.03f, 0.4f), 0.13f),
                Trim.Mesh
            );
        Fit(Block(0.16f, 0.16f, 0.66f).Turned(roll: -40).Moved(centre + new Vector3(0.22f, 0.16f, 0)), covers);
        // Four cylinders on each side, with ports 0.16 apart from 0.24 to -0.24. The intake
        // trumpets stand 0.14 apart and so are slightly closer together.
        for (int i = 0; i < 4; i++)
        {
            var port = centre + new Vector3(0.24f, 0.04f, 0.24f - i * 0.16f);
            var mouth = port + new Vector3(0.36f, 0.2f, -0.22f);
            // The pipe ends a little inside the muzzle, which starts about 0.08 back from the
            // mouth, so the joint is covered.
            Fit(
                Pipe(
                    0.032f,
                    port,
                    port + new Vector3(0.2f, -0.08f, -0.04f),
                    mouth + new Vector3(-0.02f, -0.03f, 0.02f)
                ),
                Trim.Chrome
            );
            Muzzle(mouth, new(0.55f, 1, -0.65f), 0.04f, 0.08f, Trim.Chrome);
            Muzzle(
                centre + new Vector3(0.065f, 0.42f, 0.21f - i * 0.14f),
                Direction.Up,
                0.046f,
                0.25f,
                Trim.Brass
            );
        }
    }

    /// <summary>Wishbones and a spring from a narrow body out to an open wheel.</summary>
    public void Suspension(int wheel, float bodyHalfWidth, Trim spring)
    {
        // The wheel is the first index of an axle, 0 or 2 as in Underframe, and adding 1 picks the
        // hub on the positive side. Half the tyre's width is taken off to reach its inner face.
        var hub = stance.Hub(wheel + 1) - new Vector3(stance.TyreWidth / 2, 0, 0);
        Fit(
            Pipe(
                0.025f,
                new(bodyHalfWidth, hub.Y, hub.Z + 0.25f),
                hub,
                new(bodyHalfWidth, hub.Y, hub.Z - 0.25f)
            ),
            Trim.Gunmetal
        );
        // The upper mount is 0.36 above the hub, but is held 0.08 below the deck so that it does
        // not poke through a low body.
        var top = new Vector3(bodyHalfWidth, MathF.Min(hub.Y + 0.36f, OnTop(0, hub.Z).Y - 0.08f), hub.Z);
        Fit(Rod(hub, top, 0.024f), Trim.Chrome);
        // The front springs wait for the finest level, the others for close detail. Six coils
        // 0.045 apart start 30 percent of the way up the strut and follow its direction.
        if (wheel == 0 ? fine.Finest : fine.Close)
            Fit(
                Barrel(0.03f, -0.016f, 0.058f, 0, 0.03f, 0.016f)
                    .Repeated(6, new(0, 0, 0.045f))
                    .Placed(Vector3.Lerp(hub, top, 0.3f), top - hub),
                spring
            );
    }

    /// <summary>Rails and axles, for a body that stands high enough to show them.</summary>
    public void Underframe()
    {
        // The added 1 lets the rails run 0.5 beyond each axle.
        Fit(
            Block(0.14f, 0.2f, stance.FrontAxle - stance.RearAxle + 1)
                .Moved(0.36f, stance.FrontRadius + 0.04f, (stance.FrontAxle + stance.RearAxle) / 2),
            Trim.Plastic
        );
        foreach (int wheel in (int[])[0, 2])
        {
            // The rod joins both hubs of an axle, so it is whole already and must not be mirrored.
            FitOne(Rod(stance.Hub(wheel), stance.Hub(wheel + 1), 0.06f), Trim.Gunmetal);
            FitOne(Shapes.Sphere(0.15f, fine.Sides(12)).Moved(stance.Hub(wheel) with { X = 0 }), Trim.Gunmetal);
        }
    }
}
