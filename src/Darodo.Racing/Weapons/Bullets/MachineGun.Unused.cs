/*
 * Switches the gun through SetActiveWeapon, so setting false also releases the trigger.
 */
namespace Darodo.Racing;

public sealed partial class MachineGun
{
    public bool IsActive
    {
        get => isActive;
        set => SetActiveWeapon(value);
    }
}
