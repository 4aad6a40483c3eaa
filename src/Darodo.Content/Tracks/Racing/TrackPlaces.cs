namespace Darodo.Content;

/// <summary>Where a race's things go on a track. The same places serve both directions.</summary>
public sealed class TrackPlaces
{
    const float LaneSpacing = 4.5f;
    const float RowSpacing = 165;
    const float ClearOfTheLine = 70;
    const float PropSpacing = 95;

    readonly Track track;
    readonly Course course;

    internal TrackPlaces(Track track)
    {
        this.track = track;
        course = track.Course;
        RoadPose[][] rows =
        [
            .. new Stretch(0, course.Length).Grown(-ClearOfTheLine).Every(RowSpacing).Select(Row),
        ];
        WeaponRows = [.. rows.Where((_, i) => i % 2 == 0)];
        PadRows = [.. rows.Where((_, i) => i % 2 == 1)];
        PropSpots = [.. FindPropSpots()];
        TurnSigns = [.. course.Bends.SelectMany(SignsOf)];
    }

    /// <summary>Rows of three (left, middle, right lane) on the surface, in lap order.</summary>
    public IReadOnlyList<RoadPose[]> WeaponRows { get; }

    /// <summary>As <see cref="WeaponRows"/>, halfway between them.</summary>
    public IReadOnlyList<RoadPose[]> PadRows { get; }

    /// <summary>Room for a group of props at the road's edge: up to 1.5 m to either side of the lane and 10 m along.</summary>
    public IReadOnlyList<(float Distance, float Lane)> PropSpots { get; }

    /// <summary>
    /// The middles of boards up to 4 m wide and 2 m high, over the wall on the outside of bends, with +z away from the road.
    /// Seen from the road, the arrow of the direct direction points right or left.
    /// </summary>
    public IReadOnlyList<(RoadPose Pose, bool PointsRight)> TurnSigns { get; }

    RoadPose[] Row(float distance) =>
        [.. Enumerable.Range(-1, 3).Select(lane => course.PoseAt(distance, lane * LaneSpacing))];

    IEnumerable<(float, float)> FindPropSpots() =>
        course
            .Whole.Grown(-ClearOfTheLine - 40)
            .Every(PropSpacing)
            .Select((distance, i) => (Distance: distance, Side: i % 2 * 2 - 1))
            .Where(spot => HasWall(spot.Distance, spot.Side))
            .Select(spot => (spot.Distance, spot.Side * (course.HalfWidthAt(spot.Distance) - 0.7f)));

    IEnumerable<(RoadPose, bool)> SignsOf(Stretch bend)
    {
        if (course.LeastRadius(bend) > 125 || bend.Length < 60)
            yield break;
        int outside = -Math.Sign(course.CurvatureAt(bend.Middle));
        foreach (float distance in bend.Grown(-8).Every(14).Where(distance => HasWall(distance, outside)))
        {
            var away = course.FrameAt(distance).Right.Flat() * outside;
            var foot = course.PointAt(distance, outside * (course.WallAt(distance) + 0.1f));
            yield return (new(foot + Direction.Up * 2.3f, Rotations.Facing(away)), outside < 0);
        }
    }

    bool HasWall(float distance, int side) =>
        track.Walls.Any(wall =>
            wall.Course == course && wall.Side == side && wall.Stretch.Grown(-12).Holds(distance)
        );
}
