using static Darodo.Content.Workpiece;

namespace Darodo.Content;

/// <summary>What the weapons fire and drop, large enough to be told apart at racing speed.</summary>
static class OrdnanceShapes
{
    public const float BombRadius = 0.5f;

    public static void Missile(Workpiece w)
    {
        w.Add(Enamel, w.Barrel(0.06f, -0.6f, 0.1f, -0.5f, 0.1f, 0.3f));
        w.Add(w.Paint, w.Barrel(0.1f, 0.3f, 0.07f, 0.5f, 0, 0.68f));
        w.Add(
            w.Paint,
            w.Slab(0.02f, -0.55f, 0.08f, -0.2f, 0.08f, -0.48f, 0.28f, -0.64f, 0.28f)
                .Turned(roll: 45)
                .Around(4, Direction.Forward)
        );
        w.Light(w.Lid(0.07f, -0.6f));
    }

    public static void Shell(Workpiece w)
    {
        w.Add(Iron, w.Barrel(0, -0.25f, 0.08f, -0.2f, 0.16f, 0.05f, 0.11f, 0.22f, 0, 0.3f));
        w.Light(w.Band(0.165f, 0.04f, 0.08f));
    }

    /// <summary>Lies on the ground.</summary>
    public static void Mine(Workpiece w)
    {
        w.Add(Iron, w.Post(0, 0, 0.55f, 0, 0.58f, 0.05f, 0.56f, 0.1f));
        w.Light(w.Post(0.55f, 0.1f, 0.52f, 0.135f), w.Post(0.11f, 0.24f, 0.09f, 0.29f, 0, 0.31f));
        w.Add(Steel, w.Post(0.53f, 0.135f, 0.42f, 0.19f, 0.26f, 0.2f));
        w.Add(w.Paint.Shaded(0.6f), w.Post(0.26f, 0.2f, 0.22f, 0.24f, 0, 0.24f));
        w.Add(Chrome, Shapes.Rod(new(0.4f, 0.17f, 0), new(0.5f, 0.33f, 0), 0.045f, 4, 0).Around(6));
    }

    /// <summary>Centred, and grinning towards -z.</summary>
    public static void Bomb(Workpiece w)
    {
        static Vector3 OnFace(float x, float y) => new Vector3(x, y, -1).Unit() * BombRadius;
        w.Add(w.Paint, Shapes.Sphere(BombRadius, w.Sides + 3));
        var eye = Shapes.Sphere(0.13f, w.FewSides + 2).Scaled(0.85f, 1.15f, 0.4f);
        w.Add(Enamel, eye.Placed(OnFace(0.36f, 0.32f) * 0.98f, OnFace(0.36f, 0.32f)).Mirrored());
        w.Add(Soot, eye.Scaled(0.45f).Placed(OnFace(0.32f, 0.28f) * 1.08f, OnFace(0.36f, 0.32f)).Mirrored());
        Vector3[] grin =
        [
            .. Outline.Arc(new(0, 0.15f), 0.7f, 205, 335, w.FewSides).Select(point => OnFace(point.X, point.Y)),
        ];
        w.Add(Soot, Shapes.Tube(grin, 0.04f, 4));
        w.Add(Brass, w.Post(0.14f, 0.46f, 0.14f, 0.57f, 0, 0.57f));
        w.Detail(Enamel, w.Hose(0.025f, new(0, 0.55f, 0), new(0, 0.7f, 0.02f), new(0.12f, 0.76f, 0.08f)));
    }

    /// <summary>Stands in a puddle of what it has leaked.</summary>
    public static void OilDrum(Workpiece w)
    {
        w.Add(Color.Hex(0x23272b), w.Post(0.29f, 0, 0.29f, 0.88f, 0.27f, 0.88f, 0.27f, 0.85f, 0, 0.85f));
        w.Add(w.Paint, w.Post(0.293f, 0.3f, 0.293f, 0.58f));
        w.Add(
            Steel,
            Shapes.Torus(0.29f, 0.016f, w.Sides, 5).Repeated(4, new(0, 0.286f, 0)).Moved(0, 0.016f, 0)
        );
        w.Detail(Brass, Bolt(0.045f).Moved(0.16f, 0.85f, 0));
        var drop = Outline.Rounded(
            Outline.Of(0, 0.13f, -0.075f, -0.03f, -0.04f, -0.09f, 0.04f, -0.09f, 0.075f, -0.03f),
            0.025f
        );
        w.Add(Soot, Shapes.Extrude(drop, 0.03f).Moved(0, 0.43f, -0.283f).Around(3));
        Vector2[] puddle =
        [
            .. Outline
                .Circle(0.42f, 28)
                .Select(point => point * (0.8f + 0.7f * Noise.At(point.X * 4, point.Y * 4))),
        ];
        w.Add(Soot, Shapes.Polygon(puddle).Turned(pitch: 90).Moved(0, 0.012f, 0));
    }
}
