namespace Darodo.Racing;

/// <summary>Keeps an effect at the spot of a moving object where it was when it began to follow.</summary>
public sealed class ObjectFollower : Component
{
    Node? target;
    Vector3 relativePosition;

    public void Follow(Node? newTarget)
    {
        if (newTarget.IsAlive())
        {
            target = newTarget;
            relativePosition = newTarget.PointToLocal(Node.Position);
        }
    }

    protected override void OnFrame()
    {
        if (target.IsAlive())
            Node.Position = target.PointToWorld(relativePosition);
    }
}
