/*
 * Init makes this panel the shared instance. Announce raises the three shop events in turn, and
 * passes null as the button node, so listeners to carButtonsCreated must allow for that.
 */
namespace Darodo.Game;

/// <summary>The car shop.</summary>
public sealed partial class CarsPanel : MenuPanel<CarsPanel>
{
    // TODO(garage)
    public static event Action<Node>? carButtonsCreated;
    public static event Action? carPurchased;
    public static event Action? carChanged;

    public void SetSelectedCar(CarIDs car) { }

    public void Init() => instance = this;

    public Node? GetCollectableButton() => null;

    internal static void Announce()
    {
        carButtonsCreated?.Invoke(null!);
        carPurchased?.Invoke();
        carChanged?.Invoke();
    }
}
