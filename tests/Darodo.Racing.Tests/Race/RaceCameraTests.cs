/*
 * Checks where the race cameras stand and what they show, mostly by loading a race, moving the
 * simulated clock and reading the result. Seat gives the rig's position in the player's car's
 * axes, so a negative Z means behind the car and a positive one ahead of it. CameraControl holds
 * the viewing direction in cameraLookForward, 1 for forward and below zero for backward, and Next
 * switches it. The tests of wall detection, hand-placed cars and signs build bare nodes and need
 * no race.
 */
using static Darodo.Racing.StartCamera;

namespace Darodo.Racing.Tests.Race;

public sealed class RaceCameraTests : RaceTest
{
    static Node Rig => CameraControl.instance!.Node;

    /// <summary>Where the camera is, in the player's car's own axes.</summary>
    static Vector3 Seat => Hub.PlayerCar.PointToLocal(Rig.Position);

    [Fact]
    public void The_car_holds_still_in_the_view_though_frames_and_physics_steps_do_not_keep_time()
    {
        // With the opponents removed, no rival can bump the car and add jolts that do not come
        // from the camera.
        var hub = new RaceSetup
        {
            Track = 4,
            Level = RaceSetup.TopLevel,
            Adjust = race => race.enemies.Clear(),
        }.Start();
        Autopilot.Engage().Fights = false;
        Run(3);
        List<Vector3> seen = [];
        for (int frame = 0; frame < 600; frame++)
        {
            RunFrames();
            seen.Add(hub.MainCamera.Camera.Node.PointToLocal(hub.PlayerCar.DrawPosition));
        }

        // A step's travel is a metre; the nitro's tremble is a few centimetres.
        var jolts = Enumerable
            .Range(2, seen.Count - 2)
            .Select(i => (seen[i] - 2 * seen[i - 1] + seen[i - 2]).Length());
        // The second difference vanishes while the car drifts evenly across the view: offsets 1,
        // 2, 3 give 3 - 4 + 1 = 0, but 1, 2, 4 give 1. There are 598 jolts from 600 frames, and
        // the sorted one at index 540 is tested, so the largest 57 may exceed the limit.
        Assert.InRange(jolts.Order().ElementAt(seen.Count * 9 / 10), 0, 0.05f);
    }

    [Fact]
    public void A_look_back_finds_the_followers_already_drawn()
    {
        BeginStanding(new());
        var player = Hub.PlayerCar;
        var follower = Hub.carsInScene[1];
        var eye = Hub.MainCamera.Camera;
        follower.Position = player.Position - player.Forward * 40;
        Run(1);
        // Starts the look back at a frame number divisible by 15, so the 40 frames below begin at
        // the same phase on every run.
        RunUntil(() => Clock.Frame % 15 == 0);
        Assert.False(follower.Require<optimizeMethodB_v2>().isActive);

        Hub.MainCamera.Next();
        for (int frame = 0; frame < 40; frame++)
        {
            RunFrames();
            // Height in the viewport is ignored: being in front and between the left and right
            // edges counts as in view.
            bool isInView = eye.WorldToViewport(follower.Position) is { Z: > 0, X: > 0 and < 1 };
            // The follower may stay switched off while it is out of view, but a single frame in
            // view without it fails the test.
            Assert.True(follower.Require<optimizeMethodB_v2>().isActive || !isInView, $"Frame {frame}");
        }
    }

    [Fact]
    public void The_shots_follow_their_timetable_and_count_down_once()
    {
        new RaceSetup().Load();
        var start = Rig.Require<StartCamera>();
        int countdowns = 0;
        start.numerationStarted += () => countdowns++;

        Assert.Equal(5.8f, RunUntil(() => start.sequence == CameraSequence.THREE), 0.1);
        Assert.Equal(6, RunUntil(() => start.sequence == CameraSequence.GO), 0.1);
        Run(3);
        // The three extra seconds show that the sequence rests at GO and that the countdown event
        // is not raised again.
        Assert.Equal((1, CameraSequence.GO), (countdowns, start.sequence));
        Assert.False(start.blackWallPlane.Node.Active);
    }

    [Fact]
    public void Unlocked_boosters_stop_the_clock_before_the_countdown()
    {
        Economy.lockedFeatureLevel = 0;
        (CameraSequence, float)? offered = null;
        // The event is static, so it can be subscribed to before the camera exists. Sequence and
        // clock scale are captured inside the handler because either may have changed by the time
        // the test looks.
        showBooster += () => offered = (Rig.Require<StartCamera>().sequence, Clock.Scale);
        new RaceSetup().Load();
        RunUntil(() => offered is not null);
        Assert.Equal((CameraSequence.BOOSTERS, 0), offered);
    }

    [Fact]
    public void The_tutorials_fly_past_arrives_even_in_long_frames()
    {
        new RaceSetup { Mode = RaceType.Tutorial }.Load();
        // At five times the speed, a frame of 0.1 seconds carries the game half a second on, so a
        // move that overshoots in big steps would miss the end point checked below.
        Clock.Scale = 5;
        for (int frame = 0; frame < 100; frame++)
            World.RunFrame(0.1f);
        Assert.InRange(Vector3.Distance(Seat, new(-2.5f, 1, 3.5f)), 0, 0.7f);
    }

    [Fact]
    public void The_chase_widens_with_speed_looks_back_on_demand_and_stays_behind_at_a_wreck()
    {
        new RaceSetup { Mode = RaceType.TimeTravel }.Start();
        Autopilot.Engage();
        Run(8);
        Assert.True(Seat.Z < -3);
        Assert.InRange(CameraControl.instance!.Camera.FieldOfView, 65, 90);

        CameraControl.instance.Next();
        Run(4);
        Assert.True(Seat.Z > 3);

        Kill(0, by: -1);
        RunFrames(2);
        // Next had turned the view backward, and the wreck sets it forward again while the follow
        // script lets go.
        Assert.Equal(1, CameraControl.instance.cameraLookForward);
        Assert.True(Find.First<CameraEffects>()!.expFlag);
        Assert.False(CamSmoothFollow.instance!.isFollowing);
        CameraControl.instance.Next(); // which shows nothing now
        Run(5);
        // The press during the wreck had no effect: a look back would have put the rig at a
        // positive Z.
        Assert.InRange(Seat.Z, -12, -3);
        Assert.False(Find.First<CameraEffects>()!.expFlag);
    }

    [Fact]
    public void Reversing_fast_turns_the_view_round_until_the_car_goes_forward_again()
    {
        new RaceSetup { Mode = RaceType.Duel }.Start();
        var director = CameraControl.instance!;
        UserSettings.Instance.usingDriveAssist = false;
        InputFeed.Press(Key.S);
        RunUntil(() => Hub.playerCarHandler.GetSpeed() < -5, 10);
        // Passing 5 backward is not enough to turn the view at once; the next wait gives the turn
        // up to ten seconds.
        Assert.Equal(1, director.cameraLookForward);
        RunUntil(() => director.cameraLookForward < 0, 10);
        Assert.False(ArrowController.IsCamLooking);

        InputFeed.Release(Key.S);
        RunUntil(() => Hub.playerCarHandler.GetSpeed() > 1, 10);
        Assert.Equal(1, director.cameraLookForward);
        Assert.True(ArrowController.IsCamLooking);
    }

    [Fact]
    public void On_a_tilted_device_the_view_rolls_into_the_turn_and_levels_out_again()
    {
        new RaceSetup { Mode = RaceType.TimeTravel }.Start();
        Run(1);
        Assert.False(GlobalClass.Instance.isTiltOn);
        GlobalClass.Instance.isTiltOn = GlobalClass.hasTouchScreen = true;
        UserSettings.Instance.usingDriveAssist = false;
        InputFeed.Press(Key.D);
        Run(0.6f);
        // The roll is measured as a signed turn from level, so an angle of 340 degrees counts as
        // -20.
        Assert.InRange(Maths.TurnBetween(0, Rig.Euler.Z), -45, -5);
        InputFeed.Release(Key.D);
        Run(2);
        Assert.Equal(0, Maths.TurnBetween(0, Rig.Euler.Z), 1.0);
    }

    [Fact]
    public void A_wall_pushes_the_camera_out_along_its_normal()
    {
        var chase = new Node("Rig").Add(new CamSmoothFollow { Enabled = false, Target = new Node("Car") });
        new Node("Wall") { Position = new(1.5f, 0, 0) }.Add(new CollisionBox { Size = new(1, 20, 40) });

        // The wall is 1 wide and centred at 1.5, so its near face is at X = 1. Keeping 1.5 away
        // from it means standing at -0.5, hence a push of -0.5 from X = 0. From X = -1 the gap is
        // already 2, and the push is zero.
        Assert.Equal(-0.5f, chase.WallDetector(new(0, 2, -6), sideDist: 1.5f, minDistToCar: 1.7f).X, 0.01);
        Assert.Equal(Vector3.Zero, chase.WallDetector(new(-1, 2, -6), sideDist: 1.5f, minDistToCar: 1.7f));
    }

    [Fact]
    public void Cars_placed_by_hand_move_to_their_markers_and_turn_on_a_mirrored_grid()
    {
        var (player, enemy) = (new Node("A") { Tag = "Player" }, new Node("B") { Tag = "Enemy" });
        var grid = new Node("Markers") { LocalScale = new(-1, 1, 1) }.With(new GridScript());
        // The mirrored parent turns this marker's X from 2 to -2 in the world, and that is where
        // the enemy must end up; the player takes #7.
        grid.AddChild("#0", new(2, 0, 0));
        grid.AddChild("#7", new(0, 0, -9));
        RunFrames();

        Assert.Equal((new Vector3(0, 0, -9), new Vector3(-2, 0, 0)), (player.Position, enemy.Position));
        Assert.Equal(-1, player.Forward.Z, 0.001);
    }

    [Fact]
    public void The_finish_orbit_circles_a_car_that_drives_itself()
    {
        new RaceSetup { Mode = RaceType.Duel, Laps = 1 }.Start();
        Run(3);
        // In a race of one lap, lap 2 means the player has finished, which starts the orbit
        // without driving to the line.
        Hub.carsInfo[0].LapNumber = 2;
        float yaw = Rig.Euler.Y;
        Run(3);

        // The orbit turns 20 degrees a second, so three seconds make 60.
        Assert.Equal(60, Maths.TurnBetween(yaw, Rig.Euler.Y), 1.0);
        Assert.InRange(Seat.Length(), 4, 10);
    }

    [Fact]
    public void A_sign_turns_its_right_side_to_the_main_camera_and_a_toggler_borrows_the_view()
    {
        var camera = new Node("Camera") { Tag = Camera.MainTag, Position = new(0, 5, -8) }.Add<Camera>();
        var sign = new Node("Sign") { LocalEuler = new(-90, 0, 0) }.With(new LookAtCameraRightHand());
        RunFrames(3);
        // The camera stands 5 up and 8 back. Pointing straight at it would give a Z of about
        // -0.85, so -1 shows that the sign turns level and ignores the height.
        Assert.Equal(-1, sign.Right.Z, 0.001);

        // Adding the toggler switches the main camera off, and deactivating its node has to give
        // the view back.
        var toggler = new Node("Preview").With(new CameraToggler());
        Assert.False(camera.Enabled);
        toggler.Active = false;
        Assert.True(camera.Enabled);
    }
}
