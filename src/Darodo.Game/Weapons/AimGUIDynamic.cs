namespace Darodo.Game;

/// <summary>The aim cursor.</summary>
public sealed class AimGUIDynamic : Component
{
    // TODO(weapons): everything but what the race hub needs.
    public static AimGUIDynamic? instance;

    public void SetGlobalActivity(bool active) { }
}
