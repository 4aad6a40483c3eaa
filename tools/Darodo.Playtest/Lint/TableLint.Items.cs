/*
 * Checks the item catalogue and what hangs on it: collections of pieces, cars, weapons, upgrade
 * chains and chips. Names are followed through the lookups of EnumHandler and Items to see that
 * they end at a real row. Cars and weapons share CheckStage, which tests that the materials of an
 * upgrade stage can be had. Chips are generated at level 1 and run through UpgradeClass, so the
 * check covers the computed effect and not just the presence of a row.
 */
namespace Darodo.Playtest;

// The item tables, and the prices that go with them.
public sealed partial class TableLint
{
    static IEnumerable<ItemData> CatalogueOf(string type) => Items.items.Where(row => row.type == type);

    /// <summary>
    /// The number of stages a car can gain: a maximum level of 10 with an offset of 3 gives 7.
    /// CheckCars reports a result of zero or less, and CheckRowCounts sizes two tables by the
    /// highest result.
    /// </summary>
    static int TopStage(CarIDs car) =>
        Items.carClassMgr.GetCarClassInfo(car).carMaxLevel
        - Items.carClassMgr.GetCarClassInfo(car).carBaseLevelOffset;

    static Item? Chip(string name, int level) => ItemGenerator.GenerateChip(name, level);

    void CheckCatalogue()
    {
        foreach (var (name, count) in Items.items.CountBy(row => row.name))
            Require(count == 1, $"{name} is in the catalogue {count} times");
        foreach (
            string name in Items.excludedItemsFromDrop.Concat(
                Items.upgradeEffects.Select(effect => effect.upgrade)
            )
        )
            Require(Items.Find(name) != null, $"{name} is named by an item table but is not in the catalogue");
        foreach (var dropType in Enum.GetValues<DropType>())
        {
            // The two zeros stand for the new player of the message. One random item is drawn per
            // drop type, then the pool's currency entries are searched for fuel.
            var pool = new DataLocal(dropType, 0, 0);
            Require(
                ItemGenerator.GenerateRandomItem(pool, false, false) != null,
                $"A new player's {dropType} drop gives nothing"
            );
            Require(
                !pool.currencyItems.Exists(entry => entry.name == Currencies.Fuel),
                $"A {dropType} drop can give fuel, which is never granted"
            );
        }
    }

    void CheckCollections()
    {
        // Cutting the last two characters removes a suffix such as "_3", so "x_1" to "x_3" form
        // the group "x". This relies on single-digit piece numbers: "x_10" would land in a group
        // "x_" and fail the numbering test below.
        var collections = CatalogueOf(ItemTypes.Piece).GroupBy(piece => piece.name[..^2]).ToList();
        foreach (var pieces in collections)
        {
            var car = EnumHandler.Get_CarID_ByNamePart(pieces.Key);
            var weapon = EnumHandler.Get_WeaponType_ByNamePart(pieces.Key);
            // Cars and weapons share one range of parent ids. A car uses its own number, while a
            // weapon is shifted by 100, so weapon 3 expects 103.
            int parent = car != CarIDs.None ? (int)car : 100 + (int)weapon;
            Require(
                Items.GetCarIsCollectable(car) || Items.GetWeaponIsCollectable(weapon),
                $"{pieces.Key} has pieces but is not marked collectable"
            );
            Require(
                pieces.All(piece => piece.parentItemId == parent),
                $"A piece of {pieces.Key} has the wrong parent id"
            );
            // The comparison includes order: the rows of a collection must stand in the catalogue
            // as _1, _2, _3, without a gap or a swap.
            Require(
                pieces
                    .Select(piece => piece.name)
                    .SequenceEqual(pieces.Select((_, i) => $"{pieces.Key}_{i + 1}")),
                $"The pieces of {pieces.Key} are not numbered from 1"
            );
            Require(
                Events.Exists(race => race.reward.Append(race.rewardChapter).Contains(pieces.Key + "_1")),
                $"No event gives {pieces.Key}_1, and crates never hold a first piece"
            );
        }

        // The loop above starts from the pieces and looks for the mark. This goes the other way,
        // from the marked cars and weapons to the pieces, and so finds collections that have no
        // row at all and form no group.
        var collectable = Cars.Where(Items.GetCarIsCollectable)
            .Select(EnumHandler.Get_CarCollectable_ByID)
            .Concat(
                Items
                    .UpgradableWeapons.Where(Items.GetWeaponIsCollectable)
                    .Select(EnumHandler.Get_WeaponCollectable_ByID)
            );
        foreach (string name in collectable.Except(collections.Select(pieces => pieces.Key)))
            problems.Add($"{name} is marked collectable but has no pieces");
    }

    void CheckCars()
    {
        foreach (var car in Cars)
        {
            var info = Items.carClassMgr.GetCarClassInfo(car);
            var stock = UpgradeClass.Instance.GetTotalCarPartsUpgrade(car, null);
            Require(Items.Find(EnumHandler.Get_CarName_ByID(car)) != null, $"{car} is not in the catalogue");
            Require(TopStage(car) > 0, $"{car} has no class row, or no levels to gain");
            Require(Items.bonusClass.carBonusTable.ContainsKey(car), $"{car} has no bonus row");
            Require(Economy.carPurchase.Any(price => price.id == car), $"{car} has no price");
            // A preset outside the list gives null, and a comparison with null is false, so a
            // missing chain is reported like a short one. With a top stage of 7 the chain needs at
            // least 8 stages.
            Require(
                Items.carStageChains.ElementAtOrDefault(info.materialsPreset)?.stageCount > TopStage(car),
                $"The chain of {car} ends before its top stage"
            );
            foreach (var part in Parts)
            {
                Require(stock.GetQuantity(part) > 0, $"{car} has no {part}");
                // Stops before the top stage: a car with 7 stages to gain has its stages 0 to 6
                // checked. Cars that share a preset can report the same stage more than once.
                for (int stage = 0; stage < TopStage(car); stage++)
                    CheckStage(
                        Items.GetCarPartStageData(part, car, stage),
                        $"Stage {stage} of {part} in chain {info.materialsPreset}"
                    );
            }
        }
    }

    void CheckWeapons()
    {
        foreach (var weapon in Items.UpgradableWeapons)
        {
            var chip = Chip(EnumHandler.Get_WeaponUpgrade_ByID(weapon), 1);
            Require(
                UpgradeClass.Instance.GetTotalWeaponPartsUpgrade(weapon, null).GetQuantity(WeaponParts.Damage)
                    > 0,
                $"{weapon} deals no damage"
            );
            Require(
                UpgradeClass.Instance.GetWeaponCardUpgrade(chip).GetQuantity(WeaponParts.Damage) > 0,
                $"The chip of {weapon} adds nothing"
            );
            Require(Economy.weaponPurchase.Any(price => price.id == weapon), $"{weapon} has no price");
            // The limit is included here, unlike in the loop over car stages, so a maximum of 5
            // means six stages, 0 to 5.
            for (int stage = 0; stage <= HardcodedBalance._PRODUCTION_MAX_WEAPON_STAGE; stage++)
                CheckStage(Items.GetWeaponStageData(weapon, stage), $"Stage {stage} of {weapon}");
        }
    }

    void CheckStage(StageData stage, string where)
    {
        Require(stage.slotCount > 0, $"{where} needs no material");
        foreach (var slot in stage.UsedSlots)
        {
            // Looked up first because the drop test needs the material's row. An unknown material
            // gives one problem, not two.
            if (Items.Find(slot.materialId) is not { } material)
                problems.Add($"{where} needs {slot.materialId}, which is not in the catalogue");
            else
                Require(
                    DataLocal.DropsWithoutServer(material.nameAsInt, material.rarity)
                        && material.levelRequirementClassic <= HardcodedBalance._PRODUCTION_MAX_PLAYER_LEVEL,
                    $"{where} needs {slot.materialId}, which no cash crate holds"
                );
        }
    }

    void CheckChipTables()
    {
        foreach (var part in Parts)
        {
            var chip = Chip(EnumHandler.Get_CarUpgradeName_ByID(part), 1);
            // The first car stands in for the rest, so this shows that the chip works for that car
            // alone.
            Require(
                UpgradeClass.Instance.GetCarCardUpgrade(Cars[0], chip).GetQuantity(part) > 0,
                $"The {part} chip adds nothing"
            );
        }

        // Demands a strict rise and at least one row: 1, 3, 3 fails because Distinct shortens it
        // to 1, 3. Within this method it hides the class's other Rises, which lets equal
        // neighbours pass.
        static bool Rises(IEnumerable<int> thresholds) =>
            thresholds.Any() && thresholds.SequenceEqual(thresholds.Distinct().Order());
        Require(
            Rises(Items.speedEffectSettings.speedSettings.Select(row => row.pwrSpeed)),
            "The speed rows are missing or out of order"
        );
        Require(
            Rises(Items.staticRamClass.ramSettings.Select(row => row.pwrram)),
            "The ram rows are missing or out of order"
        );
    }
}
