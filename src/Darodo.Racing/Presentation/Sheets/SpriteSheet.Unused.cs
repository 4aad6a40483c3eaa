namespace Darodo.Racing;

public sealed partial class SpriteSheet
{
    public void animateSegment(int firstFrame, int lastFrame) =>
        (limitFirstFrame, limitLastFrame) = (firstFrame, lastFrame);

    /// <summary>False stops it; true starts it from the beginning of its timing.</summary>
    public void StopAnimation(bool b)
    {
        isAnimate = b;
        if (b)
            secondsPlayed = 0;
    }

    public void setOffset(int id)
    {
        isAnimate = false;
        Show(id);
    }
}
