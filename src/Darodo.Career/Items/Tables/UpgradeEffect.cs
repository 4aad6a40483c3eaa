namespace Darodo.Career;

/// <summary>An effect that a chip can have, and the virtual points that one real unit of it costs.</summary>
public readonly record struct UpgradeEffect(string upgrade, string name, float ptscost);
