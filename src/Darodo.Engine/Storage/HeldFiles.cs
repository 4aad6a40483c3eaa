using System.Diagnostics;
using System.Threading;

namespace Darodo.Engine;

/// <summary>Waits for files that a virus scanner, a backup or a sync tool holds for a moment.</summary>
public sealed class HeldFiles : WorldSystem
{
    // A folder that is held for good must not stop the game for long.
    const int MostVainWaits = 3;

    readonly HashSet<string> known = [];
    readonly HashSet<string> outOfReach = [];
    bool isHurried;

    public static TimeSpan LongestWait { get; set; } = TimeSpan.FromSeconds(5);

    static HeldFiles Current => World.Current.Get<HeldFiles>();

    /// <exception cref="IOException">The file is missing or cannot be opened.</exception>
    public static string ReadText(string path) => Current.Read(path);

    /// <summary>Has the step fail at once on a file that is held: it can be repeated, and must not keep the frame waiting.</summary>
    internal static void Hurry(Action step)
    {
        var files = Current;
        files.isHurried = true;
        try
        {
            step();
        }
        finally
        {
            files.isHurried = false;
        }
    }

    /// <summary>The file is there and was never read, so what it holds must not be written over.</summary>
    internal static bool IsOutOfReach(string path) => Current.outOfReach.Contains(path);

    /// <summary>Tries again until the file is free, for some seconds at most.</summary>
    public static T WaitOut<T>(Func<T> access) => WaitOut(access, LongestWait);

    internal static void WaitOut(Action step) =>
        WaitOut(() =>
        {
            step();
            return true;
        });

    /// <summary>Whether another program is using the file, for a moment as a rule.</summary>
    // The errors are three of Windows, then those of Linux and macOS.
    public static bool IsHeld(Exception error) =>
        error is IOException && (error.HResult & 0xffff) is 32 or 33 or 1224 or 11 or 35;

    /// <summary>
    /// Has a step that replaces files fail as on a held one when that is why. Windows denies access to such a file as it
    /// does to a protected one, and only opening it tells which it is.
    /// </summary>
    internal static void Replace(Action step, params IEnumerable<string?> replaced)
    {
        try
        {
            step();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException && !IsHeld(error))
        {
            foreach (string? path in replaced.Where(File.Exists))
                new FileStream(path!, FileMode.Open, FileAccess.Read, FileShare.None).Dispose();
            step(); // a file may have become free just before it was opened
        }
    }

    static T WaitOut<T>(Func<T> access, TimeSpan patience)
    {
        var waiting = Stopwatch.StartNew();
        while (true)
            try
            {
                return access();
            }
            catch (IOException error) when (IsHeld(error) && waiting.Elapsed < patience)
            {
                Thread.Sleep(20);
            }
    }

    string Read(string path)
    {
        bool waits = !isHurried && outOfReach.Count < MostVainWaits && !outOfReach.Contains(path);
        try
        {
            string text = WaitOut(() => File.ReadAllText(path), waits ? LongestWait : TimeSpan.Zero);
            known.Add(path);
            outOfReach.Remove(path);
            return text;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException && File.Exists(path))
        {
            if (!known.Contains(path))
                outOfReach.Add(path);
            throw;
        }
    }
}
