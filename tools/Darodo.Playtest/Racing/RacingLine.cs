using Darodo.Content;

namespace Darodo.Playtest;

/// <summary>The fast way round a track in one direction: where on the road to be at each point.</summary>
public sealed class RacingLine
{
    /// <param name="Room">Metres to either side of the centre that a car may use.</param>
    public readonly record struct Point(Vector3 Centre, Vector3 Right, Vector3 Forward, float Room);

    const float WantedSpacing = 5;
    const float EdgeMargin = 4;
    const int SmoothingPasses = 150;

    readonly Point[] points;
    readonly float[] lanes;

    /// <param name="cutsCorners">Otherwise it keeps to the middle of the road.</param>
    /// <param name="takesShortcut">Leaves out the loop that the track's shortcut cuts off.</param>
    public RacingLine(Track track, bool reversed, bool cutsCorners = true, bool takesShortcut = false)
    {
        var lap = track.Course;
        points =
        [
            .. takesShortcut && track.Shortcut is var (bypassed, shortcut)
                ? PointsOf(lap, new(bypassed.To, lap.Length + bypassed.From))
                    .Concat(PointsOf(shortcut, shortcut.Whole))
                : PointsOf(lap, lap.Whole),
        ];
        if (reversed)
            points =
            [
                .. points
                    .Reverse()
                    .Select(point => point with { Right = -point.Right, Forward = -point.Forward }),
            ];
        Spacing = points.Select((point, i) => Vector3.Distance(point.Centre, this[i + 1].Centre)).Average();
        lanes = new float[points.Length];
        if (cutsCorners)
            PullTight();
    }

    public float Spacing { get; }

    public Point this[int index] => points[Wrap(index)];

    /// <summary>Metres to the right of the centre.</summary>
    public float LaneAt(int index) => lanes[Wrap(index)];

    public float LaneOf(Vector3 position, int index) =>
        Vector3.Dot(position - this[index].Centre, this[index].Right);

    /// <summary>The point nearest to a position, among those from <paramref name="first"/> on.</summary>
    public int Nearest(Vector3 position, int first = 0, int? count = null)
    {
        int best = first;
        for (int i = first; i < first + (count ?? points.Length); i++)
            if (
                Vector3.DistanceSquared(this[i].Centre, position)
                < Vector3.DistanceSquared(this[best].Centre, position)
            )
                best = i;
        return best;
    }

    static IEnumerable<Point> PointsOf(Course road, Stretch stretch) =>
        stretch
            .Every(WantedSpacing)
            .SkipLast(1)
            .Select(distance =>
            {
                var pose = road.PoseAt(distance);
                return new Point(
                    pose.Position,
                    pose.Rotation.Apply(Direction.Right),
                    pose.Forward,
                    road.HalfWidthAt(distance) - EdgeMargin
                );
            });

    int Wrap(int index) => (index % points.Length + points.Length) % points.Length;

    Vector3 OnLine(int index) => this[index].Centre + this[index].Right * LaneAt(index);

    /// <summary>Moves each point to where it continues the curve of its neighbours, first over long spans and then short.</summary>
    void PullTight()
    {
        foreach (int span in (int[])[8, 4, 2, 1])
        {
            for (int step = 0; step < SmoothingPasses * points.Length; step++)
            {
                var near = OnLine(step - span) + OnLine(step + span);
                var far = OnLine(step - 2 * span) + OnLine(step + 2 * span);
                float room = this[step].Room;
                lanes[Wrap(step)] = Maths.Clamp(LaneOf((4 * near - far) / 6, step), -room, room);
            }
        }
    }
}
