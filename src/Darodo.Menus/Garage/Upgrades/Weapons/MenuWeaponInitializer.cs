/*
 * Keeps one weapon model in the front slot and one in the back slot of the showroom car, driven by
 * static events that the garage screens raise. SwitchWeapon empties a slot with Unmount, fills it
 * with Mount, adds a hologram if asked and returns the node for the camera. The two slot arrays
 * change together, while the shell and the hologram list are shared by both slots. Listening lasts
 * from OnEnabled to OnDisabled.
 */
namespace Darodo.Menus;

/// <summary>Mounts on the showroom car the weapons that the garage's screens ask for, with their holograms and shells.</summary>
public sealed class MenuWeaponInitializer : Component
{
    const int Front = 0,
        Back = 1;

    /// <summary>
    /// Indexed by Front and Back, like initializedWeapons; None here goes with a null model there.
    /// </summary>
    public readonly WeaponType[] selectedWeapons = [WeaponType.None, WeaponType.None];
    public readonly Node?[] initializedWeapons = new Node?[2];
    public Node? shellInstance;

    readonly List<Node> holograms = [];
    /// <summary>
    /// Stays null until InitWeapons has run, which is how SwitchWeapon and OnStart tell that the
    /// car is not armed yet.
    /// </summary>
    WeaponInitializer? weaponInitializer;

    /// <summary>
    /// Mounts without emptying the slots first, so call it while they are empty.
    /// </summary>
    public void InitWeapons()
    {
        weaponInitializer = Node.Require<WeaponInitializer>();
        Mount(Front, UserSettings.Instance.FrontWeapon);
        Mount(Back, UserSettings.Instance.BackWeapon);
    }

    /// <returns>What the camera should look at; none when the slot already holds the weapon.</returns>
    public Node? SwitchWeapon(WeaponType weapon, bool isItFront, bool withHologram)
    {
        // A first request also mounts the profile's weapon in the other slot.
        if (weaponInitializer is null)
            InitWeapons();
        int slot = isItFront ? Front : Back;
        if (selectedWeapons[slot] == weapon)
            return null;

        // Must come before Mount, which overwrites the slot and would leave the old model, its
        // shadow and its shell behind.
        Unmount(slot);
        if (Mount(slot, weapon) is not { } pivot)
            return null;
        // Mount returns a pivot only after storing the model, so the slot is filled here.
        if (withHologram)
            ShowHologram(weapon, initializedWeapons[slot]!, pivot);
        // The machine gun's pivot carries two mounts as children, and the camera takes the second.
        return weapon == WeaponType.Machinegun ? pivot.Children[1] : pivot;
    }

    public void RemoveWeapons()
    {
        RemoveHolograms();
        SwitchWeapon(WeaponType.None, isItFront: true, withHologram: false);
        SwitchWeapon(WeaponType.None, isItFront: false, withHologram: false);
    }

    /// <summary>Lays what a back weapon drops on the floor by the car, or takes it away.</summary>
    public void SetShellActivity(bool flag, WeaponType weapon)
    {
        if (!flag)
        {
            // The shell may already have been destroyed elsewhere, hence the check.
            shellInstance.IfAlive()?.Destroy();
            shellInstance = null;
        }
        else if (WeaponRoster.Find(weapon)?.Shell?.Offset is { } offset)
        {
            // Reached only for a weapon with a shell offset, so mounting one without it leaves the
            // shell on the floor untouched.
            shellInstance = WeaponHolder.Instance?.GetFakeWeapon(weapon);
            shellInstance?.Position = Node.Position + offset;
        }
    }

    public void SetActive(bool b, bool frontWp)
    {
        initializedWeapons[frontWp ? Front : Back]?.Active = b;
        if (!frontWp)
            shellInstance?.Active = b;
    }

    /// <summary>
    /// The events are static and would go on calling this component after it is switched off, so
    /// each line here needs its counterpart in OnDisabled.
    /// </summary>
    protected override void OnEnabled()
    {
        GarageScreen.selectWeapon += SwitchWeapon;
        WeaponUpgradePanel.selectWeapon += SwitchWeapon;
        CarUpgradePanel.selectWeapon += SwitchWeapon;
        CarsPanel.removeWeapon += RemoveWeapons;
        CustomizePanel.removeWeapon += RemoveWeapons;
        WeaponUpgradePanel.removeWeapon += RemoveWeapons;
        CarUpgradePanel.removeWeapon += RemoveWeapons;
    }

    protected override void OnStart()
    {
        // The car shop shows its cars unarmed.
        if (weaponInitializer is null && CarsPanel.instance is not { IsRunning: true })
            InitWeapons();
    }

    protected override void OnDisabled()
    {
        GarageScreen.selectWeapon -= SwitchWeapon;
        WeaponUpgradePanel.selectWeapon -= SwitchWeapon;
        CarUpgradePanel.selectWeapon -= SwitchWeapon;
        CarsPanel.removeWeapon -= RemoveWeapons;
        CustomizePanel.removeWeapon -= RemoveWeapons;
        WeaponUpgradePanel.removeWeapon -= RemoveWeapons;
        CarUpgradePanel.removeWeapon -= RemoveWeapons;
    }

    protected override void OnDestroyed() => SetShellActivity(false, WeaponType.None);

    /// <returns>The weapon's pivot; none when there is nothing to show.</returns>
    Node? Mount(int slot, WeaponType weapon)
    {
        // When no model is made, the slot stays as it was; SwitchWeapon has emptied it by then.
        if (weaponInitializer?.CreateWeapon(weapon) is not { } model)
            return null;
        (selectedWeapons[slot], initializedWeapons[slot]) = (weapon, model);
        weaponInitializer.EnableShadow(weapon, true);
        SetShellActivity(true, weapon);
        return weaponInitializer.GetPivot(weapon);
    }

    void Unmount(int slot)
    {
        if (initializedWeapons[slot] is not { } model)
            return;
        model.Destroy();
        // Needs the weapon's type, so it must run before the slot is cleared.
        weaponInitializer?.EnableShadow(selectedWeapons[slot], false);
        (selectedWeapons[slot], initializedWeapons[slot]) = (WeaponType.None, null);
        // The list does not record slots, so emptying either one removes the holograms of both.
        RemoveHolograms();
        if (slot == Back)
            SetShellActivity(false, WeaponType.None);
    }

    void ShowHologram(WeaponType weapon, Node model, Node pivot)
    {
        // With a hologram on show, the shell that Mount has just laid moves to the offset for
        // upgrades.
        if (WeaponRoster.Find(weapon)?.UpgradeShellOffset is { } offset)
            shellInstance?.Position = Node.Position + offset;
        if (weapon == WeaponType.Machinegun)
        {
            // One hologram for each of the two mounts; the second is mirrored with an x scale of
            // -1.
            AddHologram(weapon, pivot)?.SetPose(pivot.Children[0].Position, pivot.Children[0].Rotation);
            var twin = AddHologram(weapon, pivot);
            twin?.SetPose(pivot.Children[1].Position, pivot.Children[1].Rotation);
            twin?.LocalScale = new(-1, 1, 1);
        }
        else if (weapon == WeaponType.Oil)
            AddHologram(weapon, shellInstance ?? pivot);
        else
            AddHologram(weapon, pivot)?.Rotation = model.Require<WeaponClass>().GetMuzzleRotation();
    }

    Node? AddHologram(WeaponType weapon, Node parent)
    {
        if (WeaponHolder.Instance?.GetHologram(weapon) is not { } hologram)
            return null;
        // The pose is reset after parenting, so callers must set their own rotation or scale on
        // the returned node.
        hologram.SetParent(parent);
        (hologram.LocalPosition, hologram.LocalRotation, hologram.LocalScale) = (
            Vector3.Zero,
            Quaternion.Identity,
            Vector3.One
        );
        holograms.Add(hologram);
        return hologram;
    }

    void RemoveHolograms()
    {
        // A hologram may have gone with the node it hung on, so it is checked before it is
        // destroyed.
        holograms.ForEach(hologram => hologram.IfAlive()?.Destroy());
        holograms.Clear();
    }
}
