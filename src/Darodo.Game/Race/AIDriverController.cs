namespace Darodo.Game;

/// <summary>Drives a computer car, and follows the player's round the track.</summary>
public sealed class AIDriverController : Component
{
    public bool isPlayer;
    public float throttleInput;
    public float brakeInput;
    public float steerInput;
    public float handbrakeInput;

    public bool IsSpeedExceeding() => false; // TODO
}
