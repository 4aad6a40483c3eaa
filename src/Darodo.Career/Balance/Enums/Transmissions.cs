namespace Darodo.Career;

/// <summary>Which wheels are driven. XWD drives whichever axles are already marked as powered.</summary>
public enum Transmissions
{
    RWD,
    FWD,
    AWD,
    XWD,
}
