using Darodo.Content;

namespace Darodo.Playtest;

/// <summary>The fast way round a track in one direction: where on the road to be at each point, and how fast.</summary>
public sealed class RacingLine
{
    /// <param name="Room">Metres to either side of the centre that a car may use.</param>
    public readonly record struct Point(Vector3 Centre, Vector3 Right, Vector3 Forward, float Room);

    const float WantedSpacing = 5;
    const float EdgeMargin = 3;
    const float Grip = 24; // m/s² sideways
    const float Braking = 14; // m/s²
    const int SmoothingPasses = 150;
    const int BendSpan = 4; // points to either side over which a bend is measured

    readonly Point[] points;
    readonly float[] lanes;
    readonly float[] speeds;

    public RacingLine(Course course, bool reversed)
    {
        int count = Maths.Round(course.Length / WantedSpacing);
        Spacing = course.Length / count;
        points =
        [
            .. Enumerable
                .Range(0, count)
                .Select(i => PointOf(course, (reversed ? count - i : i) * Spacing, reversed)),
        ];
        lanes = new float[count];
        speeds = new float[count];
        PullTight();
        FindSpeeds();
    }

    public float Spacing { get; }

    public Point this[int index] => points[Wrap(index)];

    /// <summary>Metres to the right of the centre.</summary>
    public float LaneAt(int index) => lanes[Wrap(index)];

    /// <summary>The speed in m/s from which the bends ahead can still be taken.</summary>
    public float SpeedAt(int index) => speeds[Wrap(index)];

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

    static Point PointOf(Course course, float distance, bool reversed)
    {
        var pose = course.PoseAt(distance, reversed: reversed);
        return new(
            pose.Position,
            pose.Rotation.Apply(Direction.Right),
            pose.Rotation.Apply(Direction.Forward),
            course.HalfWidthAt(distance) - EdgeMargin
        );
    }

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

    void FindSpeeds()
    {
        for (int i = 0; i < points.Length; i++)
        {
            var (before, after) = (
                (OnLine(i) - OnLine(i - BendSpan)).Flat(),
                (OnLine(i + BendSpan) - OnLine(i)).Flat()
            );
            float curvature = Vectors.Angle(before, after) * Maths.DegreesToRadians / before.Length();
            speeds[i] = MathF.Sqrt(Grip / MathF.Max(curvature, 1e-4f));
        }
        for (int i = 2 * points.Length; i > 0; i--)
            speeds[Wrap(i)] = MathF.Min(
                SpeedAt(i),
                MathF.Sqrt(SpeedAt(i + 1) * SpeedAt(i + 1) + 2 * Braking * Spacing)
            );
    }
}
