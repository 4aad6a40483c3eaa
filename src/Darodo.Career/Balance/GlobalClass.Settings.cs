/*
 * Holds the keys of stored settings and fields that cache some of their values. A field is only as
 * fresh as the last call of its getter. The car and the weapon system are kept in SignedSettings,
 * the other settings read here in LocalSettings, so a writer must use the same store as the
 * getter. ForgetCachedSettings resets the fields and leaves both stores untouched.
 */
namespace Darodo.Career;

// Device settings: each getter reads the settings store and leaves the value in its field.
public sealed partial class GlobalClass
{
    /// <summary>
    /// Saved values are found by these texts, so changing one loses what players have stored under
    /// it.
    /// </summary>
    public const string CurrentCarKey = "currentcarid";
    public const string DirectionKey = "directionTrack";
    public const string WeaponSystemKey = "weapon_system";
    public const string TexturesKey = "texturehq";
    public const string SoundKey = "sound";
    public const string RainKey = "rain";
    public const string UnitsKey = "SpeedUnits";
    public const string DriveAssistKey = "driveAssist";
    public const string SchemeKey = "controls_type";

    /// <summary>
    /// Indexed by the stored control scheme: 0 is tilt, 1 joystick, 2 buttons. A stored 3 or -1
    /// gives null.
    /// </summary>
    static readonly string[] SensitivityKeys = ["tiltSensitivity", "joystickSensitivity", "buttonsSensitivity"];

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

    /// <summary>
    /// A missing setting counts as Kmph, and any text other than that name counts as Mph.
    /// </summary>
    public static VelocityUnits StoredUnits =>
        LocalSettings.Text(UnitsKey, nameof(VelocityUnits.Kmph)) == nameof(VelocityUnits.Kmph)
            ? VelocityUnits.Kmph
            : VelocityUnits.Mph;

    /// <summary>How far the chosen touch controls steer. None for an unknown scheme.</summary>
    public static string? SensitivityKey => SensitivityKeys.ElementAtOrDefault(LocalSettings.Int(SchemeKey));

    public int getCarHQ() => isCarHQ = LocalSettings.Int(TexturesKey);

    public int getWeaponsSystem() => uiWeaponsSystem = SignedSettings.Int(WeaponSystemKey);

    public int getCurrentCarID() => _currentCarID = SignedSettings.Int(CurrentCarKey);

    public int getSound() => isSound = LocalSettings.Int(SoundKey);

    public int getRain() => isRain = LocalSettings.Int(RainKey);

    void ForgetCachedSettings()
    {
        qualityIndex = isRain = isAccelerometr = isAI = isShadows = cameraDefault = isSound = 0;
        _currentCarID = isCarHQ = uiWeaponsSystem = 0;
        // These two do not start at zero; keep them equal to the field initialisers above.
        _directionTrack = 1;
        raceStartType = StartType.Standing;
    }
}
