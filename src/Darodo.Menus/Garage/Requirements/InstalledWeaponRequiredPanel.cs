namespace Darodo.Menus;

/// <summary>Tells that a weapon must be mounted, and has the garage open its slot.</summary>
public sealed class InstalledWeaponRequiredPanel : MenuPanel<InstalledWeaponRequiredPanel>
{
    public GarageScreen garageScreen = null!;
    public WeaponType requiredWeapon;

    public void GoToGarage()
    {
        if (EnumHandler.WeaponIsFront(requiredWeapon))
            garageScreen.SetMustOpenFrontSlot();
        else
            garageScreen.SetMustOpenBackSlot();
    }
}
