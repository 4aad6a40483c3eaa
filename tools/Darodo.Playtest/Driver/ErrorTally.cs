namespace Darodo.Playtest;

/// <summary>Counts the errors that the game logs, and prints each different one once.</summary>
sealed class ErrorTally : IDisposable
{
    const int MostPrinted = 40;

    readonly HashSet<string> printed = [];
    readonly bool verbose;

    public ErrorTally(bool verbose)
    {
        this.verbose = verbose;
        Log.Written += Note;
    }

    public int Count { get; private set; }

    public void Dispose() => Log.Written -= Note;

    void Note(LogLevel level, string message)
    {
        if (level == LogLevel.Error)
            Count++;
        if (verbose || (level == LogLevel.Error && printed.Count < MostPrinted && printed.Add(message)))
            Console.Error.WriteLine($"{level}: {message}");
    }
}
