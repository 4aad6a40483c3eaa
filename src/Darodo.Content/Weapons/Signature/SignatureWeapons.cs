/*
 * Puts a car's signature weapon together from numbers, models and effects. Mount picks a builder
 * by car, makes a kit with its own node and GunInfo, and lets the builder run. The builder fills
 * in the gun through Numbers and, for some, Launcher, hangs devices and muzzles under the node and
 * returns the weapon component. Mount then attaches gun and weapon to that same node. The car's
 * shell supplies the bonnet and flank positions from which the parts are placed.
 */
namespace Darodo.Content;

/// <summary>
/// The ten signature weapons as they sit on their cars: on the flanks and the bonnet, which the track weapons leave free.
/// Damage is for a car of 1000 health, against which a missile deals 310.
/// </summary>
sealed class SignatureWeapons
{
    /// <summary>Percent, for the weapons that bring their victim to a halt.</summary>
    const int RarelyUsed = 6;

    readonly Node node;
    readonly Vector3 bonnet;
    readonly Vector3 flank;
    /// <summary>
    /// One object per kit, filled in by the builder and attached to the node by Mount. The usage
    /// figure of 20 stands unless a builder puts RarelyUsed in its place.
    /// </summary>
    readonly GunInfo gun = new()
    {
        damageBodyPercent = 0.8f,
        damageShieldPercent = 0.8f,
        ammoQuantity = 1,
        maxAmmo = 1,
        usageProbability = 20,
    };

    SignatureWeapons(Node weapons, CarModel model)
    {
        node = weapons.AddChild("Signature weapon");
        bonnet = model.Shell.Bonnet;
        flank = model.Shell.Flank;
    }

    /// <summary>Adds the model's signature weapon, if it has one. A Pro car has that of its base car.</summary>
    public static void Mount(Node weapons, CarModel model)
    {
        // Subtracting NecrolancerPro moves the Pro ids down to start at zero, so they have to keep
        // the order of the base ids. An id without an entry gives null and thus no weapon.
        Func<SignatureWeapons, SignatureWeapon>? build = (
            model.IsPro ? model.Id - (int)CarIDs.NecrolancerPro : model.Id
        ) switch
        {
            CarIDs.Armorman => static kit => kit.SoundWave(),
            CarIDs.Necrolancer => static kit => kit.Skull(),
            CarIDs.Prickly => static kit => kit.Spikes(),
            CarIDs.Lightning => static kit => kit.ChainLightning(),
            CarIDs.Oscar => static kit => kit.Embalmer(),
            CarIDs.Panthera => static kit => kit.ClawCage(),
            CarIDs.Phantom => static kit => kit.PhantomMode(),
            CarIDs.Space => static kit => kit.RoadJump(),
            CarIDs.Stephanie => static kit => kit.Wall(),
            CarIDs.Hacker => static kit => kit.Drones(),
            _ => null,
        };
        if (build is null)
            return;
        // The kit's constructor adds a node, so it is made only after the check; a car without a
        // signature weapon gets no empty child.
        var kit = new SignatureWeapons(weapons, model);
        var weapon = build(kit);
        weapon.type = WeaponType.Special;
        // Attached after the builder has run, when the gun holds its final numbers.
        kit.node.With(kit.gun, weapon, new SignatureMount { weapon = weapon }, new SetShaderPerformOnWeapon());
    }

    SW_Armorman SoundWave()
    {
        Numbers(seconds: 11, damage: 280, reach: 10, angle: 180);
        gun.damageArea = 12;
        gun.hitForce = 330_000;
        OnFlanks(SignatureModels.Speakers);
        return new()
        {
            soundWavePrefab = SignatureEffects.SoundWave,
            muzzlePositions = node.AddChild("Muzzle", Direction.Up * 0.7f),
            maximumDamage = 700,
            useSoundName = "SW_WAVE_SH",
        };
    }

    SW_Necrolancer Skull()
    {
        Numbers(seconds: 13, damage: 340, reach: 70, angle: 28);
        // The figurehead below is the model the projectile also uses, at 0.4 of its size against
        // 1.6 in flight.
        Launcher(speed: 105, range: 260, force: 120_000);
        var figurehead = SignatureModels.Skull.AddTo(node, "Figurehead", bonnet + Direction.Up * 0.2f);
        figurehead.LocalScale = new(0.4f);
        return new()
        {
            myProjectile = SignatureEffects.Skull,
            muzzlePositions = node.AddChild("Muzzle", bonnet),
            arrow = figurehead,
            useSoundName = "SW_SKULL_SH",
        };
    }

    SW_Prikly Spikes()
    {
        Numbers(seconds: 9, damage: 150, reach: 22, angle: 60);
        gun.projectileSpeed = 115;
        gun.projectileRange = 90;
        gun.damageArea = 4;
        gun.hitForce = 45_000;
        var muzzles = node.AddChild("Muzzles");
        var spikes = node.AddChild("Spikes");
        // Four places on two sides make eight muzzles and eight spikes, added in the same order,
        // so that a muzzle and its spike have the same index under their parents.
        foreach (var (z, yaw) in new[] { (1.5f, 0f), (1, 9), (0.5f, 24), (0, 55) })
        foreach (int side in new[] { -1, 1 })
        {
            // Only the foremost pair, which fires straight ahead, is drawn in to 0.7 of the
            // flank's width. The spike that is seen stays out on the flank, pitched up by 20
            // degrees and turned 45 degrees further than its muzzle.
            var place = new Vector3(side * flank.X * (yaw == 0 ? 0.7f : 1), flank.Y, flank.Z + z);
            muzzles.AddChild("Muzzle", place).LocalEuler = new(0, side * yaw, 0);
            SignatureModels.Spike.AddTo(spikes, "Spike", place with { X = side * flank.X }).LocalEuler = new(
                -20,
                side * (45 + yaw),
                0
            );
        }
        return new()
        {
            myProjectile = SignatureEffects.Spike,
            muzzlePositions = muzzles,
            prickers = spikes,
            useSoundName = "SW_SPIKE_SH",
        };
    }

    SW_Lightning ChainLightning()
    {
        Numbers(seconds: 13, damage: 240, reach: 55, angle: 35);
        Launcher(speed: 320, range: 150, force: 40_000);
        OnFlanks(SignatureModels.Coil);
        return new()
        {
            myProjectile = SignatureEffects.Bolt,
            muzzlePositions = node.AddChild("Muzzle", bonnet + Direction.Up * 0.4f),
            hitDamage = 35,
            useSoundName = "SW_BOLT_SH",
        };
    }

    SW_Oscar Embalmer()
    {
        Numbers(seconds: 24, damage: 120, reach: 50, angle: 25);
        gun.usageProbability = RarelyUsed;
        Launcher(speed: 120, range: 240, force: 0);
        OnFlanks(SignatureModels.Urn);
        var muzzle = node.AddChild("Muzzle", bonnet + Direction.Up * 0.3f);
        // Children of the muzzle, so the height of 0.3 and the -1 in z are measured from there and
        // not from the car.
        muzzle.AddChild("Left drop", new(-flank.X, 0.3f, -1));
        muzzle.AddChild("Right drop", new(flank.X, 0.3f, -1));
        return new()
        {
            myProjectile = SignatureEffects.Balm,
            muzzlePositions = muzzle,
            useSoundName = "SW_BALM_SH",
        };
    }

    SW_Panthera ClawCage()
    {
        const float Radius = 4.2f;
        Numbers(seconds: 9, damage: 420, reach: 6, angle: 180);
        gun.damageArea = 9;
        gun.hitForce = 200_000;
        OnFlanks(SignatureModels.Blades);
        // Pitched by -90 degrees, the cage has its z axis pointing up and its y axis backwards.
        // The claws, modelled along z, therefore stand upright, and -cos in y puts the claw
        // circle's zero degrees in front of the car.
        var cage = new Node("Cage", node) { LocalEuler = new(-90, 0, 0) };
        // None stands straight behind the car, where it would blind the driver.
        for (int degrees = -140; degrees <= 140; degrees += 40)
        {
            var (sin, cos) = MathF.SinCos(degrees * Maths.DegreesToRadians);
            var foot = cage.AddChild("Claw base", new Vector3(sin, -cos, 0) * Radius);
            SignatureModels.Claw.AddTo(foot, "Claw", Direction.Forward * 1.1f, reach: float.PositiveInfinity);
            foot.Add(new ClawMover { cagePivot = cage, clawMoveSpeed = 2.2f });
        }
        // Has to come after the loop, since it tags only the nodes that are in the tree by now.
        cage.Tree().ForEach(part => part.Tag = CarVisual.EffectTag);
        return new()
        {
            pantheraCage = cage.Add(new ClawsCage()),
            useEffect = Effect(
                Pyro.Shockwave(12, SignaturePalette.Claw),
                Direction.Up * 0.2f,
                ridesAlong: true
            ),
            useSoundName = "SW_CLAW_SH",
        };
    }

    SW_Phantom PhantomMode()
    {
        Numbers(seconds: 20, damage: 300, reach: 12, angle: 100);
        OnFlanks(SignatureModels.Fin);
        // Wake's rate by distance is switched off for a steady 70, so the aura does not depend on
        // the car's speed. The lines below replace Wake's inherited velocity of 0.4 and its smoke
        // material.
        var aura = SignatureEffects.Wake(SignaturePalette.Phantom, size: 0.9f, perMetre: 0).Steadily(70);
        aura.Shape = EmitterShape.Box(new(2.6f, 0.4f, 4.4f), Direction.Up);
        aura.InheritedVelocity = 0.85f;
        aura.SharedMaterial = EffectTextures.Flame;
        return new()
        {
            phantomMaterial = CarMaterials.Ghost(SignaturePalette.Phantom),
            effectTime = 6,
            aura = Effect(aura, Direction.Up * 0.4f),
            useSoundName = "SW_GHOST_SH",
        };
    }

    SW_Space RoadJump()
    {
        // The gun's own damage is 0; the figure for the fire is damagePerSec. At 260 a second,
        // 1000 health lasts a little under four seconds.
        Numbers(seconds: 22, damage: 0, reach: 45, angle: 180);
        OnFlanks(SignatureModels.Booster);
        var streaks = Blasts
            .Sparks(SignaturePalette.Rocket, EmitterShape.Box(new(5, 2.5f, 8), Direction.Back), (25, 45))
            .Once(70);
        // Zero acceleration lets the streaks fly straight back.
        streaks.Acceleration = default;
        return new()
        {
            myRange = 60,
            fireActivityTime = 6,
            damagePerSec = 260,
            fireMarksWidth = 5,
            fireSkidmarks = SignatureEffects.FireTrail,
            useEffect = Effect(streaks, new(0, 1.2f, 6), ridesAlong: true),
            useSoundName = "SW_JUMP_SH",
        };
    }

    SW_Stephanie Wall()
    {
        Numbers(seconds: 22, damage: 150, reach: 35, angle: 180);
        gun.usageProbability = RarelyUsed;
        gun.projectileSpeed = 150;
        gun.projectileRange = 75;
        // The sign of x turns the left disc by 55 degrees and the right one by -55, so both lean
        // outwards.
        OnFlanks(SignatureModels.Runner)
            .ForEach(disc => disc.LocalEuler = new(0, 0, -55 * MathF.Sign(disc.LocalPosition.X)));
        return new()
        {
            myProjectile = SignatureEffects.Runner(gun),
            muzzlePositions = node.AddChild("Muzzle", bonnet),
            wallLifeTime = 6,
            useSoundName = "SW_WALL_SH",
        };
    }

    SW_Hacker1 Drones()
    {
        Numbers(seconds: 15, damage: 0, reach: 60, angle: 180);
        OnFlanks(SignatureModels.DronePad);
        // Both drones must exist before either can be told of the other, hence the links are set
        // afterwards.
        var (left, right) = (Drone(isBack: false), Drone(isBack: true));
        left.drAttackBehavior.otherDRAttackBehavior = right.drAttackBehavior;
        right.drAttackBehavior.otherDRAttackBehavior = left.drAttackBehavior;
        return new()
        {
            drone1 = left,
            drone2 = right,
            useSoundName = "SW_DRONE_SH",
        };
    }

    DroneController Drone(bool isBack)
    {
        var folded = new Vector3(0.55f);
        // The back drone sits on the right flank, the other on the left, 0.08 out and up from the
        // flank point.
        var drone = node.AddChild(
            "Drone",
            new((isBack ? 1 : -1) * (flank.X + 0.08f), flank.Y + 0.08f, flank.Z)
        );
        var hover = drone.AddChild("Hover");
        SignatureModels.Drone.AddTo(hover, "Body").LocalScale = folded;
        // The pitch of -90 degrees turns the node's down direction to the drone's front. That is
        // why the sight's line, drawn 16 units down in local space, points ahead.
        var guns = new Node("Guns", hover)
        {
            LocalPosition = new(0, -0.11f, 0.3f),
            LocalEuler = new(-90, 0, 0),
        };
        var sight = new Node("Sight", guns) { Tag = CarVisual.EffectTag, Active = false }.With(
            new LineStrip
            {
                SharedMaterial = WeaponMaterials.Beam,
                InWorldSpace = false,
                Points = [default, Direction.Down * 16],
                StartWidth = 0.1f,
                EndWidth = 0.22f,
                StartColor = SignaturePalette.Drone,
                EndColor = SignaturePalette.Drone.WithAlpha(0),
            }
        );
        sight.Add(new Flare { Size = new(0.45f), Color = SignaturePalette.Drone });
        guns.Add(new DroneGunController { sight = sight });
        hover.With(
            new ClipPlayer(new MotionClip("unfold").Scale("Body", (0, folded), (0.5f, new(1.5f)))),
            new DroneLevitation { levAmplitude = new(0.15f) }
        );
        // Added before the controller, through whose drAttackBehavior Drones reaches it as soon as
        // both drones are built.
        drone.Add(new DroneAttackBehavior());
        return drone.Add(new DroneController { isBackDrone = isBack, height = 3.1f });
    }

    /// <param name="seconds">Between two uses.</param>
    /// <param name="reach">With <paramref name="angle"/>, where a rival must be to be aimed at, or for a computer driver to fire.</param>
    void Numbers(float seconds, float damage, float reach, float angle)
    {
        // Stores the reciprocal, uses per second, whatever the field's name suggests: 20 seconds
        // become 0.05. Seconds must not be zero, which would give infinity.
        gun.timeBetweenShots = 1 / seconds;
        gun.damage = damage;
        gun.maxAimingDistance = reach;
        gun.aimingAngle = angle;
    }

    /// <summary>
    /// For the weapons that aim a single projectile. Spikes and Wall set their projectile numbers
    /// themselves and so go without the follower and the minimum distance.
    /// </summary>
    void Launcher(float speed, float range, float force)
    {
        gun.projectileSpeed = speed;
        gun.projectileRange = range;
        gun.hitForce = force;
        gun.damageArea = 6;
        gun.minAimingDistance = 2.5f;
        // The screen's one sight belongs to the front track weapon.
        node.Add(new EnemyFollower { showAimForPlayer = false });
    }

    List<Node> OnFlanks(WeaponPiece piece)
    {
        // The extra 0.08 moves the piece outwards on the right; negating the whole x afterwards
        // does the same on the left. With a flank at 0.9 the pieces stand at 0.98 and -0.98.
        var place = flank + Direction.Right * 0.08f;
        var (left, right) = (
            piece.MirrorImage.AddTo(node, "Left", place with { X = -place.X }),
            piece.AddTo(node, "Right", place)
        );
        return [left, right];
    }

    ParticleEmitter Effect(ParticleEmitter emitter, Vector3 place, bool ridesAlong = false)
    {
        // In world space, particles already out stay where they were as the car drives on. With
        // ridesAlong they move with the node instead.
        emitter.InWorldSpace = !ridesAlong;
        return new Node("Effect", node) { Tag = CarVisual.EffectTag, LocalPosition = place }.Add(emitter);
    }
}
