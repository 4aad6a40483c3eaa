namespace Darodo.Content;

/// <summary>One copy of a model in the world.</summary>
sealed record Placement(Model Model, Matrix4x4 Pose, Color Tint)
{
    public Bounds Extent { get; } = Model.Extent.Transformed(Pose);

    /// <summary>None for what stands still.</summary>
    public Motion? Motion { get; init; }

    /// <summary>Metres from which it is drawn.</summary>
    public float Reach
    {
        get =>
            field > 0
                ? field
                : Model.Reach
                    ?? Extent.Size.Length() switch
                    {
                        < 9 => Chunks.Near,
                        < 42 => Chunks.Middle,
                        _ => Chunks.Far,
                    };
        init;
    }

    /// <summary>The parts of it that move. They go out of sight before the rest begins to sink.</summary>
    public IEnumerable<Placement> Movers =>
        Model.Movers.Select(mover => new Placement(mover.Part, mover.Pose * Pose, Tint)
        {
            Motion = mover.Motion,
            Reach = MathF.Min(mover.Part.Reach ?? Chunks.Far, Reach < Chunks.Far ? Reach * 0.75f : Reach),
        });

    /// <summary>
    /// Readies a lit part for the scenery shader, which lets it grow from its foot as it comes within reach:
    /// the normal becomes the way from the foot, and the alpha the distance at which nothing is left.
    /// </summary>
    public Shape Rooted(Shape part)
    {
        float reach = Reach;
        bool isAlongRoad = Pose.IsIdentity;
        return part.With(vertex =>
            vertex with
            {
                Normal =
                    reach >= Chunks.Far
                        ? default
                        : vertex.Position
                            - (isAlongRoad ? vertex.Position with { Y = Extent.Min.Y } : Pose.Translation),
                Color = vertex.Color with { A = reach },
            }
        );
    }

    /// <summary>Whether it may be in a camera's view, or near enough to throw a shadow into it.</summary>
    public bool MayShowFrom(RoadPose eye)
    {
        var offset = Extent.Centre - eye.Position;
        float distance = offset.Length() - Extent.HalfSize.Length();
        return distance < 50 || (distance < Reach && Vectors.Angle(offset, eye.Forward) < 60);
    }

    public IEnumerable<Lamp> Lamps =>
        Model.Lamps.Select(lamp => lamp with { Position = Vector3.Transform(lamp.Position, Pose) });

    public IEnumerable<Plume> Plumes =>
        Model.Plumes.Select(plume => plume with { Position = Vector3.Transform(plume.Position, Pose) });
}
