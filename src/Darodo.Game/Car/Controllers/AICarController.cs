namespace Darodo.Game;

/// <summary>Lets the computer driver work the controls. It never backs up.</summary>
public sealed class AICarController : KCCarController
{
    protected override DriverInput GetInput()
    {
        var gear = Math.Max(Drivetrain.gear, FirstForwardGear);
        return Driver is { } driver
            ? new DriverInput(
                driver.throttleInput,
                driver.brakeInput,
                driver.steerInput,
                gear,
                driver.handbrakeInput
            )
            : new DriverInput(0, 0, 0, gear);
    }
}
