/*
 * Shows one weapon in the list as owned, being collected, for sale or unknown. Init reads the
 * profile and the inventory into flags, from which the icon, the caption and the click are chosen,
 * so it must run again after a deal. WeaponUpgradePanel creates the entries and receives their
 * clicks.
 */
namespace Darodo.Menus;

/// <summary>An entry of the weapon list.</summary>
public sealed class WeaponSelectionButton : Component
{
    static readonly Color UnknownIcon = new(0.3f, 0.3f, 0.3f);
    static readonly Color UnknownCaption = new(0.45f, 0.5f, 0.55f);

    public Label l_caption = null!;
    public Sprite s_icon = null!;
    public Node t_collecting = null!;
    public Node t_selection = null!;
    public Node s_can_upgrade = null!;

    /// <summary>Both name their pictures after the <see cref="WeaponType"/>.</summary>
    public Atlas atlas = null!;
    public Atlas bw_atlas = null!;

    public WeaponType weapon;
    public bool owned;
    public bool isCollectable;
    public bool hasCollectable;

    bool IsUnknown => isCollectable && !hasCollectable;

    public void Init(WeaponType type)
    {
        weapon = type;
        Node.Name = $"{type}";
        owned = UserSettings.Instance.WeaponOwned(type);
        isCollectable = Items.Instance.GetWeaponIsCollectable(type);
        // Ownership counts as well, so an owned collectable weapon is not greyed out when no
        // blueprint of it is held.
        hasCollectable = isCollectable && (owned || Inventory.HasACollectablePartForWeapon(type));
        s_can_upgrade.Active = WeaponUpgradePanel.CheckIfCanUprade(type);
        t_collecting.Active = hasCollectable && !owned;
        l_caption.Text = Strings.Instance.get_weaponname(type);
        l_caption.Color = IsUnknown ? UnknownCaption : Color.White;
        // Comes after the flags, since IsUnknown reads them.
        InitIcon();
    }

    public void InitIcon() =>
        (s_icon.Atlas, s_icon.Color, s_icon.SpriteName) = IsUnknown
            ? (bw_atlas, UnknownIcon, $"{weapon}")
            : (atlas, Color.White, $"{weapon}");

    public void SetSelected(bool selected)
    {
        t_selection.Active = selected;
        Choices.Mark(Node, selected);
    }

    protected override void OnClicked()
    {
        // An unknown weapon opens the blueprint popup and leaves the panel's selection as it is.
        if (IsUnknown)
            WeaponUpgradePanel.instance?.CollectableButtonClicked(weapon);
        else
            WeaponUpgradePanel.instance?.WeaponSelected(weapon);
    }
}
