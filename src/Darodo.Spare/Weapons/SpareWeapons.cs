/*
 * Builds ready-made nodes for the spare weapons and projectiles, each from a factory held by its
 * template. Ordnance gives the missiles and the shell their model, trigger and body, and Loaded
 * gives the TriggerProjectile ones their common numbers. The templates leave out what depends on
 * the shot, such as the owner, the target or the path, so the launcher has to fill that in.
 */
namespace Darodo.Spare;

/// <summary>Plain templates of the weapons and projectiles that no car carries.</summary>
public static class SpareWeapons
{
    static readonly Template FlameJet = new(() =>
    {
        var fire = Pyro.Flames(0.35f).Steadily(50);
        fire.Lifetime = 2;
        fire.Acceleration = default;
        fire.InheritedVelocity = 0;
        return new Node("Flame").With(fire, new FlameScript());
    });

    /// <summary>Mount it on a car, facing forwards.</summary>
    public static Template FlameThrower { get; } =
        new(() =>
        {
            var node = new Node("Flame thrower");
            var volume = node.AddChild("Volume");
            var body = new Node("Body", volume)
            {
                Layer = Layers.SkippedByRays,
                LocalScale = Vector3.Zero,
            }.With(new CollisionBox { IsTrigger = true, Size = Vector3.One }, new ColliderFlameHit());
            // The GunInfo has to sit on the same node as the FlameThrower, which copies its damage
            // from there on start and destroys itself if it finds none.
            return node.With(
                new GunInfo
                {
                    damage = 200,
                    damageBodyPercent = 1,
                    damageShieldPercent = 0.5f,
                },
                new FlameThrower
                {
                    type = WeaponType.Flame,
                    flamePrefab = FlameJet,
                    cldrFlameScript = volume.Add(
                        new ColliderFlame { cldrBody = body, cldrBodySize = new(1, 1, 7) }
                    ),
                }
            );
        });

    /// <summary>
    /// Does without Loaded, which takes only a TriggerProjectile. At 70 a second it covers its
    /// range of 250 in about 3.6 s, and the first 3.5 of that without steering.
    /// </summary>
    public static Template SeekingMissile { get; } =
        new(() =>
            Ordnance(WeaponType.RocketLauncher)
                .With(
                    new Projectile_Missile
                    {
                        myExplosion = Blasts.Missile,
                        mySpeed = 70,
                        myRange = 250,
                        turnSpeed = 12,
                        straightLaunchTime = 0.05f,
                    }
                )
        );

    /// <summary>
    /// The push is 100,000 against a car and half of that against anything else, over the same
    /// radius. The launcher calls Fire to start the fuse of 5 s, though at this speed the range
    /// runs out sooner, after about 3.6 s.
    /// </summary>
    public static Template SimpleMissile { get; } =
        new(() =>
            Ordnance(WeaponType.RocketLauncher)
                .With(
                    Loaded(
                        new Missile_simple
                        {
                            myExplosion = Blasts.Missile,
                            myRange = 250,
                            damageForceMissCoef = 0.5f,
                        }
                    )
                )
        );

    /// <summary>Whoever launches it gives it its path.</summary>
    public static Template PathShell { get; } =
        new(() =>
            Ordnance(WeaponType.Mortar).With(Loaded(new MortarProjectileScript { myExplosion = Blasts.Mortar }))
        );

    /// <summary>
    /// The ball hangs still until the launcher has set its OwnerGunInfo and called Init. The
    /// emitter and the trail must be on or below its node, where ElectroSmart looks for them when
    /// it is created.
    /// </summary>
    public static Template ElectricBall { get; } =
        new(() =>
        {
            var color = WeaponPalette.Of(WeaponType.Electrogun);
            var trail = WeaponProjectiles.Streak(color, 0.3f, 0.15f);
            trail.SharedMaterial = WeaponMaterials.Light; // has a tint, by which the ball can fade
            return new Node("Electric ball").With(
                new ParticleEmitter
                {
                    Rate = 40,
                    Lifetime = 0.15f,
                    Size = 1,
                    StartColor = color,
                    InWorldSpace = false,
                },
                trail,
                new ElectroSmart()
            );
        });

    /// <summary>
    /// The slick is empty and does not age until AddSkidMark is called. That call also places and
    /// sizes the sphere, and without a sphere it would skip this step silently.
    /// </summary>
    public static Template OilSlick { get; } =
        new(() =>
            new Node("Oil slick") { Layer = Layers.SkippedByRays }.With(
                new DrawnMesh(null, WeaponMaterials.Tint),
                new CollisionSphere { IsTrigger = true },
                new OilSkidmarks()
            )
        );

    public static Template SparkFountain { get; } =
        new(() =>
            new Node("Spark fountain").With(
                new GPUParticles
                {
                    _shader = BurstShader,
                    _countParticles = 60,
                    _patricleTime = new(0.6f, 1),
                    _patricleDelayScale = 1,
                    _dir = Direction.Up,
                    _dirAngle = 50,
                    _force = 5,
                    _gravity = Direction.Down * 4,
                    _sizeStart = new(0.2f, 0.3f),
                    _sizeEnd = new(0.05f, 0.1f),
                    _fadeInOut = new(0.1f, 0.4f),
                    _startColor = Color.Hex(0xffe8a0),
                    _endColor = Color.Hex(0xff5a10),
                    _autoStart = true,
                }
            )
        );

    /// <summary>
    /// Defined at the first use and then kept, so all fountains share one shader.
    /// </summary>
    static Shader BurstShader => field ??= ShaderFiles.Define("Weapons/Burst", "particle-burst");

    /// <summary>
    /// The type names the node and picks the model, so WeaponModels.Ordnance needs an entry for it.
    /// The body is kinematic because the projectile scripts move the node themselves, and the
    /// sphere is the trigger that sets them off.
    /// </summary>
    static Node Ordnance(WeaponType type)
    {
        var node = new Node($"Spare {type}") { Layer = Layers.SkippedByRays };
        WeaponModels.Ordnance[type].AddRoughly(node);
        return node.With(
            new CollisionSphere { IsTrigger = true, Radius = 0.3f },
            new RigidBody { IsKinematic = true }
        );
    }

    /// <summary>
    /// Overwrites these six numbers whatever the caller has set, so a template's own values belong
    /// in other fields. ownerCar stays at -1, and until the launcher changes it the launching car
    /// can set off its own shot.
    /// </summary>
    static TriggerProjectile Loaded(TriggerProjectile shot)
    {
        shot.mySpeed = 70;
        shot.damage = 250;
        shot.damageBodyPercent = 0.8f;
        shot.damageShieldPercent = 0.8f;
        shot.damageRadius = 6;
        shot.damageForce = 100_000;
        return shot;
    }
}
