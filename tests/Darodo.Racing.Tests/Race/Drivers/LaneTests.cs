/*
 * Checks which of the lanes 0 (the centre), 1 and 2 a computer driver picks, and what makes it
 * move. The constructor puts one car far away and the driver at z = 30, and releases just the Life
 * part. The tests then report dangers, drop a mine, aim at lanes or set the driver's flags, run
 * some frames and read LaneIndx.
 */
namespace Darodo.Racing.Tests.Race.Drivers;

public class LaneTests : SquareCircuit
{
    readonly AIDriverController driver;

    public LaneTests()
    {
        AddCar(new(400, 0, 0));
        driver = AddCar(new(0, 0, 30)).aiDriverController;
        Release(CarHandler.ActionPart.Life);
    }

    [Theory]
    [InlineData(new int[0], 10, 0)]
    [InlineData(new[] { 0, 1 }, 10, 2)]
    [InlineData(new[] { 0, 2 }, 10, 1)]
    [InlineData(new[] { 0, 1 }, -3, 0)] // already passed
    [InlineData(new[] { 0, 1 }, 90, 0)] // beyond the horizon
    public void A_driver_holds_its_grid_lane_then_keeps_to_the_centre_unless_it_is_blocked(
        int[] blocked,
        float gap,
        int expected
    )
    {
        // The grid lane still holds after 16 seconds and is given up within the next one, so
        // dangers are reported after that.
        Run(16);
        Assert.Equal(2, driver.LaneIndx);
        Run(1);

        // The danger is reported anew whenever detection runs. With the driver at 30, a gap of -3
        // lies behind it at 27.
        AIDriverController.ExternalDangerDetection += _ =>
            Array.ForEach(blocked, lane => driver.DetectForwardDangers(lane, 30 + gap, 0));
        RunFrames(3);

        Assert.Equal(expected, driver.LaneIndx);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_driver_leaves_the_lane_of_a_mine_only_if_the_mine_warns(bool warns)
    {
        Run(17);
        RunUntil(() => driver.LaneIndx == 0, 1);
        new Node("Mine").Add(new MineScript { OwnerCar = driver.CarIndex }).Init(asDetector: warns);
        RunFrames(3);

        Assert.Equal(warns, driver.LaneIndx != 0);
    }

    /// <summary>
    /// With 1 and 2 aimed at, 0 is left. With all three aimed at there is nowhere to go, and the
    /// driver is in lane 2.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 1, 0 }, 2)]
    [InlineData(new[] { 2, -1 }, 1)]
    [InlineData(new[] { 1, 2 }, 0)]
    [InlineData(new[] { 0, 1, 2 }, 2)]
    public void An_online_opponent_leaves_the_lanes_that_are_aimed_at(int[] aimed, int expected)
    {
        driver.SetMultiplayerMode(100, null);
        Array.ForEach(aimed, driver.SetAimedLane);
        RunFrames();

        Assert.Equal(expected, driver.LaneIndx);
    }

    [Theory]
    [InlineData(3, 0, 1, false)]
    [InlineData(-3, 0, -1, false)]
    [InlineData(0, 8, 0, true)]
    [InlineData(0, -8, 0, false)]
    public void The_feelers_find_a_car_alongside_or_ahead(float x, float z, int side, bool ahead)
    {
        driver.Enabled = false; // it would clear the flags each frame
        Hub.cars[0].Node.Position = driver.Node.Position + new Vector3(x, 0, z);
        Run(0.2f);

        Assert.Equal((side, ahead), (driver.overtake, driver.collisionDanger));
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(-1, 1)]
    public void Only_an_armed_driver_swerves_into_a_car_alongside(int side, int lane)
    {
        Run(17);
        bool HasSwerved()
        {
            // The driver clears its flags each frame, so the car alongside has to be reported
            // again at every check.
            driver.overtake = side;
            return driver.LaneIndx == lane;
        }
        // Starting from the centre makes sure that lane 2 later means a swerve and not the grid
        // lane.
        RunUntil(() => driver.LaneIndx == 0, 1);
        for (int frame = 0; frame < 600; frame++)
        {
            Assert.False(HasSwerved());
            RunFrames();
        }

        driver.aggressionIsOn = true;
        RunUntil(HasSwerved, 30);
        Run(1.5f);
        Assert.Equal(lane, driver.LaneIndx);
    }
}
