/*
 * Runs the two weapon slots of the home screen: which list is open, which weapons may be picked
 * and which are fitted. A click on a slot goes to SelectSlot, and a click on a weapon to Choose,
 * which stores an owned weapon in UserSettings and raises selectWeapon, or opens noWeaponPanel for
 * one not owned. TakeSlotColors must run before a slot is drawn, since the other methods use its
 * colours. The two mustOpen flags outlive a closing of the screen, and OpenSlots acts on them at
 * the next opening.
 */
namespace Darodo.Menus;

public sealed partial class GarageScreen
{
    /// <summary>Puts a weapon on the showroom car, and gives the place to look at.</summary>
    public delegate Node? SelectWeapon(WeaponType weaponType, bool isFront, bool withHologram);

    public Node slotsPool = null!;
    public WeaponSlot frontWeaponSlot = null!;
    public WeaponSlot backWeaponSlot = null!;
    public Node noWeaponPanel = null!;
    public Label l_noWeaponTitle = null!;

    /// <summary>Covers the rest of the screen while a list is open.</summary>
    public Sprite blackWall = null!;

    // The list is open, or is to be when the screen next opens.
    public bool mustOpenFrontWeaponSlectionPanel;
    public bool mustOpenBackWeaponSlectionPanel;

    Color slotColorIdle;
    Color slotColorSelected;
    Color slotColorDisabled;
    WeaponType weaponToOpen;

    public static event SelectWeapon? selectWeapon;
    public static event Action? weaponSelectActive;

    /// <summary>
    /// A list keeps its open state while the screen is hidden, so the screen itself is tested too.
    /// </summary>
    public bool HasOpenSlot => Node.Active && (frontWeaponSlot.IsOpen || backWeaponSlot.IsOpen);

    public void SetMustOpenFrontSlot() => mustOpenFrontWeaponSlectionPanel = true;

    public void SetMustOpenBackSlot() => mustOpenBackWeaponSlectionPanel = true;

    public void SelectSlot(WeaponSlot slot)
    {
        weaponSelectActive?.Invoke();
        // Read before CloseSlots, which hides both lists. Read after it, a click on an open slot
        // would open it again instead of closing it.
        bool opens = !slot.IsOpen;
        CloseSlots();
        if (!opens)
            return;
        // Set only after CloseSlots, which clears both flags.
        mustOpenFrontWeaponSlectionPanel = slot == frontWeaponSlot;
        mustOpenBackWeaponSlectionPanel = slot == backWeaponSlot;
        slot.ShowList(true, slotColorSelected);
        RaiseWall(true);
    }

    /// <summary>
    /// Leaves the mustOpen flags alone, unlike CloseSlots. OpenSlots relies on that.
    /// </summary>
    public void DeselectSlot(WeaponSlot slot)
    {
        slot.ShowList(false, slotColorIdle);
        RaiseWall(false);
    }

    public void CloseSlots()
    {
        DeselectSlot(frontWeaponSlot);
        DeselectSlot(backWeaponSlot);
        mustOpenFrontWeaponSlectionPanel = mustOpenBackWeaponSlectionPanel = false;
    }

    public void FrontWeaponClicked(GarageWeaponInfo choice) => Choose(choice, front: true);

    public void BackWeaponClicked(GarageWeaponInfo choice) => Choose(choice, front: false);

    public void AssignWeaponToFrontSlot(GarageWeaponInfo choice, bool withCarPowerUpg)
    {
        UserSettings.Instance.FrontWeapon = choice.type;
        ShowWeapon(frontWeaponSlot, choice, withCarPowerUpg);
    }

    public void AssignWeaponToBackSlot(GarageWeaponInfo choice, bool withCarPowerUpg)
    {
        UserSettings.Instance.BackWeapon = choice.type;
        ShowWeapon(backWeaponSlot, choice, withCarPowerUpg);
    }

    public void GoToWeaponsClicked() => WeaponUpgradePanel.instance?.selectedWeapon = weaponToOpen;

    public void ActivateBoughtWeapons()
    {
        // The choice of an empty slot is passed over and keeps the isBought it has; Choose needs
        // true there to let a slot be emptied.
        foreach (var choice in frontWeaponSlot.Choices.Concat(backWeaponSlot.Choices))
            if (choice.type != WeaponType.None)
                SetWeaponIsBought(choice, UserSettings.Instance.WeaponOwned(choice.type));
    }

    /// <summary>
    /// A weapon that is not owned is only dimmed. It still takes clicks, and Choose reads isBought
    /// to decide what they do.
    /// </summary>
    public void SetWeaponIsBought(GarageWeaponInfo choice, bool bought)
    {
        var frame = choice.Node.Require<Button>();
        choice.isBought = bought;
        (frame.NormalColor, frame.PressedColor) = bought
            ? (slotColorIdle, slotColorSelected)
            : (slotColorDisabled * 0.8f, slotColorDisabled);
        frame.SetState(ButtonState.Normal, instant: true);
        choice.s_icon.Color = bought ? Color.White : slotColorDisabled * 0.8f;
        choice.s_glow?.Enabled = bought;
    }

    static void MountWeapons()
    {
        selectWeapon?.Invoke(UserSettings.Instance.FrontWeapon, isFront: true, withHologram: false);
        selectWeapon?.Invoke(UserSettings.Instance.BackWeapon, isFront: false, withHologram: false);
    }

    /// <summary>
    /// Must run before the first ShowList, which overwrites the button's normal colour: later, the
    /// selected colour could be taken for the idle one.
    /// </summary>
    void TakeSlotColors()
    {
        var model = frontWeaponSlot.button;
        slotColorIdle = model.NormalColor;
        slotColorSelected = model.PressedColor;
        slotColorDisabled = model.DisabledColor;
    }

    void OpenSlots()
    {
        // Both lists are closed first because SelectSlot toggles: a list left open would be shut
        // by CheckIfSlotWasOpen instead of opened.
        DeselectSlot(frontWeaponSlot);
        DeselectSlot(backWeaponSlot);
        ActivateBoughtWeapons();
        CheckIfSlotWasOpen();
        frontWeaponSlot.Fill(UserSettings.Instance.FrontWeapon);
        backWeaponSlot.Fill(UserSettings.Instance.BackWeapon);
    }

    void CheckIfSlotWasOpen()
    {
        // With both flags set the front slot wins, and SelectSlot then clears the flag of the back
        // one.
        if (mustOpenFrontWeaponSlectionPanel)
            SelectSlot(frontWeaponSlot);
        else if (mustOpenBackWeaponSlectionPanel)
            SelectSlot(backWeaponSlot);
    }

    void Choose(GarageWeaponInfo choice, bool front)
    {
        // Nothing is stored or mounted on this path. The weapon is kept in weaponToOpen for
        // GoToWeaponsClicked, and the list stays open.
        if (!choice.isBought)
        {
            weaponToOpen = choice.type;
            l_noWeaponTitle.Text = Strings.Instance.get_weaponname(choice.type).ToUpperInvariant();
            noWeaponPanel.Active = true;
            return;
        }
        if (front)
            AssignWeaponToFrontSlot(choice, withCarPowerUpg: true);
        else
            AssignWeaponToBackSlot(choice, withCarPowerUpg: true);
        CloseSlots();
        // HomeYaw goes before the yaw of the weapon's usual view. With no roster entry the camera
        // is not turned.
        if (WeaponRoster.Find(choice.type) is { } weapon)
            CamMouseOrbit.Instance?.SetCamRotation(weapon.HomeYaw ?? weapon.View.Yaw, 15);
        GarageEffectsHandler.Instance?.ApplyEffect(
            front
                ? GarageEffectsHandler.EffectType.FWeaponSelection
                : GarageEffectsHandler.EffectType.BWeaponSelection
        );
    }

    void ShowWeapon(WeaponSlot slot, GarageWeaponInfo choice, bool withCarPowerUpg)
    {
        selectWeapon?.Invoke(choice.type, slot == frontWeaponSlot, false);
        slot.Show(choice);
        if (withCarPowerUpg)
            carPowerView.UpdatePower(CarIDs.None, true, 0);
    }

    void RaiseWall(bool raised)
    {
        // The hit box goes with the shade: at zero alpha alone, an unseen wall could still take
        // clicks.
        blackWall.Node.Require<HitBox>().Enabled = raised;
        blackWall.Alpha = raised ? 0.5f : 0;
    }
}
