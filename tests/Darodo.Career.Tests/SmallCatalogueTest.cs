/*
 * Replaces chosen item tables with small ones before a derived test's body runs. The constructor
 * edits items12.json key by key, so tables it does not name stay as they are, and then writes
 * items22.json whole. Chip and Give build items from these tables through ItemGenerator. Changing
 * a number in either JSON text shifts the results that derived tests have worked out from it.
 */
namespace Darodo.Career.Tests;

/// <summary>A game whose item tables are small and have round numbers, so that results can be worked out by hand.</summary>
public abstract class SmallCatalogueTest : GameTest
{
    protected const CarIDs Stock = CarIDs.Necrolancer;

    protected SmallCatalogueTest()
    {
        EditData(
            "items12.json",
            file =>
            {
                // The old collectable lists go first, because the catalogue names just a few of
                // them and the others would otherwise remain beside the new ones. Removing them
                // after the copy would delete the new lists too, as they share the prefix. ToList
                // finishes the search before Remove changes the members being searched.
                foreach (
                    string list in file
                        .Members.Select(member => member.Key)
                        .Where(key => key.StartsWith("item_list_collectables"))
                        .ToList()
                )
                    file.Remove(list);
                // A table is replaced as a whole; its old rows are not merged with the new ones.
                foreach (var (key, rows) in Json.Parse(Catalogue).Members)
                    file[key] = rows;
                // The rows run from level 0 to level 202, so a row's index is its level. Level 5,
                // for example, has p 50, ps 10 and pn 15.
                file["virtual_pts_per_level_2"] = Json.Array(
                    Enumerable.Range(0, 203),
                    level => new Json
                    {
                        ["p"] = 10 * level,
                        ["ps"] = 2 * level,
                        ["pn"] = 3 * level,
                    }
                );
            }
        );
        WriteData("items22.json", Values);
    }

    protected static Item Chip(string name, int level, int rarity = 0) =>
        ItemGenerator.GenerateChip(name, level, rarity)!;

    /// <summary>Reads the profile first: reading it later would replace the inventory.</summary>
    protected static void Give(string name, int count = 1)
    {
        _ = Profile;
        // An item is generated anew in each round, so a count of 3 adds three items and not one
        // item three times.
        for (int i = 0; i < count; i++)
            Inventory.AddItem(ItemGenerator.HelperGenerateItem(name)!, "test");
    }

    /// <summary>
    /// The p of a collectable matches an id in the res list: 8, 24 or 113. Id 50 has neither an si
    /// nor a collectable that uses it. The classic material chances, 0.9 and 0.1, add up to 1. VIP
    /// is written in capitals in one drop table and in small letters in the other, so evening them
    /// out would change what is tested.
    /// </summary>
    const string Catalogue = """
        {
          "item_list_materials": [
            { "n": "m_1", "t": "m" }, { "n": "m_2", "t": "m" }, { "n": "m_3", "t": "m" }, { "n": "m_4", "t": "m" },
            { "n": "m_5", "t": "m", "r": 1, "l": 6, "lc": 11 },
            { "n": "m_12", "t": "m", "r": 2 }, { "n": "m_13", "t": "m", "r": 2 }, { "n": "m_51", "t": "m", "r": 2 }
          ],
          "item_list_collectables_3": [
            { "n": "c_oscar_1", "t": "c", "p": 8 }, { "n": "c_oscar_2", "t": "c", "p": 8 }, { "n": "c_oscar_3", "t": "c", "p": 8 }
          ],
          "item_list_collectables_4": [{ "n": "c_oscar_pro_1", "t": "c", "p": 24 }, { "n": "c_oscar_pro_2", "t": "c", "p": 24, "r": 1 }],
          "item_list_collectables_31": [{ "n": "c_oil_1", "t": "c", "p": 113 }, { "n": "c_oil_2", "t": "c", "p": 113 }],
          "item_list_collectables_res": [{ "id": 8, "si": 10 }, { "id": 24, "si": 10, "m": 20 }, { "id": 113, "si": 15 }, { "id": 50 }],
          "drop_chances_material": [{ "t": "classic", "r0": 0.9, "r1": 0.1 }, { "t": "VIP", "r2": 1 }],
          "drop_chances_collectable": [{ "t": "classic", "r0": 1 }, { "t": "vip", "r0": 1 }],
          "drop_chances_currency": [],
          "virtual_pts_rarity_modifier": [{ "modifier": 1 }, { "modifier": 1.5, "modifierspeed": 2.5, "modifiernitro": 3.5 }],
          "upgrades_effects": [
            { "u": "upgrade_nitro", "n": "e_nitro", "p": 1 }, { "u": "upgrade_speed", "n": "e_speed", "p": 1 },
            { "u": "upgrade_ram", "n": "e_ram_dmg", "p": 4 }, { "u": "upgrade_health", "n": "e_health", "p": 2 },
            { "u": "upgrade_shield", "n": "e_shield", "p": 1 }, { "u": "upgrade_mortar", "n": "e_dmg_mortar", "p": 5 },
            { "u": "upgrade_missile", "n": "e_dmg_missile", "p": 1 }, { "u": "upgrade_mines", "n": "e_dmg_mines", "p": 1 }
          ],
          "car_classes": [{ "c": 0, "ml": 1 }],
          "materials0": [{ "a": "1_5", "d": "2_1", "e": "3_1", "g": "-" }, { "a": "4_1" }],
          "materials111": [{ "a": "4_2" }]
        }
        """;

    /// <summary>
    /// The points 100, 200 and 400 give a different sum for each choice of weapons, so a total
    /// shows which ones were counted. The speed rows are evenly spaced: 100 more ps adds 10 to ms.
    /// </summary>
    const string Values = """
        {
          "car_upgrades_base_virtual_pts": [
            { "c": "necrolancer", "n": 100, "s": 100, "r": 100, "h": 200, "sh": 100, "np": 1, "sp": 1, "rp": 2, "hp": 1, "shp": 1, "acc": 20, "accm": 120 },
            { "c": "rusty", "n": 100, "s": 100, "r": 100, "h": 100, "sh": 100, "np": 1, "sp": 1, "rp": 1, "hp": 1, "shp": 1, "acc": 20, "accm": 120 }
          ],
          "car_bonus": [{ "c": "necrolancer", "e0": 1, "e7": 0.25 }],
          "weapon_upgrades_base_virtual_pts": [{ "weapon": "mortar", "pts": 100 }, { "weapon": "missile", "pts": 200 }, { "weapon": "mines", "pts": 400 }],
          "speed_effect_settings": [{ "ps": 0, "ms": 140 }, { "ps": 100, "ms": 150 }, { "ps": 200, "ms": 160 }],
          "ram_static_effect_settings": [{ "pr": 10, "dp": 0.5 }, { "pr": 20, "dp": 0.25 }]
        }
        """;
}
