namespace Darodo.Racing;

/// <summary>A car's weapon mount. It carries all weapons, each on its own pivot, and shows the two in use.</summary>
public sealed class WeaponInitializer : Component
{
    public static readonly WeaponType[] wType = WeaponRoster.InOrder(
        WeaponType.Machinegun,
        WeaponType.RocketLauncher,
        WeaponType.Electrogun,
        WeaponType.Mortar,
        WeaponType.DrainGun,
        WeaponType.Plasmaball,
        WeaponType.Mine,
        WeaponType.Funnybombs,
        WeaponType.Oil
    );

    /// <summary>In the order of <see cref="wType"/>; none before the first installation.</summary>
    public Node?[]? weapons;

    readonly Dictionary<WeaponType, List<Renderer>> shadows = [];
    List<WeaponTypeDetector> pivots = [];

    public WeaponClass? FrontWeapon { get; set; }
    public WeaponClass? BackWeapon { get; set; }

    /// <summary>Shows a pair. A slot that is given no weapon keeps its old one, hidden.</summary>
    public void Init(WeaponType frontWeapon, WeaponType backWeapon)
    {
        if (weapons is null)
            CreateAllWeapons();
        FrontWeapon?.Node.Active = false;
        BackWeapon?.Node.Active = false;
        FrontWeapon = Show(frontWeapon) ?? FrontWeapon;
        BackWeapon = Show(backWeapon) ?? BackWeapon;
    }

    /// <summary>Stops at the first weapon that has no pivot or no template.</summary>
    public void CreateAllWeapons()
    {
        if (WeaponHolder.Instance is null)
            return;
        weapons = new Node?[wType.Length];
        for (int i = 0; i < wType.Length && CreateWeapon(wType[i]) is { } weapon; i++)
        {
            weapon.Active = false;
            weapons[i] = weapon;
        }
    }

    /// <summary>A new copy of the weapon, mounted and shown.</summary>
    public Node? CreateWeapon(WeaponType weaponType)
    {
        if (
            GetPivot(weaponType) is not { } pivot
            || WeaponHolder.Instance?.GetWeapon(weaponType) is not { } weapon
        )
            return null;
        Mount(weapon, pivot, weaponType);
        return weapon;
    }

    public Node? GetPivot(WeaponType type) => pivots.Find(pivot => pivot.weaponType == type)?.Node;

    /// <summary>Switches whatever the car's model itself has under a pivot.</summary>
    public void EnableShadow(WeaponType type, bool b)
    {
        foreach (var renderer in shadows.GetValueOrDefault(type, []))
            renderer.Enabled = b;
    }

    protected override void OnCreated()
    {
        pivots = Node.GetAllBelow<WeaponTypeDetector>();
        foreach (var pivot in pivots)
            shadows.TryAdd(pivot.weaponType, pivot.Node.GetAllBelow<Renderer>());
    }

    WeaponClass? Show(WeaponType type)
    {
        var weapon = weapons?.ElementAtOrDefault(Array.IndexOf(wType, type));
        weapon?.Active = true;
        return weapon?.Get<WeaponClass>();
    }

    static void Mount(Node weapon, Node pivot, WeaponType type)
    {
        if (pivot.Children is [var first, var second, ..] && weapon.Get<MachineGun>() is { } twins)
        {
            weapon.SetPose(pivot.Position, pivot.Rotation);
            twins.LocalSetOfTwinGuns(first, second);
        }
        weapon.SetParent(pivot);
        weapon.LocalPosition = Vector3.Zero;
        weapon.LocalRotation = Quaternion.Identity;
        weapon.Get<WeaponClass>()?.CorrectWeaponDirection();

        if (weapon.Get<GunInfo>() is not { } gun)
            return;
        gun.Load(Weapons.Instance.GetGunInfoStruct(type));
        if (ResourcesClass.instance?.AISettings?.AggressionWith(type) is { } aggression)
            gun.usageProbability = aggression;
    }
}
