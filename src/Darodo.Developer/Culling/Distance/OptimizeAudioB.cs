namespace Darodo.Developer;

/// <summary>Removes its node when sound is switched off.</summary>
public sealed class OptimizeAudioB : Component
{
    protected override void OnStart()
    {
        if (!SoundPreference.IsOn)
            Node.Destroy();
    }
}
