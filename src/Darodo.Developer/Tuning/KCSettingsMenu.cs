/*
 * Binds to one car at a time and draws a window whose pages work on that car's components.
 * ChangeCar, run as a routine, waits, fetches the components, copies the car's starting values and
 * only then applies the torque or gears if their page is showing. OnDebugGui draws the help strip
 * on each call, the settings window only while IsBound, and the popup while showPopupDialog is
 * set, which SaveSetup does after filling message. The required component fields stay null until
 * the first ChangeCar gets that far, so code that reads them depends on IsBound.
 */
namespace Darodo.Developer;

/// <summary>The vehicle tuning window: changes a car's physics while it is driven. Its keys clash with a race's.</summary>
public sealed partial class KCSettingsMenu : Component, ITuningWindow
{
    const string Title = "Car Settings";
    const float SettlingSeconds = 2.02f;

    static readonly string[] PageNames =
    [
        "Engine",
        "Transmission",
        "Suspensions",
        "Brakes",
        "Tires",
        "Body",
        "Assistance",
    ];

    /// <summary>
    /// Setting this alone binds nothing: OnStart hands it to ChangeCar, which fills the component
    /// fields.
    /// </summary>
    public Node? selectedCar { get; set; }

    /// <summary>Expanded, not just its title bar.</summary>
    public bool isEnabled;
    public bool stressTest;
    public int carsNumber;

    /// <summary>The page shown.</summary>
    public int GridInt;

    // Those of the bound car; none before the first is bound.
    KCCarDynamics carDynamics = null!;
    KCDrivetrain drivetrain = null!;
    KCCarController carController = null!;
    KCAerodynamicResistance? aerodynamicResistance;
    KCCarDebug? carDebug;
    KCCarDamage? carDamage;
    KCDashBoard? dashBoard;
    KCArcader? arcader;
    KCSetup? setup;

    // As the car was when bound.
    float mass;
    float engageRPM;
    bool ESP;
    float zlocalPositionLimit;

    string[] GridEntrys = PageNames;
    bool showPopupDialog;
    string message = "";

    public bool IsBound => carDynamics.IsAlive();

    internal static bool StepSuitsTirePressure => Clock.StepLength <= 0.02f;

    RigidBody mrigidbody => carDynamics.body;
    KCAxles axles => carDynamics.axles;

    /// <summary>
    /// A negative precision counts as 0, because MathF.Round throws on one. Midpoints go to the
    /// even digit, so 2.5 at precision 0 gives 2.
    /// </summary>
    public static float RoundTo(float value, int precision) => MathF.Round(value, Math.Max(precision, 0));

    public IEnumerable<Wait> ChangeCar(Node? car)
    {
        // The car can be destroyed during this wait, so whether it is alive is tested only
        // afterwards.
        yield return Wait.Seconds(SettlingSeconds);
        if (!car.IsAlive())
            yield break;
        // A setup that is still loading could alter the values after Remember had copied them.
        while (car.Get<KCSetup>() is { Enabled: true, loadingSetup: true })
            yield return Wait.Seconds(0.02f);

        // This must precede Remember, which reaches the body and the axles through carDynamics.
        TakeComponents(selectedCar = car);
        Remember(car);
        // The extra entry gets index 7, one past the last page, which SettingsWindow takes as a
        // command and not as a page.
        GridEntrys = App.IsDeveloper && setup is { Enabled: true } ? [.. PageNames, "Save Setup"] : PageNames;
        if (engineTorqueFromFile)
            drivetrain.CalcValues(1, true);
        factor = 1;
        if (GridInt == 0)
            ApplyEngineTorque();
        else if (GridInt == 1)
            ApplyGears();
    }

    public void SaveSetup()
    {
        // The arms are tried in order, so the file is written only when there is a setup to write.
        message =
            setup is null or { filePath: "" } ? "No setup file set."
            : setup.SaveSetup() ? "Setup succesfully saved."
            : "An error occurred during saving setup.";
        showPopupDialog = true;
    }

    protected override void OnCreated() => buffer = grid?.Pixels.ToArray();

    protected override void OnStart()
    {
        if (selectedCar != null)
            StartRoutine(ChangeCar(selectedCar));
    }

    protected override void OnAppQuit() => Restore();

    protected override void OnDebugGui()
    {
        DrawHelp();
        if (IsBound)
            Gui.Window(
                new(10, 5, WindowWidth, isEnabled ? WindowHeight : 30),
                Title,
                SettingsWindow,
                opacity: 0.72f
            );
        if (showPopupDialog)
            Gui.Window(new(Screen.Width / 2 - 110, Screen.Height / 2 - 40, 220, 100), Title, SaveDialog);
    }

    void TakeComponents(Node car)
    {
        carDynamics = car.Require<KCCarDynamics>();
        drivetrain = car.Require<KCDrivetrain>();
        // The controller that the dynamics already refer to wins; the node is searched only if
        // there is none.
        carController = carDynamics.carController ?? car.Require<KCCarController>();
        aerodynamicResistance = car.Get<KCAerodynamicResistance>();
        carDebug = car.Get<KCCarDebug>();
        carDamage = car.Get<KCCarDamage>();
        setup = car.Get<KCSetup>();
        dashBoard = car.GetBelow<KCDashBoard>();
        arcader = car.GetBelow<KCArcader>();
    }

    void Remember(Node car)
    {
        mass = mrigidbody.Mass;
        engageRPM = drivetrain.engageRPM;
        ESP = carController.ESP;
        engineTorqueFromFile = drivetrain.engineTorqueFromFile;
        m_maxTorque = drivetrain.maxTorque;
        (tiresTypeFront, tiresTypeRear) = ((int)axles.frontAxle.tires, (int)axles.rearAxle.tires);
        transmissionType = (int)drivetrain.transmission;
        // Scales with the X size of the car's colliders: 4.5 gives 0.8, and 9 gives 1.6.
        zlocalPositionLimit = KCCarDynamics.BoundingSize(car.GetAllBelow<Collider>()).X * 0.8f / 4.5f;
        // Rounds up to a whole thousand and adds one more, so there is always headroom: 7200 gives
        // 9000, and 7000 gives 8000.
        maxRPM = Maths.Ceiling(drivetrain.maxRPM / 1000) * 1000 + 1000;
    }

    void DrawHelp()
    {
        const int Width = 600;
        // The taller strip makes room for the stress test's line, which sits 20 above the other.
        int height = stressTest ? 44 : 24;
        var line = new Rect((Screen.Width - Width) / 2, Screen.Height - 22, Width, 20);
        Gui.Box(line with { Y = Screen.Height - height, Height = height });
        if (stressTest)
            Gui.Label(
                line with
                {
                    Y = line.Y - 20,
                },
                $"Press F10 to instantiate a car (number of cars: {carsNumber})",
                GuiStyle.Centred
            );
        if (IsBound)
            Gui.Label(
                line,
                "Press B to toggle Car Setup Window, PAGE UP and PAGE DOWN to change car",
                GuiStyle.Centred
            );
    }

    void SettingsWindow()
    {
        if (isEnabled)
        {
            // Cleared before anything is drawn, so a true value later on comes from a control of
            // this window. A click on a page button sets it too.
            Gui.Changed = false;
            int chosen = Gui.Choice(GridRect, GridInt, GridEntrys, GridEntrys.Length);
            // Saving leaves GridInt alone, so the page stays and the next draw does not save
            // again.
            if (chosen < PageNames.Length)
                GridInt = chosen;
            else
                SaveSetup();
            // The order must match PageNames, since GridInt indexes both. It has to stay within 0
            // to 6.
            Action[] pages = [Engine, Transmission, Suspensions, Brakes, Tires, Body, Assistance];
            pages[GridInt]();
        }
        // Drawn outside the condition, or a minimised window could not be expanded again. The new
        // state shows from the next draw, as the size and page are already settled.
        isEnabled = Gui.Toggle(
            ToggleRect,
            isEnabled,
            isEnabled ? "Minimize Setup Window" : "Expand Setup Window"
        );
    }

    void SaveDialog()
    {
        Gui.Label(new(10, 20, 200, 40), message, GuiStyle.Centred);
        if (Gui.Button(new(80, 62, 60, 30), "OK"))
            showPopupDialog = false;
    }
}
