/*
 * Builds the node trees that three energy weapons show. The drain gun's templates are chained:
 * DrainLink hands DrainRay to its LightningManager, and DrainRay hands DrainSparks to its
 * LightningRay. AddBeam instead dresses a node that the caller owns, and points it at BeamImpact.
 * Glow and Ripples make emitters that stay idle until something starts them, and callers adjust
 * what they return.
 */
namespace Darodo.Content;

/// <summary>The impulse gun's beam, the drain gun's lightning and the plasma wave.</summary>
static class EnergyEffects
{
    const float WaveRadius = 13; // metres: the weapon's reach

    static readonly Color Impulse = WeaponPalette.Of(WeaponType.Electrogun);
    static readonly Color Drain = WeaponPalette.Of(WeaponType.DrainGun);
    static readonly Color Plasma = WeaponPalette.Of(WeaponType.Plasmaball);

    /// <summary>Stays in the scene, and is moved to each hit.</summary>
    static readonly Template BeamImpact = new(() =>
    {
        // Not made with Blasts.Effect, which would have it destroy its node when done. At 140 a
        // second and at most 0.3 s of life, no more than 42 sparks are alive at once.
        var sparks = Blasts.Sparks(Impulse, EmitterShape.Sphere(0.2f), (6, 15));
        sparks.PlaysWhenEnabled = false;
        sparks.InWorldSpace = false;
        sparks.Rate = 140;
        sparks.Lifetime = (0.1f, 0.3f);
        var node = new Node("Beam impact").With(sparks);
        node.AddChild("Glow").Add(Glow(Impulse, size: 3.5f, rate: 30));
        node.AddChild("Rings").Add(Ripples(Impulse, size: 5));
        return node;
    });

    static readonly Template DrainSparks = new(() =>
        Blasts
            .Effect(
                "Drain sparks",
                Pyro.Flash(4, Drain),
                Blasts.Sparks(Drain, EmitterShape.Sphere(0.4f), (3, 8)).Once(16)
            )
            .With(new ObjectFollower())
    );

    static readonly Template DrainRay = new(() =>
        new Node("Drain ray").With(
            new LineStrip
            {
                SharedMaterial = WeaponMaterials.Lightning,
                StartWidth = 0.1f,
                EndWidth = 0.26f,
                StartColor = Drain,
                EndColor = Drain,
            },
            new LightningRay
            {
                numberOfPoints = 16,
                radius = 0.5f,
                frequency = 14,
                explosion = DrainSparks,
            }
        )
    );

    public static readonly Template DrainLink = new(() =>
        new Node("Drain link").With(new LightningManager { lightPrefab = DrainRay })
    );

    public static readonly Template DrainCharge = new(() =>
    {
        var node = new Node("Drain charge").With(Glow(Drain, size: 0.8f, rate: 25));
        var ripples = node.AddChild("Rings").Add(Ripples(Drain, size: 0.7f));
        // Turns the usual growth round, so the rings close in, from 0.7 to 0.07.
        ripples.SizeOverLife = Curve.Lines((0, 1), (1, 0.1f));
        return node;
    });

    /// <summary>Gathers on the orb, and is at its full reach when the wave strikes.</summary>
    public static readonly Template PlasmaWave = new(() =>
    {
        var node = new Node("Plasma wave");
        // Its own material: the wave fades by writing to it.
        node.AddChild("Sphere")
            .Add(new DrawnMesh(WaveMesh, WeaponMaterials.EnergyField(Plasma.Shaded(0.62f)).Set("_Veins", 1)));
        // Added directly because Blasts.Effect resets burst delays to 0, and this one must wait
        // 0.15.
        var sparks = Blasts.Sparks(Plasma, EmitterShape.Ring(0.5f), (22, 32)).Once(40, delay: 0.15f);
        sparks.InWorldSpace = false;
        sparks.Acceleration = default;
        node.AddChild("Sparks").Add(sparks);
        // Tags direct children, so it has to run after both have been added.
        foreach (var part in node.Children)
            part.Tag = CarVisual.EffectTag;
        return node.With(new ClipPlayer(WaveClip), new ExplosionSphere());
    });

    static Mesh WaveMesh => field ??= Shapes.Sphere(1, 24).ToMesh("Wave");

    /// <summary>
    /// The scale track finds its node by the name "Sphere", so rename both together. At key 0.62
    /// the scale is 0.92 * 13 = 11.96 across but 0.25 * 13 = 3.25 high, a flattened dome.
    /// </summary>
    static MotionClip WaveClip =>
        field ??= new MotionClip(ExplosionSphere._animName).Scale(
            "Sphere",
            (0, new(0.15f)),
            (0.2f, new(1.3f)),
            (0.62f, new Vector3(0.92f, 0.25f, 0.92f) * WaveRadius),
            (1, new Vector3(1.1f, 0.12f, 1.1f) * WaveRadius)
        );

    public static void AddBeam(Node node)
    {
        node.Tag = CarVisual.EffectTag;
        var muzzleGlow = node.AddChild("Muzzle glow").With(new Flare { Size = new(0.9f), Color = Impulse });
        // Unlike other ripples, these start by themselves and fly in a straight line: 45 * 0.22
        // gives about 9.9 m of travel, with rings 45 / 30 = 1.5 m apart.
        var ripples = muzzleGlow.Add(Ripples(Impulse, size: 0.9f));
        ripples.PlaysWhenEnabled = true;
        ripples.Shape = EmitterShape.Cone(0);
        ripples.Speed = 45;
        ripples.Rate = 30;
        node.With(
            new LineStrip
            {
                SharedMaterial = WeaponMaterials.Beam,
                StartColor = Impulse,
                EndColor = Impulse,
            },
            new ImpulseRayBehavior { explosion = BeamImpact, trail = muzzleGlow }
        );
    }

    /// <summary>
    /// The particles stand still and overlap: a rate of 30 with 0.1 s of life keeps about three
    /// alive. Their sizes vary from 0.6 of the given size up to all of it.
    /// </summary>
    static ParticleEmitter Glow(Color color, float size, float rate) =>
        new()
        {
            PlaysWhenEnabled = false,
            InWorldSpace = false,
            Rate = rate,
            Speed = 0,
            Size = (size * 0.6f, size),
            Lifetime = 0.1f,
            StartColor = color,
            ColorOverLife = ColorRamp.FadeOut,
        };

    /// <summary>
    /// Starts from Glow, then replaces its size range with one fixed size, so that rings differ by
    /// age alone. With size 5, a ring grows from 1.5 to 5 in 0.22 s.
    /// </summary>
    static ParticleEmitter Ripples(Color color, float size)
    {
        var ripples = Glow(color, size, rate: 14);
        ripples.SharedMaterial = EffectTextures.Ring;
        ripples.Size = size;
        ripples.Lifetime = 0.22f;
        ripples.SizeOverLife = Curve.Lines((0, 0.3f), (1, 1));
        return ripples;
    }
}
