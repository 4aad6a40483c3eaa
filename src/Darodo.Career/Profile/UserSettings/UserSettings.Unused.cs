/*
 * Ranks the cars by power, makes the offline shop stock, counts event replays, and opens much of
 * the profile's state to callers. CalcAllCarsPowerIndices fills two arrays indexed by car id;
 * GetCarPowerIndexAndStatBarValue refreshes them itself, while GetBestCarIndexAndPower reads what
 * the last calculation left. Shop stock is held in two lists, the one read by FillInGeneratedItems
 * and the substitute from GenerateOfflineItems. The nested classes gain experience and wear for
 * Car, reward getters for SubscriptionsManager and a stage setter for Weapon.
 */
using System.Runtime.InteropServices;
using static Darodo.Career.HardcodedBalance;
using static Darodo.Career.ItemGenerator;

namespace Darodo.Career;

public sealed partial class UserSettings
{
    /// <summary>By car id, as of the last <see cref="CalcAllCarsPowerIndices"/>.</summary>
    public readonly double[] carPowerIndices = [.. Enumerable.Repeat(-1.0, EnumHandler.CarCount)];

    /// <summary>The same, but -1 for the cars that the player cannot get yet.</summary>
    public readonly double[] availableCarPowerIndices = [.. Enumerable.Repeat(-1.0, EnumHandler.CarCount)];

    /// <summary>
    /// The offline stock uses the rarities 0, 1 and 2.
    /// </summary>
    const int OfflineRarities = 3;

    public void CalcAllCarsPowerIndices()
    {
        // Both arrays are written in the same pass, so they agree on the power of an available
        // car.
        foreach (var car in AllCars)
        {
            double power = PowerOf(car);
            carPowerIndices[(int)car] = power;
            availableCarPowerIndices[(int)car] = IsAvailable(car) ? power : -1;
        }
    }

    /// <summary>The car's power index, and its bar's fill against the strongest car.</summary>
    public double[] GetCarPowerIndexAndStatBarValue(CarIDs requestedCarId)
    {
        if (requestedCarId == CarIDs.None)
            return [0, 0];
        // Recalculated on each call, since stages or ownership may have changed; this also
        // refreshes the array that GetBestCarIndexAndPower reads.
        CalcAllCarsPowerIndices();
        double power = carPowerIndices[(int)requestedCarId];
        // The strongest car gives a ratio of 1; a car of 300 against a best of 400 gives 0.75.
        return [power, BarFill((float)power / (float)carPowerIndices.Max(), 0.85f)];
    }

    /// <summary>Power and id of the strongest available car other than the selected one; -1 twice when there is none.</summary>
    public int[] GetBestCarIndexAndPower()
    {
        // Starts at the mark for unavailable cars, and the comparison is strict, so these can't
        // win and the lower id wins a tie.
        var (bestPower, bestCar) = (-1.0, -1);
        for (int car = 0; car < EnumHandler.CarCount; car++)
            if (car != (int)CarID && availableCarPowerIndices[car] > bestPower)
                (bestPower, bestCar) = (availableCarPowerIndices[car], car);
        // Power comes first and the id second. The cast cuts off the fraction, so 412.9 is
        // returned as 412.
        return [(int)bestPower, bestCar];
    }

    public long GetCash() => Cash;

    public long GetCredits() => Credits;

    public long GetXp() => Xp;

    public long GetMedals() => Medals;

    public List<Car> GetCarList() => listOfCars;

    public List<Weapon> GetWeaponList() => listOfWeapons;

    /// <summary>
    /// An owned weapon that is not a front weapon counts as a back weapon, selected or not.
    /// </summary>
    public bool BackWeaponPurchased() =>
        listOfWeapons.Exists(weapon => !EnumHandler.WeaponIsFront(weapon.weaponID));

    public bool IsInstalledWeapoon(WeaponType type) => type == FrontWeapon || type == BackWeapon;

    /// <summary>
    /// 0 when no car is selected.
    /// </summary>
    public int GetPlayerCarLevel() => getCurrentCar()?.GetLevel() ?? 0;

    public Json GetPveTracksAsJArray() => Json.Array(TrackOf(eventProgress.LastPlayedEventID));

    public List<Item>? GetGeneratedItems() => listOfGeneratedItems;

    public List<Item>? GetOfflineItems() => listOfOfflineItems;

    public List<CloudAccount>? GetCloudAccounts() => listOfCloudAccounts;

    public void FillInGeneratedItems(Json items) => listOfGeneratedItems = Item.ReadAll(items);

    /// <summary>
    /// False for an empty list as well as for none.
    /// </summary>
    public bool OnlineShopItemsAvailable() => listOfGeneratedItems is { Count: > 0 };

    /// <summary>Makes the stock that stands in when the server's cannot be had.</summary>
    public void GenerateOfflineItems()
    {
        // Each of the five parts is tried at each rarity, which makes up to 15 upgrades.
        var rarities = Enumerable.Range(0, OfflineRarities);
        var upgrades = Parts.SelectMany(
            _ => rarities,
            (part, rarity) => GenerateChip(part, GetPlayerCarStageLevelForCarPart(part), rarity)
        );
        // Weapon chips follow the player's level, whereas the upgrades above follow the stage
        // level of the car part.
        var chips = Items.UpgradableWeapons.SelectMany(
            _ => rarities,
            (type, rarity) => GenerateChip(type, PlayerLevel.Level, rarity)
        );
        // GenerateChip may return null, and OfType drops those, so the stock can be shorter than
        // the combinations tried.
        listOfOfflineItems = [.. upgrades.Concat(chips).OfType<Item>()];
    }

    /// <summary>Gives new ids to the stock that costs no credits; the server knows the rest by theirs.</summary>
    public void RegenerateUUIDForLocalItem()
    {
        // The offline stock is taken only when the generated list is null; an empty generated list
        // still comes first, and then nothing changes.
        foreach (var item in listOfGeneratedItems ?? listOfOfflineItems ?? [])
            if (Economy.Instance.GetUpgradesPurchasePrice(item.level, item.rarity, true) <= 0)
                item.id = Utils.GenerateItemUUID();
    }

    public void SetReceivedItem(Item? item) => recievedItem = item;

    /// <summary>
    /// Never leaves more than one refill: 0 becomes 1, and 1 stays 1.
    /// </summary>
    public void GiveFreeRefill() => free_refills = Marked(Math.Min(free_refills + 1, 1));

    /// <summary>
    /// Adds an entry for each replay, so the same id may stand in the list several times.
    /// GetEventReplaysLeft relies on these duplicates.
    /// </summary>
    public void ConsumeEvent(int eventUniqueId) => consumedEvents.Add(Marked(eventUniqueId));

    public int GetEventReplaysLeft(int eventUniqueId) =>
        Math.Max(
            _PRODUCTION_FREE_REPLAYS_COUNT - CollectionsMarshal.AsSpan(consumedEvents).Count(eventUniqueId),
            0
        );

    public int GetDailyEventMaxCount() => _PRODUCTION_MAX_DAILY_EVENTS_COUNT;

    public bool CanImportPart(CarParts part) => true;

    public bool CanUnlockCar(CarIDs car) => true;

    public void DebugUpgradeCarPartsToNextLevel() { }

    public void DebugInstallUpgradeForWeapon(WeaponType weapon, Item? item) { }

    public void DebugInstallUpgradeForCar(CarParts part, Item? item) { }

    /// <summary>Seven slots, filled from the first: the car's upgrades, then the selected weapons' chips.</summary>
    public Item?[] GetCarInstalledUpgradesList(CarIDs carId, bool skipFront = false, bool skipBack = false) =>
        PackSlots([
            .. InstalledUpgrades(carId),
            skipFront ? null : GetSelectedWeaponChip(true),
            skipBack ? null : GetSelectedWeaponChip(false),
        ]);

    /// <summary>
    /// Null when the selected weapon is not among the owned ones.
    /// </summary>
    public Weapon? GetSelectedWeapon(bool front) => GetWeaponInfoByID(front ? FrontWeapon : BackWeapon);

    public sealed partial class Car
    {
        /// <summary>Raises the level by one at most; any surplus waits for the next call.</summary>
        public void GainedExp(int amount)
        {
            // At the highest level the experience is dropped, not stored.
            if (MaxLevelReached())
                return;
            Exp += amount;
            if (Exp < MaxExp)
                return;
            // Taken off before the level rises, so it is the finished level's MaxExp that is paid.
            // With a MaxExp of 100, 90 plus 150 leaves 140.
            Exp -= MaxExp;
            IncrementLevel();
            if (MaxLevelReached())
                Exp = 0;
        }

        public void ResetWearout() => wearout_current = 0;

        public void EncreaseWearout()
        {
            // Stops at maxWearoutCount - 1, and stands still while the mechanic is disabled.
            if (!GlobalClass.disableMechanic && wearout_current < Economy.maxWearoutCount - 1)
                wearout_current++;
        }

        public void EncreaseWearoutUpgrade()
        {
            // Has a limit of its own and, unlike the wear above, ignores disableMechanic.
            if (wearout_upgrade < Economy.maxWearoutUpgrade - 1)
                wearout_upgrade++;
        }
    }

    public sealed partial class SubscriptionsManager
    {
        public static int GetSubscriptionRewardPrem() => premReward;

        public static int GetSubscriptionRewardSoft() => softReward;
    }

    public sealed partial class Weapon
    {
        /// <summary>
        /// Changes the number only. The installed chip keeps its old stage until
        /// RebuildAllUpgradesForAllOwnedWeapons or UpgradeWeapon makes a new one.
        /// </summary>
        public void SetStage(int value) => stage = value;
    }
}
