/*
 * Plays a gear from one segment of markerLength samples at a time. MeasureStretch turns the gear's
 * start and end points into segment indices, and KeepInWindow picks a segment between them by
 * speed.
 */
namespace Darodo.Spare;

/// <summary>A gear's sound whose window is one of the recording's whole seconds.</summary>
public sealed class GearSoundParametersDescreteStep : GearSoundPlayer<GearSoundParametersDescreteStep>
{
    const int markerLength = 44100;

    int indexOfFirstSegment;
    int indexOfLastSegment;

    public override IEnumerable<Wait> FadeIn() => Source.Volume > 0 ? [] : base.FadeIn();

    public override IEnumerable<Wait> FadeOut() => Source.Volume < 1 ? [] : base.FadeOut();

    protected override void MeasureStretch(int audioLength, int marker)
    {
        int numberOfSegments = Math.Max(1, audioLength / markerLength);
        indexOfFirstSegment = NearestSegment(trackStartPoint) ?? 0;
        indexOfLastSegment = NearestSegment(trackEndPoint) ?? numberOfSegments - 1;

        int? NearestSegment(float point)
        {
            // Rounds to the nearest segment. With 10 segments, 0.26 gives 3, while 1 gives 10,
            // which is out of range, so the end falls back to 9.
            int index = Maths.Floor(point * numberOfSegments + 0.5f);
            return index >= 0 && index < numberOfSegments ? index : null;
        }
    }

    protected override void KeepInWindow(float speedFraction)
    {
        // The cast drops the fraction, so the window moves in whole segments.
        int offset = (int)(
            fakeFraction * fakeBar
            + speedFraction * (1 - fakeFraction) * (indexOfLastSegment - indexOfFirstSegment)
        );
        KeepPlayHeadWithin((indexOfFirstSegment + offset) * markerLength, markerLength);
    }
}
