namespace Darodo.Racing;

/// <summary>Keeps the steering wheel's hint over the zone that steers.</summary>
public sealed class TouchWheelTut : Component
{
    public Camera guiCam = null!;

    protected override void OnFrame()
    {
        float distance = guiCam.WorldToScreen(Node.Position).Z;
        Node.Position = guiCam.ScreenToWorld(new(CarControlData.activeZoneLeft.Centre, distance)) with
        {
            Z = Node.Position.Z,
        };
    }
}
