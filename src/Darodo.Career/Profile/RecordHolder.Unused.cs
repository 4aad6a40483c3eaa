/*
 * Finds a held lap by another record's track and direction.
 */
namespace Darodo.Career;

public sealed partial class RecordHolder
{
    /// <summary>
    /// The lap time plays no part; -1 when none matches.
    /// </summary>
    public int FindRecord(TrackRecord record) => FindRecord(record.TrackID, record.Direct);
}
