namespace Darodo.Menus;

/// <summary>Tells that a race needs a weapon, and leads to it through the <see cref="GoToWeaponsPanel"/> on its node.</summary>
public sealed class WeaponRequiredPopup : Component
{
    public Label l_title = null!;
    public Label l_description = null!;

    public void Init(WeaponType weapon)
    {
        var texts = Strings.Instance;
        string name = texts.get_weaponname(weapon);
        Node.Require<GoToWeaponsPanel>().SetNeededWeapon(weapon);
        l_title.Text = $"{name} {texts.get_u("required")}";
        l_description.Text =
            $"{texts.get_o("_info_weapon_required_1")} {name}. {texts.get_o("_info_weapon_required_2")}";
    }
}
