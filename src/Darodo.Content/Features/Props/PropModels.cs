/*
 * Gives each type of prop its shape, colours and weight. Of picks a recipe by type, and the recipe
 * joins painted shapes, with the foot at y = 0 and the front towards -z, into a PropModel, whose
 * Build makes the node. The number of shapes passed matters: one Shape is drawn as a single mesh,
 * while several become separate pieces for the HitDetector, and the first of them carries the
 * shadow. Drum, Rail, AFrame and Turned serve several recipes, so a change there alters more than
 * one prop.
 */
using static Darodo.Content.PropLooks;
using static Darodo.Racing.DestructObjType;

namespace Darodo.Content;

/// <summary>Every kind of prop. They are a little larger than life, to be read at racing speed.</summary>
static class PropModels
{
    const float DrumRadius = 0.42f;

    static readonly Color Pine = Color.Hex(0xd2a468);
    static readonly Color Oak = Color.Hex(0x99683e);
    static readonly Color Driftwood = Color.Hex(0xa89e8a);
    static readonly Color Moss = Color.Hex(0x7c8a55);
    static readonly Color Blue = Color.Hex(0x2c66a8);
    static readonly Color Olive = Color.Hex(0x66713f);

    /// <summary>
    /// A type without a case of its own gets the teal metal crate, so the loop over all types in
    /// Props.Register finds a model for each. Every call builds new shapes and meshes.
    /// </summary>
    public static PropModel Of(DestructObjType type) =>
        type switch
        {
            BarrelBurn_1 or BarrelBurn_3 => Brazier(Color.Hex(0x4a4440)),
            BarrelBurn_2 or BarrelBurn_4 => Brazier(Color.Hex(0x6b4a36)),
            BarrelFuel_1 => Charged(
                Red,
                Chalk,
                Flammable(0.36f, Hazard),
                ObstacleBehavior.ObstacleType.FuelBarrel
            ),
            BarrelFuel_2 => Charged(
                Red,
                Soot,
                Flammable(0.36f, Chalk),
                ObstacleBehavior.ObstacleType.FuelBarrel
            ),
            BarrelToxic_1 => Charged(
                Color.Hex(0x7bd424),
                Soot,
                Trefoil(0.36f, Hazard),
                ObstacleBehavior.ObstacleType.ToxicBarrel
            ),
            BarrelToxic_2 => Charged(
                Hazard,
                Color.Hex(0x58c41c),
                Trefoil(0.36f, Hazard),
                ObstacleBehavior.ObstacleType.ToxicBarrel
            ),
            BarrelRusty_1 => Empty(Color.Hex(0x5b7a94), Chalk),
            BarrelRusty_2 => Empty(Steel, Soot),
            BarrelRusty_3 => Empty(Color.Hex(0xa8764e), Color.Hex(0x80563a)),
            BarrelRusty_4 => Empty(Color.Hex(0x4c9c98), Chalk),
            BarrelRusty_5 => Empty(Blue, Blue),
            BarrelRusty_6 => Empty(Color.Hex(0x3c4044), Color.Hex(0xb89a48)),
            BarrelRusty_7 => Empty(Olive, Moss),
            BarrelRusty_8 => Empty(Chalk, Blue),
            Bar_1 => Trestle(Chalk, Red),
            Bar_2 => Trestle(Hazard, Soot),
            BillBoard => Placard(
                Chalk,
                Layered(
                    Chequers(0.3f, 3).Moved(0, 0.16f, 0),
                    Shapes.Quad(1.8f, 0.2f).Moved(0, -0.34f, 0).Painted(Red)
                )
            ),
            BillBoard_1 => Placard(Hazard, Warning(1, Soot, Hazard)),
            BillBoard_2 => Placard(Soot, Layered(Stripes(1.8f, 0.95f, Hazard), Warning(0.85f, Red, Chalk))),
            Cone_1 => Cone(Orange, Chalk),
            Cone_2 => Cone(Hazard, Soot),
            Roadblock_1 => Block(2.4f, Red, Chalk),
            Roadblock_2 => Block(2.4f, Hazard, Soot),
            RoadblockShort_1 => Block(1.4f, Chalk, Red),
            Roadblock_Short_2 => Block(1.4f, Orange, Chalk),
            Tire => Tyre(),
            Wooden_LargeBoard => Fence(Pine, null),
            Wooden_LargeBoard_1 => Fence(Chalk, Red),
            Wooden_LargeBoard_2 => Fence(Driftwood, null),
            Wooden_LargeBoard_3 => Fence(Oak, Chalk),
            Wooden_SmallBoard => Signpost(Pine, Warning(0.7f, Red, Chalk)),
            Wooden_SmallBoard_1 => Signpost(Driftwood, Flammable(0.62f, Orange)),
            Wooden_SmallBoard_2 => Signpost(Oak, Warning(0.7f, Soot, Hazard)),
            Wooden_SmallBoard_3 => Signpost(Moss, Trefoil(0.62f, Hazard)),
            Box_1 => Crate(1.2f, Pine, Oak, Wood),
            Box_2 => Crate(1, Oak, Pine, Wood),
            Box_3 => Crate(1.2f, Pine, Pine.Shaded(0.85f), Wood),
            Box_4 => Crate(1.1f, Moss, Driftwood, Wood),
            Box_5 => Crate(1.2f, Steel, Hazard, Metal),
            Box_6 => Crate(1, Red, Steel, Metal),
            Box_7 => Crate(0.9f, Olive, Olive.Shaded(0.7f), Wood),
            Box_8 => Crate(1.1f, Blue, Steel, Rust),
            Box_9 => Carton(1.1f),
            _ => Crate(1, Color.Hex(0x2f8f8a), Soot, Metal),
        };

    static PropModel Empty(Color paint, Color band) => new("Barrel", 14, Rust, Drum(paint, band));

    static PropModel Brazier(Color paint)
    {
        // One vent to each flat of the ten-sided drum. A flat spans 36 degrees, hence the
        // half-step of 18, and its middle is 0.42 times cos 18°, or 0.399, from the axis, so 0.97
        // of the radius, 0.407, sets the vent just clear of it.
        var vents = Shapes.Quad(0.07f, 0.2f).Moved(0, 0.25f, -DrumRadius * 0.97f).Turned(yaw: 18).Around(10);
        var embers = Shapes.Cone(0.34f, 0.1f, 0.12f, 7).Moved(0, 1.22f, 0).Roughened(0.04f, 0.2f);
        // Brighter than white, so that they glow whatever the light.
        return new("Barrel", 14, Rust, Drum(paint, Soot) + (vents + embers).Painted(new Color(3, 1.1f, 0.2f)));
    }

    /// <summary>
    /// The symbol sits at 0.62, halfway up the band from 0.42 to 0.82. It has to be joined to the
    /// drum as one shape, since Build arms and draws only the first mesh of a charged prop.
    /// </summary>
    static PropModel Charged(Color paint, Color band, Shape symbol, ObstacleBehavior.ObstacleType charge) =>
        new("Barrel", 25, Metal, Drum(paint, band) + symbol.Moved(0, 0.62f, -DrumRadius).Around(3))
        {
            Charge = charge,
        };

    /// <summary>
    /// The profiles run as one line, out along the floor, up the wall and in over the lid, and are
    /// split where the paint changes. Each has to start at the radius and height where its
    /// neighbour stops, or a gap would show. The lid sinks from the rim at 1.24 to 1.19, which
    /// leaves a lip.
    /// </summary>
    static Shape Drum(Color paint, Color band)
    {
        const float R = DrumRadius,
            Hoop = R + 0.03f;
        return new(
            Turned(paint, 10, R, 0, R, 0.36f, Hoop, 0.39f, R, 0.42f),
            Turned(band, 10, R, 0.42f, R, 0.82f),
            Turned(paint, 10, R, 0.82f, Hoop, 0.85f, R, 0.88f, R, 1.2f, Hoop, 1.24f),
            Turned(paint.Shaded(0.7f), 10, Hoop, 1.24f, R - 0.04f, 1.19f, 0, 1.19f),
            Turned(paint.Shaded(0.7f), 10, 0, 0, R, 0)
        );
    }

    static PropModel Cone(Color paint, Color band) =>
        new(
            "Cone",
            4,
            Plastic,
            new Shape(
                Shapes.Box(0.62f, 0.06f, 0.62f).Grounded().Painted(Soot),
                Turned(paint, 8, 0.26f, 0.06f, 0.19f, 0.38f),
                Turned(band, 8, 0.19f, 0.38f, 0.13f, 0.64f),
                Turned(paint, 8, 0.13f, 0.64f, 0.055f, 0.98f, 0, 0.98f)
            )
        );

    /// <summary>
    /// The three profiles close a loop round the tyre's section, ending at radius 0.28 and height
    /// 0.04 where they began, so the hole stays open. PropPlan.Pile relies on the height of 0.38
    /// when it stacks tyres 0.39 apart.
    /// </summary>
    static PropModel Tyre() =>
        new(
            "Tyre",
            10,
            Plastic,
            new Shape(
                Turned(Soot.Shaded(1.5f), 10, 0.28f, 0.04f, 0.46f, 0, 0.56f, 0.09f, 0.56f, 0.29f, 0.48f, 0.38f),
                Turned(Chalk, 10, 0.48f, 0.38f, 0.38f, 0.38f),
                Turned(Soot, 10, 0.38f, 0.38f, 0.28f, 0.33f, 0.28f, 0.04f)
            )
        );

    /// <summary>A hollow road block, wide at the foot.</summary>
    static PropModel Block(float length, Color paint, Color stripes)
    {
        // Half of the section, mirrored. The markings below depend on it: the stripes, 0.51 to
        // 0.89 up, lie on the upright part from 0.42 to 0.96, whose thickness of 0.26 is twice
        // 0.13, and the dark patches at the foot use 0.68, twice 0.34.
        var profile = Outline.Mirrored(
            Outline.Of(0.34f, 0, 0.34f, 0.16f, 0.13f, 0.42f, 0.13f, 0.96f, 0.08f, 1.02f)
        );
        return new(
            "Road block",
            13 * length,
            Plastic,
            new Shape(
                Shapes.Extrude(profile, length).Turned(yaw: 90).Painted(paint),
                Stripes(length - 0.2f, 0.38f, stripes).OnBothSides(0.26f).Moved(0, 0.7f, 0),
                Shapes
                    .Quad(0.26f, 0.12f)
                    .Moved(length / 4, 0.06f, 0)
                    .Mirrored()
                    .Painted(Soot)
                    .OnBothSides(0.68f)
            )
        );
    }

    static PropModel Trestle(Color paint, Color stripes)
    {
        var lamp = Shapes
            .Cylinder(0.12f, 0.08f, 8)
            .Turned(pitch: 90)
            .Moved(0, 1.42f, 0)
            .Painted(new Color(3, 1.7f, 0.2f));
        // The lamp is joined to the leg and not passed as a piece, so each leg takes its own along
        // when the barrier breaks.
        var leg = AFrame(1.3f, 0.36f).Painted(Steel) + lamp;
        return new(
            "Barrier",
            12,
            Plastic,
            leg.Moved(-0.95f, 0, 0),
            leg.Moved(0.95f, 0, 0),
            Rail(2.3f, 0.3f, paint, stripes).Moved(0, 1.1f, 0),
            Rail(2.3f, 0.22f, paint, stripes).Moved(0, 0.62f, 0)
        );
    }

    static PropModel Fence(Color wood, Color? stripes)
    {
        var post = (
            Shapes.Box(0.13f, 1.5f, 0.13f).Grounded() + Shapes.Box(0.16f, 0.1f, 0.8f).Grounded()
        ).Painted(Oak.Shaded(0.8f));
        return new(
            "Fence",
            14,
            Wood,
            post.Moved(-1, 0, 0),
            post.Moved(1, 0, 0),
            Plank(0.5f, 2),
            Plank(0.9f, -3),
            Plank(1.3f, 1.5f)
        );

        // Tilted about its own middle before it is lifted into place. At -0.1 the back of the
        // plank, 0.035 behind its middle, meets the front of the post at -0.065.
        Shape Plank(float height, float tilt) =>
            Rail(2.5f, 0.28f, wood, stripes).Turned(roll: tilt).Moved(0, height, -0.1f);
    }

    static PropModel Placard(Color ground, Shape picture)
    {
        var leg = AFrame(1.9f, 0.45f).Painted(Steel);
        // The picture goes in front of the ground and has to fit within its 1.94 by 1.14.
        var board = new Shape(
            Shapes.Box(2.04f, 1.24f, 0.08f).Painted(Steel),
            Layered(Shapes.Quad(1.94f, 1.14f).Painted(ground), picture).OnBothSides(0.08f)
        );
        return new(
            "Placard",
            14,
            Metal,
            leg.Moved(-1.05f, 0, 0),
            leg.Moved(1.05f, 0, 0),
            board.Moved(0, 1.3f, 0)
        );
    }

    /// <summary>
    /// The post with its foot is one piece and the board another. The bars of the foot are 0.1 and
    /// 0.11 high, which keeps their tops from flickering where they cross.
    /// </summary>
    static PropModel Signpost(Color wood, Shape picture) =>
        new(
            "Signpost",
            8,
            Wood,
            (
                Shapes.Box(0.12f, 1.1f, 0.12f).Grounded()
                + Shapes
                    .Box(0.9f, 0.1f, 0.14f)
                    .Grounded()
                    .Around(2)
                    .Add(Shapes.Box(0.14f, 0.11f, 0.9f).Grounded())
            ).Painted(Oak),
            (Shapes.Box(1.15f, 0.85f, 0.1f).Painted(wood) + picture.OnBothSides(0.1f))
                .Turned(roll: 3)
                .Moved(0, 1.5f, 0)
        );

    /// <summary>Four braced sides and a lid, each a piece.</summary>
    static PropModel Crate(float size, Color boards, Color battens, Material surface)
    {
        float half = size / 2,
            batten = size * 0.13f,
            inner = size - 2 * batten;
        var rim = new Shape(
            Shapes.Quad(size, batten).Moved(0, half - batten / 2, 0).Around(2, Direction.Forward),
            Shapes.Quad(batten, inner).Moved(half - batten / 2, 0, 0).Mirrored()
        );
        // The diagonal of the inner square is 1.41 times its side, so at 1.45 the ends of the
        // brace reach under the rim, which Layered puts in front of them.
        var brace = Shapes.Quad(inner * 1.45f, batten).Turned(roll: 45);
        var panel =
            Shapes.Box(size, size, 0.06f).Painted(boards.Shaded(0.8f))
            + Layered(
                    Shapes.Quad(inner * 1.45f, batten * 1.5f).Turned(roll: 45).Painted(boards.Shaded(0.45f)),
                    brace.Painted(battens),
                    rim.Painted(battens)
                )
                .Moved(0, 0, -0.04f);
        // Brings the rim, 0.056 in front of the panel's middle, to 0.006 beyond half the size, so
        // that it covers the edges of the adjoining panels, which end at exactly half.
        var side = panel.Moved(0, 0, 0.05f - half);
        // The sides are turned while the crate is still centred on the origin, and only then
        // lifted by half; lifted first, the lid would swing out of place. There is no floor piece.
        Shape[] pieces =
        [
            side,
            side.Turned(yaw: 90),
            side.Turned(yaw: 180),
            side.Turned(yaw: 270),
            side.Turned(pitch: 90),
        ];
        return new("Crate", 12, surface, [.. pieces.Select(piece => piece.Moved(0, half, 0))]);
    }

    /// <summary>
    /// The tape is 0.016 larger than the box in height and depth, so it stands 0.008 out from the
    /// top, bottom, front and back. Grounded comes last, so that it allows for the tape as well.
    /// </summary>
    static PropModel Carton(float size) =>
        new(
            "Carton",
            5,
            Plastic,
            new Shape(
                Shapes.BevelledBox(size, size, size, 0.02f).Painted(Color.Hex(0xb88c58)),
                Shapes.Box(0.14f, size + 0.016f, size + 0.016f).Painted(Color.Hex(0xe0cc9c)),
                Shapes.Quad(0.3f, 0.2f).Moved(size * 0.28f, size * 0.2f, 0).Painted(Chalk).OnBothSides(size)
            ).Grounded()
        );

    /// <summary>
    /// Centred on the origin, so that a caller can tilt it before moving it. Null stripes leave the
    /// board plain.
    /// </summary>
    static Shape Rail(float length, float height, Color paint, Color? stripes)
    {
        var rail = Shapes.Box(length, height, 0.07f).Painted(paint);
        return stripes is { } color ? rail + Stripes(length, height, color).OnBothSides(0.07f) : rail;
    }

    /// <summary>
    /// One beam leans from a foot at z = stride to the middle, and the half turn adds its opposite,
    /// so a stride of 0.36 sets the feet 0.72 apart.
    /// </summary>
    static Shape AFrame(float height, float stride) =>
        Shapes.Beam(new(0, 0.02f, stride), new(0, height, 0), 0.07f, 0.07f).Around(2);

    /// <param name="profile">Radius, height, radius, height... from the bottom up.</param>
    static Shape Turned(Color paint, int sides, params float[] profile) =>
        Shapes.Lathe(Outline.Of(profile), sides).Painted(paint);
}
