/*
 * Tests the game's date across pauses, skips, restarts and wrong system clocks. Worlds started one
 * after another on the same home folder take over what the last one noted there. The tests set the
 * system time by hand or let real time pass, then compare the date shown.
 */
using System.Threading;

namespace Darodo.Engine.Tests;

public sealed class TickClockTests : EngineTest
{
    static readonly DateTime Today = new(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);

    [Fact]
    public void The_date_runs_while_the_game_is_paused_and_never_goes_back_after_a_restart()
    {
        var start = TickClock.UtcNow;
        Clock.Scale = 0;
        World.Run(2);
        TickClock.Skip(TimeSpan.FromHours(5));

        Restart();

        // Five skipped hours and two seconds of paused frames make 18,002 s, and the restart must
        // not lose them.
        Assert.Equal(5 * 3600 + 2, (TickClock.UtcNow - start).TotalSeconds, 0.01);
    }

    [Fact]
    public void The_date_goes_on_in_real_time_whether_or_not_frames_are_run()
    {
        using var world = new World(new() { Stepped = false });
        var start = TickClock.UtcNow;

        Thread.Sleep(100);

        // The upper bound is wide because a busy machine may sleep far longer than asked.
        Assert.InRange((TickClock.UtcNow - start).TotalSeconds, 0.05, 60);
    }

    /// <summary>Launches the game on each of the days that the system's clock shows, and looks at the last absence.</summary>
    [Theory]
    [InlineData(3, 0, 3)]
    [InlineData(300, 0, 365, 300)]
    [InlineData(2, 0, 365, 366, 2)]
    [InlineData(5, 0, 365, 1, 6)]
    [InlineData(0, 365, 1)]
    [InlineData(7, 365, 1, 8)]
    [InlineData(4, 0, -20_000, 4)]
    [InlineData(0, 0, 3, 3)]
    public void What_passes_between_two_runs_counts_even_after_one_by_a_wrong_clock(
        int passed,
        params int[] days
    )
    {
        var ended = DateTime.MinValue;
        double absence = 0;
        foreach (int day in days)
        {
            using var world = new World(new() { Home = Home, SystemTime = Today.AddDays(day) });
            // Only the last absence is kept. For days 0, 365, 300 the clock falls back, so the 300
            // days are counted from day 0, the last reading that still fits.
            absence = (TickClock.UtcNow - ended).TotalDays;
            Assert.True(absence >= 0);
            world.Run(1);
            ended = TickClock.UtcNow;
            world.AnnounceQuit();
        }
        // The tolerance is about 86 s, which covers the second that each world runs.
        Assert.Equal(passed, absence, 0.001);
    }

    [Theory]
    [InlineData(-2, 0)]
    [InlineData(365, 365)]
    public void The_single_figure_of_an_older_game_is_read(int noted, int shown)
    {
        // A noted date in the past gives way to the system's time; one 365 days ahead is kept, so
        // the date does not go back.
        File.WriteAllText(Path.Combine(Home, "clock.txt"), $"{Today.AddDays(noted).Ticks}");
        using var world = new World(new() { Home = Home, SystemTime = Today });

        Assert.Equal(Today.AddDays(shown), TickClock.UtcNow);
    }
}
