namespace Darodo.Racing;

/// <summary>Tells the driver of something right in front of the car.</summary>
public sealed class AIForwardTrigger : AITrigger
{
    const float RammingLead = 5; // km/h faster than the car ahead

    protected override void OnTriggerHeld(Collider other)
    {
        if (aiController == null)
            return;
        aiController.collisionDanger = true;
        if (DriverOf(other) is not { CarSpeed: > RacingSpeed } ahead)
            return;
        float speedDifference = aiController.CarSpeed - ahead.CarSpeed;
        aiController.strike |= speedDifference > RammingLead;
    }
}
