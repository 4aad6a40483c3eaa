/*
 * Feeds each sample to six parallel echoes, averages what they give back and passes that through
 * three all-pass stages in turn. The delay lines remember the past, so Next must be called once a
 * sample, in order, with one instance to a sound.
 */
namespace Darodo.Content;

/// <summary>A mono room: parallel damped echoes, smeared by all-pass stages.</summary>
/// <param name="spread">Samples added to every delay, so that two rooms make a stereo pair.</param>
sealed class Reverb(float seconds, int spread = 0)
{
    const float Damping = 0.35f;

    readonly Line[] echoes =
    [
        .. new[] { 1129, 1289, 1427, 1613, 1801, 2027 }.Select(n => new Line(n + spread, seconds)),
    ];
    readonly Line[] smears = [.. new[] { 211, 367, 569 }.Select(n => new Line(n + spread, seconds))];

    public float Next(float input)
    {
        float sum = 0;
        foreach (var echo in echoes)
        {
            float heard = echo.Oldest;
            echo.smoothed = heard + (echo.smoothed - heard) * Damping;
            echo.Push(input + echo.smoothed * echo.feedback);
            sum += heard;
        }
        sum /= echoes.Length;
        foreach (var smear in smears)
        {
            float heard = smear.Oldest;
            // The same factor feeds back here and is subtracted below; that match lets all
            // frequencies through equally strong and only spreads them in time.
            float fed = sum + heard * 0.5f;
            smear.Push(fed);
            sum = heard - fed * 0.5f;
        }
        return sum;
    }

    sealed class Line(int length, float seconds) : DelayLine(length)
    {
        /// <summary>
        /// The gain of one trip round the loop, chosen so that the echo is down 60 dB after the
        /// given seconds. A trip of a tenth of that time keeps about 0.5.
        /// </summary>
        public readonly float feedback = MathF.Pow(0.001f, length * Signal.Step / seconds);
        public float smoothed;
    }
}
