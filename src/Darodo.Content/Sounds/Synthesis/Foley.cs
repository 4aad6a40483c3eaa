/*
 * Builds effects as Signal expressions from the oscillators, noises and curves in Waves, shaped by
 * Signal's filters and envelopes. Calling a method only sets up state; samples are computed later,
 * as At is read in rising time. A result may therefore be used in one place only, and a second use
 * needs a second call. Noise takes its seed from a per-thread count when it is created, so adding
 * or reordering noisy layers changes the grain of those created after them. Adding signals keeps
 * the longer duration, multiplying keeps the shorter.
 */
using static Darodo.Content.Waves;

namespace Darodo.Content;

/// <summary>The knocks, blasts and chimes that sound effects are put together from.</summary>
public static class Foley
{
    /// <summary>
    /// Multiples of the base pitch. They are mostly not whole numbers, so the partials do not fuse
    /// into one musical note.
    /// </summary>
    static readonly float[] PlateModes = [1, 1.47f, 2.09f, 2.56f, 3.39f, 4.22f, 5.41f, 6.8f];

    /// <summary>
    /// The pitch starts 2.6 times too high and drops within the first 16% of the time, which gives
    /// the hit its punch: Thump(110, 0.1f) falls from 286 Hz to 110 Hz in 16 ms.
    /// </summary>
    public static Signal Thump(float hertz, float seconds) =>
        Sine(Glide(hertz * 2.6f, hertz, seconds * 0.16f)).Decay(seconds);

    public static Signal Snap(float hertz, float seconds) =>
        Noise().BandPass(hertz, 0.8f).Decay(seconds, 0.0004f) * 2.5f;

    /// <summary>Struck metal.</summary>
    public static Signal Clang(float hertz, float seconds) =>
        Sum(
            PlateModes.Select(
                (mode, i) => Sine(hertz * mode).Decay(seconds / (1 + i * 0.25f)) * (0.4f / (1 + i * 0.35f))
            )
        )
        + Snap(hertz * 4, 0.03f) * 0.5f;

    /// <summary>Struck wood or plastic.</summary>
    public static Signal Knock(float hertz) =>
        Sine(hertz).Decay(0.13f) * 0.7f
        + Sine(hertz * 2.3f).Decay(0.07f) * 0.4f
        + Snap(hertz * 5, 0.03f) * 0.5f;

    /// <summary>Two quick clicks of a mechanism.</summary>
    public static Signal Latch(float hertz) =>
        Clang(hertz, 0.07f) * 0.6f + (Clang(hertz * 0.7f, 0.13f) + Thump(110, 0.1f) * 0.6f).After(0.07f);

    /// <summary>
    /// The level peaks at 40% of the time, while the band keeps moving to the end.
    /// </summary>
    public static Signal Whoosh(float from, float to, float seconds) =>
        Noise().BandPass(Glide(from, to, seconds), 1.4f).Swell(seconds * 0.4f, seconds * 0.6f) * 3;

    /// <summary>Small pieces raining down.</summary>
    public static Signal Debris(float hertz, float seconds) =>
        (Ticks(Glide(260, 15, seconds)).BandPass(Wander(hertz, 0.5f, 25), 7) * 3).Hold(
            seconds * 0.2f,
            0.02f,
            seconds * 0.8f
        );

    /// <summary>
    /// The remainder scatters the pitches without a random source: 2100, 2630, 3160, 2390 and 2920
    /// Hz, each shard quieter than the one before.
    /// </summary>
    public static Signal Glass(float seconds) =>
        Debris(5200, seconds)
        + Repeat(5, seconds * 0.09f, i => Clang(2100 + i * 530 % 1300, 0.25f) * (0.3f / (1 + i)));

    /// <summary>Sheet metal folding.</summary>
    public static Signal Crunch(float hertz, float seconds) =>
        (Noise().BandPass(Wander(hertz, 0.7f, 45), 3) * Wander(5, 1.2f, 70)).Drive(1.5f).Decay(seconds);

    /// <summary>
    /// Has no envelope and never ends, so the caller must bound it, with Hold for example.
    /// </summary>
    public static Signal Fire() => Rumble(420) * Wander(0.7f, 0.6f, 14) + Ticks(70).BandPass(2400, 1.5f) * 0.6f;

    /// <summary>An electric discharge.</summary>
    public static Signal Arc(float hertz) =>
        (Saw(Wander(hertz, 0.25f, 40)).HighPass(500) * Wander(1, 1.2f, 60) + Ticks(500).BandPass(3800) * 0.5f)
            .Drive(1.6f)
            .LowPass(7000);

    /// <summary>
    /// The square starts just off an octave below the saw and settles exactly on it, so the two
    /// beat at first. Both pitches must be above zero, because Glide works by their ratio; it may
    /// rise or fall.
    /// </summary>
    public static Signal Zap(float from, float to, float seconds) =>
        (Saw(Glide(from, to, seconds * 0.6f)) + Square(Glide(from * 0.505f, to * 0.5f, seconds * 0.6f)) * 0.5f)
            .LowPass(Glide(9000, 900, seconds), 2)
            .Decay(seconds) * 0.6f;

    /// <summary>An explosion; <paramref name="size"/> 1 is a car's.</summary>
    public static Signal Blast(float size)
    {
        // The gain climbs from 2 to 8 while the filter closes, making up for the level lost with
        // the high frequencies.
        var body =
            Noise().LowPass(Glide(5500, 220, 1.5f * size)) * Glide(2, 8, 1.3f * size) * Wander(1, 0.6f, 30);
        // Larger blasts are lower and longer: size 1 thumps at 40 Hz for 0.9 s, size 0.5 at 51 Hz
        // for 0.45 s. Size must stay below about 2.8, where that pitch reaches zero. Rumble and
        // debris join after the saturation, so the loud body does not squash them.
        return (
                Snap(1800, 0.12f) + Thump(62 - 22 * size, 0.9f * size) * 1.3f + body.Decay(3 * size, 0.004f)
            ).Drive(1.7f)
            + (Rumble(190) * Wander(0.9f, 0.7f, 11)).Decay(5.5f * size, 0.08f)
            + Debris(2200, 2.2f * size).After(0.12f) * 0.3f;
    }

    /// <summary>
    /// The layers are saturated together, so changing one level also changes how hard the others
    /// are squashed.
    /// </summary>
    public static Signal Gunshot(float hertz, float seconds) =>
        (
            Snap(hertz * 22, seconds * 0.4f)
            + Thump(hertz, seconds)
            + Noise().LowPass(Glide(5000, 500, seconds * 0.6f)).Decay(seconds) * 2
        ).Drive(2);

    /// <summary>
    /// Needs a count of at least one, because Sum takes the longest duration of its parts and that
    /// throws when there are none.
    /// </summary>
    public static Signal Bubbles(int count, float hertz) =>
        Repeat(
            count,
            0.055f,
            i =>
            {
                // Evaluated left to right, i * 7 % 5 runs 0, 2, 4, 1, 3, so the sizes hop between
                // 1 and 1.88 times the pitch and repeat after five.
                float size = hertz * (1 + i * 7 % 5 * 0.22f);
                // The cast avoids integer division, which would leave the gain at 1. With 8
                // bubbles the last plays at 0.125.
                return Sine(Glide(size, size * 2.2f, 0.07f)).Decay(0.14f, 0.006f) * (1 - (float)i / count);
            }
        );

    /// <summary>
    /// The release comes on top of the given time, so a 0.04 s beep lasts 0.08 s.
    /// </summary>
    public static Signal Beep(float hertz, float seconds) =>
        (Sine(hertz) + Square(hertz).LowPass(hertz * 4) * 0.35f).Hold(seconds);

    public static Signal Chime(float hertz) =>
        (
            Sine(hertz).Decay(0.8f, 0.002f)
            + Sine(hertz * 2).Decay(0.45f) * 0.4f
            + Sine(hertz * 4.2f).Decay(0.12f) * 0.2f
        ) * 0.5f;

    public static Signal Pluck(float hertz) =>
        Chorus(hertz).LowPass(Glide(hertz * 10, hertz * 1.5f, 0.25f), 1.4f).Decay(0.6f, 0.003f) * 0.7f;

    /// <summary>
    /// The filter opens to nine times the pitch in 0.06 s and then slowly closes. Its last point
    /// lies 0.05 s beyond the end of the release, so it is still moving when the note stops.
    /// </summary>
    public static Signal Brass(float hertz, float seconds) =>
        Chorus(hertz)
            .LowPass(Through((0, hertz), (0.06f, hertz * 9), (seconds + 0.4f, hertz * 3)))
            .Hold(seconds, 0.02f, 0.35f) * 0.5f;

    /// <summary>A run of notes into a held chord.</summary>
    public static Signal Fanfare(int[] run, int[] chord) =>
        (
            Notes(hertz => Brass(hertz, 0.08f), 0.14f, run)
            + (Notes(hertz => Brass(hertz, 0.9f), 0, chord) * 0.6f + Thump(55, 0.5f) * 0.6f).After(
                0.14f * run.Length
            )
        ).InRoom(1.3f, 0.35f);

    /// <summary>A guitar chord on a drum hit.</summary>
    public static Signal Stab(int note, float seconds) =>
        Instrument.Guitar(Hertz(note), seconds, 2200).Decay(seconds * 5) * 0.7f
        + Thump(55, 0.3f) * 0.7f
        + Snap(2400, 0.15f) * 0.4f;

    /// <summary>
    /// The pitches hop 2300, 2670, 3040, 2510 Hz, and a coin still rings when the next four land.
    /// </summary>
    public static Signal Coins(int count) =>
        Repeat(count, 0.06f, i => Clang(2300 + i * 370 % 900, 0.3f) * 0.5f);

    public static Signal Ratchet(int clicks, float gap) =>
        Repeat(clicks, gap, i => Clang(900 + i * 25, 0.04f) * 0.7f);

    /// <summary>A pneumatic wrench.</summary>
    public static Signal Wrench(float seconds) =>
        (Saw(Glide(500, 1150, seconds * 0.5f)).BandPass(1700) * 0.5f + Noise().BandPass(2600, 2) * 1.6f)
            .Flutter(34, 0.9f)
            .Hold(seconds, 0.02f, 0.1f);

    /// <summary>
    /// Hold and release add up to the given time.
    /// </summary>
    public static Signal Hiss(float seconds) =>
        Noise().BandPass(5200, 0.8f).Hold(seconds * 0.4f, 0.02f, seconds * 0.6f);
}
