namespace Darodo.Menus;

public sealed partial class MenuGarage2
{
    public delegate void ActionBnS(bool isPro, string carName);

    public static event ActionBnS? proClicked;

    /// <summary>Shows a car's Pro version, or goes back from it. Only a chosen car is raced.</summary>
    public void ProClicked()
    {
        bool toPro = (int)CurrentCarId < EnumHandler.ProOffset;
        var other = toPro
            ? EnumHandler.GetProCarByCarID(CurrentCarId)
            : EnumHandler.GetNormalCarByCarID(CurrentCarId);
        proClicked?.Invoke(toPro, EnumHandler.Get_CarName_ByID(other));
        selectNewCar(other);
    }

    public void disableCurrentWeapon() { }
}
