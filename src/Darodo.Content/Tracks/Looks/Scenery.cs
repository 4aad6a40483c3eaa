namespace Darodo.Content;

/// <summary>What a place is dressed with, and the ways of putting it there. A side is -1 for left and 1 for right.</summary>
sealed class Scenery(Track track)
{
    /// <summary>Long things are made in lengths of about this many metres, so that only those in view are drawn.</summary>
    const float PieceLength = 72;

    public static readonly int[] Sides = [-1, 1];

    readonly SitePlan plan = new(track);

    public Track Track => track;
    public Course Course => track.Course;
    public Landscape Land { get; } = new(track);
    public Dice Dice { get; } = new(track.Id);
    public List<Placement> Placements { get; } = [];
    public List<Plume> Mists { get; } = [];
    public List<Beam> Beams { get; } = [];

    public static IEnumerable<Stretch> Pieces(Stretch stretch) => stretch.Cut(PieceLength);

    /// <summary>Adds a model that was made in the world's coordinates.</summary>
    public void Add(Model model) => Placements.Add(new(model, Matrix4x4.Identity, Color.White));

    /// <summary>Puts a model exactly here, whatever else is there.</summary>
    public void Put(Model model, Vector3 position, float yaw = 0, float scale = 1)
    {
        var pose = Pose(position, yaw, scale);
        Placements.Add(new(model, pose, Color.White));
        plan.Take(model.Footprint, pose);
    }

    /// <summary>Stands a landmark on the ground.</summary>
    public void Put(Model model, float x, float z, float yaw = 0, float scale = 1) =>
        Put(model, Land.OnGround(new(x, 0, z)) + Direction.Down * 0.5f, yaw, scale);

    /// <summary>Puts a model on the centre line, upright, with +z along the road.</summary>
    public void Over(Model model, params IEnumerable<float> distances)
    {
        foreach (float distance in distances)
            Put(model, Course.PointAt(distance), Bearing(Course.FrameAt(distance).Forward));
    }

    /// <summary>As <see cref="Over"/>, but leaning with the road's slope and banking.</summary>
    public void Around(Model model, IEnumerable<float> distances) =>
        Placements.AddRange(
            distances.Select(distance => new Placement(model, Course.FrameAt(distance).Matrix, Color.White))
        );

    /// <summary>Stands a model on the ground if that is free and dry.</summary>
    public bool Stand(Model model, Vector3 place, float yaw = 0, float scale = 1, Color? tint = null)
    {
        var pose = Pose(place, yaw, scale);
        var foot = model.Footprint;
        if (!plan.IsFree(foot, pose))
            return false;
        Vector3[] corners =
        [
            foot.Min,
            foot.Max,
            foot.Min with
            {
                X = foot.Max.X,
            },
            foot.Max with
            {
                X = foot.Min.X,
            },
        ];
        pose.M42 = corners.Min(corner => Land.HeightAt(Vector3.Transform(corner, pose)));
        if (pose.M42 < track.Style.Water?.Level + 0.5f)
            return false;
        Placements.Add(new(model, pose, tint ?? Color.White));
        plan.Take(foot, pose);
        return true;
    }

    /// <summary>Stands a model facing the road, with its front so many metres behind the wall.</summary>
    public bool Beside(Model model, float distance, int side, float gap, Color? tint = null)
    {
        var away = Course.FrameAt(distance).Right.Flat().Unit() * side;
        var place = Course.PointAt(distance) + away * (Course.WallAt(distance) + gap - model.Footprint.Min.Z);
        return Stand(model, place, Bearing(away), 1, tint);
    }

    /// <summary>Lines one side of the road with models, leaving <paramref name="between"/> metres from one to the next.</summary>
    public void Row(Stretch stretch, int side, float gap, float between, params Model[] models)
    {
        for (float distance = stretch.From; distance < stretch.To; )
        {
            var model = Dice.Pick(models);
            float width = model.Footprint.Size.X;
            bool stands = Beside(model, distance + width / 2, side, gap * Dice.Between(1, 1.25f), Variation());
            distance += stands ? width + between * Dice.Between(0.6f, 1.4f) : 3;
        }
    }

    /// <summary>Mounts a model on the outside of the wall at even steps, except in tunnels.</summary>
    public void OnWall(Model model, Stretch stretch, int side, float spacing)
    {
        foreach (float distance in stretch.Every(spacing).Where(distance => IsOpenWall(distance, side)))
        {
            var foot = Course.PointAt(distance, side * (Course.WallAt(distance) + 1.1f));
            Placements.Add(
                new(model, Pose(foot, Bearing(Course.FrameAt(distance).Right * side), 1), Color.White)
            );
        }
    }

    /// <summary>Tries so many times to stand one of the models between two distances from the wall, turned and sized by chance.</summary>
    public void Scatter(
        int tries,
        (float Near, float Far) gap,
        (float Min, float Max) scale,
        params Model[] models
    )
    {
        for (int i = 0; i < tries; i++)
        {
            var road = track.Shortcut is { } cut && Dice.Chance(0.1f) ? cut.Course : Course;
            float distance = Dice.Between(0, road.Length);
            float lane = Dice.Pick(Sides) * (road.WallAt(distance) + Dice.Between(gap.Near, gap.Far));
            var place = road.PointAt(distance) + road.FrameAt(distance).Right.Flat() * lane;
            if (gap.Near < 6 || track.Roads.All(other => other.Clearance(place) > gap.Near * 0.8f))
                Stand(
                    Dice.Pick(models),
                    place,
                    Dice.Between(0, 360),
                    Dice.Between(scale.Min, scale.Max),
                    Variation()
                );
        }
    }

    /// <summary>Stands models round the whole track, between two distances from its middle.</summary>
    public void Skyline(
        int count,
        (float Near, float Far) radius,
        (float Min, float Max) scale,
        params Model[] models
    )
    {
        for (int i = 0; i < count; i++)
        {
            var outwards = Rotations
                .About(Direction.Up, 360f * (i + Dice.Between(0, 1)) / count)
                .Apply(Direction.Forward);
            var place = Land.Area.Centre + outwards * Dice.Between(radius.Near, radius.Far);
            Stand(
                Dice.Pick(models),
                place,
                Dice.Between(0, 90),
                Dice.Between(scale.Min, scale.Max),
                Variation()
            );
        }
    }

    /// <summary>Draws a profile of (outwards, up) points along one wall of the lap, wherever that stands in the open.</summary>
    public void AlongWall(Stretch stretch, int side, Func<WallRun, Model> make)
    {
        foreach (var wall in track.Walls.Where(wall => wall.Course == Course && wall.Side == side))
        {
            var shared = new Stretch(
                MathF.Max(wall.Stretch.From, stretch.From),
                MathF.Min(wall.Stretch.To, stretch.To)
            );
            if (shared.Length > 5)
                foreach (var piece in Pieces(shared))
                    Add(make(wall with { Stretch = piece }));
        }
    }

    /// <summary>As <see cref="AlongWall"/>, on both sides of the lap wherever it is not under a roof.</summary>
    public void AlongOpenWalls(Func<WallRun, Model> make)
    {
        float[] ends =
        [
            3,
            .. track.Tunnels.SelectMany(tunnel => (float[])[tunnel.From, tunnel.To]),
            Course.Length - 3,
        ];
        foreach (float[] open in ends.Chunk(2))
        foreach (int side in Sides)
            AlongWall(new(open[0], open[1]), side, make);
    }

    /// <summary>Stands a landmark at each of these distances and sides, or a little further on or off where it does not fit.</summary>
    public void Beside(Model model, float gap, params (float Distance, int Side)[] places)
    {
        foreach (var (distance, side) in places)
        {
            int nudges = 0;
            while (nudges < 12 && !Beside(model, distance + 4 * nudges, side, gap + nudges))
                nudges++;
        }
    }

    /// <summary>Stands boards along the lap, on the left and the right in turn.</summary>
    public void Boards(Model board, float spacing) =>
        Beside(
            board,
            2,
            [.. Course.Whole.Grown(-130).Every(spacing).Select((distance, i) => (distance, Sides[i % 2]))]
        );

    /// <summary>Keeps other scenery so many metres away from the left and the right wall.</summary>
    public void Reserve(Stretch stretch, float left, float right) =>
        plan.Reserve(Course, stretch, -left, right);

    static float Bearing(Vector3 direction) => float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z));

    static Matrix4x4 Pose(Vector3 position, float yaw, float scale) =>
        Matrix4x4.CreateScale(scale)
        * Matrix4x4.CreateRotationY(float.DegreesToRadians(yaw))
        * Matrix4x4.CreateTranslation(position);

    Color Variation() =>
        new Color(Dice.Between(0.92f, 1.06f), 1, Dice.Between(0.92f, 1.06f)).Shaded(Dice.Between(0.82f, 1.1f));

    bool IsOpenWall(float distance, int side)
    {
        float onLap = Maths.Wrap(distance, Course.Length);
        var behind = Course.PointAt(distance, side * (Course.WallAt(distance) + 1));
        return !track.Tunnels.Any(tunnel => tunnel.Grown(6).Holds(onLap))
            && MathF.Abs(onLap - Course.Length / 2) < Course.Length / 2 - 6
            && !(track.Shortcut?.Course.Clearance(behind) < 2);
    }
}
