namespace Darodo.Offline;

/// <summary>Stands in for an analytics service: each hit is a line of the local log.</summary>
public sealed class LoggedAnalytics : IAnalyticsService
{
    public const string Prefix = "Analytics: ";

    public void OpenSession() => Log.Info($"{Prefix}session");

    public void LogScreen(string name) => Log.Info($"{Prefix}screen {name}");

    public void LogEvent(string category, string action, string label, long value) =>
        Log.Info($"{Prefix}event {category}/{action}/{label} {value}");

    public void LogTiming(string category, long milliseconds, string name) =>
        Log.Info($"{Prefix}timing {category}/{name} {milliseconds}");
}
