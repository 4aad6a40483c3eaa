/*
 * Lets callers read whether the beam is on without changing it.
 */
namespace Darodo.Racing;

public sealed partial class ImpulseRayBehavior
{
    public bool IsBeamOn() => isBeamOn;
}
