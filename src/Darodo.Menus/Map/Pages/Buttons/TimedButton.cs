/*
 * Runs a countdown to a given tick, refreshed each frame, and calls TimePassed once that tick is
 * behind.
 */
namespace Darodo.Menus;

/// <summary>A button with a countdown, which shows 0 during its last second.</summary>
public abstract class TimedButton : MapButton
{
    public Label l_time = null!;

    readonly Countdown countdown = new();
    long exp_time;

    public void Init(long expTime)
    {
        countdown.RunUntil(exp_time = expTime);
        // Fills the label without waiting for a frame. If the end has already passed, TimePassed
        // can run before Init returns.
        UpdateTime();
    }

    public void UpdateTime()
    {
        if (countdown.timer_running && TickClock.Ticks > exp_time)
        {
            // Stopped first, so that TimePassed may start a new countdown.
            StopTimer();
            TimePassed();
        }
        else if (countdown.NewSecond() is { } seconds)
            l_time.Text = Strings.SecondsToDHMS(seconds);
    }

    public void StopTimer() => countdown.Stop();

    public abstract void TimePassed();

    protected override void OnFrame() => UpdateTime();
}
