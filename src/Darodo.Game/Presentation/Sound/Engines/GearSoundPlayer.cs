namespace Darodo.Game;

/// <summary>
/// Makes one gear's sound from a recorded sweep, without shifting its pitch: the play head is kept in a short window
/// whose place follows the car's speed.
/// </summary>
/// <typeparam name="TSelf">The kind of player; each kind is paused apart from the other.</typeparam>
public abstract class GearSoundPlayer<TSelf> : Component
    where TSelf : GearSoundPlayer<TSelf>
{
    static readonly List<GearSoundPlayer<TSelf>> instances = [];

    // The gear's stretch of the recording, as shares of the clip.
    protected float trackStartPoint;
    protected float trackEndPoint;

    /// <summary>The share of the window's place that comes from the ramp rather than the speed.</summary>
    protected float fakeFraction;

    /// <summary>A ramp, 0..1, that lets the sound climb ahead of the speed while the car accelerates.</summary>
    protected float fakeBar;

    float fakeFractionSpeed;
    float previousSpeedFraction;
    float gearMinSpeed;
    float gearMaxSpeed;
    float trackMinPitch;
    float trackFadingSpeed;
    float relativeVolume;
    bool resume;

    public float trackMaxPitch { get; private set; }

    protected SoundSource Source => field ??= Node.Require<SoundSource>();

    public static void Pause(bool pause)
    {
        foreach (var player in instances)
        {
            if (player.Node.Get<SoundSource>() is not { } source)
                continue;
            if (pause)
            {
                player.resume = source.IsPlaying;
                source.Pause();
            }
            else if (player.resume && SoundPreference.IsOn)
                source.Play();
        }
    }

    /// <summary>Starts the recording, silent. The points are shares of the clip; the marker is in samples.</summary>
    public void Initialize(
        float minSpeed,
        float maxSpeed,
        float startPoint,
        float endPoint,
        float minPitch,
        float maxPitch,
        float fadingSpeed,
        float fraction,
        float fractionSpeed,
        int marker
    )
    {
        (gearMinSpeed, gearMaxSpeed) = (minSpeed, maxSpeed);
        (trackStartPoint, trackEndPoint) = (startPoint, endPoint);
        (trackMinPitch, trackMaxPitch) = (minPitch, maxPitch);
        (fakeFraction, fakeFractionSpeed) = (fraction, fractionSpeed);
        trackFadingSpeed = fadingSpeed;
        fakeBar = previousSpeedFraction = 0;
        if (SoundPreference.IsOn)
            Source.Play();
        SetRelativeVolume(0);
        Source.Loops = true;
        MeasureStretch(Source.Clip?.Frames ?? 0, marker);
    }

    public void UpdateSound(float speed)
    {
        SetRelativeVolume(relativeVolume);
        float speedFraction = Maths.Unlerp(gearMinSpeed, gearMaxSpeed, speed);
        fakeBar =
            speedFraction >= previousSpeedFraction
                ? Maths.Saturate(fakeBar + fakeFractionSpeed * Clock.Delta)
                : 0;
        KeepInWindow(speedFraction);
        UpdatePitch(speed);
        previousSpeedFraction = speedFraction;
    }

    public void UpdatePitch(float speed) => Source.Pitch = trackMinPitch;

    public virtual IEnumerable<Wait> FadeIn() => Fade(0, 1);

    public virtual IEnumerable<Wait> FadeOut() => Fade(1, 0);

    protected abstract void MeasureStretch(int audioLength, int marker);

    protected abstract void KeepInWindow(float speedFraction);

    protected void KeepPlayHeadWithin(float start, int length)
    {
        if (Source.Frame < start || Source.Frame > start + length)
            Source.Frame = (int)start;
    }

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);

    IEnumerable<Wait> Fade(float from, float to)
    {
        float direction = to - from;
        for (float volume = from; (to - volume) * direction > 0; )
        {
            volume += direction * trackFadingSpeed * Clock.Delta;
            SetRelativeVolume(volume);
            yield return Wait.Seconds(0.01f);
        }
        SetRelativeVolume(to);
    }

    void SetRelativeVolume(float volume)
    {
        relativeVolume = volume;
        Source.Volume = volume * UserSettings.Instance.SoundVolume;
    }
}
