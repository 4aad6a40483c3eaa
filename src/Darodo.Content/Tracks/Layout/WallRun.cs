namespace Darodo.Content;

/// <summary>An unbroken length of wall. The side is -1 on the left and 1 on the right.</summary>
public readonly record struct WallRun(Course Course, Stretch Stretch, int Side)
{
    /// <summary>The walls of one road, open wherever the other road joins it.</summary>
    public static IEnumerable<WallRun> Along(Course course, Course? other)
    {
        foreach (int side in (int[])[-1, 1])
        {
            float? start = null;
            foreach (float distance in other is null ? [0, course.Length] : course.Whole.Every(0.5f))
            {
                bool stands =
                    other is null
                    || other.Clearance(course.PointAt(distance, side * course.WallAt(distance))) > -0.05f;
                if (stands)
                    start ??= distance;
                if (start is { } from && (!stands || distance > course.Length - 0.1f))
                {
                    yield return new(course, new(from, distance), side);
                    start = null;
                }
            }
        }
    }

    /// <summary>Frames along the foot of the wall.</summary>
    public PathFrame[] Frames(float spacing)
    {
        var course = Course;
        int side = Side;
        return
        [
            .. course
                .Frames(Stretch, spacing)
                .Select(frame => frame.Shifted(side * course.WallAt(frame.Distance))),
        ];
    }

    /// <summary>Draws a profile of (outwards, up) points along the wall. Listed from the road outwards, it faces the road and the sky.</summary>
    public Shape Sweep(
        IReadOnlyList<Vector2> profile,
        float spacing,
        float tile = 1,
        float creaseDegrees = 20
    ) =>
        Side > 0
            ? Shapes.Sweep(profile, Frames(spacing), tile, creaseDegrees)
            : Shapes
                .Sweep(
                    [.. profile.Reverse().Select(point => point with { X = -point.X })],
                    Frames(spacing),
                    tile,
                    creaseDegrees
                )
                .Mapped(vertex => vertex.Uv with { X = 1 - vertex.Uv.X });

    /// <summary>As <see cref="Sweep"/>, but <paramref name="place"/> says where each point of the profile lies at each frame.</summary>
    public Shape Surface(
        float spacing,
        Vector2[] profile,
        float creaseDegrees,
        Func<PathFrame, Vector2, Vector3> place
    )
    {
        var sheet = Shapes.Sheet(
            [.. Frames(spacing).Select(frame => profile.Select(point => place(frame, point)).ToArray())],
            creaseDegrees
        );
        return Side > 0 ? sheet : sheet.InsideOut();
    }
}
