using static Darodo.Content.Workpiece;

namespace Darodo.Content;

/// <summary>The roof weapons. Each head is modelled about its trunnion, and all stand on the same mount.</summary>
static class TurretShapes
{
    public const float TrunnionHeight = 0.27f;
    public const float MortarElevation = 18; // degrees

    /// <summary>On a car. Any larger, and a turret hides the road from the chase camera.</summary>
    public const float MountedScale = 0.82f;

    public const float PodLength = 0.92f;
    public const float MortarTubeLength = 0.62f;

    public static readonly Vector3 ImpulseMuzzle = new(0, 0.04f, 1.05f);
    public static readonly Vector3 DrainMuzzle = new(0, 0.06f, 0.9f);
    public static readonly Vector3[] Pods = [new(-0.31f, 0.04f, 0), new(0.31f, 0.04f, 0)];

    /// <summary>The tubes' breeches, left to right, before they are elevated.</summary>
    public static readonly Vector3[] MortarTubes =
    [
        new(-0.29f, -0.02f, 0),
        new(-0.145f, 0.12f, -0.05f),
        new(0, -0.02f, 0),
        new(0.145f, 0.12f, -0.05f),
        new(0.29f, -0.02f, 0),
    ];

    public static void Mount(Workpiece w)
    {
        w.Add(Iron, w.Post(0.33f, -0.04f, 0.33f, 0.025f, 0.31f, 0.04f, 0.23f, 0.04f, 0.23f, 0.07f, 0, 0.07f));
        w.Add(Steel, w.Post(0.2f, 0.085f, 0.2f, 0.11f, 0.16f, 0.14f, 0, 0.14f));
        w.Light(w.Post(0.185f, 0.07f, 0.185f, 0.085f));
        w.Add(
            Iron,
            w.Slab(0.04f, -0.15f, 0.12f, 0.15f, 0.12f, 0.07f, 0.32f, -0.07f, 0.32f)
                .Moved(0.115f, 0, 0)
                .Mirrored()
        );
        w.Detail(Chrome, Bolt().Moved(0.275f, 0.04f, 0).Around(10));
        w.Detail(Chrome, Shapes.Rod(new(-0.16f, TrunnionHeight, 0), new(0.16f, TrunnionHeight, 0), 0.035f));
    }

    public static void RocketHead(Workpiece w)
    {
        w.Fit(RocketPod, pod => pod.Moved(Pods[1]).Mirrored());
        w.Add(Iron, w.Slab(0.18f, -0.24f, -0.07f, 0.2f, -0.07f, 0.27f, 0.04f, 0.2f, 0.15f, -0.17f, 0.15f));
        w.Add(Steel, w.Block(0.4f, 0.09f, 0.2f));
        w.Add(Soot, w.Barrel(0.055f, 0.15f, 0.055f, 0.3f, 0.042f, 0.3f, 0.042f, 0.28f).Moved(0, 0.07f, 0));
        w.Light(w.Lid(0.042f, 0.285f).Moved(0, 0.07f, 0));
        w.Detail(Soot, Shapes.Box(0.12f, 0.012f, 0.018f).Repeated(5, new(0, 0, 0.04f)).Moved(0, 0.153f, -0.1f));
        w.Detail(Chrome, Shapes.Rod(new(0.05f, 0.12f, -0.17f), new(0.05f, 0.46f, -0.26f), 0.007f, 5));
        w.Detail(
            Soot,
            w.Hose(0.016f, new(0.05f, 0, -0.22f), new(0.07f, 0, -0.36f), new(0.19f, 0.02f, -0.34f)).Mirrored()
        );
    }

    public static void MortarHead(Workpiece w)
    {
        foreach (var breech in MortarTubes)
            w.Fit(MortarTube, tube => tube.Moved(breech).Turned(pitch: -MortarElevation));
        w.Fit(MortarCradle, cradle => cradle.Turned(pitch: -MortarElevation));
    }

    public static void ImpulseHead(Workpiece w)
    {
        var lift = ImpulseMuzzle with { Z = 0 };
        w.Add(
            Enamel,
            w.Slab(
                0.27f,
                -0.42f,
                -0.03f,
                -0.3f,
                -0.09f,
                0.2f,
                -0.09f,
                0.34f,
                0,
                0.3f,
                0.11f,
                -0.05f,
                0.21f,
                -0.38f,
                0.19f
            )
        );
        w.Add(
            w.Paint,
            w.Slab(0.1f, -0.385f, 0.1f, 0.3f, 0.05f, 0.305f, 0.12f, -0.05f, 0.222f, -0.385f, 0.202f)
        );
        w.Add(Soot, w.Barrel(0.035f, 0.3f, 0.035f, 0.95f, 0.05f, 0.97f, 0.02f, 1.02f).Moved(lift));
        w.Light(
            w.Band(0.062f, 0.4f, 0.03f).Repeated(7, new(0, 0, 0.08f)).Moved(lift),
            Shapes.Sphere(0.03f, 8).Moved(ImpulseMuzzle)
        );

        var rail = w.Slab(0.035f, 0.15f, -0.055f, 0.95f, -0.04f, 1.16f, 0, 0.95f, 0.04f, 0.15f, 0.055f);
        w.Add(Steel, rail.Moved(0.105f, lift.Y, 0).Mirrored());
        w.Light(Shapes.Box(0.004f, 0.014f, 0.6f).Moved(0.124f, lift.Y, 0.66f).Mirrored());
        w.Detail(Iron, w.Block(0.27f, 0.13f, 0.035f).Repeated(2, new(0, 0, 0.32f)).Moved(0, lift.Y, 0.52f));
        w.Fit(Capacitor, cell => cell.Moved(0.205f, 0.06f, -0.2f).Mirrored());
        w.Add(Iron, w.Block(0.2f, 0.16f, 0.08f).Moved(0, 0.07f, -0.42f));
        w.Light(Shapes.Box(0.15f, 0.016f, 0.01f).Repeated(3, new(0, 0.04f, 0)).Moved(0, 0.03f, -0.462f));
        w.Detail(
            Soot,
            w.Hose(0.015f, new(0.205f, 0.06f, 0), new(0.205f, 0.06f, 0.2f), new(0.12f, 0.04f, 0.26f)).Mirrored()
        );
    }

    public static void DrainHead(Workpiece w) =>
        w.Fit(DrainCoil, coil => coil.Moved(DrainMuzzle with { Z = 0 }));

    static void RocketPod(Workpiece w)
    {
        const float End = PodLength / 2;
        var section = Outline.Rectangle(0.3f, 0.3f, 0.07f, 1);
        w.Add(Color.Hex(0x59616b), Shapes.Extrude(section, PodLength - 0.08f));
        w.Add(w.Paint, Shapes.Extrude(Outline.Inset(section, -0.006f), 0.2f).Moved(0, 0, 0.16f));
        w.Detail(Enamel, Shapes.Extrude(Outline.Inset(section, -0.006f), 0.03f).Moved(0, 0, 0.02f));
        w.Add(
            Iron,
            Shapes
                .Extrude(Outline.Inset(section, -0.015f), 0.08f, 0.012f)
                .Repeated(2, new(0, 0, PodLength - 0.08f))
                .Moved(0, 0, 0.04f - End)
        );

        Shape InTubes(Shape shape) => shape.Moved(0.068f, 0.068f, 0).Around(4, Direction.Forward);
        w.Add(Enamel, InTubes(w.Barrel(0.052f, End, 0.052f, End + 0.05f)));
        w.Add(w.Paint, InTubes(w.Barrel(0.052f, End + 0.05f, 0.036f, End + 0.12f, 0, End + 0.18f)));
        w.Add(Steel, InTubes(w.Barrel(0.035f, -End, 0.05f, -End - 0.05f, 0.06f, -End - 0.05f, 0.05f, -End)));
        w.Light(InTubes(w.Lid(0.03f, -End - 0.012f)));
        w.Detail(Soot, Shapes.Box(0.01f, 0.11f, 0.022f).Repeated(4, new(0, 0, 0.05f)).Moved(0.15f, 0, -0.29f));
        w.Detail(
            Chrome,
            w.Hose(
                0.009f,
                new(0, 0.15f, -0.3f),
                new(0, 0.2f, -0.28f),
                new(0, 0.2f, -0.1f),
                new(0, 0.15f, -0.08f)
            )
        );
    }

    static void MortarTube(Workpiece w)
    {
        const float End = MortarTubeLength;
        w.Add(
            Color.Hex(0x565b45),
            w.Barrel(0, -0.3f, 0.055f, -0.28f, 0.088f, -0.22f, 0.088f, 0.1f, 0.074f, 0.14f, 0.074f, End - 0.1f)
        );
        w.Add(Iron, w.Barrel(0.074f, End - 0.1f, 0.092f, End - 0.07f, 0.092f, End, 0.064f, End));
        w.Add(Soot, w.Barrel(0.064f, End, 0.06f, End - 0.12f, 0, End - 0.12f));
        w.Add(w.Paint, w.Band(0.079f, End - 0.19f, 0.11f));
        w.Light(w.Lid(0.032f, -0.302f));
        w.Detail(Steel, w.Band(0.094f, -0.19f, 0.03f));
    }

    static void MortarCradle(Workpiece w)
    {
        var yoke = Outline.Of(
            -0.4f,
            -0.07f,
            -0.34f,
            -0.13f,
            0.34f,
            -0.13f,
            0.4f,
            -0.07f,
            0.4f,
            0.05f,
            0.21f,
            0.235f,
            -0.21f,
            0.235f,
            -0.4f,
            0.05f
        );
        w.Add(
            Iron,
            Shapes.Extrude(yoke, 0.16f, 0.015f).Moved(0, 0, -0.03f),
            Shapes.Extrude(Outline.Inset(yoke, 0.015f), 0.04f).Moved(0, 0, 0.24f)
        );
        w.Stripes(0.4f, 0.07f, plate => plate.Turned(pitch: 90).Moved(0, 0.236f, -0.03f));
        w.Detail(Chrome, Shapes.Rod(new(0.41f, -0.02f, 0), new(0.41f, -0.02f, 0.27f), 0.014f).Mirrored());
        w.Detail(w.Paint, Shapes.Rod(new(0.41f, -0.02f, -0.14f), new(0.41f, -0.02f, 0.1f), 0.028f).Mirrored());
        w.Detail(Chrome, Bolt().Turned(pitch: -90).Moved(0, 0.17f, -0.11f));
    }

    static void Capacitor(Workpiece w)
    {
        w.Add(Iron, w.Barrel(0, -0.26f, 0.06f, -0.26f, 0.075f, -0.24f, 0.075f, 0.18f, 0.04f, 0.22f, 0, 0.22f));
        w.Light(w.Band(0.078f, -0.12f, 0.025f).Repeated(3, new(0, 0, 0.09f)), w.Lid(0.04f, -0.262f));
        w.Detail(Chrome, w.Band(0.083f, -0.21f, 0.025f).Repeated(2, new(0, 0, 0.36f)));
    }

    static void DrainCoil(Workpiece w)
    {
        var copper = Color.Hex(0xc2703d);
        w.Light(Shapes.Sphere(0.16f, w.Sides).Moved(0, 0.02f, -0.3f));
        var rib = w.Hose(
            0.02f,
            new(0, 0.11f, -0.12f),
            new(0, 0.2f, -0.22f),
            new(0, 0.2f, -0.38f),
            new(0, 0.06f, -0.5f)
        );
        w.Add(
            Iron,
            rib.Around(6, Direction.Forward).Moved(0, 0.02f, 0),
            w.Barrel(0, -0.55f, 0.05f, -0.54f, 0.09f, -0.47f, 0, -0.45f).Moved(0, 0.02f, 0)
        );
        w.Add(
            w.Paint.Shaded(0.7f),
            w.Barrel(0, -0.17f, 0.13f, -0.17f, 0.165f, -0.12f, 0.165f, 0.08f, 0.1f, 0.17f, 0, 0.17f)
        );
        w.Detail(Chrome, w.Band(0.172f, -0.09f, 0.025f).Repeated(2, new(0, 0, 0.14f)));
        w.Light(
            w.Barrel(0.045f, 0.17f, 0.028f, 0.72f),
            Shapes.Sphere(0.05f, w.Sides).Moved(0, 0, DrainMuzzle.Z - 0.1f)
        );
        for (int i = 0; i < 5; i++)
            w.Add(
                copper,
                Shapes
                    .Torus(0.115f - 0.014f * i, 0.02f, w.Sides, w.FewSides)
                    .Turned(pitch: 90)
                    .Moved(0, 0, 0.24f + 0.095f * i)
            );

        var claw = w.Slab(
            0.03f,
            0.02f,
            0.15f,
            0.5f,
            0.2f,
            0.8f,
            0.14f,
            1.02f,
            0.05f,
            0.83f,
            0.19f,
            0.5f,
            0.26f,
            0.06f,
            0.21f
        );
        w.Add(Steel, claw.Around(3, Direction.Forward));
        w.Detail(
            Brass,
            Shapes.Rod(new(-0.025f, 0.23f, 0.5f), new(0.025f, 0.23f, 0.5f), 0.022f).Around(3, Direction.Forward)
        );
    }
}
