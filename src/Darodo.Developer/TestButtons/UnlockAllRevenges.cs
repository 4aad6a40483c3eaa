namespace Darodo.Developer;

/// <summary>A retired tester's button.</summary>
public sealed class UnlockAllRevenges : Component;
