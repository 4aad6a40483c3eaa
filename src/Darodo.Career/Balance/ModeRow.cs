namespace Darodo.Career;

/// <summary>A race mode.</summary>
/// <param name="Name">The part that the ids of its texts share.</param>
public sealed record ModeRow(RaceType Type, string Name)
{
    /// <summary>What the event tables call it; none for a mode that no event can have.</summary>
    public string? EventName { get; init; } = Name;

    public string Icon { get; init; } = "icon_" + Name;

    /// <summary>The player drives alone and unarmed, and the rivals' times are to be beaten.</summary>
    public bool IsTimeTrial { get; init; }

    /// <summary>It ends without regard to laps, so neither their times nor the run are worth keeping.</summary>
    public bool IsEndless { get; init; }
}
