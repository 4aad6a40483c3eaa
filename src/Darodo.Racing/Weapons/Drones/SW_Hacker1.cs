/*
 * Releases both drones on Act and hides them on Reset, after OnStart has given them the same
 * timing and rate of fire.
 */
namespace Darodo.Racing;

/// <summary>Lets the car's two drones fly for a while.</summary>
public sealed class SW_Hacker1 : SignatureWeapon
{
    const float DroneRateOfFire = 25;

    public DroneController drone1 = null!;
    public DroneController drone2 = null!;

    protected override void Act()
    {
        drone1.ReleaseDrone();
        drone2.ReleaseDrone();
    }

    public override void Reset()
    {
        drone1.HideDrone();
        drone2.HideDrone();
    }

    protected override void OnStart()
    {
        base.OnStart();
        // Each drone takes its 5 seconds of rest off this: 12 leaves 7 seconds of free flight.
        drone1.coolDownTime = drone2.coolDownTime = timeBtwnShots;
        drone1.drAttackBehavior.rateOfFire = drone2.drAttackBehavior.rateOfFire = DroneRateOfFire;
    }
}
