namespace Darodo.Engine;

/// <summary>The game cannot start here. The message is one line, meant for the player.</summary>
public sealed class StartFailure(string message) : Exception(message);
