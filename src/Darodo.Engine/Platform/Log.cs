namespace Darodo.Engine;

/// <summary>Passes messages to whoever listens: the log file, the playtest driver, a test.</summary>
public static class Log
{
    public static event Action<LogLevel, string>? Written;

    public static void Info(string message) => Written?.Invoke(LogLevel.Info, message);

    public static void Warning(string message) => Written?.Invoke(LogLevel.Warning, message);

    public static void Error(string message) => Written?.Invoke(LogLevel.Error, message);

    public static void Error(Exception exception, object? source = null) =>
        Error(source is null ? exception.ToString() : $"{source}: {exception}");
}
