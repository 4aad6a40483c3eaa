/*
 * Sets up the particle emitters for explosions, fires and scrapes. Sparks and Smoke give an
 * emitter its look, then Burst or Steady decides when it emits and stops it from playing by
 * itself. Explosions and scrapes are templates to be copied, while landing sparks and fire are
 * added to a node that the caller already has. The billow texture, its two materials and the
 * cooling colours are shared by all cars.
 */
namespace Darodo.Content;

/// <summary>Fire, smoke and sparks from a car. All wait to be played.</summary>
public static class CarParticles
{
    static readonly Texture Billow = new Painting(
        64,
        64,
        (u, v) =>
        {
            // The noise roughens the puff's edge by shifting the distance from the middle: lumps
            // of 0.75 leave it alone, and 0.25 adds 0.11, so thin places fade out sooner. The same
            // lumps lighten the colour.
            var lumps = Noise.Tiled(u, v, 5, 3);
            return Color
                .White.Shaded(0.6f + 0.6f * lumps)
                .WithAlpha(
                    Noise.Ramp(0.48f, 0.1f, Vector2.Distance(new(u, v), new(0.5f)) + (0.75f - lumps) * 0.22f)
                );
        }
    ).ToTexture("Billow");

    /// <summary>
    /// Additive light can only brighten what is behind it, which suits flames; dark smoke has to
    /// cover and needs the blended material below. Both must stay after Billow, because static
    /// fields are set in the order of the text.
    /// </summary>
    static readonly Material Flame = new(Shader.Additive) { Texture = Billow };
    static readonly Material Cloud = new(Shader.AlphaBlended) { Texture = Billow };

    /// <summary>
    /// Keys run from birth at 0 to death at 1. The last one is fully clear, so particles fade away
    /// instead of popping out.
    /// </summary>
    static readonly ColorRamp Cooling = new(
        (0, Color.Hex(0xfff0b0)),
        (0.25f, Color.Hex(0xff9a28)),
        (0.6f, Color.Hex(0xb8300c, 0.8f)),
        (1, Color.Hex(0x201410, 0))
    );

    /// <summary>Flash, fireball, debris and smoke. Playing its root's emitter plays them all.</summary>
    public static Template Explosion { get; } =
        new(() =>
        {
            // The fireball sits on the root, because playing that emitter starts the children too.
            // It uses the blended material so that the dark end of Cooling can show as soot, which
            // additive light could not do.
            var root = new Node("Car explosion").With(
                Burst(
                    22,
                    new()
                    {
                        SharedMaterial = Cloud,
                        Shape = EmitterShape.Dome(1),
                        Speed = (3, 8),
                        Drag = 3,
                        Size = (1.6f, 2.8f),
                        Lifetime = (0.5f, 0.9f),
                        Angle = (0, 360),
                        Spin = (-60, 60),
                        ColorOverLife = Cooling,
                        SizeOverLife = Curve.Lines((0, 0.5f), (0.3f, 1), (1, 1.3f)),
                        InheritedVelocity = 0.7f,
                    }
                )
            );
            // Stays with the node instead of being left behind in the world, and is over in 0.22
            // seconds, before the shortest-lived fireball puff has gone.
            root.AddChild("Flash")
                .Add(
                    Burst(
                        2,
                        new()
                        {
                            Size = 11,
                            Speed = 0,
                            Lifetime = 0.22f,
                            StartColor = Color.Hex(0xffd9a0),
                            ColorOverLife = ColorRamp.FadeOut,
                            InWorldSpace = false,
                            SortBias = -2,
                        }
                    )
                );
            root.AddChild("Embers").Add(Burst(50, Sparks(EmitterShape.Dome(0.6f), (8, 20))));
            // The chips fall at 16 metres per second squared, harder than real gravity. One thrown
            // straight up at 13 m/s climbs about 5.3 metres in 0.8 seconds, so the longer-lived
            // ones are seen coming down again.
            root.AddChild("Debris")
                .Add(
                    Burst(
                        16,
                        new()
                        {
                            SharedMaterial = new(Shader.AlphaBlended),
                            StartColor = Color.Hex(0x1c1a1a),
                            Shape = EmitterShape.Dome(0.8f),
                            Speed = (6, 13),
                            Size = (0.08f, 0.24f),
                            Lifetime = (0.9f, 1.4f),
                            Spin = (-600, 600),
                            Acceleration = Direction.Down * 16,
                            InheritedVelocity = 0.7f,
                        }
                    )
                );
            root.AddChild("Smoke").Add(Burst(10, Smoke(size: (2, 3.2f), speed: (1.5f, 4))));
            return root;
        });

    /// <summary>From a scrape. Point it the way the car is going: the sparks trail behind.</summary>
    public static Template CollisionSparks { get; } =
        new(() =>
            new Node("Collision sparks").With(
                Steady(140, Sparks(EmitterShape.Cone(35, 0.15f, new(0, 0.35f, -1)), (4, 11)))
            )
        );

    /// <summary>From a wreck that slides along the road.</summary>
    public static Template SlidingSparks { get; } =
        new(() => new Node("Sliding sparks").With(Steady(90, Sparks(EmitterShape.Dome(0.7f), (2, 6)))));

    /// <summary>
    /// Adds to the caller's own node and returns the emitter, which stays silent until the caller
    /// plays it.
    /// </summary>
    internal static ParticleEmitter AddLandingSparks(Node node) =>
        node.Add(Burst(36, Sparks(EmitterShape.Dome(0.8f), (3, 8))));

    /// <summary>
    /// Returns the flames' emitter; the smoke is on a child half a metre higher. At 36 flames a
    /// second that live up to 0.6 seconds, about 22 burn at once.
    /// </summary>
    internal static ParticleEmitter AddFire(Node node)
    {
        node.AddChild("Smoke", Direction.Up * 0.5f).Add(Steady(9, Smoke(size: (1, 1.7f), speed: (0.5f, 1.5f))));
        return node.Add(
            Steady(
                36,
                new()
                {
                    SharedMaterial = Flame,
                    Shape = EmitterShape.Box(new(1, 0.1f, 1.3f), Direction.Up),
                    Speed = (1.5f, 3),
                    Size = (0.6f, 1.1f),
                    Lifetime = (0.35f, 0.6f),
                    Angle = (0, 360),
                    ColorOverLife = Cooling,
                    SizeOverLife = Curve.Lines((0, 1), (1, 0.45f)),
                    InheritedVelocity = 0.85f,
                }
            )
        );
    }

    /// <summary>
    /// Each spark is drawn as a streak as long as its way in 0.015 seconds: 30 cm at 20 m/s, and 3
    /// cm at 2 m/s. The streak therefore shortens as the spark slows down.
    /// </summary>
    static ParticleEmitter Sparks(EmitterShape shape, Spread speed) =>
        new()
        {
            Shape = shape,
            Speed = speed,
            Size = (0.06f, 0.12f),
            Lifetime = (0.25f, 0.7f),
            ColorOverLife = Cooling,
            Acceleration = Direction.Down * 12,
            InheritedVelocity = 0.8f,
            Facing = ParticleFacing.Stretched,
            StretchSeconds = 0.015f,
        };

    /// <summary>
    /// Drag eats the starting speed while the upward acceleration goes on, so a puff first spreads
    /// and then rises. It nearly triples in size over its life, from 0.6 to 1.7 times.
    /// </summary>
    static ParticleEmitter Smoke(Spread size, Spread speed) =>
        new()
        {
            SharedMaterial = Cloud,
            StartColor = Color.Hex(0x2c2a29, 0.7f),
            Shape = EmitterShape.Dome(0.5f),
            Speed = speed,
            Size = size,
            Lifetime = (1.1f, 1.9f),
            Angle = (0, 360),
            Spin = (-30, 30),
            Drag = 1.5f,
            Acceleration = Direction.Up * 2.5f,
            ColorOverLife = ColorRamp.FadeInAndOut,
            SizeOverLife = Curve.Lines((0, 0.6f), (1, 1.7f)),
            InheritedVelocity = 0.4f,
            SortBias = 2,
        };

    /// <summary>
    /// Emits the whole count once, 0.03 seconds after the start, which has to lie within the
    /// duration of 0.1. It overwrites these settings on the emitter that it is given and returns
    /// the same one, so each call needs an emitter of its own.
    /// </summary>
    static ParticleEmitter Burst(int count, ParticleEmitter emitter)
    {
        (emitter.PlaysWhenEnabled, emitter.Loops, emitter.Duration, emitter.Bursts) = (
            false,
            false,
            0.1f,
            [(0.03f, count)]
        );
        return emitter;
    }

    /// <summary>
    /// The rate is per second, so rate times lifetime gives the number alive: 140 sparks that live
    /// up to 0.7 seconds make at most about 98. Looping and duration stay as the emitter has them.
    /// </summary>
    static ParticleEmitter Steady(float rate, ParticleEmitter emitter)
    {
        (emitter.PlaysWhenEnabled, emitter.Rate) = (false, rate);
        return emitter;
    }
}
