/*
 * Raises captureImage, then saves the main camera's view under a fixed name, so each picture
 * replaces the last.
 */
namespace Darodo.Menus;

/// <summary>A button that saves a picture of the showroom, without the interface.</summary>
public sealed class CaptureImage : Component
{
    public const string FileName = "testSS.png";

    public Node photoTakenPanel = null!;

    public static event Action? captureImage;

    protected override void OnClicked()
    {
        captureImage?.Invoke();
        if (Camera.Main is not { } camera)
            return;
        string path = DataFolder.File(FileName);
        AtomicFile.Write(path, Snapshot.OfCamera(camera).EncodePng());
        Log.Info("Path the photo is saved to: " + path);
        // Shown last, so that the notice is not in the picture.
        photoTakenPanel.Active = true;
    }
}
