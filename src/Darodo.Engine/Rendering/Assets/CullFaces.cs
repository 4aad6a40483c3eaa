namespace Darodo.Engine;

/// <summary>Which side of its triangles a material leaves out.</summary>
public enum CullFaces
{
    Back,
    Front,
    None,
}
