/*
 * Mixes one clip into the output block by block, keeping its own position apart from Playback's.
 * MixInto picks a target gain, ramps to it through AddSamples or AddStream, and sets IsOver once
 * the voice is stopped or its clip has run out, whereupon SoundMixer drops it. The public fields
 * can change in the middle of a block, so values that must hold for a whole block are copied to
 * locals first.
 */
namespace Darodo.Engine;

/// <summary>One playing of a clip. The main thread writes the public fields; the mixer's thread does the rest.</summary>
sealed class Voice(SoundClip clip, double startFrame)
{
    public volatile float left;
    public volatile float right;
    public volatile float pitch = 1;
    public volatile bool loops;
    public volatile bool held;
    public volatile bool stopped;

    double position = startFrame;
    Vector2 gain; // where the last block's ramp ended
    bool begun;
    ISoundStream? stream;

    public SoundClip Clip => clip;
    public bool IsOver { get; private set; }
    /// <summary>
    /// Zero lies below the mixer's threshold, so a held or stopped voice takes up none of the
    /// audible places.
    /// </summary>
    public float Loudness => stopped || held ? 0 : MathF.Max(left, right);

    /// <summary>Adds one block to the mix. Every change of gain is a ramp across the block, so nothing clicks.</summary>
    public void MixInto(Span<float> stereo, Span<float> scratch, bool audible)
    {
        // Read once, so that a stop arriving during the block waits for the next one and still
        // gets its fade to zero.
        bool stopping = stopped;
        var target = audible && !stopping && !held ? new Vector2(left, right) : Vector2.Zero;
        if (!begun && position == 0 && !loops)
            gain = target; // keep the clip's own attack
        begun = true;

        int frames = stereo.Length / 2;
        if (gain != Vector2.Zero || target != Vector2.Zero)
        {
            var ramp = (target - gain) / frames;
            if (clip.IsStreamed)
                AddStream(stereo, scratch, ramp);
            else
                AddSamples(stereo, ramp);
        }
        else if (!held)
        {
            // A silent voice keeps its place without touching samples: 256 frames at pitch 1.5
            // move it by 384.
            position += frames * (clip.IsStreamed ? 1 : pitch);
            // The stream has not moved along, so AddStream must open another at the new position.
            stream = null;
        }

        gain = target;
        if (loops)
            position %= clip.Frames;
        IsOver = stopping || position >= clip.Frames;
    }

    void AddSamples(Span<float> stereo, Vector2 ramp)
    {
        var samples = clip.Samples;
        bool wraps = loops;
        float step = pitch;
        for (int i = 0; i < stereo.Length; i += 2)
        {
            if (position >= samples.Length)
            {
                if (!wraps)
                    return;
                position %= samples.Length;
            }
            int index = (int)position;
            float here = (float)samples[index];
            // Position 10.25 mixes three quarters of sample 10 with a quarter of sample 11. After
            // the last sample comes the first if looping, else silence.
            float next = (float)(
                index + 1 < samples.Length ? samples[index + 1] : (wraps ? samples[0] : Half.Zero)
            );
            float value = here + (next - here) * (float)(position - index);
            gain += ramp;
            stereo[i] += value * gain.X;
            stereo[i + 1] += value * gain.Y;
            position += step;
        }
    }

    void AddStream(Span<float> stereo, Span<float> scratch, Vector2 ramp)
    {
        int frames = stereo.Length / 2;
        // With 100 frames left of a block of 256, only 100 are read, because the stream would go
        // on from its start.
        if (!loops)
            frames = Math.Clamp(clip.Frames - (int)position, 0, frames);
        stream ??= clip.OpenAt((int)position);
        stream.Read(scratch[..(frames * 2)]);
        for (int i = 0; i < frames * 2; i += 2)
        {
            gain += ramp;
            stereo[i] += scratch[i] * gain.X;
            stereo[i + 1] += scratch[i + 1] * gain.Y;
        }
        position += frames;
    }
}
