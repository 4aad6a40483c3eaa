namespace Darodo.Game;

/// <summary>A button that makes the device's present tilt the neutral one.</summary>
public sealed class CalibrateAccelerometer : Component
{
    public static void Calibrate()
    {
        var offset = Rotations.Between(-Vector3.UnitZ, Handheld.Acceleration).Inverted();
        LocalSettings.Set("accelOffset_x", offset.X);
        LocalSettings.Set("accelOffset_y", offset.Y);
        LocalSettings.Set("accelOffset_z", offset.Z);
        LocalSettings.Set("accelOffset_w", offset.W);
    }

    protected override void OnClicked() => Calibrate();
}
