/*
 * Plays the sound source on its node at a volume made of its own level and the player's effects or
 * music setting. Each instance registers in a static list from creation to destruction, through
 * which Pause and UpdateVolume reach them together. PlaySound starts the source and, where needed,
 * a routine that ends it after the clip's length.
 */
namespace Darodo.Spare;

/// <summary>A hand-placed sound that follows the player's volumes. It removes its node when sound is switched off.</summary>
public sealed class Sound : Component
{
    static readonly List<Sound> instances = [];

    public float soundVolume = 1;
    public bool isSFX = true;

    bool resume;

    public float ClipSeconds => Source?.Clip?.Seconds ?? 0;

    /// <summary>
    /// Cached after the first lookup, and looked up again if the cached source has been destroyed.
    /// </summary>
    SoundSource? Source => field = field.IfAlive() ?? Node.Get<SoundSource>();

    public static void Pause(bool pause)
    {
        foreach (var sound in instances)
            if (sound.Source is { } source)
                sound.SetPaused(source, pause);
    }

    public static void UpdateVolume()
    {
        foreach (var sound in instances)
            sound.ApplyVolume();
    }

    /// <param name="forceToPlay">If it is already playing, play a copy over it.</param>
    /// <param name="destroy">Destroy the node after the clip's length.</param>
    public void PlaySound(bool loop, bool forceToPlay, bool destroy)
    {
        if (!SoundPreference.IsOn || Source is not { } source)
            return;
        if (source.IsPlaying)
        {
            // The copy's source is not yet playing, so this call starts it. It destroys its own
            // node afterwards, and the first sound plays on undisturbed.
            if (forceToPlay)
                Copy(source).PlaySound(loop, forceToPlay: false, destroy: true);
            return;
        }

        ApplyVolume();
        source.Loops = loop;
        source.Play();
        // A loop without destroy runs until it is stopped; a loop with destroy ends after one clip
        // length.
        if (destroy || !loop)
            StartRoutine(StopAfterClip(destroy));
    }

    public void StopSound() => Source?.Stop();

    protected override void OnCreated() => instances.Add(this);

    protected override void OnStart()
    {
        resume = false;
        if (!SoundPreference.IsOn)
            Node.Destroy();
    }

    protected override void OnDestroyed() => instances.Remove(this);

    void ApplyVolume() =>
        Source?.Volume =
            soundVolume * (isSFX ? UserSettings.Instance.SoundVolume : UserSettings.Instance.MusicVolume);

    void SetPaused(SoundSource source, bool pause)
    {
        if (pause)
        {
            // Remembered so that unpausing restarts just the sounds that the pause interrupted.
            resume = source.IsPlaying;
            source.Pause();
            return;
        }
        ApplyVolume();
        if (resume && !source.IsPlaying)
            source.Play();
    }

    IEnumerable<Wait> StopAfterClip(bool destroy)
    {
        yield return Wait.Seconds(ClipSeconds);
        StopSound();
        if (destroy)
            Node.Destroy();
    }

    Sound Copy(SoundSource source)
    {
        var copy = new Node(Node.Name + Template.CopySuffix, Node.Parent);
        copy.SetPose(Node.Position, Node.Rotation);
        // Volume and looping are left out because PlaySound sets both.
        copy.Add(
            new SoundSource
            {
                Clip = source.Clip,
                Pitch = source.Pitch,
                Positional = source.Positional,
                NearDistance = source.NearDistance,
                FarDistance = source.FarDistance,
            }
        );
        return copy.Add(new Sound { soundVolume = soundVolume, isSFX = isSFX });
    }
}
