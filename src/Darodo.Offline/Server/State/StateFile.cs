using System.Text.Json;

namespace Darodo.Offline;

/// <summary>The server's state in the data folder. Losing it costs the player their online events, never their profile.</summary>
sealed class StateFile(string name)
{
    static readonly JsonSerializerOptions Format = new()
    {
        RespectNullableAnnotations = true,
        IgnoreReadOnlyProperties = true,
    };

    string onDisk = "";

    public ServerState State => field ??= Load();

    string Path => DataFolder.File(name);

    /// <summary>When the write fails the server goes on from memory, and tries again after the next request.</summary>
    public void Save()
    {
        var text = JsonSerializer.Serialize(State, Format);
        try
        {
            if (text != onDisk)
                ShippedToPersistentCopy.WriteAllText(Path, text);
            onDisk = text;
        }
        catch (IOException error)
        {
            Log.Warning($"Could not save the built-in server's state: {error.Message}");
        }
    }

    ServerState Load()
    {
        try
        {
            if (File.Exists(Path))
                return ReadOrSetAside();
            Log.Info("The built-in server starts without players.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The built-in server starts afresh, as its state is out of reach: {error.Message}");
        }
        return new();
    }

    ServerState ReadOrSetAside()
    {
        try
        {
            onDisk = ShippedToPersistentCopy.ReadAllText(Path);
            return JsonSerializer.Deserialize<ServerState>(onDisk, Format) ?? new();
        }
        catch (Exception error) when (error is InvalidDataException or JsonException)
        {
            Log.Warning($"The built-in server's damaged state is kept as {AtomicFile.SetAside(Path)}");
            onDisk = "";
            return new();
        }
    }
}
