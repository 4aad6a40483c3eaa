namespace Darodo.Engine;

/// <summary>Copies a tree that no template can make again, such as one combined at run time.</summary>
public static class LookAlike
{
    /// <summary>A tree with the same names, local poses, layers, meshes and materials, and no behaviour.</summary>
    public static Node Of(Node source, Node? parent = null)
    {
        var children = source.Children.ToArray(); // the copy may be put among them
        var copy = new Node(source.Name, parent)
        {
            Active = source.Active,
            Layer = source.Layer,
            LocalPosition = source.LocalPosition,
            LocalRotation = source.LocalRotation,
            LocalScale = source.LocalScale,
        };
        foreach (var renderer in source.GetAll<MeshRenderer>())
            copy.Add(new MeshRenderer(renderer.Mesh, renderer.SharedMaterials) { Enabled = renderer.Enabled });
        foreach (var child in children)
            Of(child, copy);
        return copy;
    }
}
