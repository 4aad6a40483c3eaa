namespace Darodo.Engine;

/// <summary>Writes the log, and any crash, to the data folder. The previous run's log is kept beside it.</summary>
public sealed class LogFile : IDisposable
{
    public const string Name = "log.txt";

    const int MostLines = 50_000; // an error in every frame must not fill the disk that holds the saves

    TextWriter writer = Console.Error;
    int lines;

    public LogFile(string folder)
    {
        string path = Path.Combine(folder, Name);
        Attempt(
            () =>
            {
                if (File.Exists(path))
                    File.Move(path, Path.Combine(folder, "log.previous.txt"), overwrite: true);
            },
            "Adding to the previous run's log"
        );
        Attempt(
            () => writer = TextWriter.Synchronized(new StreamWriter(path, append: true) { AutoFlush = true }),
            "Logging to the console"
        );
        Log.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += WriteCrash;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        AppDomain.CurrentDomain.UnhandledException -= WriteCrash;
        if (writer != Console.Error)
            writer.Dispose();
    }

    void Attempt(Action step, string otherwise)
    {
        try
        {
            step();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Write(LogLevel.Warning, $"{otherwise}: {error.Message}");
        }
    }

    void WriteCrash(object sender, UnhandledExceptionEventArgs crash) =>
        Append($"Crash: {crash.ExceptionObject}");

    void Write(LogLevel level, string message)
    {
        if (++lines <= MostLines)
            Append(lines < MostLines ? $"{level}: {message}" : "The log is full.");
    }

    void Append(string line)
    {
        try
        {
            writer.WriteLine($"{DateTime.Now:HH:mm:ss.fff} {line}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (writer == Console.Error)
                return; // what is printed may go to a file on the same full disk
            writer = Console.Error;
            Append($"Logging to the console: {error.Message}{Environment.NewLine}{line}");
        }
    }
}
