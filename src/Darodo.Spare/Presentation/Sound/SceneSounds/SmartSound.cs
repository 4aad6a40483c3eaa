/*
 * Lets callers play, stop and query a sound without checking whether its source exists. Each call
 * goes through IfAlive, so an absent or destroyed source is passed over. CreateAudioSource builds
 * a source that can be wrapped here.
 */
namespace Darodo.Spare;

/// <summary>Wraps a source that may be absent.</summary>
public sealed class SmartSound(SoundSource? source = null)
{
    public SoundSource? sourceAudio = source;

    public SmartSound(SoundSource? source, float volume)
        : this(source) => source.IfAlive()?.Volume = volume;

    /// <summary>A positional source on a new child node; a looping one starts silent.</summary>
    public static SoundSource? CreateAudioSource(
        SoundClip? clip,
        bool loop,
        Node parent,
        Vector3 localPosition,
        bool playImmediately
    )
    {
        // Without a clip no child node is added.
        if (clip is null)
            return null;
        var created = parent
            .AddChild("audio", localPosition)
            .Add(
                new SoundSource
                {
                    Clip = clip,
                    Loops = loop,
                    Volume = loop ? 0 : 1,
                    Positional = true,
                }
            );
        // A looping source plays at volume 0 until its caller raises the volume.
        if (playImmediately)
            created.Play();
        return created;
    }

    public void Play() => sourceAudio.IfAlive()?.Play();

    public void Stop() => sourceAudio.IfAlive()?.Stop();

    /// <summary>
    /// False, too, when there is no live source.
    /// </summary>
    public bool IsPlaying() => sourceAudio.IfAlive() is { IsPlaying: true };
}
