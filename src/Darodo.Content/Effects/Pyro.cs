/*
 * Builds the particle emitters for blasts, flames, smoke and sparks from a few sizes and colours.
 * A factory method sets how its particles look and move, and Once or Steadily then settles how
 * many come out and when. Flash and Shockwave have already been through Once; the other emitters
 * come back without a count or rate, so the caller must add one. Explosion joins six layers into
 * one node, scaling their sizes, speeds and counts from a single radius. Callers may go on to
 * change the emitters they get, as CarParticles does.
 */
namespace Darodo.Content;

/// <summary>The layers that fires and explosions are made of. Each waits to be played; sizes are in metres.</summary>
public static class Pyro
{
    /// <summary>
    /// A mask with the road layer's bit set, not the layer's number. It goes into GroundLayers as
    /// it is.
    /// </summary>
    public const int Ground = 1 << Layers.Road;

    /// <summary>White heat, through orange, to soot.</summary>
    public static readonly ColorRamp Cooling = new(
        (0, Color.Hex(0xfff6c8)),
        (0.15f, Color.Hex(0xffc244)),
        (0.38f, Color.Hex(0xff7414)),
        (0.62f, Color.Hex(0x8c2c10, 0.9f)),
        (1, Color.Hex(0x201814, 0))
    );

    /// <summary>
    /// Unlike Cooling this never turns to soot: a spark stays orange until 0.75 of its life, then
    /// reddens as it fades out.
    /// </summary>
    static readonly ColorRamp Ember = new(
        (0, Color.Hex(0xfffbe0)),
        (0.3f, Color.Hex(0xffc050)),
        (0.75f, Color.Hex(0xff6a14)),
        (1, Color.Hex(0xc02800, 0))
    );

    /// <summary>Flash, fireball, debris and smoke under one node. Playing the root's emitter plays them all.</summary>
    /// <param name="radius">Of the fireball.</param>
    /// <param name="heat">The fire's colours over its life.</param>
    public static Node Explosion(string name, float radius, ColorRamp? heat = null)
    {
        // Must come before the flash and shockwave, which take their tint from the ramp at 0.2. In
        // Cooling that lies between the amber at 0.15 and the orange at 0.38.
        heat ??= Cooling;
        // Scales the counts only, and stops at 1, so a blast wider than 3 grows in size and speed
        // but not in particles. A radius of 1.5 gives 0.5: 13 fireballs, 35 sparks, 12 scraps and
        // 6 puffs of smoke, since the casts round down.
        float plenty = MathF.Min(radius / 3, 1);
        // The fireball sits on the root itself, where CarParticles.Explosion looks for the fire.
        // The fixed 6 keeps a very small blast from losing it.
        var root = new Node(name).With(Fireball(radius, heat).Once(6 + (int)(14 * plenty)));
        root.AddChild("Flash").Add(Flash(radius * 3.5f, heat.At(0.2f)));
        root.AddChild("Shockwave").Add(Shockwave(radius * 5, heat.At(0.2f)));
        root.AddChild("Sparks")
            .Add(
                Sparks(EmitterShape.Dome(radius / 5), (radius * 2.5f, radius * 7), 0.09f)
                    .Once((int)(70 * plenty))
            );
        root.AddChild("Debris").Add(Debris(radius).Once((int)(24 * plenty)));
        // CarParticles.Explosion finds this child by its name, so renaming it breaks that
        // template. The delay puts the burst at 0.14 seconds, after the fireball's at 0.02.
        root.AddChild("Smoke")
            .Add(Smoke(radius * 1.1f, Color.Hex(0x3a3634, 0.85f)).Once(3 + (int)(7 * plenty), delay: 0.12f));
        return root;
    }

    /// <summary>Lets the particles out together each time it is played.</summary>
    public static ParticleEmitter Once(this ParticleEmitter emitter, int count, float delay = 0)
    {
        // Changes the emitter it is given and returns the same one, so that calls can be chained.
        emitter.PlaysWhenEnabled = false;
        emitter.Loops = false;
        // Leaves room for the burst, which must fall inside the duration: with a delay of 0.12 the
        // emitter runs for 0.22 seconds and bursts at 0.14.
        emitter.Duration = delay + 0.1f;
        // A moment after the start: only then does an emitter know how fast it is moving.
        emitter.Bursts = [(delay + 0.02f, count)];
        return emitter;
    }

    /// <summary>Lets out so many particles a second, from being played until it is stopped.</summary>
    public static ParticleEmitter Steadily(this ParticleEmitter emitter, float rate)
    {
        emitter.PlaysWhenEnabled = false;
        // Loops, Duration and Bursts stay as they were, so an emitter that has been through Once
        // would keep its burst and still not loop.
        emitter.Rate = rate;
        return emitter;
    }

    /// <summary>
    /// A single still particle. It is not in world space, so it moves with its node while the other
    /// layers are left behind. Its SortBias is the lowest of the layers here, and that of smoke the
    /// highest.
    /// </summary>
    public static ParticleEmitter Flash(float size, Color color) =>
        new ParticleEmitter
        {
            Size = size,
            Speed = 0,
            Lifetime = 0.2f,
            StartColor = color,
            ColorOverLife = ColorRamp.FadeOut,
            InWorldSpace = false,
            SortBias = -2,
        }.Once(1);

    /// <summary>A ring that races outwards along the ground.</summary>
    public static ParticleEmitter Shockwave(float size, Color color) =>
        new ParticleEmitter
        {
            SharedMaterial = EffectTextures.Ring,
            Size = size,
            Speed = 0,
            Lifetime = 0.35f,
            StartColor = color.WithAlpha(0.6f),
            ColorOverLife = ColorRamp.FadeOut,
            SizeOverLife = Curve.EaseOut,
            Facing = ParticleFacing.Level,
        }.Once(1);

    /// <summary>
    /// Shape, speed, size and lift all grow in step with the radius, while drag and lifetime do
    /// not. For a radius of 3, particles start at 2.4 to 7.8 metres a second and measure 1.95 to
    /// 3.3 metres before SizeOverLife acts on them.
    /// </summary>
    public static ParticleEmitter Fireball(float radius, ColorRamp heat) =>
        new()
        {
            SharedMaterial = EffectTextures.Fire,
            Sheet = EffectTextures.Sheet,
            Shape = EmitterShape.Dome(radius * 0.3f),
            Speed = (radius * 0.8f, radius * 2.6f),
            Drag = 3.5f,
            Acceleration = Direction.Up * radius * 1.5f,
            Size = (radius * 0.65f, radius * 1.1f),
            Lifetime = (0.45f, 1),
            Angle = (0, 360),
            Spin = (-70, 70),
            ColorOverLife = heat,
            SizeOverLife = Curve.Lines((0, 0.4f), (0.2f, 1), (1, 1.3f)),
            InheritedVelocity = 0.5f,
            NearFade = 3,
            GroundLayers = Ground,
        };

    /// <summary>Tongues of fire rising from a patch of the given width.</summary>
    public static ParticleEmitter Flames(float width) =>
        new()
        {
            SharedMaterial = EffectTextures.Fire,
            Sheet = EffectTextures.Sheet,
            Shape = EmitterShape.Box(new(width, 0.1f, width * 1.4f), Direction.Up),
            Speed = (0.3f, 1),
            Acceleration = Direction.Up * 9,
            Size = (width * 0.7f, width * 1.25f),
            Lifetime = (0.35f, 0.65f),
            Angle = (0, 360),
            Spin = (-120, 120),
            ColorOverLife = Cooling,
            SizeOverLife = Curve.Lines((0, 0.5f), (0.25f, 1), (1, 0.55f)),
            InheritedVelocity = 0.85f,
            GroundLayers = Ground,
        };

    /// <summary>
    /// Size sets the puffs, their speed and the dome they start from; lift and lifetime are fixed.
    /// The second start colour is a darker shade of the first, so that puffs differ from one
    /// another.
    /// </summary>
    public static ParticleEmitter Smoke(float size, Color color) =>
        new()
        {
            SharedMaterial = EffectTextures.Cloud,
            Sheet = EffectTextures.Sheet,
            StartColor = color,
            OtherStartColor = color.Shaded(0.6f),
            Shape = EmitterShape.Dome(size * 0.25f),
            Speed = (size * 0.4f, size * 1.2f),
            Size = (size * 0.7f, size * 1.1f),
            Lifetime = (1.3f, 2.2f),
            Angle = (0, 360),
            Spin = (-30, 30),
            Drag = 1.5f,
            Acceleration = Direction.Up * 3,
            ColorOverLife = ColorRamp.FadeInAndOut,
            SizeOverLife = Curve.Lines((0, 0.6f), (1, 1.7f)),
            InheritedVelocity = 0.5f,
            NearFade = 5,
            SortBias = 2,
            GroundLayers = Ground,
        };

    /// <summary>
    /// The size is a middle value, spread by 0.7 and 1.3: the default of 0.06 gives 4.2 to 7.8
    /// centimetres. Callers choose shape and speed, and may override the rest afterwards, as
    /// CollisionSparks does.
    /// </summary>
    public static ParticleEmitter Sparks(EmitterShape shape, Spread speed, float size = 0.06f) =>
        new()
        {
            Shape = shape,
            Speed = speed,
            Size = (size * 0.7f, size * 1.3f),
            Lifetime = (0.25f, 0.75f),
            ColorOverLife = Ember,
            Acceleration = Direction.Down * 12,
            InheritedVelocity = 0.8f,
            Facing = ParticleFacing.Stretched,
            StretchSeconds = 0.025f,
        };

    /// <summary>Scorched scraps thrown out by a blast of the given radius.</summary>
    public static ParticleEmitter Debris(float radius) =>
        new()
        {
            SharedMaterial = EffectTextures.Shard,
            Sheet = EffectTextures.Sheet,
            StartColor = Color.Hex(0x242222),
            OtherStartColor = Color.Hex(0x77706a),
            Shape = EmitterShape.Dome(radius / 4),
            Speed = (radius * 2, radius * 4.5f),
            Size = (radius * 0.07f, radius * 0.22f),
            Lifetime = (0.9f, 1.5f),
            Angle = (0, 360),
            Spin = (-600, 600),
            Acceleration = Direction.Down * 16,
            InheritedVelocity = 0.7f,
            SortBias = -1,
        };
}
