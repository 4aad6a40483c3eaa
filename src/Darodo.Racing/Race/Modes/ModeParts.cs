namespace Darodo.Racing;

/// <summary>What plays a race mode: its rules, and its part of the race screen.</summary>
public abstract record ModeParts(RaceType Type)
{
    /// <summary>One for each row of <see cref="ModeRoster"/>.</summary>
    public static readonly ModeParts[] All =
    [
        new ModeParts<RaceManager, UIRace>(RaceType.Race),
        new ModeParts<TimetrialManager, UITimeTrial>(RaceType.TimeTravel),
        new ModeParts<BlockManager, UIBlock>(RaceType.Block),
        new ModeParts<SurvivalManager, UISurvival>(RaceType.Survival),
        new ModeParts<DeathmatchManager, UIDeathmatch>(RaceType.Deathmatch),
        new ModeParts<DuelManager, UIDuel>(RaceType.Duel),
        new ModeParts<HuntManager, UIHunt>(RaceType.Hunt),
        new ModeParts<TutorialManager, UITutorial>(RaceType.Tutorial),
    ];

    public static ModeParts Of(RaceType mode) =>
        Array.Find(All, parts => parts.Type == mode)
        ?? throw new ArgumentException($"The race mode {mode} has no rules in {nameof(ModeParts)}.");

    public abstract ModeManager NewRules();

    public abstract ModeManager RulesOn(Node hub);

    public abstract UIMode NewOverlay();

    public abstract UIMode OverlayOn(Node screen);
}

/// <typeparam name="TRules">Decides how the race runs and ends.</typeparam>
/// <typeparam name="TOverlay">Its part of the race screen.</typeparam>
public sealed record ModeParts<TRules, TOverlay>(RaceType Type) : ModeParts(Type)
    where TRules : ModeManager, new()
    where TOverlay : UIMode, new()
{
    public override ModeManager NewRules() => new TRules { Enabled = false };

    public override ModeManager RulesOn(Node hub) => hub.Require<TRules>();

    public override UIMode NewOverlay() => new TOverlay();

    public override UIMode OverlayOn(Node screen) => screen.Require<TOverlay>();
}
