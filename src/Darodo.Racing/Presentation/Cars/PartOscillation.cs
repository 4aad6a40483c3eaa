/*
 * Slides a part along a straight line fixed at start, from its resting place to its parent's
 * origin, and clears isActive once it is near.
 */
namespace Darodo.Racing;

/// <summary>While active, moves a part towards its parent's origin.</summary>
public sealed class PartOscillation : Component
{
    public bool isActive;
    public float moveSpeed = 1;
    public float oscillateRadius = 0.1f;

    Vector3 moveDirection;

    protected override void OnStart() => moveDirection = -Node.LocalPosition.Unit();

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        // Tested before the move, so one last step is taken after the part comes within the
        // radius.
        isActive = Node.LocalPosition.Length() >= oscillateRadius;
        Node.LocalPosition += moveDirection * moveSpeed * Clock.Delta;
    }
}
