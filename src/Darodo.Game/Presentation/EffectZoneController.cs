namespace Darodo.Game;

/// <summary>Marks where an atmosphere zone begins.</summary>
public sealed class EffectZoneController : Component
{
    // TODO(features): everything but what the race hub needs.
    public static bool Direct { get; set; }
}
