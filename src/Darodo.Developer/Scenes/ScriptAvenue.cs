/*
 * Builds a demo ground and lines both sides of it with exhibits, most of them a captioned shape
 * that carries one scenery script. Build takes the camera and the cars from DemoGround and then
 * runs the Add steps. Those steps draw their places from one shared counter through NextPlot, so
 * their order decides where each exhibit stands. AddGates has to follow the others, because it
 * reads the counter to find the end of the avenue. FitCars takes no place and puts the remaining
 * scripts on the first two cars.
 */
namespace Darodo.Developer;

/// <summary>
/// The proving ground with an avenue of the scenery scripts that no track uses. Most answer to the camera's distance or to
/// the player's car, so they are seen by driving down it.
/// </summary>
sealed class ScriptAvenue
{
    const float HalfWidth = 9;
    const float Pitch = 10;
    /// <summary>
    /// Sets the range of several distance scripts and also sizes and places the boxes in AddAreas,
    /// so changing it moves both together.
    /// </summary>
    const float SeenWithin = 40;
    /// <summary>
    /// Has to be the same on the collider tagged in FitCars and in the gate's TriggerSound.
    /// </summary>
    const string DriverTag = "Driver";

    readonly Material amber = new(Shader.Lit) { Color = Palette.Amber };
    readonly Material cyan = new(Shader.Lit) { Color = Palette.Cyan };

    /// <summary>
    /// Places handed out so far. Its parity picks the side and its half picks the row.
    /// </summary>
    int plots;

    public static void Build()
    {
        // At least two cars are needed, since FitCars indexes the first and the second.
        var (camera, cars) = DemoGround.Build(stressTest: false);
        var avenue = new ScriptAvenue();
        avenue.AddMovers(cars[0]);
        avenue.AddDistanceSwitches();
        avenue.AddAreas(camera);
        avenue.AddGates();
        FitCars(cars);
    }

    static Template Crate { get; } = new(() => Primitives.Cube(new Node("Crate") { LocalScale = new(0.6f) }));

    /// <summary>The next free place, on the left and the right in turn.</summary>
    Vector3 NextPlot(string caption)
    {
        // The integer division puts two plots in a row: plot 0 is at x -9, z 16, plot 1 at x 9, z
        // 16, and plot 2 at x -9, z 26.
        var at = new Vector3(plots % 2 == 0 ? -HalfWidth : HalfWidth, 1.5f, 16 + plots / 2 * Pitch);
        new Node("Plot") { Position = at }.Add(new NameTag { text = caption });
        plots++;
        return at;
    }

    /// <summary>
    /// The script's type name serves as both node name and caption. The cube is in place before the
    /// script is attached, and the returned node lets callers add children or change the transform.
    /// </summary>
    Node Exhibit(Component script) => Cube(script.GetType().Name, NextPlot(script.GetType().Name)).With(script);

    Node Cube(string name, Vector3 at) =>
        Primitives.Cube(new Node(name) { Position = at, LocalScale = new(1.5f) }, amber);

    Node Ball(Node node) => Primitives.Ball(node, cyan);

    static Node Blot(Node node) =>
        node.With(
            new DrawnMesh(
                Shapes.Quad(1.5f, 1.5f).TwoSided().ToMesh(),
                new Material(Shader.Unlit) { Color = Palette.Ink }
            )
        );

    void AddMovers(Node car)
    {
        var spinner = Exhibit(new rotateObject { _rotation = new(0, 90, 0) });
        // The arm is a child of the spinner, so any turn of the spinner carries this point round
        // with it. The ball itself takes no plot.
        Ball(new Node(nameof(CamFixTo))).With(new CamFixTo { Pos = spinner.AddChild("Arm", new(1.2f, 0, 0)) });
        // The first and last keys hold the same angle, so a repeat of the clip joins up without a
        // jump.
        Exhibit(new animationActivation { _randomStart = true, _delay = 0.5f })
            .Add(
                new ClipPlayer(
                    new MotionClip("Rock").Turn(
                        "",
                        (0, new(0, 0, -30)),
                        (1, new(0, 0, 30)),
                        (2, new(0, 0, -30))
                    )
                )
            );

        var weave = new MissileHarmonic2 { frequency = 3, _layerMaskForFixedHeight = Layers.Mask(Layers.Road) };
        Blot(Exhibit(weave).AddChild("Shadow")).With(new ShadowController());
        weave.IsActive = true;

        // Kept in a local because it is activated by hand, after it has been attached and its cube
        // flattened.
        var disk = new DiskRotator { rotationSpeed = 300 };
        Exhibit(disk).LocalScale = new(2, 0.2f, 2);
        disk.Activate();

        Exhibit(new LookAtCameraRightHand()).Euler = new(-90, 0, 0);
        Blot(new Node("Mark") { Position = NextPlot(nameof(projectileTexture)) }).With(new projectileTexture());

        // The three markers stand at x offsets -1.5, 0 and 1.5 and at height 0.3 (1.5 - 1.2), and
        // are in place before the script is added.
        var scatter = new Node("Markers") { Position = NextPlot(nameof(propsIstance)) };
        for (int i = -1; i <= 1; i++)
            scatter.AddChild("Marker", new(i * 1.5f, -1.2f, 0));
        scatter.Add(new propsIstance { prop = Crate, _randomAngle = new(0, 90, 0) });

        var drone = new Node("Drone");
        // ReleaseDrone waits for WhenShown, because the escort is not yet on a node while it is
        // being set up here. The drone follows the car and so takes no plot.
        var escort = new FollowRotation
        {
            target = car,
            child = Primitives.Cube(drone.AddChild("Body", new(0, 3.5f, 0)), cyan),
            distanceToTarget = 8,
        };
        escort.child.LocalScale = new(1, 0.15f, 0.6f);
        drone.With(escort, new WhenShown(() => escort.ReleaseDrone(true)));
    }

    void AddDistanceSwitches()
    {
        Ball(Exhibit(new disablingObjects { distance = SeenWithin }).AddChild("Child", Direction.Up));
        Exhibit(
            new optimizeMethodA
            {
                isCullingOptimization = false,
                isCameraFarOptimization = true,
                cameraFar = SeenWithin,
            }
        );
        Exhibit(new optimizeMethodB { distance = SeenWithin });
        // Unlike Exhibit, this puts the script on a child of the node that takes the plot, so the
        // script's node has a parent of its own. The cube keeps its unit scale, as the 1.5 of the
        // Cube helper is not applied.
        Primitives
            .Cube(
                new Node("Holder") { Position = NextPlot(nameof(enableByCamera)) }.AddChild(
                    nameof(enableByCamera)
                ),
                amber
            )
            .With(new enableByCamera { cameraFar = SeenWithin });

        // The substitute is a child of the node that Exhibit makes for this very script, so
        // farFake can be set only after the exhibit exists.
        var swap = new OptimizeMethodC();
        swap.farFake = Ball(Exhibit(swap).AddChild("Substitute"));
        Exhibit(
            new optimizePropsFar
            {
                _materialForSprite = cyan,
                _meshUVFromAtlasSprite = Shapes.Quad(1, 1).TwoSided().ToMesh(),
            }
        );

        new Node("Fire") { Position = NextPlot(nameof(optimizeParticleEmitter)) }.With(
            Pyro.Flames(1).Steadily(30),
            new optimizeParticleEmitter { isTimer = true, _time = 120 }
        );
        Exhibit(new optimizeLight()).Add(new Light { Color = Palette.Amber });
        Exhibit(new optimizeAudio()).Add(Hum());
        Exhibit(new OptimizeAudioB()).Add(Hum());

        // Makes a new source on each call, so the two audio exhibits do not share one.
        static SoundSource Hum() =>
            new()
            {
                Clip = CarSounds.Transmission,
                Loops = true,
                PlaysWhenEnabled = true,
                Positional = true,
            };
    }

    /// <summary>Two exhibits that are drawn only while the camera is in a box before them.</summary>
    void AddAreas(Node camera)
    {
        // The same object is the exhibit's script and the entry in the area's list, which is what
        // ties the box to the exhibit.
        var group = new CullingGroup_Manual();
        Area(Exhibit(group).Position)
            .Add(
                new CullingArea_Manual
                {
                    groupsList = [new() { script = group, cullingOptions = CullingOptions.Show }],
                }
            );

        var found = Cube("CullingObjects", NextPlot(nameof(CullingArea_Auto)));
        // The list below names this component itself, so it must be created first and given its
        // list afterwards.
        var area = Area(found.Position).Add<CullingArea_Auto>();
        area.areaList = [new() { script = area, cullingOptions = CullingOptions_Auto.Show }];
        // Nothing is hidden until the camera's set of areas changes, so it starts in one that shows nothing.
        Area(Direction.Forward * SeenWithin / 2).Add<CullingArea_Auto>();
        camera.With(
            new CullingCamera_Manual { outsideAllAreas = CullingCameraOption_OutsideAllAreas.HideAllGroups },
            new CullingCamera_Auto { outsideAllAreas = CullingCameraOption_OutsideAllAreas_Auto.HideAllGroups }
        );

        // The box is centred on the avenue, half of SeenWithin before the exhibit. An exhibit at z
        // 96 gets its centre at z 76 and a scale of 50; the extra Pitch widens the box beyond the
        // viewing range.
        static Node Area(Vector3 exhibit) =>
            new("Area")
            {
                Position = new(0, 0, exhibit.Z - SeenWithin / 2),
                LocalScale = new(SeenWithin + Pitch),
            };
    }

    /// <summary>Across the end of the avenue: a gate that swaps two pieces and sounds, and then a wall to break.</summary>
    void AddGates()
    {
        // Puts the gate past the last row. With the 19 plots taken by the steps before, the last
        // row is at z 106 and the gate at 16 + (9 + 1) * 10 = 116.
        var at = new Vector3(0, 1.5f, 16 + (plots / 2 + 1) * Pitch);
        var beyond = at + new Vector3(HalfWidth, 0, 2 * Pitch);
        // The trigger reaches from one line of exhibits to the other. The two swapped pieces share
        // one position, and the ball starts hidden, so just the cube shows before the gate is
        // passed.
        new Node(nameof(zoneAB)) { Position = at }.With(
            new CollisionBox { IsTrigger = true, Size = new(2 * HalfWidth, 3, 1) },
            new NameTag { text = nameof(zoneAB) },
            new zoneAB
            {
                _objectsDisable = [Cube("Before the gate", beyond)],
                _objectsEnable = [Ball(new Node("After the gate") { Position = beyond }).Hidden()],
            },
            new TriggerSound { tagName1 = DriverTag, triggerSound = CarSounds.ShiftShot }
        );

        // Declared on its own because Rock, which runs while the script's array is being filled,
        // hangs its pieces on this node.
        var wall = new Node(nameof(dinamicWallRock)) { Position = at + Direction.Forward * 3 * Pitch };
        wall.With(
            new CollisionBox { Size = new(12, 3, 1.5f) },
            new NameTag { text = nameof(dinamicWallRock) },
            new dinamicWallRock { _rockFragments = [.. Enumerable.Range(0, 16).Select(Rock)] }
        );

        Node Rock(int i)
        {
            // Sixteen rocks make eight columns of two. Rock 5 gets (2 - 3.5, 1 - 0.5) * 1.5 =
            // (-2.25, 0.75). A spacing of 1.5 with cubes of 1.4 leaves narrow gaps and keeps the
            // whole within the 12 by 3 collision box.
            var rock = Primitives.Cube(
                wall.AddChild("Rock", new Vector3(i / 2 - 3.5f, i % 2 - 0.5f, 0) * 1.5f),
                i % 3 == 0 ? cyan : amber
            );
            rock.LocalScale = new(1.4f);
            return rock;
        }
    }

    static void FitCars(Node[] cars)
    {
        var burst = new CarShieldBoom
        {
            _mesh = Shapes.Sphere(2.5f).ToMesh(),
            _shader = ScriptLooks.ShieldBurst,
            _debugStart = true,
        };
        var rattle = new CarNCameraShake
        {
            carCase = cars[0].Require<KCCarDamage>().body,
            carIsShaking = true,
            carOffset = new(0.05f),
            carDumping = 30,
        };
        // Tags the first collider below the car on the player layer, inactive ones included, so
        // that TriggerSound's tag has something to match. A car without such a collider fails
        // here.
        cars[0]
            .GetAllBelow<Collider>(includeInactive: true)
            .Find(part => part.Node.Layer == Layers.Player)!
            .Node.Tag = DriverTag;
        // Init is passed on to be run by WhenShown, not called here, where the shake is not yet on
        // the car.
        cars[0].With(burst, rattle, new WhenShown(rattle.Init));
        cars[1].Add(new CarShadow { mainMaterial = ScriptLooks.BlobShadow });
    }
}
