using System.Text;

namespace Darodo.Engine;

/// <summary>Writes files so that a crash or a full disk leaves the old content or the new, never a mixture.</summary>
public static class AtomicFile
{
    public const string TemporarySuffix = ".tmp";

    const int MostCopies = 10; // of one file, set aside

    /// <summary>Names the file that was just written, replaced or deleted.</summary>
    public static event Action<string>? Changed;

    /// <summary>Writes UTF-8 without a byte order mark, making the folder if need be. The old file becomes the backup, if one is named.</summary>
    /// <exception cref="IOException">The write failed; the old file is untouched.</exception>
    /// <param name="flushes">Makes sure that the new content outlasts a power cut, which can take longer than a frame.</param>
    public static void Write(string path, string text, string? backupPath = null, bool flushes = true) =>
        Write(path, Encoding.UTF8.GetBytes(text), backupPath, flushes);

    public static void Write(
        string path,
        ReadOnlySpan<byte> bytes,
        string? backupPath = null,
        bool flushes = true
    )
    {
        if (HeldFiles.IsOutOfReach(path))
            throw new IOException($"{path} could not be read, and is left as it is.");
        Prepare(path, bytes, flushes);
        try
        {
            PutInPlace(path, backupPath);
        }
        catch
        {
            TryDelete(path + TemporarySuffix); // or a save that waits for the same file would put this there
            throw;
        }
    }

    /// <summary>The first half of a write: the new content waits beside the old file.</summary>
    internal static void Prepare(string path, ReadOnlySpan<byte> bytes, bool flushes = true)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            using var stream = new FileStream(path + TemporarySuffix, FileMode.Create, FileAccess.Write);
            stream.Write(bytes);
            stream.Flush(flushes);
            Changed?.Invoke(stream.Name);
        }
        catch (IOException)
        {
            TryDelete(path + TemporarySuffix); // a part would take up what a full disk has left for other saves
            throw;
        }
        catch (UnauthorizedAccessException error)
        {
            throw new IOException(error.Message, error);
        }
    }

    /// <summary>The second half. Does nothing once it is done.</summary>
    internal static void PutInPlace(string path, string? backupPath)
    {
        string temporary = path + TemporarySuffix;
        if (!File.Exists(temporary))
            return;
        try
        {
            HeldFiles.Replace(Move, path, backupPath);
            Changed?.Invoke(path);
        }
        catch (UnauthorizedAccessException error)
        {
            throw new IOException(error.Message, error);
        }

        void Move()
        {
            if (backupPath != null && File.Exists(path))
                File.Replace(temporary, path, backupPath);
            else
                File.Move(temporary, path, overwrite: true);
        }
    }

    /// <summary>False when the file has to stay for now.</summary>
    internal static bool TryDelete(string path)
    {
        try
        {
            if (File.Exists(path))
            {
                File.Delete(path);
                Changed?.Invoke(path);
            }
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>
    /// Renames a damaged file out of the way, to a name not yet taken, and returns that path. One that another program holds
    /// is copied there.
    /// </summary>
    public static string SetAside(string path)
    {
        string aside = FreeName(path + ".bad");
        try
        {
            File.Move(path, aside);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            File.Copy(path, aside, overwrite: true); // the attempt to move it may have left a copy
        }
        return aside;
    }

    /// <summary>
    /// The path, or the next of path2, path3 and so on. When there are too many copies, the second goes: the first tells how
    /// things were before a mishap began to repeat itself, and the last how they were just now.
    /// </summary>
    public static string FreeName(string path)
    {
        string[] copies = NumberedFiles.Of(path);
        foreach (string copy in copies.Skip(1).Take(copies.Length - MostCopies + 1))
            TryDelete(copy);
        return NumberedFiles.Next(path);
    }
}
