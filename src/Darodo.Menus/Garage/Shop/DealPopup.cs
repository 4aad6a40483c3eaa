namespace Darodo.Menus;

/// <summary>A popup that asks before a shop completes its deal.</summary>
public abstract class DealPopup<T> : MenuPanel<T>
    where T : DealPopup<T>
{
    public string carBoughtClip = MenuSounds.Folder + "car_bought";
    public string weaponBoughtClip = MenuSounds.Folder + "weapon_bought";
    public string systemSoundClip = MenuSounds.Folder + "purchase";
    public Button yesButton = null!;
    public AShop? activeScreen;

    public static event Action? popUpActivated
    {
        add => screenActivated += value;
        remove => screenActivated -= value;
    }

    /// <summary>The no button.</summary>
    public void Decline()
    {
        Node.Active = false;
        activeScreen?.DealDropped();
    }

    protected void Open(AShop shop)
    {
        activeScreen = shop;
        yesButton.Sound = shop.aShopType switch
        {
            AShop.CarShop => carBoughtClip,
            AShop.WeaponShop => weaponBoughtClip,
            _ => systemSoundClip,
        };
        Node.Active = true;
    }
}
