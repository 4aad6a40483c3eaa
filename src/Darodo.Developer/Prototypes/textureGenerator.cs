/*
 * Waits for its camera to draw and then writes _renderTexture to a PNG file. bakeTexture only sets
 * isBake; the next drawing copies it to hasDrawn, and the OnFrame after that saves the picture and
 * clears both flags, so one request gives one file.
 */
namespace Darodo.Developer;

/// <summary>Saves what its camera sees as a car's decal. Something else must enable the camera.</summary>
public sealed class textureGenerator : Component
{
    const int PlainSize = 512;

    public Texture _renderTexture = null!;
    public string _carName = "";
    public bool isBake;
    public bool isHQ;

    Camera? _mainCam;
    bool hasDrawn;

    public void bakeTexture()
    {
        TqDebug.Log("bakeTexture()");
        isBake = true;
    }

    public IEnumerable<Wait> stopNitroAfterDelay(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        _mainCam?.Enabled = true;
    }

    protected override void OnCreated()
    {
        _mainCam = Find.Tagged(Camera.MainTag)?.Get<Camera>();
        isHQ = GlobalClass.Instance.getCarHQ() == 1;
        var camera = Node.Require<Camera>();
        camera.Enabled = false;
        // Copies isBake rather than setting true, so a drawing that was not asked for saves
        // nothing.
        camera.AfterDrawing += () => hasDrawn = isBake;
    }

    // Pixels cannot be fetched in the middle of drawing.
    protected override void OnFrame()
    {
        if (!hasDrawn)
            return;
        hasDrawn = isBake = false;
        BinaryData.Save(
            isHQ ? _renderTexture : _renderTexture.Resized(PlainSize, PlainSize),
            DataFolder.File(_carName + ".png")
        );
        TqDebug.Log($"decal for {_carName} is baked");
    }
}
