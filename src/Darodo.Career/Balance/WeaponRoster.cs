/*
 * Holds one fixed table of weapons and answers questions from it. Rows is the place where values
 * are entered; the lookup by type and the ordered list are derived from it, so a new weapon needs
 * a WeaponType and a row. Find takes a type to its row without a search, through an array filled
 * once from Rows. InOrder puts the caller's types first and drops repeats: InOrder(Mine) gives
 * Mine, then DrainGun, Funnybombs, Electrogun, Mortar and so on.
 */
namespace Darodo.Career;

/// <summary>What the rules say of each weapon that a car can be armed with. Whatever lists weapons takes its list from here.</summary>
public static class WeaponRoster
{
    /// <summary>In the order of the models' paths.</summary>
    public static readonly WeaponRow[] Rows =
    [
        new(WeaponType.DrainGun, "draingun", IsFront: true, Damage: 450, Price: 20_000)
        {
            // What a row leaves out keeps the default of WeaponRow, often built from its name or
            // type. Here Picture becomes "draingun", Mounted "Race Weapons/DrainGun" and Hologram
            // "Holograms/DrainGun_Upgrade", while the BonusKey below replaces "e_wpn_draingun".
            Priority = 3,
            PiecesFrom = 60,
            BonusKey = "e_wpn_dg",
            CameraShake = 2,
            PropPush = 0,
            View = (60, 15, new(0, 0.2f, 0)),
            HomeYaw = 120,
        },
        new(WeaponType.Funnybombs, "bombs", IsFront: false, Damage: 240, Price: 2500)
        {
            Picture = "funny_bombs",
            BonusKey = "e_wpn_fb",
            View = (75, 10, default),
            Shell = ("Menu Projectiles/TheFunnyBombMenu", new(-3, 0, 0)),
            Mounted = "Race Weapons/FunnyBomb",
            Hologram = "Holograms/FunnyBombs_Upgrade",
        },
        new(WeaponType.Electrogun, "laser", IsFront: true, Damage: 190, Price: 10_000)
        {
            PiecesFrom = 35,
            View = (45, 20, new(-0.2f, 0.3f, 0)),
            Mounted = "Race Weapons/Laser",
        },
        new(WeaponType.Mine, "mines", IsFront: false, Damage: 360, Price: 1200)
        {
            BonusKey = "e_wpn_mine",
            View = (90, 15, new(0, 0.3f, 0)),
            Shell = ("Menu Projectiles/Menu_Mine", new(0.8f, 0, -1.8f)),
            UpgradeShellOffset = new(2.4f, 0, -1.8f),
            Mounted = "Race Weapons/MineDumper",
            Hologram = "Holograms/Mines_Upgrade",
        },
        new(WeaponType.Mortar, "mortar", IsFront: true, Damage: 100, Price: 5000)
        {
            PiecesFrom = 15,
            HasBlast = true,
            Picture = "new_mortar",
            View = (120, 15, new(0, 0.2f, 0)),
            Mounted = "Race Weapons/Motrar",
        },
        new(WeaponType.Oil, "oil", IsFront: false, Damage: 130, Price: 7000)
        {
            PiecesFrom = 25,
            CameraShake = 0.1f,
            PropPush = 0,
            View = (105, 10, new(0, 0.3f, 0)),
            HomeYaw = 90,
            Shell = ("Menu Projectiles/Oil Barrel", new(-2.9f, 0, 0.5f)),
            Mounted = "Race Weapons/OilTank",
            Hologram = "Holograms/Oil Barrep_Upgrade",
        },
        new(WeaponType.Plasmaball, "exploder", IsFront: false, Damage: 400, Price: 14_000)
        {
            Priority = 4,
            PiecesFrom = 45,
            HasBlast = true,
            Picture = "energy_exploder",
            BonusKey = "e_wpn_ex",
            CameraShake = 7,
            View = (35, 20, new(0, 0.3f, 0)),
        },
        new(WeaponType.RocketLauncher, "missile", IsFront: true, Damage: 310, Price: 500)
        {
            Priority = 3,
            Picture = "missle",
            BonusKey = "e_wpn_rl",
            View = (160, 10, new(0.2f, 0.2f, 0)),
            Mounted = "Race Weapons/Rocketlauncher",
            Hologram = "Holograms/Rocketlauncher_Upgrade",
        },
        new(WeaponType.Machinegun, "machinegun", IsFront: true, Damage: 41, Price: 800)
        {
            BonusKey = "e_wpn_mg",
            CameraShake = 1,
            PropPush = 5,
            View = (-60, 20, new(-0.2f, 0.2f, 0)),
            Mounted = "Race Weapons/MachineGun",
            Hologram = "Holograms/Machinegun(L)_Upgrade",
        },
    ];

    /// <summary>
    /// Must stay below Rows: static fields are initialised in textual order, and Rows would still
    /// be null above it. Enum.GetValues sorts by value, so a slot matches (int)type only while the
    /// values of WeaponType run from 0 without gaps or duplicates. A type without a row gets a null
    /// slot.
    /// </summary>
    static readonly WeaponRow?[] ByType =
    [
        .. Enum.GetValues<WeaponType>().Select(type => Array.Find(Rows, row => row.Type == type)),
    ];

    /// <summary>
    /// A number outside the array gives null, just like a type without a row, so the caller has to
    /// handle null.
    /// </summary>
    public static WeaponRow? Find(WeaponType type) => ByType.ElementAtOrDefault((int)type);

    /// <summary>All weapons. A list that something goes by names its order, and a weapon that is new to it comes last.</summary>
    public static WeaponType[] InOrder(params IEnumerable<WeaponType> first) =>
        [.. first.Union(Rows.Select(row => row.Type))];
}
