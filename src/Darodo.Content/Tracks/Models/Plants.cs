namespace Darodo.Content;

/// <summary>Trees, bushes and grass, made of painted cards.</summary>
static class Plants
{
    static readonly Finish Leaves = new("Leaves", 0, () => Foliage(Blank(), new(0.5f), new(0.44f), 900, 0.03f))
    {
        IsCutout = true,
    };
    static readonly Finish Crown = new("Crown", 0, PaintCrown) { IsCutout = true };
    static readonly Finish Needles = new("Needles", 0, PaintSpruce) { IsCutout = true };
    static readonly Finish Blades = new("Blades", 0, PaintBlades) { IsCutout = true };
    static readonly Finish Bark = new(
        "Bark",
        4,
        () => Finishes.Grey(128, 0.8f).Shade((u, v) => 0.5f + Noise.Tiled(u, v, 20, 3, down: 3))
    );

    /// <summary>A tree about 17 m high, for near the road.</summary>
    public static Model Tree(int rgb, int seed)
    {
        var dice = new Dice(seed);
        var fork = new Vector3(dice.Between(-0.6f, 0.6f), 7, dice.Between(-0.6f, 0.6f));
        var trunk = Kit.Turned(5, 1.1f, -1, 0.55f, 1.2f, 0.4f, 7)
            .Warped(point => point + fork.Flat() * point.Y / 7, 80);
        var limbs = Enumerable
            .Range(0, 3)
            .Select(i =>
                Kit.Turned(3, 0.38f, 0, 0, 7)
                    .Turned(pitch: 32, yaw: 120 * i + seed * 40)
                    .Moved(fork - Direction.Up * 0.6f)
            );
        return new Model { Foot = 1.6f, Reach = 300 }
            .Add(Bark, 0x6b5a48, limbs.Append(trunk))
            .Add(Leaves, rgb, Canopy(dice, 17, 6.4f, new(4.6f, 3.4f, 4.6f)).Moved(fork + Direction.Up * 6));
    }

    /// <summary>A whole tree on two cards, for the depth of a wood.</summary>
    public static Model FarTree(int rgb) =>
        new Model { Foot = 2.5f, Reach = Chunks.Far }.Add(Crown, rgb, Kit.Cross(17, 19, 2).Moved(0, -1, 0));

    public static Model Spruce() =>
        new Model { Foot = 2.5f, Reach = 800 }.Add(Needles, 0xffffff, Kit.Cross(7, 14, 3).Moved(0, -0.4f, 0));

    public static Model Bush(int rgb, int seed) =>
        new Model { Foot = 1.4f, Reach = Chunks.Near }.Add(Leaves, rgb, Clump(1, seed).Moved(0, 1.3f, 0));

    public static Model Grass(int rgb) => new Model { Foot = 0.6f }.Add(Blades, rgb, Kit.Cross(3.2f, 2.4f, 2));

    /// <summary>Lets creepers grow on a model at these places.</summary>
    public static Model Overgrown(this Model model, int rgb, float size, params IEnumerable<Vector3> places) =>
        model.Add(Leaves, rgb, places.Select((place, i) => Clump(size, i).Moved(place)));

    static Shape Clump(float size, int seed) => Canopy(new(seed), 5, 3, new(0.8f, 0.6f, 0.8f)).Scaled(size);

    /// <summary>Cards on the surface of a ball, lit as that ball would be.</summary>
    static Shape Canopy(Dice dice, int cards, float cardSize, Vector3 radii) =>
        new Shape(
            Enumerable
                .Range(0, cards)
                .Select(i =>
                {
                    var outwards = Rotations
                        .FromEuler(
                            float.RadiansToDegrees(MathF.Asin(1 - 2 * (i + 0.5f) / cards)),
                            137.5f * i,
                            0
                        )
                        .Apply(Direction.Forward);
                    var card = Shapes.Quad(cardSize, cardSize).Turned(roll: dice.Between(-30, 30));
                    return card.Placed(
                            outwards * radii * dice.Between(0.7f, 1.1f),
                            outwards with { Y = outwards.Y * 0.5f } + dice.InBall() * 0.6f
                        )
                        .Painted(Color.White.Shaded(dice.Between(0.85f, 1.2f)));
                })
        ).With(vertex => vertex with { Normal = (vertex.Position.Unit() + Direction.Up * 0.5f).Unit() });

    static Painting Blank() => new(256, 256, new Color(0.7f, 0.7f, 0.7f, 0));

    /// <summary>Leaves in tufts, darker deep inside and lighter on top.</summary>
    static Painting Foliage(Painting picture, Vector2 centre, Vector2 radii, int leaves, float size)
    {
        var dice = new Dice(leaves);
        var tuft = Vector2.Zero;
        for (int i = 0; i < leaves; i++)
        {
            if (i % 22 == 0)
                tuft =
                    Vector2.Normalize(new(dice.Between(-1, 1), dice.Between(-1, 1)))
                    * MathF.Sqrt(dice.Between(0, 1))
                    * 0.76f;
            var offset = dice.InBall().AsVector2() * 0.22f;
            var place = centre + (tuft + offset) * radii;
            float light =
                0.5f + 0.35f * i / leaves + offset.Y * 0.8f + tuft.Y * 0.12f + dice.Between(-0.08f, 0.08f);
            picture.Line(
                place,
                place + dice.InBall().AsVector2() * size * 0.8f,
                size * 0.62f,
                new(light * 1.05f, light, light * 0.9f)
            );
        }
        return picture;
    }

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
            float height = 0.16f + 0.8f * (i / 420f) + dice.Between(-0.01f, 0.01f);
            float reach = dice.Between(-1, 1) * (1 - height) * 0.54f * (1.1f - 0.35f * (height * 11 % 1));
            var (root, tip) = (
                new Vector2(0.5f + reach * 0.4f, height),
                new Vector2(0.5f + reach, height - 0.03f - MathF.Abs(reach) * 0.12f)
            );
            picture.Line(root, tip, 0.028f, Color.Hex(0x24453f).Shaded(dice.Between(0.6f, 1.3f)));
            if (dice.Chance(0.45f))
                picture.Line(
                    root + new Vector2(0, 0.01f),
                    tip + new Vector2(0, 0.012f),
                    0.014f,
                    Color.Hex(0xeef4ff)
                );
        }
        return picture;
    }

    static Painting PaintBlades()
    {
        var dice = new Dice(5);
        var picture = new Painting(128, 128, new Color(0.8f, 0.8f, 0.8f, 0));
        for (int i = 0; i < 60; i++)
        {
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
