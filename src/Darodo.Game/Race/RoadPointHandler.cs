namespace Darodo.Game;

/// <summary>A recorded run, in order of distance.</summary>
public sealed class RoadPointHandler
{
    readonly List<RoadPoint> roadList = [];

    public void Add(RoadPoint point) => roadList.Add(point);

    public List<RoadPoint> GetRange() => roadList;

    // TODO
}
