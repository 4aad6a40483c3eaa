namespace Darodo.Racing;

/// <summary>The classic race: cars are placed as they arrive, and the player's arrival ends it.</summary>
public sealed class RaceManager : LapRules;
