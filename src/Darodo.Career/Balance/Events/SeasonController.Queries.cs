namespace Darodo.Career;

// Finding the way through the campaign. A duel closes a chapter; skipped rows are stepped over.
public sealed partial class SeasonController
{
    /// <summary>The last event for an id past the end; the tutorial for a negative one.</summary>
    public RaceEvent GetEvent(int eventID) =>
        Math.Min(eventID, events.Count - 1) is >= 0 and var index ? events[index] : tutorialEvent;

    /// <summary>0 when no playable event follows.</summary>
    public int GetNextValidEventId(int currentEventId) =>
        Positions(currentEventId + 1, events.Count).FirstOrDefault(IsPlayed);

    public int GetPrevValidEventId(int currentEventId) => Positions(0, currentEventId).LastOrDefault(IsPlayed);

    public int GetCityOffsetGiveEvent(int referenceEventIndex, int searchedEventIndex) =>
        GetEvent(searchedEventIndex).cityIndex - GetEvent(referenceEventIndex).cityIndex;

    public RaceEvent? GetFirstEventGivenCityIndex(int cityIndex) =>
        events.Find(race => race.cityIndex == cityIndex && !race.Mode.IsTimeTrial);

    /// <summary>The playable events of the city that lies <paramref name="cityOffset"/> cities from an event's own.</summary>
    public List<RaceEvent> GetAllEventsForCity(int eventIndex, int cityOffset)
    {
        int position = events.FindIndex(race => race.eventID == eventIndex);
        if (position < 0)
            return [];
        int city = events[position].cityIndex + cityOffset;
        var window = Positions(
            position - 6 + 5 * Math.Min(cityOffset, 0),
            position + 6 + 5 * Math.Max(cityOffset, 0)
        );
        return [.. window.Where(IsPlayed).Select(GetEvent).Where(race => race.cityIndex == city)];
    }

    public int GetChapterIndexGivenEvent(int eventIndex) => Positions(0, eventIndex).Count(IsDuelAt);

    public RaceEvent GetNextBossEvent(int currentEventId) => GetEvent(NextDuel(currentEventId) ?? events.Count);

    /// <summary>A won event is never offered again, so every start is a first one.</summary>
    public bool EventAlreadyCompleted(RaceEvent? raceEventIn) => false;

    // The positions from one up to but not including the other, as far as the list has them.
    IEnumerable<int> Positions(int from, int to)
    {
        for (int position = Math.Max(from, 0); position < Math.Min(to, events.Count); position++)
            yield return position;
    }

    int? NextDuel(int from) => Positions(from, events.Count).Where(IsDuelAt).Cast<int?>().FirstOrDefault();

    bool IsPlayed(int position) => !events[position].skipEvent;

    bool IsDuelAt(int position) => IsDuel(events[position]);
}
