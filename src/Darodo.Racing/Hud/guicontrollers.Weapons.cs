/*
 * Links the mounted weapons to their slots on the screen. SetWeapons has to come first: it reads
 * the weapon types and registers FiredBulletFront and FiredBulletBack as listeners.
 * WeaponsInitialized then fills the slots with icons and ammo. FireForward and FireBack pass the
 * trigger to the weapon and show a sign when weapons are disabled or empty, while the counters
 * change through the listeners. isActive gates firing, and weaponActiveShown keeps the disabled
 * sign away once the active sign has been shown.
 */
namespace Darodo.Racing;

// The weapon icons, their counters and the three weapon signs.
public sealed partial class @guicontrollers
{
    public Sprite[] _iconsWeaponsSwipe = [];
    public Sprite[] _iconsWeaponsButtons = [];
    public WeaponSlotView front = null!;
    public WeaponSlotView back = null!;
    public SignatureMark signatureMark = null!;
    public Node weaponActive = null!;
    public Node weaponDisabled = null!;
    public Node weaponNoAmmo = null!;
    public AlphaTween taWeaponIsActive1 = null!;
    public AlphaTween ta_weaponDisabled = null!;
    public AlphaTween ta_weaponNoAmmo = null!;
    public Color colorInactive = Color.Red;
    public Color colorActive = Color.White;

    /// <summary>The player's weapons may fire.</summary>
    public bool isActive = true;
    public WeaponType frontWeapon;
    public WeaponType backWeapon;

    bool weaponActiveShown;

    public event Action? carReady;

    bool HasAnyWeapon => frontWeapon != WeaponType.None || backWeapon != WeaponType.None;

    public bool hasFrontWeaopon() => frontWeapon != WeaponType.None;

    /// <summary>Binds the counters to the weapons that are mounted now.</summary>
    public void SetWeapons()
    {
        FindPlayerCar();
        if (carWeapon is null)
            return;
        // Comes before the types change, since it goes by the old ones to decide which listeners
        // to remove.
        StopCountingShots();
        frontWeapon = carWeapon.FrontWeapon.GetWeaponType();
        backWeapon = carWeapon.BackWeapon.GetWeaponType();
        carWeapon.FrontWeapon.SetBulletFiredListener(FiredBulletFront);
        carWeapon.BackWeapon.SetBulletFiredListener(FiredBulletBack);
    }

    public void ActivateWeaponIcons()
    {
        if (frontWeapon == WeaponType.None)
            front.ShowEmpty();
        if (backWeapon == WeaponType.None)
            back.ShowEmpty();
        string frontName = PictureNames.GetWeaponSpriteName(frontWeapon);
        string backName = PictureNames.GetWeaponSpriteName(backWeapon);
        foreach (var icon in uiWeaponsSystem == SwipeLayout ? _iconsWeaponsSwipe : _iconsWeaponsButtons)
        {
            // Front is tried first, so a sprite name shared by both weapons goes to the front
            // slot.
            var slot =
                icon.SpriteName == frontName ? front
                : icon.SpriteName == backName ? back
                : null;
            icon.Enabled = slot is not null;
            slot?.ShowIcon(icon);
        }
    }

    public void ActivateWeaponAmountLabel(bool isFrontWeapon) =>
        (isFrontWeapon ? front : back).ShowCounter(true);

    public void WeaponsInitialized()
    {
        ActivateWeaponIcons();
        PickedRecharge(true);
    }

    public void PickedRecharge(bool isWeapon)
    {
        // False means that the pick-up was not for weapons, and the counters stay as they are.
        if (!isWeapon || carWeapon is null)
            return;
        front.Recharged(carWeapon.FrontWeapon.GetAmmo());
        back.Recharged(carWeapon.BackWeapon.GetAmmo());
    }

    /// <summary>
    /// carWeapon is set by now, because SetWeapons registers this listener after its null check.
    /// </summary>
    public void FiredBulletFront(int bulletsRemain) => Fired(front, carWeapon!.FrontWeapon, bulletsRemain);

    public void FiredBulletBack(int bulletsRemain) => Fired(back, carWeapon!.BackWeapon, bulletsRemain);

    public void SetUIActivityColor_Weapon(bool state, bool changeColor)
    {
        // weaponActiveShown keeps later calls from showing the sign again.
        if (state && !weaponActiveShown && HasAnyWeapon)
        {
            weaponActiveShown = weaponActive.Active = true;
            taWeaponIsActive1.Restart();
        }
        if (frontWeapon != WeaponType.None)
            ShowActivity(front, carWeapon!.FrontWeapon);
        if (backWeapon != WeaponType.None)
            ShowActivity(back, carWeapon!.BackWeapon);
        swipe_sprite.Color = state ? colorActive : colorInactive;
        // Raised at each call with state true, not just the first.
        if (state)
            carReady?.Invoke();

        void ShowActivity(WeaponSlotView slot, WeaponFunctionality weapon)
        {
            if (changeColor)
                slot.ShowLive(state);
            // Brought up to date even when the colours are left alone.
            slot.ShowAmmo(weapon.GetAmmo());
        }
    }

    public void FireForward(bool b)
    {
        FindPlayerCar();
        // A release passes the same gate as a press, so one that arrives while isActive is false
        // does not reach the weapon.
        if (isActive)
            Fire(front, carWeapon?.FrontWeapon, b);
        else if (!weaponActiveShown)
            ShowSign(weaponDisabled, ta_weaponDisabled);
    }

    public void FireBack(bool b)
    {
        FindPlayerCar();
        if (isActive)
            Fire(back, carWeapon?.BackWeapon, b);
        else if (!weaponActiveShown && HasAnyWeapon)
            ShowSign(weaponDisabled, ta_weaponDisabled);
    }

    public void WeaponIsActiveAnimationEnded() => weaponActive.Active = false;

    public void WeaponDisabledAnimationEnded() => weaponDisabled.Active = false;

    public void NoAmmoAnimationEnded() => weaponNoAmmo.Active = false;

    static void ShowSign(Node sign, AlphaTween tween)
    {
        // Repeated presses leave a visible sign alone; it can start afresh after its
        // AnimationEnded method has hidden it.
        if (sign.Active)
            return;
        sign.Active = true;
        tween.Restart();
    }

    void Fire(WeaponSlotView slot, WeaponFunctionality? weapon, bool pressed)
    {
        // The weapon hears of the release too, but the feedback below is for presses.
        bool accepted = weapon?.Fire(pressed) == true;
        if (!pressed || weapon is null)
            return;
        // A refused press with ammo left shows nothing; with 0 left, the no-ammo sign appears and
        // the slot flashes red.
        if (accepted)
            slot.Flash(Color.White);
        else if (weapon.WeaponPresent() && weapon.GetAmmo() <= 0)
        {
            ShowSign(weaponNoAmmo, ta_weaponNoAmmo);
            slot.Flash(Color.Red);
        }
    }

    void Fired(WeaponSlotView slot, WeaponFunctionality weapon, int bulletsRemain)
    {
        slot.ShowAmmo(bulletsRemain);
        // With 2 left the slot starts its reload; with 0 there is nothing to reload, and a message
        // says that the weapon is depleted.
        if (bulletsRemain > 0)
            slot.StartReload(weapon.GetTimeBetweenShots());
        else
            popupTexts.AddMessage(
                $"{Strings.Instance.get_weaponname(weapon.GetWeaponType())} {Strings.Instance.get_u("DEPLETED")}"
            );
    }

    void StopCountingShots()
    {
        if (frontWeapon != WeaponType.None)
            carWeapon?.FrontWeapon.UnsetBulletFiredListener(FiredBulletFront);
        if (backWeapon != WeaponType.None)
            carWeapon?.BackWeapon.UnsetBulletFiredListener(FiredBulletBack);
    }
}
