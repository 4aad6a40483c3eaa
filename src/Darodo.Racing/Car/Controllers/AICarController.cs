namespace Darodo.Racing;

/// <summary>Lets the computer driver work the controls. It never backs up.</summary>
public sealed class AICarController : KCCarController
{
    /// <summary>
    /// The table's sensitivities tame a key's all-or-nothing steering at speed. The driver asks for small angles as it
    /// is, and without this factor would run wide in every fast bend.
    /// </summary>
    public float steeringGain = 1;

    protected override DriverInput GetInput()
    {
        int gear = Math.Max(Drivetrain.gear, FirstForwardGear);
        if (Driver is not { } driver)
            return new DriverInput(0, 0, 0, gear);
        float steer = Maths.Clamp(driver.steerInput * steeringGain, -1, 1);
        return new DriverInput(driver.throttleInput, driver.brakeInput, steer, gear, driver.handbrakeInput);
    }
}
