/*
 * Raises power and shortens the drive ratio from the stored base, which SetMotorPower then
 * replaces, so repeated calls compound: 10% twice gives 1.21.
 */
namespace Darodo.Racing;

public partial class CarExteriorModifier
{
    public void UpgradeMotorByPercent(float powerMultPercent, float driveRatioPercent) =>
        SetMotorPower(
            initialMultiplier * (1 + powerMultPercent / 100),
            initialDriveRatio * (1 - driveRatioPercent / 100)
        );
}
