/*
 * Checks the waypoints of the square circuit and how a car's place on them is followed: distances,
 * laps, points along the road and the shortcut. The road starts at the origin, runs up z to 200
 * and turns into x, with waypoints 20 m apart. Most tests move a car with Carry and read the lap
 * or the driver's waypoint.
 */
namespace Darodo.Racing.Tests.Race.Drivers;

public class RingTests : SquareCircuit
{
    [Fact]
    public void Distances_run_from_the_line_round_to_the_laps_length()
    {
        // The waypoint on the line, number 0, holds the full lap length instead of 0.
        Assert.Equal(
            [20, 200, 240, 1580, LapLength],
            ((int[])[1, 10, 12, 79, 0]).Select(i => Ring[i].GetWayPointDistance())
        );
        Assert.All(Branch, waypoint => Assert.True(waypoint.isShortCut));
        // Subtraction steps back along the ring and wraps: 2 - 3 lands on 79.
        Assert.Same(Ring[79], Ring[2] - 3);
    }

    [Fact]
    public void Each_crossing_of_the_line_counts_once_and_crossing_back_undoes_it()
    {
        var car = AddCar(new(0, 0, -30));
        Release(CarHandler.ActionPart.Life);
        List<int> laps = [];
        CarInfo.lapCountChanged += (_, lap) => laps.Add(lap);

        // 50 crosses the line, -50 undoes that, 10 crosses again, and 70 lies on the same side and
        // raises nothing.
        foreach (float z in (float[])[50, -50, 10, 70])
            Carry(car, new(0, 0, z));

        Assert.Equal([1, 0, 1], laps);
    }

    [Fact]
    public void A_jump_over_the_line_between_two_physics_steps_counts()
    {
        var car = AddCar(new(0, 0, -30));
        Release(CarHandler.ActionPart.Life);

        foreach (float z in (float[])[-10, 10, 30, 50])
        {
            car.Node.Position = new(0, 0, z);
            // A frame of a millisecond lets the car pass from -10 to 10 without a physics step in
            // between.
            World.RunFrame(0.001f);
        }
        Run(0.1f);

        Assert.Equal(1, car.carInfo.LapNumber);
    }

    [Fact]
    public void Points_along_the_road_follow_it_round_a_corner_and_over_the_line()
    {
        var driver = AddCar(new(3, 0, -5)).aiDriverController;
        Release(CarHandler.ActionPart.Life);
        Assert.Equal(3, driver.CarDeviationVector().Y, 0.05f);

        // From z = -5, 235 m leads 200 up to the corner and 30 beyond it. The car is 3 m off the
        // centre, but the points lie on the centre line.
        driver.Get_WP_FromNearestByDistance(235, out var ahead, out var facing);
        driver.Get_WP_FromNearestByDistance(-30, out var behind, out _);
        driver.Get_WP_FromNearestCentralByDistance(15, out var pastTheLine, out _);

        Assert.All(
            (
                (Vector3[])
                    [
                        ahead - new Vector3(30, 0, 200),
                        behind - new Vector3(0, 0, -35),
                        pastTheLine - new Vector3(0, 0, 10),
                    ]
            ),
            miss => Assert.True(miss.Length() < 0.2f, $"{miss}")
        );
        Assert.Equal(90, facing.ToEuler().Y, 0.1f);
    }

    [Fact]
    public void A_player_who_takes_the_shortcut_is_found_on_it_and_rejoins_the_ring()
    {
        var car = AddCar(new(0, 0, 110));
        var driver = car.aiDriverController;
        Release(CarHandler.ActionPart.Life);

        Carry(car, new(0, 0, 140));
        Carry(car, new(30, 0, 170));
        Assert.True(driver.IsShortCut());

        Carry(car, new(60, 0, 200));
        Carry(car, new(90, 0, 200));
        Assert.False(driver.IsShortCut());
        // At (90, 0, 200) the ring measures 200 + 90, whatever the shortcut has saved.
        Assert.Equal(290, driver.CarDistance(), 2f);
    }

    /// <summary>
    /// One in five gives 20 of 100 on average with a spread of 4, so 10 to 32 leaves room for
    /// chance. An exploded wall bars nothing.
    /// </summary>
    [Theory]
    [InlineData(true, false, 10, 32)]
    [InlineData(true, true, 0, 0)]
    [InlineData(false, false, 0, 0)]
    public void A_computer_driver_takes_one_shortcut_in_five_if_it_may_and_no_wall_bars_it(
        bool allowed,
        bool walled,
        int fewest,
        int most
    )
    {
        Ring[7].branchWall = new() { isExplode = !walled };
        AddCar(new(400, 0, 0));
        var car = AddCar(new(0, 0, 110));
        var driver = car.aiDriverController;
        driver.EnableWayVariability(allowed);
        Release(CarHandler.ActionPart.Life);

        int taken = 0;
        for (int lap = 0; lap < 100; lap++)
        {
            car.Node.Position = new(0, 0, 110);
            // Moving the node leaves the waypoint where the last lap ended, so it is set back to
            // just before the fork at Ring[7].
            driver.SetCurrentWaypoint(Ring[6]);
            Carry(car, new(0, 0, 145), speed: 90);
            taken += driver.IsShortCut() ? 1 : 0;
        }

        Assert.InRange(taken, fewest, most);
    }
}
