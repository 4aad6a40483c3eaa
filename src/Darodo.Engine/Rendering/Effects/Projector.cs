namespace Darodo.Engine;

/// <summary>Casts a picture along its node's forward axis onto solid meshes: a shadow, a scorch mark, a pool of light.</summary>
/// <remarks>Every mesh it touches is drawn a second time, so keep <see cref="Receivers"/> narrow.</remarks>
public sealed class Projector : Component, IDrawSource
{
    static readonly Shader Projected = Shader.BuiltIn("Projected", "projected");

    /// <summary>Its own. Set the texture and colour, and the blend mode for light rather than paint.</summary>
    public Material Material { get; } = new(Projected) { Texture = EffectMaterials.Dot };

    /// <summary>The mask of the layers that the picture falls on.</summary>
    public int Receivers { get; set; } = Layers.Mask(Layers.Road);
    public bool Orthographic { get; set; }
    public float FieldOfView { get; set; } = 60;
    public float HalfHeight { get; set; } = 1;
    public float Aspect { get; set; } = 1;
    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 10;

    void IDrawSource.Submit(Camera camera, DrawList list)
    {
        if (!list.View.Shows(Node.Layer))
            return;
        var matrix =
            CameraView.Into(Node)
            * new Lens(Orthographic, FieldOfView, HalfHeight, Near, Far).Projection(Aspect);
        var beam = new Frustum(matrix);
        Material.Set("_Projection", matrix);
        foreach (var renderer in RenderWorld.Current.Renderers)
            if (
                renderer is DrawnMesh { Mesh: { } mesh, SharedMaterial.State.WriteDepth: true }
                && Layers.Holds(Receivers, renderer.Node.Layer)
                && renderer.IsIn(list.View, out var localToWorld, out var bounds)
                && beam.Touches(bounds)
            )
                list.Add(mesh, Material, localToWorld, clip: new Rect(-1, -1, 2, 2));
    }

    protected override void OnEnabled() => RenderWorld.Current.Sources.Add(this);

    protected override void OnDisabled() => RenderWorld.Current.Sources.Remove(this);
}
