/*
 * Passes a damage increase to the slot's gun, if there is one.
 */
namespace Darodo.Racing;

public sealed partial class WeaponFunctionality
{
    public void IncreaseDamage(float percent) => Gun?.IncreaseDamage(percent);
}
