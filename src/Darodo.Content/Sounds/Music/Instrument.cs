/*
 * Defines the band as fixed recipes, each a function from pitch and length to a signal, together
 * with its place in the mix. Score decides which instrument plays which note. Performance calls
 * Play for each distinct note of a song and applies Level, Pan and Space itself while mixing, so
 * those three can change without altering the sound that is synthesised. The drums ignore the
 * length they are given, and all but the tom ignore the pitch too.
 */
using static Darodo.Content.Foley;
using static Darodo.Content.Waves;

namespace Darodo.Content;

/// <summary>One member of the band: how a note sounds, and its place in the mix.</summary>
/// <param name="Play">Makes a note from its pitch in hertz and its length in seconds.</param>
/// <param name="Pan">-1 is left, 1 right.</param>
/// <param name="Space">How much goes to the echo and the hall.</param>
sealed record Instrument(Func<float, float, Signal> Play, float Level, float Pan = 0, float Space = 0)
{
    public static readonly Instrument Kick = new(
        (_, _) => (Sine(Glide(170, 50, 0.05f)).Decay(0.36f) + Snap(3200, 0.02f) * 0.35f).Drive(1.8f),
        0.42f
    );
    public static readonly Instrument Snare = new(
        (_, _) =>
            (Thump(185, 0.17f) * 0.8f + Noise().HighPass(900).LowPass(8000).Decay(0.3f) * 1.3f).Drive(1.6f),
        0.33f,
        0,
        0.12f
    );
    public static readonly Instrument Hat = new((_, _) => Cymbal(0.07f), 0.13f, 0.3f);
    public static readonly Instrument OpenHat = new((_, _) => Cymbal(0.35f), 0.11f, 0.3f);
    public static readonly Instrument Crash = new(
        (_, _) => Cymbal(2.6f) + Noise().BandPass(3800).Decay(1.8f),
        0.14f,
        -0.3f,
        0.1f
    );
    public static readonly Instrument Tom = new(
        (hertz, _) => (Thump(hertz, 0.45f) + Snap(1500, 0.03f) * 0.3f).Drive(1.4f),
        0.3f,
        -0.15f,
        0.12f
    );

    /// <summary>
    /// The sine has the pitch of the saw's fundamental, so its sign decides how far the two add or
    /// cancel; turning it round changes the weight of the bass.
    /// </summary>
    public static readonly Instrument Bass = new(
        (hertz, seconds) =>
            (Saw(hertz).LowPass(Glide(1700, 380, 0.16f), 1.5f) + Sine(hertz) * -0.7f)
                .Drive(1.3f)
                .HighPass(35)
                .Hold(seconds - 0.02f, 0.004f, 0.03f),
        0.19f
    );

    /// <summary>
    /// Both guitars get the same notes from Score. The slight detuning, the different bite and the
    /// 0.009 second delay of the right one keep them apart; identical signals would merge into one
    /// guitar in the middle.
    /// </summary>
    public static readonly Instrument LeftGuitar = new(
        (hertz, seconds) => Guitar(hertz * 0.998f, seconds, 1900),
        0.16f,
        -0.85f,
        0.03f
    );
    public static readonly Instrument RightGuitar = new(
        (hertz, seconds) => Guitar(hertz * 1.002f, seconds, 2500).After(0.009f),
        0.16f,
        0.85f,
        0.03f
    );

    /// <summary>
    /// The release of 0.6 seconds runs on past the written length, so one chord melts into the
    /// next.
    /// </summary>
    public static readonly Instrument Pad = new(
        (hertz, seconds) => Chorus(hertz).LowPass(1500).Hold(seconds, 0.35f, 0.6f),
        0.075f,
        0,
        0.5f
    );
    public static readonly Instrument Arpeggio = new(
        (hertz, _) => Square(hertz).LowPass(Glide(5000, 700, 0.14f), 2).Decay(0.3f, 0.002f),
        0.085f,
        -0.35f,
        0.55f
    );

    /// <summary>
    /// The second saw is 0.6% sharp, which at 440 Hz makes a slow beat of about 2.6 Hz. The square
    /// adds the octave below.
    /// </summary>
    public static readonly Instrument SawLead = new(
        (hertz, seconds) =>
            (Saw(Singing(hertz)) + Saw(Singing(hertz * 1.006f)) + Square(hertz / 2) * 0.4f)
                .LowPass(Glide(6000, 2800, 0.3f), 1.2f)
                .Hold(seconds - 0.02f, 0.008f, 0.1f),
        0.125f,
        0.1f,
        0.4f
    );

    /// <summary>
    /// The glide starts each note 5% flat, nearly a semitone, and bends it up within 0.05 seconds.
    /// The filters follow the drive so as to trim the harmonics it makes.
    /// </summary>
    public static readonly Instrument GuitarLead = new(
        (hertz, seconds) =>
            (Saw(Singing(hertz) * Glide(0.95f, 1, 0.05f)).LowPass(2400) + Sine(hertz * 2) * 0.3f)
                .Drive(5)
                .LowPass(3600, 1.3f)
                .HighPass(250)
                .Hold(seconds - 0.02f, 0.008f, 0.09f),
        0.145f,
        0.1f,
        0.4f
    );

    /// <summary>
    /// The higher partials die sooner, and the third is slightly out of tune, as in struck metal.
    /// </summary>
    public static readonly Instrument Bell = new(
        (hertz, _) =>
            (
                Sine(hertz).Decay(2.2f, 0.004f)
                + Sine(hertz * 2).Decay(1) * 0.4f
                + Sine(hertz * 3.01f).Decay(0.4f) * 0.25f
            ),
        0.19f,
        0.15f,
        0.6f
    );

    public static readonly Instrument Horn = new(Brass, 0.36f, 0, 0.45f);

    /// <summary>A distorted power chord. A note of one step is damped with the palm.</summary>
    public static Signal Guitar(float hertz, float seconds, float bite)
    {
        // The limit tells one step from two only while a step lasts from 0.08 to 0.16 seconds,
        // which is about 94 to 187 beats a minute.
        bool damped = seconds < 0.16f;
        // Root, tempered fifth and a slightly sharp octave are summed before the drive, so that
        // they distort together.
        var strings = (Saw(hertz) + Saw(hertz * 1.4983f) * 0.8f + Saw(hertz * 2.004f) * 0.5f).LowPass(
            damped ? Glide(2600, 320, 0.09f) : 2600
        );
        // The decay comes before the drive, which evens it out, so a held chord sustains while it
        // slowly loses its edge.
        var amplified = strings.Decay(damped ? 0.4f : 7).Drive(9);
        return amplified
            .Resonate(550, 0.8f, -0.5f)
            .Resonate(bite, 1.2f, 0.9f)
            .LowPass(4200)
            .LowPass(5500)
            .HighPass(95)
            .Hold(seconds - 0.015f, 0.003f, 0.04f);
    }

    // The vibrato sets in only on long notes, as a player's would.
    static Signal Singing(float hertz) =>
        (Sine(5.6f) * Through((0, 0), (0.18f, 0), (0.5f, 0.011f))).Map(v => hertz * (1 + v));

    /// <summary>
    /// Multiplying two squares gives sums and differences of their harmonics, such as 7893 and 1553
    /// Hz, which ring like metal and not like a note; the high-pass removes the low ones.
    /// </summary>
    static Signal Cymbal(float seconds) =>
        (Noise() + Square(3170) * Square(4723) * 0.35f).HighPass(6500).LowPass(13000).Decay(seconds) * 1.4f;
}
