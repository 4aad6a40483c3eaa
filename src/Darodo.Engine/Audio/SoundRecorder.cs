using System.Runtime.InteropServices;

namespace Darodo.Engine;

/// <summary>Takes the place of the device, and keeps the current world's mix, frame by frame.</summary>
public sealed class SoundRecorder : ISoundOutput, IDisposable
{
    readonly SoundSystem system = World.Current.Get<SoundSystem>();
    readonly SoundMixer mixer = new(waitsForClips: true);
    readonly List<float> stereo = [];
    double framesDue;

    public SoundRecorder() => system.Output = this;

    /// <summary>Everything heard so far, left sample first.</summary>
    public ReadOnlySpan<float> Stereo => CollectionsMarshal.AsSpan(stereo);

    SoundMixer? ISoundOutput.Mixer => mixer;

    public void Save(string path) => WavFile.Write(path, Stereo, channels: 2);

    public void Dispose()
    {
        if (system.Output == this)
            system.Output = null;
    }

    void ISoundOutput.Pass(float seconds)
    {
        Span<float> block = stackalloc float[SoundMixer.BlockFrames * 2];
        for (framesDue += seconds * SoundClip.SampleRate; framesDue > 0; framesDue -= SoundMixer.BlockFrames)
        {
            mixer.Mix(block);
            stereo.AddRange(block);
        }
    }

    void ISoundOutput.Close() { }
}
