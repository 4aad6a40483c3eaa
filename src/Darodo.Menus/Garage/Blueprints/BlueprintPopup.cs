namespace Darodo.Menus;

/// <summary>A popup that pictures a car or a weapon that is built from blueprints.</summary>
public abstract class BlueprintPopup<T>(string carTextKey, string weaponTextKey) : MenuPanel<T>
    where T : BlueprintPopup<T>
{
    const int CarWidth = 694;

    public Sprite s_car_icon = null!;

    /// <summary>Its atlas names the pictures after the <see cref="WeaponType"/>.</summary>
    public Sprite s_weapon_icon = null!;
    public Label l_header = null!;
    public Label l_title = null!;

    public virtual void ShowPanel(CarIDs car)
    {
        PictureNames.ShowCar(s_car_icon, car, CarWidth, big: true);
        Show(Strings.Instance.get_carname(car), isCar: true);
    }

    public virtual void ShowPanel(WeaponType weapon)
    {
        s_weapon_icon.SpriteName = $"{weapon}";
        Show(Strings.Instance.get_weaponname(weapon), isCar: false);
    }

    void Show(string title, bool isCar)
    {
        (s_car_icon.Node.Active, s_weapon_icon.Node.Active) = (isCar, !isCar);
        l_title.Text = title;
        l_header.Text = Strings.Instance.get_o(isCar ? carTextKey : weaponTextKey);
        Node.Active = true;
    }
}
