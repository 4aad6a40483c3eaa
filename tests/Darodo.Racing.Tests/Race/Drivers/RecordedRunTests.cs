/*
 * Checks the line a car has driven: how RoadPointHandler keeps its samples, how PlayerStatistics
 * records them and how an opponent follows them. Sample builds the points by hand; the online test
 * instead drives a recording from one car to another. The last test covers the weapon rates and
 * the average speed of the same statistics object.
 */
namespace Darodo.Racing.Tests.Race.Drivers;

public class RecordedRunTests : SquareCircuit
{
    [Fact]
    public void A_received_run_is_filled_up_to_its_first_sample_and_blended_between_samples()
    {
        // The first sample lies at 120, so points at 50 and 100 are put before it, carrying the
        // samples' deviations in turn.
        var run = new RoadPointHandler([Sample(120, 2), Sample(160, -4)], LapLength);

        Assert.Equal(
            [(50, 2), (100, -4), (120, 2), (160, -4)],
            run.GetRange().Select(point => (point.distance, point.deviation))
        );
        // Halfway between 2 and -4 lies -1. Before the first point and past the last one the
        // deviation is 0.
        Assert.Equal(-1, run.Find(140).deviation, 0.01f);
        Assert.Equal((0, 0), (run.Find(10).deviation, run.Find(161).deviation));
    }

    [Fact]
    public void An_inserted_sample_keeps_the_order_and_replaces_none()
    {
        var run = new RoadPointHandler([Sample(10, 1), Sample(40, 2)], LapLength);
        run.Insert(Sample(20, 3));
        // A sample already stands at 40, so this one is ignored.
        run.Insert(Sample(40, 4));

        Assert.Equal([Sample(10, 1), Sample(20, 3), Sample(40, 2)], run.GetRange());
    }

    /// <summary>
    /// 1e30 is finite but lies far outside a lap, so a test for NaN and infinity alone would let it
    /// in.
    /// </summary>
    [Theory]
    [InlineData(1e30f, 0)]
    [InlineData(float.PositiveInfinity, 0)]
    [InlineData(float.NaN, 0)]
    [InlineData(100, float.NaN)]
    public void Impossible_samples_are_dropped(float distance, float deviation) =>
        Assert.Equal(
            [Sample(40, 1)],
            new RoadPointHandler([Sample(distance, deviation), Sample(40, 1)], LapLength).GetRange()
        );

    [Fact]
    public void The_players_line_is_recorded_online_and_an_opponent_drives_it_again()
    {
        var (player, opponent) = (AddCar(new(6, 0, 35)), AddCar(new(0, 0, 32)));
        Hub.carsInfo.ForEach(car => car.lapNumber = 1);
        player.aiDriverController.SetMultiplayerMode(100, null);
        Release(CarHandler.ActionPart.Life);
        Carry(player, new(6, 0, 190));
        var run = PlayerStatistics.Instance.RoadHandler_W.GetRange();
        Assert.Equal(4, run.Count);

        // Wandering is turned off so that the deviation comes from the recording: the opponent
        // starts at 0 and must end up at the player's 6.
        opponent.aiDriverController.EnableWayVariability(false);
        opponent.aiDriverController.SetMultiplayerMode(160, run);
        opponent.SetGlobalActivity(CarHandler.ActionPart.Motor, true);
        RunUntil(() => opponent.Node.Position.Z > 150);

        Assert.Equal(6, opponent.Node.Position.X, 1f);
        // Three laps of 1600 m in 160 s make 30 m/s, or 108 km/h.
        Assert.Equal(108, opponent.GetSpeed() * 3.6f, 8f); // three laps in 160 s
    }

    [Fact]
    public void The_front_rate_prefers_aimed_shots_and_the_back_rate_is_the_higher()
    {
        var statistics = PlayerStatistics.Instance;
        Assert.False(statistics.SaveStats());

        statistics.raceTime = 10;
        statistics.raceDistance = 400;
        statistics.fAimingTime = 20;
        statistics.bAimingTime = 50;
        // One shot of each kind. The front rate is 100 * 1 aimed shot / 20 s = 5. For the back,
        // 100 * 2 shots / 10 s = 20 beats 100 * 1 / 50 = 2.
        foreach (
            var (front, aimed) in ((bool, bool)[])[(true, true), (true, false), (false, true), (false, false)]
        )
            statistics.CountShot(front, aimed);

        Assert.True(statistics.SaveStats());
        Assert.Equal(
            (5, 20, 40),
            (statistics.FrontWeaponUsageRate, statistics.BackWeaponUsageRate, statistics.AverageSpeed)
        );
    }

    static RoadPoint Sample(float distance, float deviation) =>
        new()
        {
            distance = distance,
            speed = 100,
            deviation = deviation,
        };
}
