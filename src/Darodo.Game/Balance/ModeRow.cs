namespace Darodo.Game;

/// <summary>A race mode.</summary>
/// <param name="Name">The part that the ids of its texts share.</param>
public abstract record ModeRow(RaceType Type, string Name)
{
    /// <summary>What the event tables call it; none for a mode that no event can have.</summary>
    public string? EventName { get; init; } = Name;

    public string Icon { get; init; } = "icon_" + Name;

    /// <summary>The player drives alone and unarmed, and the rivals' times are to be beaten.</summary>
    public bool IsTimeTrial { get; init; }

    /// <summary>It ends without regard to laps, so neither their times nor the run are worth keeping.</summary>
    public bool IsEndless { get; init; }

    public abstract ModeManager NewRules();

    public abstract ModeManager RulesOn(Node hub);

    public abstract UIMode NewOverlay();

    public abstract UIMode OverlayOn(Node screen);
}

/// <typeparam name="TRules">Decides how the race runs and ends.</typeparam>
/// <typeparam name="TOverlay">Its part of the race screen.</typeparam>
public sealed record ModeRow<TRules, TOverlay>(RaceType Type, string Name) : ModeRow(Type, Name)
    where TRules : ModeManager, new()
    where TOverlay : UIMode, new()
{
    public override ModeManager NewRules() => new TRules { Enabled = false };

    public override ModeManager RulesOn(Node hub) => hub.Require<TRules>();

    public override UIMode NewOverlay() => new TOverlay();

    public override UIMode OverlayOn(Node screen) => screen.Require<TOverlay>();
}
