namespace Darodo.Engine;

/// <summary>Time in seconds. Game time follows <see cref="Scale"/>; real time does not.</summary>
public static class Clock
{
    static FrameClock Time => World.Current.Time;

    /// <summary>Game time since the last frame; inside a physics step, the length of the step.</summary>
    public static float Delta => Time.inStep ? Time.stepLength : Time.delta;

    public static float RealDelta => Time.realDelta;

    /// <summary>Game time since the start; inside a physics step, the time of that step.</summary>
    public static float Now => (float)(Time.inStep ? Time.stepNow : Time.now);

    public static float RealNow => (float)Time.realNow;

    public static int Frame => Time.frame;

    public static bool InStep => Time.inStep;

    /// <summary>How far this frame lies between the latest physics step and the next, 0..1.</summary>
    public static float StepFraction => Maths.Saturate((float)(Time.now - Time.stepNow) / Time.stepLength);

    public static float StepLength
    {
        get => Time.stepLength;
        set => Time.stepLength = MathF.Max(value, 1e-4f);
    }

    /// <summary>At 0 frames go on and physics steps stop.</summary>
    public static float Scale
    {
        get => Time.scale;
        set => Time.scale = MathF.Max(value, 0);
    }
}
