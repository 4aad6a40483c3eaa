namespace Darodo.Career;

/// <summary>Says when something that recurs is due. It comes equally often at any frame rate.</summary>
public struct Interval
{
    double next; // as a float, the sum would drift

    public void Restart(float seconds) => next = (double)Clock.Now + seconds;

    /// <summary>
    /// To be asked in each frame. Counts on from when it was due, not from the frame that noticed it. What was missed
    /// during a rest is not made up for.
    /// </summary>
    public bool HasPassed(float seconds)
    {
        double late = Clock.Now - next;
        if (late < 0)
            return false;
        next = (late < seconds ? next : Clock.Now) + seconds;
        return true;
    }
}
