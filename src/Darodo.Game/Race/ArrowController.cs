namespace Darodo.Game;

/// <summary>Points from the player's car at an opponent.</summary>
public sealed class ArrowController : Component
{
    // TODO(features): everything but what the race hub needs.
    public static bool IsCamLooking = true;
    public static float SpeedMultiplier;
    public CarInfo? enemy;
}
