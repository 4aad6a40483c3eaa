namespace Darodo.Career;

/// <summary>A recorded run, in order of distance.</summary>
public sealed partial class RoadPointHandler
{
    const float FillerSpacing = 50; // metres
    const float FlatOut = 400; // km/h

    readonly RoadPointComparer pointComparer = new();
    List<RoadPoint> roadList = [];

    public RoadPointHandler() { }

    /// <summary>Prepares a received run for replay, covering the stretch before its first sample.</summary>
    /// <param name="raceDistance">The samples come from outside: those beyond this, or not finite, are dropped.</param>
    public RoadPointHandler(IEnumerable<RoadPoint>? pointList, float raceDistance)
    {
        AddRange(
            pointList?.Where(point =>
                point.distance <= raceDistance
                && new Vector3(point.distance, point.speed, point.deviation).IsFinite()
            )
                ?? []
        );
        int received = roadList.Count;
        int fillers = received > 0 ? (int)(roadList[0].distance / FillerSpacing) : 0;
        for (int i = 0; i < fillers; i++)
            Add(
                new RoadPoint
                {
                    distance = FillerSpacing * (i + 1),
                    speed = FlatOut,
                    deviation = roadList[i % received].deviation,
                }
            );
        Sort();
    }

    public bool IsAvailable() => roadList.Count > 1;

    public List<RoadPoint> GetRange() => roadList;

    public void Reset() => roadList = [];

    public void Sort() => roadList.Sort(pointComparer);

    public void Add(RoadPoint point) => roadList.Add(point);

    public void AddRange(IEnumerable<RoadPoint> pointList) => roadList.AddRange(pointList);

    /// <summary>A blend of the samples on either side; beyond the ends, flat out down the middle.</summary>
    public RoadPoint Find(float distance)
    {
        var found = new RoadPoint { distance = distance, speed = FlatOut };
        int index = roadList.BinarySearch(found, pointComparer);
        if (index >= 0)
            return roadList[index];
        if (~index == 0 || ~index == roadList.Count)
            return found;
        var (before, after) = (roadList[~index - 1], roadList[~index]);
        float share = (distance - before.distance) / (after.distance - before.distance + 0.01f);
        return found with
        {
            speed = Maths.Lerp(before.speed, after.speed, share),
            deviation = Maths.Lerp(before.deviation, after.deviation, share),
        };
    }

    sealed class RoadPointComparer : IComparer<RoadPoint>
    {
        public int Compare(RoadPoint x, RoadPoint y) => x.distance.CompareTo(y.distance);
    }
}
