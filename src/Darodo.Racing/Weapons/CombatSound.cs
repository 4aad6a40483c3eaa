namespace Darodo.Racing;

/// <summary>How weapons play the pool's shared sounds. A sound that is missing or busy is skipped.</summary>
public static class CombatSound
{
    public static void PlayAt(string name, Vector3 point) => Shared(name)?.Play(point);

    /// <summary>Starts a shared sound that moves with the node. A looping one must be stopped by the caller.</summary>
    public static AudioController? Follow(string name, Node owner)
    {
        var sound = Shared(name);
        sound?.Play(owner, follow: true);
        return sound;
    }

    static AudioController? Shared(string name) => AudioFactory.Instance.GetDataFromHeap(name, out _);
}
