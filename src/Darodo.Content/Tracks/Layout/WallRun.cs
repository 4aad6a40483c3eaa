namespace Darodo.Content;

/// <summary>An unbroken length of wall. The side is -1 on the left and 1 on the right.</summary>
public readonly record struct WallRun(Course Course, Stretch Stretch, int Side)
{
    /// <summary>The walls of one road, open wherever the other road joins it.</summary>
    public static IEnumerable<WallRun> Along(Course course, Course? other)
    {
        foreach (int side in (int[])[-1, 1])
        {
            float? start = Stands(0) ? 0 : null;
            foreach (var piece in other is null ? [] : course.Whole.Cut(0.5f))
            {
                if (Stands(piece.From) == Stands(piece.To))
                    continue;
                float end = Halfway(piece);
                if (start is { } from)
                    yield return new(course, new(from, end), side);
                start = start is null ? end : null;
            }
            if (start is { } last)
                yield return new(course, new(last, course.Length), side);

            bool Stands(float distance) =>
                other is null || other.Clearance(course.PointAt(distance, side * course.WallAt(distance))) > 0;

            // To the centimetre, so that the walls of both roads meet where they cross.
            float Halfway(Stretch piece)
            {
                var (from, to) = piece;
                while (to - from > 0.01f)
                    if (Stands((from + to) / 2) == Stands(from))
                        from = (from + to) / 2;
                    else
                        to = (from + to) / 2;
                return to;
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
