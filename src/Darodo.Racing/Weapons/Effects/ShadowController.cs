namespace Darodo.Racing;

/// <summary>Keeps a projectile's shadow on the road below it, larger the higher it flies.</summary>
public sealed class ShadowController : Component
{
    const float Reach = 5;
    const float Clearance = 0.05f;

    Node? fireBall;
    Vector3 defScale;

    protected override void OnCreated()
    {
        fireBall = Node.Parent;
        defScale = Node.LocalScale;
    }

    protected override void OnFrame()
    {
        if (!fireBall.IsAlive())
            return;
        RayHit ground = default;
        // One that waits in the pool is not drawn, and has no shadow either.
        bool isSeen =
            fireBall.Get<Renderer>() is not { Enabled: false }
            && Physics.CastRay(fireBall.Position, Direction.Down, out ground, Reach, Layers.Mask(Layers.Road));
        Node.Require<Renderer>().Enabled = isSeen;
        if (!isSeen)
            return;
        Node.SetPose(ground.Point + ground.Normal * Clearance, Rotations.Facing(ground.Normal));
        Node.LocalScale =
            defScale
            * Maths.Clamp((Vector3.Distance(Node.Position, fireBall.Position) - 0.2f) * 0.7f + 1, 1, 3);
    }
}
