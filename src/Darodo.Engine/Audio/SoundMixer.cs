using System.Collections.Concurrent;

namespace Darodo.Engine;

/// <summary>Sums voices into one stereo stream. Any thread may add voices; one thread at a time mixes.</summary>
/// <param name="waitsForClips">Whether to make a clip's samples on the spot rather than start its voice late.</param>
sealed class SoundMixer(bool waitsForClips)
{
    public const int BlockFrames = 256;
    public const int MaxAudibleVoices = 48;

    const float Inaudible = 1e-4f;
    const float Ceiling = 0.95f;
    const float LimiterRecovery = 1 / (0.25f * SoundClip.SampleRate);

    readonly ConcurrentQueue<Voice> arrivals = new();
    readonly List<Voice> voices = [];
    readonly List<float> loudnesses = [];
    readonly float[] scratch = new float[BlockFrames * 2];
    float limiterGain = 1;

    public void Add(Voice voice) => arrivals.Enqueue(voice);

    /// <summary>Overwrites <paramref name="block"/>, of <see cref="BlockFrames"/> stereo frames.</summary>
    public void Mix(Span<float> block)
    {
        while (arrivals.TryDequeue(out var arrival))
            voices.Add(arrival);

        block.Clear();
        float threshold = QuietestAudible();
        int room = MaxAudibleVoices - CountLouderThan(threshold);
        for (int i = 0; i < voices.Count; i++)
        {
            var voice = voices[i];
            bool audible = loudnesses[i] > threshold || (loudnesses[i] == threshold && room-- > 0);
            if (voice.Clip.IsReady || waitsForClips || voice.stopped)
                voice.MixInto(block, scratch, audible);
            else
                voice.Clip.Prepare();
        }
        voices.RemoveAll(static voice => voice.IsOver);
        Limit(block);
    }

    // Loudness is copied first because the main thread may change it in the middle of the sort.
    float QuietestAudible()
    {
        loudnesses.Clear();
        foreach (var voice in voices)
            loudnesses.Add(voice.Loudness);
        if (voices.Count <= MaxAudibleVoices)
            return Inaudible;
        var sorted = voices.Count <= 1024 ? stackalloc float[voices.Count] : new float[voices.Count];
        loudnesses.CopyTo(sorted);
        sorted.Sort();
        return MathF.Max(sorted[^MaxAudibleVoices], Inaudible);
    }

    int CountLouderThan(float threshold)
    {
        int count = 0;
        foreach (float loudness in loudnesses)
            if (loudness > threshold)
                count++;
        return count;
    }

    void Limit(Span<float> block)
    {
        for (int i = 0; i < block.Length; i += 2)
        {
            limiterGain += (1 - limiterGain) * LimiterRecovery;
            float peak = MathF.Max(MathF.Abs(block[i]), MathF.Abs(block[i + 1]));
            if (peak * limiterGain > Ceiling)
                limiterGain = Ceiling / peak;
            block[i] *= limiterGain;
            block[i + 1] *= limiterGain;
        }
    }
}
