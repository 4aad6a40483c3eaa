using static Darodo.Career.ItemGenerator;

namespace Darodo.Career;

// Upgrade items are never saved: every read makes them again from the stages.
public sealed partial class UserSettings
{
    const int UpgradeSlots = 7; // five parts, then the front and the back weapon
    const int WearThatSkipsTheTutorial = 5;

    public static readonly CarParts[] Parts =
    [
        CarParts.Nitro,
        CarParts.Speed,
        CarParts.Ram,
        CarParts.Health,
        CarParts.Shield,
    ];
    static readonly CarParts[] PartsInFittingOrder =
    [
        CarParts.Speed,
        CarParts.Ram,
        CarParts.Health,
        CarParts.Shield,
        CarParts.Nitro,
    ];

    /// <summary>A chip for each <see cref="WeaponType"/>, at the reference weapon's stage. They are not in the inventory.</summary>
    public readonly Item?[] allWeaponsUpgrades = new Item?[20];

    /// <summary>The item on a part of a car; <see cref="CarIDs.None"/> stands for the selected car.</summary>
    public Item? GetInstalledCarUpgrade(CarParts part, CarIDs carId = CarIDs.None)
    {
        string partName = part.ToString().ToLowerInvariant();
        return GetCarInfoByID(carId == CarIDs.None ? CarID : carId)
            ?.upgradesID.Select(FindUpgrade)
            .FirstOrDefault(item => item is { type: ItemTypes.Upgrade } && item.name.Contains(partName));
    }

    public Item? GetInstalledWeaponChip(WeaponType type) =>
        GetWeaponInfoByID(type) is { } weapon ? FindUpgrade(weapon.upgradeID) : null;

    public Item? GetSelectedWeaponChip(bool front) => GetInstalledWeaponChip(front ? FrontWeapon : BackWeapon);

    public CarIDs GetCarItemInstalledOn(Item item) =>
        listOfCars.Find(car => car.upgradesID.Contains(item.id))?.carID ?? CarIDs.None;

    public bool IsItemInstalledOnWeapon(Item item) =>
        listOfWeapons.Exists(weapon => weapon.upgradeID == item.id);

    /// <summary>Seven slots, filled from the first: the car's upgrades, then a rocket and a mine chip at the reference stage.</summary>
    public Item?[] GetCarInstalledUpgradesList2(CarIDs carId, bool skipFront = false, bool skipBack = false) =>
        PackSlots([.. InstalledUpgrades(carId), .. ReferenceChips(skipFront, skipBack)]);

    /// <summary>
    /// Installs an item, by default the one of the next stage. Without a car this is a stage-up of the selected
    /// car and uses up the stage's materials; with one, only the item is exchanged.
    /// </summary>
    public void UpgradeCarpart(CarParts part, Item? item = null, Car? car = null)
    {
        var target = car ?? getCurrentCar() ?? throw new InvalidOperationException("No car is selected.");
        item ??= GenerateChip(part, target.GetStageLevelForCarPart(part) + 1);
        if (car == null)
        {
            ConsumeMaterials(
                Items.Instance.GetCarPartStageData(part, target.carID, target.GetStageForCarPart(part))
            );
            target.IncrementStageForCarPart(part);
        }
        InstallUpgrade(target, part, item);
        CheckIfTutWaitingUpgrade(target);
        SaveSettings();
    }

    /// <summary>Raises a weapon's stage for its materials; the first time it only gets its chip.</summary>
    public void UpgradeWeapon(WeaponType type, bool firstTime = false)
    {
        var weapon =
            GetWeaponInfoByID(type) ?? throw new InvalidOperationException($"The weapon {type} is not owned.");
        var chip = GenerateChip(type, firstTime ? weapon.stage : weapon.stage + 1);
        if (!firstTime)
        {
            ConsumeMaterials(Items.Instance.GetWeaponStageData(type, weapon.stage));
            weapon.IncrementStage();
        }
        InstallChip(weapon, chip);
        CheckIfTutWaitingUpgrade(getCurrentCar());
        SaveSettings();
        RebuildAllUpgradesForAllWeapons();
    }

    public void CheckIfTutWaitingUpgrade(Car? car)
    {
        if (car?.wearout_current >= WearThatSkipsTheTutorial)
            mechanicNeeded?.Invoke();
    }

    public void RebuildAllUpgradesForAllWeapons()
    {
        Array.Clear(allWeaponsUpgrades);
        if (GetReferenceWeapon() is { } reference)
            foreach (var type in Items.UpgradableWeapons)
                allWeaponsUpgrades[(int)type] = GenerateChip(type, reference.stage);
    }

    public void RebuildAllUpgradesForAllOwnedCars()
    {
        foreach (var car in listOfCars)
        foreach (var part in Parts)
            InstallUpgrade(car, part, GenerateChip(part, car.GetStageLevelForCarPart(part)));
    }

    public void RebuildAllUpgradesForAllOwnedWeapons()
    {
        foreach (var weapon in listOfWeapons)
            InstallChip(weapon, GenerateChip(weapon.weaponID, weapon.stage));
        RebuildAllUpgradesForAllWeapons();
    }

    public Item? GenerateUpgradeItemForCar(CarIDs carId, CarParts part, int stage) =>
        GenerateChip(part, stage + BaseLevelOf(carId));

    static int BaseLevelOf(CarIDs carId) =>
        Items.Instance.carClassMgr.GetCarClassInfo(carId).carBaseLevelOffset;

    static Item? FindUpgrade(string id) => Inventory.upgradeItems.Find(item => item.id == id);

    static Item?[] PackSlots(Item?[] items)
    {
        var slots = new Item?[UpgradeSlots];
        items.Where(item => item != null).ToList().CopyTo(slots);
        return slots;
    }

    static void ConsumeMaterials(StageData stage)
    {
        foreach (var slot in stage.UsedSlots)
        {
            if (
                Inventory.DecrementMaterialAmount(slot.materialId, slot.materialCount) is
                { amount: <= 0 } usedUp
            )
                Inventory.RemoveItem(usedUp);
        }
    }

    IEnumerable<Item?> InstalledUpgrades(CarIDs carId) =>
        Parts.Select(part => GetInstalledCarUpgrade(part, carId));

    Item?[] ReferenceChips(bool skipFront = false, bool skipBack = false) =>
        GetReferenceWeapon() is { stage: var stage }
            ?
            [
                skipFront ? null : GenerateChip(WeaponType.RocketLauncher, stage),
                skipBack ? null : GenerateChip(WeaponType.Mine, stage),
            ]
            : [];

    void InstallUpgrade(Car car, CarParts part, Item? item)
    {
        if (item == null)
            return;
        if (GetInstalledCarUpgrade(part, car.carID) is { } old)
        {
            car.upgradesID.Remove(old.id);
            Inventory.RemoveItem(old);
        }
        Inventory.AddItem(item, "");
        car.upgradesID.Add(item.id);
    }

    static void InstallChip(Weapon weapon, Item? chip)
    {
        if (chip == null)
            return;
        Inventory.RemoveItem(FindUpgrade(weapon.upgradeID));
        Inventory.AddItem(chip, "");
        weapon.upgradeID = chip.id;
    }
}
