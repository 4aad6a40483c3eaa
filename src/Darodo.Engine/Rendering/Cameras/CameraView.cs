namespace Darodo.Engine;

/// <summary>A camera at one moment: where it stands and what it can see.</summary>
readonly struct CameraView
{
    readonly Frustum frustum;
    readonly int cullingMask;
    readonly float[]? layerDistances;

    public CameraView(Camera camera, float aspect)
    {
        var rotation = camera.Node.DrawRotation;
        Position = camera.Node.DrawPosition;
        (Right, Up, Forward) = (
            rotation.Apply(Direction.Right),
            rotation.Apply(Direction.Up),
            rotation.Apply(Direction.Forward)
        );
        WorldToView = camera.WorldToView;
        ViewProjection = WorldToView * camera.Lens.Projection(aspect);
        frustum = new Frustum(ViewProjection);
        (cullingMask, layerDistances) = (camera.CullingMask, camera.LayerDistances);
    }

    /// <summary>A view for drawing in 2D, which sees no nodes.</summary>
    public CameraView(Matrix4x4 projection) => (WorldToView, ViewProjection) = (Matrix4x4.Identity, projection);

    public Vector3 Position { get; }
    public Vector3 Right { get; }
    public Vector3 Up { get; }
    public Vector3 Forward { get; }
    public Matrix4x4 WorldToView { get; }
    public Matrix4x4 ViewProjection { get; }

    /// <summary>From the world into the node's axes as drawn, without its scale.</summary>
    public static Matrix4x4 Into(Node node) =>
        Matrix4x4.CreateTranslation(-node.DrawPosition)
        * Matrix4x4.CreateFromQuaternion(node.DrawRotation.Inverted());

    public bool Shows(int layer) => Layers.Holds(cullingMask, layer);

    public bool Sees(in Bounds bounds, int layer)
    {
        float reach = layer < layerDistances?.Length ? layerDistances[layer] : 0;
        return frustum.Touches(bounds)
            && (reach <= 0 || Vector3.DistanceSquared(bounds.Nearest(Position), Position) <= reach * reach);
    }
}
