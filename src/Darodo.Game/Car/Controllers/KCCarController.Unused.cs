/*
 * Lets other code read the controller's useFixedMotorInput flag.
 */
namespace Darodo.Game;

public abstract partial class KCCarController
{
    public bool IsMotorInputFixed() => useFixedMotorInput;
}
