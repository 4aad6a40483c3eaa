/*
 * Keeps one car standing on the pivot and remembers which one it is. OnCreated takes the saved car
 * id and OnStart builds that car through selectNewCar, which also hangs a hologram on each dummy
 * the car has. CarpartClicked then lights the dummies of one part, and UpgradeCarExited puts them
 * out. The car on show is separate from the player's chosen car until SetCarAsActive copies its id
 * into the settings. Both race methods end in HandOver, which stores the chosen car before the
 * scene is loaded.
 */
namespace Darodo.Menus;

/// <summary>The showroom: shows one car, marks its parts for the upgrade screens, and sends the player to a race.</summary>
public sealed partial class MenuGarage2 : Component
{
    const string UpgradePoints = "Upgrade_Positions";
    const float HandOverSeconds = 0.2f;

    /// <summary>In the order of <see cref="carpartPrefabs"/>. A part's last dummy is the one to point at.</summary>
    static readonly (string Name, CarParts Part)[] Dummies =
    [
        ("Chassis_Back_Left_Dummy", CarParts.Speed),
        ("Chassis_Back_Right_Dummy", CarParts.Speed),
        ("Chassis_Front_Left_Dummy", CarParts.Speed),
        ("Chassis_Front_Right_Dummy", CarParts.Speed),
        ("Chassis_Ram_Dummy", CarParts.Ram),
        ("Engine_Dummy", CarParts.Speed),
        ("NOS_Cylinders_Dummy", CarParts.Nitro),
        ("Health_Part_Position", CarParts.Health),
        ("Shield_Part_Position", CarParts.Shield),
    ];

    /// <summary>Resource paths, by car id.</summary>
    public string[] _carPrefabs = [];
    public Node? _carPivot;
    public Template[] carpartPrefabs = [];
    public Template? weaponHolder;
    public Template? wearoutProjector;
    public ICarRecordWindow? _carModification;

    /// <summary>The scene that <see cref="goToRace2"/> starts.</summary>
    public int idRaceSelected;

    Node? _currentCar;
    string _currentCarDescription = "";

    public static MenuGarage2? instance { get; private set; }

    public CarIDs CurrentCarId { get; private set; } = CarIDs.None;

    public void selectNewCar(CarIDs carId)
    {
        // The same id is skipped only while a car stands here. OnStart relies on this: it passes
        // the id that OnCreated has already stored, and still gets its car.
        if (_currentCar is not null && carId == CurrentCarId)
            return;
        // Hidden at once, so that this frame's searches and weapon requests find only the new car.
        _currentCar?.Active = false;
        _currentCar?.Destroy();
        _currentCar = null;
        // Recorded before the early return, so the id changes even when no car can be shown.
        CurrentCarId = carId;
        if (carId == CarIDs.None || _carPivot is null)
            return;

        _currentCar = Assets
            .Load<Template>(_carPrefabs[(int)carId])!
            .Instantiate(_carPivot.Position, _carPivot.Rotation);
        _currentCarDescription = Strings.Instance.get_carname(carId, forDriver: true);
        var points = _currentCar.Child(UpgradePoints)!;
        // Paired by position: the prefab at index 4 goes on Chassis_Ram_Dummy. Zip stops at the
        // shorter list, and a dummy that this car lacks is passed over.
        foreach (var (hologram, dummy) in carpartPrefabs.Zip(Dummies))
            if (points.Child(dummy.Name) is { } place)
                hologram.Instantiate(place.Position, place.Rotation, place).LocalScale = Vector3.One;
    }

    /// <summary>Shows the holograms of one of the <see cref="CarParts"/>, and gives the place to point at.</summary>
    public Node? CarpartClicked(int cpId)
    {
        if (_currentCar?.Child(UpgradePoints) is not { } points)
            return null;
        // A negative id switches the whole group off. CarParts.None keeps the group on, but
        // matches no dummy, so nothing shows and the result is null.
        points.Active = cpId >= 0;
        Node? marked = null;
        foreach (var (name, part) in Dummies)
        {
            var dummy = points.Child(name);
            // Speed lights up to five dummies, and the last one found, normally Engine_Dummy, is
            // returned.
            dummy?.Active = (int)part == cpId;
            if (dummy is { Active: true })
                marked = dummy;
        }
        return marked;
    }

    public void UpgradeCarExited() => _currentCar?.Child(UpgradePoints)?.Active = false;

    public void SetCarAsActive()
    {
        UserSettings.Instance.InvalidateStoreItems();
        UserSettings.Instance.CarID = CurrentCarId;
        CarsPanel.instance?.SetSelectedCar(CurrentCarId);
    }

    public VisualController? GetCurrentCarsVisualController() => _currentCar?.Get<VisualController>();

    public void goToRace2()
    {
        TqDebug.Log("goToRace");
        goToRace(idRaceSelected);
    }

    public void goToRace(int sceneIndex)
    {
        TqDebug.Log($"goToRace {sceneIndex}");
        // The chosen car is read when the delay ends, not when the race is requested.
        CallAfter(HandOverSeconds, () => HandOver(sceneIndex));
    }

    public void physicsCarSettings(bool open)
    {
        if (!open)
        {
            _carModification?.f_btnCancel();
            return;
        }
        _carModification?.ResetNewCar(_currentCarDescription);
        _carModification?.loadCarDataSavedProprietes();
    }

    public void EngineSoundSettingsPanel(bool open) { }

    protected override void OnCreated()
    {
        TqDebug.Log("MenuGarage2 awake");
        instance = this;
        // Only stored here; the car itself is built in OnStart.
        CurrentCarId = UserSettings.Instance.CarID;
        TqDebug.Log($"LOADED CAR{CurrentCarId}");
        wearoutProjector?.Instantiate();
        weaponHolder?.Instantiate().Require<WeaponHolder>().LoadAll();
    }

    protected override void OnStart() => selectNewCar(CurrentCarId);

    protected override void OnAppQuit() => UserSettings.Instance.SaveSettings();

    protected override void OnDestroyed()
    {
        // Cleared first, so that code which runs while the nodes below are destroyed finds no
        // showroom to call.
        instance = null;
        _currentCar.IfAlive()?.DestroyNow();
        MainMenu_Buttons.instance.IfAlive()?.Node.DestroyNow();
        TqDebug.Log("MenuGarage2 detroyed");
    }

    // The car on show may be one that the player only looks at.
    static void HandOver(int sceneIndex)
    {
        // The car key and the settings are both written before the load begins.
        SignedSettings.Set(GlobalClass.CurrentCarKey, (int)UserSettings.Instance.CarID);
        UserSettings.Instance.SaveSettings();
        LoadingManager.LoadThroughLoader(sceneIndex);
    }
}
