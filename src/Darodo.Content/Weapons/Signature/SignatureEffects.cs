/*
 * Builds the nodes that the signature weapons launch or leave behind: projectiles and their
 * blasts, the sound wave, the fire trail, and the wall with its runner. A Template wraps a builder
 * function. SignatureWeapons hands the public templates to its weapon components, while the
 * projectile builders pass the private blasts on as myExplosion. Glowing, Wake and Burst hold what
 * several builders have in common. The meshes, materials and rise clip behind the properties are
 * made on first use and then shared, so altering one alters it for whatever already uses it.
 */
namespace Darodo.Content;

/// <summary>What the signature weapons launch, raise and leave behind.</summary>
static class SignatureEffects
{
    /// <summary>
    /// Static fields are set in the order written, so the blasts and the arc stand above the
    /// projectiles whose builders read them.
    /// </summary>
    static readonly Template SkullBlast = new(() => Blasts.Fireball(SignaturePalette.Skull, radius: 2.8f));
    static readonly Template SpikeBlast = Burst(SignaturePalette.Spike, size: 3.5f, sparks: 26);
    static readonly Template BoltBlast = Burst(SignaturePalette.Bolt, size: 6, sparks: 44);
    static readonly Template WallBlast = Burst(SignaturePalette.Wall, size: 7, sparks: 50);

    static readonly Template BalmSplash = new(() =>
    {
        var drops = Pyro.Debris(2.4f);
        drops.SharedMaterial = EffectTextures.Cloud;
        drops.StartColor = SignaturePalette.Balm;
        drops.OtherStartColor = Color.Hex(0xc0fff0);
        drops.Size = (0.25f, 0.6f);
        return Blasts.Effect(
            "Balm splash",
            Pyro.Smoke(2.2f, SignaturePalette.Balm.WithAlpha(0.8f)).Once(9),
            drops.Once(44),
            Pyro.Flash(5, SignaturePalette.Balm)
        );
    });

    static readonly Template Arc = new(() =>
    {
        var line = new LineStrip
        {
            SharedMaterial = WeaponMaterials.Beam,
            Count = 26,
            StartWidth = 0.2f,
            EndWidth = 0.38f,
            StartColor = SignaturePalette.Bolt,
            EndColor = SignaturePalette.Bolt,
        };
        // The same LineStrip is both a component of this node and the arc's line, so what
        // LightningArc does to it shows here. It gets a count of 26 but no points yet.
        return new Node("Lightning arc").With(
            line,
            new LightningArc
            {
                line = line,
                jitter = 0.7f,
                bow = 1,
            }
        );
    });

    /// <summary>
    /// WaveMesh has an outer radius of 1, so the node's scale equals the wave's radius: a scale of
    /// 14 is a ring 14 units from centre to rim.
    /// </summary>
    public static readonly Template SoundWave = new(() =>
        new Node("Sound wave").With(new DrawnMesh(WaveMesh, Banded), new SoundWaveGenerator { maxScale = 14 })
    );

    public static readonly Template Skull = new(() =>
    {
        var node = Glowing("Skull", SignaturePalette.Skull, glow: 1.2f, streak: 0.4f);
        // It flies backwards, to grin at the driver who sent it.
        var model = SignatureModels.Skull.AddTo(
            node,
            "Model",
            Direction.Up * 0.5f,
            reach: float.PositiveInfinity
        );
        model.LocalEuler = new(0, 180, 0);
        model.LocalScale = new(1.6f);
        node.AddChild("Fire", Direction.Down * 0.3f)
            .Add(Wake(SignaturePalette.Skull, size: 0.7f, perMetre: 1.1f));
        return node.Shaded(1.2f)
            .With(
                new NecrolancerSmart
                {
                    myExplosion = SkullBlast,
                    hitSoundName = "SW_SKULL_DMG",
                    _groundHeight = 0.75f,
                }
            );
    });

    public static readonly Template Spike = new(() =>
    {
        var node = Glowing("Spike", SignaturePalette.Spike, glow: 0.5f, streak: 0.42f);
        SignatureModels.Spike.AddTo(node, "Model").LocalScale = new(2.4f);
        return node.Shaded(0.8f)
            .With(new NecrolancerSmart { myExplosion = SpikeBlast, hitSoundName = "SW_SPIKE_DMG" });
    });

    public static readonly Template Bolt = new(() =>
        Glowing("Bolt", SignaturePalette.Bolt, glow: 3, streak: 0.4f)
            .With(
                new LightningSmart
                {
                    myExplosion = BoltBlast,
                    hitSoundName = "SW_BOLT_DMG",
                    arc = Arc,
                }
            )
    );

    public static readonly Template Balm = new(() =>
    {
        var node = Glowing("Embalming shell", SignaturePalette.Balm, glow: 1.1f, streak: 0.3f);
        var urn = SignatureModels.Urn.AddTo(node, "Model", Direction.Down * 0.5f);
        urn.LocalScale = new(2.4f);
        node.AddChild("Fumes").Add(Wake(SignaturePalette.Balm, size: 0.55f, perMetre: 1.2f));
        // A call adds a new child to the shell and returns it, so the two calls below give
        // PartsSummon two separate drops that already hang under the node.
        Node Drop() =>
            node.AddChild("Drop")
                .With(
                    new Flare { Size = new(0.6f), Color = SignaturePalette.Balm },
                    new PartOscillation { moveSpeed = 5 }
                );
        return node.Shaded(0.9f)
            .With(
                new PartsSummon { parts = [Drop(), Drop()] },
                new EmbalmingProjectile
                {
                    aimSystem = node.AddChild("Aim"),
                    myExplosion = BalmSplash,
                    hitSoundName = "SW_BALM_DMG",
                    nearHeight = 1.6f,
                    farHeight = 4,
                    defaultDistance = 120,
                }
            );
    });

    public static readonly Template FireTrail = new(() =>
    {
        // The trail starts without a mesh, and its flames have PlaysWhenEnabled off, so they do
        // not start with the node; FireSkidmarks is given the emitter.
        var node = new Node("Fire trail").With(new DrawnMesh(null, Embers));
        var flames = node.AddChild("Flames").Add(Pyro.Flames(1.7f));
        flames.PlaysWhenEnabled = false;
        flames.NearFade = 6;
        return node.With(new FireSkidmarks { flames = flames });
    });

    public static Material Embers => field ??= new(ShaderFiles.Define("Weapons/Embers", "embers"));

    static Material Banded => field ??= new(ShaderFiles.Define("Weapons/Sound wave", "sound-wave"));
    static Material WallField =>
        field ??= WeaponMaterials.EnergyField(SignaturePalette.Wall.Shaded(0.4f)).Set("_Lines", 1);
    /// <summary>
    /// The quad is lifted by half its height, 1.5, so that its lower edge lies at y = 0. Scaling by
    /// Rise then grows it up from its feet instead of both ways from its middle.
    /// </summary>
    static Mesh WallMesh =>
        field ??= Shapes
            .Quad(SignatureModels.WallWidth, SignatureModels.WallHeight)
            .Moved(0, SignatureModels.WallHeight / 2, 0)
            .Painted(SignaturePalette.Wall.Shaded(0.55f).WithAlpha(0.62f))
            .ToMesh("Wall");
    /// <summary>
    /// For a wall 3 high the y scales give 0.06 at the start, 3.45 at 0.15 as an overshoot, and 3
    /// from 0.25 on.
    /// </summary>
    static MotionClip Rise =>
        field ??= new MotionClip("rise").Scale(
            "",
            (0, new(0.3f, 0.02f, 1)),
            (0.15f, new(1, 1.15f, 1)),
            (0.25f, Vector3.One)
        );

    /// <summary>Four rings, each drawn as the trace of a note.</summary>
    static Mesh WaveMesh => field ??= new Shape(
            Enumerable
                .Range(0, 4)
                .Select(ring =>
                    Shapes.Grid(
                        96,
                        1,
                        (around, up) =>
                        {
                            // Rings 0 to 3 have radii 1, 0.83, 0.66 and 0.49. The absolute sine
                            // makes two humps a period, so 12, 10, 8 and 6 periods give 24, 20, 16
                            // and 12 humps. The periods must stay whole numbers, or the height
                            // would jump where the ring closes.
                            var (sin, cos) = MathF.SinCos(around * MathF.Tau);
                            float radius = 1 - 0.17f * ring;
                            // Half the height of the band: 0.035 where the sine is zero, 0.07 at a
                            // crest. The factor 2 * up - 1 sets the two edges equally far below
                            // and above the ring's plane.
                            float height =
                                0.035f + 0.035f * MathF.Abs(MathF.Sin(around * MathF.Tau * (12 - 2 * ring)));
                            return new(cos * radius, (2 * up - 1) * height, sin * radius);
                        }
                    )
                )
        ).Painted(SignaturePalette.Sound).ToMesh("Sound wave");

    /// <param name="gun">The numbers of the wall's blow.</param>
    public static Template Runner(GunInfo gun)
    {
        // Made once, outside the runner's own builder, so the runners from one template share one
        // wall template. The wall's trigger gets the very GunInfo passed in here, not a second set
        // of numbers.
        var wall = new Template(() => Wall(gun));
        return new(() =>
        {
            var node = Glowing("Wall runner", SignaturePalette.Wall, glow: 1.3f, streak: 0.7f);
            SignatureModels.Runner.AddTo(node, "Model").LocalScale = new(2.2f);
            return node.With(
                new StephanieBullet
                {
                    theWallPrefab = wall,
                    riseSoundName = "SW_WALL_ACT",
                    _groundHeight = 0.6f,
                }
            );
        });
    }

    /// <summary>Puffs that are left hanging along the way.</summary>
    public static ParticleEmitter Wake(Color color, float size, float perMetre)
    {
        // The rate counts puffs by distance covered, so a node at rest leaves none. With perMetre
        // at 0 the caller has to set another rate, as PhantomMode does with Steadily.
        var puffs = Pyro.Smoke(size, color.WithAlpha(0.75f));
        puffs.RatePerMetre = perMetre;
        puffs.Lifetime = (0.2f, 0.35f);
        puffs.InheritedVelocity = 0.4f;
        puffs.ColorOverLife = ColorRamp.FadeOut;
        return puffs;
    }

    static Node Wall(GunInfo gun)
    {
        var node = new Node("Wall");
        // Lowered by 0.6, the figure that Runner uses for _groundHeight, so the wall's feet are
        // 0.6 below its root. Look at both when changing either.
        var looks = node.AddChild("Looks", Direction.Down * 0.6f)
            .With(
                new DrawnMesh(WallMesh, WeaponMaterials.Tint, WallField),
                new ClipPlayer(Rise) { PlaysWhenEnabled = true }
            );
        SignatureModels.WallFrame.AddTo(looks, "Frame", reach: float.PositiveInfinity);
        // The trigger is a sibling of the looks, so the rise clip, which scales the looks, leaves
        // the box at full size from the start. Centred at 0.8 and 3 high, it spans y from -0.7 to
        // 2.3, against -0.6 to 2.4 for the wall that is seen.
        new Node("Trigger", node) { Layer = Layers.SkippedByRays }.With(
            new CollisionBox
            {
                IsTrigger = true,
                Size = new(SignatureModels.WallWidth, SignatureModels.WallHeight, 0.6f),
                Centre = Direction.Up * 0.8f,
            },
            new SmartTrigger
            {
                _gunInfo = gun,
                backVelocity = 4,
                hitEffect = WallBlast,
                hitSoundName = "SW_WALL_DMG",
            }
        );
        return node.With(new ExplosionClass());
    }

    /// <summary>
    /// Everything but the spark count and the emitter's 0.4 sphere grows with size. The bolt's 6
    /// gives sparks a range of 9 to 21, a flash of 6 and a shockwave of 9.6.
    /// </summary>
    static Template Burst(Color color, float size, int sparks) =>
        new(() =>
            Blasts.Effect(
                "Burst",
                Blasts.Sparks(color, EmitterShape.Sphere(0.4f), (size * 1.5f, size * 3.5f)).Once(sparks),
                Pyro.Flash(size, color),
                Pyro.Shockwave(size * 1.6f, color)
            )
        );

    /// <summary>
    /// Returns the node itself, so a builder can go on to hang a model, a wake and its projectile
    /// component on it.
    /// </summary>
    static Node Glowing(string name, Color color, float glow, float streak) =>
        new Node(name).With(
            new Flare { Size = new(glow), Color = color },
            WeaponProjectiles.Streak(color, streak, seconds: 0.14f)
        );
}
