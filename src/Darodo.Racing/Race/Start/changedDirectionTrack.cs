namespace Darodo.Racing;

/// <summary>Marks a starting grid. Each direction has a grid of its own, so there is nothing to turn round.</summary>
public sealed class changedDirectionTrack : Component
{
    public void ChangeDirection() { }
}
