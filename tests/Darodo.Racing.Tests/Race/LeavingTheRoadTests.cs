/*
 * Drives cars on the built tracks through shortcuts, into the walls where roads part, backwards
 * over the line and off the edge. StartAlone begins a race without rivals and starts the tally of
 * rescues, so it must come before PutAt, SteerTo or a look at tally; tests that need other cars
 * start a RaceSetup themselves. PutAt places the player on a pose, and SteerTo drives to a point
 * with the steering keys. Positions are mostly given as distances along a course, which do not
 * change when the race is reversed.
 */
namespace Darodo.Racing.Tests.Race;

/// <summary>The player on the real tracks, with the drive assist on, going where the main road does not.</summary>
public sealed class LeavingTheRoadTests : RaceTest
{
    RaceTally tally = null!;

    static CarHandler Player => Hub.playerCarHandler;
    static bool ShowsWrongWay => guicontrollers.instance!._guiWrongWay.Active;

    [Theory]
    [InlineData(2, false)]
    [InlineData(2, true)]
    [InlineData(7, false)]
    [InlineData(7, true)]
    public void A_shortcut_is_driven_by_keys_through_its_wall_and_counts_as_the_road_it_cuts_off(
        int trackId,
        bool reversed
    )
    {
        var lap = StartAlone(trackId, reversed).Course;
        var shortcut = Track.Find(trackId)!.Shortcut!;
        var cut = shortcut.Course;
        int way = reversed ? -1 : 1;
        // Distances grow in the lap's normal direction, so a reversed race swaps the ends of the
        // bypassed stretch and counts its offsets with way = -1.
        var (entry, exit) = reversed
            ? (shortcut.Bypassed.To, shortcut.Bypassed.From)
            : (shortcut.Bypassed.From, shortcut.Bypassed.To);
        PutAt(lap.PoseAt(entry - 60 * way, reversed: reversed));
        float before = Hub.GetCurrentCarDistance(0);
        var wall = Find.First<dinamicWallRock>()!;

        SteerTo(lap.PointAt(entry));
        // The same distances serve both ways; in reverse they are measured back from the
        // shortcut's far end.
        foreach (float distance in cut.Whole.Every(30))
            SteerTo(cut.PointAt(reversed ? cut.Length - distance : distance));
        SteerTo(lap.PointAt(exit + 30 * way));
        SteerTo(lap.PointAt(exit + 60 * way));

        Assert.True(wall.isExplode);
        Assert.Equal(Player.carInfo.maxHealth, Player.carInfo.health);
        Assert.Empty(tally.Rescues);
        Assert.False(Player.aiDriverController.IsShortCut());
        Assert.InRange(Player.aiDriverController.CarDeviation(), 0, 10);
        // The run covers 60 m before the entry and nearly 60 after the exit, as SteerTo stops 18 m
        // short. The gain therefore has to lie between the shortcut's own length plus 80 and the
        // bypassed length plus 130.
        Assert.InRange(Hub.GetCurrentCarDistance(0) - before, cut.Length + 80, shortcut.Bypassed.Length + 130);
    }

    [Fact]
    public void The_autopilot_follows_a_shortcut_that_the_player_has_just_entered()
    {
        var track = StartAlone(2);
        var shortcut = track.Shortcut!;
        // Starting on the main road gives the car a waypoint there, so the entry into the shortcut
        // has to be noticed.
        PutAt(track.Course.PoseAt(shortcut.Bypassed.From - 20));
        // The car is carried along by hand, with a matching velocity, so that it is fast and on
        // the shortcut when the autopilot takes over.
        foreach (float distance in new Stretch(0, 60).Every(0.8f))
        {
            var pose = shortcut.Course.PoseAt(distance, height: 0.2f);
            pose.Put(Player.Node).Require<RigidBody>().Velocity = pose.Forward * 50;
            RunFrames();
        }
        Player.SwitchPlayerAuto();
        Run(3);
        Assert.InRange(Player.GetSpeed(), 25, 60);
    }

    [Fact]
    public void A_computer_car_is_led_round_the_bend_by_the_wall_before_a_shortcut()
    {
        var track = Track.Find(2)!;
        new RaceSetup { Track = 2, Mode = RaceType.Duel }.Start();
        var wall = Find.First<dinamicWallRock>()!;
        var car = Hub.carsInScene[1];
        // Points the rival straight into the shortcut at 60 m/s, the hardest case for staying on
        // the lap.
        track.Shortcut!.Course.PoseAt(0, height: 0.3f).Put(car).Require<RigidBody>().Velocity =
            car.Forward * 60;

        Run(4);

        Assert.False(wall.isExplode);
        // Clearance is negative between the edges of a road, so the car is still on the lap, and
        // the range below shows that it has moved on past the fork.
        Assert.True(track.Course.Clearance(car.Position) < 0);
        Assert.InRange(track.Course.Nearest(car.Position).Distance - track.Shortcut.Bypassed.From, 100, 300);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(7, false)]
    public void Who_runs_wide_breaks_the_wall_before_a_shortcut_and_is_not_caught_where_the_roads_part(
        int trackId,
        bool reversed
    )
    {
        // Six starting points, 18 to 28 m into the fork. The race is started anew for each because
        // the wall breaks every time.
        for (int past = 18; past <= 28; past += 2)
        {
            var track = StartAlone(trackId, reversed);
            var mouth = reversed ? track.Mouths.Last() : track.Mouths.First();
            float from = reversed ? mouth.Stretch.To - past : mouth.Stretch.From + past;
            // Places the car 1.4 m inside the wall on the side of the fork; the small turn that
            // follows depends on the direction of travel.
            float lane = mouth.Side * (track.Course.WallAt(from) - 1.4f);
            var car = track.Course.PoseAt(from, lane, 0.1f, reversed).Put(Player.Node);
            car.Turn(Direction.Up, reversed ? 4 : -4);
            var wall = Find.First<dinamicWallRock>()!;
            var body = car.Require<RigidBody>();
            body.Velocity = car.Forward * 50;
            // Sampled every tenth of a second, so a car that is caught for a moment and then comes
            // free still shows up.
            float slowest = 50;
            for (int i = 0; i < 10; i++)
            {
                Run(0.1f);
                slowest = MathF.Min(slowest, body.Velocity.Length());
            }
            Assert.True(wall.isExplode);
            Assert.InRange(slowest, 18, 50);
        }
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(2, true)]
    [InlineData(7, false)]
    [InlineData(7, true)]
    public void Where_the_roads_part_a_graze_neither_stops_a_car_nor_puts_it_behind_the_wall(
        int trackId,
        bool reversed
    )
    {
        var track = StartAlone(trackId, reversed);
        var cut = track.Shortcut!.Course;
        var wall = track.Island[^1];
        var car = Player.Node;
        var body = car.Require<RigidBody>();

        for (float aside = -0.9f; aside < -0.5f; aside += 0.15f) // meets the end of the pier
            Assert.InRange(Slowest(reversed, heading: 39, aside, speed: 64, seconds: 0.6f), 20, 64);
        for (float aside = 0.6f; aside < 1.7f; aside += 0.15f)
            Assert.InRange(Slowest(reversed, heading: 0, aside, speed: 64, seconds: 0.5f), 25, 64);
        // At this low speed the result is not used. What counts is the check inside Slowest that
        // the car stays on a road.
        for (float heading = 33; heading <= 42; heading += 3)
        for (float aside = -0.1f; aside < 0.2f; aside += 0.05f)
            Slowest(reversed, heading, aside, speed: 10, seconds: 1.5f);
        // Where the shortcut ends, a car that has turned round meets both walls head-on.
        for (float aside = -0.9f; aside < 1; aside += 0.15f)
            Assert.InRange(Slowest(!reversed, heading: 0, aside, speed: 66, seconds: 0.5f), 20, 66);

        // The heading is in degrees from the shortcut's towards the lap's.
        float Slowest(bool back, float heading, float aside, float speed, float seconds)
        {
            float end = back ? wall.Stretch.To : wall.Stretch.From;
            // The end of the wall on the shortcut's side, which the car is aimed at with an offset
            // of aside.
            var nose = cut.PointAt(end, wall.Side * cut.WallAt(end), 0.1f);
            cut.PoseAt(end, reversed: back).Put(car).Turn(Direction.Up, back ? -heading : heading);
            // Backs the car off by a quarter of a second of travel but at least 5 m: 16 m at speed
            // 64, 5 m at speed 10. The sign of aside turns with the direction.
            car.Position = nose - car.Forward * MathF.Max(5, speed / 4) + car.Right * (back ? aside : -aside);
            body.Velocity = car.Forward * speed;
            body.AngularVelocity = default;
            // The same car is used for many runs, so damage and spin must not carry over from one
            // to the next.
            Player.carInfo.RestoreHealthShield();
            float slowest = speed;
            RunUntil(() =>
            {
                slowest = MathF.Min(slowest, body.Velocity.Length());
                // Up to half a metre beyond an edge is allowed. A car that has got behind the wall
                // is near neither road and fails here at once.
                Assert.Contains(track.Roads, road => road.Clearance(car.Position) < 0.5f);
                // The parameter itself is the countdown, reduced at every check.
                return (seconds -= World.FrameTime) < 0;
            });
            return slowest;
        }
    }

    [Fact]
    public void Driving_back_over_the_line_shows_the_sign_and_gains_no_lap()
    {
        var lap = StartAlone(3).Course;
        SteerTo(lap.PointAt(90));
        Assert.Equal(1, Player.carInfo.LapNumber);

        // The assist turns a car round at once, as it is meant to.
        UserSettings.Instance.usingDriveAssist = false;
        PutAt(lap.PoseAt(80, reversed: true));
        RunUntil(() => ShowsWrongWay, 5);
        RunUntil(() => Player.carInfo.LapNumber == 0, 5);

        // Puts the car 20 m before the line, facing forwards. Crossing it again restores lap 1 and
        // does not make it 2.
        PutAt(lap.PoseAt(-20));
        RunUntil(() => Player.carInfo.LapNumber == 1, 5);
        Assert.False(ShowsWrongWay);
        Assert.Empty(tally.Rescues);
    }

    [Fact]
    public void The_race_distance_of_no_car_jumps_at_the_line()
    {
        new RaceSetup { Track = 3, Laps = 2 }.Start();
        float[] last = [.. Hub.carDistanceStack];
        Assert.Equal(6, last.Length);
        for (int frame = 0; frame < 200; frame++)
        {
            World.RunFrame(1 / 20f); // the waypoint moves on once a frame, the lap counter once a step
            // A step of 15 m in a twentieth of a second is more than a car can do but far less
            // than a lap, so a miscount at the line stands out. The -1 allows for a slight roll
            // backwards.
            Assert.All(Hub.carDistanceStack.Zip(last), car => Assert.InRange(car.First - car.Second, -1, 15));
            last = [.. Hub.carDistanceStack];
        }
        Assert.All(last, distance => Assert.True(distance > 40));
    }

    [Fact]
    public void A_car_thrown_off_the_elevated_road_is_put_back_where_it_left()
    {
        var lap = StartAlone(4).Course;
        SteerTo(lap.PointAt(60));
        // Sets the car beside the road and above its surface at distance 70, without speed, so it
        // drops from there.
        Player.Node.Position = lap.PointAt(70, lane: 16, height: 2);
        Player.Node.Require<RigidBody>().Velocity = default;

        RunUntil(() => tally.Rescues.Count > 0, 3);
        Run(2);

        Assert.Equal(AIRespawnBehaviour.Mishap.OffRoad, Assert.Single(tally.Rescues).Mishap);
        // Counted from the 70 where it left, with room for two seconds of driving on.
        Assert.InRange(Hub.GetCurrentCarDistance(0), 70, 130);
        Assert.True(Player.carDynamics!.AllWheelsOnGround());
    }

    Track StartAlone(int track, bool reversed = false)
    {
        new RaceSetup
        {
            Track = track,
            Reversed = reversed,
            Laps = 2,
            Adjust = race => race.enemies.Clear(),
        }.Start();
        // Started after the race, which it keeps a tally of. A test that calls StartAlone again
        // gets a new one.
        tally = RaceTally.Start();
        return Track.Find(track)!;
    }

    void PutAt(RoadPose pose)
    {
        pose.Put(Player.Node).Require<RigidBody>().Velocity = pose.Forward * 15;
        // The driver follows the road from waypoint to waypoint, so after a jump it has to be told
        // where it is.
        Player.aiDriverController.SetCurrentWaypointByPos(pose.Position);
        Run(0.3f);
    }

    void SteerTo(Vector3 point)
    {
        RunUntil(
            () =>
            {
                // In the car's own space Z is ahead and X is to the right. The car steers once the
                // point is more than about 3.4 degrees off: at 50 m ahead, 2 m aside is left alone
                // and 4 m presses a key.
                var ahead = Player.Node.PointToLocal(point);
                InputFeed.ReleaseAll();
                if (MathF.Abs(ahead.X) > 0.06f * ahead.Z)
                    InputFeed.Press(ahead.X > 0 ? Key.D : Key.A);
                Assert.False(ShowsWrongWay);
                // Reaching the point means coming within 18 m of it, so the car may already be
                // turning to the next one before it gets there.
                return ahead.Length() < 18;
            },
            withinSeconds: 10
        );
        InputFeed.ReleaseAll();
    }
}
