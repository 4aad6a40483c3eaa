namespace Darodo.Engine;

/// <summary>Draws what lies along its node's forward axis. Screen points are in <see cref="Screen"/>'s pixels.</summary>
public sealed class Camera : Component
{
    public const string MainTag = "MainCamera";

    /// <summary>Raised every frame, drawn or not, before it is worked out what this camera sees.</summary>
    public event Action? BeforeCulling;

    /// <summary>Raised every frame, drawn or not. Materials may still be changed here.</summary>
    public event Action? BeforeDrawing;
    public event Action? AfterDrawing;

    /// <summary>The first running camera whose node is tagged <see cref="MainTag"/>.</summary>
    public static Camera? Main => RenderWorld.Current.Cameras.Find(static camera => camera.Node.Tag == MainTag);

    /// <summary>The running cameras, in the order of their last drawing.</summary>
    public static IReadOnlyList<Camera> All => RenderWorld.Current.Cameras;

    /// <summary>Cameras of lower depth draw first.</summary>
    public float Depth { get; set; }
    public CameraClear Clear { get; set; }
    public Color Background { get; set; } = Color.Black;

    /// <summary>A mask of <see cref="Layers"/>.</summary>
    public int SeenLayers { get; set; } = Layers.Everything;

    /// <summary>For each layer, how far it is drawn; 0 means as far as <see cref="Far"/>.</summary>
    public float[]? LayerDistances { get; set; }

    /// <summary>From top to bottom, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;
    public bool Orthographic { get; set; }

    /// <summary>Half the height that an orthographic camera sees.</summary>
    public float HalfHeight { get; set; } = 1;
    public float Near { get; set; } = 0.3f;
    public float Far { get; set; } = 1000;

    /// <summary>The part of the screen or target that is drawn to, in fractions from the bottom left.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Drawn to in place of the screen.</summary>
    public Texture? Target { get; set; }

    /// <summary>
    /// Turns the picture over, for what is drawn as its image in a mirror on the ground: that swaps front and back sides,
    /// and this swaps them again.
    /// </summary>
    public bool UpsideDown { get; set; }

    /// <summary>How strongly lights glow once this camera has drawn, where the quality allows; about 0.6 suits.</summary>
    public float Bloom { get; set; }

    /// <summary>Width over height.</summary>
    public float Aspect => PixelRect.Width / PixelRect.Height;

    /// <summary>The viewport in pixels of the screen or the target.</summary>
    public Rect PixelRect
    {
        get
        {
            var size =
                Target == null
                    ? new Vector2(Screen.Width, Screen.Height)
                    : new Vector2(Target.Width, Target.Height);
            return Rect.Between(Viewport.Min * size, Viewport.Max * size);
        }
    }

    /// <summary>Into a space with x right, y up and z forward, whatever the node's scale.</summary>
    public Matrix4x4 WorldToView => CameraView.Into(Node);

    /// <summary>From view space into a cube of -1..1.</summary>
    public Matrix4x4 Projection => Lens.Projection(Aspect);

    public Matrix4x4 ViewProjection => WorldToView * Projection;

    internal Lens Lens => new(Orthographic, FieldOfView, HalfHeight, Near, Far);

    /// <summary>x and y in 0..1 across the viewport; z is the distance ahead, negative behind the camera.</summary>
    public Vector3 WorldToViewport(Vector3 world)
    {
        var seen = Vector3.Transform(world, WorldToView);
        var half = Lens.HalfSizeAt(seen.Z == 0 ? 1e-6f : seen.Z, Aspect);
        return new(0.5f + 0.5f * seen.X / half.X, 0.5f + 0.5f * seen.Y / half.Y, seen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        var across = (new Vector2(point.X, point.Y) * 2 - Vector2.One) * Lens.HalfSizeAt(point.Z, Aspect);
        return Node.DrawPosition + Node.DrawRotation.Apply(new Vector3(across, point.Z));
    }

    /// <summary>x and y in pixels from the bottom left; z is the distance ahead, negative behind the camera.</summary>
    public Vector3 WorldToScreen(Vector3 world) => ViewportToScreen(WorldToViewport(world));

    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(ScreenToViewport(point));

    public Vector3 ViewportToScreen(Vector3 point) =>
        point * new Vector3(PixelRect.Size, 1) + new Vector3(PixelRect.Min, 0);

    public Vector3 ScreenToViewport(Vector3 point) =>
        (point - new Vector3(PixelRect.Min, 0)) / new Vector3(PixelRect.Size, 1);

    /// <summary>The line of sight through a screen point, starting on the near plane.</summary>
    public Ray RayThrough(Vector2 screenPoint)
    {
        var near = ScreenToWorld(new Vector3(screenPoint, Near));
        return new Ray(near, ScreenToWorld(new Vector3(screenPoint, Far)) - near);
    }

    internal void AnnounceCulling() => Raise(BeforeCulling);

    internal void AnnounceDrawing() => Raise(BeforeDrawing);

    internal void AnnounceDrawn() => Raise(AfterDrawing);

    protected override void OnEnabled() => RenderWorld.Current.Cameras.Add(this);

    protected override void OnDisabled() => RenderWorld.Current.Cameras.Remove(this);

    void Raise(Action? notice)
    {
        try
        {
            notice?.Invoke();
        }
        catch (Exception exception)
        {
            Log.Error(exception, this);
        }
    }
}
