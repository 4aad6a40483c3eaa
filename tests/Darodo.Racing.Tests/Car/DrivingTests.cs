/*
 * Drives whole cars on a test track with keys, pad axes and timed stops, and checks speed,
 * heading, slide and wheel contact against ranges. A test places a car with Park or DriveAt,
 * changes the input or the surroundings, then lets time pass through Run, RunUntil or Peak. Peak
 * returns the highest value its reading took, so a lowest value is found by negating the reading.
 * Setting Controller.IsActive after Park sends the car off, and Kmh is negative in reverse.
 */
namespace Darodo.Racing.Tests.Car;

public sealed class DrivingTests : ProvingGround
{
    const int TopGear = 6;

    public static TheoryData<CarIDs, bool> OneOfEachKind =>
        new()
        {
            { CarIDs.Necrolancer, false },
            { CarIDs.Prickly, false },
            { CarIDs.Panthera, true },
        };

    [Fact]
    public void Every_car_waits_level_and_leaves_the_slippery_grid_before_it_counts_as_stuck()
    {
        // Counts through the enum by number, so the models from Necrolancer to Car35 have to be
        // consecutive.
        for (var model = CarIDs.Necrolancer; model <= CarIDs.Car35; model++)
        {
            Assert.Equal(model, CarPhysics.Instance.GetCarPhysics((int)model).carID);
            Park(model);
            Assert.InRange(Car.Position.Length(), 0, 0.01f);
            Assert.InRange(Vectors.Angle(Car.Up, Direction.Up), 0, 0.2f);
            Run(1.5f);
            Assert.True(Body.IsFrozen);

            Car.Require<KCAxles>().TemporaryFrictionChange(0.1f, 2);
            Controller.IsActive = true;
            RunUntil(() => Kmh > 18, withinSeconds: 0.92f);
        }
    }

    [Theory]
    [MemberData(nameof(OneOfEachKind))]
    public void A_car_shifts_up_to_its_cap_then_brakes_reverses_and_drives_on(CarIDs model, bool tuned)
    {
        float cap = (tuned ? Tuned : Stock).TopSpeed;
        Park(model, tuned);
        Controller.IsActive = true;
        RunUntil(() => Kmh > cap - 1, withinSeconds: 9);
        Assert.InRange(Peak(3, () => MathF.Abs(Kmh - cap)), 0, 2.5f);
        Assert.Equal(TopGear, Drivetrain.gear);

        Hold(Key.S, true);
        // The time allowed grows with the speed: a cap of 180 gives 3 s, a mean loss of 60 km/h
        // per second. The key stays down afterwards, and the same key then drives the car
        // backwards.
        RunUntil(() => Kmh < 2, withinSeconds: cap / 60);
        RunUntil(() => Kmh < -25, withinSeconds: 1.5f);
        Hold(Key.S, false);
        RunUntil(() => Kmh > 40, withinSeconds: 3);
        Assert.InRange(Vectors.Angle(Car.Forward, Direction.Forward), 0, 2);
    }

    [Theory]
    [InlineData(CarIDs.Necrolancer, false, 1)]
    [InlineData(CarIDs.Necrolancer, false, -1)]
    [InlineData(CarIDs.Prickly, false, -1)]
    [InlineData(CarIDs.Panthera, true, 1)]
    public void Taps_on_a_key_hold_a_60_metre_bend_at_125(CarIDs model, bool tuned, int side)
    {
        DriveAt(125, model, tuned);
        var centre = Car.Position + Car.Right * 60 * side;
        float worstSlide = 0f;
        float worstMiss = Peak(
            10,
            () =>
            {
                // Looks 0.35 s ahead, about 12 m at 125 km/h. For a car exactly on the arc that
                // point lies some 61.2 m from the centre, beyond 60.5, so the key goes down; once
                // the car points far enough inwards it comes up again.
                var ahead = Car.Position + Body.Velocity * 0.35f;
                Hold(side > 0 ? Key.D : Key.A, Vector3.Distance(ahead, centre) > 60.5f);
                worstSlide = MathF.Max(worstSlide, Slide);
                return MathF.Abs(Vector3.Distance(Car.Position, centre) - 60);
            }
        );
        Assert.InRange(worstMiss, 0, 3);
        Assert.InRange(worstSlide, 0, 10);
        Assert.True(Kmh > 120);
    }

    [Theory]
    [MemberData(nameof(OneOfEachKind))]
    public void Swerving_and_braking_flat_out_does_not_spin_a_car(CarIDs model, bool tuned)
    {
        DriveAt((tuned ? Tuned : Stock).TopSpeed, model, tuned);
        for (int swerve = 0; swerve < 8; swerve++)
        {
            // Gives -1, 1, -1 and so on, full lock each way; the last swerve, number 7, goes to 1
            // with the brake on.
            InputFeed.MovePadAxis(PadAxis.LeftX, swerve % 2 * 2 - 1);
            Hold(Key.S, swerve == 7);
            Assert.InRange(Peak(0.8f, () => Slide), 0.5f, 15);
        }
    }

    [Theory]
    [InlineData(14)]
    [InlineData(45)]
    [InlineData(80)]
    public void A_car_lands_a_jump_and_goes_on_shifting(float rampDistance)
    {
        Slab(new(0, 0.2f, rampDistance), new(10, 1, 8)).Euler = new(-10, 0, 0);
        Park();
        Controller.IsActive = true;
        RunUntil(() => !Dynamics.OneWheelOnGround());
        RunUntil(
            () => Drivetrain.gear == TopGear && Kmh > 129 && Dynamics.AllWheelsOnGround(),
            withinSeconds: 9
        );
        Assert.InRange(Vectors.Angle(Car.Forward, Direction.Forward), 0, 3);
    }

    [Fact]
    public void An_up_shift_that_falls_due_during_the_delay_is_put_off_until_the_revs_have_dropped()
    {
        DriveAt(50);
        // With the up-shift point this low, the revs can pass it again while the one-second delay
        // runs; the gear must then stay the same over four more seconds.
        Drivetrain.shiftUpRPM = 2000;
        Drivetrain.shiftDownRPM = 1000;
        Drivetrain.shiftTime = 1;
        Run(4);
        int gear = Drivetrain.gear;
        Run(4);
        Assert.Equal(gear, Drivetrain.gear);

        // Lifting the shift point puts the revs below it without slowing the car. The 1.6 s
        // outlast the 1 s delay, so putting 2000 back lets the next shift through.
        Drivetrain.shiftUpRPM = Drivetrain.maxRPM;
        Run(1.6f);
        Drivetrain.shiftUpRPM = 2000;
        RunUntil(() => Drivetrain.gear == gear + 1, withinSeconds: 2);
    }

    [Fact]
    public void A_glancing_blow_turns_a_car_along_the_wall_without_stopping_it()
    {
        DriveAt(130);
        var wall = Slab(Car.Position + new Vector3(0, 1, 30), new(2, 4, 400), Layers.Default);
        wall.Euler = new(0, 20, 0);
        // Negated, so the peak is the slowest moment: the car may not fall below 85 km/h.
        Assert.InRange(Peak(3, () => -Kmh), -130, -85);
        Assert.InRange(Vectors.Angle(Car.Forward, wall.Forward), 0, 12);
        Assert.True(Dynamics.AllWheelsOnGround());
    }

    [Fact]
    public void The_left_trigger_brakes_and_reverses()
    {
        DriveAt(60);
        InputFeed.MovePadAxis(PadAxis.LeftTrigger, 1);
        RunUntil(() => Kmh < -25, withinSeconds: 3);
        InputFeed.MovePadAxis(PadAxis.LeftTrigger, 0);
        RunUntil(() => Kmh > 40, withinSeconds: 3);
    }

    [Fact]
    public void A_car_held_in_place_by_taps_on_the_brake_then_drives_on()
    {
        DriveAt(40);
        for (int stop = 0; stop < 20; stop++)
        {
            // Each stop is one frame longer than the last, from 100 to 119, so the brake is let go
            // at a different moment each time.
            for (int frame = 0; frame < 100 + stop; frame++)
            {
                // Braking only above 1 km/h keeps the held key from turning into reverse.
                Hold(Key.S, Kmh > 1);
                RunFrames();
            }
            Hold(Key.S, false);
            RunUntil(() => Kmh > 30, withinSeconds: 4);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    public void A_waiting_car_does_not_creep_down_a_slope(float yaw)
    {
        Park();
        Slab(new(0, 20, 0), new(100, 1, 100)).Euler = new(12, 0, 0);
        Car.SetPose(new(0, 20.6f, 0), Rotations.FromEuler(12, 0, 0) * Rotations.FromEuler(0, yaw, 0));
        Controller.IsActive = true;
        Controller.IsActive = false;
        Run(1.5f);
        var rest = Car.Position;
        Run(1.4f);
        // The body must be awake here, or the lack of creep would show a frozen body and not the
        // hold of the tyres.
        Assert.False(Body.IsFrozen);
        Assert.True(Dynamics.AllWheelsOnGround());
        Assert.InRange(Vector3.Distance(rest, Car.Position), 0, 0.02f);
    }

    [Fact]
    public void On_oil_the_brakes_let_go_of_a_wheel_before_it_locks()
    {
        DriveAt(120);
        Car.Require<KCAxles>().TemporaryFrictionChange(0.9f, 3);
        Hold(Key.S, true);
        // slipRatio goes negative under braking, so the negated minimum belongs to the wheel
        // nearest to locking.
        Assert.InRange(Peak(1, () => -Dynamics.axles.allWheels.Min(wheel => wheel.slipRatio)), 0, 0.5f);
    }

    [Fact]
    public void A_rolled_car_is_set_back_on_its_wheels()
    {
        Park();
        Controller.IsActive = true;
        Car.SetPose(new(0, 3, 0), Rotations.FromEuler(40, 0, 150));
        Run(2.5f);
        Assert.True(Dynamics.AllWheelsOnGround());
        Assert.InRange(Vectors.Angle(Car.Up, Direction.Up), 0, 3);
    }

    [Fact]
    public void Oil_carries_a_car_wide_and_then_wears_off()
    {
        DriveAt(120);
        Hold(Key.D, true);
        Run(2);
        float dry = Cornering();
        Car.Require<KCAxles>().TemporaryFrictionChange(0.9f, 3);
        Run(0.2f);
        Assert.InRange(Cornering() / dry, 0.1f, 0.6f);
        // 3 s of oil less the 0.2 s already run leaves 2.8 s, so 5 s also give the car time to
        // settle back into its bend.
        Run(5);
        Assert.InRange(Cornering() / dry, 0.95f, 1.05f);

        float Cornering() => Dynamics.GetCentrifugalAccel();
    }

    [Fact]
    public void A_spin_on_oil_becomes_a_fishtail()
    {
        DriveAt(120);
        Car.Require<KCAxles>().TemporaryFrictionChange(0.9f, 3);
        Body.AngularVelocity = Direction.Up * 3;

        Assert.InRange(Peak(3, () => Slide), 25, 70);
        // Read after the 3 s of Peak have passed, so the slide has to have died down by then.
        Assert.True(Slide < 15 && Kmh > 80, $"{Slide} degrees at {Kmh} km/h");
    }

    [Fact]
    public void A_timed_stop_brakes_and_then_gives_the_car_back()
    {
        DriveAt(130);
        Controller.StopMotor(1);
        Run(1);
        Assert.InRange(Kmh, 30, 90);
        RunUntil(() => Kmh > 125, withinSeconds: 8);
    }

    [Fact]
    public void A_timed_stop_also_stops_a_car_that_is_backing_up()
    {
        Park();
        Controller.IsActive = true;
        Hold(Key.S, true);
        RunUntil(() => Kmh < -30);
        Controller.StopMotor(1);
        Run(0.8f);
        // Still inside the 1 s stop, with the reverse key held; the upper limit catches a stop
        // that pushes the car forwards.
        Assert.InRange(Kmh, -10, 1);
    }

    [Fact]
    public void A_driving_car_allocates_nothing()
    {
        DriveAt(100);
        Hold(Key.D, true);
        // Lets first-use allocations happen before the count starts.
        Run(1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Run(5);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
    }
}
