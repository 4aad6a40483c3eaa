namespace Darodo.Racing;

// The lap counter. Each crossing of the line counts once, and crossing back undoes it.
public sealed partial class CarInfo
{
    public int lapNumber; // 0 on the grid, before the line

    WaypointClass? firstWaypoint;

    /// <summary>The next crossing to count is a forward one; otherwise it is a backward one.</summary>
    bool checkLapForward = true;

    /// <summary>The car's index and its new lap number.</summary>
    public static event Action<int, int>? lapCountChanged;
    public static event Action<Node, int>? FinishedLap;

    public int LapNumber
    {
        get => lapNumber;
        set
        {
            lapNumber = value;
            lapCountChanged?.Invoke(carInfoIndex, value);
        }
    }

    /// <summary>
    /// The lap that the driver's distance is measured in. At the line its waypoint and the counter do not move on
    /// together, so for a moment one of them is a lap behind the other.
    /// </summary>
    public int MeasuredLap
    {
        get
        {
            if (aiDriverControllerScript is not { } driver || firstWaypoint is not { } line)
                return lapNumber;
            return checkLapForward
                ? lapNumber + (driver.CompareWPTo(line + 1) ? 1 : 0)
                : lapNumber - (driver.CompareWPTo(line) ? 1 : 0);
        }
    }

    /// <summary>Whether the car has just crossed the line, in either direction.</summary>
    public bool CheckLapCounting()
    {
        if (aiDriverControllerScript is not { } driver || firstWaypoint is not { } line)
            return false;
        if (driver.CompareWPTo(line - 1))
            checkLapForward = true;
        if (driver.CompareWPTo(line + 2))
            checkLapForward = false;
        if (!driver.CompareWPTo(line) && !driver.CompareWPTo(line + 1))
            return false;

        bool isBeforeLine = line.IsInFirstWPBorder(Node.Position);
        if (isBeforeLine == checkLapForward)
            return false;
        checkLapForward = isBeforeLine;
        LapNumber += isBeforeLine ? -1 : 1;
        if (lapNumber < 0)
            LapNumber = 0;
        return true;
    }

    protected override void OnPhysicsStep() => CountLaps();

    void CountLaps()
    {
        if (CheckLapCounting())
            FinishedLap?.Invoke(Node, lapNumber);
    }
}
