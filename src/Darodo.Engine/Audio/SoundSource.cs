namespace Darodo.Engine;

/// <summary>Plays clips, flat or from its node's place. It runs on real time, and stops when it is disabled.</summary>
public sealed class SoundSource : Component
{
    const float MaxPitch = 8;
    const float WidestPan = 0.85f; // the far ear always hears a little

    Playback? current;
    bool paused;
    int cueFrame; // where the next Play begins

    /// <summary>Changing it stops the source.</summary>
    public SoundClip? Clip
    {
        get;
        set
        {
            if (field != value)
                Stop();
            field = value;
        }
    }

    public float Volume
    {
        get;
        set => field = Sanitise(value, 1);
    } = 1;
    public float Pitch
    {
        get;
        set => field = Sanitise(value, MaxPitch);
    } = 1;
    public bool Loops { get; set; }
    public bool PlaysWhenEnabled { get; set; }

    /// <summary>Whether distance and direction from the listener count.</summary>
    public bool Positional { get; set; }

    /// <summary>Metres within which a positional source is at full volume.</summary>
    public float NearDistance { get; set; } = 9;

    /// <summary>Metres at which it has faded to nothing.</summary>
    public float FarDistance { get; set; } = 160;

    /// <summary>For the menus: plays on while the listener is paused.</summary>
    public bool IgnoresListenerPause { get; set; }

    /// <summary>False while the source itself is paused, but not while the listener is.</summary>
    public bool IsPlaying => !paused && current is not null;

    /// <summary>The play position in samples.</summary>
    public int Frame
    {
        get => current is null ? cueFrame : (int)current.Frame;
        set
        {
            if (current is null)
                cueFrame = Math.Max(value, 0);
            else
                current.Seek(value);
        }
    }

    /// <summary>The play position in seconds.</summary>
    public float Time
    {
        get => (float)Frame / SoundClip.SampleRate;
        set => Frame = (int)(value * SoundClip.SampleRate);
    }

    /// <summary>Goes on if paused, and otherwise starts the clip afresh.</summary>
    public void Play()
    {
        bool resumes = paused && current is not null;
        paused = false;
        if (resumes || Clip is null || !IsRunning)
            return;
        current ??= new(Clip);
        current.Seek(cueFrame);
        cueFrame = 0;
    }

    public void Pause() => paused = current is not null;

    public void Stop()
    {
        current?.Silence();
        current = null;
        paused = false;
        cueFrame = 0;
    }

    protected override void OnEnabled()
    {
        World.Current.Get<SoundSystem>().Sources.Add(this);
        if (PlaysWhenEnabled)
            Play();
    }

    protected override void OnDisabled()
    {
        World.Current.Get<SoundSystem>().Sources.Remove(this);
        Stop();
    }

    /// <summary>Until the next <see cref="Update"/>.</summary>
    internal void HoldVoice() => current?.Hold();

    internal void Update(SoundSystem system, float seconds)
    {
        if (current is null)
            return;
        if (paused || (system.IsPaused && !IgnoresListenerPause))
        {
            current.Hold();
            return;
        }
        if (system.Mixer is { } mixer)
            current.Sound(mixer, Gain(system.Listener), Pitch, Loops);
        if (!current.Advance(seconds, Pitch, Loops))
            current = null;
    }

    Vector2 Gain(SoundListener? listener)
    {
        if (!Positional || listener is null)
            return new(Volume);
        var offset = listener.Node.DirectionToLocal(Node.Position - listener.Node.Position);
        float distance = offset.Length();
        if (!(distance < FarDistance))
            return Vector2.Zero;
        float falloff =
            NearDistance
            / MathF.Max(distance, NearDistance)
            * (1 - Maths.Unlerp(FarDistance / 2, FarDistance, distance));
        // The extra metre keeps a source that passes through the listener from jumping between the ears.
        float pan = WidestPan * offset.X / (distance + 1);
        return new Vector2(MathF.Sqrt(1 - pan), MathF.Sqrt(1 + pan)) * Volume * falloff;
    }

    // One NaN in the mix would silence everything.
    static float Sanitise(float value, float max) => value > 0 ? MathF.Min(value, max) : 0;
}
