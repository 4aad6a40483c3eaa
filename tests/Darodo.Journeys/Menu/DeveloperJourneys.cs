namespace Darodo.Journeys;

public sealed class DeveloperJourneys : Journey
{
    static Node Car => Find.First<KCStartGame>()!.selectedCar!;
    static KCDrivetrain Drivetrain => Car.Require<KCDrivetrain>();

    [Fact]
    public void A_tuned_car_responds_and_is_still_tuned_after_a_restart()
    {
        Play(
            static game =>
            {
                Enter(game);
                float stock = SpeedAfterSprint(game);
                Assert.InRange(stock, 20, 120);

                game.Press(Key.B);
                var graph = Find.First<KCSettingsMenu>()!.grid!;
                byte[] before = [.. graph.Pixels];
                game.ClickTool("max Torque RPM", right: -100);
                Assert.NotEqual(before, graph.Pixels);
                game.ClickTool("Power Multiplier", right: -225);
                Assert.Equal(3.1f, Drivetrain.powerMultiplier);
                game.ClickTool("Transmission");
                game.ClickTool("FWD");
                Assert.Contains(Drivetrain.poweredWheels[0], Car.Require<KCAxles>().frontAxle.wheels);
                game.ClickTool("AWD");
                game.ClickTool("Tires");
                game.ClickTool("Front Tires Pressure", right: -280);
                game.ClickTool("Save Setup");
                Assert.Contains("Setup succesfully saved.", Gui.Texts);
                game.ClickTool("OK");
                Assert.Contains("Tires Type Front:", Gui.Texts);
                game.ClickTool("Front Tires Pressure", right: 290);

                Car.Require<RigidBody>().Velocity = default;
                game.Hold(Key.S, 0.3f);
                Assert.True(SpeedAfterSprint(game) > stock * 1.15f);
            },
            developer: true
        );
        Play(
            static game =>
            {
                Enter(game);
                Assert.Equal((3.1f, Transmissions.AWD), (Drivetrain.powerMultiplier, Drivetrain.transmission));
                Assert.Equal(40, Car.Require<KCAxles>().frontAxle.tiresPressure);

                game.Press(Key.Escape);
                game.Until("Logo of the maker");
            },
            developer: true
        );
    }

    [Fact]
    public void The_chassis_pages_reach_the_wheels_and_the_body() =>
        Play(
            static game =>
            {
                Enter(game);
                var body = Car.Require<RigidBody>();
                var dynamics = Car.Require<KCCarDynamics>();
                var (front, rear) = (dynamics.axles.frontAxle.leftWheel!, dynamics.axles.rearAxle.leftWheel!);
                var stock = (body.Mass, body.CentreOfMass, front.mass, dynamics.frontRearWeightRepartition);
                game.Press(Key.B);

                // A click on the middle of a slider.
                game.ClickTool("Suspensions");
                game.ClickTool("Rear Suspension Stiffness");
                Assert.Equal(75000, rear.suspensionRate, 500f);
                Assert.NotEqual(rear.suspensionRate, front.suspensionRate);

                game.ClickTool("Brakes");
                game.ClickTool("Front Maximum Brake Torque");
                game.ClickTool("Brake Balance");
                Assert.Equal(5000, front.brakeFrictionTorque, 50f);

                game.ClickTool("Body");
                Assert.Equal((stock.Mass, stock.CentreOfMass), (body.Mass, body.CentreOfMass));
                game.ClickTool("Vehicle Weight");
                game.ClickTool("Weight Repartition", right: -200);
                game.Wait(0.5f);
                Assert.Equal(5250, body.Mass, 50f);
                Assert.Equal(body.Mass / stock.Mass, front.mass / stock.mass, 0.01f);
                Assert.True(dynamics.frontRearWeightRepartition > stock.frontRearWeightRepartition);
            },
            developer: true
        );

    [Fact]
    public void The_proving_ground_answers_its_keys() =>
        Play(
            static game =>
            {
                Enter(game);
                var starter = Find.First<KCStartGame>()!;
                var rig = Camera.Main!.Node.Require<KCCarCamerasController>();
                Assert.InRange(Car.Position.Flat().Length(), 0, 0.05f);
                game.Press(Key.F2);
                Assert.Contains(Gui.Texts, text => text.StartsWith("slipAngleRR"));
                for (int view = 1; view <= 7; view++)
                {
                    game.Press(Key.C);
                    game.Wait(0.5f);
                    Assert.Equal(
                        (view % 7, view == 1),
                        (rig.i, !Gui.Texts.Contains(KCDashBoard.GearText(Drivetrain)))
                    );
                    Assert.InRange(Vector3.Distance(rig.Node.Position, Car.Position), 0.5f, 15);
                }

                foreach (var key in (Key[])[Key.N, Key.G, Key.M, Key.F12, Key.B])
                    game.Press(key);
                Assert.Null(Find.First<KCDashBoard>());
                Assert.Null(Find.Named("MapCamera"));
                Assert.Null(Find.Named("Shadow"));
                Assert.True(Find.First<KCWheel>()!.showForces);

                var dynamics = Car.Require<KCCarDynamics>();
                InputFeed.Press(Key.LeftShift);
                game.Frame();
                Assert.Equal(
                    (Drivetrain.maxPowerRPM, false),
                    (Drivetrain.engageRPM, dynamics.carController!.ESP)
                );
                InputFeed.Release(Key.LeftShift);
                game.ClickTool("Assistance");
                Assert.True(dynamics.carController.ESP);
                game.ClickTool("Fixed TimeStep");
                Assert.Equal((0.03f, false), (Clock.StepLength, dynamics.tirePressureEnabled));
                game.ClickTool("Fixed TimeStep", right: -150);
                game.ClickTool("Mouse Controller");
                Assert.IsType<KCMouseCarController>(dynamics.carController);
                game.ClickTool("Mouse Controller");
                game.Press(Key.B);

                Car.SetPose(new(-30, 1.6f, 0), Rotations.FromEuler(0, 0, 180));
                game.Until(() => Car.Up.Y > 0.9f, "the car to be put back on its wheels", seconds: 8);

                float height = Car.Position.Y;
                game.Press(Key.R);
                Assert.InRange(Car.Position.Y - height, 2.5f, 3.1f);

                game.Press(Key.PageDown);
                game.Press(Key.F10);
                Assert.Equal((2, 3), (starter.index, starter.cars.Length));
                Assert.Equal(
                    KCCarDynamics.Controller.external,
                    starter.cars[0]!.Require<KCCarDynamics>().controller
                );

                game.Press(Key.F1);
                game.ClickTool("Stress test");
                game.Press(Key.F10);
                game.Wait(5);
                Assert.Equal(1, Clock.Scale);
                var added = Find.First<KCStartGame>()!.cars[3]!.Require<KCDrivetrain>();
                Assert.InRange(added.velo, -1, 1);
                game.Hold(Key.W, 4);
                Assert.True(added.velo > 5);
            },
            developer: true
        );

    [Fact]
    public void The_demo_cars_steering_wheel_and_tail_lamps_follow_the_keys() =>
        Play(
            static game =>
            {
                Enter(game);
                var lamps = Car.Require<KCBrakeLights>().brakeLights!;
                game.Hold(Key.W, 3);
                float unlit = lamps.GetFloat("_Intensity");
                game.Hold(Key.S, 0.4f);
                Assert.True(lamps.GetFloat("_Intensity") > unlit + 0.5f);

                game.Hold(Key.D, 1);
                Assert.True(Vector3.Dot(Car.GetBelow<KCSteeringWheel>()!.Node.Up, Car.Right) > 0.1f);
            },
            developer: true
        );

    [Fact]
    public void Typed_records_and_settings_are_there_after_a_restart()
    {
        Play(
            static game =>
            {
                Enter(game);
                game.ClickTool("Garage tuning");
                Retype(game, "Air Drag", "3");
                game.ClickTool("Default");
                Retype(game, "Static Friction Max", "1,500.5");
                Retype(game, "Car Mass", "1e3");
                game.ClickTool("Apply");
                game.ClickTool("Close");

                game.ClickTool("Engine sound");
                Retype(game, "GearCount", "6.9");
                game.ClickTool("Apply");
                game.ClickTool("Close");
                game.ClickTool("Engine sound");
                game.Wait(2); // long enough for defaults to be made, were the record not found
                game.ClickTool("Close");

                game.ClickTool("Settings");
                UserSettings.Instance.Cash = 4321;
                game.ClickTool("Reset User Settings");
                Assert.NotEqual(4321, UserSettings.Instance.Cash);
                game.ClickTool("Start Type: Delayed");
                game.ClickTool("Weapons Swipeable");
                game.ClickTool("Russian");
                game.ClickTool("English");
            },
            developer: true
        );
        Play(
            static game =>
            {
                Enter(game);
                game.ClickTool("Garage tuning");
                game.ClickTool("Engine sound");
                var record = Find.First<CarModification>()!._carData;
                Assert.Equal((1500.5f, 0, 8), (record._staticFrictionMax, record._mass, record._airDrag));
                Assert.Equal(6, Find.First<EngineSoundModification>()!.settings!.GearCount);
                Assert.Equal(
                    (StartType.Rolling, 1),
                    (GlobalClass.Instance.getRaceStartType(), GlobalClass.Instance.getWeaponsSystem())
                );

                game.ClickTool("Settings");
                game.ClickTool("GAME");
                game.Until("Logo of the maker");
            },
            developer: true
        );
    }

    [Fact]
    public void Every_test_button_can_be_pressed_over_the_menu() =>
        Play(
            static game =>
            {
                Enter(game);
                game.OpenMenu(TestProfile.MidCampaign);
                int progress = UserSettings.Instance.eventProgress.LastPlayedEventID;
                game.ClickTool("Test buttons");
                foreach (var button in Find.First<Add1Fuel>()!.Node.Root.GetAllBelow<Button>())
                    if (button.Node.Name != "Wipe profile")
                        game.Click(button.Node);
                game.Click("Win event");
                game.Wait(2);
                Assert.Equal(progress + 1, UserSettings.Instance.eventProgress.LastPlayedEventID);
                Assert.True(game.Sees("DEBUG ON"));

                game.Click("Wipe profile");
                game.Wait(1);
                game.Click("Keep it");
                Assert.Equal(progress + 1, UserSettings.Instance.eventProgress.LastPlayedEventID);
                game.Click("Wipe profile");
                game.Wait(1);
                game.Click("Wipe it");
                Assert.True(UserSettings.Instance.eventProgress.LastPlayedEventID < progress);
            },
            developer: true
        );

    [Fact]
    public void Every_prototype_runs_in_the_yard() =>
        Play(
            static game =>
            {
                Enter(game);
                File.WriteAllText(DataFolder.File("wc.db"), "/!svn/ver/7/");
                File.WriteAllText(
                    DataFolder.File("AssemblyInfo.cs"),
                    "[assembly: AssemblyVersion(\"1.0.0.0\")]"
                );
                game.ClickTool("Prototypes");
                var start = Find.All<Component>()
                    .Where(each =>
                        each
                            is flowerPath
                                or test
                                or ojectFolower
                                or SetPosAsTarget
                                or MoveCube
                                or objectFalling
                                or player
                                or AiChaseScript
                    )
                    .ToDictionary(each => each, each => each.Node.Position.Flat());
                Assert.Equal(8, start.Count);
                game.Until(
                    () => Find.Named("Bumper")!.Get<RigidBody>() != null,
                    "the bumper to break off",
                    seconds: 4
                );
                game.Until(() => Find.First<Autodestroy>() != null, "a shot to hit", seconds: 2);
                game.Hold(Key.D, 0.5f);
                Assert.InRange(Find.First<RotateObjectQuaternion>()!.Node.LocalEuler.Z, 270, 290);

                foreach (
                    string tool in (string[])
                        [
                            "Ring probe",
                            "Ray fan",
                            "Bake props",
                            "Count objects",
                            "Decipher",
                            "Dump",
                            "Log property",
                            "Shift font",
                            "Read road points",
                            "Stamp revision",
                            "Vary scales",
                            "Convert light map",
                            "Texture sizes",
                            "Compress",
                            "Resize",
                        ]
                )
                    game.ClickTool(tool);
                game.Press(Key.K);
                game.ClickTool("Bake decal");
                Snapshot.OfWorld(320, 180);
                Assert.All(
                    Find.First<ScreenTextureGenerator>()!.EnvCubemap,
                    face => Assert.Contains(face.Pixels, level => level > 0)
                );
                game.Wait(6);

                Assert.All(
                    start,
                    mover =>
                        Assert.True(
                            Vector3.Distance(mover.Value, mover.Key.Node.Position.Flat()) > 1,
                            $"{mover.Key} stood still"
                        )
                );
                Assert.Null(Find.Named("Bumper"));
                Assert.NotNull(Find.Named("new Point"));
                Assert.True(Find.First<AnimationTest>()!.Node.Require<ClipPlayer>().IsPlaying);
                Assert.Equal(3, Find.First<SaveDestructPackInfo>()!.destructObjectData.allObjectsCount);
                Assert.True(Json.Parse(Find.First<DecryptFile>()!.result).IsObject);
                Assert.Equal(32, Find.First<OptimizationTexture>()!._logTexture2d!.Width);
                Assert.Equal(4, File.ReadAllLines(DataFolder.File("uv/Yarduv0.txt")).Length);
                Assert.Contains("xoffset=0 yoffset=7 ", File.ReadAllText(DataFolder.File("result.txt")));
                Assert.Contains("1.0.0.7", File.ReadAllText(DataFolder.File("AssemblyInfo.cs")));
                Assert.True(File.Exists(DataFolder.File("GeneratedTextures/_test32.png")));
                Assert.Equal(512, BinaryData.Loader(DataFolder.File("decal.png")).Width);
            },
            developer: true
        );

    [Fact]
    public void The_scenery_scripts_answer_to_a_drive_down_the_avenue() =>
        Play(
            static game =>
            {
                Enter(game);
                game.ClickTool("Scenery scripts");
                game.Wait(1);
                Node[] switched =
                [
                    .. (
                        (string[])
                            [
                                nameof(disablingObjects),
                                nameof(optimizeMethodA),
                                nameof(optimizeMethodB),
                                nameof(enableByCamera),
                                nameof(CullingGroup_Manual),
                                "CullingObjects",
                            ]
                    ).Select(name => Find.Named(name)!),
                ];
                Assert.All(
                    switched,
                    exhibit => Assert.False(exhibit.Require<Renderer>().Enabled, exhibit.Name)
                );

                InputFeed.Press(Key.W);
                foreach (var exhibit in switched)
                    game.Until(() => exhibit.Require<Renderer>().Enabled, $"{exhibit} to show", seconds: 8);
                game.Until(
                    () => Find.Named("After the gate") != null,
                    "the gate to swap its pieces",
                    seconds: 8
                );
                Assert.True(Find.First<TriggerSound>()!.Node.Require<SoundSource>().IsPlaying);
                game.Until(() => Find.First<dinamicWallRock>()!.isExplode, "the wall to break", seconds: 8);
            },
            developer: true
        );

    [Fact]
    public void The_tools_reach_into_the_garage_and_a_race() =>
        Play(
            static game =>
            {
                Enter(game);
                game.OpenMenu(TestProfile.MidCampaign);
                game.ClickTool("Garage tuning");
                game.ClickTool("Apply");
                game.ClickTool("Close");
                Assert.Single(Directory.GetFiles(DataFolder.Path, "*.xml"));

                game.StartRace(new());
                Assert.Empty(Guides.Strokes);
                game.ClickTool("Group the race's cars");
                Assert.Contains(Find.First<CarsGrouper>()!.groups, group => group.cars.Count > 1);
                Assert.NotEmpty(Guides.Strokes);

                game.ClickTool("Test buttons");
                game.Click("Quit race");
                game.Until(() => Scene.CurrentIndex == AppLoader.MenuScene, "the menu");
            },
            developer: true
        );

    [Fact]
    public void A_torque_table_in_the_file_rules_until_it_is_switched_off() =>
        Play(
            static game =>
            {
                Enter(game);
                float stated = Drivetrain.maxTorque;
                File.AppendAllText(
                    Car.Require<KCSetup>().FullPath,
                    "\ntorque-curve=0,100\ntorque-curve=4000,350\ntorque-curve=7000,0"
                );
                game.ClickTool("Proving ground");
                game.Wait(2.5f);
                game.Press(Key.B);
                Assert.Equal(350, Drivetrain.maxTorque, 1f);
                Assert.DoesNotContain(Gui.Controls, control => control.Caption.StartsWith("max Torque"));

                game.ClickTool(" Use Table Data");
                Assert.Equal((false, stated), (Drivetrain.engineTorqueFromFile, Drivetrain.maxTorque));
            },
            developer: true
        );

    static void Enter(Playtester game)
    {
        game.Launch();
        game.Until(() => Find.First<KCSettingsMenu>() is { IsBound: true }, "the tuning window");
    }

    static float SpeedAfterSprint(Playtester game)
    {
        game.Hold(Key.W, 3);
        return Drivetrain.velo * 3.6f;
    }

    static void Retype(Playtester game, string field, string text)
    {
        game.ClickTool(field);
        for (int i = 0; i < 6; i++)
            game.Press(Key.Backspace);
        game.Type(text);
    }
}
