namespace Darodo.Career;

/// <summary>How a video ended. A service may report other values too.</summary>
public enum AdEnding
{
    Skipped,
    Watched,
}
