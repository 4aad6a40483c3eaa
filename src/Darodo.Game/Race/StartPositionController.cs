namespace Darodo.Game;

/// <summary>The start positions of sprint events.</summary>
public sealed class StartPositionController : Component
{
    // TODO(race): Instance and GetStarter
    public Node[] directPositions = [];
    public Node[] reversePositions = [];
}
