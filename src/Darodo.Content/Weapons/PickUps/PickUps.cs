/*
 * Lays out a track's pick-ups and builds what they are made of. AddTo walks the weapon rows, the
 * pad rows and the shortcut, and poses what Module, RechargePads.Add and FlatModule return. Those
 * three start from Site, which gives the trigger and the flash; Arm then finishes the two weapon
 * modules with colour, motes and beacon. FloatingModel is built apart from them, as Module holds
 * only the paths that ModelPath gives. The meshes for beacons and flashes and the hover clip are
 * made on first use, then shared.
 */
namespace Darodo.Content;

/// <summary>A track's weapon modules and recharge pads.</summary>
public static class PickUps
{
    const float Radius = 1.5f;
    const float ModelReach = 170; // metres
    const float TooNear = 5.5f;
    const float FlashAlpha = 0.09f;

    /// <summary>Dealt out three to a row, so that every row offers both slots.</summary>
    static readonly WeaponType[] Deal =
    [
        WeaponType.RocketLauncher,
        WeaponType.Machinegun,
        WeaponType.Mine,
        WeaponType.Mortar,
        WeaponType.Funnybombs,
        WeaponType.Electrogun,
        WeaponType.Oil,
        WeaponType.DrainGun,
        WeaponType.Plasmaball,
    ];

    /// <summary>
    /// Filled by Arm. The colour is baked into the vertices, so modules of one type share a mesh
    /// but two types cannot.
    /// </summary>
    static readonly Dictionary<WeaponType, Mesh> Beacons = [];

    /// <summary>
    /// Alpha is set before the turn, while y still runs along the axis: 0.6 in the middle and 0.6 -
    /// 2.4 * 0.25 = 0 at both rims. Painted after the turn, it would follow height instead.
    /// </summary>
    static Mesh Tunnel =>
        field ??= Shapes
            .Lathe(Outline.Of(1.5f, -0.25f, 1.7f, 0, 1.5f, 0.25f), 14)
            .Painted(v => Color.White.WithAlpha(0.6f - 2.4f * MathF.Abs(v.Position.Y)))
            .Turned(pitch: 90)
            .ToMesh("Pick-up flash");

    /// <summary>
    /// One full turn holds two bobs between 1.05 and 1.25, and both ends of the curve give the same
    /// pose, so the loop does not jump. The clip overwrites its node's position and angles, so an
    /// offset must go on a parent or child.
    /// </summary>
    internal static MotionClip Hover =>
        field ??= new MotionClip("hover", ClipWrap.Loop).Drive(
            "",
            Curve.Lines((0, 0), (4, 1)),
            static (node, turn) =>
            {
                node.LocalEuler = new(0, 360 * turn, 0);
                node.LocalPosition = Direction.Up * (1.15f + 0.1f * MathF.Sin(2 * MathF.Tau * turn));
            }
        );

    public static void AddTo(RaceScene scene)
    {
        var pads = scene.Root.AddChild("Pick-ups").With(new RechargeModuleController());
        var modules = pads.AddChild("Weapon modules")
            .With(new WeaponModuleController(), new WeaponModuleControllerFlat());
        var track = scene.Track;
        var places = scene.Track.Places;
        modules.Active = !scene.IsTutorial; // a pick-up would replace the lessons' weapons

        // The row picks a group of three from Deal and the lane picks within it, shifted by one
        // after every three rows and by the track's id. Row 4, lane 1 on track 2 gives 3 + (1 + 1
        // + 2) % 3 = 4, the Funnybombs.
        foreach (var (row, poses) in places.WeaponRows.Index())
        foreach (var (lane, pose) in poses.Index())
            pose.Put(Module(modules, Deal[row % 3 * 3 + (lane + row / 3 + track.Id) % 3]));

        foreach (var (row, poses) in places.PadRows.Index())
        foreach (var (lane, pose) in poses.Index())
            pose.Put(RechargePads.Add(pads, PadAt(row, lane)));

        if (track.Shortcut?.Course is { } shortcut)
            shortcut.PoseAt(shortcut.Length / 2).Put(FlatModule(modules, WeaponType.RocketLauncher));
    }

    /// <summary>Health is rare: with a pad in every row, hardly any car would ever be wrecked.</summary>
    static ModuleType PadAt(int row, int lane) =>
        ((lane + row) % 3, row % 3) switch
        {
            (0, _) => ModuleType.Ammo,
            (2, 0) => ModuleType.Health,
            _ => ModuleType.Nitro,
        };

    /// <summary>Adds a weapon that turns in a shaft of its own colour. A module controller above it must start it.</summary>
    public static Node Module(Node? parent, WeaponType type)
    {
        var node = Site(parent, $"{type} module");
        node.AddChild("Halo", Direction.Up * 1.2f)
            .Add(new Flare { Size = new(4.2f), Color = WeaponPalette.Of(type).WithAlpha(0.2f) });
        return Arm(
            node,
            type,
            new WeaponModule
            {
                frontWeaponRes = [.. WeaponPickUp.FrontWeapons.Select(ModelPath)],
                backWeaponRes = [.. WeaponPickUp.BackWeapons.Select(ModelPath)],
            }
        );
    }

    /// <summary>Adds a module that is a picture on the road.</summary>
    public static Node FlatModule(Node? parent, WeaponType type)
    {
        var node = Site(parent, $"{type} flat module");
        var plane = node.AddChild("Picture", Direction.Up * 0.05f);
        plane.Add(
            new DrawnMesh(
                Shapes.Floor(2.4f, 2.4f).ToMesh("Picture"),
                new Material(Shader.Mark) { Texture = WeaponPictures.Of(type, 256, 256) }
            )
        );
        var module = new WeaponModuleFlat();
        // Only this type's slot is filled. The type must be in PlaneOrder, since IndexOf gives -1
        // for a stranger and that is no valid index.
        module.rechargePlanes[Array.IndexOf(WeaponModuleFlat.PlaneOrder, type)] = plane;
        return Arm(node, type, module);
    }

    internal static string ModelPath(WeaponType type) => $"Pick-ups/{type}";

    internal static Node FloatingModel(WeaponType type)
    {
        // The reach must be finite: WeaponPiece adds DetailLevels only then, and the loop below
        // works on those. The levels end up as nothing to 5.5, fine to 14 and rough to 170.
        var model = WeaponModels.Showpiece(type, ModelReach);
        model.LocalScale = new(2.3f);
        model.LocalPosition = new(0, -0.45f, -0.25f);
        // Left out when the camera is almost in it, where it would fill the view.
        foreach (var piece in model.GetAllBelow<DetailLevels>(includeInactive: true))
            piece.Levels = [new(TooNear), .. piece.Levels];
        // The clip plays on a node between the root and the model, so it overwrites neither the
        // model's offset nor the place given to the root.
        return new Node($"{type}").With(
            new Node("Hover").With(model).With(new ClipPlayer(Hover) { PlaysWhenEnabled = true })
        );
    }

    /// <summary>What every pick-up has: a trigger that one lane's car cannot miss nor two lanes' share, and a flash.</summary>
    internal static Node Site(Node? parent, string name)
    {
        var node = new Node(name, parent).With(
            new CollisionBox
            {
                IsTrigger = true,
                Size = new(2.4f, 3, 2.4f),
                Centre = Direction.Up * 1.4f,
            }
        );
        node.Layer = Layers.SkippedByRays;
        var flash = node.AddChild("Flash", Direction.Up * 0.9f);
        flash.Add(
            new ModulePickUpEffect { meshRenderer = flash.Add(new DrawnMesh(Tunnel, WeaponMaterials.Light)) }
        );
        return node;
    }

    internal static Color FlashOf(Color color) => color.WithAlpha(FlashAlpha);

    static Node Arm(Node node, WeaponType type, WeaponPickUp module)
    {
        var color = WeaponPalette.Of(type);
        if (!Beacons.TryGetValue(type, out var beacon))
            Beacons[type] = beacon = Beacon(color);
        module.weaponType = type;
        module.colorRecharge = FlashOf(color);
        // At speeds of 1 to 2 over a life of 1.3, a mote travels 1.3 to 2.6, about as far as the
        // beacon's shaft is high.
        module.emittier = node.AddChild("Motes")
            .Add(
                new ParticleEmitter
                {
                    Shape = EmitterShape.Cone(0, Radius, Direction.Up),
                    Rate = 7,
                    Speed = (1, 2),
                    Size = (0.2f, 0.35f),
                    Lifetime = 1.3f,
                    ColorOverLife = ColorRamp.FadeOut,
                }
            );
        return node.With(new DrawnMesh(beacon, WeaponMaterials.Tint), module);
    }

    /// <summary>A ring on the road, and the light that rises from it.</summary>
    static Mesh Beacon(Color color)
    {
        var ring = Shapes.Lathe(Outline.Of(Radius + 0.1f, 0.06f, Radius - 0.12f, 0.06f), 20).Painted(color);
        var floor = Shapes.Disc(Radius, 20).Moved(0, 0.05f, 0).Painted(color.Shaded(0.35f).WithAlpha(0.6f));
        // The paint is chosen at the profile's three heights: 0.65 at 0.06, 0.12 at 0.5 and 0 at
        // 2.6. The middle one makes the light drop fast near the road and then fade slowly.
        var shaft = Shapes
            .Lathe(Outline.Of(Radius, 0.06f, Radius, 0.5f, Radius, 2.6f), 20)
            .Painted(v =>
                color.WithAlpha(
                    v.Position.Y < 0.1f ? 0.65f
                    : v.Position.Y < 1 ? 0.12f
                    : 0
                )
            );
        return new Shape(ring, floor, shaft).ToMesh("Beacon");
    }
}
