namespace Darodo.Career;

/// <summary>How the cars leave the grid.</summary>
public enum StartType
{
    Delayed,
    Standing,
    Rolling,
}
