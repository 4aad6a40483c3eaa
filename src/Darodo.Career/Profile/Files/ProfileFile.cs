using System.Text.Json;

namespace Darodo.Career;

/// <summary>The player's profile on disk. Each save keeps the last good one as a backup, and a damaged file is never overwritten.</summary>
public static class ProfileFile
{
    public const string BackupName = MainName + ".bak";

    const string MainName = UserSettings.playerSettingsFile;

    static string MainPath => DataFolder.File(MainName);
    static string BackupPath => DataFolder.File(BackupName);

    /// <summary>The profile, or else its backup, which then takes its place. Null when neither can be read.</summary>
    public static Json? Recover()
    {
        bool wasThere = File.Exists(MainPath) || File.Exists(BackupPath);
        if (ReadSound(MainName) is { } profile)
            return profile;
        if (ReadSound(BackupName) is not { } backup)
        {
            if (wasThere)
                SaveNews.Add(SaveNews.StartedOver);
            return null;
        }
        Replace(backup);
        TqDebug.LogWarning("The profile was restored from its backup");
        SaveNews.Add(SaveNews.FromBackup);
        return backup;
    }

    /// <summary>The profile or its backup, from a folder in which nothing can be moved.</summary>
    public static Json? ReadInPlace() => TryRead(MainPath) ?? TryRead(BackupPath);

    /// <summary>Has another profile take the place of the player's when this frame ends.</summary>
    public static void Replace(Json profile) => SaveQueue.Put(MainName, EncryptedTextOf(profile));

    public static string EncryptedTextOf(Json profile) => ShippedToPersistentCopy.Encrypt(TextOf(profile));

    /// <summary>What to keep the file on disk as when it is replaced. A damaged one is set aside, as the backup has to be good.</summary>
    /// <exception cref="IOException">The file cannot be opened.</exception>
    public static string? BackupForMain()
    {
        if (!File.Exists(MainPath))
            return null;
        // Read without HeldFiles, which guards a file that it could never read from being replaced.
        string text = File.ReadAllText(MainPath);
        var old = ParseOrSetAside(text, MainPath, profile => ProfileCheck.Repair(profile));
        return old != null ? BackupName : null;
    }

    /// <summary>Keeps a profile that is about to be replaced, where later saves do not reach it.</summary>
    /// <exception cref="IOException">The write failed.</exception>
    public static void Keep(Json profile) =>
        ShippedToPersistentCopy.WriteAllText(AtomicFile.FreeName(MainPath + ".replaced"), TextOf(profile));

    /// <summary>A profile's text, spaced as the server spaces it.</summary>
    public static string TextOf(Json node) =>
        node.IsObject
            ? $"{{{string.Join(", ", node.Members.Select(member => $"{(Json)member.Key}:{TextOf(member.Value)}"))}}}"
        : node.IsArray ? $"[ {string.Join(", ", node.Select(TextOf))} ]"
        : node.ToString();

    /// <summary>The JSON object in an enciphered file; null when the file is missing, or was damaged and has been set aside.</summary>
    /// <exception cref="IOException">The file cannot be opened, so it may well be sound; or it cannot be set aside.</exception>
    internal static Json? ReadOrSetAside(string path) =>
        File.Exists(path) ? ParseOrSetAside(HeldFiles.ReadText(path), path) : null;

    static Json? ParseOrSetAside(string text, string path, Action<Json>? judge = null)
    {
        try
        {
            var content = Parse(text);
            judge?.Invoke(content);
            return content;
        }
        catch (Exception error) when (error is InvalidDataException or JsonException)
        {
            TqDebug.LogError(
                $"Couldn't read player settings file, now kept as {AtomicFile.SetAside(path)}: {error.Message}"
            );
            return null;
        }
    }

    // Whatever a repair changes is first kept as it was.
    static Json? ReadSound(string name)
    {
        if (SaveQueue.Read(name) is not { } text)
            return null;
        string path = DataFolder.File(name);
        bool repaired = false;
        var profile = ParseOrSetAside(text, path, content => repaired = ProfileCheck.Repair(content));
        if (repaired)
        {
            string aside = AtomicFile.FreeName(path + ".bad");
            AtomicFile.Write(aside, text);
            SaveQueue.Put(name, EncryptedTextOf(profile!));
            TqDebug.LogWarning($"The profile was repaired, and is kept as it was as {aside}");
        }
        return profile;
    }

    static Json Parse(string text) =>
        Json.Parse(ShippedToPersistentCopy.Decrypt(text)) is { IsObject: true } content
            ? content
            : throw new InvalidDataException("It is not a JSON object.");

    static Json? TryRead(string path)
    {
        try
        {
            var profile = Parse(HeldFiles.ReadText(path));
            ProfileCheck.Repair(profile);
            return profile;
        }
        catch (Exception error) when (ShippedToPersistentCopy.IsFileError(error))
        {
            TqDebug.LogWarning($"Passing over {path}: {error.Message}");
            return null;
        }
    }
}
