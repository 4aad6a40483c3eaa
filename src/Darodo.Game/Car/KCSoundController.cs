namespace Darodo.Game;

/// <summary>A car's engine, tyre and crash sounds.</summary>
public sealed class KCSoundController : Component
{
    public KCCarController? carController; // TODO

    public static void UpdateVolume(float volume) { }

    public static void ChangeVolume(float share, float speed) { }
}
