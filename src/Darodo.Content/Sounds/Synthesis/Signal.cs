namespace Darodo.Content;

/// <summary>
/// A sound or a control curve, as an expression. It holds state (phases, filters), so it is read once, in
/// order, and may appear only once in a larger expression.
/// </summary>
public sealed class Signal(Func<float, float> next, float seconds = float.PositiveInfinity)
{
    /// <summary>Seconds a sample.</summary>
    public const float Step = 1f / SoundClip.SampleRate;

    const float SixtyDecibels = 6.91f; // ln 1000

    /// <summary>How long it lasts; after that it is silent and costs nothing.</summary>
    public float Seconds => seconds;

    public float At(float time) => time < seconds ? next(time) : 0;

    public static implicit operator Signal(float value) => new(_ => value);

    public static Signal operator +(Signal a, Signal b) =>
        new(t => a.At(t) + b.At(t), MathF.Max(a.Seconds, b.Seconds));

    public static Signal operator *(Signal a, Signal b) =>
        new(t => a.At(t) * b.At(t), MathF.Min(a.Seconds, b.Seconds));

    public static Signal operator *(Signal a, float gain) => a.Map(value => value * gain);

    public Signal Map(Func<float, float> shape) => new(t => shape(next(t)), seconds);

    public Signal After(float delay) => new(t => t < delay ? 0 : next(t - delay), seconds + delay);

    /// <summary>A struck envelope: up in <paramref name="attack"/>, down by 60 dB at <paramref name="time"/>.</summary>
    public Signal Decay(float time, float attack = 0.001f)
    {
        float level = 1;
        float fall = MathF.Exp(-SixtyDecibels * Step / time);
        return new(t => next(t) * (t < attack ? t / attack : level *= fall), MathF.Min(seconds, attack + time));
    }

    /// <summary>A held envelope: the release begins at <paramref name="time"/>.</summary>
    public Signal Hold(float time, float attack = 0.004f, float release = 0.04f) =>
        new(
            t =>
            {
                float level = MathF.Min(t / attack, 1) * MathF.Min(1 - (t - time) / release, 1);
                return next(t) * level * level;
            },
            MathF.Min(seconds, time + release)
        );

    /// <summary>Rises for <paramref name="rise"/> seconds and falls at once.</summary>
    public Signal Swell(float rise, float fall) => Hold(rise, rise, fall);

    /// <summary>Soft saturation.</summary>
    public Signal Drive(float amount) => Map(value => Saturate(value * amount));

    public static float Saturate(float value)
    {
        float x = Math.Clamp(value, -3, 3);
        return x * (27 + x * x) / (27 + 9 * x * x);
    }

    /// <summary>Dips the level by <paramref name="depth"/> so many times a second.</summary>
    public Signal Flutter(Signal hertz, float depth) =>
        this * Waves.Sine(hertz).Map(v => 1 - depth * (0.5f + 0.5f * v));

    public Signal LowPass(Signal hertz, float q = 0.7f) => Filter(hertz, q, low: 1, band: 0, high: 0);

    public Signal BandPass(Signal hertz, float q = 1) => Filter(hertz, q, low: 0, band: 1, high: 0);

    public Signal HighPass(Signal hertz, float q = 0.7f) => Filter(hertz, q, low: 0, band: 0, high: 1);

    /// <summary>Adds a resonant peak; a negative <paramref name="gain"/>, down to -1, scoops instead.</summary>
    public Signal Resonate(Signal hertz, float q, float gain) =>
        Filter(hertz, q, low: 1, band: 1 + gain, high: 1);

    /// <summary>Adds a room that rings for <paramref name="time"/> seconds.</summary>
    public Signal InRoom(float time, float wet)
    {
        var room = new Reverb(time);
        return new(
            t =>
            {
                float dry = At(t);
                return dry + room.Next(dry) * wet;
            },
            seconds + time
        );
    }

    // A trapezoidal state-variable filter, which stays stable however fast its cut-off moves.
    Signal Filter(Signal hertz, float q, float low, float band, float high)
    {
        float damping = 1 / q;
        float tuned = -1,
            g = 0,
            scale = 0,
            first = 0,
            second = 0;
        return new(
            t =>
            {
                float cutOff = hertz.At(t);
                if (MathF.Abs(cutOff - tuned) > tuned * 0.005f)
                {
                    tuned = cutOff;
                    g = MathF.Tan(MathF.PI * Math.Clamp(cutOff, 0.1f, 18000) * Step);
                    scale = 1 / (1 + g * (g + damping));
                }
                float highOut = (next(t) - (g + damping) * first - second) * scale;
                float bandOut = g * highOut + first;
                float lowOut = g * bandOut + second;
                first = g * highOut + bandOut;
                second = g * bandOut + lowOut;
                return low * lowOut + band * damping * bandOut + high * highOut;
            },
            seconds
        );
    }
}
