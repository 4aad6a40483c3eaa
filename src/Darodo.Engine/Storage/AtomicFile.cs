using System.Text;

namespace Darodo.Engine;

/// <summary>Writes files so that a crash or a full disk leaves the old content or the new, never a mixture.</summary>
public static class AtomicFile
{
    public const string TemporarySuffix = ".tmp";

    /// <summary>Writes UTF-8 without a byte order mark, making the folder if need be. The old file becomes the backup, if one is named.</summary>
    /// <exception cref="IOException">The write failed; the old file is untouched.</exception>
    public static void Write(string path, string text, string? backupPath = null) =>
        Write(path, Encoding.UTF8.GetBytes(text), backupPath);

    public static void Write(string path, ReadOnlySpan<byte> bytes, string? backupPath = null)
    {
        var temporary = path + TemporarySuffix;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            using (var stream = new FileStream(temporary, FileMode.Create, FileAccess.Write))
            {
                stream.Write(bytes);
                stream.Flush(flushToDisk: true);
            }
            if (backupPath != null && File.Exists(path))
                File.Replace(temporary, path, backupPath);
            else
                File.Move(temporary, path, overwrite: true);
        }
        catch (UnauthorizedAccessException error)
        {
            throw new IOException(error.Message, error);
        }
    }

    /// <summary>Renames a damaged file out of the way, to a name not yet taken, and returns that path.</summary>
    public static string SetAside(string path)
    {
        var aside = FreeName(path + ".bad");
        File.Move(path, aside);
        return aside;
    }

    /// <summary>The path, or the first of path2, path3 and so on that is not taken.</summary>
    public static string FreeName(string path)
    {
        var free = path;
        for (var n = 2; Path.Exists(free); n++)
            free = $"{path}{n}";
        return free;
    }
}
