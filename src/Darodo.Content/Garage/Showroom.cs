/*
 * Registers a template for each car and builds what stands behind the menu. Add takes the
 * components that the menu holds, fills in their fields and hangs them on nodes of its own: the
 * workshop, the pivot for the car, two cameras and the effects. The garage screen gets paths and
 * not cars, so Register and Add must both form them with PathOf. Examples gives prototypes of the
 * room and the chosen car without touching a scene.
 */
namespace Darodo.Content;

/// <summary>What lies behind the menu's screens: the workshop, the car on its turntable, the cameras and the effects.</summary>
static class Showroom
{
    /// <summary>The orbit camera rests once the screen of this id is left, until another sets it going.</summary>
    public const int GaragePanelId = 1;

    static readonly Template Scanner = new(() =>
    {
        // Ahead of the longest nose, looking down, with the picture's height along the car.
        var beam = new Node("Beam") { LocalPosition = new(3.1f, 4, 0), LocalEuler = new(90, 90, 0) };
        // The picture is a strip 0.8 long on the car. The camera starts disabled, so the beam
        // draws nothing until something turns it on.
        beam.With(
            new Camera
            {
                Orthographic = true,
                HalfHeight = 0.4f,
                Enabled = false,
            },
            new ProjectorController { nameToBind = "_Beam" }
        );
        return new Node("Scanner")
            .With(beam)
            .With(
                new ProjectorHandler
                {
                    colorA = Palette.Amber,
                    colorB = Palette.Green,
                    stripeColor = Palette.Cyan,
                    displacement = 6.4f,
                    speed = 4.4f,
                }
            );
    });

    public static void Register()
    {
        // Only the way to build a car is stored here.
        foreach (var model in CarModel.All)
            Assets.RegisterTemplate(PathOf(model.Id), () => Car(model.Id));
    }

    public static void Add(MenuScene menu)
    {
        var root = new Node("Showroom");
        root.AddChild("Workshop").With(new MenuGarage(), new Workshop());
        var pivot = root.AddChild("Car pivot");
        // A quarter turn lays the car's length along the room's x axis.
        pivot.LocalEuler = new(0, 90, 0);

        var showroom = menu.The<MenuGarage2>();
        showroom._carPivot = pivot;
        // Sorted by id, since the order of CarModel.All need not be that of the ids. A car's place
        // in the array is thus its rank among the ids.
        showroom._carPrefabs = [.. CarModel.All.Select(model => model.Id).Order().Select(PathOf)];
        showroom.carpartPrefabs = PartHolograms.All;
        showroom.weaponHolder = WeaponContent.Holder;
        showroom.wearoutProjector = Scanner;

        AddCameras(menu, root);
        root.AddChild("Effects").With(new SoundSource { Positional = false }, Effects());
        // Attached last, when its fields are filled and the cameras stand, so that nothing it does
        // on joining the scene finds them empty.
        root.With(showroom);
        new Node("Panel relay").Add(new MainMenu_Buttons { _panelGarageId = GaragePanelId });
    }

    public static string PathOf(CarIDs car) => $"Garage Cars/{EnumHandler.GetCarNamePartByID(car)}";

    /// <summary>What the menu will show first, dormant.</summary>
    public static IEnumerable<Node> Examples()
    {
        yield return Workshop.Example();
        yield return new Template(() => Car(UserSettings.Instance.CarID)).Prototype;
    }

    /// <summary>
    /// The overlay is a second renderer over the body. ScanOverlay looks for a renderer on its own
    /// node, so it has to go on the overlay's node and not on the car's root. Each car gets an
    /// overlay material of its own.
    /// </summary>
    static Node Car(CarIDs car)
    {
        var look = GarageCarLook.Build(car);
        look.Cloth.Add<CarClothController>();
        look.Overlay.SharedMaterial = new(ScanOverlay.Shader);
        look.Overlay.Node.With(new MultiTextureProjector(), new ScanOverlay());
        look.Weapons.Add<MenuWeaponInitializer>();
        return look.Root.With(
            new CarEffectVisualizer { headLightsGlow = look.HeadLightGlows, headLights = [look.HeadLights] }
        );
    }

    static void AddCameras(MenuScene menu, Node root)
    {
        // The view circles a point half a unit up, between 5 and 7 away, and can't tilt below the
        // level, where the floor would come into the way.
        var orbit = menu.The<CamMouseOrbit>();
        orbit.target = root.AddChild("Orbit centre", new(0, 0.5f, 0));
        orbit.distMinLimit = 5;
        orbit.distMaxLimit = 7;
        orbit.yMinLimit = 0;
        orbit.yMaxLimit = 50;
        var main = Lens(root.AddChild("Main Camera")).With(orbit);

        // Without a car the home screen looks across the empty turntable, from further back.
        var wide = Lens(root.AddChild("Panel Camera", new(4.2f, 1.9f, -5.6f)))
            .With(menu.The<CameraForPanels>());
        wide.LocalEuler = new(6, -37, 0);
        var setter = menu.The<CameraForPanelSetter>();
        setter.mainCamera = main;
        setter.panelCamera = wide;
        // Off at first, so the choice between the two cameras waits until something enables it.
        setter.Enabled = false;

        // Both cameras share these settings, so a switch changes the viewpoint and not the look.
        // The interface's layer is left out of both.
        static Node Lens(Node node)
        {
            node.Tag = Camera.MainTag;
            return node.With(
                new Camera
                {
                    Depth = -1,
                    FieldOfView = 50,
                    Near = 0.1f,
                    Far = 60,
                    Bloom = 0.6f,
                    SeenLayers = ~Layers.Mask(Layers.Interface),
                }
            );
        }
    }

    /// <summary>
    /// Each effect is built from its template when it is wanted. A purchase throws 46 sparks at up
    /// to 4.5, an upgrade 22 at up to 3.
    /// </summary>
    static GarageEffectsHandler Effects() =>
        new()
        {
            purchaseEffect = new(() => SparkBurst(Palette.Amber, 46, 4.5f)),
            upgradeEffect = new(() => SparkBurst(Palette.Cyan, 22, 3)),
            weaponPurchClip = UiSounds.Clip("weapon_bought"),
            upgradeClip = UiSounds.Clip("upgrade"),
            upgradeWeaponClip = UiSounds.Clip("upgrade_weapon"),
            rebuildClip = UiSounds.Clip("rebuild"),
        };

    /// <summary>
    /// Sparks leave at a quarter of the speed up to all of it, as 1.125 to 4.5 for a purchase. They
    /// sit on the root with the flash as a child, so when they are done the whole burst goes with
    /// them and no caller need clean up.
    /// </summary>
    static Node SparkBurst(Color flash, int count, float speed)
    {
        var sparks = Pyro.Sparks(EmitterShape.Sphere(0.03f), (speed / 4, speed), 0.03f).Once(count);
        sparks.PlaysWhenEnabled = true;
        sparks.DestroysNodeWhenDone = true;
        return new Node("Sparks").With(new Node("Flash").With(Pyro.Flash(0.9f, flash))).With(sparks);
    }
}
