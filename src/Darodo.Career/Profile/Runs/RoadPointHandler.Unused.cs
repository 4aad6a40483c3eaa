namespace Darodo.Career;

public sealed partial class RoadPointHandler
{
    /// <summary>Keeps the order, and the sample already there at the same distance.</summary>
    public void Insert(RoadPoint point)
    {
        int index = roadList.BinarySearch(point, pointComparer);
        if (index < 0)
            roadList.Insert(~index, point);
    }
}
