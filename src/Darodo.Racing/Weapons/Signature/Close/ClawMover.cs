/*
 * While active, each physics step finds the road below the claw's base point and sets the node on
 * it. Until Move is called the mark shows; then the claw replaces it and slides to the node's
 * origin, after which it is reset and the mark returns.
 */
namespace Darodo.Racing;

/// <summary>A mark that keeps to the road, and the claw, its first child, that strikes down into it.</summary>
public sealed class ClawMover : Component
{
    const float SearchDepth = 3;
    const float Clearance = 0.05f;

    public int roadLayer = Hits.RoadMask;
    public float clawMoveSpeed = 2;

    /// <summary>The frame that the claws stand in, with z up. By default the root.</summary>
    public Node? cagePivot;

    Renderer? mark;
    Node claw = null!;
    Vector3 initBasePosition;
    Vector3 initPosition;
    bool isActive;
    bool moveFlag;

    public void Activate(bool flag)
    {
        isActive = flag;
        mark?.Enabled = flag;
        ResetClowPosition();
    }

    public void Move() => moveFlag = true;

    public void ResetClowPosition()
    {
        moveFlag = false;
        claw.Active = false;
        claw.LocalPosition = initPosition;
    }

    public bool LocateClawBase()
    {
        var pivot = cagePivot ?? Node.Root;
        // The pivot's forward axis is up here: the ray starts 1 above the base point and, at
        // length 3, reaches 2 below it.
        if (
            !Physics.CastRay(
                pivot.PointToWorld(initBasePosition) + pivot.Forward,
                -pivot.Forward,
                out var hit,
                SearchDepth,
                roadLayer
            )
        )
            return false;
        Node.SetPose(
            hit.Point + hit.Normal * Clearance,
            Rotations.Facing(hit.Normal, pivot.Position - hit.Point)
        );
        return true;
    }

    protected override void OnCreated()
    {
        mark = Node.Get<Renderer>();
        claw = Node.Children[0];
        initBasePosition = Node.LocalPosition with { Z = 0 };
        initPosition = claw.LocalPosition;
        // Comes last, as it resets the claw to the position recorded above.
        Activate(false);
    }

    protected override void OnPhysicsStep()
    {
        if (!isActive)
            return;
        bool located = LocateClawBase();
        mark?.Enabled = located && !moveFlag;
        claw.Active = located && moveFlag;
        if (!moveFlag)
            return;
        float step = clawMoveSpeed * Clock.Delta;
        // At speed 2 and a step of 0.02 seconds the claw moves 0.04; closer than that it would
        // overshoot the origin, so the strike ends.
        if (claw.LocalPosition.Length() < step)
            ResetClowPosition();
        else
            claw.LocalPosition -= initPosition.Unit() * step;
    }
}
