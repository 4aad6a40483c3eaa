/*
 * Copies three settings between a GameConfig and LocalSettings, with one integer under each key.
 */
namespace Darodo.Spare;

/// <summary>Saves and loads a <see cref="GameConfig"/> in the settings store.</summary>
public sealed class DataPersistance
{
    /// <summary>
    /// Saving and loading share these keys, so changing one cuts it off from the value already
    /// stored.
    /// </summary>
    const string QualityKey = "quality";
    const string AccelerometerKey = "isAccelerometer";
    const string RainKey = "isRain";

    public GameConfig gameConfig = new();

    public void SaveInfo(GameConfig conf)
    {
        LocalSettings.Set(QualityKey, conf.settings_qualityIndex);
        LocalSettings.Set(AccelerometerKey, conf.settings_accelerometer);
        LocalSettings.Set(RainKey, conf.settings_rain);
    }

    /// <summary>
    /// Returns a new object and leaves the gameConfig field as it was.
    /// </summary>
    public GameConfig LoadInfo() =>
        new()
        {
            settings_qualityIndex = LocalSettings.Int(QualityKey),
            settings_accelerometer = LocalSettings.Int(AccelerometerKey),
            settings_rain = LocalSettings.Int(RainKey),
        };
}
