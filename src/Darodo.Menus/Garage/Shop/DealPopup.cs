/*
 * Connects a yes-or-no popup with the shop whose deal it asks about. A subclass fills in its text
 * and calls Open, which stores the shop; Decline hides the popup and tells that shop that the deal
 * was dropped.
 */
namespace Darodo.Menus;

/// <summary>A popup that asks before a shop completes its deal.</summary>
public abstract class DealPopup<T> : MenuPanel<T>
    where T : DealPopup<T>
{
    public string carBoughtClip = UiSounds.Folder + "car_bought";
    public string weaponBoughtClip = UiSounds.Folder + "weapon_bought";
    public string systemSoundClip = UiSounds.Folder + "purchase";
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
        // Comes last, so that whatever reacts to the popup's appearance finds the shop and the
        // sound set.
        Node.Active = true;
    }
}
