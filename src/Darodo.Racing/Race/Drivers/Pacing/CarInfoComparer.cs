namespace Darodo.Racing;

/// <summary>Orders cars by their place on the grid, front first.</summary>
public sealed class CarInfoComparer : IComparer<CarInfo>
{
    public static List<CarInfo> Opponents(SceneManager hub) =>
        [.. hub.carsInfo.Skip(1).Order(new CarInfoComparer())];

    public int Compare(CarInfo? x, CarInfo? y) => Nullable.Compare(x?.carGridIndex, y?.carGridIndex);
}
