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
        Assets.Missed += NoteMissing;
    }

    public int Count { get; private set; }

    /// <summary>The beginnings of the errors that a journey provokes on purpose.</summary>
    public List<string> Provoked { get; } = [];

    public void Dispose()
    {
        Log.Written -= Note;
        Assets.Missed -= NoteMissing;
    }

    // The game skips a sound that is not there, so a misspelt name would otherwise go unnoticed.
    static void NoteMissing(string path)
    {
        if (path.StartsWith(AudioFactory.Folder) || path.StartsWith(UiSounds.Folder))
            Log.Error($"There is no sound \"{path}\".");
    }

    void Note(LogLevel level, string message)
    {
        bool isFault = level == LogLevel.Error && !Provoked.Exists(message.StartsWith);
        if (isFault)
            Count++;
        if (verbose || (isFault && printed.Count < MostPrinted && printed.Add(message)))
            Console.Error.WriteLine($"{level}: {message}");
    }
}
