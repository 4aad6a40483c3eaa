namespace Darodo.Content;

/// <summary>The weapons' explosions. Each plays at once, and removes itself.</summary>
public static class Blasts
{
    static readonly Color Hot = Color.Hex(0xfff6d8);
    static readonly Material Backdrop = EffectTextures.FireBehind(2.5f);

    /// <summary>A red ball of fire, which can follow a car.</summary>
    public static Template Missile { get; } =
        new(() =>
            Fireball(WeaponPalette.Of(WeaponType.RocketLauncher), radius: 2.9f).With(new ObjectFollower())
        );

    /// <summary>An orange fountain of fire and dirt, and a ring that shows how far it hurts.</summary>
    public static Template Mortar { get; } =
        new(() =>
        {
            var color = WeaponPalette.Of(WeaponType.Mortar);
            var dirt = Pyro.Smoke(1.6f, Color.Hex(0x6b5844, 0.8f));
            dirt.Shape = Fountain(16);
            dirt.Speed = (5, 17);
            dirt.Acceleration = Direction.Down * 7;
            dirt.Lifetime = (0.7f, 1.1f);
            return Effect(
                "Mortar blast",
                Column(color, height: 20).Once(9),
                Pyro.Flash(5, color),
                Pyro.Shockwave(16, color),
                dirt.Once(6),
                Sparks(color, Fountain(40), (10, 24)).Once(14)
            );
        });

    /// <summary>A turquoise jet.</summary>
    public static Template Mine { get; } =
        new(() =>
        {
            var color = WeaponPalette.Of(WeaponType.Mine);
            // Round billows of this colour would pass for a bush.
            var jet = Column(color, height: 34);
            jet.SharedMaterial = EffectTextures.Cloud;
            jet.Facing = ParticleFacing.Stretched;
            jet.StretchSeconds = 0.09f;
            jet.Shape = Fountain(20);
            jet.Size = (0.9f, 1.6f);
            jet.ColorOverLife = new(
                (0, Color.White),
                (0.12f, Color.Hex(0x90fff0)),
                (0.45f, color),
                (1, color.Shaded(0.5f).WithAlpha(0))
            );
            return Effect(
                "Mine blast",
                jet.Once(24),
                Pyro.Flash(6, color),
                Pyro.Shockwave(13, color),
                Sparks(color, Fountain(45), (10, 28)).Once(50),
                Pyro.Debris(3).Once(14)
            );
        });

    /// <summary>A pink puff, and confetti.</summary>
    public static Template Bomb { get; } =
        new(() =>
        {
            var color = WeaponPalette.Of(WeaponType.Funnybombs);
            return Effect(
                "Bomb blast",
                Pyro.Fireball(2.2f, Heat(color)).Once(12),
                Pyro.Flash(6, color),
                Confetti(Color.Hex(0xffe040), color).Once(50),
                Confetti(Color.Hex(0x30d8ff), Color.Hex(0x80ff70)).Once(50)
            );
        });

    /// <summary>They fly along +z.</summary>
    public static Template BulletSparks { get; } =
        new(() =>
        {
            var color = WeaponPalette.Of(WeaponType.Machinegun);
            return Effect(
                "Bullet sparks",
                Sparks(color, EmitterShape.Cone(70), (5, 13)).Once(10),
                Pyro.Flash(1.8f, color)
            );
        });

    /// <summary>A whole explosion in one colour.</summary>
    public static Node Fireball(Color color, float radius) => SelfPlaying(Explosion(color, radius));

    /// <summary>A node that plays these layers once.</summary>
    public static Node Effect(string name, params ParticleEmitter[] layers) =>
        SelfPlaying(
            new Node(name).With(layers[0]).With(layers[1..].Select(layer => new Node("Layer").With(layer)))
        );

    public static ParticleEmitter Sparks(Color color, EmitterShape shape, Spread speed)
    {
        var sparks = Pyro.Sparks(shape, speed, size: 0.11f);
        sparks.ColorOverLife = new((0, Hot), (0.3f, color), (1, color.WithAlpha(0)));
        sparks.StretchSeconds = 0.04f;
        return sparks;
    }

    static Node Explosion(Color color, float radius)
    {
        var explosion = Pyro.Explosion("Fireball", radius, Heat(color));
        explosion.Require<ParticleEmitter>().SharedMaterial = Backdrop;
        // A flash as large and as white as a wreck's would wash the colour out.
        var flash = explosion.Child("Flash")!.Require<ParticleEmitter>();
        flash.Size = radius * 2;
        flash.StartColor = Color.Lerp(color, Color.Hex(0xffb020), 0.6f).WithAlpha(0.6f);
        return explosion;
    }

    static Node SelfPlaying(Node effect)
    {
        foreach (var layer in effect.GetAllBelow<ParticleEmitter>(includeInactive: true))
        {
            layer.PlaysWhenEnabled = true;
            // In its own space, so that all of it can follow a car; and without delay, for it is passed in a moment.
            layer.InWorldSpace = false;
            layer.Bursts = [.. layer.Bursts.Select(burst => (0f, burst.Count))];
            // The camera drives through it, and must not be blinded.
            layer.NearFade = MathF.Max(layer.NearFade, layer.Size.Max * 2);
        }
        effect.Require<ParticleEmitter>().DestroysNodeWhenDone = true;
        return effect;
    }

    static ColorRamp Heat(Color color) =>
        new(
            (0, Hot),
            (0.15f, Color.Lerp(color, Color.Hex(0xffe040), 0.55f)),
            (0.5f, color),
            (0.75f, color.Shaded(0.5f).WithAlpha(0.85f)),
            (1, color.Shaded(0.12f).WithAlpha(0))
        );

    static EmitterShape Fountain(float degrees) => EmitterShape.Cone(degrees, 0.5f, Direction.Up);

    static ParticleEmitter Column(Color color, float height)
    {
        var fire = Pyro.Fireball(2.1f, Heat(color));
        fire.Shape = Fountain(12);
        fire.Speed = (2, height);
        fire.Lifetime = (0.4f, 0.75f);
        return fire;
    }

    static ParticleEmitter Confetti(Color color, Color other)
    {
        var paper = Pyro.Debris(2);
        paper.SharedMaterial = WeaponMaterials.Tint;
        paper.StartColor = color;
        paper.OtherStartColor = other;
        paper.Size = (0.12f, 0.24f);
        paper.Speed = (8, 22);
        paper.Drag = 3;
        paper.Acceleration = Direction.Down * 5;
        return paper;
    }
}
