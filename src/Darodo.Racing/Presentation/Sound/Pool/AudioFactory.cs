namespace Darodo.Racing;

/// <summary>Hands out the race's sounds by name. Ids hold for one scene; a null answer means "skip the sound".</summary>
public sealed class AudioFactory : Component
{
    public const string Folder = "RaceSoundSources/";

    static AudioFactory? instance;

    readonly List<(string Name, Template Template)> audioList = [];
    readonly Dictionary<int, List<AudioController>> heap = [];
    readonly Dictionary<int, int> heapSize = [];
    readonly List<AudioController> permanentSounds = [];
    float volume = 1;

    public static AudioFactory Instance =>
        instance.IfAlive()
        ?? (instance = Find.First<AudioFactory>() ?? new Node("AudioFactory").Add<AudioFactory>());

    /// <summary>A sound to keep, which moves and dies with its owner.</summary>
    public static AudioController? Attach(string name, Node? owner)
    {
        var sound = Instance.GetData(name, temporary: false, out _);
        sound?.SetParent(owner);
        return sound;
    }

    /// <summary>-1 when there is no such sound.</summary>
    public int GetSoundID(string name)
    {
        for (int id = 0; id < audioList.Count; id++)
            if (string.Equals(audioList[id].Name, name, StringComparison.OrdinalIgnoreCase))
                return id;

        var template = Assets.Load<Template>(Folder + name);
        if (template?.Prototype.Get<AudioController>() is not { } prototype)
            return -1;
        audioList.Add((prototype.sourceName, template));
        return audioList.Count - 1;
    }

    public AudioController? GetData(string name, bool temporary, out int id) =>
        GetData(id = GetSoundID(name), temporary);

    /// <summary>A new sound: one to play once and forget, or one for the caller to keep.</summary>
    public AudioController? GetData(int id, bool temporary)
    {
        if (!IsKnown(id))
            return null;
        var sound = Create(id);
        sound.Temporary = temporary;
        if (!temporary)
            permanentSounds.Add(sound);
        return sound;
    }

    public AudioController? GetDataFromHeap(string name, out int id) => GetDataFromHeap(id = GetSoundID(name));

    /// <summary>A shared sound to play at once; null when all that the cap allows are busy.</summary>
    public AudioController? GetDataFromHeap(int id)
    {
        if (!IsKnown(id))
            return null;
        if (!heap.TryGetValue(id, out var pooled))
            heap[id] = pooled = [];
        else if (FirstFree(pooled) is { } free)
        {
            free.Volume = volume;
            return free;
        }
        else if (heapSize.TryGetValue(id, out int cap) && pooled.Count >= cap)
            return null;

        pooled.Add(Create(id));
        return pooled[^1];
    }

    public void SetHeapSize(int id, int size) => heapSize[id] = size;

    /// <summary>Reaches the kept sounds at once, and the others when they are next handed out.</summary>
    public void UpdateVolume(float volume)
    {
        this.volume = Maths.Saturate(volume);
        foreach (var sound in permanentSounds)
            sound.IfAlive()?.Volume = this.volume;
    }

    protected override void OnCreated()
    {
        instance = this;
        volume = UserSettings.Instance.SoundVolume;
    }

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }

    bool IsKnown(int id) => id >= 0 && id < audioList.Count;

    AudioController Create(int id)
    {
        var sound = audioList[id].Template.Instantiate().Require<AudioController>();
        sound.Volume = volume;
        return sound;
    }

    static AudioController? FirstFree(List<AudioController> pooled) =>
        pooled.Find(static sound => sound.IsAlive() && sound.IsEnble());
}
