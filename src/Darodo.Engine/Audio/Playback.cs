namespace Darodo.Engine;

/// <summary>
/// Where one playing of a clip stands by the world's clock. Game logic sees only this, so it runs the same
/// with or without a device; a voice is attached only while something mixes.
/// </summary>
sealed class Playback(SoundClip clip)
{
    Voice? voice;
    SoundMixer? soundsIn;

    public double Frame { get; private set; }

    public void Seek(double frame)
    {
        Silence();
        Frame = Math.Clamp(frame, 0, clip.Frames);
    }

    public void Silence()
    {
        voice?.stopped = true;
        voice = null;
    }

    public void Hold() => voice?.held = true;

    public void Sound(SoundMixer mixer, Vector2 gain, float pitch, bool loops)
    {
        if (soundsIn != mixer)
            Silence();
        soundsIn = mixer;
        bool isNew = voice is null;
        voice ??= new(clip, Frame);
        voice.left = gain.X;
        voice.right = gain.Y;
        voice.pitch = pitch;
        voice.loops = loops;
        voice.held = false;
        if (isNew)
            mixer.Add(voice);
    }

    /// <summary>False once the clip has run out. The voice lags by the device's latency, and ends by itself.</summary>
    public bool Advance(float seconds, float pitch, bool loops)
    {
        Frame += (double)seconds * SoundClip.SampleRate * (clip.IsStreamed ? 1 : pitch);
        if (loops)
            Frame %= clip.Frames;
        return Frame < clip.Frames;
    }
}
