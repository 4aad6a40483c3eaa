/*
 * Reset clears the time counted so far, without starting or stopping the timer.
 */
namespace Darodo.Racing;

public sealed partial class Timer
{
    public void Reset() => timePassed = 0;

    public bool IsRunning() => isRunning;
}
