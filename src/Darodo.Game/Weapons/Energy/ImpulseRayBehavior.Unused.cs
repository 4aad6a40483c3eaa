/*
 * Reports whether the beam is on by reading the isBeamOn flag.
 */
namespace Darodo.Game;

public sealed partial class ImpulseRayBehavior
{
    public bool IsBeamOn() => isBeamOn;
}
