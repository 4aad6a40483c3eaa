/*
 * Answers whether the countdown is running by reading its timer_running flag.
 */
namespace Darodo.Game;

public sealed partial class ShippingsButton
{
    public bool TimerRunning() => countdown.timer_running;
}
