/*
 * Build joins three things on one node: the physics chassis, the visible figure whose tyres are
 * hung on the chassis's wheels, and the tools for tuning, namely dashboard, fixed camera markers
 * and set-up file. DemoGround calls it for each of its cars and hands over the sun, which Fittings
 * then watches to switch the shadow. Fittings also needs the KCSetup that Build puts on the same
 * car.
 */
namespace Darodo.Developer;

/// <summary>One of the game's cars without its race parts, with a set-up file, a dashboard and camera markers.</summary>
static class DemoCar
{
    public static Node Build(CarIDs id, Light sun)
    {
        var model = CarModel.Of(id);
        var car = new Node(EnumHandler.GetCarNamePartByID(id)) { Tag = "Car", Layer = Layers.Player };
        var chassis = RaceCarLook.FitChassis(car, id);
        // The id's value goes in one higher, so 0 becomes 1.
        car.Require<CarSetupInitializer>().InitCarPhysics((int)id + 1);
        chassis.Dynamics.enableForceFeedback = true;

        var figure = CarFigure.Build(model, CarDetail.Player, PresetSettings.GetBasePresetForCar(id));
        // Wheels and hubs are paired by their place in the lists, so both must keep the same
        // order. A tyre keeps only its pose relative to its parent, and so sits on the wheel's
        // model.
        foreach (var (wheel, hub) in chassis.Wheels.Zip(figure.Child("Wheels")!.Children))
            hub.Child("Tyre")!.SetParent(wheel.model, keepWorldPose: false);
        var shadow = figure.Child("Shadow")!;
        shadow.LocalPosition += Direction.Up * 0.05f;

        var body = model.CollisionBounds;
        var eye = car.AddChild("Fixed_Camera_Driver_View", new(0, body.Max.Y + 0.25f, 0));
        car.AddChild("Fixed_Camera_1", new(0, 0.6f, body.Max.Z + 0.3f));
        car.AddChild("Fixed_Camera_2", new(body.Min.X - 0.5f, 0.7f, body.Min.Z));
        car.AddChild("Dashboard").With(Instruments.Dashboard(eye));
        Instruments.AddSteeringWheel(eye);
        eye.Add(new disablingObjects { distance = 1.5f }); // from outside, the cockpit would stick out of the roof
        return car.With(figure)
            .With(
                RaceCar.Sounds(id, car.AddChild("Engine", model.Shell.Bonnet)),
                new KCCarDamage { body = figure.Child("Case") },
                new KCBrakeLights
                {
                    brakeLights = figure.Child("TailLights")!.Require<Renderer>().SharedMaterial,
                },
                new KCForceFeedback(),
                new ThrottleKey(),
                new Fittings { sun = sun, shadow = shadow },
                new KCSetup { filePath = $"setups/{car.Name}.txt", usePersistentDataPath = true }
            );
    }

    /// <summary>Writes the first set-up file, and shows the car's shadow while the sun casts any.</summary>
    sealed class Fittings : Component
    {
        public Light sun = null!;
        public Node shadow = null!;

        protected override void OnCreated()
        {
            var setup = Node.Require<KCSetup>();
            // A file that is already there keeps its tuning.
            if (!File.Exists(setup.FullPath))
                setup.SaveSetup();
        }

        protected override void OnFrame() => shadow.Active = sun.CastsShadows;
    }
}
