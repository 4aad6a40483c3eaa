namespace Darodo.Game;

/// <summary>A driver's portrait, story and car.</summary>
public sealed class UpdateCarInfo : Component
{
    public Sprite s_avatar = null!;
    public Label l_name = null!;
    public Label l_description = null!;
    public ScrollView? scrollView;

    /// <summary>By base car.</summary>
    public Node[] vIcons = [];

    public static event Action? screenActivated;

    public void UpdateInfo(int carId)
    {
        screenActivated?.Invoke();
        CarIDs car = (CarIDs)carId,
            baseCar = EnumHandler.GetNormalCarByCarID(car);
        s_avatar.SpriteName = MapWords.DriverSprite(baseCar);
        l_name.Text = Strings.Instance.get_carname(car, forDriver: true);
        l_description.Text = Strings.Instance.get_cardesc(car, forCar: false);
        scrollView?.ScrollTo(0);
        foreach (var (index, icon) in vIcons.Index())
            icon.Active = index == (int)baseCar;
    }
}
