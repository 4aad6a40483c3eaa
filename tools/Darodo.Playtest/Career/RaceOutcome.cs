namespace Darodo.Playtest;

/// <summary>One race of a career.</summary>
/// <param name="Event">The campaign event that the player had reached.</param>
/// <param name="IsSideRace">Driven for its prize, not to move the campaign on.</param>
/// <param name="Lead">Metres ahead of the best rival at the end; behind, if negative.</param>
public sealed record RaceOutcome(
    SeasonController.RaceEvent Event,
    bool IsSideRace,
    bool Won,
    CarIDs Car,
    int Power,
    int RivalPower,
    int Lead,
    int Seconds,
    int Deaths
)
{
    /// <inheritdoc cref="RivalWatch.Fastest"/>
    public float FastestRival { get; init; }

    public bool IsLost => !Won && !IsSideRace;

    public override string ToString() =>
        $"event {Event.eventID, 3} {(IsSideRace ? "side race" : Event.raceMode), -10} {(IsSideRace ? "" : Won ? "won" : "LOST"), -4} "
        + $"{Lead, 5} m {Seconds, 3} s {Deaths, 2} deaths  {Car} {Power} against {RivalPower}, rivals up to {FastestRival:0.00}";
}
