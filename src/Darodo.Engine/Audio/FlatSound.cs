/*
 * Borrows a source that is not playing from a pool kept by the world, and adds one only when all
 * are busy, so overlapping sounds do not cut each other off.
 */
namespace Darodo.Engine;

/// <summary>Plays interface sounds, which outlive their screen and are heard in a paused game.</summary>
public static class FlatSound
{
    public static void Play(SoundClip? clip, float volume = 1, float pitch = 1)
    {
        if (clip is null)
            return;
        var source = World.Current.Get<Pool>().Idle();
        // Set before Play, which does nothing on a source without a clip.
        source.Clip = clip;
        source.Volume = volume;
        source.Pitch = pitch;
        source.Play();
    }

    sealed class Pool : WorldSystem
    {
        readonly Node node = new("Flat sounds") { SurvivesSceneChange = true };

        public SoundSource Idle()
        {
            for (int i = 0; i < node.Components.Count; i++)
                if (node.Components[i] is SoundSource { IsPlaying: false } idle)
                    return idle;
            return node.Add(new SoundSource { IgnoresListenerPause = true });
        }
    }
}
