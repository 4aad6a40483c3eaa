namespace Darodo.Content;

/// <summary>A mesh of finished scenery in the world's coordinates, drawn from up to <paramref name="Reach"/> metres away.</summary>
sealed record Chunk(Mesh Mesh, Material Material, float Reach)
{
    public void AddTo(Node parent)
    {
        var renderer = parent.AddChild(Material.Name).Add(new DrawnMesh(Mesh, Material));
        if (Reach < Chunks.Far)
            parent
                .AddChild("Reach", Mesh.Bounds.Centre)
                .Add(new DetailLevels { Levels = [new(Reach, renderer)] });
    }
}
