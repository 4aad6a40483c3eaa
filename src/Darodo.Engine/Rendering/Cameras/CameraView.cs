/*
 * Freezes a camera's drawn place, axes and matrices into a value, and tests layers and boxes
 * against them. Matrices act on row vectors, so a product works from left to right: into view
 * space first, then through the projection. An ordinary view cuts its frustum from that product.
 * The 2D and mirrored views leave the frustum and layer distances at their defaults, and those
 * rule out no box but an empty one.
 */
namespace Darodo.Engine;

/// <summary>A camera at one moment: where it stands and what it can see.</summary>
readonly struct CameraView
{
    readonly Frustum frustum;
    readonly int seenLayers;
    readonly float[]? layerDistances;

    public CameraView(Camera camera, float aspect)
        : this(
            camera,
            camera.Node.DrawRotation,
            camera.UpsideDown
                ? camera.Lens.Projection(aspect) * Matrix4x4.CreateScale(1, -1, 1)
                : camera.Lens.Projection(aspect)
        ) { }

    public CameraView(Camera camera, Quaternion rotation, Matrix4x4 projection)
    {
        Position = camera.Node.DrawPosition;
        (Right, Up) = (rotation.Apply(Direction.Right), rotation.Apply(Direction.Up));
        WorldToView = Into(Position, rotation);
        ViewProjection = WorldToView * projection;
        frustum = new Frustum(ViewProjection);
        seenLayers = camera.SeenLayers;
        layerDistances = camera.LayerDistances;
    }

    /// <summary>A view for drawing in 2D, which sees no nodes.</summary>
    public CameraView(Matrix4x4 projection)
    {
        WorldToView = Matrix4x4.Identity;
        ViewProjection = projection;
    }

    /// <summary>The same view in a mirror, of whatever is drawn with it.</summary>
    public CameraView(in CameraView direct, Plane mirror)
    {
        var image = Matrix4x4.CreateReflection(mirror);
        Position = Vector3.Transform(direct.Position, image);
        (Right, Up) = (Vector3.TransformNormal(direct.Right, image), Vector3.TransformNormal(direct.Up, image));
        // The reflection comes first: a world point is mirrored, then seen by the direct camera.
        // With the mirror at y = 0, a camera at y = 2 gets Position y = -2.
        WorldToView = image * direct.WorldToView;
        ViewProjection = image * direct.ViewProjection;
        seenLayers = ~Layers.Mask(Layers.Readouts);
    }

    public Vector3 Position { get; }
    public Vector3 Right { get; }
    public Vector3 Up { get; }
    public Matrix4x4 WorldToView { get; }
    public Matrix4x4 ViewProjection { get; }

    /// <summary>From the world into the node's axes as drawn, without its scale.</summary>
    public static Matrix4x4 Into(Node node) => Into(node.DrawPosition, node.DrawRotation);

    public bool Shows(int layer) => Layers.Holds(seenLayers, layer);

    public bool Sees(in Bounds bounds, int layer)
    {
        // Without distances, or past their end, the comparison is false and reach is 0, which
        // means no limit. With reach 50, a box whose nearest point is 60 away is dropped, as 3600
        // > 2500.
        float reach = layer < layerDistances?.Length ? layerDistances[layer] : 0;
        return frustum.Touches(bounds)
            && (reach <= 0 || Vector3.DistanceSquared(bounds.Nearest(Position), Position) <= reach * reach);
    }

    static Matrix4x4 Into(Vector3 position, Quaternion rotation) =>
        Matrix4x4.CreateTranslation(-position) * Matrix4x4.CreateFromQuaternion(rotation.Inverted());
}
