namespace Darodo.Engine;

/// <summary>What a world is started with.</summary>
public sealed record WorldOptions
{
    /// <summary>The per-user data folder.</summary>
    public string Home { get; init; } = "";

    /// <summary>Whether two texts can be versions of one saved file. If not, the one that lies there has come to harm.</summary>
    public Func<string, string, bool> AreAlike { get; init; } = (_, _) => true;

    public int Seed { get; init; }

    /// <summary>Time passes only as frames are run, so that the same seed gives the same game.</summary>
    public bool Stepped { get; init; } = true;

    /// <summary>The system's date at the start. Given none, a stepped world knows only its own, and any other asks the system.</summary>
    public DateTime? SystemTime { get; init; }

    /// <summary>Opens the developer tools.</summary>
    public bool Developer { get; init; }
}
