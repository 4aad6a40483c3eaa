/*
 * Places the sound's window by blending the speed fraction with the ramp, and has the base class
 * pull the play head back into it.
 */
namespace Darodo.Racing;

/// <summary>A gear's sound whose window slides freely along the recording.</summary>
public sealed class GearSoundParameters : GearSoundPlayer<GearSoundParameters>
{
    float firstSample;
    float markerRange;
    int markerLength;

    protected override void MeasureStretch(int audioLength, int marker)
    {
        firstSample = trackStartPoint * audioLength;
        markerLength = marker;
        // The marker is taken off so that the window's end stays inside the stretch: with 100000
        // frames, points 0.2 and 0.6 and a marker of 4000, its start runs from 20000 to 56000.
        markerRange = (trackEndPoint - trackStartPoint) * audioLength - marker;
    }

    protected override void KeepInWindow(float speedFraction)
    {
        KeepPlayHeadWithin(
            firstSample + markerRange * float.Lerp(speedFraction, fakeBar, fakeFraction),
            markerLength
        );
        if (!Source.IsPlaying)
            Log.Error($"Gear sound \"{Node.Name}\" is not playing! This wasn't supposed to happen.");
    }
}
