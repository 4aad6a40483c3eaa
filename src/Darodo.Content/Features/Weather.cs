/*
 * Describes the particles of the weather and of speed as emitters. Snow and Rain each make a fresh
 * node with its sound, and both draw their starting points from AroundTheCamera, which differs
 * only in the slant of the fall. TrackFeatures passes these two on as makers, but has AddStreaks
 * hang its emitter on the lens at once. That one doesn't play by itself, so whoever receives it
 * has to start it.
 */
namespace Darodo.Content;

/// <summary>Snow, rain and the streaks of speed.</summary>
static class Weather
{
    /// <summary>
    /// The clear ground is white too, so the soft rim of the disc fades without a dark fringe.
    /// </summary>
    static readonly Material Flake = new(Shader.AlphaBlended, "Snowflake")
    {
        Texture = new Painting(32, 32, Color.White.WithAlpha(0))
            .Disc(0.5f, 0.5f, 0.46f, Color.White, 0.3f)
            .ToTexture(),
    };

    /// <summary>A racing camera outruns anything that falls, so the flakes are born all round it and live briefly.</summary>
    public static Node Snow() =>
        new Node("Snow").With(
            new ParticleEmitter
            {
                SharedMaterial = Flake,
                Shape = AroundTheCamera(new(0.4f, -1, 0.2f)),
                Rate = 1100,
                MaxParticles = 1300,
                Lifetime = (0.8f, 1.3f),
                Speed = (2, 3.5f),
                Size = (0.07f, 0.17f),
                Turbulence = 1.2f,
                InheritedVelocity = 0.45f,
                StartColor = new(0.92f, 0.95f, 1, 0.9f),
                ColorOverLife = ColorRamp.FadeInAndOut,
                NearFade = 2,
                StartsWarm = true,
            },
            SoundContent.Ambience(SoundContent.Snow)
        );

    /// <summary>
    /// A drop lives 0.45 seconds on average, so 2200 a second keep about 990 in the air, under the
    /// limit of 1100. Raise the rate or the lifetime and the limit has to follow. At speeds of 20
    /// to 27, a stretch of 0.055 seconds draws each drop 1.1 to 1.5 long.
    /// </summary>
    public static Node Rain() =>
        new Node("Rain").With(
            new ParticleEmitter
            {
                Shape = AroundTheCamera(new(0.16f, -1, 0.06f)),
                Rate = 2200,
                MaxParticles = 1100,
                Lifetime = (0.35f, 0.55f),
                Speed = (20, 27),
                Size = (0.035f, 0.06f),
                Facing = ParticleFacing.Stretched,
                StretchSeconds = 0.055f,
                StartColor = new(0.62f, 0.78f, 1, 0.75f),
                OtherStartColor = new(0.85f, 0.62f, 0.95f, 0.55f),
                NearFade = 2,
                StartsWarm = true,
            },
            SoundContent.Ambience(SoundContent.Rain),
            new @rain()
        );

    /// <summary>They fly from ahead of the lens to as far behind it, in a ring that leaves the road's middle clear.</summary>
    public static ParticleEmitter AddStreaks(Node lens)
    {
        // At 48 to 62 for half a second a streak covers 24 to 31, so from 14 ahead it ends 10 to
        // 17 behind the lens.
        var node = lens.AddChild("Speed streaks", new(0, 0, 14));
        // Particles live in the lens's own space, so they keep their place in the view when the
        // car turns. The ring's radius is 2.6 to 4.5, widened to 3.9 to 6.75 sideways to suit a
        // broad picture.
        return node.Add(
            new ParticleEmitter
            {
                PlaysWhenEnabled = false,
                InWorldSpace = false,
                Shape = new(() =>
                    (
                        Rotations
                            .About(Direction.Forward, Rng.Float(0, 360))
                            .Apply(Direction.Up * Rng.Float(2.6f, 4.5f)) * new Vector3(1.5f, 1, 1),
                        Direction.Back
                    )
                ),
                Lifetime = 0.5f,
                Speed = (48, 62),
                Size = (0.03f, 0.06f),
                Facing = ParticleFacing.Stretched,
                StretchSeconds = 0.05f,
                StartColor = Color.White.WithAlpha(0.55f),
                ColorOverLife = ColorRamp.FadeInAndOut,
            }
        );
    }

    /// <summary>The emitter hangs ahead of the camera and well above it.</summary>
    static EmitterShape AroundTheCamera(Vector3 fall) =>
        new(() => (new(Rng.Float(-17, 17), Rng.Float(-9, 3), Rng.Float(-17, 17)), fall.Unit()));
}
