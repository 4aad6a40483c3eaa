/*
 * Turns the campaign's source list into events whose position fixes their chapter, step and level.
 * ReadAll loads the rings, then passes each line to Read with the event before it, because index
 * and city continue from that one. Wrong input throws InvalidDataException, which Program prints
 * as a build error.
 */
using Darodo.Career;
using static Darodo.Tables.Pace;

namespace Darodo.Tables;

/// <summary>A line of the campaign's source list. A new city begins with each chapter and each change of track.</summary>
sealed record CampaignEvent(int Index, string Mode, Ring Ring, int City)
{
    const string Source = "campaign/events.json";

    public int Chapter => Index / ChapterLength;
    public int Step => Index % ChapterLength;
    public int Level => OpponentLevel(Index);
    public bool IsClosingRace => Chapter == Chapters;
    public CarIDs Boss => EnumHandler.BossIdToCar(Chapter);

    public static List<CampaignEvent> ReadAll(TableSet tables)
    {
        var rings = Ring.ReadAll(tables);
        List<CampaignEvent> events = [];
        foreach (var line in tables.ReadSource(Source)["events"]?.AsArray() ?? [])
            events.Add(Read((string?)line ?? "", events.LastOrDefault(), rings));
        return events.Count == Events
            ? events
            : throw new InvalidDataException($"data/{Source}: {events.Count} events instead of {Events}");
    }

    static CampaignEvent Read(string line, CampaignEvent? previous, Ring[] rings)
    {
        // A line is a mode, a track code and optionally "reversed", with single spaces; a null
        // entry arrives as "" and fails here.
        if (line.Split(' ') is not [var mode, var code, .. var rest and ([] or ["reversed"])])
            throw new InvalidDataException($"data/{Source}: cannot read \"{line}\"");
        var ring =
            Array.Find(
                rings,
                ring =>
                    ring.Track == EnumHandler.GetTrackIDByName(code) && ring.Direction == (rest is [] ? 1 : -1)
            )
            ?? throw new InvalidDataException(
                $"data/{Source}: the ring of \"{line}\" has no lap times: measure it first"
            );

        // Without a previous event the sum is null, so the first index is 0.
        var next = new CampaignEvent(previous?.Index + 1 ?? 0, mode, ring, previous?.City ?? 0);
        if (mode == "duel" != (next.Step == ChapterLength - 1))
            throw new InvalidDataException(
                $"data/{Source}: event {next.Index}: a duel closes each chapter, and nothing else does"
            );
        // A new chapter on a new track still adds only one city, and a change of direction alone
        // adds none.
        return previous != null && (next.Step == 0 || previous.Ring.Track != ring.Track)
            ? next with
            {
                City = next.City + 1,
            }
            : next;
    }
}
