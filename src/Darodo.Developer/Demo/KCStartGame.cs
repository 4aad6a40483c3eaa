/*
 * Keeps one car of a scene in the player's hands. Creation finds the cameras and cars and prepares
 * each car, start switches them all off and chooses the first, and each frame reads the keys that
 * change cars or toggle the map, the light's shadows and stress-test spawning. A change of car
 * goes through ChangeCar, which releases the old car before it enables the new one and aims both
 * camera controllers. The index, lastIndex, selectedCar and dashBoard fields carry the choice
 * between calls.
 */
namespace Darodo.Developer;

/// <summary>Runs a test scene: switches between its cars, and points the cameras and the tuning window at the chosen one.</summary>
public sealed class KCStartGame : Component
{
    const float TrailerLength = 6;

    public KCCarCamerasController? carCamerasController;
    public KCCarCamerasController? mapCameraController;

    /// <summary>Left empty, it is filled with everything tagged "Car".</summary>
    public Node?[] cars = [];
    public Node? selectedCar;
    public int index;
    public int lastIndex;
    public Template? skidmarks;
    public float fixedTimeStep = 0.02f;
    public Node? kestleCar;

    KCSettingsMenu? settingsMenu;
    KCCarCameras carCameras = null!;
    Light? mlight;
    KCDashBoard? dashBoard;
    float oldFixedDeltaTime;

    bool IsStressTest => settingsMenu is { stressTest: true };

    public static void Resize(ref Node?[] array, int size) => Array.Resize(ref array, size);

    public Node ChangeCar(int index, int lastIndex)
    {
        // An index of -1 means that no car has to be released, as at the start, where
        // DisableObjects has already released them.
        if (lastIndex != -1)
            DisableObject(cars[lastIndex]!);
        var car = selectedCar = cars[index]!;
        EnableObject(car);

        // The sizes are written for each car, zeros included, so that the room left for a trailer
        // does not stay when the next car has none.
        var rig = carCamerasController!;
        (rig.externalSizex, rig.externalSizey, rig.externalSizez) = (
            0,
            0,
            car.Tag == "Truck" && car.Get<TrailerHitch>() != null ? TrailerLength : 0
        );
        rig.SetCamera(0, car, newTarget: true);
        mapCameraController?.SetCamera(KCCarCamerasController.MapView, car, newTarget: true);
        return car;
    }

    public void SelectNextCar(bool forward)
    {
        lastIndex = index;
        // Going back adds Length - 1 instead of subtracting 1, which keeps the remainder from
        // turning negative: with 4 cars, back from 0 gives (0 + 3) % 4 = 3. The array must not be
        // empty, or the remainder divides by zero.
        index = (index + (forward ? 1 : cars.Length - 1)) % cars.Length;
        ChangeCar(index, lastIndex);
    }

    public void EnableObject(Node car)
    {
        car.Active = true;
        car.Get<KCSetup>()?.Enabled = true;
        HandOver(car, KCCarDynamics.Controller.axis, showDashboard: true);
        settingsMenu?.StartRoutine(settingsMenu.ChangeCar(car));
    }

    public void DisableObject(Node car)
    {
        HandOver(car, KCCarDynamics.Controller.external, showDashboard: false);
        car.Get<KCCarDebug>()?.Enabled = false;
    }

    public void DisableObjects(Node? selected)
    {
        foreach (var car in cars)
            if (car != null && car != selected)
                DisableObject(car);
    }

    /// <summary>
    /// Runs as a routine, so nothing happens until StartRoutine steps through it.
    /// </summary>
    public IEnumerable<Wait> CreateCar()
    {
        var car = kestleCar = KestleCar.CreateNewCar();
        var camera = carCameras.Node;
        car.SetParent(Node);
        float side = Rng.Fraction() < 0.5f ? -1 : 1;
        float ahead = Rng.Fraction() * 10 + 10;
        // The place is in the camera's own space: a fraction of 0.5 puts the car 15 ahead. Only
        // the camera's heading is copied, so the car stands level even when the camera looks down.
        car.SetPose(
            camera.PointToWorld(new(side * Rng.Fraction() * 10, 3, ahead)),
            Rotations.FromEuler(0, camera.Euler.Y, 0)
        );

        Resize(ref cars, cars.Length + 1);
        cars[^1] = car;
        settingsMenu?.carsNumber = cars.Length;
        // When the camera already follows a car, the new one only joins the list. Otherwise it
        // becomes the target, and as the only car it is both index and lastIndex, released and
        // then enabled.
        if (carCameras.target != null)
            yield break;
        carCameras.target = car;
        SelectNextCar(forward: true);
    }

    /// <summary>The tyre-pressure model is unstable at longer steps.</summary>
    public void checkFixedDeltaTime()
    {
        // Empty slots and nodes without dynamics drop out here.
        foreach (var dynamics in cars.Select(car => car?.Get<KCCarDynamics>()).OfType<KCCarDynamics>())
        {
            dynamics.tirePressureEnabled = KCSettingsMenu.StepSuitsTirePressure;
            if (dynamics.tirePressureEnabled)
                dynamics.SetWheelsParams();
        }
    }

    protected override void OnCreated()
    {
        var camera = Find.Tagged(Camera.MainTag)!; // not yet enabled, so not yet Camera.Main
        carCamerasController ??= camera.Require<KCCarCamerasController>();
        carCameras = camera.Require<KCCarCameras>();
        settingsMenu = Node.Get<KCSettingsMenu>();
        mapCameraController ??= (
            Find.Tagged("MapCamera") ?? Find.Named("MapCamera")
        )?.Get<KCCarCamerasController>();
        mlight = Find.All<Light>().LastOrDefault();
        Clock.StepLength = fixedTimeStep;
        if (cars.Length == 0)
            cars = [.. Find.AllTagged("Car")];
        foreach (var car in cars.OfType<Node>())
            Prepare(car);
    }

    protected override void OnStart()
    {
        // This has to come before ChangeCar, which would otherwise have its chosen car switched
        // off again.
        DisableObjects(null);
        if (cars is [not null, ..])
            ChangeCar(0, lastIndex = -1);
    }

    protected override void OnFrame()
    {
        if (cars.Length > 0 && (Keyboard.Released(Key.PageUp) || Keyboard.Released(Key.PageDown)))
            SelectNextCar(Keyboard.Released(Key.PageUp));
        if (Keyboard.Released(Key.M) && !Gui.IsTyping && mapCameraController != null)
            mapCameraController.Node.Active ^= true;
        if (Keyboard.Pressed(Key.F10) && IsStressTest)
            StartRoutine(CreateCar());
        if (Keyboard.Pressed(Key.F12) && mlight != null)
            mlight.CastsShadows ^= true;
        dashBoard?.showGUIDashboard = !carCameras.driverView;
        // The old value is zero before the first frame, so the check runs then as well as after a
        // later change of step.
        if (Clock.StepLength != oldFixedDeltaTime)
            checkFixedDeltaTime();
        oldFixedDeltaTime = Clock.StepLength;
    }

    void Prepare(Node car)
    {
        car.Active = true;
        car.Get<KCCarDebug>()?.Enabled = false;
        // The setup stays off until EnableObject turns it on for the chosen car.
        if (car.Get<KCSetup>() is { } setup)
            setup.Enabled = setup.loadingSetup = false;
        // A car that already has skidmarks keeps them. The others each get an instance of their
        // own, or none if no template is set.
        car.Require<KCCarDynamics>().skidmarks ??= skidmarks
            ?.Instantiate(Vector3.Zero, Quaternion.Identity)
            .Get<KCSkidmarks>();
    }

    void HandOver(Node car, KCCarDynamics.Controller controller, bool showDashboard)
    {
        // In a stress test each car keeps the controller it has, so changing cars moves only the
        // view and the dashboard.
        if (!IsStressTest)
            car.Require<KCCarDynamics>().SetController(controller);
        // The search includes inactive nodes because releasing a car hides its dashboard. The
        // field holds the car handed over last, which in ChangeCar is the new one.
        dashBoard = car.GetBelow<KCDashBoard>(includeInactive: true);
        dashBoard?.Node.Active = showDashboard;
    }
}
