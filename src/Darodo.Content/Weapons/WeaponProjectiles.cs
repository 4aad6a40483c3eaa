/*
 * Builds the node trees of what the weapons throw: the bullet, missile, shell, mine, bomb and oil
 * stain. Each public template holds a builder that joins a look to the script component that
 * drives the thing, and most of the scripts are handed their blast from Blasts there. Colours come
 * from WeaponPalette, and solid models from WeaponModels.Ordnance through Model. The mine's pulse
 * and the oil's meshes and material are made on first use and then shared by later copies.
 */
namespace Darodo.Content;

/// <summary>The templates of what the weapons fire and drop.</summary>
public static class WeaponProjectiles
{
    /// <summary>Any higher or lower, a bullet would fly over the flattest car or under its floor.</summary>
    public static readonly Vector2 BulletSpread = new(0.7f, 0.3f);

    /// <summary>
    /// The oil texture is a square sheet with this many stains along a side, so 2 gives four.
    /// Stains cuts the sheet by it and OilAt paints by it, so both must go on using the same
    /// number.
    /// </summary>
    const int StainsAcross = 2;

    /// <summary>
    /// With a bounce of 1 the surface itself takes no speed from a bomb that rebounds.
    /// </summary>
    static readonly SurfaceMaterial Rubber = new("Bomb", friction: 0.5f, bounce: 1);

    /// <summary>
    /// The streak lies in the bullet's own space, from 4 ahead to 2 behind, so it turns with the
    /// node. It is wide and opaque in front, narrow and faint behind.
    /// </summary>
    public static Template Bullet { get; } =
        new(() =>
        {
            var color = WeaponPalette.Of(WeaponType.Machinegun);
            return new Node("Bullet").With(
                new LineStrip
                {
                    SharedMaterial = WeaponMaterials.Beam,
                    InWorldSpace = false,
                    Points = [new(0, 0, 4), new(0, 0, -2)],
                    StartWidth = 0.26f,
                    EndWidth = 0.08f,
                    StartColor = color,
                    EndColor = Color.Hex(0xff7a10, 0.3f),
                },
                new Flare { Size = new(0.55f), Color = color },
                new MachineGunBullet { sparkles = Blasts.BulletSparks }
            );
        });

    public static Template Missile { get; } =
        new(() =>
        {
            var node = Model("Missile", WeaponType.RocketLauncher);
            // The exhaust sits behind the model's middle, and its small pale flare inside the
            // larger orange one reads as a hot core.
            node.AddChild("Exhaust", new(0, 0, -0.75f))
                .With(
                    new Flare { Size = new(1.2f), Color = Color.Hex(0xff5a2a) },
                    new Flare { Size = new(0.6f), Color = Color.Hex(0xfff2d0) },
                    Streak(WeaponPalette.Of(WeaponType.RocketLauncher), width: 0.45f, seconds: 0.09f),
                    SmokeTrail()
                );
            return node.Shaded(0.9f).With(new MissilePivotClass2 { myExplosion = Blasts.Missile });
        });

    /// <summary>
    /// The Aim child is added while the motion component is being filled in, so the component joins
    /// the node with its aimSystem already in place.
    /// </summary>
    public static Template Shell { get; } =
        new(() =>
        {
            var node = Model("Shell", WeaponType.Mortar).Shaded(0.8f);
            return node.With(
                new Flare { Size = new(0.9f), Color = WeaponPalette.Of(WeaponType.Mortar) },
                Streak(WeaponPalette.Of(WeaponType.Mortar), width: 0.32f, seconds: 0.16f),
                new MortarProjectileMotion
                {
                    aimSystem = node.AddChild("Aim"),
                    myExplosion = Blasts.Mortar,
                    // The arc ends at the height of the roof it left, and the shell falls on for some metres.
                    dispertion = -5,
                    nearHeight = 2.5f,
                    farHeight = 7,
                }
            );
        });

    /// <summary>Whoever lays one gives it its numbers and its owner, and calls its Init.</summary>
    public static Template Mine { get; } =
        new(() =>
        {
            var node = Model("Mine", WeaponType.Mine);
            node.Layer = Layers.SkippedByRays;
            var beacon = node.AddChild("Beacon", Direction.Up * 0.45f);
            beacon.Add(new Flare { Size = new(1.5f, 0.9f), Color = WeaponPalette.Of(WeaponType.Mine) });
            var pulse = node.AddChild("Pulse", Direction.Up * 0.05f)
                .With(WeaponMaterials.GroundRing(WeaponPalette.Of(WeaponType.Mine)));
            // Only the ring's node is scaled by the clip. The trigger box sits on the parent, so
            // the area that sets off the mine does not pulse.
            pulse.Add(new ClipPlayer(MinePulse) { PlaysWhenEnabled = true });
            return node.With(
                new CollisionBox
                {
                    IsTrigger = true,
                    Size = new(1.5f, 1.2f, 1.5f),
                    Centre = Direction.Up * 0.5f,
                },
                new MineScript { myExplosion = Blasts.Mine }
            );
        });

    /// <summary>
    /// The collision sphere takes its radius from OrdnanceShapes, as the garage's shell does for
    /// its height, so a change of the bomb's shape reaches both.
    /// </summary>
    public static Template Bomb { get; } =
        new(() =>
        {
            var node = Model("Bomb", WeaponType.Funnybombs);
            node.Layer = Layers.SmallProps;
            node.AddChild("Fuse", Direction.Up * 0.7f)
                .With(FuseSparks(), new Flare { Size = new(0.6f), Color = Color.Hex(0xffd0a0) });
            return node.Shaded(1.1f)
                .With(
                    new CollisionSphere { Radius = OrdnanceShapes.BombRadius, Surface = Rubber },
                    new RigidBody { Mass = 3, AngularDrag = 0.4f },
                    new FunnyBombScript { myExplosion = Blasts.Bomb }
                );
        });

    /// <summary>Faces -z, and is a third of its size until it is dropped.</summary>
    public static Template OilStain { get; } =
        new(() =>
            new Node("Oil stain") { Layer = Layers.SkippedByRays }.With(
                new DrawnMesh(Stains[0], Oil),
                new CollisionBox { IsTrigger = true, Size = new(1.15f, 1.15f, 0.6f) },
                new ScaleTween
                {
                    Duration = 0.3f,
                    Curve = Curve.EaseOut,
                    UsesGameTime = true,
                    Enabled = false,
                },
                new OilStainController { meshCollection = [.. Stains] }
            )
        );

    /// <summary>
    /// The first and last keys have the same scale, so the loop closes without a jump: a slow swell
    /// up to 0.55 s, then a quick shrink by 0.7 s.
    /// </summary>
    static MotionClip MinePulse =>
        field ??= new MotionClip("pulse", ClipWrap.Loop).Scale(
            "",
            (0, new(0.55f)),
            (0.55f, new(1.35f)),
            (0.7f, new(0.55f))
        );

    /// <summary>
    /// One quad for each cell of the sheet, counted row by row. For i = 3 the cell is (1, 1), so
    /// the quad is mapped from (0.5, 0.5) over a width of 0.5, the last quarter.
    /// </summary>
    static Mesh[] Stains =>
        field ??= [
            .. Enumerable
                .Range(0, StainsAcross * StainsAcross)
                .Select(i =>
                    Shapes
                        .Quad(2, 2)
                        .Moved(0, 0, -RoadSurface.AbovePaint / 3) // the stain grows threefold
                        .MappedInto(
                            new Vector2(i % StainsAcross, i / StainsAcross) / StainsAcross,
                            new(1f / StainsAcross)
                        )
                        .ToMesh("Oil stain")
                ),
        ];

    /// <summary>
    /// One texture serves the four stains, which leaves each of them 192 of the 384 pixels along a
    /// side.
    /// </summary>
    static Material Oil => field ??= new(Shader.Mark, "Oil") { Texture = Texture.Paint(384, 384, OilAt) };

    /// <summary>A black pool with a rainbow film, and a rim in the weapon's colour that shows on dark asphalt.</summary>
    static Color OilAt(float u, float v)
    {
        // Here x and y run from 0 to 2. Their fractions give the place within a cell, while the
        // noise takes them whole, so that each cell gets an outline of its own.
        var (x, y) = (u * StainsAcross, v * StainsAcross);
        // Gives 0 at the cell's centre, 1 at the middle of an edge and about 1.41 in a corner.
        float fromCentre = 2 * Vector2.Distance(new(x % 1, y % 1), new(0.5f));
        // Positive inside the pool. While the noise stays within 0 to 1, the edge lies between
        // 0.42 and 0.97 from the centre, so a pool does not spill into the next cell.
        float depth = 0.42f + 0.55f * Noise.At(x * 4, y * 4, 2) - fromCentre;
        float film = 16 * Noise.At(x * 2.5f, y * 2.5f, 2, seed: 3) + 9 * depth;
        // The three phases are about a third of a turn apart, which spreads the hues. Sines also
        // go below zero, hence the clamping of the pool's colour further down.
        var rainbow = new Color(MathF.Sin(film), MathF.Sin(film + 2.1f), MathF.Sin(film + 4.2f)) * 0.07f;
        var pool = Color.Hex(0x0e1210) + rainbow * Noise.Ramp(0.3f, 0.7f, Noise.At(x * 3, y * 3, seed: 5));
        // Opacity is full at a depth of 0.025, before the blend to black starts at 0.03, so the
        // rim shows the weapon's pure colour. By 0.13 only the pool is left.
        return Color
            .Lerp(WeaponPalette.Of(WeaponType.Oil), pool.Clamped(), Noise.Ramp(0.03f, 0.13f, depth))
            .WithAlpha(Noise.Ramp(0, 0.025f, depth));
    }

    /// <summary>
    /// The weapon must have an entry in WeaponModels.Ordnance.
    /// </summary>
    static Node Model(string name, WeaponType type)
    {
        var node = new Node(name);
        WeaponModels.Ordnance[type].AddRoughly(node);
        return node;
    }

    /// <summary>
    /// Puffs are counted by distance, about one every 0.6 m, so the trail is equally dense at any
    /// speed. They inherit no velocity and stay behind, growing fourfold as they fade.
    /// </summary>
    static ParticleEmitter SmokeTrail()
    {
        var smoke = Pyro.Smoke(0.7f, Color.Hex(0xf4f0ec, 0.5f));
        smoke.RatePerMetre = 1.6f;
        smoke.Lifetime = (0.35f, 0.5f);
        smoke.InheritedVelocity = 0;
        smoke.ColorOverLife = ColorRamp.FadeOut;
        smoke.SizeOverLife = Curve.Lines((0, 0.6f), (1, 2.4f));
        return smoke;
    }

    /// <summary>
    /// At 30 a second and 0.3 s each, about nine sparks are alive at once.
    /// </summary>
    static ParticleEmitter FuseSparks()
    {
        var sparks = Pyro.Sparks(EmitterShape.Sphere(), (1, 3));
        sparks.Rate = 30;
        sparks.Lifetime = 0.3f;
        return sparks;
    }

    /// <summary>
    /// The trail's length is speed times seconds: at 50 m/s, 0.16 s leaves 8 m.
    /// </summary>
    internal static Trail Streak(Color color, float width, float seconds) =>
        new()
        {
            SharedMaterial = WeaponMaterials.Beam,
            Seconds = seconds,
            Spacing = 1,
            StartWidth = width,
            EndWidth = width / 4,
            StartColor = color,
            EndColor = color.WithAlpha(0),
        };
}
