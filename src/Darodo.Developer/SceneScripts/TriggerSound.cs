/*
 * Adds a positional sound source to the node on creation and plays it when a matching collider
 * enters.
 */
namespace Darodo.Developer;

/// <summary>Plays a sound when something with one of two tags enters the node's trigger.</summary>
public sealed class TriggerSound : Component
{
    public string tagName1 = "";
    public string tagName2 = "";
    public SoundClip? triggerSound;
    public float soundVolume = 1;

    SoundSource? triggerAudioSource;

    /// <summary>
    /// Clip and volume are read once here, so later changes to these fields do not reach the
    /// source.
    /// </summary>
    protected override void OnCreated() =>
        triggerAudioSource = Node.Add(
            new SoundSource
            {
                Clip = triggerSound,
                Volume = soundVolume,
                Positional = true,
            }
        );

    protected override void OnTriggerBegan(Collider other)
    {
        string tag = other.Node.Tag;
        // Either tag is enough, but a collider on the SkippedByRays layer stays silent.
        if (tag != "" && (tag == tagName1 || tag == tagName2) && other.Node.Layer != Layers.SkippedByRays)
            triggerAudioSource?.Play();
    }
}
