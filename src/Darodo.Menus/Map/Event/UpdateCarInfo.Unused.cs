/*
 * Fills the driver panel for a car id. The portrait and the lit icon come from the normal car
 * behind it, while the texts use the id as given.
 */
namespace Darodo.Menus;

public sealed partial class UpdateCarInfo
{
    public ScrollView? scrollView;
    public Sprite s_avatar = null!;
    public Label l_name = null!;
    public Label l_description = null!;

    /// <summary>By base car.</summary>
    public Node[] vIcons = [];

    public void UpdateInfo(int carId)
    {
        screenActivated?.Invoke();
        CarIDs car = (CarIDs)carId,
            baseCar = EnumHandler.GetNormalCarByCarID(car);
        s_avatar.SpriteName = MapWords.DriverSprite(baseCar);
        l_name.Text = Strings.Instance.get_carname(car, forDriver: true);
        l_description.Text = Strings.Instance.get_cardesc(car, forCar: false);
        scrollView?.ScrollTo(0);
        // The base car's index alone stays lit; one outside the array turns all icons off.
        foreach (var (index, icon) in vIcons.Index())
            icon.Active = index == (int)baseCar;
    }
}
