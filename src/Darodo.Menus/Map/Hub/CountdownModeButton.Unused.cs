/*
 * Passes on the countdown's own flag and keeps no copy.
 */
namespace Darodo.Menus;

public abstract partial class CountdownModeButton
{
    public bool TimerRunning() => countdown.timer_running;
}
