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

    [DllImport("kernel32.dll")]
    static extern int AttachConsole(int process);
}
