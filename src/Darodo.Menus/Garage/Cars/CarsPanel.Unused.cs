/*
 * Adds to CarsPanel two events that discard their handlers, and read access to the live instance
 * and the selected car.
 */
namespace Darodo.Menus;

public sealed partial class CarsPanel
{
    // Never raised: this screen shows no tip.
    public static event Action? proTipShown
    {
        add { }
        remove { }
    }

    public static event Action? proTipCompleted
    {
        add { }
        remove { }
    }

    public static CarsPanel? Instance => instance;

    public CarIDs GetSelectedCar() => selectedCar;
}
