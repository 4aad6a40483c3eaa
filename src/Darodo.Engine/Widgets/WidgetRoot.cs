namespace Darodo.Engine;

/// <summary>
/// The top of a tree of widgets, as large as the screen, with the origin at its centre and y up. Its
/// <see cref="Widget.Depth"/> orders it among the other roots, for drawing and for the pointer.
/// </summary>
public sealed class WidgetRoot : Widget, IDrawSource
{
    public const int DesignHeight = 1536;
    public const int DesignWidth = 2731;

    /// <summary>The width of the screen in root units, unrounded.</summary>
    public const float VirtualWidth = DesignHeight * Screen.Aspect;
    public const float WorldUnitsPerUnit = 2f / DesignHeight;

    const int AboveSceneCameras = 100;

    readonly QuadBatch batch = new();
    readonly List<Placed> widgets = [];

    WidgetRoot(Camera camera)
    {
        Camera = camera;
        Width = DesignWidth;
        Height = DesignHeight;
    }

    /// <summary>On the child named "Camera". It also draws models on the interface layer.</summary>
    public Camera Camera { get; }

    internal bool IsShown => Camera.IsRunning;

    /// <summary>Makes a root with its camera, far from the scene and from roots of other depths.</summary>
    /// <param name="fieldOfView">Degrees, for perspective; 0 for a flat view. Either way, the plane z = 0 fills the screen.</param>
    public static WidgetRoot Create(string name, int depth = 0, float fieldOfView = 0)
    {
        var node = new Node(name)
        {
            LocalPosition = new(20 * depth, -300, 0),
            LocalScale = new(WorldUnitsPerUnit),
            Layer = Layers.Interface,
        };
        float distance = fieldOfView > 0 ? 1 / MathF.Tan(fieldOfView / 2 * Maths.DegreesToRadians) : 3;
        var camera = node.AddChild("Camera", new(0, 0, -distance / WorldUnitsPerUnit))
            .Add(
                new Camera
                {
                    Depth = AboveSceneCameras + depth,
                    Clear = CameraClear.Depth,
                    SeenLayers = Layers.Mask(Layers.Interface),
                    Orthographic = fieldOfView <= 0,
                    FieldOfView = fieldOfView > 0 ? fieldOfView : 60,
                    Near = 0.05f,
                    Far = distance + 5,
                }
            );
        return node.Add(new WidgetRoot(camera) { Depth = depth });
    }

    /// <summary>Where a point of a node's own space is on the screen.</summary>
    public Vector2 ToScreen(Vector2 point, Node space) =>
        Camera.WorldToScreen(space.PointToWorld(new(point, 0))).AsVector2();

    /// <summary>Where a point of the screen is on a node's plane; none when that is edge-on or has no size.</summary>
    public Vector2? FromScreen(Vector2 screenPoint, Node space) =>
        OnPlane(RayThrough(screenPoint), WidgetBounds.Relative(space, Node));

    /// <summary>The line of sight in the root's own space.</summary>
    internal Ray RayThrough(Vector2 screenPoint)
    {
        var ray = Camera.RayThrough(screenPoint);
        return new Ray(Node.PointToLocal(ray.Origin), Node.DirectionToLocal(ray.Direction));
    }

    internal static Vector2? OnPlane(Ray ray, Matrix4x4 planeToRoot)
    {
        planeToRoot.Z = new(Vector3.Cross(planeToRoot.X.AsVector3(), planeToRoot.Y.AsVector3()), 0); // a flat widget may have no z scale
        if (!Matrix4x4.Invert(planeToRoot, out var toPlane))
            return null;
        Vector3 origin = Vector3.Transform(ray.Origin, toPlane);
        Vector3 direction = Vector3.TransformNormal(ray.Direction, toPlane);
        return MathF.Abs(direction.Z) < 1e-4f
            ? null
            : (origin - direction * origin.Z / direction.Z).AsVector2();
    }

    void IDrawSource.Submit(Camera camera, DrawList list)
    {
        if (camera != Camera)
            return;
        Gather(list.Viewport.Height / DesignHeight);
        batch.Submit(list, Node.WorldMatrix);
    }

    protected override void OnEnabled()
    {
        WidgetSystem.Current.Add(this);
        RenderWorld.Current.Sources.Add(this);
    }

    protected override void OnDisabled()
    {
        WidgetSystem.Current.Remove(this);
        RenderWorld.Current.Sources.Remove(this);
    }

    void Gather(float pixelsPerUnit)
    {
        Placed.Collect<Widget>(this, widgets);
        batch.Begin(pixelsPerUnit);
        foreach (var placed in widgets)
        {
            var widget = (Widget)placed.Item!;
            if (placed.Alpha < 0.002f || IsOutOfSight(widget, placed))
                continue;
            batch.Transform = placed.ToRoot;
            batch.Clip = placed.Clip;
            batch.Alpha = placed.Alpha;
            widget.Draw(batch);
            widget.RenderQueue = QuadBatch.QueueOf(batch.CallCount - 1);
            if (widget.EndsDrawCall)
                batch.EndCall();
        }
    }

    // Besides saving time, this keeps the pictures of a long list from being made before they are scrolled to.
    bool IsOutOfSight(Widget widget, in Placed placed)
    {
        const float Overhang = 40; // of slanted and outlined glyphs
        var seen = widget
            .Area.Transformed(placed.ToRoot)
            .Intersection((placed.Clip ?? Area).Inset(new(-Overhang)))
            .Size;
        return seen.X < 0 || seen.Y < 0;
    }
}
