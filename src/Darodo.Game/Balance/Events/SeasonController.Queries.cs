namespace Darodo.Game;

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

    public int GetValidRacesUntilEvent(int startEvent, int endEvent) =>
        Positions(startEvent, endEvent).Count(IsPlayed);

    public int GetCityOffsetGiveEvent(int referenceEventIndex, int searchedEventIndex) =>
        GetEvent(searchedEventIndex).cityIndex - GetEvent(referenceEventIndex).cityIndex;

    public RaceEvent? GetFirstEventGivenCityIndex(int cityIndex) =>
        events.Find(race => race.cityIndex == cityIndex && race.raceMode != RaceType.TimeTravel);

    /// <summary>The playable events of the city that lies <paramref name="cityOffset"/> cities from an event's own.</summary>
    public List<RaceEvent> GetAllEventsForCity(int eventIndex, int cityOffset)
    {
        int position = events.FindIndex(race => race.eventID == eventIndex);
        if (position < 0)
            return [];
        int city = events[position].cityIndex + cityOffset;
        if (city < 0 || city > events[^1].cityIndex)
            return [];
        var window = Positions(
            position - 6 + 5 * Math.Min(cityOffset, 0),
            position + 6 + 5 * Math.Max(cityOffset, 0)
        );
        return [.. window.Where(IsPlayed).Select(GetEvent).Where(race => race.cityIndex == city)];
    }

    public int GetChapterIndexGivenEvent(int eventIndex) => Positions(0, eventIndex).Count(IsDuelAt);

    public int GetSeason(int eventId) => GetChapterIndexGivenEvent(eventId) / ChaptersPerSeason;

    /// <summary>The share of its chapter that is done with this event; 1 at the duel.</summary>
    public float GetSeasonProgress(int eventIndex)
    {
        int first = Positions(0, eventIndex).LastOrDefault(IsDuelAt, -1) + 1;
        int duel = Positions(first, events.Count).FirstOrDefault(IsDuelAt, events.Count);
        return GetValidRacesUntilEvent(first, eventIndex + 1) / (GetValidRacesUntilEvent(first, duel) + 1f);
    }

    /// <summary>Looks at most seven events ahead, and never at the last row.</summary>
    public CarIDs GetBossForEvent(int eventIndex)
    {
        int duel = Positions(eventIndex, Math.Min(eventIndex + 8, events.Count - 1))
            .FirstOrDefault(IsDuelAt, -1);
        return duel < 0 ? CarIDs.Necrolancer : events[duel].GetEnemyByOrder(0)?.carID ?? CarIDs.Necrolancer;
    }

    public RaceEvent GetNextBossEvent(int currentEventId) => GetEvent(NextDuel(currentEventId) ?? events.Count);

    /// <summary>The event that opens the next chapter; none when no duel is ahead.</summary>
    public RaceEvent? GetNextBossFirstEvent(int currentEventId) =>
        NextDuel(currentEventId) is int duel ? events[GetNextValidEventId(duel)] : null;

    /// <summary>For each chapter of a season: its first event while it lies ahead, the current event inside it, then its duel.</summary>
    public int[] GetEventIdsForSeason(int season)
    {
        int current = UserSettings.Instance.GetProgress().LastPlayedEventID;
        int[] duels = [.. Positions(0, events.Count).Where(IsDuelAt)];
        return [.. Enumerable.Range(season * ChaptersPerSeason, ChaptersPerSeason).Select(EventOfChapter)];

        int EventOfChapter(int chapter)
        {
            if (chapter < 0 || chapter > duels.Length)
                return 0;
            if (chapter < duels.Length && duels[chapter] <= current)
                return duels[chapter];
            if (current < events.Count && GetChapterIndexGivenEvent(current) == chapter)
                return current;
            return chapter == 0 ? 0 : GetNextValidEventId(duels[chapter - 1]);
        }
    }

    public int GetBossesCount() => events.Count(IsDuel);

    public RaceType GetRaceType(int eventIndex) => eventIndex % 2 == 1 ? RaceType.Race : RaceType.Survival;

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
