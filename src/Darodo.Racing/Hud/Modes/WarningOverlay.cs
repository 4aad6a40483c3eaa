/*
 * Holds the warning state that subclasses drive by calling ShowTime each frame. ShowTime writes
 * the clock, passes a change of state to SetWarning, and paces the tick by the pulse of the
 * blinking copy.
 */
namespace Darodo.Racing;

/// <summary>An overlay whose clock turns red, blinks and ticks when time is nearly up.</summary>
public abstract class WarningOverlay : UIMode
{
    /// <summary>The clock's blinking copy, with a scale and an alpha tween.</summary>
    public Label l_time_elim_effect = null!;
    public Color normalColor = Color.White;
    public Color warningColor = new(0.92f, 0, 0);

    protected bool warningOn;

    readonly HudSound timerSound = new("TIMER");
    float timer;

    protected abstract Label ClockLabel { get; }

    ScaleTween tweenScaleTime => field ??= l_time_elim_effect.Node.Require<ScaleTween>();

    protected static void Blink(Label effect, bool on)
    {
        effect.Enabled = on;
        Tween.RestartAll(effect.Node, on ? TweenStyle.Loop : TweenStyle.Once);
    }

    protected virtual void SetWarning(bool on)
    {
        warningOn = on;
        ClockLabel.Color = on ? warningColor : normalColor;
        l_time_elim_effect.Color = warningColor;
        Blink(l_time_elim_effect, on);
    }

    protected void ShowTime(float seconds, bool warn)
    {
        // Only a change goes through, since SetWarning restarts the tweens and a call per frame
        // would hold them at their start.
        if (warn != warningOn)
            SetWarning(warn);
        ClockLabel.Text = Strings.fromTime(MathF.Max(seconds, 0));
        if (!warningOn)
            return;
        l_time_elim_effect.Text = ClockLabel.Text;
        // One tick per scale pulse: with a Duration of 0.5, the next sound waits until more than
        // 0.5 has passed.
        if (Clock.Now <= timer + tweenScaleTime.Duration)
            return;
        timer = Clock.Now;
        timerSound.Play();
    }
}
