/*
 * Builds items12.json from the car, weapon and material definitions in one pass. Generate hands a
 * single dictionary to the Add methods, and each puts its lists in under keys of its own. The
 * lists refer to one another by id and number, so both sides of a reference come from the same
 * helper: Effects for chips, ParentId for weapons, Materials.Number for materials. Most entries
 * are lazy queries that run only when they are enumerated, so they must not rest on anything that
 * changes after they are built.
 */
using Darodo.Career;

namespace Darodo.Tables;

/// <summary>Writes the catalogue, the drop rules and the upgrade chains.</summary>
sealed class ItemTables : ITableGenerator
{
    const int PiecesPerCollection = 3;
    const int EventsPerChapter = 7;
    /// <summary>
    /// Equals CarLadder.MaxLevel of the top grade, so that the weapons' chains and the best cars'
    /// end at the same level. Change the two together.
    /// </summary>
    const int TopWeaponStage = 74;

    // A cost is the virtual points of one real unit: 100 points are 2000 ms of nitro, 125 ram, 1000 health, 500 shield.
    static readonly (string Chip, string Effect, double Cost)[] PartEffects =
    [
        ("upgrade_nitro", "e_nitro", 0.05),
        ("upgrade_speed", "e_speed", 1),
        ("upgrade_ram", "e_ram_dmg", 0.8),
        ("upgrade_health", "e_health", 0.1),
        ("upgrade_shield", "e_shield", 0.2),
    ];

    public void Generate(TableSet tables)
    {
        var file = new Dictionary<string, object>();
        AddCatalogue(file);
        AddCollections(file);
        AddDropChances(file);
        AddChips(file);
        AddChains(file);
        // The eight grades split into four classes of two: grade 5 (A+) gives cl 2 and scl 1. The
        // start level is asked for by car, not by grade, because the three specials start one
        // grade higher.
        file["car_classes"] = CarLadder.All.Select(car => new
        {
            c = car.Id,
            cl = car.Grade / 2,
            scl = car.Grade % 2,
            blo = CarLadder.StartLevel(car),
            ml = CarLadder.MaxLevel(car.Grade),
            p = car.Grade,
            etp = car.Grade,
        });
        tables.Add("items12.json", file);
    }

    /// <summary>
    /// The property names become the keys in the file, so renaming one changes what is shipped. An
    /// argument left out is written as 0, not omitted.
    /// </summary>
    static object Row(
        string name,
        string type,
        int rarity = 0,
        int parent = 0,
        bool collectable = false,
        int vipLevel = 0,
        int classicLevel = 0
    ) =>
        new
        {
            n = name,
            t = type,
            r = rarity,
            p = parent,
            c = collectable ? 1 : 0,
            l = vipLevel,
            lc = classicLevel,
        };

    static void AddCatalogue(Dictionary<string, object> file)
    {
        // Rarity is the outer loop, as in Materials.Number, so the ids run from m_70 to m_99
        // without a gap. Rarity 2 is reached at player level 2 * 14 * 4 / 3 = 37, which puts it in
        // classic crates from 36 and in VIP crates from 33.
        file["item_list_materials"] =
            from rarity in Enumerable.Range(0, Materials.Rarities)
            from family in Materials.Families
            select Row(
                $"m_{Materials.Number(family, rarity)}",
                ItemTypes.Material,
                rarity,
                vipLevel: Materials.VipLevel(rarity),
                classicLevel: Materials.ClassicLevel(rarity)
            );
        file["item_list_cars"] = CarLadder.All.Select(car =>
            Row($"car_{car.Name}", "car", parent: car.Id, collectable: car.IsPro)
        );
        file["item_list_weapons"] = Arsenal.All.Select(weapon =>
            Row(
                $"weapon_{weapon.Name}",
                "weapon",
                parent: weapon.ParentId(),
                collectable: weapon.PiecesFrom != null
            )
        );
        // The parent is the effect's position in Effects: 0 to 4 for the car parts, then the
        // weapons from 5 in order of type. A new part effect would shift every weapon's number.
        file["item_list_upgrades"] = Effects()
            .Select((effect, index) => Row(effect.Chip, ItemTypes.Upgrade, parent: index));
        file["item_list_boosters"] = ((string[])["nitro", "health", "shield", "damage"]).Select(name =>
            Row($"booster_{name}", ItemTypes.Booster, rarity: 1)
        );
        file["item_list_currencies"] = new[]
        {
            Row(Currencies.Cash, ItemTypes.Currency),
            Row(Currencies.Credits, ItemTypes.Currency, rarity: 1),
            Row(Currencies.Xp, ItemTypes.Currency, rarity: 1),
            Row(Currencies.Medals, ItemTypes.Currency),
            Row(Currencies.Fuel, ItemTypes.Currency),
        };
        // Fuel would be stored instead of granted, and medals are earned by racing.
        file["item_excluded_items"] = ((string[])[Currencies.Fuel, Currencies.Medals]).Select(n => new { n });
    }

    static void AddCollections(Dictionary<string, object> file)
    {
        // The first boss's Pro version gets From = 7, the second's 14, and so on. Weapons bring
        // their own value in PiecesFrom.
        var cars = CarLadder
            .BossCars.Select(CarLadder.ProOf)
            .Select((pro, boss) => (pro.Name, pro.Id, From: (boss + 1) * EventsPerChapter));
        var weapons = Arsenal
            .All.Where(weapon => weapon.PiecesFrom != null)
            .Select(weapon => (weapon.Name, Id: weapon.ParentId(), From: weapon.PiecesFrom!.Value));
        // Cars come before weapons, so one more boss moves each weapon collection to a later list.
        var collections = cars.Concat(weapons).ToList();

        // The game reads lists 3, 4 and 6 to 31.
        var lists = Enumerable.Range(3, 29).Where(list => list != 5);
        // Zip pairs the 28 list numbers with the collections in order and stops at the shorter
        // side: the first three go to lists 3, 4 and 6. Pieces count from 1, because
        // CampaignRewards gives the first as "_1".
        foreach (var (list, collection) in lists.Zip(collections))
            file[$"item_list_collectables_{list}"] = Enumerable
                .Range(1, PiecesPerCollection)
                .Select(piece => Row($"c_{collection.Name}_{piece}", ItemTypes.Piece, parent: collection.Id));
        file["item_list_collectables_res"] = collections.Select(collection => new
        {
            id = collection.Id,
            si = collection.From,
            m = 0,
        });
    }

    // A draw tries each kind equally often, so what a row's chances add up to is that kind's weight in the mix.
    static void AddDropChances(Dictionary<string, object> file)
    {
        // In the race table materials add up to 1 and currency to 0.3, so about 77% of the mix is
        // materials (1 / 1.3).
        static object[] Table(double[] classic, double[] vip, double[] race) =>
            [
                Chances("classic", classic),
                Chances("vip", vip),
                Chances("seasons", race),
                Chances("revenge", race),
            ];
        // Needs one value for each of the five rarities; a shorter array would throw.
        static object Chances(string t, double[] r) =>
            new
            {
                t,
                r0 = r[0],
                r1 = r[1],
                r2 = r[2],
                r3 = r[3],
                r4 = r[4],
            };
        double[] never = [0, 0, 0, 0, 0];

        // The newest rarity that a player's crates hold is the one needed, so each is likelier than all below it together.
        file["drop_chances_material"] = Table(
            classic: [0.012, 0.03, 0.08, 0.22, 0.3],
            vip: [0.01, 0.03, 0.09, 0.27, 0.6],
            race: [0.5, 0.25, 0.15, 0.07, 0.03]
        );
        // Pieces are written with rarity 0, so only the first column has a chance.
        file["drop_chances_collectable"] = Table(
            classic: [0.006, 0, 0, 0, 0],
            vip: [0.03, 0, 0, 0, 0],
            race: never
        );
        file["drop_chances_currency"] = Table(
            classic: never,
            vip: [0.003, 0.004, 0, 0, 0],
            race: [0.3, 0, 0, 0, 0]
        );
        // Boosters never unlock, so one would be a prize that cannot be used.
        file["drop_chances_booster"] = Table(never, never, never);
    }

    /// <summary>
    /// The cost makes 100 points worth exactly the weapon's Damage: at a damage of 40 a unit costs
    /// 2.5 points, and 100 / 2.5 = 40.
    /// </summary>
    static IEnumerable<(string Chip, string Effect, double Cost)> Effects() =>
        PartEffects.Concat(
            Arsenal.All.Select(weapon =>
                (
                    $"upgrade_{weapon.Name}",
                    $"e_dmg_{weapon.Name}",
                    UpgradeCurves.BasePoints / (double)weapon.Damage
                )
            )
        );

    /// <summary>
    /// Points are written as the gain over the base, so level 0 is all zeros, level 10 gives 28.01,
    /// 15.83 and 20, and level -1 gives -2.44, -1.58 and -2. Rows 100 to 199 repeat level 99.
    /// </summary>
    static void AddChips(Dictionary<string, object> file)
    {
        // Rows 200 to 202 are the levels -1 to -3.
        file["virtual_pts_per_level_2"] = Enumerable
            .Range(0, 203)
            .Select(row => row >= 200 ? 199 - row : Math.Min(row, UpgradeCurves.TopLevel))
            .Select(level => new
            {
                p = Math.Round(UpgradeCurves.Generic(level) - UpgradeCurves.BasePoints, 2),
                ps = Math.Round(UpgradeCurves.Speed(level) - UpgradeCurves.BaseSpeed, 2),
                pn = UpgradeCurves.Nitro(level) - UpgradeCurves.BasePoints,
            });
        // A step of rarity is worth two levels.
        var rarities = Enumerable.Range(0, Materials.Rarities);
        // The generic curve grows by a constant factor, so its modifier is a factor too and holds
        // at any level: rarity 4 gives 1.025^8 = 1.218, against a plain 8 for speed and nitro.
        file["virtual_pts_rarity_modifier"] = rarities.Select(rarity => new
        {
            modifier = Math.Round(UpgradeCurves.Generic(2 * rarity) / UpgradeCurves.BasePoints, 3),
            modifierspeed = 2 * rarity,
            modifiernitro = 2 * rarity,
        });
        file["effects_number"] = rarities.Select(_ => new { effectsnumber = 1 });
        file["upgrades_effects"] = Effects()
            .Select(effect => new
            {
                n = effect.Effect,
                u = effect.Chip,
                p = effect.Cost,
            });
    }

    static void AddChains(Dictionary<string, object> file)
    {
        for (int grade = 0; grade < CarLadder.Grades; grade++)
        {
            // The stages below may be enumerated after the loop has ended, when grade is already
            // 8. This variable is new in each pass, so the lambda can use it.
            int start = CarLadder.StartLevel(grade);
            file[$"materials{grade}"] = Enumerable
                .Range(0, CarLadder.MaxLevel(grade) - start + 1)
                .Select(stage =>
                {
                    // Dearer stages make the next car, rather than the old one, the way on.
                    int count = stage switch
                    {
                        < 6 => 1,
                        < 10 => 2,
                        _ => 3,
                    };
                    // Rarity follows the absolute level, but the count follows the stage within
                    // the chain. Grade 1 starts at level 7, so its stage 7 is level 14: rarity 1,
                    // two pieces, and "76_2" for nitro.
                    string Needs(Materials.Family family) => Slot(family, start + stage, count);
                    return new
                    {
                        a = Needs(Materials.Family.Nitro),
                        d = Needs(Materials.Family.Speed),
                        g = Needs(Materials.Family.Ram),
                        j = Needs(Materials.Family.Health),
                        m = Needs(Materials.Family.Shield),
                    };
                });
        }
        // Weapon chains start at level 0, so stage and level are the same. ParentId begins at 100,
        // which keeps these keys clear of the grades' 0 to 7.
        foreach (var weapon in Arsenal.All)
            file[$"materials{weapon.ParentId()}"] = Enumerable
                .Range(0, TopWeaponStage + 1)
                .Select(stage => new { a = Slot(Materials.Family.Weapon, stage, 1) });
    }

    static string Slot(Materials.Family family, int level, int count) =>
        $"{Materials.Number(family, Materials.RarityAt(level))}_{count}";
}
