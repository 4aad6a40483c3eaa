/*
 * Looks up the controller components afresh on each read, null where SetController has not yet
 * added one, and averages the wheels' slip speed.
 */
namespace Darodo.Racing;

public sealed partial class KCCarDynamics
{
    public KCAxisCarController? axisCarController => Node.Get<KCAxisCarController>();

    public KCMouseCarController? mouseCarcontroller => Node.Get<KCMouseCarController>();

    public KCMobileCarController? mobileCarController => Node.Get<KCMobileCarController>();

    public AICarController? aiCarController => Node.Get<AICarController>();

    public float SlipVelo() => KCAxles.Mean(axles.allWheels, static wheel => wheel.slipVelo);
}
