using System.Runtime.InteropServices;

namespace Darodo.Engine;

/// <summary>
/// The time since the computer was started, whatever date it is set to. It goes on while the computer sleeps, which the
/// runtime's own clocks do not do on every system.
/// </summary>
static class Uptime
{
    // The clocks that count sleep.
    const int LinuxBootTime = 7;
    const int MacMonotonicRaw = 4;

    public static long Ticks
    {
        get
        {
            if (OperatingSystem.IsWindows())
                return (long)GetTickCount64() * TimeSpan.TicksPerMillisecond;
            _ = ReadClock(OperatingSystem.IsMacOS() ? MacMonotonicRaw : LinuxBootTime, out var time);
            return time.Seconds * TimeSpan.TicksPerSecond + time.Nanoseconds / TimeSpan.NanosecondsPerTick;
        }
    }

    [DllImport("kernel32")]
    static extern ulong GetTickCount64();

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int ReadClock(int clock, out TimeOfClock time);

    readonly record struct TimeOfClock(long Seconds, long Nanoseconds);
}
