namespace Darodo.Racing;

/// <summary>
/// Makes one gear's sound from a recorded sweep, without shifting its pitch: the play head is kept in a short window
/// whose place follows the car's speed.
/// </summary>
/// <typeparam name="TSelf">The kind of player; each kind is paused apart from the other.</typeparam>
public abstract partial class GearSoundPlayer<TSelf> : Component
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

    public void UpdatePitch(float speed) => Source.Pitch = trackMinPitch;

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
