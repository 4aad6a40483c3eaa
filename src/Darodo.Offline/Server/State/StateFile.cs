using System.Collections;
using System.Net;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Darodo.Offline;

/// <summary>The server's state in the data folder. Losing it costs the player their online events, never their profile.</summary>
sealed class StateFile(string name) : ISavedFile
{
    static readonly JsonSerializerOptions Format = new()
    {
        RespectNullableAnnotations = true,
        IgnoreReadOnlyProperties = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RefuseGaps } },
    };

    string latest = "";

    public ServerState State => field ??= Load();

    public string Name => name;

    string Path => DataFolder.File(name);

    public string Content() => ShippedToPersistentCopy.Encrypt(latest);

    /// <summary>When the write fails the server goes on from memory.</summary>
    public void Save()
    {
        string text = JsonSerializer.Serialize(State, Format);
        if (text == latest)
            return;
        latest = text;
        SaveQueue.Add(this);
    }

    // The annotations say nothing of the entries of lists.
    static void RefuseGaps(JsonTypeInfo type)
    {
        if (type.Kind is JsonTypeInfoKind.Enumerable or JsonTypeInfoKind.Dictionary)
            type.OnDeserialized = list =>
            {
                foreach (object? entry in (list as IDictionary)?.Values ?? (IEnumerable)list)
                    if (entry is null)
                        throw new JsonException("A list has an empty entry.");
            };
    }

    ServerState Load()
    {
        try
        {
            if (SaveQueue.Read(name) is { } stored)
                return ReadOrSetAside(stored);
            Log.Info("The built-in server starts without players.");
        }
        catch (Exception error) when (HeldFiles.IsHeld(error))
        {
            // It will soon be free, and a server that starts afresh knows nothing of the online events that are under way.
            throw new Refusal(error.Message, HttpStatusCode.ServiceUnavailable);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The built-in server starts afresh, as its state is out of reach: {error.Message}");
        }
        return new();
    }

    ServerState ReadOrSetAside(string stored)
    {
        try
        {
            latest = ShippedToPersistentCopy.Decrypt(stored);
            return JsonSerializer.Deserialize<ServerState>(latest, Format) ?? new();
        }
        catch (Exception error) when (error is InvalidDataException or JsonException)
        {
            Log.Warning($"The built-in server's damaged state is kept as {AtomicFile.SetAside(Path)}");
            latest = "";
            return new();
        }
    }
}
