using System.Runtime.InteropServices;

namespace Darodo;

/// <summary>The terminal that the game was started from, if any.</summary>
static class Terminal
{
    const int Parent = -1;

    /// <summary>Whether somebody, or a build server, reads what the game prints.</summary>
    public static bool IsRead =>
        !Console.IsErrorRedirected || Environment.GetEnvironmentVariable("CI") is { Length: > 0 };

    /// <summary>Lets a windowed program print. Windows gives it no terminal by itself.</summary>
    public static void Attach()
    {
        if (OperatingSystem.IsWindows())
            _ = AttachConsole(Parent);
    }

    /// <summary>Prints a line if that can be done: it may go to a file on a full disk, or nowhere.</summary>
    public static void Print(string line)
    {
        try
        {
            Console.Error.WriteLine(line);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // There is nowhere left to say so.
        }
    }

    [DllImport("kernel32.dll")]
    static extern int AttachConsole(int process);
}
