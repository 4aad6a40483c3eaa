/*
 * Builds plant models from flat cards with painted pictures, with tubes for the wood and one solid
 * turned shape. The finishes hold their painters as functions, and the public methods join a
 * finish, a tint and a shape into a Model. Branching makes both large trees: it adds a trunk, then
 * a bough and a ball of cards from Canopy for each bough end. Foliage does the leaf painting for
 * three of the finishes. Every random choice comes from a Dice with a given seed, so a plant or
 * picture is repeatable only while the number and order of draws stay the same.
 */
namespace Darodo.Content;

/// <summary>Trees, bushes and grass, made of painted cards.</summary>
static class Plants
{
    /// <summary>
    /// Trunks, boughs and the roots of the old tree share this tint, so they read as one piece of
    /// wood.
    /// </summary>
    const int BarkColor = 0x8a7460;

    static readonly Finish Leaves = new("Leaves", 0, () => Foliage(Blank(), new(0.5f), new(0.44f), 900, 0.03f))
    {
        IsCutout = true,
        Sway = 0.11f,
    };
    static readonly Finish Crown = new("Crown", 0, PaintCrown) { IsCutout = true };
    static readonly Finish Needles = new("Needles", 0, PaintSpruce) { IsCutout = true };
    static readonly Finish Blades = new("Blades", 0, PaintBlades) { IsCutout = true, Sway = 0.2f };
    /// <summary>
    /// The noise is much finer across than down, which draws it out into long streaks of bark.
    /// </summary>
    static readonly Finish Bark = new(
        "Bark",
        4,
        () => Finishes.Grey(128, 0.8f).Shade((u, v) => 0.5f + Noise.Tiled(u, v, 20, 3, down: 3))
    );

    static readonly Finish Flowers = new("Flowers", 0, PaintFlowers) { IsCutout = true, Sway = 0.2f };
    static readonly Finish Strands = new("Strands", 0, PaintStrands) { IsCutout = true, Sway = 0.14f };

    /// <summary>Leaves too dense to see through.</summary>
    static readonly Finish Thicket = new(
        "Thicket",
        6,
        () => Foliage(Finishes.Grey(256, 0.42f), new(0.5f), new(1.4f), 5000, 0.03f)
    );

    /// <summary>A tree about 17 m high, for near the road.</summary>
    public static Model Tree(int rgb, int seed)
    {
        var dice = new Dice(seed);
        // The query is lazy: its draws happen once, when the spread below fills the array, and so
        // before Branching draws. The boughs point to 0-60, 120-180 and 240-300 degrees, so two of
        // them are never closer than 60 degrees. Each is 1.4 higher and 0.6 shorter than the last.
        var boughs = Enumerable
            .Range(0, 3)
            .Select(i =>
                Rotations
                    .About(Direction.Up, 120 * i + dice.Between(0, 60))
                    .Apply(new(0, 9 + 1.4f * i, 4.4f - 0.6f * i))
            );
        // The extra bough straight above the foot forms the top of the crown.
        return Branching(
            new() { Foot = 1.6f, Reach = Chunks.Short },
            dice,
            rgb,
            new(0.7f, 5.5f, 0),
            0.6f,
            7,
            [.. boughs, new(0, 14.5f, 0)]
        );
    }

    /// <summary>A very old tree that reaches far over the road.</summary>
    public static Model Elder(int rgb, int seed)
    {
        var dice = new Dice(seed);
        // Order matters: the first three boughs, which reach furthest towards -z, are the ones
        // that Take(3) below hangs with creepers.
        Vector3[] boughs =
        [
            new(-9, 18, -7),
            new(8, 17, -9),
            new(-1, 20, -16),
            new(0, 26, -5),
            new(-6, 22, 4),
            new(8, 21, 3),
        ];
        var tree = Branching(
            new() { Foot = 3, Reach = Chunks.Middle },
            dice,
            rgb,
            new(0.8f, 10, -2),
            1.5f,
            11.5f,
            boughs
        );
        // One root, repeated five times around the trunk. It ends 0.6 below the ground, which
        // hides the open end of the tube.
        var roots = Kit.Limb(1.1f, 0.3f, 4, new(0, 4, 0.6f), new(0, 1.2f, 2.2f), new(0, -0.6f, 4)).Around(5);
        // Creepers start 2 below the bough ends and are 6 long: the bough at height 18 gets a card
        // from 16 down to 10.
        return tree.Add(Bark, BarkColor, roots)
            .Draped(rgb, 6, boughs.Take(3).Select(bough => bough + Direction.Down * 2));
    }

    /// <summary>
    /// The profile starts half a metre under the ground and closes to a point at 20. Brightness
    /// rises with height, from about 0.69 at the foot to 1.26 at the tip.
    /// </summary>
    public static Model Cypress(int rgb) =>
        new Model { Foot = 1.6f, Reach = Chunks.Middle }.Add(
            Thicket,
            rgb,
            Kit.Turned(6, 1, -0.5f, 2, 4, 1.5f, 12, 0, 20)
                .Roughened(0.5f, 2.5f, 1, 90)
                .Shaded(vertex => 0.7f + vertex.Position.Y / 36)
        );

    /// <summary>A whole tree on two cards, for the depth of a wood.</summary>
    public static Model FarTree(int rgb) =>
        new Model { Foot = 2.5f, Reach = Chunks.Far }.Add(Crown, rgb, Kit.Cross(17, 19, 2).Moved(0, -1, 0));

    /// <summary>
    /// The tint is white because the picture already holds its own colours for needles, trunk and
    /// snow.
    /// </summary>
    public static Model Spruce() =>
        new Model { Foot = 2.5f, Reach = Chunks.Long }.Add(
            Needles,
            0xffffff,
            Kit.Cross(7, 14, 3).Moved(0, -0.4f, 0)
        );

    /// <summary>
    /// The cards are 3 high but their ball is raised only 1.3, so an upright card at its middle
    /// dips about 0.2 into the ground and leaves no gap.
    /// </summary>
    public static Model Bush(int rgb, int seed) =>
        new Model { Foot = 1.4f, Reach = Chunks.Near }.Add(Leaves, rgb, Clump(1, seed).Moved(0, 1.3f, 0));

    public static Model Grass(int rgb) => new Model { Foot = 0.6f }.Add(Blades, rgb, Kit.Cross(3.2f, 2.4f, 2));

    /// <summary>
    /// White again, to keep the painted petals; Grass can take a tint because its blades are
    /// painted in greys.
    /// </summary>
    public static Model Flowerbed() =>
        new Model { Foot = 0.8f, Reach = Chunks.Near }.Add(Flowers, 0xffffff, Kit.Cross(3.6f, 3, 2));

    /// <summary>Hangs curtains of creeper, so many metres long, from these places.</summary>
    public static Model Draped(this Model model, int rgb, float length, params IEnumerable<Vector3> places) =>
        model.Add(
            Strands,
            rgb,
            places.Select(place =>
                Kit.Card(length * 0.8f, length, place.X, place.Y - length, place.Z)
                    .With(vertex => vertex with { Normal = Direction.Up, Uv = vertex.Uv * 0.98f })
            )
        );

    /// <summary>Lets creepers grow on a model at these places.</summary>
    public static Model Overgrown(this Model model, int rgb, float size, params IEnumerable<Vector3> places) =>
        model.Add(Leaves, rgb, places.Select((place, i) => Clump(size, i).Moved(place)));

    /// <summary>A trunk that forks into boughs, each of which ends in a ball of leaves.</summary>
    static Model Branching(
        Model tree,
        Dice dice,
        int rgb,
        Vector3 fork,
        float girth,
        float cardSize,
        Vector3[] boughs
    )
    {
        // The trunk starts 1 m below the ground, where its open end is hidden, and bows to x =
        // -0.2 halfway up. Add changes the model in place, so its result can be dropped here.
        tree.Add(
            Bark,
            BarkColor,
            Kit.Limb(girth * 1.3f, girth * 0.8f, 5, Direction.Down, (fork / 2) with { X = -0.2f }, fork)
        );
        // For each bough the canopy draws from the dice before the tint does. Swapping them would
        // change the tree that each seed gives.
        foreach (var bough in boughs)
        {
            // Halfway along the bough, pushed outwards by 14% of its horizontal distance. A bough
            // end 4.4 from the axis moves its elbow out by about 0.6; one straight above the foot
            // gets no push.
            var elbow = Vector3.Lerp(fork, bough, 0.5f) + bough.Flat() * 0.14f;
            var leaves = Canopy(dice, 5, cardSize, new Vector3(0.36f, 0.16f, 0.36f) * cardSize).Moved(bough);
            // The bough starts one girth below the fork with radius 0.7 of the girth, inside a
            // trunk that is still 0.8 wide there, so the joint shows no open end.
            tree.Add(
                    Bark,
                    BarkColor,
                    Kit.Limb(girth * 0.7f, girth * 0.12f, 3, fork + Direction.Down * girth, elbow, bough)
                )
                .Add(Leaves, Color.Hex(rgb).Shaded(dice.Between(0.9f, 1.2f)), leaves);
        }
        return tree;
    }

    /// <summary>
    /// Scaling comes last, so the cards grow along with the ball. Each call makes its own Dice, so
    /// equal seeds give equal clumps.
    /// </summary>
    static Shape Clump(float size, int seed) => Canopy(new(seed), 5, 3, new(0.8f, 0.6f, 0.8f)).Scaled(size);

    /// <summary>Cards on the surface of a ball, lit as that ball would be.</summary>
    static Shape Canopy(Dice dice, int cards, float cardSize, Vector3 radii) =>
        new Shape(
            Enumerable
                .Range(0, cards)
                .Select(i =>
                {
                    // Spreads the cards evenly over the ball. The arcsine gives bands of equal
                    // area: five cards stand at 53, 24, 0, -24 and -53 degrees. The golden angle
                    // of 137.5 degrees between neighbours keeps them from lining up.
                    var outwards = Rotations
                        .FromEuler(
                            float.RadiansToDegrees(MathF.Asin(1 - 2 * (i + 0.5f) / cards)),
                            137.5f * i,
                            0
                        )
                        .Apply(Direction.Forward);
                    // Rolled before it is placed, so the picture turns within its own plane.
                    var card = Shapes.Quad(cardSize, cardSize).Turned(roll: dice.Between(-30, 30));
                    // Halving the vertical part of the facing keeps cards near the top and bottom
                    // steeper, so fewer are seen edge-on from the side.
                    return card.Placed(
                            outwards * radii * dice.Between(0.7f, 1.1f),
                            outwards with { Y = outwards.Y * 0.5f } + dice.InBall() * 0.6f
                        )
                        .Painted(Color.White.Shaded(dice.Between(0.85f, 1.2f)));
                })
        ).With(vertex => vertex with { Normal = (vertex.Position.Unit() + Direction.Up * 0.5f).Unit() });

    /// <summary>
    /// The clear ground still has a grey colour, since texture filtering can mix it into the edges
    /// of leaves. Each call gives a new picture, which Foliage then paints on directly.
    /// </summary>
    static Painting Blank() => new(256, 256, new Color(0.7f, 0.7f, 0.7f, 0));

    /// <summary>Leaves in tufts, darker deep inside and lighter on top.</summary>
    static Painting Foliage(Painting picture, Vector2 centre, Vector2 radii, int leaves, float size)
    {
        // The leaf count is also the seed, so changing the count rearranges the whole picture.
        var dice = new Dice(leaves);
        var tuft = Vector2.Zero;
        for (int i = 0; i < leaves; i++)
        {
            // A new tuft starts every 22 leaves, the first at i = 0; 900 leaves make 41 tufts. The
            // square root spreads them evenly over the disc instead of crowding the middle, and
            // 0.76 leaves room for the offset below.
            if (i % 22 == 0)
                tuft =
                    Vector2.Normalize(new(dice.Between(-1, 1), dice.Between(-1, 1)))
                    * MathF.Sqrt(dice.Between(0, 1))
                    * 0.76f;
            var offset = dice.InBall().AsVector2() * 0.22f;
            // Radii of 0.44 keep tufts within about 0.33 of the centre, clear of the border. Radii
            // of 1.4 carry them past the edges, which fills the whole square.
            var place = centre + (tuft + offset) * radii;
            // Later leaves cover earlier ones, so the term that grows with i leaves the dark ones
            // deep inside.
            float light =
                0.5f + 0.35f * i / leaves + offset.Y * 0.8f + tuft.Y * 0.12f + dice.Between(-0.08f, 0.08f);
            // Dim leaves turn cool and bright ones warm: light 0.5 gives about (0.48, 0.5, 0.51),
            // light 1 gives (1.1, 1, 0.93).
            picture.Line(
                place,
                place + dice.InBall().AsVector2() * size * 0.8f,
                size * 0.62f,
                new(light * light * 0.3f + light * 0.8f, light, light * 0.85f + 0.08f)
            );
        }
        return picture;
    }

    /// <summary>
    /// The trunk is drawn first, so that the leaves, which begin at about v = 0.15, cover its upper
    /// part.
    /// </summary>
    static Painting PaintCrown() =>
        Foliage(
            Blank().Line(new(0.5f, 0.03f), new(0.5f, 0.5f), 0.045f, new(0.4f, 0.28f, 0.3f)),
            new(0.5f, 0.56f),
            new(0.47f, 0.41f),
            2200,
            0.028f
        );

    static Painting PaintSpruce()
    {
        var dice = new Dice(3);
        var picture = new Painting(256, 256, Color.Hex(0x4a6068, 0)).Line(
            new(0.5f, 0.02f),
            new(0.5f, 0.95f),
            0.035f,
            Color.Hex(0x2a2420)
        );
        for (int i = 0; i < 420; i++)
        {
            // Boughs are painted from the bottom up, so higher ones overlap those below.
            float height = 0.16f + 0.8f * (i / 420f) + dice.Between(-0.01f, 0.01f);
            // Width shrinks towards the top, and the remainder cuts it into tiers: within each
            // eleventh of the height the factor falls from 1.1 to 0.75, then jumps back. At height
            // 0.5 the furthest reach is 0.5 * 0.54 * 0.925, or 0.25.
            float reach = dice.Between(-1, 1) * (1 - height) * 0.54f * (1.1f - 0.35f * (height * 11 % 1));
            // The tip hangs below the root, and more so the further it reaches.
            var (root, tip) = (
                new Vector2(0.5f + reach * 0.4f, height),
                new Vector2(0.5f + reach, height - 0.03f - MathF.Abs(reach) * 0.12f)
            );
            picture.Line(root, tip, 0.028f, Color.Hex(0x24453f).Shaded(dice.Between(0.6f, 1.3f)));
            // Snow is a thinner line, slightly raised and drawn after its bough, so green still
            // shows beneath it.
            if (dice.Chance(0.7f))
                picture.Line(
                    root + new Vector2(0, 0.01f),
                    tip + new Vector2(0, 0.012f),
                    0.019f,
                    Color.Hex(0xeef4ff)
                );
        }
        return picture;
    }

    static Painting PaintFlowers()
    {
        var dice = new Dice(9);
        var picture = new Painting(128, 128, Color.Hex(0x70a048, 0));
        for (int i = 0; i < 26; i++)
        {
            var top = new Vector2(dice.Between(0.08f, 0.92f), dice.Between(0.55f, 0.94f));
            // Roots spread half as wide as tops, from 0.29 to 0.71, so the stalks fan out.
            var root = new Vector2(0.25f + top.X / 2, 0.03f);
            var petals = Color.Hex(dice.Pick(0xff78a8, 0xffb8d0, 0xfff4e8, 0xc888f0));
            picture.Line(root, top, 0.022f, Color.Hex(0x68a040).Shaded(dice.Between(0.7f, 1.1f)));
            // Bells go down the stalk, each larger and darker: the radius grows from 0.014 to 0.03
            // and the shade falls to 0.76.
            for (int bell = 0; bell < 5; bell++)
                picture.Disc(
                    top.X + dice.Between(-0.02f, 0.02f),
                    top.Y - bell * 0.04f,
                    0.014f + bell * 0.004f,
                    petals.Shaded(1 - bell * 0.06f)
                );
        }
        return picture;
    }

    static Painting PaintStrands()
    {
        var dice = new Dice(7);
        var picture = new Painting(128, 128, new Color(0.7f, 0.7f, 0.7f, 0));
        // The sine makes strands longest in the middle: 0.45 to 0.95 at u = 0.5, but only 0.11 to
        // 0.24 at u = 0.08. Each is drawn from its lower tip upwards, in steps smaller than a disc
        // so that they join.
        for (float u = 0.08f; u < 0.94f; u += dice.Between(0.04f, 0.09f))
        for (float v = 1 - dice.Between(0.45f, 0.95f) * float.SinPi(u); v < 0.96f; v += 0.022f)
            picture.Disc(
                u + dice.Between(-0.014f, 0.014f),
                v,
                0.012f + 0.012f * v,
                Color.White.Shaded(dice.Between(0.55f, 1))
            );
        return picture;
    }

    static Painting PaintBlades()
    {
        var dice = new Dice(5);
        var picture = new Painting(128, 128, new Color(0.8f, 0.8f, 0.8f, 0));
        for (int i = 0; i < 60; i++)
        {
            // Lean moves the tip more than the root, so blades fan out; its square lowers the
            // outer tips by up to 0.3 and rounds the tuft.
            float lean = dice.Between(-1, 1);
            var (root, tip) = (
                new Vector2(0.5f + lean * 0.2f, 0.02f),
                new Vector2(0.5f + lean * 0.47f, dice.Between(0.5f, 0.97f) - lean * lean * 0.3f)
            );
            picture.Polygon(
                [root - new Vector2(0.025f, 0), root + new Vector2(0.025f, 0), tip],
                Color.White.Shaded(dice.Between(0.6f, 1))
            );
        }
        return picture;
    }
}
