/*
 * Lays out the props of a track and works out how large a pool they need. For takes the track's
 * spots in turn, Arrange gives the stands of a group relative to its spot, and Place turns each
 * stand into a position and rotation on the course. MostAtOnce then counts, from the finished
 * groups, how many of each type can be near at once. Nothing is kept between calls.
 */
using static Darodo.Racing.DestructsObjectsData;

namespace Darodo.Content;

/// <summary>Works out which props stand where on a track.</summary>
static class PropPlan
{
    /// <summary>The pool's reach, and what a camera covers between two of its checks.</summary>
    const float FilledWithin = 200 + 70;

    /// <param name="Inwards">Metres from the spot towards the middle of the road.</param>
    /// <param name="Yaw">Degrees; 0 faces the traffic.</param>
    readonly record struct Stand(
        DestructObjType Type,
        float Along,
        float Inwards,
        float Yaw = 0,
        float Height = 0
    );

    /// <param name="isArmed">Whether barrels that explode are among the props.</param>
    public static DestructsObjectsData For(Track track, bool isArmed)
    {
        var style = PlaceStyle.Of(track);
        // Seeded by the track, so that a track gets the same turns each time. The groups are
        // gathered into an array at once; left lazy, they would draw new turns when MostAtOnce
        // walked through them.
        var random = new Random(track.Id);
        DestructGroup[] groups =
        [
            .. track.Places.PropSpots.Select(
                (spot, i) =>
                {
                    var centre = track.Course.PoseAt(spot.Distance, spot.Lane);
                    return new DestructGroup(
                        $"Group {i}",
                        centre.Position,
                        centre.Rotation,
                        [
                            .. Arrange(style.Arrangements[i % style.Arrangements.Length], style, isArmed)
                                .Select(stand => Place(stand, track.Course, spot.Distance, spot.Lane, random)),
                        ]
                    );
                }
            ),
        ];
        return new() { destructGroups = groups, destructTypeCount = MostAtOnce(track, groups) };
    }

    /// <summary>
    /// A style needs at least two barriers, two boards, three crates and three drums, or four drums
    /// when isArmed is set. Otherwise the first two drums fill the places of the fourth.
    /// </summary>
    static Stand[] Arrange(PropArrangement arrangement, PlaceStyle style, bool isArmed) =>
        arrangement switch
        {
            // The cones taper away on both sides, since the track is raced both ways.
            PropArrangement.RoadWorks =>
            [
                new(style.Cone, -8, -0.8f),
                new(style.Cone, -5.5f, 0.3f),
                new(style.Cone, -3, 1.3f),
                new(style.Barriers[0], 0, 0),
                new(style.Cone, 3, 1.3f),
                new(style.Cone, 5.5f, 0.3f),
                new(style.Cone, 8, -0.8f),
            ],
            PropArrangement.Barriers =>
            [
                new(style.Barriers[0], -3.2f, -0.2f, 50),
                new(style.Barriers[1], 0, 0.9f, 90),
                new(style.Barriers[0], 3.2f, -0.2f, -50),
            ],
            PropArrangement.Crates =>
            [
                new(style.Crates[0], 0, -0.9f),
                new(style.Crates[1], 0.2f, 0.65f, 12),
                new(style.Crates[2], 0, -0.9f, 25, Height: 1.22f),
                new(style.Crates[1], 2, -0.4f, 35),
            ],
            PropArrangement.Drums =>
            [
                new(style.Drums[0], 0, -0.9f),
                new(style.Drums[1], 1.4f, -0.4f),
                new(style.Drums[isArmed ? 3 : 1], 4.2f, 0.2f),
                new(style.Drums[2], -1.7f, -0.5f),
                new(style.Drums[isArmed ? 3 : 0], -0.2f, 0.6f),
            ],
            PropArrangement.Tyres => [.. Pile(3, 0, -0.7f), .. Pile(2, 1.2f, 0.7f), .. Pile(1, -1.6f, 0.5f)],
            _ =>
            [
                new(style.Boards[0], -4, -0.1f, 10),
                new(style.Cone, 0, 1),
                new(style.Boards[1], 4, -0.1f, -10),
            ],
        };

    /// <summary>
    /// Every second tyre is shifted a little along the road: three tyres stand at heights 0, 0.39
    /// and 0.78 with shifts of 0, 0.08 and 0.
    /// </summary>
    static IEnumerable<Stand> Pile(int tyres, float along, float inwards) =>
        Enumerable
            .Range(0, tyres)
            .Select(i => new Stand(DestructObjType.Tire, along + i % 2 * 0.08f, inwards, Height: i * 0.39f));

    static DestructObj Place(Stand stand, Course course, float distance, float lane, Random random)
    {
        // Points to the middle of the road from either side: a stand 0.9 inwards lands at lane 4.1
        // from lane 5, and at -4.1 from -5. The yaw changes sign too, so the two sides mirror each
        // other. Next leaves out its upper bound, so the random turn is -7 to 7 degrees.
        float inwards = -Maths.Sign(lane);
        var pose = course.PoseAt(distance + stand.Along, lane + inwards * stand.Inwards, stand.Height + 0.02f);
        return new(
            pose.Position,
            pose.Rotation * Rotations.About(Direction.Up, -inwards * stand.Yaw + random.Next(-7, 8)),
            stand.Type
        );
    }

    static DestructTypeCount[] MostAtOnce(Track track, DestructGroup[] groups)
    {
        // Each view holds the props of the groups whose centre is within reach of one point, taken
        // every 40 metres. The highest count is then sought for each type by itself, so two types
        // may peak in different views, and a type not seen gets 0. Max would throw if the course
        // gave no points.
        var views = track
            .Course.Whole.Every(40)
            .Select(distance => track.Course.PointAt(distance))
            .Select(eye =>
                groups
                    .Where(group => Vector3.Distance(group.position, eye) < FilledWithin)
                    .SelectMany(group => group.destructObjs)
                    .ToList()
            )
            .ToList();
        return
        [
            .. Enum.GetValues<DestructObjType>()
                .Select(type => new DestructTypeCount(
                    type,
                    views.Max(seen => seen.Count(prop => prop.type == type))
                )),
        ];
    }
}
