namespace Darodo.Content;

/// <summary>Explosions, sparks and smoke. Each template plays at once and removes itself.</summary>
public static class Blasts
{
    static readonly Color Hot = Color.Hex(0xfff4cc);
    static readonly Color Cinder = Color.Hex(0x24201e);
    static readonly Curve Swell = Curve.Lines((0, 0.35f), (0.2f, 0.9f), (1, 1.35f));
    static readonly Curve Spread = Curve.Lines((0, 0.1f), (0.35f, 0.7f), (1, 1));

    /// <summary>A red ball of fire.</summary>
    public static Template Missile { get; } = new(() => Fireball(WeaponPalette.Of(WeaponType.RocketLauncher), 1));

    /// <summary>An orange fountain of dirt, and a ring that shows the reach of the blast.</summary>
    public static Template Mortar { get; } =
        new(() =>
        {
            var color = WeaponPalette.Of(WeaponType.Mortar);
            var dirt = Smoke(Color.Hex(0x6b5844, 0.8f), 1.5f);
            (dirt.Shape, dirt.Speed, dirt.Acceleration) = (Fountain(14), (5, 17), Direction.Down * 7);
            return Effect("Mortar blast", Flash(color, 8), Burst(8, Flames(color, 1.7f, Fountain(18), (5, 17))), Burst(7, dirt), Ring(color, 14), Burst(14, Sparks(color, Fountain(40), (10, 24))));
        });

    /// <summary>A green column.</summary>
    public static Template Mine { get; } =
        new(() =>
        {
            var color = WeaponPalette.Of(WeaponType.Mine);
            return Effect(
                "Mine blast",
                Flash(color, 11),
                Burst(20, Flames(color, 1.8f, Fountain(9), (4, 26))),
                Ring(color, 12),
                Burst(40, Sparks(color, Fountain(35), (10, 26))),
                Burst(14, Chips(Cinder, Cinder, 0.2f)),
                Burst(5, Smoke(Cinder.WithAlpha(0.6f), 2.2f))
            );
        });

    /// <summary>A pink puff, and confetti.</summary>
    public static Template Bomb { get; } =
        new(() =>
        {
            var color = WeaponPalette.Of(WeaponType.Funnybombs);
            return Effect(
                "Bomb blast",
                Flash(color, 10),
                Burst(14, Flames(color, 2, EmitterShape.Dome(0.6f), (4, 10))),
                Burst(45, Confetti(Color.Hex(0xffe040), color)),
                Burst(45, Confetti(Color.Hex(0x30d8ff), Color.Hex(0x80ff70))),
                Burst(26, Sparks(color, EmitterShape.Sphere(), (12, 22)))
            );
        });

    /// <summary>Flies along +z.</summary>
    public static Template BulletSparks { get; } =
        new(() =>
        {
            var color = WeaponPalette.Of(WeaponType.Machinegun);
            return Effect("Bullet sparks", Flash(color, 1.8f), Burst(9, Sparks(color, EmitterShape.Cone(70), (5, 13))));
        });

    /// <summary>Flash, fireball, debris and smoke, some 5 m across at a size of 1. It can follow a car.</summary>
    public static Node Fireball(Color color, float size) =>
        Effect(
                "Fireball",
                Flash(color, 12 * size),
                Burst(18, Flames(color, 2.3f * size, EmitterShape.Sphere(0.6f * size), (3 * size, 9 * size))),
                Burst(36, Sparks(Color.Hex(0xffa040), EmitterShape.Sphere(0.4f), (10 * size, 24 * size))),
                Burst(12, Chips(Cinder, Cinder, 0.2f)),
                Burst(6, Smoke(Cinder.WithAlpha(0.65f), 2.4f * size))
            )
            .With(new ObjectFollower());

    /// <summary>A node that plays its layers once, each in the node's own space, and then destroys itself.</summary>
    public static Node Effect(string name, params ParticleEmitter[] layers)
    {
        var node = new Node(name).With(layers[0]);
        foreach (var layer in layers[1..])
            node.AddChild("Layer").Add(layer);
        Array.ForEach(layers, layer => layer.InWorldSpace = false);
        layers[0].DestroysNodeWhenDone = true;
        return node;
    }

    public static ParticleEmitter Burst(int count, ParticleEmitter emitter)
    {
        (emitter.Loops, emitter.Duration, emitter.Bursts) = (false, 0.05f, [(0, count)]);
        return emitter;
    }

    public static ParticleEmitter Flash(Color color, float size) =>
        Burst(
            1,
            new()
            {
                Size = size,
                Speed = 0,
                Lifetime = 0.18f,
                ColorOverLife = new((0, Hot), (0.3f, color), (1, color.WithAlpha(0))),
                SortBias = -2,
            }
        );

    /// <summary>A shock wave along the ground.</summary>
    public static ParticleEmitter Ring(Color color, float size)
    {
        var ring = new ParticleEmitter
        {
            SharedMaterial = WeaponMaterials.Ring,
            Shape = new(() => (Direction.Up * 0.25f, Direction.Up)),
            Facing = ParticleFacing.Level,
            Size = size,
            Speed = 0,
            Lifetime = 0.4f,
            StartColor = color,
            SizeOverLife = Spread,
            ColorOverLife = ColorRamp.FadeOut,
        };
        return Burst(1, ring);
    }

    public static ParticleEmitter Sparks(Color color, EmitterShape shape, Spread speed) =>
        new()
        {
            Shape = shape,
            Speed = speed,
            Size = (0.1f, 0.2f),
            Lifetime = (0.2f, 0.6f),
            ColorOverLife = new((0, Hot), (0.35f, color), (1, color.WithAlpha(0))),
            Acceleration = Direction.Down * 12,
            Facing = ParticleFacing.Stretched,
            StretchSeconds = 0.04f,
        };

    public static ParticleEmitter SmokeTrail(Color color, float size)
    {
        var smoke = Smoke(color, size);
        (smoke.RatePerMetre, smoke.Lifetime, smoke.Speed, smoke.Shape) = (1.6f, (0.35f, 0.5f), 0.6f, EmitterShape.Sphere(0.05f));
        (smoke.ColorOverLife, smoke.SizeOverLife) = (ColorRamp.FadeOut, Curve.Lines((0, 0.6f), (1, 2.4f)));
        return smoke;
    }

    public static ParticleEmitter FuseSparks()
    {
        var sparks = Sparks(Color.Hex(0xffb040), EmitterShape.Sphere(), (1, 3));
        (sparks.Rate, sparks.Size, sparks.Lifetime) = (30, 0.07f, 0.3f);
        return sparks;
    }

    static EmitterShape Fountain(float degrees) => EmitterShape.Cone(degrees, 0.5f, Direction.Up);

    static ParticleEmitter Flames(Color color, float size, EmitterShape shape, Spread speed) =>
        new()
        {
            SharedMaterial = WeaponMaterials.Smoke,
            Shape = shape,
            Speed = speed,
            Drag = 4,
            Size = (size * 0.8f, size * 1.3f),
            Lifetime = (0.35f, 0.7f),
            Angle = (0, 360),
            Spin = (-80, 80),
            SizeOverLife = Swell,
            ColorOverLife = new(
                (0, Hot.Shaded(1.3f)),
                (0.2f, Color.Lerp(color, Color.Hex(0xffe070), 0.45f).Shaded(1.25f)),
                (0.55f, color.WithAlpha(0.9f)),
                (1, color.Shaded(0.2f).WithAlpha(0))
            ),
            NearFade = 3,
        };

    static ParticleEmitter Smoke(Color color, float size) =>
        new()
        {
            SharedMaterial = WeaponMaterials.Smoke,
            StartColor = color,
            Shape = EmitterShape.Dome(0.7f),
            Speed = (2, 5),
            Size = (size * 0.8f, size * 1.25f),
            Lifetime = (0.8f, 1.3f),
            Angle = (0, 360),
            Spin = (-30, 30),
            Drag = 2,
            Acceleration = Direction.Up * 2.5f,
            SizeOverLife = Swell,
            ColorOverLife = ColorRamp.FadeInAndOut,
            SortBias = 2,
            NearFade = 5,
        };

    static ParticleEmitter Chips(Color color, Color other, float size) =>
        new()
        {
            SharedMaterial = WeaponMaterials.Chips,
            StartColor = color,
            OtherStartColor = other,
            Shape = EmitterShape.Dome(0.5f),
            Speed = (6, 14),
            Size = (size / 2, size),
            Lifetime = (0.7f, 1.2f),
            Angle = (0, 360),
            Spin = (-600, 600),
            Acceleration = Direction.Down * 16,
        };

    static ParticleEmitter Confetti(Color color, Color other)
    {
        var paper = Chips(color, other, 0.26f);
        (paper.Speed, paper.Drag, paper.Acceleration, paper.Turbulence) = ((8, 20), 3, Direction.Down * 5, 1);
        return paper;
    }
}
