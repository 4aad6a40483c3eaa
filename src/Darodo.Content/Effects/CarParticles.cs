namespace Darodo.Content;

/// <summary>What a car leaves behind: tyre marks and smoke, sparks, fire, and its explosion.</summary>
public static class CarParticles
{
    static readonly Material Rubber = new(Shader.Mark, "Rubber") { Texture = Texture.Paint(32, 8, Tread) };

    public static Template Explosion { get; } =
        new(() =>
        {
            var blast = Pyro.Explosion("Car explosion", radius: 3);
            var fire = blast.Require<ParticleEmitter>();
            var smoke = blast.Child("Smoke")!.Require<ParticleEmitter>();
            // The wreck tumbles in front of its fire and smoke, and they soon lift clear of it.
            fire.SharedMaterial = smoke.SharedMaterial = EffectTextures.FireBehind(6);
            fire.Lifetime = (0.4f, 0.7f);
            fire.Acceleration = Direction.Up * 16;
            smoke.Acceleration = Direction.Up * 7;
            smoke.StartColor = smoke.StartColor.WithAlpha(0.6f);
            return blast;
        });

    /// <summary>From a scrape. Point it the way the car is going: the sparks trail behind.</summary>
    public static Template CollisionSparks { get; } =
        new(() =>
        {
            var sparks = Pyro.Sparks(EmitterShape.Cone(50, 0.3f, new(0, 0.6f, -1)), (3, 10)).Steadily(300);
            // The car sets sizes of about two centimetres, which would be lost between the pixels.
            sparks.SizeOverLife = Curve.Lines((0, 3), (1, 1.8f));
            // Hundreds fly at once, and together they must not burn out to white.
            sparks.StartColor = Color.Hex(0xffb860, 0.75f);
            sparks.StretchSeconds = 0.012f;
            sparks.NearFade = 3;
            sparks.Speed = (3, 14);
            sparks.InheritedVelocity = 0.6f;
            return new Node("Collision sparks").With(sparks);
        });

    /// <summary>From a wreck that slides along the road.</summary>
    public static Template SlidingSparks { get; } =
        new(() => new Node("Sliding sparks").With(Pyro.Sparks(EmitterShape.Dome(0.7f), (2, 6)).Steadily(90)));

    /// <summary>Tyre marks, with the emitter through which skidding wheels make their smoke.</summary>
    public static Template SkidMarks { get; } =
        new(() =>
        {
            var root = new Node("Skid marks").With(
                new DrawnMesh(null, Rubber),
                new KCSkidmarks { groundOffset = RoadSurface.AbovePaint }
            );
            root.AddChild("Tyre smoke")
                .Add(
                    new ParticleEmitter
                    {
                        SharedMaterial = EffectTextures.Cloud,
                        Sheet = EffectTextures.Sheet,
                        MaxParticles = 120,
                        Size = 1.6f,
                        Speed = 2,
                        Lifetime = 0.8f,
                        Drag = 1.5f,
                        Acceleration = Direction.Up * 1.6f,
                        SizeOverLife = Curve.Lines((0, 0.9f), (1, 2.4f)),
                        ColorOverLife = new(
                            (0, Color.Hex(0xd8d8dc, 0)),
                            (0.1f, Color.Hex(0xd8d8dc, 0.3f)),
                            (1, Color.Hex(0xb4b4ba, 0))
                        ),
                        NearFade = 4,
                        GroundLayers = Pyro.Ground,
                    }
                );
            return root;
        });

    internal static ParticleEmitter AddLandingSparks(Node node) =>
        node.Add(Pyro.Sparks(EmitterShape.Dome(0.8f), (3, 8)).Once(36));

    internal static ParticleEmitter AddFire(Node node)
    {
        node.AddChild("Smoke", Direction.Up * 0.4f)
            .Add(Pyro.Smoke(1.7f, Color.Hex(0x302d2b, 0.75f)).Steadily(12));
        return node.Add(Pyro.Flames(1.1f).Steadily(45));
    }

    /// <summary>Four ribs across the mark, which is soft at its edges.</summary>
    static Color Tread(float u, float v) =>
        Color.White.WithAlpha(
            (0.62f - 0.2f * MathF.Cos(u * 4 * MathF.Tau)) * Noise.Ramp(0.5f, 0.38f, MathF.Abs(u - 0.5f))
        );
}
