namespace Darodo.Content;

/// <summary>Registers the sounds that <see cref="AudioFactory"/> hands out: a clip and a template under one path.</summary>
static class PoolSounds
{
    const float ExplosionReach = 2.2f;
    const float ExplosionLevel = 1.4f;

    /// <summary>Heard from where it happens.</summary>
    public static void Placed(string name, float seconds, float volume, Func<Signal> design) =>
        Add(Mastering.OneShot(name, seconds, design), volume, reach: 1);

    /// <summary>Heard from where it happens, and from far away.</summary>
    public static void Booming(string name, float seconds, float volume, Func<Signal> design) =>
        Add(Mastering.OneShot(name, seconds, design, ExplosionLevel), volume, ExplosionReach);

    /// <summary>Only for sounds whose owner stops them: a loop never frees itself.</summary>
    public static void Looping(string name, float seconds, float volume, Func<Signal> design) =>
        Add(Mastering.Loop(name, seconds, design), volume, reach: 1, loops: true);

    /// <summary>Meant for the player, wherever it is played.</summary>
    public static void Flat(string name, float seconds, float volume, Func<Signal> design) =>
        Add(Mastering.OneShot(name, seconds, design), volume, reach: 0);

    static void Add(SoundClip clip, float volume, float reach, bool loops = false)
    {
        string path = AudioFactory.Folder + clip.Name;
        Assets.Register(path, () => clip);
        Assets.RegisterTemplate(
            path,
            () =>
            {
                var source = new SoundSource
                {
                    Clip = clip,
                    Volume = volume,
                    Loops = loops,
                    Positional = reach > 0,
                };
                source.NearDistance *= reach;
                source.FarDistance *= reach;
                return new Node(clip.Name).With(source, new AudioController { sourceName = clip.Name });
            }
        );
    }
}
