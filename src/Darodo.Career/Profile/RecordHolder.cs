namespace Darodo.Career;

/// <summary>The best lap of each track and direction.</summary>
public sealed partial class RecordHolder
{
    public readonly List<TrackRecord> recordList = [];

    /// <summary>True only when the record beats one held; the first of its kind is stored without counting as that.</summary>
    public bool AddRecord(TrackRecord record)
    {
        if (Find(record.TrackID, record.Direct) is { } held)
            return held.Refresh(record.lapTime);
        if (record.lapTime > 0)
            recordList.Add(record);
        return false;
    }

    public int FindRecord(int trackId, bool direct) =>
        recordList.FindIndex(record => record.TrackID == trackId && record.Direct == direct);

    public TrackRecord? Find(int trackId, bool direct) =>
        recordList.ElementAtOrDefault(FindRecord(trackId, direct));
}
