namespace Darodo.Spare;

/// <summary>Saves and loads a <see cref="GameConfig"/> in the settings store.</summary>
public sealed class DataPersistance
{
    public GameConfig gameConfig = new();

    public void SaveInfo(GameConfig conf)
    {
        LocalSettings.Set("quality", conf.settings_qualityIndex);
        LocalSettings.Set("isAccelerometer", conf.settings_accelerometer);
        LocalSettings.Set("isRain", conf.settings_rain);
    }

    public GameConfig LoadInfo() =>
        new()
        {
            settings_qualityIndex = LocalSettings.Int("quality"),
            settings_accelerometer = LocalSettings.Int("isAccelerometer"),
            settings_rain = LocalSettings.Int("isRain"),
        };
}
