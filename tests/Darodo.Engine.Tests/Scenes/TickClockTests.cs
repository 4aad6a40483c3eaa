namespace Darodo.Engine.Tests;

public sealed class TickClockTests : EngineTest
{
    [Fact]
    public void The_date_runs_while_the_game_is_paused_and_never_goes_back_after_a_restart()
    {
        var start = TickClock.UtcNow;
        Clock.Scale = 0;
        World.Run(2);
        TickClock.Skip(TimeSpan.FromHours(5));

        Restart();

        Assert.Equal(5 * 3600 + 2, (TickClock.UtcNow - start).TotalSeconds, 0.01);
    }
}
