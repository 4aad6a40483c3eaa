namespace Darodo.Developer;

/// <summary>Moves an object from node to node, taking the same time over each stretch.</summary>
public sealed class flowerPath : Component
{
    /// <summary>Its own object, if none is set.</summary>
    public Node? follower;
    public Node[] pathNodes = [];
    public float movementSpeed = 0.5f; // stretches per second
    public bool continuouslyLoop;
    public float pathPosition;
    public int curNode;

    protected override void OnFrame()
    {
        if (pathNodes.Length < 2)
            return;
        pathPosition += movementSpeed * Clock.Delta;
        bool hasNext = curNode + 2 < pathNodes.Length;
        if (pathPosition > 1 && (hasNext || continuouslyLoop))
        {
            curNode = hasNext ? curNode + 1 : 0;
            pathPosition = 0;
        }
        (follower ?? Node).Position = Maths.Lerp(
            pathNodes[curNode].Position,
            pathNodes[curNode + 1].Position,
            pathPosition
        );
    }
}
