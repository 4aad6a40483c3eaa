namespace Darodo.Spare;

/// <inheritdoc/>
public sealed class CenterOnLastActiveEventPaged : CenterOnLastActiveEventMap;
