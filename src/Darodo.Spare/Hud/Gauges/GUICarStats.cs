namespace Darodo.Spare;

/// <summary>Marks a bar made by <see cref="GUICarStatsManager"/>.</summary>
public sealed class GUICarStats : Component;
