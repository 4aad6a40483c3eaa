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

    public Signal OnThrottle() => Run(_ => 1, drive: 2.6f, brightness: 3400);

    public Signal OffThrottle() => Run(_ => 1, drive: 1, brightness: 1100) + Ticks(9).BandPass(380, 2) * 2;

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
        return (Run(revs.At, drive: 2.4f, brightness: 3200) * load).Hold(1.3f, 0.05f, 0.35f);
    }

    Signal Run(Func<float, float> revs, float drive, float brightness)
    {
        var exhaust = Pulses(revs)
            .HighPass(45)
            .Resonate(Pipe, 2, 1.6f)
            .Resonate(Pipe * 2.9f, 3, 1.8f)
            .Resonate(Pipe * 6.3f, 3, 1.4f);
        var whine =
            Sine(new Signal(revs) * (CyclesPerSecond * 54f))
            + Sine(new Signal(revs) * (CyclesPerSecond * 81f)) * 0.5f;
        return exhaust.Drive(drive).LowPass(brightness) + whine * Whine;
    }

    Signal Pulses(Func<float, float> revs)
    {
        Signal gas = Noise().LowPass(4500),
            unevenness = Wander(1, 0.2f, 50);
        double round = 0;
        return new(t =>
        {
            round = (round + revs(t) * CyclesPerSecond * Signal.Step) % 1;
            float stroke = (float)(round * Cylinders.Length);
            float age = stroke % 1;
            float pulse = MathF.Min(age * 14, 1) * (1 - age) * MathF.Exp(-3 * age);
            return pulse * Cylinders[(int)stroke % Cylinders.Length] * (unevenness.At(t) + gas.At(t) * Rasp);
        });
    }
}
