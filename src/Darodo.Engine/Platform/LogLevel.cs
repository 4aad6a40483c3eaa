namespace Darodo.Engine;

/// <summary>How grave a log line is. Any error fails a test or a playtest.</summary>
public enum LogLevel
{
    Info,
    Warning,
    Error,
}
