namespace Darodo.Developer;

/// <summary>Makes a clip that turns a node to and fro.</summary>
static class Wobble
{
    /// <param name="times">Of the start, the far end and the return.</param>
    public static MotionClip Between(Vector3 startEuler, Vector3 endEuler, float[] times) =>
        new MotionClip("", ClipWrap.Loop).Turn(
            "",
            (times[0], startEuler),
            (times[1], endEuler),
            (times[2], startEuler)
        );
}
