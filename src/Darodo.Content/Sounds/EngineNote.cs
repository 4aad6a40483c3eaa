using static Darodo.Content.Waves;

namespace Darodo.Content;

/// <summary>The voice of a kind of engine: a train of firing pulses, rung through an exhaust.</summary>
/// <param name="CyclesPerSecond">Rounds of all cylinders at pitch 1, which is half revs. Whole, so that it loops.</param>
/// <param name="Cylinders">The strength of each pulse in a round; the more uneven, the more it burbles.</param>
/// <param name="Pipe">The exhaust's lowest resonance in hertz.</param>
/// <param name="Rasp">How much noise rides on the pulses.</param>
/// <param name="Whine">The level of a blower or turbine.</param>
public sealed record EngineNote(
    string Name,
    int CyclesPerSecond,
    float[] Cylinders,
    float Pipe,
    float Rasp,
    float Whine
)
{
    public static readonly EngineNote Muscle = new(
        "muscle",
        19,
        [1, 0.5f, 0.9f, 1, 0.45f, 0.8f, 0.4f, 0.65f],
        150,
        0.5f,
        0
    );
    public static readonly EngineNote Blown = new(
        "blown",
        22,
        [1, 0.6f, 0.5f, 1, 0.85f, 0.4f, 0.9f, 0.55f],
        200,
        0.7f,
        0.07f
    );
    public static readonly EngineNote Sport = new(
        "sport",
        28,
        [1, 0.75f, 0.95f, 0.7f, 0.9f, 0.8f, 1, 0.7f, 0.85f, 0.75f],
        340,
        0.35f,
        0.015f
    );
    public static readonly EngineNote Diesel = new(
        "diesel",
        16,
        [1, 0.7f, 0.9f, 0.6f, 0.95f, 0.75f],
        105,
        0.9f,
        0.03f
    );
    public static readonly EngineNote Boxer = new("boxer", 35, [1, 0.85f, 0.45f, 0.6f], 270, 0.8f, 0);
    public static readonly EngineNote Turbine = new(
        "turbine",
        33,
        [1, 0.9f, 0.95f, 0.85f, 1, 0.8f],
        420,
        0.2f,
        0.16f
    );

    public static readonly EngineNote[] All = [Muscle, Blown, Sport, Diesel, Boxer, Turbine];

    public Signal OnThrottle() => Run(_ => 1, load: 1);

    public Signal OffThrottle() => Run(_ => 1, load: 0) + Ticks(9).BandPass(380, 2).LowPass(900) * 2;

    /// <summary>Two blips of the throttle from idle.</summary>
    public Signal Rev()
    {
        var revs = Through(
            (0, 0.45f),
            (0.08f, 0.45f),
            (0.25f, 1),
            (0.45f, 0.68f),
            (0.7f, 1.4f),
            (0.8f, 1.42f),
            (1.2f, 0.7f),
            (1.6f, 0.45f)
        );
        var load = Through(
            (0, 0.3f),
            (0.22f, 0.9f),
            (0.42f, 0.45f),
            (0.6f, 1),
            (0.8f, 1),
            (1, 0.5f),
            (1.6f, 0.25f)
        );
        return (Run(revs.At, load: 0.9f) * load).Hold(1.3f, 0.05f, 0.35f);
    }

    // Load sharpens the pulses and opens the pipe's upper resonances. The saturation is light and comes before
    // those, or it would level the cylinders and leave a plain hum.
    Signal Run(Func<float, float> revs, float load)
    {
        var exhaust = Pulses(revs, sharpness: 3 + 1.2f * load)
            .HighPass(45)
            .Resonate(Pipe, 1.5f, 1.2f)
            .Drive(1 + 0.6f * load)
            .Resonate(Pipe * 2.9f, 2, 1 + 0.3f * load)
            .Resonate(Pipe * 6.3f, 2, 1 + 0.5f * load)
            .Resonate(650, 0.8f, 0.7f * load);
        var whine =
            Sine(new Signal(revs) * (CyclesPerSecond * 54f))
            + Sine(new Signal(revs) * (CyclesPerSecond * 81f)) * 0.5f;
        return exhaust.LowPass(1100 + 2300 * load) + whine * Whine;
    }

    Signal Pulses(Func<float, float> revs, float sharpness)
    {
        Signal gas = Noise().LowPass(4500),
            unevenness = Wander(1, 0.2f, 50);
        double round = 0;
        return new(t =>
        {
            round = (round + revs(t) * CyclesPerSecond * Signal.Step) % 1;
            float stroke = (float)(round * Cylinders.Length);
            float strength = Cylinders[(int)stroke % Cylinders.Length];
            // A weak pulse also comes late, as down a longer pipe; the limp in the beat is what growls.
            float lag = (1 - strength) * 0.3f;
            float age = MathF.Max(stroke % 1 - lag, 0) / (1 - lag);
            float pulse = MathF.Min(age * 5 * sharpness, 1) * (1 - age) * MathF.Exp(-sharpness * age);
            return pulse * strength * (unevenness.At(t) + gas.At(t) * Rasp);
        });
    }
}
