namespace Darodo.Racing;

/// <summary>What the player's race controls share: automatic throttle, the HUD's brake and the sensitivity setting.</summary>
public abstract class PlayerCarController : KCCarController
{
    public bool carStopped;

    protected DriverInput Steered(float steer)
    {
        sensitivity = CarControlData.sensitivity;
        sensitivityAtSpeed = CarControlData.sensitivityAtSpeed;
        bool isBraking = IsBrakeHeld;
        return new DriverInput(carStopped || isBraking ? 0 : 1, isBraking ? 1 : 0, steer, Drivetrain.gear);
    }

    // In a race the HUD owns the brake, and may forbid it. The developers' scenes have no HUD.
    static bool IsBrakeHeld => guicontrollers.instance.IfAlive()?.isBrakePressed ?? GameControls.IsBrakeHeld;
}
