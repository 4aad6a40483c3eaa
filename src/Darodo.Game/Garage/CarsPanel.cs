namespace Darodo.Game;

/// <summary>The car shop.</summary>
public sealed class CarsPanel : MenuPanel<CarsPanel>
{
    // TODO(garage)
    public readonly record struct CarSprite(Atlas? atlas, string spriteName);

    public static event Action<Node>? carButtonsCreated;
    public static event Action? carPurchased;
    public static event Action? carChanged;

    public static CarSprite GetCarSprite(CarIDs car, bool big) => new(null, "");

    public void Init() => instance = this;

    public Node? GetCollectableButton() => null;

    internal static void Announce()
    {
        carButtonsCreated?.Invoke(null!);
        carPurchased?.Invoke();
        carChanged?.Invoke();
    }
}
