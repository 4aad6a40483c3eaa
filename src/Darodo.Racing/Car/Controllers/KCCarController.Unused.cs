/*
 * Reports whether ModifyThrottle caps the throttle at fixedMotorInput instead of 1.
 */
namespace Darodo.Racing;

public abstract partial class KCCarController
{
    public bool IsMotorInputFixed() => useFixedMotorInput;
}
