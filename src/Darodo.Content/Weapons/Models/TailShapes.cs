using static Darodo.Content.Workpiece;

namespace Darodo.Content;

/// <summary>The weapons that sit on a car's tail, whose edge is some 0.4 m behind them.</summary>
static class TailShapes
{
    public static readonly Vector3 Orb = new(0, 0.33f, 0);

    public static void MineLayer(Workpiece w)
    {
        Deck(w, 0.86f);
        w.Add(
            Steel,
            w.Slab(0.62f, -0.3f, 0.03f, 0.26f, 0.03f, 0.26f, 0.13f, 0.2f, 0.19f, -0.24f, 0.19f, -0.3f, 0.15f)
        );
        w.Add(Soot, Shapes.Box(0.5f, 0.09f, 0.02f).Moved(0, 0.09f, -0.297f));
        w.Fit(
            OrdnanceShapes.Mine,
            mine => mine.Scaled(0.36f).Repeated(3, new(0, 0.072f, 0)).Moved(0, 0.19f, -0.01f)
        );
        w.Fit(OrdnanceShapes.Mine, mine => mine.Scaled(0.36f).Turned(pitch: -20).Moved(0, 0, -0.42f));

        var arch = w.Hose(
            0.018f,
            new(0.25f, 0.18f, -0.17f),
            new(0.25f, 0.43f, -0.13f),
            new(0.25f, 0.43f, 0.11f),
            new(0.25f, 0.18f, 0.17f)
        );
        w.Add(
            w.Paint,
            arch.Mirrored(),
            w.Slab(0.03f, -0.28f, 0, -0.28f, 0.14f, -0.66f, -0.06f, -0.66f, -0.12f)
                .Moved(0.27f, 0, 0)
                .Mirrored()
        );
        w.Add(Iron, Shapes.Beam(new(0, 0.035f, -0.28f), new(0, -0.11f, -0.66f), 0.52f, 0.02f));
        w.Add(
            Iron,
            w.Barrel(0, -0.22f, 0.06f, -0.22f, 0.075f, -0.2f, 0.075f, 0.16f, 0, 0.19f)
                .Moved(0.37f, 0.11f, 0)
                .Mirrored()
        );
        w.Light(w.Lid(0.045f, -0.222f).Moved(0.37f, 0.11f, 0).Mirrored());
        w.Stripes(0.58f, 0.055f, plate => plate.Turned(pitch: 56).Moved(0, 0.174f, -0.273f));
        w.Detail(
            Chrome,
            w.Band(0.08f, -0.1f, 0.025f).Repeated(2, new(0, 0, 0.17f)).Moved(0.37f, 0.11f, 0).Mirrored()
        );
    }

    public static void BombThrower(Workpiece w)
    {
        Deck(w, 0.98f);
        w.Fit(BombCannon, cannon => cannon.Turned(pitch: -24, yaw: 180).Moved(0, 0.22f, 0));
        w.Add(
            Iron,
            w.Slab(0.035f, -0.2f, 0.02f, 0.2f, 0.02f, 0.07f, 0.29f, -0.07f, 0.29f)
                .Moved(0.185f, 0, 0)
                .Mirrored()
        );
        w.Detail(Brass, Bolt(0.04f).Turned(roll: -90).Moved(0.2f, 0.22f, 0).Mirrored());
        w.Fit(
            OrdnanceShapes.Bomb,
            bomb => bomb.Scaled(0.25f).Turned(yaw: -20).Moved(0.35f, 0.16f, -0.12f).Mirrored()
        );
        w.Add(Chrome, Shapes.Torus(0.11f, 0.014f, w.Sides, 4).Moved(0.35f, 0.07f, -0.12f).Mirrored());
        w.Add(
            Enamel,
            w.Post(0.07f, 0.03f, 0.07f, 0.2f, 0.045f, 0.25f, 0, 0.26f).Moved(0.35f, 0, 0.15f).Mirrored()
        );
        w.Detail(
            Soot,
            w.Hose(0.014f, new(0.35f, 0.24f, 0.15f), new(0.33f, 0.34f, 0.16f), new(0.1f, 0.26f, 0.16f))
                .Mirrored()
        );
    }

    public static void OilTank(Workpiece w)
    {
        Deck(w, 0.8f);
        w.Fit(Tank, tank => tank.Turned(yaw: 90).Moved(0, 0.25f, 0));
        w.Add(
            Iron,
            w.Slab(0.06f, -0.22f, 0.02f, 0.22f, 0.02f, 0.16f, 0.16f, -0.16f, 0.16f)
                .Moved(0.27f, 0, 0)
                .Mirrored()
        );
        w.Add(
            Steel,
            w.Hose(0.028f, new(0.13f, 0.14f, -0.14f), new(0.13f, 0.12f, -0.44f), new(0.13f, -0.06f, -0.52f))
                .Mirrored()
        );
        w.Add(Iron, Shapes.Rod(new(-0.42f, -0.07f, -0.52f), new(0.42f, -0.07f, -0.52f), 0.035f, w.FewSides));
        w.Add(
            Brass,
            Shapes
                .Cone(0.04f, 0.018f, 0.08f, w.FewSides)
                .Repeated(4, new(0.24f, 0, 0))
                .Moved(-0.36f, -0.13f, -0.52f)
        );

        w.Add(Soot, w.Block(0.34f, 0.11f, 0.05f).Moved(0, 0.28f, -0.195f));
        w.Light(Shapes.Box(0.058f, 0.06f, 0.01f).Repeated(4, new(0.072f, 0, 0)).Moved(-0.108f, 0.28f, -0.221f));
        w.Add(Steel, w.Post(0.065f, 0.43f, 0.065f, 0.48f, 0.02f, 0.49f, 0.02f, 0.53f, 0, 0.53f));
        var spokes = Shapes.Rod(default, new(0.08f, 0, 0), 0.008f, 5).Around(4);
        w.Detail(Color.Hex(0xc8321e), (Shapes.Torus(0.08f, 0.012f, 14, 6) + spokes).Moved(0, 0.53f, 0));
    }

    public static void PlasmaCradle(Workpiece w)
    {
        w.Add(Iron, w.Post(0.34f, -0.05f, 0.34f, 0.03f, 0.3f, 0.07f, 0.2f, 0.07f));
        w.Light(w.Post(0.215f, 0.07f, 0.19f, 0.095f), Shapes.Sphere(0.135f, w.Sides).Moved(Orb));
        w.Add(Steel, w.Post(0.19f, 0.095f, 0.12f, 0.13f, 0.06f, 0.17f, 0, 0.15f));
        w.Detail(Chrome, Bolt().Moved(0.26f, 0.07f, 0).Around(12));

        Shape Crown(Shape shape) => shape.Turned(yaw: 45).Around(4);
        w.Add(
            Enamel,
            Crown(
                w.Slab(
                    0.07f,
                    0.24f,
                    0.03f,
                    0.39f,
                    0.03f,
                    0.41f,
                    0.28f,
                    0.31f,
                    0.5f,
                    0.13f,
                    0.6f,
                    0.26f,
                    0.45f,
                    0.31f,
                    0.27f
                )
            )
        );
        w.Add(w.Paint, Crown(w.Slab(0.085f, 0.29f, 0, 0.405f, 0, 0.425f, 0.24f, 0.34f, 0.2f)));
        w.Light(Crown(Shapes.Sphere(0.024f, 6).Moved(0, 0.59f, 0.13f)));
    }

    /// <summary>The rings that turn about the orb.</summary>
    public static void PlasmaRings(Workpiece w)
    {
        w.Add(Chrome, Shapes.Torus(0.19f, 0.013f, w.Sides + 6, 5).Turned(pitch: 35));
        w.Add(Brass, Shapes.Torus(0.23f, 0.013f, w.Sides + 6, 5).Turned(roll: -30));
    }

    static void Deck(Workpiece w, float width)
    {
        w.Add(Iron, w.Block(width, 0.09f, 0.54f).Moved(0, -0.015f, 0));
        // Brackets that reach down to a sloping tail, and sink into a level one.
        w.Detail(
            Soot,
            w.Slab(0.05f, -0.24f, -0.05f, -0.17f, -0.24f, -0.08f, -0.24f, 0.16f, -0.05f)
                .Moved(0.16f, 0, 0)
                .Mirrored()
        );
        w.Detail(
            Chrome,
            Bolt().Repeated(2, new(0, 0, 0.46f)).Moved(width / 2 - 0.04f, 0.03f, -0.23f).Mirrored()
        );
    }

    static void BombCannon(Workpiece w)
    {
        w.Add(w.Paint, w.Barrel(0, -0.25f, 0.1f, -0.22f, 0.165f, -0.12f, 0.17f, 0, 0.15f, 0.3f));
        w.Add(Enamel, w.Band(0.17f, 0.08f, 0.05f), w.Band(0.162f, 0.2f, 0.05f));
        w.Add(Brass, w.Barrel(0.15f, 0.3f, 0.16f, 0.36f, 0.21f, 0.45f, 0.2f, 0.47f, 0.18f, 0.46f));
        w.Add(Soot, w.Barrel(0.18f, 0.46f, 0.13f, 0.34f, 0, 0.32f));
        w.Light(w.Band(0.145f, 0.37f, 0.012f));
        w.Detail(Brass, Shapes.Sphere(0.045f, 10).Moved(0, 0, -0.28f));
    }

    static void Tank(Workpiece w)
    {
        w.Add(
            Color.Hex(0x23272b),
            w.Barrel(
                0,
                -0.47f,
                0.11f,
                -0.45f,
                0.18f,
                -0.4f,
                0.2f,
                -0.34f,
                0.2f,
                0.34f,
                0.18f,
                0.4f,
                0.11f,
                0.45f,
                0,
                0.47f
            )
        );
        w.Add(w.Paint, w.Band(0.204f, -0.26f, 0.15f).Repeated(2, new(0, 0, 0.52f)));
        w.Detail(Steel, w.Band(0.212f, -0.27f, 0.035f).Repeated(2, new(0, 0, 0.54f)));
        w.Detail(Brass, w.Barrel(0, -0.49f, 0.045f, -0.49f, 0.045f, 0.49f, 0, 0.49f));
    }
}
