namespace Darodo.Menus;

/// <summary>Has the weapon screen open on a certain weapon.</summary>
public sealed class GoToWeaponsPanel : MenuPanel<GoToWeaponsPanel>
{
    public WeaponType weaponToSelect;

    public void SetNeededWeapon(WeaponType weapon) => weaponToSelect = weapon;

    public void GoToPanel() => WeaponUpgradePanel.instance?.SetSelectedWeapon(weaponToSelect);
}
