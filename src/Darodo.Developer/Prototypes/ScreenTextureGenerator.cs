namespace Darodo.Developer;

/// <summary>Pictures the surroundings of its camera on the six faces of a cube: regularly, or in every frame once K is pressed.</summary>
public sealed class ScreenTextureGenerator : Component
{
    const float RefreshSeconds = 0.05f;

    static readonly Vector3[] FaceAngles =
    [
        new(0, 90, 0),
        new(0, -90, 0),
        new(-90, 0, 0),
        new(90, 0, 0),
        new(0, 0, 0),
        new(0, 180, 0),
    ];

    /// <summary>Render targets for +x, -x, +y, -y, +z and -z.</summary>
    public Texture[] EnvCubemap = [];
    public bool isAutoRefresh;
    public bool takeHiResShot;

    Camera[] faces = [];
    float timeFreq;

    protected override void OnStart() => faces = [.. EnvCubemap.Zip(FaceAngles, AddFace)];

    protected override void OnFrame()
    {
        takeHiResShot |= Keyboard.Pressed(Key.K);
        bool due = isAutoRefresh ? Clock.Now - timeFreq >= RefreshSeconds : takeHiResShot;
        if (due)
            timeFreq = Clock.Now;
        foreach (var face in faces)
            face.Enabled = due;
    }

    Camera AddFace(Texture target, Vector3 angles)
    {
        var model = Node.Require<Camera>();
        return new Node("Face", Node) { Euler = angles }.Add(
            new Camera
            {
                Target = target,
                FieldOfView = 90,
                Far = model.Far,
                Background = model.Background,
                SeenLayers = model.SeenLayers,
                Enabled = false,
            }
        );
    }
}
