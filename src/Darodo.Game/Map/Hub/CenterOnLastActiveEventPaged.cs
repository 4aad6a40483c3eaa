namespace Darodo.Game;

/// <inheritdoc/>
public sealed class CenterOnLastActiveEventPaged : CenterOnLastActiveEventMap;
