namespace Darodo.Game;

/// <summary>An explosive barrel.</summary>
public sealed class ObstacleBehavior : Component
{
    // TODO(weapons): everything but what the race hub needs.
    public static float Damage { get; set; }
}
