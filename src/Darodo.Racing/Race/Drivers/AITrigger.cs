namespace Darodo.Racing;

/// <summary>A feeler of a computer driver. On the player's car it switches itself off.</summary>
public abstract class AITrigger : Component
{
    /// <summary>Slower cars, in km/h, are not worth ramming or showing off to.</summary>
    protected const float RacingSpeed = 50;

    /// <summary>None on the player's car.</summary>
    protected AIDriverController? aiController { get; private set; }

    protected static AIDriverController? DriverOf(Collider collider) =>
        collider.Node.Root.Get<AIDriverController>();

    protected override void OnStart()
    {
        if (Node.Root.Get<CarHandler>() is { isPlayer: false } car)
            aiController = car.carInfo.aiDriverControllerScript;
        else
            Node.Active = false;
    }
}
