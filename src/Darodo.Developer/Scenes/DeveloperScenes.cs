/*
 * Register files the six scenes under their numbers. Loading Entry creates an Opener, whose start
 * calls Open; that makes the menu, whose root survives scene changes, and goes to the proving
 * ground. From then on the menu's entries lead to scenes through Visit or work on the tools that
 * sit on the menu's own root. PhysicsKeeper sits there too and undoes changes to time and gravity
 * when a tuning scene is left.
 */
namespace Darodo.Developer;

/// <summary>What the game opens for a developer: the proving ground, and a menu that leads from any scene to every tool.</summary>
public static class DeveloperScenes
{
    public const int Entry = 40;

    const int Ground = 41;
    const int StressTest = 42;
    const int Yard = 43;
    const int Settings = 44;
    const int Avenue = 45;

    public static void Register()
    {
        Scene.Register(
            Entry,
            "Developer",
            () => StartScene.DataKeeper(DeviceSetup.Node(), new Node("Opener").Hidden().With(new Opener()))
        );
        Scene.Register(Ground, "Proving ground", () => DemoGround.Build(stressTest: false));
        Scene.Register(StressTest, "Stress test", () => DemoGround.Build(stressTest: true));
        Scene.Register(Yard, "Prototypes", PrototypeYard.Build);
        Scene.Register(Avenue, "Scenery scripts", ScriptAvenue.Build);
        Scene.Register(Settings, "Developer settings", SettingsScreen);
    }

    /// <summary>The data files must be installed.</summary>
    public static void Open()
    {
        new Template(Menu).Instantiate();
        Visit(Ground);
    }

    static Node Menu()
    {
        var root = new Node("Developer menu") { SurvivesSceneChange = true };
        var menu = root.Add(
            new DeveloperMenu
            {
                title = "Developer (F9)",
                key = Key.F9,
                yields = () => Find.First<KCSettingsMenu>() is { isEnabled: true },
                corner = new(Screen.Width - 230, 400),
            }
        );
        var tuning = root.Add(new CarModification { windowRect = new(10, 45, 350, 610) });
        var sound = root.Add(new EngineSoundModification { windowRect = new(10, 45, 350, 500) });
        var grouper = root.Add<CarsGrouper>();
        // ToggleTestPanel captures this, so it lives on after Menu returns and remembers the open
        // panel between clicks. A panel that is null or destroyed leads to a new one.
        Node? testPanel = null;
        menu.entries =
        [
            ("Proving ground", () => Visit(Ground)),
            ("Stress test", () => Visit(StressTest)),
            ("Prototypes", () => Visit(Yard)),
            ("Scenery scripts", () => Visit(Avenue)),
            ("Settings", () => Visit(Settings)),
            ("Start the game", StartGame),
            ("Garage tuning", () => ToggleTuning(tuning)),
            ("Engine sound", sound.f_btnCancel),
            ("Test buttons", ToggleTestPanel),
            ("Guides", () => Guides.Shown ^= true),
            ("Group the race's cars", () => Group(grouper)),
        ];
        return root.With(new PhysicsKeeper());

        void StartGame()
        {
            menu.isOpen = false;
            Visit(0);
        }

        void ToggleTestPanel()
        {
            if (testPanel.IsAlive())
                testPanel.Destroy();
            else
                testPanel = new Template(TestPanel.Build).Instantiate();
        }
    }

    static void Visit(int scene)
    {
        // Each visit resets the guides, so a choice made in the menu lasts only until the next
        // one.
        Guides.Shown = scene == Yard;
        Scene.Load(scene);
    }

    static void ToggleTuning(CarModification window)
    {
        // With a garage present, the window is lent to it and the garage opens or closes it;
        // isClose is the state before the click, so its value is the wish to open.
        if (MenuGarage2.instance.IfAlive() is { } garage)
        {
            garage._carModification = window;
            garage.physicsCarSettings(open: window.isClose);
            return;
        }
        if (!window.isClose)
        {
            window.f_btnCancel();
            return;
        }
        // The window is set to the garage's car first, and the saved values are loaded after that.
        window.ResetNewCar(Strings.Instance.get_carname(EngineSoundModification.GarageCar).ToUpperInvariant());
        window.loadCarDataSavedProprietes();
    }

    static void Group(CarsGrouper grouper)
    {
        Guides.Shown = true;
        grouper.MakeGroups();
    }

    static void SettingsScreen()
    {
        new Node("Camera").Add(new Camera { Background = Color.Hex(0x070c14) });
        // The sine is 0 at v = 0 and v = 1, and 1 at 0.5, which puts the lighter colour in a band
        // across the middle.
        new Node("Settings").With(
            new buttons
            {
                _textureScreen = Texture.Paint(
                    128,
                    64,
                    (u, v) => Color.Lerp(Color.Hex(0x070c14), Color.Hex(0x182a44), MathF.Sin(v * MathF.PI))
                ),
                _bg = new Node("Sound").With(new SoundSource { Clip = CarSounds.Wind, Loops = true }),
            },
            new ChooseLanguage(),
            new RefreshTestCS { buildName = $"{typeof(buttons).Assembly.GetName().Version}" }
        );
    }

    sealed class Opener : Component
    {
        protected override void OnStart() => Open();
    }

    /// <summary>Keeps what the tuning window does to time and gravity out of the next scene.</summary>
    sealed class PhysicsKeeper : Component
    {
        (float Step, Vector3 Gravity) normal;
        bool wasTuning;

        /// <summary>
        /// Taken once, at creation, before the menu has opened any tuning scene.
        /// </summary>
        protected override void OnCreated() => normal = (Clock.StepLength, Physics.Gravity);

        protected override void OnSceneLoaded()
        {
            // Still tells about the scene just left, since it is renewed only below. From Ground
            // to Yard it is true and the values go back; from Yard to Settings nothing is touched.
            if (wasTuning)
            {
                Clock.Scale = 1;
                Clock.StepLength = normal.Step;
                Physics.Gravity = normal.Gravity;
            }
            wasTuning = Scene.CurrentIndex is Ground or StressTest or Avenue;
        }
    }
}
