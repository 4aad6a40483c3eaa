/*
 * Turns a weapon type into a new model, hologram or dropped shell. The type is looked up as an
 * index into a path array, and the template at that path is loaded on first use and kept in a
 * dictionary for later copies. LoadAll fills the three dictionaries ahead of need, and destroying
 * the holder empties them. Other code reaches the current holder through Instance.
 */
namespace Darodo.Racing;

/// <summary>Hands out copies of the weapons' models, and keeps their templates for the scene.</summary>
public sealed class WeaponHolder : Component
{
    /// <summary>
    /// Must stay above shellSet, which is built from it: static fields are initialised in the order
    /// they are written. Rows without a shell are left out here, so that an index into this array
    /// also fits shellSet.
    /// </summary>
    static readonly WeaponRow[] Droppers =
    [
        .. WeaponRoster
            .InOrder(WeaponType.Mine, WeaponType.Oil, WeaponType.Funnybombs)
            .Select(type => WeaponRoster.Find(type)!)
            .Where(row => row.Shell is not null),
    ];

    public static readonly string[] weaponSet = [.. WeaponRoster.Rows.Select(row => row.Mounted)];

    /// <summary>
    /// Built from the same rows in the same order as weaponSet, which lets one index serve both.
    /// </summary>
    public static readonly string[] hologramSet = [.. WeaponRoster.Rows.Select(row => row.Hologram)];

    public static readonly string[] shellSet = [.. Droppers.Select(row => row.Shell!.Value.Path)];

    readonly Dictionary<WeaponType, Template?> loadedWeapons = [];
    readonly Dictionary<WeaponType, Template?> loadedShells = [];
    readonly Dictionary<WeaponType, Template?> loadedHolograms = [];

    public static WeaponHolder? Instance { get; private set; }

    /// <summary>The place in <see cref="weaponSet"/> and <see cref="hologramSet"/>; -1 for no track weapon.</summary>
    public static int GetWeaponIndex(WeaponType type) =>
        Array.IndexOf(WeaponRoster.Rows, WeaponRoster.Find(type));

    /// <summary>The place in <see cref="shellSet"/>; -1 for a weapon that drops nothing.</summary>
    public static int GetShellIndex(WeaponType type) => Array.IndexOf(Droppers, WeaponRoster.Find(type));

    /// <summary>
    /// Starts by forgetting, so templates kept earlier are loaded again. The results are ignored
    /// here; the calls matter for what they store.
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
    /// Null when the type has no row or its template did not load.
    /// </summary>
    public Node? GetWeapon(WeaponType type) => WeaponTemplate(type)?.Instantiate();

    /// <summary>A showpiece of what a back weapon drops.</summary>
    public Node? GetFakeWeapon(WeaponType type) => ShellTemplate(type)?.Instantiate();

    public Node? GetHologram(WeaponType type) => HologramTemplate(type)?.Instantiate();

    /// <summary>
    /// The holder created last takes over from an earlier one.
    /// </summary>
    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        Forget();
        // If a newer holder has already taken over, it must stay in place when this one goes.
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
        // A type without a path ends here and leaves no entry.
        if (index < 0)
            return null;
        // Tests for the key, not for a null template, so a load that gave null is remembered and
        // not tried again until Forget.
        if (!loaded.TryGetValue(type, out var template))
            loaded[type] = template = Assets.Load<Template>(paths[index]);
        return template;
    }
}
