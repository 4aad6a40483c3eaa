namespace Darodo.Content;

/// <summary>A piece of scenery, made once and placed many times. It stands on its origin and shows the road its -z side.</summary>
sealed class Model
{
    readonly Dictionary<Finish, Shape> parts = [];

    public IReadOnlyDictionary<Finish, Shape> Parts => parts;
    public List<Lamp> Lamps { get; } = [];
    public List<Plume> Plumes { get; } = [];

    /// <summary>What moves, each part made round its own origin.</summary>
    public List<(Model Part, Matrix4x4 Pose, Motion Motion)> Movers { get; } = [];
    public Bounds Extent { get; private set; } = Bounds.Empty;

    /// <summary>The radius of the ground that it needs, if less than all that it overhangs.</summary>
    public float? Foot { get; init; }

    /// <summary>From how far it is seen, in metres, if not as far as its size suggests.</summary>
    public float? Reach { get; init; }

    /// <summary>Too high and too far from its first place to leave a shadow there.</summary>
    public bool Flies { get; init; }

    public Bounds Footprint => Foot is { } radius ? Bounds.Around(default, new(2 * radius)) : Extent;

    public Model Add(Finish finish, int rgb, params IEnumerable<Shape> shapes) =>
        Add(finish, Color.Hex(rgb), shapes);

    public Model Add(Finish finish, Color tint, params IEnumerable<Shape> shapes)
    {
        var shape = new Shape(shapes).Tinted(tint);
        return Take(finish, finish.Tile > 0 ? shape.BoxMapped(finish.Tile) : shape);
    }

    /// <summary>Adds a shape as it is, with its own colours and texture coordinates.</summary>
    public Model Take(Finish finish, Shape shape)
    {
        if (!parts.TryAdd(finish, new(shape)))
            parts[finish].Add(shape);
        Extent = Extent.Including(shape.Extent);
        return this;
    }

    public Model Add(Model other, float x, float y, float z, float yaw = 0) =>
        Add(
            other,
            Matrix4x4.CreateRotationY(float.DegreesToRadians(yaw)) * Matrix4x4.CreateTranslation(x, y, z)
        );

    public Model Add(Model other, Matrix4x4 pose)
    {
        foreach (var (finish, shape) in other.parts)
            Take(finish, shape.Transformed(pose));
        Lamps.AddRange(
            other.Lamps.Select(lamp => lamp with { Position = Vector3.Transform(lamp.Position, pose) })
        );
        Plumes.AddRange(
            other.Plumes.Select(plume => plume with { Position = Vector3.Transform(plume.Position, pose) })
        );
        Movers.AddRange(other.Movers.Select(mover => mover with { Pose = mover.Pose * pose }));
        return this;
    }

    /// <summary>Adds a part that moves about the point given.</summary>
    public Model Add(Model part, Motion motion, float x, float y, float z, float yaw = 0)
    {
        var pose =
            Matrix4x4.CreateRotationY(float.DegreesToRadians(yaw)) * Matrix4x4.CreateTranslation(x, y, z);
        Movers.Add((part, pose, motion));
        Extent = Extent.Including(part.Extent.Transformed(pose));
        return this;
    }

    public Model Lamp(float x, float y, float z, Color color, float range, float halo = 0)
    {
        Lamps.Add(new(new(x, y, z), color, range, halo));
        return this;
    }

    public Model Plume(float x, float y, float z, Color color, float radius)
    {
        Plumes.Add(new(new(x, y, z), color, radius));
        return this;
    }
}
