using System.Threading;

namespace Darodo.Engine;

/// <summary>A sound whose length is known at once and whose samples are made only when it is to be heard.</summary>
public sealed class SoundClip
{
    public const int SampleRate = 44100;

    readonly Lazy<Half[]>? samples; // half the memory of floats, and their error lies 70 dB below the sound
    readonly Func<int, ISoundStream>? openStream;
    int requested;

    /// <summary>A mono clip. <paramref name="fill"/> gets a silent buffer, once, on any thread.</summary>
    public SoundClip(string name, float seconds, Action<float[]> fill)
    {
        Name = name;
        Frames = Math.Max(1, (int)Math.Round((double)seconds * SampleRate));
        samples = new(() => Build(fill));
    }

    SoundClip(string name, int frames, Func<int, ISoundStream> openStream)
    {
        Name = name;
        Frames = frames;
        this.openStream = openStream;
    }

    /// <summary>A stereo clip made as it plays, by a stream opened at a given frame. Pitch does not apply.</summary>
    public static SoundClip Streamed(string name, int frames, Func<int, ISoundStream> openAt) =>
        new(name, frames, openAt);

    public string Name { get; }
    public int Frames { get; }
    public float Seconds => (float)Frames / SampleRate;
    public bool IsStreamed => openStream != null;
    public int Channels => IsStreamed ? 2 : 1;

    /// <summary>Whether mixing the clip needs no further work.</summary>
    public bool IsReady => samples?.IsValueCreated ?? true;

    internal Half[] Samples => samples!.Value;

    internal ISoundStream OpenAt(int frame) => openStream!(frame);

    /// <summary>The whole clip, channels interleaved, made on the calling thread if need be.</summary>
    public ReadOnlySpan<float> Render()
    {
        if (!IsStreamed)
            return Array.ConvertAll(Samples, sample => (float)sample);
        float[] all = new float[Frames * 2];
        OpenAt(0).Read(all);
        return all;
    }

    /// <summary>Starts making the samples on a worker thread; of a streamed clip, whatever its streams share.</summary>
    public void Prepare()
    {
        if (IsStreamed)
            ThreadPool.QueueUserWorkItem(clip => clip.OpenAt(0), this, preferLocal: false);
        else if (!IsReady && Interlocked.Exchange(ref requested, 1) == 0)
            ThreadPool.QueueUserWorkItem(clip => _ = clip.Samples, this, preferLocal: false);
    }

    Half[] Build(Action<float[]> fill)
    {
        float[] buffer = new float[Frames];
        fill(buffer);
        return Array.ConvertAll(buffer, sample => (Half)sample);
    }
}
