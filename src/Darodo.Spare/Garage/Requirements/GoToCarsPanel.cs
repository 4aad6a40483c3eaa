namespace Darodo.Spare;

/// <summary>Has the car shop open on a certain car.</summary>
public sealed class GoToCarsPanel : Component
{
    public CarIDs carToSelect = CarIDs.None;

    public void SetNeededCar(CarIDs car) => carToSelect = car;

    public void GoToPanel() => CarsPanel.instance?.SetSelectedCar(carToSelect);
}
