/*
 * Turns a weapon type into a node with its model, muzzles and behaviour. Build looks the type up
 * in Designs and runs that entry's builder, which hangs the model under the node and returns the
 * weapon script unattached; Build then sets the script's type and attaches it with the shared
 * components. Builders get their models from WeaponModels, either through Turret, for weapons
 * whose head swivels and tilts, or through Body, for fixed ones. The machine gun places its own
 * pieces.
 */
namespace Darodo.Content;

/// <summary>The weapons as they are mounted on a car: model, muzzles and behaviour.</summary>
static class RaceWeapons
{
    /// <summary>
    /// WeaponModels makes its tables from the Head, Body and Ordnance given here, leaving out the
    /// nulls. A builder that calls Turret therefore needs both Head and Body in its entry, and one
    /// that calls Body needs Body; otherwise the lookup throws. The builders are only referred to
    /// here and run later, so filling this table does not call on WeaponModels.
    /// </summary>
    public static readonly Dictionary<WeaponType, WeaponDesign> Designs = new()
    {
        [WeaponType.Machinegun] = new(0xffd633, MachineGun),
        [WeaponType.RocketLauncher] = new(0xff3524, RocketLauncher)
        {
            Head = TurretShapes.RocketHead,
            Body = TurretShapes.Mount,
            Ordnance = OrdnanceShapes.Missile,
        },
        [WeaponType.Mortar] = new(0xff8a1a, Mortar)
        {
            Head = TurretShapes.MortarHead,
            Body = TurretShapes.Mount,
            Ordnance = OrdnanceShapes.Shell,
        },
        [WeaponType.Electrogun] = new(0x2ee0ff, ImpulseGun)
        {
            Head = TurretShapes.ImpulseHead,
            Body = TurretShapes.Mount,
        },
        [WeaponType.DrainGun] = new(0xb055ff, DrainGun)
        {
            Head = TurretShapes.DrainHead,
            Body = TurretShapes.Mount,
        },
        [WeaponType.Plasmaball] = new(0x3a6bff, PlasmaWave) { Body = TailShapes.PlasmaCradle },
        [WeaponType.Mine] = new(0x14e8a8, MineLayer)
        {
            Body = TailShapes.MineLayer,
            Ordnance = OrdnanceShapes.Mine,
        },
        [WeaponType.Funnybombs] = new(0xff55bb, BombThrower)
        {
            Body = TailShapes.BombThrower,
            Ordnance = OrdnanceShapes.Bomb,
        },
        [WeaponType.Oil] = new(0x9cf028, OilTank)
        {
            Body = TailShapes.OilTank,
            Ordnance = OrdnanceShapes.OilDrum,
        },
    };

    public static Node Build(WeaponType type)
    {
        var node = new Node($"{type}");
        var design =
            Designs.GetValueOrDefault(type) ?? throw new InvalidOperationException($"{type} has no design.");
        var weapon = design.Build(node);
        weapon.type = type;
        // A type needs a row in the roster as well as a design, as its damage and priority come
        // from there.
        var row = WeaponRoster.Find(type)!;
        return node.With(
            new GunInfo { damage = row.Damage, usagePriority = row.Priority },
            weapon,
            new WeaponVisual(),
            new SetShaderPerformOnWeapon()
        );
    }

    static MachineGun MachineGun(Node node)
    {
        Node Gun(string name, float x)
        {
            // The barrels hang under the receiver so that they spin alone. The flash is added to
            // the receiver, not the barrels, and so does not spin with them.
            var gun = WeaponModels.GunReceiver.AddTo(node, name, Direction.Right * x);
            WeaponModels
                .GunBarrels.AddTo(gun, "Barrels", GunShapes.Spindle)
                .Add(new MiniGunAnimation { rotateAxis = Direction.Forward, minSpeed = 40 });
            return MuzzleFlames.AddFlash(gun, GunShapes.Muzzle);
        }
        return new()
        {
            mode = WeaponClass.WeaponMode.AngleAim,
            myProjectile = WeaponProjectiles.Bullet,
            aimRange = WeaponProjectiles.BulletSpread,
            fireFlash1 = Gun("Left gun", -0.5f),
            fireFlash2 = Gun("Right gun", 0.5f),
        };
    }

    static Missile_launcher RocketLauncher(Node node)
    {
        var head = Turret(node, WeaponType.RocketLauncher);
        // Pods are given by their centres, so half a length back is the rear opening. The query is
        // lazy and adds the flames only when the spread below runs it; running it a second time
        // would add a second set.
        var flames = TurretShapes.Pods.Select(pod =>
            MuzzleFlames.Add(
                head,
                pod + Direction.Back * TurretShapes.PodLength / 2,
                Direction.Back,
                length: 0.75f
            )
        );
        head.Add(
            new MissileFireAnimation
            {
                backFire = [.. flames],
                timeBetweenShow = 0.03f,
                timeToShowBack = 0.25f,
            }
        );
        return new()
        {
            mode = WeaponClass.WeaponMode.AngleAim,
            myProjectile = WeaponProjectiles.Missile,
            muzzle = head.AddChild("Muzzle", new(0, 0.1f, 0.8f)),
        };
    }

    static MortarScript2 Mortar(Node node)
    {
        var muzzles = Turret(node, WeaponType.Mortar).AddChild("Muzzles");
        // A negative pitch raises +z, so the node leans back by the tubes' elevation. Tube places
        // and the forward offset are then measured along the tubes, which puts each flame at a
        // mouth.
        muzzles.LocalEuler = new(-TurretShapes.MortarElevation, 0, 0);
        var flames = TurretShapes.MortarTubes.Select(tube =>
            MuzzleFlames.Add(
                muzzles,
                tube + Direction.Forward * TurretShapes.MortarTubeLength,
                Direction.Forward,
                length: 0.85f
            )
        );
        muzzles.Add(new MissileFireAnimation { backFire = [.. flames], timeToShowBack = 0.25f });
        return new()
        {
            mode = WeaponClass.WeaponMode.DistanceAim,
            myProjectile = WeaponProjectiles.Shell,
            muzzlePositions = muzzles,
            shootingDelay = 0.11f,
        };
    }

    static ImpulseGunScript ImpulseGun(Node node)
    {
        // The beam hangs under the turret's head, so it follows the aim without being handed to
        // the script.
        EnergyEffects.AddBeam(Turret(node, WeaponType.Electrogun).AddChild("Beam", TurretShapes.ImpulseMuzzle));
        return new() { mode = WeaponClass.WeaponMode.AngleAim };
    }

    static PlasmaGun DrainGun(Node node) =>
        new()
        {
            mode = WeaponClass.WeaponMode.DistanceAim,
            muzzle = Turret(node, WeaponType.DrainGun).AddChild("Muzzle", TurretShapes.DrainMuzzle),
            lightningPrefab = EnergyEffects.DrainLink,
            effect = EnergyEffects.DrainCharge,
            rayLifeTime = 2.2f,
        };

    static PlasmaBall PlasmaWave(Node node)
    {
        var body = Body(node, WeaponType.Plasmaball);
        WeaponModels
            .PlasmaRings.AddTo(body, "Rings", TailShapes.Orb)
            .Add(new MiniGunAnimation { minSpeed = 160 });
        // The orb is a sibling of the rings at the same point, which keeps the muzzle and its
        // flare from spinning with them.
        var muzzle = body.AddChild("Orb", TailShapes.Orb);
        muzzle.Add(
            new Flare { Size = new(0.9f), Color = WeaponPalette.Of(WeaponType.Plasmaball).WithAlpha(0.5f) }
        );
        return new() { muzzle = muzzle, explosionPrefab = EnergyEffects.PlasmaWave };
    }

    static MineDumperScript MineLayer(Node node) =>
        new()
        {
            muzzle = Body(node, WeaponType.Mine).AddChild("Muzzle", new(0, 0, -1.1f)),
            myProjectile = WeaponProjectiles.Mine,
        };

    static FunnyBombWeapon BombThrower(Node node)
    {
        // Far enough back for the bomb to start clear of the car.
        var muzzle = Body(node, WeaponType.Funnybombs).AddChild("Muzzle", new(0, 0.25f, -1.15f));
        // The half turn faces the muzzle backwards and the -12 tips it up, so a bomb leaves
        // rearwards at 12 degrees above level.
        muzzle.LocalEuler = new(-12, 180, 0);
        return new() { muzzle = muzzle, myProjectile = WeaponProjectiles.Bomb };
    }

    static OilTankController OilTank(Node node)
    {
        var muzzle = Body(node, WeaponType.Oil).AddChild("Muzzle", new(0, 0, -0.9f));
        // A pitch of 90 points the muzzle's +z straight down at the road.
        muzzle.LocalEuler = new(90, 0, 0);
        return new() { muzzle = muzzle, oilStain = WeaponProjectiles.OilStain };
    }

    static Node Body(Node node, WeaponType type) => WeaponModels.Bodies[type].AddTo(node, "Body");

    /// <summary>Builds a turret, and gives its head. The rotor's parts lie on their backs; the models are stood up again.</summary>
    static Node Turret(Node node, WeaponType type)
    {
        var rotor = node.AddChild("Rotor");
        // This lays the rotor's +z along the car's up. Yaw thus turns about z, and the trunnion
        // height below is given along Forward although it lifts the head. MountedScale applies to
        // that height too, as it lies beneath the rotor.
        rotor.LocalEuler = new(-90, 0, 0);
        rotor.LocalScale = new(TurretShapes.MountedScale);
        var yaw = rotor.AddChild("Yaw");
        var pitch = yaw.AddChild("Pitch", Direction.Forward * TurretShapes.TrunnionHeight);
        rotor.Add(new WeaponRotor { horizontalPart = yaw, verticalPart = pitch });
        var head = WeaponModels.Heads[type].AddTo(pitch, "Head");
        // The 90 here cancels the rotor's -90, so at rest the models' axes match the car's and
        // muzzle offsets under the head can use +z as ahead. The body hangs on the yaw node, not
        // the pitch node, so it swivels with the head but does not tilt.
        Body(yaw, type).LocalEuler = head.LocalEuler = new(90, 0, 0);
        return head;
    }
}
