using System.Text.Json;

namespace Darodo.Game;

/// <summary>The player's profile on disk. Each save keeps the last good one as a backup, and a damaged file is never overwritten.</summary>
public static class ProfileFile
{
    public const string BackupName = UserSettings.playerSettingsFile + ".bak";

    static string MainPath => DataFolder.File(UserSettings.playerSettingsFile);
    static string BackupPath => DataFolder.File(BackupName);

    /// <summary>The profile, or else its backup, which then takes its place. Null when neither can be read.</summary>
    public static Json? Recover()
    {
        bool wasThere = File.Exists(MainPath) || File.Exists(BackupPath);
        if (ReadSound(MainPath) is { } profile)
            return profile;
        if (ReadSound(BackupPath) is not { } backup)
        {
            if (wasThere)
                SaveNews.Add(SaveNews.StartedOver);
            return null;
        }
        File.Move(BackupPath, MainPath); // a rename works even on a full disk
        TqDebug.LogWarning("The profile was restored from its backup");
        SaveNews.Add(SaveNews.FromBackup);
        return backup;
    }

    /// <summary>The profile or its backup, from a folder in which nothing can be moved.</summary>
    public static Json? ReadInPlace() => TryRead(MainPath) ?? TryRead(BackupPath);

    /// <exception cref="IOException">The write failed; the profile on disk is as it was.</exception>
    public static void Write(Json profile) => AtomicFile.Write(MainPath, Replacement(profile), BackupPath);

    /// <summary>What to write over the file on disk, which then becomes the backup and so has to be good.</summary>
    public static string Replacement(Json profile)
    {
        ReadSound(MainPath);
        return ShippedToPersistentCopy.Encrypt(TextOf(profile));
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
    internal static Json? ReadOrSetAside(string path, Action<Json>? judge = null)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            var content = Read(path);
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
    static Json? ReadSound(string path)
    {
        bool repaired = false;
        var profile = ReadOrSetAside(path, content => repaired = ProfileCheck.Repair(content));
        if (repaired)
        {
            string aside = AtomicFile.FreeName(path + ".bad");
            AtomicFile.Write(path, ShippedToPersistentCopy.Encrypt(TextOf(profile!)), aside);
            TqDebug.LogWarning($"The profile was repaired, and is kept as it was as {aside}");
        }
        return profile;
    }

    static Json Read(string path) =>
        Json.Parse(ShippedToPersistentCopy.ReadAllText(path)) is { IsObject: true } content
            ? content
            : throw new InvalidDataException("It is not a JSON object.");

    static Json? TryRead(string path)
    {
        try
        {
            var profile = Read(path);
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
