/*
 * Lets the player fit a front and a back weapon from two lists on the home screen. TakeSlotColors
 * must run before OpenSlots, which marks the owned weapons and shows the fitted ones. SelectSlot
 * opens a list, and a click on an entry reaches Choose, which either fits the weapon or shows the
 * panel for one not yet bought. The mustOpen flags carry an open list over to the next OpenSlots.
 */
namespace Darodo.Game;

public sealed partial class GarageScreen
{
    /// <summary>Puts a weapon on the showroom car, and gives the place to look at.</summary>
    public delegate Node? SelectWeapon(WeaponType weaponType, bool isFront, bool withHologram);

    const WeaponType weaponF = WeaponType.RocketLauncher;
    const WeaponType weaponB = WeaponType.Mine;

    public Node slotsPool = null!;
    public WeaponSlot frontWeaponSlot = null!;
    public WeaponSlot backWeaponSlot = null!;
    public Node noWeaponPanel = null!;
    public Label l_noWeaponTitle = null!;

    /// <summary>Covers the rest of the screen while a list is open.</summary>
    public Sprite blackWall = null!;

    Color slotColorIdle;
    Color slotColorSelected;
    Color slotColorDisabled;
    /// <summary>
    /// The unowned weapon clicked last, kept by Choose for GoToWeaponsClicked.
    /// </summary>
    WeaponType weaponToOpen;

    public static event SelectWeapon? selectWeapon;
    public static event Action? weaponSelectActive;

    public void SetMustOpenFrontSlot() => frontWeaponSlot.mustOpen = true;

    public void SetMustOpenBackSlot() => backWeaponSlot.mustOpen = true;

    public void SelectSlot(WeaponSlot slot)
    {
        weaponSelectActive?.Invoke();
        // Read before CloseSlots hides both lists, so that a click on an open slot closes it and
        // does not open it again.
        bool opens = !slot.IsOpen;
        CloseSlots();
        if (!opens)
            return;
        // Set after CloseSlots, which clears both flags.
        slot.mustOpen = true;
        slot.ShowList(true, slotColorSelected);
        RaiseWall(true);
    }

    /// <summary>
    /// Leaves mustOpen alone; CloseSlots is what clears it.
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
        frontWeaponSlot.mustOpen = backWeaponSlot.mustOpen = false;
    }

    public void FrontWeaponClicked(GarageWeaponInfo choice) => Choose(choice, front: true);

    public void BackWeaponClicked(GarageWeaponInfo choice) => Choose(choice, front: false);

    public void GoToWeaponsClicked() => WeaponUpgradePanel.instance?.selectedWeapon = weaponToOpen;

    /// <summary>
    /// The None entry is skipped, so its isBought keeps the value it already has.
    /// </summary>
    public void ActivateBoughtWeapons()
    {
        foreach (var choice in frontWeaponSlot.Choices.Concat(backWeaponSlot.Choices))
            if (choice.type != WeaponType.None)
                SetWeaponIsBought(choice, UserSettings.Instance.WeaponOwned(choice.type));
    }

    /// <summary>
    /// An unowned weapon is dimmed but its button is not disabled, since clicking it is what brings
    /// up the offer in Choose.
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

    /// <summary>The yaw from which the weapon is seen best.</summary>
    static float? ViewOf(WeaponType weapon) =>
        weapon switch
        {
            WeaponType.Machinegun => -60,
            WeaponType.Mortar or WeaponType.DrainGun => 120,
            WeaponType.Electrogun => 45,
            WeaponType.RocketLauncher => 160,
            WeaponType.Mine or WeaponType.Oil => 90,
            WeaponType.Plasmaball => 35,
            WeaponType.Funnybombs => 75,
            _ => null,
        };

    /// <summary>
    /// Changes only what listeners to selectWeapon show; the weapons saved in UserSettings stay as
    /// they are.
    /// </summary>
    static void MountStandardWeapons()
    {
        selectWeapon?.Invoke(WeaponType.None, true, false);
        selectWeapon?.Invoke(weaponF, true, false);
        selectWeapon?.Invoke(weaponB, false, false);
    }

    /// <summary>
    /// The front slot's button sets the colours for both slots.
    /// </summary>
    void TakeSlotColors()
    {
        Button model = frontWeaponSlot.button;
        (slotColorIdle, slotColorSelected, slotColorDisabled) = (
            model.NormalColor,
            model.PressedColor,
            model.DisabledColor
        );
    }

    void OpenSlots()
    {
        // Noted before CloseSlots clears the flags. If both are set, the front slot wins.
        WeaponSlot? reopened =
            frontWeaponSlot.mustOpen ? frontWeaponSlot
            : backWeaponSlot.mustOpen ? backWeaponSlot
            : null;
        CloseSlots();
        ActivateBoughtWeapons();
        if (reopened is not null)
            SelectSlot(reopened);
        Fill(frontWeaponSlot, UserSettings.Instance.FrontWeapon);
        Fill(backWeaponSlot, UserSettings.Instance.BackWeapon);

        static void Fill(WeaponSlot slot, WeaponType fitted)
        {
            slot.LayOut();
            // A fitted weapon that is missing from the list falls back to the first entry, so each
            // slot needs at least one choice.
            slot.Show(slot.Choices.Find(choice => choice.type == fitted) ?? slot.Choices[0]);
        }
    }

    void Choose(GarageWeaponInfo choice, bool front)
    {
        // Nothing is fitted or saved here, and the list stays open behind the panel.
        if (!choice.isBought)
        {
            weaponToOpen = choice.type;
            l_noWeaponTitle.Text = Strings.Instance.get_weaponname(choice.type).ToUpperInvariant();
            noWeaponPanel.Active = true;
            return;
        }
        AssignWeapon(choice, front);
        CloseSlots();
        if (ViewOf(choice.type) is { } yaw)
            CamMouseOrbit.Instance?.SetCamRotation(yaw, 15);
        GarageEffectsHandler.Instance?.ApplyEffect(
            front
                ? GarageEffectsHandler.EffectType.FWeaponSelection
                : GarageEffectsHandler.EffectType.BWeaponSelection
        );
    }

    /// <summary>
    /// The setting is saved first, so that listeners and the power view, if they read it, find the
    /// new weapon.
    /// </summary>
    void AssignWeapon(GarageWeaponInfo choice, bool front)
    {
        if (front)
            UserSettings.Instance.FrontWeapon = choice.type;
        else
            UserSettings.Instance.BackWeapon = choice.type;
        selectWeapon?.Invoke(choice.type, front, false);
        (front ? frontWeaponSlot : backWeaponSlot).Show(choice);
        carPowerView.UpdatePower(CarIDs.None, true, 0);
    }

    void RaiseWall(bool raised)
    {
        // The wall blocks clicks by its hit box, not its looks: at alpha 0 an enabled box could
        // still catch them.
        blackWall.Node.Require<HitBox>().Enabled = raised;
        blackWall.Alpha = raised ? 0.5f : 0;
    }
}
