using System.Diagnostics;
using System.Threading;

namespace Darodo.Engine;

/// <summary>Waits for files that a virus scanner, a backup or a sync tool holds for a moment.</summary>
public sealed class PatientReader : WorldSystem
{
    // A folder that is held for good must not stop the game for long.
    const int MostVainWaits = 3;

    static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(5);

    readonly HashSet<string> outOfReach = [];

    /// <exception cref="IOException">The file is missing or cannot be opened.</exception>
    public static string ReadText(string path)
    {
        var outOfReach = World.Current.Get<PatientReader>().outOfReach;
        bool waits = outOfReach.Count < MostVainWaits && !outOfReach.Contains(path);
        try
        {
            var text = WaitOut(() => File.ReadAllText(path), waits ? LongestWait : TimeSpan.Zero);
            outOfReach.Remove(path);
            return text;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException && File.Exists(path))
        {
            outOfReach.Add(path);
            throw;
        }
    }

    /// <summary>The file is there and could not be read, so it must not be written over.</summary>
    internal static bool IsOutOfReach(string path) =>
        World.Current.Get<PatientReader>().outOfReach.Contains(path);

    /// <summary>Tries again until the file is free, for some seconds at most.</summary>
    internal static T WaitOut<T>(Func<T> access) => WaitOut(access, LongestWait);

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

    // The errors for a file in use: two of Windows, then those of Linux and macOS.
    static bool IsHeld(IOException error) => (error.HResult & 0xffff) is 32 or 33 or 11 or 35;
}
