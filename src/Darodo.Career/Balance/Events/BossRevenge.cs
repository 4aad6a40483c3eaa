namespace Darodo.Career;

/// <summary>The chains of races in which a beaten boss can be challenged again. A boss's progress is the index of the next race.</summary>
public sealed partial class BossRevenge : BalanceTable<BossRevenge>
{
    /// <summary>The rows of one boss stand together, in chain order.</summary>
    public RevengeEventDesc[] eventsDesc = [];

    /// <summary>The events built so far, by boss; each keeps its random opponents for the rest of the run.</summary>
    public List<RevengeEvent>[] revenges = [];

    public override void Init()
    {
        revenges = [.. Enumerable.Range(0, CarRoster.Bosses.Length).Select(_ => new List<RevengeEvent>())];
        eventsDesc = TableFile.Read("revenge2.json")["revenge"].Rows(RevengeEventDesc.Read);
    }

    /// <summary>None once the boss's chain is finished.</summary>
    public RevengeEvent? GetRevengeEvent(int bossIndex, int currentRevengeProgress)
    {
        if (revenges.ElementAtOrDefault(bossIndex) is not { } built)
            return null;
        var revenge = built.Find(revenge => revenge.eventDescRef.eventIndex == currentRevengeProgress);
        if (revenge == null && (revenge = GenerateRevengeEvent(bossIndex, currentRevengeProgress)) != null)
            built.Add(revenge);
        return revenge;
    }

    public RevengeEvent? GenerateRevengeEvent(int bossIndex, int eventIndex) =>
        Find(bossIndex, eventIndex) is { } desc ? new(desc, RevengeRace.Build(desc)) : null;

    public bool IsRevengeCompleted(int bossIndex, int currentRevengeProgress) =>
        GetRevengeEvent(bossIndex, currentRevengeProgress) == null;

    /// <summary>The duel itself is not counted; -1 when the chain is finished.</summary>
    public int GetRacesUntilDuel(int bossIndex, int currentRevengeProgress)
    {
        int[] ahead = [.. RowsAhead(bossIndex, currentRevengeProgress)];
        return Array.FindIndex(ahead, ClosesGroup) is >= 0 and var duel ? duel : ahead.Length - 1;
    }

    /// <summary>The table's last event when the boss has no duel left.</summary>
    public RevengeEvent? GetNextDuelEvent(int bossIndex, int currentRevengeProgress)
    {
        int row = RowsAhead(bossIndex, currentRevengeProgress)
            .FirstOrDefault(ClosesGroup, eventsDesc.Length - 1);
        return row < 0 ? null : EventOf(eventsDesc[row]);
    }

    /// <summary>The number of bosses beaten before that campaign event.</summary>
    public int GetActiveRevengesCount(int currentCareerEventIndex) =>
        SeasonController.Instance.eventIndexAtDuel.Count(duel => duel < currentCareerEventIndex);

    public int GetCityOffsetGiveEvent(int bossIndex, int referenceEventIndex, int searchedEventIndex)
    {
        int from = Find(bossIndex, Capped(bossIndex, referenceEventIndex))?.cityIndex ?? -1;
        int to = Find(bossIndex, searchedEventIndex)?.cityIndex ?? -1;
        return from < 0 || to < 0 ? 0 : to - from;
    }

    /// <summary>The boss's events in the city that lies <paramref name="cityOffset"/> cities from an event's own.</summary>
    public List<RevengeEvent> GetAllEventsForCity(int bossIndex, int eventIndex, int cityOffset)
    {
        int row = RowOf(bossIndex, Capped(bossIndex, eventIndex));
        if (row < 0)
            return [];
        int city = eventsDesc[row].cityIndex + cityOffset;
        if (city < 0 || city > eventsDesc[^1].cityIndex)
            return [];
        int from = Math.Max(0, row - 3 + 3 * Math.Min(cityOffset, 0));
        int to = Math.Min(eventsDesc.Length, row + 3 + 3 * Math.Max(cityOffset, 0));
        return
        [
            .. eventsDesc[from..to]
                .Where(desc => desc.cityIndex == city && desc.bossIndex == bossIndex)
                .Select(EventOf)
                .OfType<RevengeEvent>(),
        ];
    }

    static int Capped(int boss, int eventIndex) =>
        Math.Min(eventIndex, HardcodedBalance._PRODUCTION_MAX_REVENGE_EVENT_INDEX.RowAt(boss));

    int RowOf(int boss, int eventIndex) =>
        Array.FindIndex(eventsDesc, desc => desc.bossIndex == boss && desc.eventIndex == eventIndex);

    RevengeEventDesc? Find(int boss, int eventIndex) => eventsDesc.ElementAtOrDefault(RowOf(boss, eventIndex));

    RevengeEvent? EventOf(RevengeEventDesc desc) => GetRevengeEvent(desc.bossIndex, desc.eventIndex);

    IEnumerable<int> RowsAhead(int boss, int progress) =>
        Enumerable
            .Range(0, eventsDesc.Length)
            .Where(row => eventsDesc[row].bossIndex == boss && eventsDesc[row].eventIndex >= progress);

    bool ClosesGroup(int row) =>
        row == eventsDesc.Length - 1 || eventsDesc[row + 1].revengeIndex != eventsDesc[row].revengeIndex;

    /// <summary>A race and the row it was built from.</summary>
    public sealed record RevengeEvent(RevengeEventDesc eventDescRef, SeasonController.RaceEvent raceEvent);
}
