namespace Darodo.Racing;

/// <summary>A button that makes the device's present tilt the neutral one.</summary>
public sealed class CalibrateAccelerometer : Component
{
    /// <summary>The settings that hold the x, y, z and w of the turn from the neutral tilt to upright.</summary>
    public static readonly string[] OffsetKeys =
    [
        "accelOffset_x",
        "accelOffset_y",
        "accelOffset_z",
        "accelOffset_w",
    ];

    public static void Calibrate()
    {
        var offset = Rotations.Between(-Vector3.UnitZ, Handheld.Acceleration).Inverted();
        foreach (var (index, key) in OffsetKeys.Index())
            LocalSettings.Set(key, offset[index]);
    }

    protected override void OnClicked() => Calibrate();
}
