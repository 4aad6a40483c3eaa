/*
 * On every fifth frame, casts a line from the last sampled position to the present one, so that a
 * zone crossed between two samples can still be met, and notifies its EffectClass. A parked car
 * casts nothing.
 */
namespace Darodo.Racing;

/// <summary>Tells the track's effect zones that the car has driven into them.</summary>
public sealed class CarEffectZone : Component
{
    const int FramesBetweenSweeps = 5;

    Vector3 prevPos;
    Vector3 newPos;

    protected override void OnStart() => prevPos = newPos = Node.Position;

    protected override void OnPhysicsStep()
    {
        if (Clock.Frame % FramesBetweenSweeps != 0)
            return;
        prevPos = newPos;
        newPos = Node.Position;
        if (
            prevPos != newPos
            && Physics.CastLine(prevPos, newPos, out var hit, triggers: true)
            && hit.Node.Layer == Layers.EffectZones
        )
            hit.Node.Get<EffectClass>()?.setTriggerEnter(Node);
    }
}
