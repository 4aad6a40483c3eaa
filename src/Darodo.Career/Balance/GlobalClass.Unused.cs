/*
 * Reads and writes a few player settings, start type through SignedSettings and the others through
 * LocalSettings. Except for bloom, the setting getters go to the store on each call and copy the
 * result into a field, so such a field may lag behind the store until its getter runs again.
 */
namespace Darodo.Career;

public sealed partial class GlobalClass
{
    public const string StartTypeKey = "racestarttype";
    public const string ShadowsKey = "shadows";
    public const string AccelerometerKey = "accelerometer";
    public const string BloomKey = "bloom";

    public float lastSpeed;

    // Indexed by the stored number, which is not the member's value.
    static readonly StartType[] storedStartTypes = [StartType.Standing, StartType.Delayed, StartType.Rolling];

    public bool getDebugModePresent() => false;

    public void setSlowTime() { }

    public int GetMoveId() => _moveId;

    public void loadLevel(int index) => Scene.Load(index);

    public long GetDaysSinceFirstStart()
    {
        NoteFirstLaunch();
        return GetDaysSince(LocalSettings.Text(FirstLaunchKey));
    }

    public int getDirectionTrack() => _directionTrack = LocalSettings.Int(DirectionKey);

    public int getShadows() => isShadows = LocalSettings.Int(ShadowsKey, 1);

    public int getAccelerometer() => isAccelerometr = LocalSettings.Int(AccelerometerKey, 1);

    public bool getBloomMode() => LocalSettings.Int(BloomKey) == 1;

    public void setDirectionTrack(int direction) =>
        LocalSettings.Set(DirectionKey, _directionTrack = direction);

    public StartType getRaceStartType()
    {
        // The stored number is an index into storedStartTypes: 0 gives Standing, 2 gives Rolling,
        // and a number outside the table, such as -1 or 3, gives Delayed.
        int stored = SignedSettings.Int(StartTypeKey);
        return raceStartType =
            stored >= 0 && stored < storedStartTypes.Length ? storedStartTypes[stored] : StartType.Delayed;
    }

    public void setRaceStartType(StartType type)
    {
        int stored = Array.IndexOf(storedStartTypes, type);
        // A type missing from the table has no number to store, so both the setting and the field
        // keep their old value.
        if (stored < 0)
            return;
        SignedSettings.Set(StartTypeKey, stored);
        raceStartType = type;
    }

    public void SetMoveId(int id) => _moveId = id;
}
