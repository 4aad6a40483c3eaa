/*
 * Turns the server's answer into one cup and one series, and decides when that answer is out of
 * date. A caller asks FetchRequired, fetches, and passes the answer, or null, to InitializeEvents.
 * That method starts both events afresh, reads the shared state, then the races, and builds the
 * cup and the series from them, with the built-in answer filling gaps. Only at its end does it
 * clear the forced flag and note the time, from which TimeOf and the hourly check count.
 */
using static Darodo.Career.SeasonController;

namespace Darodo.Career;

/// <summary>Builds the online cup and series from the server's answer, and knows when to ask again.</summary>
public sealed partial class OnlineEventsManager
{
    const int ClosingSeconds = 120;

    /// <summary>Negative for no cap.</summary>
    public static float maxPvpOpponentsUpgradesLevelCap = 500;
    public static int maxPvpOpponentsFireRate = 100;

    public OnlineCup onlineCup = new();
    public OnlineSeries onlineSeries = new();
    public bool forcedFetch = true;
    public DateTime lastFetchTime;

    public static OnlineEventsManager Instance => field ??= new();

    static Json Fallback => FakePvpResponse.Instance.GetFakePvpResponseJson();

    public void SetForcedFetch() => forcedFetch = true;

    /// <summary>
    /// Sets the raw status only; an event that the player has not unlocked still reports Locked.
    /// </summary>
    public void ResetEventsStatus(OnlineEventStatus status) =>
        onlineCup.eventStatus = onlineSeries.eventStatus = status;

    public bool IsPlayerParticipatingInOnlineCup() => onlineCup.IsAlive && !onlineCup.IsFirstRace();

    public bool FetchRequired() =>
        forcedFetch
        || IsOverOrClosing(onlineCup)
        || IsOverOrClosing(onlineSeries)
        || (TickClock.UtcNow - lastFetchTime).TotalSeconds
            > HardcodedBalance._PRODUCTION_FORCED_ONLINE_EVENTS_FETCH_INTERVAL;

    /// <summary>The tick at which something is due that was so many seconds away when the events were fetched.</summary>
    public long TimeOf(int seconds) => MapTime.After(lastFetchTime.Ticks, seconds);

    /// <summary>Replaces both events. Without an answer they get the built-in races and the status of a network error.</summary>
    /// <exception cref="InvalidDataException">The answer cannot be used; call again without one.</exception>
    public void InitializeEvents(Json? answer)
    {
        onlineCup = new();
        onlineSeries = new();
        // Both null and a Json that does not exist count as no answer.
        bool answered = answer is { Exists: true };
        var source = answered ? answer! : Fallback;
        // Must run before BuildSeries, because the series puts the reserved blueprints read here
        // into its rewards.
        ReadSeriesStateAndCaps(source);

        // A negative rating marks a refusal: standing and schedule are skipped, the races come
        // from the built-in answer, and both events end as CheatingDetected.
        bool refused = source["rating"].Int < 0;
        if (answered && !refused)
            ReadStandingAndSchedule(source);
        var races = ReadEventsFromJson(refused ? Fallback : source);
        BuildCup(races, source);
        BuildSeries(races, source);
        // Comes after the builders, which set each status from the races and would overwrite this
        // one.
        if (refused || !answered)
            ResetEventsStatus(refused ? OnlineEventStatus.CheatingDetected : OnlineEventStatus.NetworkError);

        // A player who has not yet raced in the running cup starts again at the first ticket
        // refill price, as GlobalClass.GetTicketsCost picks its price by this counter.
        if (onlineCup.IsAlive && onlineCup.IsFirstRace())
            UserSettings.Instance.TicketsRechargeCounter = 0;
        // Reached only if nothing above threw, so after an unusable answer a forced fetch stays
        // due and the old fetch time stands.
        forcedFetch = false;
        lastFetchTime = TickClock.UtcNow;
    }

    public List<PvpEvent> ReadEventsFromJson(Json answer) =>
        [.. answer["pvp_races"].Select(PvpRaceReader.Read)];

    /// <summary>
    /// Both numbers act as flags: raceMode 0 is a plain race and anything else survival, while
    /// trackDirection 0 becomes -1 and anything else 1.
    /// </summary>
    public static PvpEvent GeneratePvpEvent(int eventID, int trackID, int raceMode, int trackDirection) =>
        new()
        {
            eventID = eventID,
            raceMode = raceMode != 0 ? RaceType.Survival : RaceType.Race,
            TrackID = trackID,

            totalLaps = 0,
            trackDirection = trackDirection != 0 ? 1 : -1,
            isMultiplayer = true,
        };

    /// <summary>
    /// A locked event never prompts a fetch. An unlocked one does when it is not alive or has under
    /// two minutes left: 119 seconds will do, 120 will not.
    /// </summary>
    static bool IsOverOrClosing(OnlineEvent online) =>
        online.IsUnlocked
        && (online.eventStatus != OnlineEventStatus.Alive || online.countdownTime < ClosingSeconds);

    static bool IsCupRace(PvpEvent race) => race.eventType == RaceEventType.OnlineCup;

    static bool IsSeriesRace(PvpEvent race) => race.eventType == RaceEventType.OnlineSeries;

    static OnlineEventStatus StatusIn(Json answer, string key) =>
        EnumHandler.Get_OnlineEventStatus_ByNamePart(PvpRaceReader.Required(answer, key));

    void ReadSeriesStateAndCaps(Json answer)
    {
        onlineSeries.SetStartWinCount(answer["os_sc"].Int, answer["os_wc"].Int);
        onlineSeries.InitializeCustomCollectableItems(answer["os_cci"]);
        // The caps are static and change only when the answer names them, so an earlier cap
        // outlives an answer without one.
        if (answer.Has("lvlcap"))
            maxPvpOpponentsUpgradesLevelCap = answer["lvlcap"].Float;
        if (answer.Has("frcap"))
            maxPvpOpponentsFireRate = answer["frcap"].Int;
    }

    void ReadStandingAndSchedule(Json answer)
    {
        UserSettings.Instance.ReadStanding(answer);
        onlineCup.countdownTime = answer["oc_ct"].Int;
        onlineCup.levelRequirement = answer["oc_lr"].Int;
        onlineSeries.countdownTime = answer["os_ct"].Int;
        onlineSeries.levelRequirement = answer["os_lr"].Int;
    }

    void BuildCup(List<PvpEvent> races, Json answer)
    {
        // If the answer holds several cup races, the last one counts.
        var race = races.FindLast(IsCupRace);
        // The separate status key is read only when there is no cup race to take the status from.
        onlineCup.eventStatus = race?.onlineEventStatus ?? StatusIn(answer, "oc_ss");
        // Without a cup race the built-in one stands in, and failing that the new cup's own blank
        // event, so InitializeEvent never gets null.
        onlineCup.InitializeEvent(race ?? ReadEventsFromJson(Fallback).Find(IsCupRace) ?? onlineCup.pvpEvent);
    }

    void BuildSeries(List<PvpEvent> races, Json answer)
    {
        var series = races.FindAll(IsSeriesRace);
        onlineSeries.InitializeEvents(
            series.Count > 0 ? series : ReadEventsFromJson(Fallback).FindAll(IsSeriesRace)
        );
        // Needs the series initialised first, as it reads the sorted races. The last race whose
        // status is not Alive, Completed or Waiting decides for the whole series; if there is
        // none, the series is Alive. Completed, Alive, Waiting thus gives Alive, but with
        // NetworkError on one of them it gives NetworkError.
        onlineSeries.eventStatus =
            series.Count == 0
                ? StatusIn(answer, "os_ss")
                : onlineSeries
                    .pvpEvents.Select(race => race.onlineEventStatus)
                    .LastOrDefault(
                        status =>
                            status
                                is not (
                                    OnlineEventStatus.Alive
                                    or OnlineEventStatus.Completed
                                    or OnlineEventStatus.Waiting
                                ),
                        OnlineEventStatus.Alive
                    );
    }
}
