namespace Darodo;

/// <summary>How the game is to be run.</summary>
/// <param name="Server">A real game server; without one the game answers its own requests.</param>
public sealed record HostOptions(WorldOptions World, Uri? Server = null);
