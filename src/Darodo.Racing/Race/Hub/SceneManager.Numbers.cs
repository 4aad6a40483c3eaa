/*
 * Turns upgrades, bonuses, global values and boosters into the figures the cars race with.
 * ApplyUpgrades goes through the cars, taking body values from LoadPartItems and weapon damage
 * from the profile or the opponent's event data. ApplyGlobals adds the values that are the same
 * for all cars. ApplyBoosterToPlayer multiplies what it finds, so it has to follow ApplyUpgrades,
 * which overwrites health, shield, nitro and weapon damage.
 */
namespace Darodo.Racing;

// What upgrades, global balance values and boosters make of the cars.
public sealed partial class SceneManager
{
    static readonly UpgradeType[] BodyUpgrades =
    [
        UpgradeType.Ram,
        UpgradeType.Health,
        UpgradeType.Shield,
        UpgradeType.Nitro,
        UpgradeType.Speed,
    ];

    public void ApplyUpgrades()
    {
        for (int i = 0; i < cars.Count; i++)
        {
            // In the tutorial each car is worked out as the player's model, so all end up with the
            // same body values.
            var model = (CarIDs)carsInfo[resourceClass.tutorialMode ? 0 : i].carID;
            ApplyBodyUpgrades(i, model);
            if (!EventInfo.Mode.IsTimeTrial)
                ApplyWeaponUpgrades(i, model);
        }
    }

    /// <summary>A car's upgrade of one kind: the player's from the profile, an opponent's made from its level in the event.</summary>
    public Item? LoadPartItems(int orderIndx, UpgradeType type) =>
        orderIndx == 0 ? InstalledUpgrade(type)
        : EnemyOf(orderIndx) is { } enemy ? GenerateUpgrade(enemy, type)
        : null;

    /// <summary>
    /// Has an opponent rebuild its weapon upgrades, each side from that side's own level. An index
    /// without an opponent is passed over.
    /// </summary>
    public void LoadWeaponItems(int orderIndx)
    {
        if (EnemyOf(orderIndx) is not { } enemy)
            return;
        enemy.RebuildAllUpgradesForAllWeapons(true, enemy.frontWeponUpgrades.level);
        enemy.RebuildAllUpgradesForAllWeapons(false, enemy.backWeaponUpgrades.level);
    }

    public void ApplyGlobals()
    {
        var globals = GlobalClass.Instance.globals;
        foreach (var car in carsInfo)
        {
            car.shieldRegenSpeed = globals.shieldRegen / 100;
            car.Node.Require<AIRespawnBehaviour>().respawnDuration = globals.respawnTime;
        }
    }

    /// <summary>Uses up the boosters chosen for this race.</summary>
    public void ApplyBoosterToPlayer()
    {
        var boosters = BoosterController.Instance;
        // The entry is removed before its type is tested, so a None entry cannot keep the loop
        // going.
        while (boosters.installedBoosters is [var type, ..])
        {
            boosters.installedBoosters.RemoveAt(0);
            if (type == BoosterType.None)
                continue;
            Boost(boosters.GetBoosterByType(type));
            Inventory.RemoveBooster(type);
        }
        UserSettings.Instance.SaveSettings();
    }

    static WeaponFunctionality[] SlotsOf(Node car)
    {
        var weapons = car.Require<CarWeapon>();
        return [weapons.FrontWeapon, weapons.BackWeapon];
    }

    /// <summary>All that the car could pick up, mounted or not.</summary>
    static IEnumerable<Node> WeaponsOf(Node car) =>
        car.GetBelow<WeaponInitializer>()?.weapons?.OfType<Node>() ?? [];

    static Item? InstalledUpgrade(UpgradeType type)
    {
        var profile = UserSettings.Instance;
        return type switch
        {
            UpgradeType.Speed => profile.GetInstalledCarUpgrade(CarParts.Speed),
            UpgradeType.Nitro => profile.GetInstalledCarUpgrade(CarParts.Nitro),
            UpgradeType.Health => profile.GetInstalledCarUpgrade(CarParts.Health),
            UpgradeType.Ram => profile.GetInstalledCarUpgrade(CarParts.Ram),
            UpgradeType.Shield => profile.GetInstalledCarUpgrade(CarParts.Shield),
            UpgradeType.FrontWeapon => profile.GetSelectedWeaponChip(front: true),
            UpgradeType.BackWeapon => profile.GetSelectedWeaponChip(front: false),
            _ => null,
        };
    }

    static Item? GenerateUpgrade(SeasonController.Enemy enemy, UpgradeType type)
    {
        var upgrade = enemy.GetUpgrade(type);
        string name = EnumHandler.GetUpgradeNameByType(type);
        if (type is UpgradeType.FrontWeapon or UpgradeType.BackWeapon)
        {
            bool front = type == UpgradeType.FrontWeapon;
            // A ref, so the default weapon chosen for an empty slot is written into the enemy
            // itself and later calls find it there.
            ref var weapon = ref front ? ref enemy.frontWeapon : ref enemy.backWeapon;
            if (weapon == WeaponType.None)
                weapon = front ? WeaponType.Machinegun : WeaponType.Mine;
            name = EnumHandler.Get_WeaponUpgrade_ByID(weapon);
            enemy.RebuildAllUpgradesForAllWeapons(front, upgrade.level);
        }
        return ItemGenerator.GenerateChip(name, upgrade.level, upgrade.rarity);
    }

    /// <summary>
    /// The bonus is a fraction on top of the total: a bonus of 0.1 and a quantity of 50 give 1.1 *
    /// 50 = 55.
    /// </summary>
    static float WeaponDamage(CarIDs model, WeaponType weapon, Item? upgrade) =>
        (1 + Items.Instance.bonusClass.GetWeaponBonus(model, weapon))
        * UpgradeClass.Instance.GetTotalWeaponPartsUpgrade(weapon, upgrade).GetQuantity(WeaponParts.Damage);

    void ApplyBodyUpgrades(int index, CarIDs model)
    {
        var tables = Items.Instance;
        // Select is lazy, so LoadPartItems runs only as the totals are being added up. An item is
        // null when the car has no opponent data.
        var upgrades = resourceClass.tutorialMode
            ? []
            : BodyUpgrades.Select(type => LoadPartItems(index, type));
        var totals = UpgradeClass.Instance.GetTotalCarPartsUpgrade(model, upgrades);
        float Value(CarParts part) =>
            (1 + tables.bonusClass.GetCarBonus(model, part)) * totals.GetQuantity(part);

        var engine = tables.speedEffectSettings.ReadBySpeed(Value(CarParts.Speed));
        var nitro = carsInScene[index].Require<CarNitro>();
        nitro.MaxNitro = Value(CarParts.Nitro) / 1000;
        nitro.SetMotorPower(engine.powerMultiplier, engine.finalDriveRatio);
        // The table gives km/h and the car wants metres per second: 180 becomes 50.
        nitro.SetMaxSpeed(engine.maxSpeed / Maths.KmhPerMps);

        var handler = cars[index];
        // RAM is set first because the wall damage is looked up by it.
        handler.RAM = Value(CarParts.Ram);
        handler.wallDamagePercent = tables.staticRamClass.Read(handler.RAM).dmgPercent;

        var info = carsInfo[index];
        // Current and maximum are set together, so running this during a race would also undo all
        // damage taken.
        info.health = info.maxHealth = Value(CarParts.Health);
        info.shield = info.maxShield = Value(CarParts.Shield);
    }

    void ApplyWeaponUpgrades(int index, CarIDs model)
    {
        if (resourceClass.tutorialMode)
        {
            // The tutorial sets the damage of the mounted weapons directly, without upgrades, and
            // leaves the pick-up weapons below alone.
            foreach (var slot in SlotsOf(carsInScene[index]))
                slot.ResetDamage(WeaponDamage(model, slot.GetWeaponType(), null));
            return;
        }

        // Has to come before allWeaponsUpgrades is read, so that an opponent's upgrades are
        // rebuilt by then.
        LoadWeaponItems(index);
        var upgrades =
            index == 0 ? UserSettings.Instance.allWeaponsUpgrades : EnemyOf(index)?.allWeaponsUpgrades;
        // The upgrade list is indexed by the weapon type's number. A node without a WeaponClass,
        // or a type with no entry in the list, keeps the damage it had.
        foreach (var node in WeaponsOf(carsInScene[index]))
            if (
                node.Get<WeaponClass>()?.type is { } type
                && upgrades?.ElementAtOrDefault((int)type) is { } upgrade
            )
                node.Require<GunInfo>().damage = WeaponDamage(model, type, upgrade);
    }

    void Boost(BoosterController.Booster booster)
    {
        var player = carsInfo[0];
        // Raises the maximum and fills the car up to it. A health booster of 20 turns 500 into
        // 600, and a second one makes 720, because each multiplies the last result.
        player.health = player.maxHealth *= 1 + booster.health / 100f;
        // The booster's shieldRegen raises the maximum shield; the regeneration speed stays as
        // ApplyGlobals set it.
        player.shield = player.maxShield *= 1 + booster.shieldRegen / 100;
        // Every weapon, since the slots are empty until one is picked up.
        foreach (var weapon in WeaponsOf(PlayerCar))
            weapon.Require<GunInfo>().IncreaseDamage(booster.damage);
        PlayerCar.Require<CarNitro>().MaxNitro *= 1 + booster.nitro / 100;
    }
}
