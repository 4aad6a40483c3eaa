/*
 * Puts a car's engine and gearbox into states written straight into the drivetrain's fields, then
 * checks how they behave over simulated time. Each test places the car first, with Park, DriveAt
 * or ParkWithManualGearbox, and only then overwrites the fields. Run, RunFrames and RunUntil move
 * time on, and Hold works the keys between those steps. The results are read back as rpm, gear,
 * speed, throttle or the state of a sound.
 */
namespace Darodo.Racing.Tests.Car;

/// <summary>What a race never asks of the engine and the gearbox, but a developer's set-up can.</summary>
public sealed class DrivetrainTests : ProvingGround
{
    [Fact]
    public void A_stalled_engine_stays_dead_until_the_starter_has_turned_it_over()
    {
        ParkWithManualGearbox();
        var starter = SourceOf(Listen(), CarSounds.StartEngine);
        Drivetrain.canStall = true;
        Drivetrain.engineAngularVelo = 0;
        Drivetrain.rpm = 0;
        Run(1);
        Assert.Equal(0, Drivetrain.rpm);

        // The key stays down to the end of the test, so the starter's sound must stop because the
        // engine passed minRPM, not because the key was let go.
        Hold(Key.I, true);
        RunFrames(2);
        Assert.True(starter is { IsPlaying: true, Volume: > 0 });
        RunUntil(() => Drivetrain.rpm > Drivetrain.minRPM, withinSeconds: 3);
        RunFrames(2);
        Assert.False(starter.IsPlaying);
    }

    [Fact]
    public void A_manual_gearbox_changes_gear_only_while_the_clutch_is_open()
    {
        ParkWithManualGearbox();
        Drivetrain.autoClutch = false;
        Run(0.1f);
        Drivetrain.Shift(Drivetrain.first);
        Run(0.5f);
        Assert.Equal(Drivetrain.neutral, Drivetrain.gear);

        Hold(Key.LeftShift, true);
        Run(0.1f);
        Drivetrain.Shift(Drivetrain.first);
        Run(0.5f);
        // First gear is in, yet the open clutch passes no drive: the speed must round to 0 km/h
        // until the key is released.
        Assert.Equal((Drivetrain.first, 0), (Drivetrain.gear, Maths.Round(Kmh)));
        Hold(Key.LeftShift, false);
        RunUntil(() => Kmh > 20, withinSeconds: 3);
    }

    [Fact]
    public void A_car_that_was_left_without_power_pulls_away_once_it_has_some()
    {
        DriveAt(50);
        float power = Drivetrain.powerMultiplier;
        Drivetrain.powerMultiplier = 0;
        Run(1);
        Drivetrain.powerMultiplier = power;
        // Turns km/h into m/s: a top speed of 180 would give 50.
        Drivetrain.maxAllwdVelo = Stock.TopSpeed / 3.6f;
        RunUntil(() => Kmh > 100, withinSeconds: 5);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(0.1f, true)]
    public void The_rev_limiter_holds_the_engine_or_cuts_the_throttle(float seconds, bool cuts)
    {
        ParkWithManualGearbox();
        Drivetrain.revLimiter = true;
        Drivetrain.revLimiterTime = seconds;
        Run(2);
        // Peak returns the highest reading. For a maxRPM of 7000 the holding limiter may reach
        // 7007, the cutting one 8400.
        Assert.InRange(Peak(1, () => Drivetrain.rpm) / Drivetrain.maxRPM, 0.999f, cuts ? 1.2f : 1.001f);
        // The highest negated throttle is the lowest throttle with its sign turned round, so it is
        // 0 only if the throttle closed at some moment.
        Assert.Equal(cuts, Peak(1, () => -Drivetrain.throttle) == 0);
    }

    [Theory]
    [InlineData(Transmissions.FWD, WheelPos.FRONT_LEFT, WheelPos.FRONT_RIGHT)]
    [InlineData(Transmissions.RWD, WheelPos.REAR_LEFT, WheelPos.REAR_RIGHT)]
    public void One_axle_can_drive_the_car(Transmissions layout, WheelPos left, WheelPos right)
    {
        Park();
        Drivetrain.SetTransmission(layout);
        Controller.IsActive = true;
        Assert.Equal([left, right], Drivetrain.poweredWheels.Select(wheel => wheel.wheelPos));
        RunUntil(() => Kmh > 60, withinSeconds: 8);
    }

    [Fact]
    public void External_control_switches_every_controller_off_and_an_unknown_name_changes_nothing()
    {
        DriveAt(50);
        Dynamics.SetController("pedals");
        Assert.True(Dynamics.axisCarController!.Enabled);

        Dynamics.SetController("external");
        Run(0.1f);
        Assert.All<KCCarController?>(
            [Dynamics.axisCarController, Dynamics.mobileCarController, Dynamics.aiCarController],
            controller => Assert.False(controller!.Enabled)
        );
        Assert.Equal(0, Drivetrain.throttle);
    }

    /// <summary>In neutral, with the throttle open.</summary>
    void ParkWithManualGearbox()
    {
        Park();
        Drivetrain.automatic = false;
        Drivetrain.gear = Drivetrain.neutral;
        Controller.IsActive = true;
    }
}
