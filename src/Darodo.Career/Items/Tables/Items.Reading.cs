/*
 * Fills the tables of Items from two JSON files, with Init handing each group of sections to its
 * own reader. The readers replace their tables instead of adding to them, so a second Init keeps
 * nothing from the first. Several tables are addressed by position, which means that the order of
 * rows in the files can set an entry's level or rarity. References between tables are checked
 * apart from the reading, in DemandKnownNames.
 */
namespace Darodo.Career;

// Reads the two item files. A row that cannot be used fails the read and is named in the error.
public sealed partial class Items
{
    const int GridColumns = 32;
    const int CarChainCount = 8;

    /// <summary>
    /// The materials must stay first, because ReadCatalogue treats the first list's rows as the
    /// materials. The collectable lists run from 3 to 31 without 5.
    /// </summary>
    static readonly string[] CatalogueLists =
    [
        "item_list_materials",
        "item_list_cars",
        "item_list_upgrades",
        "item_list_currencies",
        "item_list_boosters",
        "item_list_weapons",
        .. Enumerable.Range(3, 29).Where(list => list != 5).Select(list => $"item_list_collectables_{list}"),
    ];

    public override void Init()
    {
        var file = TableFile.Read("items12.json");
        ReadCatalogue(file);
        ReadDropRules(file);
        ReadChipPoints(file);
        ReadStageChains(file);
        ReadCarClasses(file["car_classes"]);

        // The variable now holds the second file, so a reader moved across this line would look in
        // the wrong one.
        file = TableFile.Read("items22.json");
        ReadBaseValues(file);
        ReadBonuses(file["car_bonus"]);
        ReadEffectSettings(file);
    }

    public static ChancesClass DropChancesInit(Json rows)
    {
        var table = new ChancesClass();
        foreach (var row in rows)
        {
            // Letter case does not matter, and an unknown type counts as Classic. ChancesClass
            // finds the first row of a type, so a later row of the same type has no effect.
            var chances = new ChancesData
            {
                dropType = row["t"].Text.ToLowerInvariant() switch
                {
                    "vip" => DropType.Vip,
                    "seasons" => DropType.Seasons,
                    "revenge" => DropType.Revenge,
                    _ => DropType.Classic,
                },
            };
            // Column r0 holds the chance of rarity 0, and so on up to r4; the position in the list
            // is the rarity.
            for (int rarity = 0; rarity < RarityCount; rarity++)
                chances.AddItem(row[$"r{rarity}"].Double);
            table.AddChancesData(chances);
        }
        return table;
    }

    void ReadCatalogue(Json file)
    {
        items = [.. CatalogueLists.SelectMany(list => file[list]).Select(ItemData.Read)];
        // This array is kept between reads, unlike the others, so old rarities have to be wiped
        // first.
        Array.Clear(materialsRarityLookupTable);
        // The lists were joined in order, so taking as many rows as the first list has gives
        // exactly the materials.
        foreach (var material in items.Take(file[CatalogueLists[0]].Count))
        {
            // MaterialNumber gives -1 for a name without a number, which the range check below
            // turns into an error.
            material.nameAsInt = MaterialNumber(material.name);
            if (material.nameAsInt < 0 || material.nameAsInt >= materialsRarityLookupTable.Length)
                throw new InvalidDataException($"Material \"{material.name}\" has no number from 0 to 99");
            materialsRarityLookupTable[material.nameAsInt] = material.rarity;
        }
    }

    void ReadDropRules(Json file)
    {
        materialChances = DropChancesInit(file["drop_chances_material"]);
        currencyChances = DropChancesInit(file["drop_chances_currency"]);
        collectableChances = DropChancesInit(file["drop_chances_collectable"]);
        boosterChances = DropChancesInit(file["drop_chances_booster"]);
        excludedItemsFromDrop = [.. file["item_excluded_items"].Select(row => row["n"].Text)];

        // Fresh grids hold -1 throughout, so a collection that no row mentions cannot drop.
        collectableCarsPveProgressRequirement = NewProgressGrid();
        collectableWeaponsPveProgressRequirement = NewProgressGrid();
        foreach (var row in file["item_list_collectables_res"])
        {
            int id = row["id"].Int;
            // Ids below the base are cars and use the id as column; the rest are weapons, and the
            // base is taken off to get the weapon type. It is the same numbering as in
            // ItemData.parentItemId.
            var (grid, column) =
                id < CollectionNames.WeaponParentBase
                    ? (collectableCarsPveProgressRequirement, id)
                    : (collectableWeaponsPveProgressRequirement, id - CollectionNames.WeaponParentBase);
            // A row whose column falls outside the grid is skipped without an error.
            if (column is < 0 or >= GridColumns)
                continue;
            // The requirement grows evenly with rarity: si 10 and m 5 give 10, 15, 20, 25 and 30.
            // A negative result counts as never in Reached.
            for (int rarity = 0; rarity < RarityCount; rarity++)
                grid[rarity, column] = row["si"].Int + rarity * row["m"].Int;
        }
    }

    static int[,] NewProgressGrid()
    {
        int[,] grid = new int[RarityCount, GridColumns];
        for (int rarity = 0; rarity < RarityCount; rarity++)
        for (int column = 0; column < GridColumns; column++)
            grid[rarity, column] = -1;
        return grid;
    }

    void ReadChipPoints(Json file)
    {
        // The level is the row's position, not a value in the file, so the first row is level 0
        // and a missing row would shift the levels after it.
        virtualPtsPerLevel =
        [
            .. file["virtual_pts_per_level_2"]
                .Select(
                    (row, level) =>
                        new VirtualPtsPerLevel(level, row["p"].Double, row["ps"].Double, row["pn"].Double)
                ),
        ];
        rarityModifiers = file["virtual_pts_rarity_modifier"]
            .Rows(row => new RarityModifier(
                row["modifier"].Double,
                row["modifierspeed"].Double,
                row["modifiernitro"].Double
            ));
        upgradeEffects = file["upgrades_effects"]
            .Rows(row => new UpgradeEffect(row["u"].Text, row["n"].Text, row["p"].Float));
        // Built from the effects just read, so it must come after them.
        upgradeCosts = new(upgradeEffects);
        effectsCountBasedOnRarity = [.. file["effects_number"].Select(row => row["effectsnumber"].Int)];
    }

    void ReadStageChains(Json file)
    {
        // The chain's index is the number in its section's name, materials0 to materials7, and
        // CarClassInfo.materialsPreset selects by it.
        carStageChains =
        [
            .. Enumerable
                .Range(0, CarChainCount)
                .Select(preset => CarStageChainData.Read(preset, file[$"materials{preset}"])),
        ];
        // Keeps the order of UpgradableWeapons, because GetWeaponStageData uses a weapon's index
        // there to find its chain.
        weaponStageChains =
        [
            .. UpgradableWeapons
                .Select(weapon => CollectionNames.WeaponParentBase + (int)weapon)
                .Select(alias => WeaponStageChainData.Read(alias, file[$"materials{alias}"])),
        ];
    }

    void ReadCarClasses(Json rows)
    {
        // A new manager leaves cars without a row at all zero, even if an earlier read had listed
        // them.
        carClassMgr = new();
        foreach (var row in rows)
            carClassMgr.AddCarClassInformation(
                row["c"].Int,
                row["cl"].Int,
                row["scl"].Int,
                row["blo"].Int,
                row["ml"].Int,
                row["p"].Int,
                row["etp"].Int
            );
    }

    void ReadBaseValues(Json file)
    {
        carBaseUpgrades = new();
        foreach (var row in file["car_upgrades_base_virtual_pts"])
            carBaseUpgrades.Add(CarUpgradeUnit.Read(row));

        weaponBaseUpgrades = new();
        foreach (var row in file["weapon_upgrades_base_virtual_pts"])
            weaponBaseUpgrades.Add(
                new(EnumHandler.Get_WeaponType_ByNamePart(row["weapon"].Text), row["pts"].Int)
            );
    }

    void ReadBonuses(Json rows)
    {
        bonusClass = new();
        foreach (var row in rows)
        {
            var car = EnumHandler.Get_CarID_ByNamePart(row["c"].Text);
            // Columns e0 to e4 are the parts and those from e5 on the weapons, as BonusClass
            // orders them.
            for (int column = 0; column < BonusClass.ColumnCount; column++)
                bonusClass.SetBonus(car, column, row[$"e{column}"].Float);
        }
    }

    void ReadEffectSettings(Json file)
    {
        speedEffectSettings = new();
        foreach (var row in file["speed_effect_settings"])
            speedEffectSettings.Add(
                new()
                {
                    pwrSpeed = row["ps"].Int,
                    powerMultiplier = row["pm"].Float,
                    finalDriveRatio = row["fdr"].Float,
                    maxSpeed = row["ms"].Int,
                }
            );

        staticRamClass = new();
        foreach (var row in file["ram_static_effect_settings"])
            staticRamClass.Add(new() { pwrram = row["pr"].Int, dmgPercent = row["dp"].Float });
    }
}
