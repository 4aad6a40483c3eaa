namespace Darodo.Spare;

/// <summary>Process-wide volume factors for hand-placed sounds.</summary>
public sealed class SoundManager
{
    public float soundVolume = 1;
    public float musicVolume = 1;
    public float pauseFactor;

    public static SoundManager Instance { get; } = new();
}
