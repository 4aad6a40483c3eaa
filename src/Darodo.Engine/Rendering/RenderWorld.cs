using System.Diagnostics;

namespace Darodo.Engine;

/// <summary>A world's cameras, lights and renderers. Each frame it works out what is visible and, given a device, draws it.</summary>
public sealed class RenderWorld : WorldSystem
{
    static readonly Comparison<Camera> ByDepth = (a, b) => (a.Depth, a.Serial).CompareTo((b.Depth, b.Serial));
    static readonly CameraView OverlayView = new(
        Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, Screen.Width, Screen.Height, 0, -1, 1)
    );

    readonly List<Renderer> watched = [];
    readonly List<Camera> camerasOfFrame = [];
    readonly List<CameraView> views = [];
    readonly DrawList list = new();

    /// <summary>Raised after the last camera of a drawn frame, to draw over all: screen pixels, origin top left.</summary>
    public event Action<DrawList>? Overlay;

    /// <summary>Raised before each frame or snapshot that is really drawn: the last moment to make what is only seen.</summary>
    public event Action? AboutToDraw;

    public static RenderWorld Current => World.Current.Get<RenderWorld>();

    /// <summary>After every other system, so that widgets are laid out first.</summary>
    public override int Order => 1000;

    /// <summary>Where frames are drawn. Without one nothing is, and all else goes on the same.</summary>
    public GraphicsDevice? Device { get; set; }

    public List<IDrawSource> Sources { get; } = [];

    /// <summary>Whether the frame being drawn is one of many, so that a picture may come a little later than the rest.</summary>
    internal bool IsWatched { get; private set; }

    internal Lighting Lighting { get; set; } = new();
    internal Quality Quality { get; } = new();
    internal List<Camera> Cameras { get; } = [];
    internal List<Curtain> Curtains { get; } = [];
    internal List<Light> Lights { get; } = [];
    internal List<MirrorImage> MirrorImages { get; } = [];
    internal List<Renderer> Renderers { get; } = [];

    public override void SceneUnloaded() => Lighting = new();

    public override void Draw()
    {
        ListCameras();
        foreach (var camera in camerasOfFrame)
            camera.AnnounceCulling();
        UpdateVisibility();
        if (Device != null)
        {
            IsWatched = true;
            DrawFrame(Device, target: null);
            IsWatched = false;
            return;
        }
        foreach (var camera in camerasOfFrame)
        {
            camera.AnnounceDrawing();
            camera.AnnounceDrawn();
        }
    }

    /// <summary>
    /// Draws a scrap of everything in the scene, shown or not, where nobody sees it. Drivers compile a shader for the first
    /// draw that needs it, and send scenery up then too, which had better not be in the middle of a bend.
    /// It takes many short steps, so that the picture does not freeze.
    /// </summary>
    public IEnumerable<Wait> Rehearse() => Rehearse([.. World.Current.Roots]);

    /// <summary>Does so with some trees, which may be dormant.</summary>
    internal IEnumerable<Wait> Rehearse(IEnumerable<Node> trees)
    {
        long began = Stopwatch.GetTimestamp();
        foreach (var step in Steps(trees))
        {
            if (Stopwatch.GetElapsedTime(began) > GraphicsDevice.LongestStep)
            {
                yield return Wait.Frame;
                began = Stopwatch.GetTimestamp();
            }
            if (Device is null)
                yield break;
            step(Device);
        }
    }

    /// <summary>Each may take longer than a frame should, and so may finding the next look, which builds a tree.</summary>
    static IEnumerable<Action<GraphicsDevice>> Steps(IEnumerable<Node> trees)
    {
        foreach (var (mesh, material) in trees.SelectMany(new Repertoire().Of))
        {
            yield return device => device.Send(material);
            yield return device => device.Rehearse(mesh, material);
        }
    }

    /// <summary>Draws all cameras and the overlay, to the target or else to the device's window.</summary>
    internal void DrawFrame(GraphicsDevice device, Texture? target)
    {
        Quality.Mirrors = device.IsPolished;
        AboutToDraw?.Invoke();
        ListCameras();
        device.BeginFrame(target, Quality);
        foreach (var camera in camerasOfFrame)
        {
            camera.AnnounceDrawing();
            if (!IsHidden(camera))
                Draw(device, camera);
            camera.AnnounceDrawn();
        }
        list.Begin(
            OverlayView,
            new FrameValues(OverlayView, Lighting, Lights),
            device.PixelsOf(new Rect(0, 0, 1, 1)),
            CameraClear.Nothing,
            default
        );
        Overlay?.Invoke(list);
        device.Draw(list, target: null);
        device.EndFrame();
        list.Empty();
    }

    internal void Collect(DrawList into, Camera camera, in CameraView view, Rect viewport)
    {
        into.Begin(view, new FrameValues(view, Lighting, Lights), viewport, camera.Clear, camera.Background);
        // Sources first: a model that lies among widgets learns its queue as they are gathered.
        for (int i = 0; i < Sources.Count; i++)
            Sources[i].Submit(camera, into);
        foreach (var renderer in Renderers)
            renderer.SubmitIfSeen(into);
    }

    internal void Add(Renderer renderer)
    {
        renderer.ListIndex = Renderers.Count;
        Renderers.Add(renderer);
        if (renderer.IsWatched)
            Watch(renderer);
    }

    internal void Remove(Renderer renderer)
    {
        var last = Renderers[^1];
        Renderers[last.ListIndex = renderer.ListIndex] = last;
        Renderers.RemoveAt(Renderers.Count - 1);
    }

    internal void Watch(Renderer renderer)
    {
        if (!watched.Contains(renderer))
            watched.Add(renderer);
    }

    internal bool IsSeen(Renderer renderer)
    {
        TakeViews();
        return IsInAnyView(renderer);
    }

    void Draw(GraphicsDevice device, Camera camera)
    {
        var viewport = camera.Target == null ? device.PixelsOf(camera.Viewport) : camera.PixelRect;
        var view = new CameraView(camera, camera.Aspect);
        Collect(list, camera, view, viewport);
        device.Draw(list, camera.Target, camera.Bloom);
        if (!camera.UpsideDown)
            return;
        foreach (var image in MirrorImages)
            if (image.Collect(list, view, viewport))
                device.Draw(list, camera.Target);
    }

    bool IsHidden(Camera camera)
    {
        foreach (var curtain in Curtains)
            if (camera.Target == null && curtain.Hides(camera))
                return true;
        return false;
    }

    void ListCameras()
    {
        Cameras.Sort(ByDepth);
        camerasOfFrame.Clear();
        camerasOfFrame.AddRange(Cameras);
    }

    void UpdateVisibility()
    {
        if (watched.Count == 0)
            return;
        TakeViews();
        for (int i = 0; i < watched.Count; i++)
            watched[i].NoteVisible(watched[i].IsWatched && IsInAnyView(watched[i]));
        watched.RemoveAll(static renderer => !renderer.IsWatched);
    }

    void TakeViews()
    {
        views.Clear();
        foreach (var camera in Cameras)
            views.Add(new CameraView(camera, camera.Aspect));
    }

    bool IsInAnyView(Renderer renderer)
    {
        foreach (var view in views)
            if (renderer.IsIn(view, out _, out _))
                return true;
        return false;
    }
}
