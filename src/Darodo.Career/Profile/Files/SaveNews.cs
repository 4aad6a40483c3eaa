namespace Darodo.Career;

/// <summary>What has happened to the player's saves. The menu tells each piece of news once in a run.</summary>
public static class SaveNews
{
    // The keys of the texts, each of which names the data folder.
    public const string NotSaved = "saves_not_written";
    public const string FromBackup = "saves_from_backup";
    public const string StartedOver = "saves_started_over";

    static readonly List<string> all = [];
    static int told;

    public static void Add(string news)
    {
        if (!all.Contains(news))
            all.Add(news);
    }

    /// <summary>The oldest that has not been told; null when there is none.</summary>
    public static string? Next() => told < all.Count ? all[told++] : null;
}
