using static Darodo.Career.ItemGenerator;

namespace Darodo.Career;

public sealed partial class UserSettings
{
    const int RimCount = 33;

    /// <summary>In the order in which they were acquired.</summary>
    public List<Car> listOfCars = [];
    public List<Weapon> listOfWeapons = [];

    /// <summary>1 for an owned rim. A rim's id is the id of the car that it comes on.</summary>
    public List<int> listOfRims = [];

    /// <summary>The selected car.</summary>
    public CarIDs CarID
    {
        get;
        set => field = Marked(value);
    } = CarIDs.None;
    public WeaponType FrontWeapon
    {
        get;
        set => field = Marked(value);
    }
    public WeaponType BackWeapon
    {
        get;
        set => field = Marked(value);
    }

    public Car? GetCarInfoByID(CarIDs id)
    {
        foreach (var car in listOfCars)
            if (car.carID == id)
                return car;
        return null;
    }

    public Weapon? GetWeaponInfoByID(WeaponType type)
    {
        foreach (var weapon in listOfWeapons)
            if (weapon.weaponID == type)
                return weapon;
        return null;
    }

    public Car? getCurrentCar() => GetCarInfoByID(CarID);

    /// <summary>The rocket launcher, whose stage all weapons share.</summary>
    public Weapon? GetReferenceWeapon() => GetWeaponInfoByID(WeaponType.RocketLauncher);

    public bool CarOwned(CarIDs id) => GetCarInfoByID(id) != null;

    public bool WeaponOwned(WeaponType type) => GetWeaponInfoByID(type) != null;

    public bool RimOwned(int rimId) => listOfRims.ElementAtOrDefault(rimId) == 1;

    public bool HasProCar() => listOfCars.Exists(car => EnumHandler.IsProCar(car.carID));

    /// <summary>Whether a blueprint piece is of no use: it is held already, or what it builds is owned.</summary>
    public bool IsCollectableConsumed(string name) =>
        Inventory.HasCollectableItem(name)
        || (EnumHandler.GetCarIdGivenCollectionPart(name) is not CarIDs.None and var car && CarOwned(car))
        || (
            EnumHandler.GetWeaponIdGivenCollectionPart(name) is not WeaponType.None and var weapon
            && WeaponOwned(weapon)
        );

    public int GetPlayerCarStageForCarPart(CarParts part) => getCurrentCar()?.GetStageForCarPart(part) ?? 0;

    public int GetPlayerCarStageLevelForCarPart(CarParts part) =>
        getCurrentCar()?.GetStageLevelForCarPart(part) ?? 0;

    /// <summary>0, or a level that nobody reaches once the weapon is at its top stage.</summary>
    public int GetPlayerSkillLevelRequirementForWeapon(WeaponType type) =>
        GetWeaponInfoByID(type)?.stage >= HardcodedBalance._PRODUCTION_MAX_WEAPON_STAGE
            ? HardcodedBalance._PRODUCTION_MAX_PLAYER_LEVEL + 1
            : 0;

    public void CarAdded(CarIDs id)
    {
        if (CarOwned(id))
            return;
        var car = new Car { carID = id, customization = PresetSettings.GetBasePresetForCar(id) };
        listOfCars.Add(car);
        InvalidateStoreItems();
        foreach (var part in PartsInFittingOrder)
            InstallUpgrade(car, part, GenerateChip(part, car.GetStageLevelForCarPart(part)));
        CheckIfTutWaitingUpgrade(car);
        SaveSettings();
    }

    public void WeaponAdded(WeaponType type)
    {
        listOfWeapons.Add(new Weapon { weaponID = type });
        UpgradeWeapon(type, firstTime: true);
    }

    public void RimAdded(int rimId)
    {
        OwnRim(rimId);
        SaveSettings();
    }

    void OwnRim(int rimId)
    {
        if (rimId >= 0 && rimId < listOfRims.Count)
            listOfRims[rimId] = 1;
    }
}
