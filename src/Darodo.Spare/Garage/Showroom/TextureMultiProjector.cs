namespace Darodo.Spare;

/// <summary>Writes the views of some cameras into the materials on and below its node, every frame.</summary>
public sealed class TextureMultiProjector : Component
{
    public List<Camera> Cam = [];

    /// <summary>One for each camera.</summary>
    public List<string> MatrixNamesToBind = [];

    List<Renderer> ObjRenderer = [];

    protected override void OnStart() => ObjRenderer = Node.GetAllBelow<Renderer>();

    protected override void OnFrame()
    {
        foreach (var renderer in ObjRenderer)
            for (int i = 0; i < Cam.Count; i++)
                renderer.Material.Set(MatrixNamesToBind[i], Cam[i].ViewProjection);
    }
}
