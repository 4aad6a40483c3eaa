namespace Darodo.Game;

/// <summary>Tells the driver of something right in front of the car.</summary>
public sealed class AIForwardTrigger : AITrigger
{
    protected override void OnTriggerHeld(Collider other)
    {
        if (aiController == null)
            return;
        aiController.collisionDanger = true;
        if (DriverOf(other) is { CarSpeed: > RacingSpeed } ahead && aiController.CarSpeed - ahead.CarSpeed > 5)
            aiController.strike = true;
    }
}
