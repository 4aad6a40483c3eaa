/*
 * Decides on a render texture by the hardcoded row, else by screen density.
 */
namespace Darodo.Racing;

public sealed partial class QualityPresets
{
    public int minDpiForHalfRes = 230;

    public bool UseRenderTexture() =>
        GetHardcodedDeviceInfo(Hardware.Current.Model)?.useRenderTexture ?? Screen.Dpi >= minDpiForHalfRes;
}
