namespace Darodo.Engine;

/// <summary>
/// Drives a factor from 0 to 1 while it is enabled, and disables itself when done. A new tween is enabled, and so plays as
/// soon as its node is active; give it <c>Enabled = false</c> to make it wait.
/// </summary>
public abstract class Tween : Component
{
    float waited;

    public float Duration { get; set; } = 1;

    /// <summary>Seconds before each play begins to move.</summary>
    public float Delay { get; set; }
    public Curve Curve { get; set; } = Curve.Linear;
    public TweenStyle Style { get; set; }

    /// <summary>Follows the time scale instead of real time.</summary>
    public bool UsesGameTime { get; set; }

    /// <summary>How far along it is, before the curve.</summary>
    public float Factor
    {
        get;
        set => field = Maths.Saturate(value);
    }
    public bool IsForward { get; private set; } = true;

    /// <summary>Run when a play ends, in either direction. They may start the tween again.</summary>
    public Callbacks Finished { get; } = [];

    /// <summary>Plays every tween on a node from its start.</summary>
    public static void RestartAll(Node node, TweenStyle style = TweenStyle.Once)
    {
        var components = node.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is Tween tween)
            {
                tween.Style = style;
                tween.Restart();
            }
    }

    /// <summary>Goes on from the current factor.</summary>
    public void Play(bool forward)
    {
        IsForward = forward;
        Enabled = true;
    }

    public void PlayForward() => Play(true);

    public void PlayBack() => Play(false);

    /// <summary>Shows the start at once, without starting or stopping the tween.</summary>
    public void ResetToStart() => JumpTo(0);

    public void ResetToEnd() => JumpTo(1);

    /// <summary>Resets to the start and plays forward.</summary>
    public void Restart()
    {
        ResetToStart();
        PlayForward();
    }

    /// <summary>Resets to the end and plays back.</summary>
    public void Rewind()
    {
        ResetToEnd();
        PlayBack();
    }

    /// <summary>Shows the state at a factor, without moving the tween there.</summary>
    public void Sample(float factor, bool isFinished = false) =>
        Apply(Curve.At(Maths.Saturate(factor)), isFinished);

    /// <summary>Shows the state at a factor that has been through the curve, and so may overshoot.</summary>
    protected abstract void Apply(float factor, bool isFinished);

    /// <summary>After the finish callbacks, unless one of them started the tween again.</summary>
    protected virtual void OnRest() { }

    protected override void OnDisabled() => waited = 0;

    // Late, so that a tween started during the frame is applied before that frame is drawn.
    protected override void OnLateFrame()
    {
        float elapsed = UsesGameTime ? Clock.Delta : Clock.RealDelta;
        waited += elapsed;
        if (waited < Delay)
            return;
        float step = Duration > 0 ? MathF.Min(elapsed, waited - Delay) / Duration : 1;
        Advance(Factor + (IsForward ? step : -step));
    }

    void Advance(float next)
    {
        bool atEnd = IsForward ? next >= 1 : next <= 0;
        if (atEnd && Style == TweenStyle.Once)
        {
            Finish();
            return;
        }
        if (atEnd && Style == TweenStyle.PingPong)
            IsForward = !IsForward;
        Factor =
            !atEnd ? next
            : Style == TweenStyle.Loop ? Maths.Wrap(next, 1)
            : Maths.Bounce(next, 1);
        Sample(Factor);
    }

    void Finish()
    {
        Factor = IsForward ? 1 : 0;
        Sample(Factor, isFinished: true);
        Enabled = false;
        Finished.Run();
        if (!Enabled)
            OnRest();
    }

    void JumpTo(float factor)
    {
        Factor = factor;
        waited = 0;
        Sample(factor);
    }
}
