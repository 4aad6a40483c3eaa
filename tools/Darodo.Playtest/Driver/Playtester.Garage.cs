namespace Darodo.Playtest;

public sealed partial class Playtester
{
    /// <summary>Scrolls the car shop's strip to a car, and clicks it.</summary>
    public void ChooseInCarShop(CarIDs car)
    {
        Until("Car shop");
        var shop = CarsPanel.instance!;
        var button = shop.buttonsContainer.Children[shop.GetButtonID(car)];
        Wait(0.5f);
        shop.moveToVisible.Move(button.Require<Widget>());
        Wait(1);
        Click(button);
    }
}
