namespace Darodo.Game;

// Device settings: each getter reads the settings store and leaves the value in its field.
public sealed partial class GlobalClass
{
    const string StartTypeKey = "racestarttype";
    const string DirectionKey = "directionTrack";

    // Indexed by the stored number, which is not the member's value.
    static readonly StartType[] storedStartTypes = [StartType.Standing, StartType.Delayed, StartType.Rolling];

    public int qualityIndex;
    public int isRain;
    public int isAccelerometr;
    public int isAI;
    public int isShadows;
    public int cameraDefault;
    public int isSound;
    public int _currentCarID;
    public int isCarHQ;
    public int uiWeaponsSystem;
    public int _directionTrack = 1;
    public StartType raceStartType = StartType.Standing;

    public int getCarHQ() => isCarHQ = LocalSettings.Int("texturehq");

    public int getWeaponsSystem() => uiWeaponsSystem = SignedSettings.Int("weapon_system");

    public int getCurrentCarID() => _currentCarID = SignedSettings.Int("currentcarid");

    public int getSound() => isSound = LocalSettings.Int("sound");

    public int getRain() => isRain = LocalSettings.Int("rain");

    void ForgetCachedSettings()
    {
        qualityIndex = isRain = isAccelerometr = isAI = isShadows = cameraDefault = isSound = 0;
        _currentCarID = isCarHQ = uiWeaponsSystem = 0;
        _directionTrack = 1;
        raceStartType = StartType.Standing;
    }
}
