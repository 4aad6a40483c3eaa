namespace Darodo.Engine;

/// <summary>A world's time, behind <see cref="Clock"/>. Sums are doubles, so that long runs do not drift.</summary>
sealed class FrameClock
{
    const float LongestFrame = 0.1f;

    public float scale = 1;
    public float stepLength = 0.02f;
    public int frame;
    public bool inStep;
    public float delta;
    public float realDelta;
    public double now;
    public double realNow;
    public double stepNow;

    public void BeginFrame(float elapsed)
    {
        frame++;
        realNow += elapsed;
        realDelta = MathF.Min(elapsed, LongestFrame);
        delta = realDelta * scale;
        now += delta;
    }

    /// <summary>A click or a step may have stopped the time in this very frame. The steps that it still had then wait.</summary>
    public bool TryBeginStep()
    {
        inStep = scale > 0 && stepNow + stepLength <= now;
        if (inStep)
            stepNow += stepLength;
        return inStep;
    }

    public void EndStep() => inStep = false;
}
