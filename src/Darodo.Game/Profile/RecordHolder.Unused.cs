/*
 * Looks up a record by its TrackID and Direct values alone, through the two-argument overload.
 */
namespace Darodo.Game;

public sealed partial class RecordHolder
{
    public int FindRecord(TrackRecord record) => FindRecord(record.TrackID, record.Direct);
}
