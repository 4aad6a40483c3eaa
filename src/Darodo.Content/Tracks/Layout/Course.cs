using System.Runtime.CompilerServices;

namespace Darodo.Content;

/// <summary>
/// A ribbon of road: its centre line, width and banking by distance. Distances are metres in the direct direction and
/// wrap round a lap; a lane is metres to the right of the centre line.
/// </summary>
public sealed class Course
{
    /// <summary>Drivable metres between the edge of the road and the wall.</summary>
    public const float Shoulder = 1.5f;

    const float Step = 2;
    const int SamplesPerLeap = 8;

    readonly Sample[] samples;
    readonly float spacing;

    Course(Sample[] samples, bool isLap, Stretch[] bends)
    {
        this.samples = samples;
        IsLap = isLap;
        Bends = bends;
        Length = samples.Zip(samples.Skip(1), (a, b) => Vector3.Distance(a.Position, b.Position)).Sum();
        spacing = Length / (samples.Length - 1);
        Extent = samples.Aggregate(Bounds.Empty, (bounds, sample) => bounds.Including(sample.Position));
    }

    public bool IsLap { get; }
    public float Length { get; }
    public Stretch Whole => new(0, Length);

    /// <summary>The box round the centre line.</summary>
    public Bounds Extent { get; }

    /// <summary>One for each corner of the description.</summary>
    public IReadOnlyList<Stretch> Bends { get; }

    /// <summary>A lap that leaves the origin along +z, towards the first corner.</summary>
    /// <param name="banking">Degrees in a bend of 100 m radius.</param>
    /// <param name="levelCorners">Indices of the corners that are not banked.</param>
    public static Course Lap(IReadOnlyList<Corner> corners, float banking, IReadOnlyList<int> levelCorners)
    {
        var plan = new CoursePlan(corners);
        int count = Maths.Round(plan.Length / Step);
        float step = plan.Length / count;
        var line = Blurred(count, i => plan.PointAt(i * step), reach: 5);
        var levels = Blurred(count, i => plan.HeightAndWidthAt(i * step), reach: 16);
        var turns = Blurred(count, i => new(Turn(line, i) / step, 0, 0), reach: 1);
        var banks = Blurred(
            count,
            i => levelCorners.Any(corner => plan.Bends[corner].Grown(30).Holds(i * step)) ? default : turns[i],
            reach: 12
        );

        var samples = new Sample[count + 1];
        for (int i = 0; i <= count; i++)
        {
            int at = i % count;
            var ahead = Lifted(at + 1) - Lifted(at + count - 1);
            samples[i] = new(
                Lifted(at),
                ahead.Unit(),
                -banking * 100 * banks[at].X,
                levels[at].Y / 2,
                turns[at].X
            );
        }
        return new(samples, isLap: true, plan.Bends);

        Vector3 Lifted(int i) => line[i % count] with { Y = levels[i % count].X };
    }

    public static Course Straight(Vector3 from, Vector3 to, float width)
    {
        int count = Maths.Round(Vector3.Distance(from, to) / Step);
        var samples = Enumerable
            .Range(0, count + 1)
            .Select(i => new Sample(
                Vector3.Lerp(from, to, (float)i / count),
                (to - from).Unit(),
                0,
                width / 2,
                0
            ));
        return new([.. samples], isLap: false, []);
    }

    /// <summary>On the surface, tilted with it and facing the direct way, or the other way when reversed.</summary>
    public RoadPose PoseAt(float distance, float lane = 0, float height = 0, bool reversed = false)
    {
        var frame = FrameAt(distance);
        return new(
            frame.Point(new(lane, height)),
            Rotations.Facing(reversed ? -frame.Forward : frame.Forward, frame.Up)
        );
    }

    public Vector3 PointAt(float distance, float lane = 0, float height = 0) =>
        FrameAt(distance).Point(new(lane, height));

    public PathFrame FrameAt(float distance)
    {
        var sample = At(distance);
        return PathFrame.Facing(sample.Position, sample.Forward).Rolled(sample.Bank) with
        {
            Distance = distance,
        };
    }

    public PathFrame[] Frames(Stretch stretch, float spacing) => [.. stretch.Every(spacing).Select(FrameAt)];

    public float HalfWidthAt(float distance) => At(distance).HalfWidth;

    /// <summary>How far the walls stand from the centre line.</summary>
    public float WallAt(float distance) => HalfWidthAt(distance) + Shoulder;

    /// <summary>One over the radius; positive in a bend to the right.</summary>
    public float CurvatureAt(float distance) => At(distance).Curvature;

    /// <summary>The tightest radius within a stretch; a kilometre or more counts as straight.</summary>
    public float LeastRadius(Stretch stretch) =>
        1 / MathF.Max(0.001f, stretch.Every(4).Max(distance => MathF.Abs(CurvatureAt(distance))));

    /// <summary>The place on the centre line that is nearest on the map, and how far off it is.</summary>
    public (float Distance, float Gap) Nearest(Vector3 point)
    {
        int rough = NearestSample(point, 0, samples.Length - 1, SamplesPerLeap);
        int best = NearestSample(point, rough - SamplesPerLeap, rough + SamplesPerLeap, 1);
        var offset = (point - samples[best].Position).Flat();
        float distance = best * spacing + Math.Clamp(Vector3.Dot(offset, samples[best].Forward), -Step, Step);
        distance = IsLap ? Maths.Wrap(distance, Length) : Math.Clamp(distance, 0, Length);
        return (distance, (point - At(distance).Position).Flat().Length());
    }

    /// <summary>Metres on the map from a point to the nearest wall; negative between the walls.</summary>
    public float Clearance(Vector3 point)
    {
        var (distance, gap) = Nearest(point);
        return gap - WallAt(distance);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int NearestSample(Vector3 point, int first, int last, int stride)
    {
        var (best, least) = (0, float.MaxValue);
        for (int i = first; i <= last; i += stride)
        {
            int index = IsLap && i < 0 ? i + samples.Length - 1 : Math.Clamp(i, 0, samples.Length - 1);
            var (x, z) = (samples[index].Position.X - point.X, samples[index].Position.Z - point.Z);
            if (x * x + z * z < least)
                (best, least) = (index, x * x + z * z);
        }
        return best;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    Sample At(float distance)
    {
        float place = (IsLap ? Maths.Wrap(distance, Length) : Math.Clamp(distance, 0, Length)) / spacing;
        int index = Math.Min((int)place, samples.Length - 2);
        var a = samples[index];
        var b = samples[index + 1];
        float share = place - index;
        return new(
            Vector3.Lerp(a.Position, b.Position, share),
            Vector3.Lerp(a.Forward, b.Forward, share),
            float.Lerp(a.Bank, b.Bank, share),
            float.Lerp(a.HalfWidth, b.HalfWidth, share),
            float.Lerp(a.Curvature, b.Curvature, share)
        );
    }

    /// <summary>Radians to the right at one point of a ring.</summary>
    static float Turn(Vector3[] ring, int i)
    {
        var (before, after) = (ring[(i + ring.Length - 1) % ring.Length], ring[(i + 1) % ring.Length]);
        return Vector3.Cross((ring[i] - before).Unit(), (after - ring[i]).Unit()).Y;
    }

    /// <summary>Values round a ring, averaged twice over their neighbours so that every change eases in and out.</summary>
    static Vector3[] Blurred(int count, Func<int, Vector3> valueAt, int reach)
    {
        Vector3[] values = [.. Enumerable.Range(0, count).Select(valueAt)];
        for (int pass = 0; pass < 2; pass++)
        {
            var sums = new Vector3[count];
            for (int i = 0; i < count; i++)
            for (int offset = -reach; offset <= reach; offset++)
                sums[i] += values[(i + offset + count) % count] / (2 * reach + 1);
            values = sums;
        }
        return values;
    }

    readonly record struct Sample(
        Vector3 Position,
        Vector3 Forward,
        float Bank,
        float HalfWidth,
        float Curvature
    );
}
