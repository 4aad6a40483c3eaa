/*
 * Passes on the countdown's own flag, which changes as Init and TimePassed start and stop it.
 */
namespace Darodo.Menus;

public sealed partial class ShippingsButton
{
    public bool TimerRunning() => countdown.timer_running;
}
