/*
 * Finds the highest revision named in the working copy's database and writes it as the fourth
 * number of two version declarations. UpdateAssemblyInfo runs the whole path: find, read, stamp,
 * write. File and access errors become a console warning and false, while true also covers a file
 * that was already up to date.
 */
using System.Text;
using System.Text.RegularExpressions;

namespace Darodo.Developer;

/// <summary>For a build script: stamps a working copy's revision into the version declarations of a source file.</summary>
public static class SvnTool
{
    /// <summary>Empty if it cannot be found.</summary>
    public static string GetRevisionNumber(string svnDirectory)
    {
        try
        {
            // The database is searched as plain text: entries for 120 and 98 give 120. Digits that
            // are missing or too large for an int count as 0, and 0 ends as the empty string.
            int newest = Regex
                .Matches(File.ReadAllText(Path.Join(svnDirectory, "wc.db")), "/!svn/ver/(?'version'[0-9]*)/")
                .Select(match => int.TryParse(match.Groups["version"].Value, out int version) ? version : 0)
                .DefaultIfEmpty()
                .Max();
            return newest > 0 ? $"{newest}" : "";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    public static bool UpdateAssemblyInfo(string svnDirectory, string assemblyInfoPath)
    {
        string revision = GetRevisionNumber(svnDirectory);
        if (revision == "")
            return Warn("(Failed to grabb from SVN database)");
        if (!File.Exists(assemblyInfoPath))
            return Warn("(File 'AssemblyInfo' not found)");
        try
        {
            var (text, encoding) = Read(assemblyInfoPath);
            string stamped = Stamp(Stamp(text, "AssemblyVersion", revision), "AssemblyFileVersion", revision);
            // The reader strips the byte order mark and GetBytes adds none, so the preamble is put
            // back by hand.
            if (stamped != text)
                AtomicFile.Write(assemblyInfoPath, [.. encoding.Preamble, .. encoding.GetBytes(stamped)]);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return Warn($"(Problem at access to file 'AssemblyInfo')\n    {error.Message}");
        }
    }

    // Without a byte order mark it is read as Latin-1, which gives every byte back unchanged.
    static (string Text, Encoding Encoding) Read(string path)
    {
        using var reader = new StreamReader(path, Encoding.Latin1, detectEncodingFromByteOrderMarks: true);
        // The encoding must be asked for after reading, since the mark is detected only by the
        // first read.
        return (reader.ReadToEnd(), reader.CurrentEncoding);
    }

    static string Stamp(string text, string declaration, string revision) =>
        new Regex($"""(?<={declaration}\("\d+\.\d+\.\d+\.)\d+(?="\)\])""").Replace(text, revision, count: 1);

    static bool Warn(string reason)
    {
        Console.WriteLine("WARNING: Can't update information about Subversion revision. " + reason);
        return false;
    }
}
