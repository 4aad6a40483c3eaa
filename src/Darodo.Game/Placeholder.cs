namespace Darodo.Game;

/// <summary>Where a log line comes from.</summary>
internal static class Placeholder; // TODO: remove
