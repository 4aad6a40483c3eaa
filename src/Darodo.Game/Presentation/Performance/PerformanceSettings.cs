namespace Darodo.Game;

/// <summary>Applies the device's quality preset.</summary>
public static class PerformanceSettings
{
    // TODO: everything but the shields' layers.
    public static byte aiShieldLayers = 2;
    public static byte playerShieldLayers = 6;
    public static float renderDistCoef = 1;
}
