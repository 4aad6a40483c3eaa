namespace Darodo.Content;

/// <summary>One place to race: a short description, and what follows from it. Everything is worked out on first use.</summary>
public abstract class Track
{
    /// <summary>How far a camera must see for the skyline to be whole.</summary>
    public const float ViewDistance = 3000;

    const float DividerLength = 2;

    public static IReadOnlyList<Track> All { get; } =
    [
        new NorthSteel(),
        new FarawaySands(),
        new LastEscort(),
        new Speedway(),
        new SleepingBeauty(),
        new DowntownSlums(),
    ];

    /// <summary>Also the index of its scene.</summary>
    public abstract int Id { get; }
    public abstract Atmosphere Atmosphere { get; }

    /// <summary>The parts of the lap that are under a roof.</summary>
    public abstract IReadOnlyList<Stretch> Tunnels { get; }

    public string Code => EnumHandler.GetTrackNameByID(Id);

    public Course Course =>
        field ??= Course.Lap(
            Corners,
            Banking,
            CutCorners is var (first, last) ? [.. Enumerable.Range(first, last - first + 1)] : []
        );

    public Shortcut? Shortcut =>
        field ??= CutCorners is var (first, last) ? Shortcut.Across(Course, first, last) : null;

    /// <summary>The lap and, if there is one, the shortcut.</summary>
    public IReadOnlyList<Course> Roads => field ??= Shortcut is null ? [Course] : [Course, Shortcut.Course];

    public IReadOnlyList<WallRun> Walls =>
        field ??= [
            .. Roads.SelectMany(road => WallRun.Along(road, Roads.FirstOrDefault(other => other != road))),
        ];

    /// <summary>Where the lap's wall is open for the shortcut: where that leaves, and where it rejoins.</summary>
    public IEnumerable<WallRun> Mouths =>
        Walls
            .Where(wall => wall.Course == Course)
            .GroupBy(wall => wall.Side)
            .SelectMany(side =>
                side.Zip(
                    side.Skip(1),
                    (wall, next) => wall with { Stretch = new(wall.Stretch.To, next.Stretch.From) }
                )
            );

    /// <summary>The two walls between the lap and the shortcut, which meet where the roads part.</summary>
    public IReadOnlyList<WallRun> Island =>
        field ??= Shortcut is null
            ? []
            :
            [
                .. Roads.Select(road =>
                    Walls.Where(wall => wall.Course == road).MinBy(wall => wall.Stretch.Length)
                ),
            ];

    /// <summary>
    /// Where the roads part, a plate carries the lap's wall on a little, from its end to a tip. A car has passed it on one
    /// side or the other before it meets the shortcut's wall, and never runs into both at once.
    /// </summary>
    public IEnumerable<(Vector3 End, Vector3 Tip)> Dividers
    {
        get
        {
            if (Island.Count == 0)
                return [];
            var feet = Island[0].Frames(5);
            return [Beyond(feet[0], feet[1]), Beyond(feet[^1], feet[^2])];

            static (Vector3, Vector3) Beyond(PathFrame end, PathFrame inner) =>
                (end.Position, end.Position + (end.Position - inner.Position).Unit() * DividerLength);
        }
    }

    public TrackPlaces Places => field ??= new(this);

    /// <summary>Where the camera stands before the race, and for the track's picture.</summary>
    public RoadPose BeautyShot => Looking(Viewpoint.Eye, Viewpoint.Target);

    internal abstract TrackStyle Style { get; }

    /// <summary>Of the unseen walls that keep a thrown car on the road. Less where the lap passes over itself.</summary>
    internal virtual float WallHeight => 50;

    protected abstract Corner[] Corners { get; }

    /// <summary>Degrees in a bend of 100 m radius.</summary>
    protected virtual float Banking => 4;

    /// <summary>The corners that a shortcut cuts off. They must be level, between two straights that are in line.</summary>
    protected virtual (int First, int Last)? CutCorners => null;

    protected virtual (Vector3 Eye, Vector3 Target) Viewpoint =>
        (Course.PointAt(-70, -6, 9), Course.PointAt(40, 0, 6));

    /// <summary>None for an id that no track has.</summary>
    public static Track? Find(int id) => All.FirstOrDefault(track => track.Id == id);

    /// <summary>The centre line for a map: north up, centred in the square from 0 to 1, beginning at the lap line.</summary>
    public Vector2[] MapOutline(int points = 96) =>
        [.. Enumerable.Range(0, points).Select(i => OnMap(Course.PointAt(Course.Length * i / points)))];

    /// <summary>Where a point of the world lies in the square of <see cref="MapOutline"/>.</summary>
    public Vector2 OnMap(Vector3 point)
    {
        var offset = point - Course.Extent.Centre;
        var size = Course.Extent.Size;
        return new Vector2(offset.X, offset.Z) / MathF.Max(size.X, size.Z) + new Vector2(0.5f);
    }

    /// <summary>The height of the land as it was before the road was built.</summary>
    internal abstract float LandAt(float x, float z);

    internal abstract Color GroundColor(Vector3 point, Vector3 normal);

    /// <summary>What is painted on the lap besides its lines and kerbs.</summary>
    internal virtual IEnumerable<RoadMark> Marks => [];

    internal abstract void Dress(Scenery scenery);

    static RoadPose Looking(Vector3 eye, Vector3 target) => new(eye, Rotations.Facing(target - eye));
}
