/*
 * Sets up and drives a gear's sound. Initialize must come first, since UpdateSound works from the
 * ranges it stores; UpdateSound is then called with the current speed, and moves the window and
 * the ramp by one frame.
 */
namespace Darodo.Racing;

public abstract partial class GearSoundPlayer<TSelf>
{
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
        fakeFraction = fraction;
        fakeFractionSpeed = fractionSpeed;
        trackFadingSpeed = fadingSpeed;
        fakeBar = previousSpeedFraction = 0;
        if (SoundPreference.IsOn)
            Source.Play();
        SetRelativeVolume(0);
        Source.Loops = true;
        // Comes after the points are stored, because the measuring reads them. A missing clip
        // counts as 0 frames.
        MeasureStretch(Source.Clip?.Frames ?? 0, marker);
    }

    public void UpdateSound(float speed)
    {
        // Applied again so that a change of the player's sound volume is heard.
        SetRelativeVolume(relativeVolume);
        float speedFraction = Maths.Unlerp(gearMinSpeed, gearMaxSpeed, speed);
        // The ramp climbs while the speed holds or rises, and any drop resets it. At a ramp speed
        // of 0.5 it is full after 2 seconds.
        fakeBar =
            speedFraction >= previousSpeedFraction
                ? Maths.Saturate(fakeBar + fakeFractionSpeed * Clock.Delta)
                : 0;
        KeepInWindow(speedFraction);
        UpdatePitch(speed);
        previousSpeedFraction = speedFraction;
    }

    public virtual IEnumerable<Wait> FadeIn() => Fade(0, 1);

    public virtual IEnumerable<Wait> FadeOut() => Fade(1, 0);
}
