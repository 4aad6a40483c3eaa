namespace Darodo.Content;

/// <summary>A mesh of finished scenery, drawn from up to <paramref name="Reach"/> metres away.</summary>
sealed record Chunk(Mesh Mesh, float Reach, params Material[] Materials)
{
    /// <summary>Where it is and what moves it. What stands still is made in the world's coordinates.</summary>
    public (RoadPose Pose, Motion Motion)? Mover { get; init; }

    /// <summary>Set for an image in the road: how far above the mesh that is seen.</summary>
    public float? ImageLift { get; init; }

    public void AddTo(Node parent)
    {
        var node = parent.AddChild(Materials[0].Name);
        if (Mover is { } mover)
            node = mover.Pose.Put(node).AddChild("Moving");
        // The shader of an image does not ask where the node is, but whoever works out what is in view does.
        if (ImageLift is { } lift)
        {
            node.Layer = Layers.Reflected;
            node.LocalPosition = Direction.Up * lift;
        }
        var renderer = node.Add(new DrawnMesh(Mesh, Materials));
        node.With(Mover?.Motion(Mover.Value.Pose.Position) ?? []);
        if (Reach < Chunks.Far)
            node.AddChild("Reach", Mesh.Bounds.Centre)
                .Add(new DetailLevels { Levels = [new(Reach, renderer)] });
    }
}
