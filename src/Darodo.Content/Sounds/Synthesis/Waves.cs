namespace Darodo.Content;

/// <summary>The oscillators, noises and curves that every sound starts from.</summary>
public static class Waves
{
    // Sounds are made on worker threads and only when heard, so they must not draw from the game's random source.
    [ThreadStatic]
    static uint noiseCount;

    /// <summary>Makes the noises created next on this thread the same in every run.</summary>
    public static void SeedNoise(string name)
    {
        noiseCount = 0;
        foreach (char letter in name)
            noiseCount = noiseCount * 31 + letter;
    }

    /// <summary>The pitch of a note number; 69 is the A at 440 Hz.</summary>
    public static float Hertz(float note) => 440 * MathF.Pow(2, (note - 69) / 12);

    public static Signal Sine(Signal hertz) => Oscillator(hertz, (phase, _) => MathF.Sin(phase * MathF.Tau));

    public static Signal Saw(Signal hertz) => Oscillator(hertz, SmoothSaw);

    public static Signal Square(Signal hertz) =>
        Oscillator(
            hertz,
            (phase, step) =>
                SmoothSaw(phase, step) - SmoothSaw(phase < 0.5f ? phase + 0.5f : phase - 0.5f, step)
        );

    /// <summary>Three saws a little out of tune with one another.</summary>
    public static Signal Chorus(float hertz, float detune = 0.006f) =>
        (Saw(hertz) + Saw(hertz * (1 + detune)) + Saw(hertz * (1 - detune * 0.83f))) * 0.4f;

    public static Signal Noise()
    {
        uint state = ++noiseCount * 2654435761u | 1;
        return new(_ =>
        {
            state ^= state << 13;
            state ^= state >> 17;
            state ^= state << 5;
            return (int)state / (float)int.MaxValue;
        });
    }

    /// <summary>Noise below <paramref name="hertz"/>, about as strong wherever that is.</summary>
    public static Signal Rumble(float hertz) =>
        Noise().LowPass(hertz) * (0.7f * MathF.Sqrt(SoundClip.SampleRate / 2f / hertz));

    /// <summary>Strays around <paramref name="centre"/> by about <paramref name="share"/> of it.</summary>
    public static Signal Wander(float centre, float share, float hertz) =>
        Rumble(hertz).Map(v => centre * (1 + v * share));

    public static Signal Vibrato(float centre, float share, float hertz) =>
        Sine(hertz).Map(v => centre * (1 + v * share));

    /// <summary>Sparse random ticks, to be shaped by a filter.</summary>
    public static Signal Ticks(Signal perSecond)
    {
        Signal chance = Noise(),
            size = Noise();
        return new(t => MathF.Abs(chance.At(t)) < perSecond.At(t) * Signal.Step ? size.At(t) * 8 : 0);
    }

    /// <summary>Moves by equal musical steps and then stays.</summary>
    public static Signal Glide(float from, float to, float seconds)
    {
        float value = from;
        float ratio = MathF.Pow(to / from, Signal.Step / seconds);
        return new(t => t < seconds ? value *= ratio : to);
    }

    /// <summary>Straight lines through (time, value) points.</summary>
    public static Signal Through(params (float Time, float Value)[] points) =>
        new(t =>
        {
            for (int i = 1; i < points.Length; i++)
            {
                var (a, b) = (points[i - 1], points[i]);
                if (t < b.Time)
                    return float.Lerp(a.Value, b.Value, (t - a.Time) / (b.Time - a.Time));
            }
            return points[^1].Value;
        });

    public static Signal Sum(IEnumerable<Signal> signals)
    {
        Signal[] all = [.. signals];
        return new(
            t =>
            {
                float sum = 0;
                foreach (var signal in all)
                    sum += signal.At(t);
                return sum;
            },
            all.Max(signal => signal.Seconds)
        );
    }

    public static Signal Repeat(int times, float gap, Func<int, Signal> make) =>
        Sum(Enumerable.Range(0, times).Select(i => make(i).After(i * gap)));

    /// <summary>Plays note numbers one after another; with no gap, as a chord.</summary>
    public static Signal Notes(Func<float, Signal> instrument, float gap, params int[] notes) =>
        Repeat(notes.Length, gap, i => instrument(Hertz(notes[i])));

    static Signal Oscillator(Signal hertz, Func<float, float, float> shape)
    {
        double phase = 0;
        return new(t =>
        {
            float step = hertz.At(t) * Signal.Step;
            phase += step;
            phase -= Math.Floor(phase);
            return shape((float)phase, step);
        });
    }

    // The jump is rounded off over one sample each way, which removes most of the aliasing.
    static float SmoothSaw(float phase, float step)
    {
        float value = 2 * phase - 1;
        if (phase < step)
            return value + (1 - phase / step) * (1 - phase / step);
        if (phase > 1 - step)
            return value - (1 + (phase - 1) / step) * (1 + (phase - 1) / step);
        return value;
    }
}
