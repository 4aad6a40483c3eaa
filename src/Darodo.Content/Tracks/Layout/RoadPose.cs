namespace Darodo.Content;

/// <summary>A place on or beside the road.</summary>
public readonly record struct RoadPose(Vector3 Position, Quaternion Rotation)
{
    public Vector3 Forward => Rotation.Apply(Direction.Forward);

    /// <summary>Moves a node here and hands it back.</summary>
    public Node Put(Node node)
    {
        node.SetPose(Position, Rotation);
        return node;
    }
}
