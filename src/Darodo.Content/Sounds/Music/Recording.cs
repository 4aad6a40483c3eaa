namespace Darodo.Content;

/// <summary>One distinct note of a song. It is synthesised while first heard, and replayed from then on.</summary>
sealed class Recording(Signal signal)
{
    readonly Half[] samples = GC.AllocateUninitializedArray<Half>((int)(signal.Seconds * SoundClip.SampleRate));
    int made;

    public ReadOnlySpan<Half> Read(int from, int count)
    {
        int end = Math.Min(from + count, samples.Length);
        lock (samples)
            for (; made < end; made++)
                samples[made] = (Half)signal.At(made * Signal.Step);
        return samples.AsSpan(from..end);
    }
}
