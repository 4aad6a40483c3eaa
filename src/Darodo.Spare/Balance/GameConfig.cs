namespace Darodo.Spare;

/// <summary>The three settings that <see cref="DataPersistance"/> keeps.</summary>
public sealed class GameConfig
{
    public int settings_qualityIndex;
    public int settings_accelerometer;
    public int settings_rain;
}
