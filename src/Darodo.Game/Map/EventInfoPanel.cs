namespace Darodo.Game;

/// <summary>An event's details.</summary>
public sealed class EventInfoPanel : MenuPanel<EventInfoPanel>
{
    // TODO(map)

    public void PowerChanged() { } // TODO(map)
}
