namespace Darodo.Game;

/// <summary>Counts down to the opening of the cup or series.</summary>
public sealed class PvpEventsNotReady : MenuPanel<PvpEventsNotReady>
{
    // TODO(map)
}
