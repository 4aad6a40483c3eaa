namespace Darodo.Career;

/// <summary>Where reports of what the player does are sent. Each is handed over at once and forgotten.</summary>
public interface IAnalyticsService
{
    void OpenSession();

    void LogScreen(string name);

    void LogEvent(string category, string action, string label, long value);

    void LogTiming(string category, long milliseconds, string name);
}
