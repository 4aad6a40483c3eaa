namespace Darodo.Career;

/// <summary>A lap time on one track in one direction.</summary>
public sealed class TrackRecord(int trackId, bool direct)
{
    public const float NoLapTime = 300;

    public readonly int TrackID = trackId;
    public readonly bool Direct = direct;
    public float lapTime = NoLapTime; // seconds

    /// <summary>Takes the time if it is better, and says whether it was.</summary>
    public bool Refresh(float newLapTime)
    {
        if (newLapTime is not > 0 || newLapTime >= lapTime)
            return false;
        lapTime = newLapTime;
        return true;
    }
}
