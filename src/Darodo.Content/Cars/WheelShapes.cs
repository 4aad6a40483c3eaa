/*
 * Generates wheel meshes from a car's Wheel and a level of detail. Single picks the rim's radius
 * and the number of sides, then adds the tyre and, at close range, a barrel, spokes and a hub;
 * other levels get the flat rim instead. The parts are modelled round the z axis, with the outer
 * face at z = Face, and only Single's last step turns them towards +x. Pack builds on Single to
 * put a car's four wheels into one shape. Nothing is cached, so each call builds anew.
 */
namespace Darodo.Content;

/// <summary>The wheels, all of one size: each stands on the x axis with its face towards +x.</summary>
public static class WheelShapes
{
    /// <summary>
    /// The outermost reach of the tread, which the lugs of a knobbly tyre also just touch.
    /// </summary>
    public const float Radius = 0.34f;
    public const float Width = 0.28f;

    /// <summary>
    /// Half the width, 0.14: the z of the outer side wall, from which the depths of rim, spokes and
    /// hub are measured.
    /// </summary>
    const float Face = Width / 2;

    /// <param name="number">A rim has the number of the car that is sold on it.</param>
    public static Shape Single(int number, CarDetail detail)
    {
        // The number is a plain index into CarModel.All, so one outside the list throws here.
        var (spoke, count, tyre, spiked) = CarModel.All[number].Wheel;
        // A larger rim leaves less side wall under the same outer radius: 0.072 for LowProfile,
        // 0.145 for Knobbly. Road and Lettered share the default.
        float rim = tyre switch
        {
            Tyre.LowProfile => 0.268f,
            Tyre.Knobbly => 0.195f,
            Tyre.Whitewall => 0.205f,
            _ => 0.232f,
        };
        bool showroom = detail == CarDetail.Showroom;
        // The sides span 9, 20 or 30 degrees each, so an opponent's wheel is a twelve-sided
        // figure.
        int sides =
            showroom ? 40
            : detail == CarDetail.Player ? 18
            : 12;
        var wheel = new Shape(Rubber(tyre, rim, sides, detail));
        if (detail is CarDetail.Player or CarDetail.Showroom)
            wheel.Add(
                Barrel(rim, sides, showroom),
                Spokes(spoke, count, rim, sides, showroom),
                Hub(spiked, showroom)
            );
        else
            wheel.Add(FlatRim(spoke, count, rim, sides));
        // This has to come last, since all the parts above are placed as if the wheel faced +z.
        return wheel.Turned(yaw: 90);
    }

    /// <summary>Four wheels at the origin, the left ones facing left. Each vertex carries its wheel's number in v.</summary>
    public static Shape Pack(int number, CarDetail detail)
    {
        var right = Single(number, detail);
        // A mirror image rather than a half turn, so that swept spokes lean the same way relative
        // to the car's travel on both sides. Wheels 0 and 2 are left ones, 1 and 3 right ones; the
        // wheel's number replaces the old v.
        var left = right.Scaled(-1, 1, 1);
        return new(
            Enumerable
                .Range(0, 4)
                .Select(wheel => (wheel % 2 == 0 ? left : right).Mapped(v => v.Uv with { Y = wheel }))
        );
    }

    /// <summary>From (radius, z) pairs. The wheel is modelled facing +z.</summary>
    static Shape Turned(int sides, params float[] profile) =>
        Shapes.Lathe(Outline.Of(profile), sides).Turned(pitch: 90);

    /// <summary>
    /// The tyre is a profile turned round the axle, with lugs, a white ring or lettering laid over
    /// it.
    /// </summary>
    static Shape Rubber(Tyre tyre, float rim, int sides, CarDetail detail)
    {
        bool close = detail is CarDetail.Player or CarDetail.Showroom;
        // Only close wheels get lugs. An opponent's knobbly tyre keeps the full radius, or it
        // would look too small without them.
        bool knobbly = tyre == Tyre.Knobbly && close;
        // The tread sinks by 0.018 so that the lugs stand out from it and still end at Radius.
        float tread = knobbly ? Radius - 0.018f : Radius;
        // Halfway up the side wall, 0.286 for a rim of 0.232. The ring and the letters are placed
        // by it.
        float wall = (rim + Radius) / 2;
        // Three (radius, z) pairs cut a notch 0.018 wide and 0.012 deep. The calls below must go
        // up in z to keep the profile from doubling back.
        float[] Groove(float z) => [tread, z - 0.009f, tread - 0.012f, z, tread, z + 0.009f];
        // The pairs start on the axle at the inner side, which closes the back, then go over the
        // tread and in to the rim, where the barrel or flat rim takes over. The values alternate
        // radius and z, so add or remove them in twos.
        float[] profile =
            detail == CarDetail.Showroom
                ?
                [
                    0,
                    -Face,
                    wall,
                    -Face,
                    tread - 0.012f,
                    0.012f - Face,
                    tread,
                    0.04f - Face,
                    .. Groove(-0.055f),
                    .. Groove(0),
                    .. Groove(0.055f),
                    tread,
                    Face - 0.04f,
                    tread - 0.008f,
                    Face - 0.016f,
                    tread - 0.025f,
                    Face - 0.003f,
                    wall,
                    Face + 0.002f,
                    rim,
                    Face - 0.012f,
                ]
            : detail == CarDetail.Player
                ? [0, -Face, tread, 0.015f - Face, tread, Face - 0.03f, tread - 0.03f, Face, rim, Face - 0.012f]
            : [0, -Face, tread, -Face, tread, Face - 0.02f, rim, Face - 0.015f];
        var rubber = Trim.Rubber.On(Turned(sides, profile));
        if (knobbly)
            rubber.Add(Trim.Rubber.On(Lugs(detail == CarDetail.Showroom)));
        // This ring is drawn at all levels of detail, and lies slightly proud of the rubber so
        // that the two surfaces don't coincide.
        if (tyre == Tyre.Whitewall)
            rubber.Add(Trim.Bone.On(Turned(sides, wall, Face + 0.005f, rim, Face - 0.006f)));
        // Six blocks of three widths, 0.016, 0.021 and 0.026, suggest lettering. They are 7
        // degrees apart, and Around repeats the group on the opposite side.
        if (tyre == Tyre.Lettered && close)
            rubber.Add(
                Trim.Bone.On(
                        new(
                            Enumerable
                                .Range(0, 6)
                                .Select(i =>
                                    Shapes
                                        .Quad(0.016f + i % 3 * 0.005f, 0.026f)
                                        .Turned(yaw: 180)
                                        .Moved(0, wall, Face + 0.004f)
                                        .Turned(roll: i * 7)
                                )
                        )
                    )
                    .Around(2, Direction.Forward)
            );
        return rubber;
    }

    /// <summary>
    /// Blocks along both shoulders of the tread. Their centres are at Radius - 0.025 and they are
    /// 0.05 high, so the tops come to Radius exactly.
    /// </summary>
    static Shape Lugs(bool showroom)
    {
        // The filter leaves out the underside, which is buried in the tyre, and below showroom
        // detail also the end that faces the middle of the tread.
        var lug = Shapes
            .Box(showroom ? 0.065f : 0.1f, 0.05f, 0.13f)
            .Where((_, normal) => normal.Y > -0.5f && (showroom || normal.Z > -0.5f))
            .Turned(yaw: 8)
            .Moved(0, Radius - 0.025f, Face - 0.062f);
        int count = showroom ? 20 : 11;
        // The second row is mirrored to the inner shoulder and set off by half a step: with 20
        // lugs to a row the step is 18 degrees, so it is turned by 9.
        return (lug + lug.Scaled(1, 1, -1).Turned(roll: 180f / count)).Around(count, Direction.Forward);
    }

    /// <summary>
    /// The chrome lip starts 0.004 outside the rim, to close up with the tyre. Behind it a dark
    /// well ends in a disc at z = 0.03, so nobody sees through the wheel.
    /// </summary>
    static Shape Barrel(float rim, int sides, bool showroom)
    {
        var barrel = new Shape(
            Trim.Chrome.On(
                showroom
                    ? Turned(
                        sides,
                        rim + 0.004f,
                        Face - 0.014f,
                        rim,
                        Face,
                        rim - 0.012f,
                        Face,
                        rim - 0.02f,
                        Face - 0.035f
                    )
                    : Turned(sides, rim + 0.004f, Face - 0.004f, rim - 0.02f, Face - 0.02f)
            ),
            Trim.Void.On(Turned(sides, rim - 0.02f, Face - 0.02f, rim - 0.03f, 0.03f, 0, 0.03f))
        );
        // The brake disc and its red caliper lie at z = 0.05, in front of the well's floor, where
        // they show between the spokes.
        if (showroom)
            barrel.Add(
                Trim.Gunmetal.On(Turned(sides, rim * 0.7f, 0.03f, rim * 0.7f, 0.05f, 0, 0.05f)),
                Trim.Red.On(Shapes.BevelledBox(0.13f, 0.06f, 0.04f, 0.012f).Moved(0, rim * 0.62f, 0.05f))
            );
        return barrel;
    }

    /// <summary>
    /// Makes one spoke, or one pair, and repeats it round the axle. Several sizes are divided by
    /// count, so it must be at least 1.
    /// </summary>
    static Shape Spokes(Spoke style, int count, float rim, int sides, bool showroom)
    {
        // Short of the rim but beyond the lip's inner edge at rim - 0.02, so the tips end in the
        // chrome.
        float end = rim - 0.014f;
        // Share goes from 0 on the axle to 1 at the rim. The point also comes forward, from Face -
        // 0.05 to Face - 0.022, which gives the wheel its hollow middle.
        Vector3 At(float share, float degrees) =>
            Rotations
                .About(Direction.Forward, degrees)
                .Apply(new(0, end * share, Face - 0.05f + 0.028f * share));
        // A strip stretched between two ribs, with the crest towards the viewer. Each rib goes
        // from one lower edge over the top to the other, so the back stays open.
        Shape Bar(Vector3 from, Vector3 to, float width, float endWidth)
        {
            var frame = PathFrame.Facing(from, to - from, Direction.Forward);
            Vector3[] Rib(Vector3 at, float half) =>
                [
                    .. Outline
                        .Of(
                            showroom
                                ? [-half, -0.025f, -half, 0.004f, 0, 0.012f, half, 0.004f, half, -0.025f]
                                : [-half * 1.2f, -0.006f, 0, 0.012f, half * 1.2f, -0.006f]
                        )
                        .Select((frame with { Position = at }).Point),
                ];
            return Shapes.Sheet([Rib(from, width / 2), Rib(to, endWidth / 2)], 20);
        }
        Shape Pair(Func<float, Shape> side) => side(-1) + side(1);

        // Degrees from one spoke to the next; angles given as a share of it keep their pattern at
        // any count.
        float pitch = 360f / count;
        if (style == Spoke.Dish)
        {
            // Up to six holes have a radius of 0.2 * end; from seven on, 1.25 / count is smaller
            // and shrinks them to keep metal between. They lie 0.002 in front of the dish.
            var hole = Shapes
                .Disc(MathF.Min(end * 0.2f, end * 1.25f / count), showroom ? 12 : 6)
                .Turned(pitch: 90)
                .Moved(0, end * 0.66f, Face - 0.028f);
            return Trim.Paint.On(
                    Turned(
                        sides,
                        end,
                        Face - 0.02f,
                        end * 0.9f,
                        Face - 0.03f,
                        end * 0.42f,
                        Face - 0.03f,
                        0,
                        Face - 0.005f
                    )
                ) + Trim.Void.On(hole.Around(count, Direction.Forward));
        }
        // Blade comes to the last arm; Dish has returned already. Wire tips at a quarter pitch to
        // either side are evenly spaced: 16 pairs have a pitch of 22.5 degrees and tips 11.25
        // apart. Woven ones reach 0.8 of a pitch, so neighbours cross. The two bars of Swept
        // overlap from 0.57 to 0.6 to cover the bend.
        var one = style switch
        {
            Spoke.Straight => Bar(At(0, 0), At(1, 0), 0.42f / count, 0.24f / count),
            Spoke.Split => Pair(side => Bar(At(0.15f, side * 20), At(1, side * pitch * 0.13f), 0.024f, 0.016f)),
            Spoke.Forked => Bar(At(0, 0), At(0.55f, 0), 0.045f, 0.032f)
                + Pair(side => Bar(At(0.48f, 0), At(1, side * pitch * 0.22f), 0.024f, 0.018f)),
            Spoke.Woven => Pair(side => Bar(At(0.2f, 0), At(1, side * pitch * 0.8f), 0.016f, 0.013f)),
            Spoke.Swept => Bar(At(0.1f, -30), At(0.6f, 0), 0.2f / count, 0.36f / count)
                + Bar(At(0.57f, -1), At(1, 22), 0.36f / count, 0.3f / count),
            Spoke.Wire => Pair(side =>
                Bar(
                    At(0.2f, side * 50) + Direction.Forward * 0.03f,
                    At(1, side * pitch * 0.25f),
                    0.008f,
                    0.008f
                )
            ),
            _ => Bar(At(0, 0), At(0.45f, 0), 0.03f, 0.52f / count)
                + Bar(At(0.45f, 0), At(1, 0), 0.52f / count, 0.02f),
        };
        return Trim.Paint.On(one.Around(count, Direction.Forward));
    }

    /// <summary>All that an opponent's triangles allow: a ring, and flat spokes or a pierced dish.</summary>
    static Shape FlatRim(Spoke style, int count, float rim, int sides)
    {
        // The same depth at which an opponent's tyre profile ends, so ring and rubber meet.
        const float Level = Face - 0.015f;
        var ring = Trim.Chrome.On(Turned(sides, rim, Level, rim - 0.025f, Level));
        var face = Turned(sides, rim - 0.025f, Level, 0, Level - 0.01f);
        // A wire wheel with 16 would cost too many triangles, so it shows seven, each 0.3 / 7
        // wide.
        int marks = Math.Min(count, 7);
        Shape Marks(float length, float middle) =>
            Shapes
                .Quad(0.3f / marks, length)
                .Turned(yaw: 180)
                .Moved(0, middle, Level + 0.004f)
                .Around(marks, Direction.Forward);
        // The colours swap: a dish is a painted face with dark holes, other styles a dark face
        // with painted spokes. The marks lie 0.004 in front of it.
        return style == Spoke.Dish
            ? new(ring, Trim.Paint.On(face), Trim.Void.On(Marks(0.05f, rim * 0.6f)))
            : new(ring, Trim.Void.On(face), Trim.Paint.On(Marks(rim - 0.015f, rim / 2 - 0.01f)));
    }

    /// <summary>
    /// A painted boss with a chrome cap. When spiked, the cap's tip goes from 0.006 to 0.13 beyond
    /// the tyre's face.
    /// </summary>
    static Shape Hub(bool spiked, bool showroom)
    {
        int sides = showroom ? 16 : 6;
        var hub =
            Trim.Paint.On(Turned(sides, 0.066f, Face - 0.06f, 0.058f, Face - 0.02f, 0, Face - 0.02f))
            + Trim.Chrome.On(
                Turned(
                    sides,
                    0.036f,
                    Face - 0.02f,
                    0.026f,
                    Face + (spiked ? 0.03f : 0),
                    0,
                    Face + (spiked ? 0.13f : 0.006f)
                )
            );
        // Five six-sided nuts at a radius of 0.046 fit between the cap's edge at 0.036 and the
        // boss's at 0.058.
        return showroom
            ? hub
                + Trim.Gunmetal.On(
                    Turned(6, 0.009f, Face - 0.02f, 0.008f, Face - 0.005f, 0, Face - 0.005f)
                        .Moved(0, 0.046f, 0)
                        .Around(5, Direction.Forward)
                )
            : hub;
    }
}
