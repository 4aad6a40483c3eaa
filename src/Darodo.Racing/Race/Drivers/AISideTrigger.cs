namespace Darodo.Racing;

/// <summary>Tells the driver of something alongside, and flashes the nitro when the car sweeps past the player.</summary>
public sealed class AISideTrigger : AITrigger
{
    public bool rightSide;

    protected override void OnTriggerBegan(Collider other)
    {
        if (
            DriverOf(other) is { isPlayer: true, CarSpeed: > RacingSpeed } player
            && aiController?.CarSpeed - player.CarSpeed > 20
        )
            aiController!.PlayNitro();
    }

    protected override void OnTriggerHeld(Collider other) => aiController?.overtake = rightSide ? 1 : -1;

    protected override void OnTriggerEnded(Collider other) => aiController?.overtake = 0;
}
