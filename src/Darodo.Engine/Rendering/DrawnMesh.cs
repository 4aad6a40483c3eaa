namespace Darodo.Engine;

/// <summary>Draws a mesh at its node's pose.</summary>
public sealed class DrawnMesh : Renderer
{
    Mesh? ownCopy;

    public DrawnMesh() { }

    public DrawnMesh(Mesh? mesh, params Material[] materials)
    {
        Mesh = mesh;
        SharedMaterials = materials;
    }

    /// <summary>The mesh as it is: editing it changes everything that uses it.</summary>
    public Mesh? Mesh { get; set; }

    /// <summary>The mesh, replaced by this renderer's own copy when first read.</summary>
    public Mesh OwnMesh =>
        ownCopy != null && ownCopy == Mesh ? ownCopy : Mesh = ownCopy = Mesh?.Clone() ?? new Mesh();

    internal override Bounds BoundsAt(in Matrix4x4 localToWorld) =>
        Mesh?.Bounds.Transformed(localToWorld) ?? Bounds.Empty;

    internal override IEnumerable<(Mesh Mesh, Material Material)> Samples() =>
        SharedMaterials.Select(material => (Mesh ?? ScratchMesh.Sample, material));

    internal override void Submit(DrawList list, in Matrix4x4 localToWorld, float distance)
    {
        var materials = SharedMaterials;
        for (int i = 0; i < materials.Length; i++)
            list.AddAt(
                distance,
                Mesh!,
                materials[i],
                localToWorld,
                Mesh!.SubMeshRange(Math.Min(i, Mesh.SubMeshCount - 1))
            );
    }
}
