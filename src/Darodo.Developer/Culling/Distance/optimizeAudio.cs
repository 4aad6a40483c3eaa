namespace Darodo.Developer;

/// <summary>Disables its node's source when sound is switched off.</summary>
public sealed class optimizeAudio : Component
{
    public void soundSettings(bool isSound) => Node.Get<SoundSource>()?.Enabled = isSound;

    protected override void OnStart()
    {
        if (!SoundPreference.IsOn)
            soundSettings(false);
    }
}
