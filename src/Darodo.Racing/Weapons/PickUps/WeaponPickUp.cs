/*
 * Init settles which weapon is offered and has the subclass show it; from then on a car with
 * weapon slots gets it on entering the trigger. The weapon goes into the front or back slot, the
 * ammunition is recharged, and for the player the HUD and the aim are updated. Nothing is used up,
 * so the next car is served at once.
 */
namespace Darodo.Racing;

/// <summary>A place on the track that hands its weapon, fully loaded, to every car that passes.</summary>
public abstract class WeaponPickUp : Component
{
    /// <summary>In the order of the modules' model paths.</summary>
    public static readonly WeaponType[] FrontWeapons = ByName(front: true);

    /// <inheritdoc cref="FrontWeapons"/>
    public static readonly WeaponType[] BackWeapons = ByName(front: false);

    public ParticleEmitter? emittier;
    public WeaponType weaponType;
    public float timeToRecharge = 0.9f; // seconds of the flash on the player's screen
    public Color colorRecharge;

    ModulePickUpEffect? pickUpEffect;
    AudioController? weaponSound;

    protected bool IsFrontWeapon => !BackWeapons.Contains(weaponType);

    public void Init()
    {
        pickUpEffect = Node.GetBelow<ModulePickUpEffect>(includeInactive: true);
        pickUpEffect?.Node.Active = false;
        emittier?.StartColor = colorRecharge.WithAlpha(1);
        emittier?.Enabled = true;
        // A type on neither list counts as front, since IsFrontWeapon only looks among the back
        // weapons. It is replaced here, before ShowWeapon reads it.
        if (IsFrontWeapon && !FrontWeapons.Contains(weaponType))
            weaponType = WeaponType.RocketLauncher;
        ShowWeapon();
    }

    /// <summary>
    /// Sorts by the name's character codes, so renaming a weapon can shift its index and with it
    /// the model path that WeaponModule picks.
    /// </summary>
    static WeaponType[] ByName(bool front) =>
        [
            .. WeaponRoster
                .Rows.Where(row => row.IsFront == front)
                .Select(row => row.Type)
                .OrderBy(type => $"{type}", StringComparer.Ordinal),
        ];

    protected abstract void ShowWeapon();

    protected virtual void Announce(guicontrollers hud)
    {
        hud.SetWeapons();
        hud.ActivateWeaponIcons();
    }

    protected override void OnTriggerBegan(Collider other)
    {
        if (Hits.MortalCarOf(other.Node) is not { } car || car.Node.Get<CarWeapon>() is not { } slots)
            return;

        pickUpEffect?.Flash(ModuleType.Ammo, car.IsPlayer, colorRecharge, timeToRecharge);
        (weaponSound ??= AudioFactory.Attach("EMPT_WPN", Node))?.Play();
        // The list is front, then back; the other side's present weapon is passed along so that it
        // stays.
        slots.InstallWeapon(
            IsFrontWeapon
                ? [weaponType, slots.BackWeapon.GetWeaponType()]
                : [slots.FrontWeapon.GetWeaponType(), weaponType]
        );
        car.Recharge(ModuleType.Ammo, true, IsFrontWeapon, true, weaponType);

        if (!car.IsPlayer)
            return;
        if (guicontrollers.instance is { } hud)
            Announce(hud);
        AimGUIDynamic.instance?.SetVisible(true);
    }
}
