namespace Darodo.Game;

/// <summary>The three ways in which weapons use the sound pool. A sound that is missing or busy is skipped.</summary>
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

    /// <summary>A new sound that stays on the node. Ask once, and keep it.</summary>
    public static AudioController? Kept(string name, Node parent)
    {
        var sound = AudioFactory.Instance.GetData(name, temporary: false, out _);
        sound?.SetParent(parent);
        return sound;
    }

    static AudioController? Shared(string name) => AudioFactory.Instance.GetDataFromHeap(name, out _);
}
