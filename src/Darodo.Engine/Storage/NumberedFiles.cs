using System.Globalization;

namespace Darodo.Engine;

/// <summary>
/// Files that never take each other's place, as any of them may be held: path, path2, path3 and so on. A later one has the
/// higher number, even where others have gone.
/// </summary>
static class NumberedFiles
{
    /// <summary>Those that are there, the oldest first.</summary>
    public static string[] Of(string path) =>
        [.. Alike(path).Where(file => NumberOf(file, path) > 0).OrderBy(file => NumberOf(file, path))];

    public static string Next(string path)
    {
        // What is left of a failed write may be held too.
        int latest =
            Alike(path).Max(file => (int?)NumberOf(file.Replace(AtomicFile.TemporarySuffix, ""), path)) ?? 0;
        return latest == 0 ? path : $"{path}{latest + 1}";
    }

    static string[] Alike(string path) =>
        Directory.GetFileSystemEntries(Path.GetDirectoryName(path)!, Path.GetFileName(path) + "*");

    /// <summary>0 for a file that only begins alike.</summary>
    static int NumberOf(string file, string path)
    {
        string suffix = Path.GetFileName(file)[Path.GetFileName(path).Length..];
        return suffix == "" ? 1
            : int.TryParse(suffix, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number
            : 0;
    }
}
