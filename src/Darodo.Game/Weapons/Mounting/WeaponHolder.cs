/*
 * Finds the template for a weapon type and hands out new instances of it as a weapon, a hologram
 * or a dropped shell. Each getter goes through its template method to Load, which picks a path by
 * index and keeps the result in the dictionary for that kind. LoadAll fills the dictionaries ahead
 * of use; otherwise each entry is loaded when first asked for. The indices tie the switches to the
 * path arrays, so the two must change together.
 */
namespace Darodo.Game;

/// <summary>Hands out copies of the weapons' models, and keeps their templates for the scene.</summary>
public sealed class WeaponHolder : Component
{
    /// <summary>
    /// The order must match GetWeaponIndex: a Mine gives 3, which is MineDumper here and
    /// Mines_Upgrade in hologramSet.
    /// </summary>
    public static readonly string[] weaponSet =
    [
        "Race Weapons/DrainGun",
        "Race Weapons/FunnyBomb",
        "Race Weapons/Laser",
        "Race Weapons/MineDumper",
        "Race Weapons/Motrar",
        "Race Weapons/OilTank",
        "Race Weapons/Plasmaball",
        "Race Weapons/Rocketlauncher",
        "Race Weapons/MachineGun",
    ];

    /// <summary>
    /// Shares its indices with weaponSet even where the names differ: an Electrogun gives 2, which
    /// is Laser there and Electrogun_Upgrade here.
    /// </summary>
    public static readonly string[] hologramSet =
    [
        "Holograms/DrainGun_Upgrade",
        "Holograms/FunnyBombs_Upgrade",
        "Holograms/Electrogun_Upgrade",
        "Holograms/Mines_Upgrade",
        "Holograms/Mortar_Upgrade",
        "Holograms/Oil Barrep_Upgrade",
        "Holograms/Plasmaball_Upgrade",
        "Holograms/Rocketlauncher_Upgrade",
        "Holograms/Machinegun(L)_Upgrade",
    ];

    /// <summary>
    /// This set has its own numbering through GetShellIndex: a Mine is 0 here, not 3.
    /// </summary>
    public static readonly string[] shellSet =
    [
        "Menu Projectiles/Menu_Mine",
        "Menu Projectiles/Oil Barrel",
        "Menu Projectiles/TheFunnyBombMenu",
    ];

    readonly Dictionary<WeaponType, Template?> loadedWeapons = [];
    readonly Dictionary<WeaponType, Template?> loadedShells = [];
    readonly Dictionary<WeaponType, Template?> loadedHolograms = [];

    public static WeaponHolder? Instance { get; private set; }

    /// <summary>The place in <see cref="weaponSet"/> and <see cref="hologramSet"/>; -1 for no track weapon.</summary>
    public static int GetWeaponIndex(WeaponType type) =>
        type switch
        {
            WeaponType.DrainGun => 0,
            WeaponType.Funnybombs => 1,
            WeaponType.Electrogun => 2,
            WeaponType.Mine => 3,
            WeaponType.Mortar => 4,
            WeaponType.Oil => 5,
            WeaponType.Plasmaball => 6,
            WeaponType.RocketLauncher => 7,
            WeaponType.Machinegun => 8,
            _ => -1,
        };

    /// <summary>The place in <see cref="shellSet"/>; -1 for a weapon that drops nothing.</summary>
    public static int GetShellIndex(WeaponType type) =>
        type switch
        {
            WeaponType.Mine => 0,
            WeaponType.Oil => 1,
            WeaponType.Funnybombs => 2,
            _ => -1,
        };

    /// <summary>
    /// The returned templates are ignored because the calls serve to fill the dictionaries.
    /// Clearing them first makes each template be requested anew.
    /// </summary>
    public void LoadAll()
    {
        Forget();
        foreach (var type in Enum.GetValues<WeaponType>())
        {
            WeaponTemplate(type);
            HologramTemplate(type);
            ShellTemplate(type);
        }
    }

    /// <summary>
    /// Gives null when the type has no index or its template is null.
    /// </summary>
    public Node? GetWeapon(WeaponType type) => WeaponTemplate(type)?.Instantiate();

    /// <summary>A showpiece of what a back weapon drops.</summary>
    public Node? GetFakeWeapon(WeaponType type) => ShellTemplate(type)?.Instantiate();

    public Node? GetHologram(WeaponType type) => HologramTemplate(type)?.Instantiate();

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        Forget();
        // If another holder has taken over Instance in the meantime, its reference must survive
        // this one's destruction.
        if (Instance == this)
            Instance = null;
    }

    Template? WeaponTemplate(WeaponType type) => Load(loadedWeapons, type, weaponSet, GetWeaponIndex(type));

    Template? ShellTemplate(WeaponType type) => Load(loadedShells, type, shellSet, GetShellIndex(type));

    Template? HologramTemplate(WeaponType type) =>
        Load(loadedHolograms, type, hologramSet, GetWeaponIndex(type));

    void Forget()
    {
        loadedWeapons.Clear();
        loadedShells.Clear();
        loadedHolograms.Clear();
    }

    static Template? Load(Dictionary<WeaponType, Template?> loaded, WeaponType type, string[] paths, int index)
    {
        // Types without a path leave here, before the array is indexed and without an entry in the
        // dictionary.
        if (index < 0)
            return null;
        // The test is for the key and not the value, so a stored null also counts as loaded and is
        // not requested again until Forget.
        if (!loaded.TryGetValue(type, out var template))
            loaded[type] = template = Assets.Load<Template>(paths[index]);
        return template;
    }
}
