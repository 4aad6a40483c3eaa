/*
 * Filters contacts by strength, works out which side of the car was struck and passes the hit to
 * the listed nodes whose DetachCarPart belongs to that side. OnContactBegan gets the side from
 * SideOf, which works from the node's pose and the two arcs.
 */
namespace Darodo.Developer;

/// <summary>A prototype that passes each hard knock on to the loose parts of the side that was hit.</summary>
public sealed class CarCollision : Component
{
    public float ignoreMaxColStrength = 3;
    public float vertCollDamper = 0.1f;
    public List<Node> detachableObj = [];

    // The arcs, in degrees, that count as front and rear.
    public float frontHitFOV = 90;
    public float rearHitFOV = 90;
    public OnCarPlacement hitPlacement;

    public OnCarPlacement SideOf(Vector3 point)
    {
        // Arcs that together exceed 360 degrees are each cut by half the surplus: 270 and 180
        // become 225 and 135, so they meet without overlap.
        float excess = MathF.Max(0, frontHitFOV + rearHitFOV - 360) / 2;
        float fromAhead = Vectors.Angle(Node.Forward, point - Node.Position);
        if (fromAhead < (frontHitFOV - excess) / 2)
            return OnCarPlacement.FRONT;
        if (180 - fromAhead < (rearHitFOV - excess) / 2)
            return OnCarPlacement.BACK;
        return Node.PointToLocal(point).X > 0 ? OnCarPlacement.RIGHT : OnCarPlacement.LEFT;
    }

    protected override void OnContactBegan(Contact contact)
    {
        if (contact.PointCount == 0)
            return;
        var first = contact[0];
        var velocity = contact.RelativeVelocity * vertCollDamper;
        // A blow straight through the centre counts in full, a glancing one less. With the default
        // values a straight one must exceed a speed of 30.
        if (
            velocity.Length() * MathF.Abs(Vector3.Dot(first.Normal, (Node.Position - first.Position).Unit()))
            <= ignoreMaxColStrength
        )
            return;
        hitPlacement = SideOf(first.Position);
        foreach (var node in detachableObj)
        {
            if (
                !node.IsAlive()
                || !node.ActiveInTree
                || node.Get<DetachCarPart>() is not { } part
                || part.whereIsIt != hitPlacement
            )
                continue;
            part.TakeHit();
            part.speedToApply = velocity;
        }
    }
}
