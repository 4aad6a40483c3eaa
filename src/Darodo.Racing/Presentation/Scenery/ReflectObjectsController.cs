namespace Darodo.Racing;

/// <summary>
/// Draws the reflected layer as the race camera sees it, for glossy surfaces to show. A driver in software is spared it, and
/// draws what is painted on them.
/// </summary>
public sealed class ReflectObjectsController : Component
{
    public const string playerCameraName = "MainGameCamera" + Template.CopySuffix;
    const float SearchInterval = 0.5f;
    static readonly int layersSeenByReflectCam = Layers.Mask(Layers.Reflected);

    public int renderTextureWidth = 512;
    public float maxReflectFarDist = 400;
    public Material[] MaterialWithReflect = [];
    public Renderer[] paintedReflections = [];

    Camera? Cam;
    Camera? playerCam;

    protected override void OnStart()
    {
        var renderTexture = Texture.RenderTarget(
            renderTextureWidth,
            renderTextureWidth * Screen.Height / Screen.Width
        );
        foreach (var material in MaterialWithReflect)
            material.Set("_RenderTex", renderTexture);
        StartRoutine(JoinRaceCamera(renderTexture));
    }

    protected override void OnEnabled()
    {
        HeedDriver(); // already now, for the rehearsal
        RenderWorld.Current.AboutToDraw += HeedDriver;
    }

    protected override void OnDisabled() => RenderWorld.Current.AboutToDraw -= HeedDriver;

    // Late, so that a zoom made anywhere in the frame is matched in it.
    protected override void OnLateFrame()
    {
        if (playerCam != null)
            Cam?.FieldOfView = playerCam.FieldOfView;
    }

    IEnumerable<Wait> JoinRaceCamera(Texture target)
    {
        while (Find.Named(playerCameraName) is null)
            yield return Wait.Seconds(SearchInterval);
        playerCam = CameraControl.instance!.Camera;
        Cam = playerCam
            .Node.AddChild("Camera Reflect")
            .Add(
                new Camera
                {
                    Near = 0.1f,
                    Far = maxReflectFarDist,
                    Background = Color.Clear,
                    Target = target,
                    SeenLayers = layersSeenByReflectCam,
                    Depth = playerCam.Depth - 1,
                    UpsideDown = true,
                }
            );
        // From anywhere else the picture would be wrong.
        playerCam.BeforeDrawing += () => ShowMirrors(Cam.Enabled);
        playerCam.AfterDrawing += () => ShowMirrors(false);
    }

    void HeedDriver()
    {
        bool live = Quality.Current.Mirrors;
        Cam?.Enabled = live;
        foreach (var material in MaterialWithReflect)
            material.Set("_IsGlossy", live ? 1 : 0);
    }

    void ShowMirrors(bool on)
    {
        foreach (var material in MaterialWithReflect)
            material.Set("_RenderTexShown", on ? 1 : 0);
        foreach (var painted in paintedReflections)
            painted.Enabled = !on;
    }
}
