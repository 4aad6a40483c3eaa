namespace Darodo.Content;

/// <summary>Turns a signal into a clip that is clean at its ends and as loud as every other.</summary>
public static class Mastering
{
    // Low enough that music, six cars and a fight add up without leaning on the mixer's limiter.
    const float PeakLimit = 0.7f;
    const float OneShotLoudness = 0.19f; // RMS of the loudest tenth of a second
    const float LoopLoudness = 0.11f;

    const float Knee = 0.4f; // peaks above this are rounded off
    const float MostSquash = 2; // how far past the limit a peak may be before rounding
    const int LoudnessWindow = SoundClip.SampleRate / 10;
    const int SettleFrames = SoundClip.SampleRate / 4;
    const int SeamFrames = SoundClip.SampleRate / 10;

    public static SoundClip OneShot(string name, float seconds, Func<Signal> design, float level = 1) =>
        new(
            name,
            seconds,
            samples =>
            {
                Record(name, design, samples);
                Taper(samples);
                Level(samples, OneShotLoudness * level);
            }
        );

    /// <summary>Steady tones should fit <paramref name="seconds"/> a whole number of times.</summary>
    public static SoundClip Loop(string name, float seconds, Func<Signal> design, float level = 1) =>
        new(
            name,
            seconds,
            samples =>
            {
                float[] take = new float[SettleFrames + samples.Length + SeamFrames];
                Record(name, design, take);
                take.AsSpan(SettleFrames, samples.Length).CopyTo(samples);
                BlendSeam(samples.AsSpan(0, SeamFrames), take.AsSpan(^SeamFrames));
                Level(samples, LoopLoudness * level);
            }
        );

    static void Record(string name, Func<Signal> design, float[] samples)
    {
        Waves.SeedNoise(name);
        var signal = design().HighPass(28);
        for (int i = 0; i < samples.Length; i++)
            samples[i] = signal.At(i * Signal.Step);
    }

    static void Taper(float[] samples)
    {
        const int Onset = 16;
        int tail = samples.Length / 6;
        for (int i = 0; i < Onset; i++)
            samples[i] *= (float)i / Onset;
        for (int i = 0; i < tail; i++)
            samples[^(i + 1)] *= (float)i / tail;
    }

    // Like signals add by amplitude and unlike ones by power; weighing by likeness keeps the level even for both.
    static void BlendSeam(Span<float> head, ReadOnlySpan<float> overrun)
    {
        float likeness = MathF.Max(
            0,
            Dot(head, overrun) / MathF.Sqrt(Dot(head, head) * Dot(overrun, overrun) + 1e-12f)
        );
        for (int i = 0; i < head.Length; i++)
        {
            float rise = (float)i / head.Length,
                fall = 1 - rise;
            head[i] =
                (head[i] * rise + overrun[i] * fall)
                / MathF.Sqrt(rise * rise + fall * fall + 2 * rise * fall * likeness);
        }
    }

    static void Level(float[] samples, float loudness)
    {
        int window = Math.Min(LoudnessWindow, samples.Length);
        float energy = 0;
        for (int start = 0; start + window <= samples.Length; start += window / 4)
            energy = MathF.Max(energy, Dot(samples.AsSpan(start, window), samples.AsSpan(start, window)));
        float gain = MathF.Min(
            loudness / MathF.Sqrt(energy / window),
            MostSquash * PeakLimit / samples.Max(MathF.Abs)
        );
        for (int i = 0; i < samples.Length; i++)
            samples[i] = RoundOff(samples[i] * gain);
    }

    // Turning a sharp hit down until its first millisecond fits would leave it far quieter than a beep.
    static float RoundOff(float sample)
    {
        const float Room = PeakLimit - Knee;
        float over = MathF.Abs(sample) - Knee;
        return over <= 0 ? sample : MathF.CopySign(Knee + Room * Signal.Saturate(over / Room), sample);
    }

    static float Dot(ReadOnlySpan<float> a, ReadOnlySpan<float> b)
    {
        float sum = 0;
        for (int i = 0; i < a.Length; i++)
            sum += a[i] * b[i];
        return sum;
    }
}
