namespace Darodo.Engine;

/// <summary>Moves a world's sources on once a frame, and passes them to the output if there is one.</summary>
sealed class SoundSystem : WorldSystem
{
    public List<SoundSource> Sources { get; } = [];
    public List<SoundListener> Listeners { get; } = [];
    public bool IsPaused { get; set; }

    public SoundListener? Listener => Listeners.Count > 0 ? Listeners[^1] : null;
    public SoundMixer? Mixer => Output?.Mixer;

    /// <summary>Replacing it closes the old one; what is playing goes on in the new.</summary>
    public ISoundOutput? Output
    {
        get;
        set
        {
            field?.Close();
            field = value;
        }
    }

    public override void AfterLateFrame()
    {
        float seconds = Clock.RealDelta;
        foreach (var source in Sources)
            source.Update(this, seconds);
        Output?.Pass(seconds);
    }

    public override void SceneUnloaded() => IsPaused = false;

    // The device mixes on while no frames run, and engines would drone from a minimised window.
    public override void Suspend()
    {
        foreach (var source in Sources)
            source.HoldVoice();
    }

    public override void Close() => Output = null;
}
