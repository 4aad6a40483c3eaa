/*
 * Build makes the place and the camera, then fills the yard with stands. Exhibit puts a script on
 * a named cube at the next free plot, so the order of calls fixes the layout. The Add methods set
 * up scripts that need no menu entry; Probes, BatchingTools and FileTools also place exhibits, but
 * give name and action pairs for the menu. RunBriefly and Report are helpers for those actions.
 * The beacon from AddMovers is shared: other movers and the chaser take it as their target.
 */
namespace Darodo.Developer;

/// <summary>A yard in which each prototype and scene script runs under its name, with a menu of those that are run by hand.</summary>
static class PrototypeYard
{
    /// <summary>
    /// An odd number, so that column 3 is the middle one and stands at x = 0.
    /// </summary>
    const int PlotsInRow = 7;

    public static void Build()
    {
        DemoGround.AddPlace();
        DemoGround
            .AddCamera()
            .With(new CameraPostProccessing())
            .SetPose(new(0, 17, -21), Rotations.FromEuler(35, 0, 0));
        var yard = new Node("Yard");
        var beacon = AddMovers(yard);
        AddLookers(yard);
        AddGun(yard);
        AddChaser(beacon);
        AddCrashTest();

        Exhibit(yard, new DemoScript { guiSkin = GuiStyle.Centred })
            .With(
                new desktopController(),
                new testLightmaping(),
                new nitroTurnONOFF(),
                new ShortcutZoneController(),
                new CarPlayer()
            );
        // Outside the yard, it takes up no plot and gets no tag.
        new Node("Never seen").With(new DestroyMeIfNotDebug());
        // The spreads run the three iterators to their end here, so their exhibits are built now
        // and in this order; only the actions wait for a click.
        yard.Add(
            new DeveloperMenu
            {
                title = "Run by hand",
                corner = new(10, 10),
                entries = [.. Probes(yard), .. BatchingTools(yard), .. FileTools(yard)],
            }
        );
    }

    static Node Exhibit(Node yard, Component script, bool solid = false)
    {
        // The children already in the yard give the plot's number, so a further child of the yard
        // moves all later exhibits on by one. Plot 8 is column 1, row 1: x = (1 - 3) * 5 = -10 and
        // z = 6 - 8 = -2.
        int plot = yard.Children.Count;
        var stand = yard.AddChild("Plot", new((plot % PlotsInRow - 3) * 5, 1, plot / PlotsInRow * 6 - 8));

        var node = Primitives.Cube(
            stand.AddChild(script.GetType().Name),
            new(Shader.Lit) { Color = plot % 2 == 0 ? Palette.Amber : Palette.Cyan }
        );
        // The tag sits on the stand and follows the cube, so it goes along with a moving script,
        // and falls back to the stand if the cube is destroyed.
        stand.Add(new NameTag { text = node.Name, follows = node });
        return solid
            ? node.With(new CollisionBox { Size = Vector3.One }, new RigidBody { UsesGravity = false }, script)
            : node.With(script);
    }

    /// <summary>Gives the one that goes round and round.</summary>
    static Node AddMovers(Node yard)
    {
        Node[] corners =
        [
            .. new Vector3[] { new(-14, 1, 14), new(14, 1, 14), new(14, 1, 26), new(-14, 1, 26) }.Select(at =>
                new Node("Waypoint") { Position = at }.With(new DrawWaypointGizmos())
            ),
        ];
        // The first corner is repeated at the end, which makes the fourth stretch lead back to it;
        // the jump to index 0 then happens on the spot. At 0.2 stretches a second a side takes 5
        // seconds and a round 20.
        var beacon = Exhibit(
            yard,
            new flowerPath
            {
                pathNodes = [.. corners, corners[0]],
                continuouslyLoop = true,
                movementSpeed = 0.2f,
            }
        );
        Exhibit(yard, new test { _targetB = beacon, dumping = 1 });
        Exhibit(yard, new ojectFolower { _target = beacon, _speed = 3 });
        Exhibit(yard, new SetPosAsTarget { target = beacon.AddChild("Above", new(0, 1.5f, 0)) });
        Exhibit(yard, new MoveCube());
        Exhibit(yard, new objectFalling());
        // Solid, since this script takes its speeds from contacts.
        Exhibit(yard, new player(), solid: true);
        Exhibit(yard, new RotateObjectQuaternion());
        Exhibit(yard, new AnimationTest());
        return beacon;
    }

    static void AddLookers(Node yard)
    {
        Exhibit(yard, new LookAtCam());
        Exhibit(yard, new ShowLocalCoordinateSystem());
        Exhibit(yard, new ColorCorrection()).Require<Renderer>().SharedMaterial = EffectMaterials.Glow;
        // Kept in a variable because the child it needs hangs under the exhibit, which exists only
        // after Exhibit returns.
        var copier = new createTexture();
        var source = Exhibit(yard, copier);
        source.Require<Renderer>().SharedMaterial = new(Shader.Lit)
        {
            Texture = Texture.Paint(16, 16, (u, v) => new(u, v, 0.6f)),
        };
        copier._child = Primitives.Ball(source.AddChild("Child", new(0, 1.2f, 0)));
        Exhibit(
                yard,
                new ScreenTextureGenerator
                {
                    EnvCubemap = [.. Enumerable.Range(0, 6).Select(_ => Texture.RenderTarget(64, 64))],
                }
            )
            .Add(new Camera { Enabled = false });
    }

    static void AddGun(Node yard)
    {
        var flash = new Template(() => Primitives.Ball(new Node("Hit")).With(new Autodestroy()));
        var shot = new Template(() =>
            Primitives
                .Cube(new Node("Shot") { LocalScale = new(0.3f) })
                .With(new PrototypeBullet { _spriteAfterBullet = flash })
        );
        var gun = Exhibit(yard, new GreatBullet { projectile = shot });
        // Stands 4 units along z from the gun and has a collider, so shots can hit it.
        Block("Butt", gun.Position + Direction.Forward * 4, new(2, 2, 0.4f));
    }

    /// <summary>
    /// The node's scale stretches the unit collider along with the cube, so a Size other than One
    /// would count twice.
    /// </summary>
    static Node Block(string name, Vector3 position, Vector3 size) =>
        Primitives
            .Cube(new Node(name) { Position = position, LocalScale = size })
            .With(new CollisionBox { Size = Vector3.One });

    static Node Vehicle(string name, Vector3 position)
    {
        // Only the body is scaled, as a child. The car's own node keeps scale 1, so wheels and
        // bumpers hung on it aren't distorted, and the collider needs its full size.
        var car = new Node(name) { Position = position, Layer = Layers.Opponents };
        Primitives.Cube(
            new Node("Body", car) { LocalScale = new(1.6f, 0.6f, 3.4f) },
            new(Shader.Lit) { Color = Color.Hex(0xd8483a) }
        );
        return car.With(
            new RigidBody { Mass = 1000 },
            new CollisionBox { Size = new(1.6f, 0.6f, 3.4f) },
            new NameTag { text = name }
        );
    }

    static void AddChaser(Node target)
    {
        var car = Vehicle(nameof(AiChaseScript), new(-22, 0.9f, 16));
        // Front left, front right, rear left, rear right: the wheels and looks below keep this
        // order, and the ranges ..2 and 2.. split them into front and rear.
        Vector3[] hubs =
        [
            new(-0.9f, -0.2f, 1.2f),
            new(0.9f, -0.2f, 1.2f),
            new(-0.9f, -0.2f, -1.2f),
            new(0.9f, -0.2f, -1.2f),
        ];
        RayWheel[] wheels = [.. hubs.Select(hub => car.AddChild("Wheel", hub).Add<RayWheel>())];
        var tyre = Shapes.Cylinder(0.35f, 0.25f).Painted(Color.Hex(0x202020)).ToMesh("Tyre");
        // Separate nodes from the wheels, so the script can pose the tyres without moving the
        // points the wheels work from.
        Node[] looks =
        [
            .. hubs.Select(hub =>
                car.AddChild("Tyre", hub).With(new DrawnMesh(tyre, new Material(Shader.Lit)))
            ),
        ];
        car.With(
            new AiChaseScript
            {
                target = target,
                HP = 500,
                maxAccel = 160,
                wheelRadius = 0.35f,
                WColForward = wheels[..2],
                WColBack = wheels[2..],
                wheelsF = looks[..2],
                wheelsB = looks[2..],
            },
            new DrivingSpeed
            {
                myWheelCollider = wheels[0],
                textBoxWidth = 80,
                textBoxHeight = 40,
                textBoxMarginSide = 20,
                textBoxMarginBottom = 14,
                fontSize = 30,
                backgroundImage = Texture.Black,
            }
        );
    }

    // A car that is dropped on its nose, and so loses its bumper.
    static void AddCrashTest()
    {
        var car = Vehicle(nameof(CarCollision), new(21, 12, 8));
        // VanishInTime is off at first, so the bumper stays until the component is enabled.
        var bumper = Primitives
            .Cube(
                new Node("Bumper", car)
                {
                    LocalPosition = new(0, 0.5f, 1.4f),
                    LocalScale = new(1.6f, 0.3f, 0.3f),
                }
            )
            .With(new VanishInTime { Enabled = false });
        // The hinge needs the bumper, and the car's CarCollision needs the hinge, hence the order.
        var hinge = car.AddChild("Hinge")
            .With(
                new ClipPlayer(),
                new DetachCarPart
                {
                    detachObject = bumper,
                    tempMeshObject = bumper,
                    hasAnimation = false,
                }
            );
        car.With(new CarCollision { detachableObj = [hinge], ignoreMaxColStrength = 0.5f }).Euler = new(
            80,
            0,
            0
        );

        var shifter = KestleCar.Build();
        shifter.Position = new(-24, 0.6f, -4);
        Primitives
            .Ball(shifter.AddChild("Driver", new(0, 1, 0)))
            .With(
                new Testing { gearChangReact = true, gearChangeInitOffset = new(0, 0, 0.3f) },
                new NameTag { text = nameof(Testing) }
            );
    }

    static IEnumerable<(string, Action)> Probes(Node yard)
    {
        var ring = Exhibit(yard, new SphericalRayCast { radius = 2 }).Require<SphericalRayCast>();
        yield return ("Ring probe", () => ring.CheckingMoreTimes(2));

        // Off from the start, so it works only while RunBriefly has it on. The view point is the
        // exhibit's own node, known only once Exhibit has returned.
        var fan = new AIStar { Enabled = false };
        fan.viewPoint = Exhibit(yard, fan);
        yield return ("Ray fan", () => RunBriefly(fan));

        var feelers = new DrawAIGizmos { Enabled = false };
        // The corners are world positions worked out once from where the cube stands, so they
        // don't follow if it is moved later.
        var at = (feelers.viewPoint = Exhibit(yard, feelers)).Position;
        feelers.viewPoint.Add(
            new AICar_Script
            {
                viewPointFLeft = at + new Vector3(-0.5f, 0, 0.5f),
                viewPointFRight = at + new Vector3(0.5f, 0, 0.5f),
                viewPointRLeft = at + new Vector3(-0.5f, 0, -0.5f),
                viewPointRRight = at + new Vector3(0.5f, 0, -0.5f),
                directionFForward = new(0, 0, 4),
                directionFLeft = new(-1.5f, 0, 3),
                directionFRight = new(1.5f, 0, 3),
                sideCollDist = 1.5f,
            }
        );

        var baker = new Node("Props") { Position = new(24, 0.5f, -4) }.Add<SaveDestructPackInfo>();
        var group = baker.Node.AddChild("Group");
        foreach (var (place, name) in ((string[])["Tire", "Box_1", "Box_1"]).Index())
            Primitives.Cube(group.AddChild(name, new(0, 0, place * 1.5f)));
        yield return (
            "Bake props",
            () =>
                Report(baker.SaveDestructsInfo, () => $"Baked {baker.destructObjectData.allObjectsCount} props")
        );

        // Both entries read the same objectsCount, so the text must be made right after its own
        // count.
        var counter = yard.Add<CountObjectsInScene>();
        yield return (
            "Count objects",
            () => Report(counter.ObjectsInScene, () => $"Objects in the scene: {counter.objectsCount}")
        );
        yield return (
            "Count exhibits",
            () => Report(counter.ObjectsInParent, () => $"Objects in the yard: {counter.objectsCount}")
        );
        yield return ("List textures", () => yard.Add<ShowActiveTextures>());
    }

    static IEnumerable<(string, Action)> BatchingTools(Node yard)
    {
        static Texture Sample() => Texture.Paint(64, 64, (u, v) => new(u, v, 0));

        var sizes = new OptimizationTexture { Enabled = false, _arrTextures = [new(Sample(), new(32))] };
        var converter = new ConverterLightmapingTo8Bit { Enabled = false, sourceTex = Sample() };
        Exhibit(yard, sizes).With(converter);
        yield return ("Texture sizes", () => sizes.Enabled ^= true);
        yield return ("Convert light map", () => converter.Enabled = true);

        var scales = Exhibit(yard, new batchingGGG())
            .With(new AbsoluteScale(), new RescaleWithBatching(), new RecalculateBaunds());
        // Add runs now and only Resize waits for the click. Both tools sit on the same node as the
        // scale components.
        yield return ("Vary scales", scales.Add<ResizeObjectsForBatching>().Resize);
        yield return ("Restore scales", scales.Add<RestoreObjectSize>().Resize);
    }

    static IEnumerable<(string, Action)> FileTools(Node yard)
    {
        var decal = new textureGenerator
        {
            _carName = "decal",
            _renderTexture = Texture.RenderTarget(256, 256),
        };
        // Draws into the same texture that the script is given, and stays off until the entry is
        // chosen.
        var camera = Exhibit(yard, decal)
            .Add(
                new Camera
                {
                    Target = decal._renderTexture,
                    Near = 1,
                    Enabled = false,
                }
            );
        yield return (
            "Bake decal",
            () =>
            {
                decal.bakeTexture();
                RunBriefly(camera);
            }
        );

        var reader = yard.Add(new DecryptFile { fileToDecrypted = UserSettings.playerSettingsFile });
        yield return (
            "Decipher profile",
            () => Report(reader.Decrypt, () => $"Deciphered {reader.result.Length} characters")
        );
        yield return (
            "Dump texture coordinates",
            () =>
                yard.Add(
                    new SaveUVCoordinateToFile
                    {
                        fileFolder = DataFolder.File("uv"),
                        _mesh = Shapes.Quad(1, 1).ToMesh(),
                        _index_uv_coordinate = 0,
                    }
                )
        );
        yield return ("Log property list", CarModification.loadPlist);

        var shifter = yard.Add(
            new ChangeOffset
            {
                text_source = "char id=65 xoffset=4 yoffset=20 xadvance=9\n",
                resultPath = DataFolder.File("result.txt"),
            }
        );
        yield return ("Shift font offsets", shifter.Shift);
        // Interpolated inside the action, so the file is read at the click and not when the yard
        // is built.
        yield return (
            "Read road points",
            () => Log.Info($"Road points: {TempFileReader.Deserialize(DataFolder.File("road.points")).Count}")
        );
        yield return (
            "Stamp revision",
            () => SvnTool.UpdateAssemblyInfo(DataFolder.Path, DataFolder.File("AssemblyInfo.cs"))
        );
    }

    /// <summary>
    /// For tools that work while they are enabled. At 60 frames a second 0.05 seconds is about
    /// three frames. A second click within that time doesn't extend it: the first call still turns
    /// the tool off.
    /// </summary>
    static void RunBriefly(Component tool)
    {
        tool.Enabled = true;
        tool.CallAfter(0.05f, () => tool.Enabled = false);
    }

    /// <summary>
    /// The outcome is a function so that its text is built after the work; a ready string would
    /// hold the old figures.
    /// </summary>
    static void Report(Action work, Func<string> outcome)
    {
        work();
        Log.Info(outcome());
    }
}
