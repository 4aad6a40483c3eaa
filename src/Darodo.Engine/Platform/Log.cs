namespace Darodo.Engine;

/// <summary>Passes messages to whoever listens: the log file, the playtest driver, a test.</summary>
public static class Log
{
    const int LongestMessage = 4000; // it may quote what a server sent

    public static event Action<LogLevel, string>? Written;

    public static void Info(string message) => Write(LogLevel.Info, message);

    public static void Warning(string message) => Write(LogLevel.Warning, message);

    public static void Error(string message) => Write(LogLevel.Error, message);

    public static void Error(Exception exception, object? source = null) =>
        Error(source is null ? exception.ToString() : $"{source}: {exception}");

    static void Write(LogLevel level, string message) =>
        Written?.Invoke(
            level,
            message.Length > LongestMessage ? $"{message.AsSpan(0, LongestMessage)}..." : message
        );
}
