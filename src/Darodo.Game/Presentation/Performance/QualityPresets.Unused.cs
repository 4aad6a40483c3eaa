/*
 * Decides on a render texture by the device model's hardcoded entry, or else by screen density.
 */
namespace Darodo.Game;

public sealed partial class QualityPresets
{
    public bool UseRenderTexture() =>
        GetHardcodedDeviceInfo(Hardware.Current.Model)?.useRenderTexture ?? Screen.Dpi >= minDpiForHalfRes;
}
