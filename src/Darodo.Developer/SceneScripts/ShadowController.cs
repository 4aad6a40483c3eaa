/*
 * Casts a ray down from the parent node each frame and lays this node on the road where it hits,
 * facing along the surface normal. With no road in reach the renderer is switched off and the pose
 * is left alone.
 */
namespace Darodo.Developer;

/// <summary>Keeps a projectile's shadow on the road below it, larger the higher it flies.</summary>
public sealed class ShadowController : Component
{
    const float Reach = 5;
    const float Clearance = 0.05f;

    Node? fireBall;
    Vector3 defScale;
    bool visualize = true;

    protected override void OnCreated() => (fireBall, defScale) = (Node.Parent, Node.LocalScale);

    protected override void OnFrame()
    {
        if (!fireBall.IsAlive())
            return;
        var overRoad = Physics.CastRay(
            fireBall.Position,
            Direction.Down,
            out var ground,
            Reach,
            1 << Layers.Road
        );
        // The renderer is touched only when the state changes; visualize starts as true, matching
        // an enabled renderer.
        if (overRoad != visualize)
            Node.Require<Renderer>().Enabled = visualize = overRoad;
        if (!overRoad)
            return;
        Node.SetPose(ground.Point + ground.Normal * Clearance, Rotations.Facing(ground.Normal));
        // A distance of 1.2 gives (1.2 - 0.2) * 0.7 + 1 = 1.7 times the starting scale.
        Node.LocalScale =
            defScale
            * Maths.Clamp((Vector3.Distance(Node.Position, fireBall.Position) - 0.2f) * 0.7f + 1, 1, 3);
    }
}
