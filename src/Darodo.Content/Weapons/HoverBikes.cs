using static Darodo.Content.Workpiece;

namespace Darodo.Content;

/// <summary>The two hover bikes: a white one that prefers its gun, and a dark one that prefers its barrels.</summary>
static class HoverBikes
{
    const float Scale = 1.3f;
    const int EndlessAmmo = 9999;

    static readonly Color Blue = Color.Hex(0x2f8cff);
    static readonly Color Orange = Color.Hex(0xff8a1a);
    static readonly Vector3 Nozzle = new(0, 0, -1.45f);
    static readonly WeaponPiece Shooter = new("Shooter bike", Blue, w => Model(w, Enamel));
    static readonly WeaponPiece Bomber = new(
        "Bomber bike",
        Orange,
        w =>
        {
            Model(w, Iron);
            w.Fit(Drum, drum => drum.Scaled(0.55f).Turned(pitch: 90).Moved(0.62f, 0.36f, -0.7f).Mirrored());
        }
    );
    static readonly WeaponPiece BarrelModel = new("Dropped barrel", Orange, Drum);
    static readonly Material Burnt = new(Shader.Lit, "Burnt bike") { Color = Color.Hex(0x2a2420) };

    static readonly Template Barrel = new(() =>
    {
        var node = new Node("Dropped barrel") { Layer = Layers.SmallProps };
        BarrelModel.AddRoughly(node);
        return node.With(
            new CollisionBox { Size = new(0.7f, 1, 0.7f) },
            new RigidBody { Mass = 12, AngularDrag = 0.5f },
            // A car at racing speed knocks it only once.
            new DroneBarrel { resistance = 1, explosion = Explosion(node, radius: 2.4f) }
        );
    });

    public static void Register()
    {
        Assets.RegisterTemplate(
            YellowSubmarine.ShooterPath,
            () => Build("Shooter bike", Shooter, Blue, gunPriority: 2)
        );
        Assets.RegisterTemplate(
            YellowSubmarine.BomberPath,
            () => Build("Bomber bike", Bomber, Orange, gunPriority: 0.5f)
        );
    }

    static Node Build(string name, WeaponPiece model, Color color, float gunPriority)
    {
        var bike = new Node(name) { Layer = Layers.DamageableProps };
        var hover = bike.AddChild("Hover");
        var body = model.AddTo(hover, "Body", reach: float.PositiveInfinity);
        body.LocalScale = new(Scale);
        body.Add(Jets(body, color));
        hover.Add(new DroneLevitation());
        return bike.With(
            new BaseInfo(),
            new CollisionBox
            {
                IsTrigger = true,
                Size = new(2.4f, 2, 4),
                Centre = Direction.Up * 0.5f,
            },
            new RigidBody { Mass = 220, UsesGravity = false },
            new MarauderWeaponController
            {
                machineGun = TailGun(bike, gunPriority),
                barrels = Dropper(bike),
                decisionTime = 2,
            },
            new MarauderBehavior
            {
                bikeRenderer = body.Require<DrawnMesh>(),
                burnMaterial = Burnt,
                explosion = Explosion(bike, radius: 3),
                fire = bike.AddChild("Fire").Add(Pyro.Flames(1.2f).Steadily(45)),
            }
        );
    }

    static MachineGun TailGun(Node bike, float priority)
    {
        var node = new Node("Tail gun", bike)
        {
            LocalPosition = new(0, -0.25f, -1),
            LocalEuler = new(3, 180, 0),
        };
        Node Flash(float x) => MuzzleFlames.AddFlash(node, new(x, 0, 0.7f));
        var numbers = Numbers(priority, timeBetweenShots: 0.4f, force: 3000, area: 3);
        numbers.projectileSpeed = 130;
        numbers.projectileRange = 110;
        node.Add(numbers);
        return node.Add(
            new MachineGun
            {
                type = WeaponType.Machinegun,
                mode = WeaponClass.WeaponMode.AngleAim,
                staticWeapon = true,
                myProjectile = WeaponProjectiles.Bullet,
                aimRange = WeaponProjectiles.BulletSpread,
                fireFlash1 = Flash(-0.35f),
                fireFlash2 = Flash(0.35f),
            }
        );
    }

    static ObstacleGenerator Dropper(Node bike)
    {
        var node = bike.AddChild("Barrel dropper", new(0, -0.6f, -1))
            .With(Numbers(priority: 1, timeBetweenShots: 1.8f, force: 110_000, area: 5));
        return node.Add(
            new ObstacleGenerator
            {
                type = WeaponType.Funnybombs,
                myProjectile = Barrel,
                leftMuzzle = node.AddChild("Left", Direction.Left * 1.1f),
                rightMuzzle = node.AddChild("Right", Direction.Right * 1.1f),
            }
        );
    }

    /// <summary>The event sets the damage.</summary>
    static GunInfo Numbers(float priority, float timeBetweenShots, float force, float area) =>
        new()
        {
            usagePriority = priority,
            timeBetweenShots = timeBetweenShots,
            hitForce = force,
            damageArea = area,
            usageProbability = 70,
            damageBodyPercent = 0.6f,
            damageShieldPercent = 0.9f,
            slowEffect = 15,
            maxAmmo = EndlessAmmo,
            ammoQuantity = EndlessAmmo,
            minAimingDistance = 5,
            maxAimingDistance = 75,
            aimingAngle = 35,
        };

    static ParticleEmitter Explosion(Node parent, float radius)
    {
        var blast = Pyro.Explosion("Explosion", radius);
        parent.With([blast]);
        return blast.Require<ParticleEmitter>();
    }

    static MarauderJetGlow Jets(Node body, Color color)
    {
        Node Lamp(string name, Vector3 place, Color tint, float size) =>
            body.AddChild(name, place).With(new Flare { Size = new(size), Color = tint });
        var stream = new Node("Stream", body) { LocalPosition = Nozzle }.With(
            new LineStrip
            {
                SharedMaterial = WeaponMaterials.Beam,
                InWorldSpace = false,
                Points = [default, Direction.Back * 2.4f],
                StartWidth = 0.6f,
                EndWidth = 0.1f,
                StartColor = color,
                EndColor = color.WithAlpha(0),
            }
        );
        return new()
        {
            glowGo = Lamp("Glow", Nozzle + Direction.Back * 0.1f, color, 1.5f),
            streamGo = stream,
            streamDownXf = new Node("Hanging stream", body) { LocalEuler = new(-70, 0, 0) },
            jetLeft = Lamp("Left jet", new(-0.9f, -0.3f, -0.5f), color, 1),
            jetRight = Lamp("Right jet", new(0.9f, -0.3f, -0.5f), color, 1),
            strobeRed = Lamp("Red strobe", new(-0.4f, 0.8f, -1.35f), Color.Hex(0xff2020), 1.1f),
            strobeBlu = Lamp("Blue strobe", new(0.4f, 0.8f, -1.35f), Color.Hex(0x2050ff), 1.1f),
            strobeFrequency = 9,
            strobePause = 0.3f,
        };
    }

    static void Model(Workpiece w, Color hull)
    {
        w.Add(
            hull,
            w.Slab(
                0.5f,
                -1.2f,
                -0.18f,
                0.9f,
                -0.25f,
                1.6f,
                -0.05f,
                0.75f,
                0.42f,
                0.2f,
                0.36f,
                -0.15f,
                0.18f,
                -0.6f,
                0.2f,
                -1.25f,
                0.42f
            )
        );
        w.Add(
            w.Paint,
            w.Slab(0.54f, 0.4f, -0.05f, 1.45f, -0.03f, 0.78f, 0.3f),
            w.Slab(0.05f, -1.2f, 0.25f, -0.7f, 0.2f, -1.25f, 0.85f, -1.42f, 0.85f)
                .Turned(roll: -18)
                .Moved(0.14f, 0, 0)
                .Mirrored()
        );
        w.Add(
            Steel,
            w.Barrel(0.27f, -1.45f, 0.2f, -1.3f, 0.3f, -1.05f, 0.28f, -0.6f),
            Shapes.Beam(new(0.2f, 0, -0.3f), new(0.8f, -0.15f, -0.5f), 0.4f, 0.07f).Mirrored()
        );
        w.Add(
            hull,
            w.Barrel(0.14f, -0.6f, 0.2f, -0.4f, 0.2f, 0.3f, 0, 0.85f).Moved(0.9f, -0.17f, -0.5f).Mirrored()
        );
        w.Add(w.Paint, w.Band(0.21f, -0.2f, 0.18f).Moved(0.9f, -0.17f, -0.5f).Mirrored());
        w.Light(w.Lid(0.24f, Nozzle.Z + 0.01f), w.Lid(0.13f, -1.1f).Moved(0.9f, -0.17f, 0).Mirrored());
        w.Add(Soot, Shapes.Rod(new(0.27f, -0.2f, -0.6f), new(0.27f, -0.2f, -1.35f), 0.05f, 6).Mirrored());

        // The rider, crouched over the tank.
        w.Add(
            Soot,
            Shapes.Rod(new(0, 0.25f, -0.45f), new(0, 0.8f, 0.05f), 0.19f, 8, 0.26f),
            Shapes.Sphere(0.26f, 8).Moved(0, 0.8f, 0.05f),
            w.Hose(0.08f, new(0.24f, 0.82f, 0.05f), new(0.45f, 0.6f, 0.25f), new(0.32f, 0.48f, 0.62f))
                .Mirrored(),
            w.Hose(0.1f, new(0.14f, 0.3f, -0.42f), new(0.38f, 0.2f, 0.08f), new(0.34f, -0.18f, -0.2f))
                .Mirrored()
        );
        w.Add(
            w.Paint,
            Shapes.Sphere(0.18f, 10).Moved(0, 1.12f, 0.22f),
            Shapes.Sphere(0.12f, 6).Moved(0.26f, 0.88f, 0.05f).Mirrored()
        );
        w.Add(Steel, w.Block(0.3f, 0.14f, 0.46f, 0.04f).Turned(pitch: -48).Moved(0, 0.72f, -0.32f));
        w.Light(
            Shapes.Box(0.06f, 0.15f, 0.36f).Turned(pitch: -48).Moved(0, 0.73f, -0.33f),
            Shapes.Box(0.24f, 0.07f, 0.12f).Moved(0, 1.12f, 0.35f)
        );
    }

    static void Drum(Workpiece w)
    {
        w.Add(w.Paint, w.Post(0, -0.5f, 0.36f, -0.5f, 0.36f, 0.5f, 0, 0.5f));
        w.Add(Soot, w.Post(0.38f, -0.04f, 0.38f, 0.04f).Repeated(2, new(0, 0.6f, 0)).Moved(0, -0.3f, 0));
        w.Light(w.Post(0.37f, -0.08f, 0.37f, 0.08f));
    }
}
