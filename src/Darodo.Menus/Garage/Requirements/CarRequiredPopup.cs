namespace Darodo.Menus;

/// <summary>Tells that a race needs a certain car, and leads to it when it is owned.</summary>
public sealed partial class CarRequiredPopup : MenuPanel<CarRequiredPopup>
{
    public Sprite s_car = null!;
    public Label l_carname = null!;
    public Label l_title = null!;
    public Node b_select = null!;
    public CarIDs requiredCar;

    public void Init(CarIDs car)
    {
        requiredCar = car;
        PictureNames.ShowCar(s_car, car, s_car.Width, big: true);
        l_carname.Text = Strings.Instance.get_carname(car);
        l_title.Text = $"{l_carname.Text} {Strings.Instance.get_u("REQUIRED")}";
        b_select.Active = UserSettings.Instance.CarOwned(car);
    }

    public void SelectClicked() => CarsPanel.instance?.SetCollectedCar(requiredCar);
}
