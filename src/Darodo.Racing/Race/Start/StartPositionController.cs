namespace Darodo.Racing;

/// <summary>The places along a track from which sprints to the lap line start.</summary>
public sealed class StartPositionController : Component
{
    public Node[] directPositions = [];
    public Node[] reversePositions = [];

    public static StartPositionController? Instance { get; private set; }

    public Node? GetStarter(int indx, bool direct)
    {
        var positions = direct ? directPositions : reversePositions;
        return positions.ElementAtOrDefault(Math.Min(Math.Abs(indx), positions.Length - 1));
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed() => Instance = null;
}
