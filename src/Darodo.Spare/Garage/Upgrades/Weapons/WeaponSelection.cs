/*
 * Init reads two facts about the weapon, and both the button's look and OnClicked go by them. Call
 * it after setting weaponType, and again when the inventory changes.
 */
namespace Darodo.Spare;

/// <summary>A plain weapon button, to lay over the list.</summary>
public sealed class WeaponSelection : Component
{
    public WeaponType weaponType;
    public Sprite s_icon = null!;
    public Node s_collecting = null!;
    public Label l_caption = null!;
    public bool isCollectable;
    public bool hasCollectable;

    public void Init()
    {
        isCollectable = Items.Instance.GetWeaponIsCollectable(weaponType);
        hasCollectable = s_collecting.Active = Inventory.HasACollectablePartForWeapon(weaponType);
        // A weapon that is not collectable keeps its icon and caption as they are.
        if (!isCollectable)
            return;
        s_icon.Alpha = hasCollectable ? 1 : 0.125f;
        l_caption.Color = hasCollectable ? Color.White : new(0.3f, 0.3f, 0.3f);
    }

    protected override void OnClicked()
    {
        // Only a collectable weapon without a part takes this way; otherwise the tap selects the
        // weapon.
        if (isCollectable && !hasCollectable)
            WeaponUpgradePanel.instance?.CollectableButtonClicked(weaponType);
        else
            WeaponUpgradePanel.instance?.WeaponSelected(weaponType);
    }
}
