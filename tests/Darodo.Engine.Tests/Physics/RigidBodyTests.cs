/*
 * Checks how rigid bodies answer pushes, gravity, contacts, sleep and wheels, with numbers that
 * can be worked out by hand. A step lasts 0.02 s and a crate has a mass of 10 unless the test
 * changes it. Pushes are only gathered when called and act in the next Step, so each test pushes
 * first, steps, and then reads velocity or pose.
 */
namespace Darodo.Engine.Tests;

public sealed class RigidBodyTests : PhysicsTest
{
    /// <summary>
    /// The push is 100 on a mass of 10. A force gives 100 * 0.02 / 10 = 0.2, an impulse 100 / 10 =
    /// 10, an acceleration 100 * 0.02 = 2, and a velocity change the full 100.
    /// </summary>
    [Theory]
    [InlineData(PushKind.Force, 0.2f)]
    [InlineData(PushKind.Impulse, 10)]
    [InlineData(PushKind.Acceleration, 2)]
    [InlineData(PushKind.VelocityChange, 100)]
    public void A_push_acts_once_in_the_next_step_and_nothing_damps_it(PushKind kind, float speed)
    {
        var crate = Crate(Vector3.Zero, falls: false);
        crate.Push(new(100, 0, 0), kind);
        Step();
        // The new velocity already moves the body in the same step, so the position is one whole
        // step ahead.
        AssertNear(new(speed * 0.02f, 0, 0), crate.Node.Position);
        Step(200);
        AssertNear(new(speed, 0, 0), crate.Velocity);
    }

    [Fact]
    public void A_push_off_centre_turns_the_body_up_to_its_spin_limit()
    {
        var crate = Crate(Vector3.Zero, falls: false);
        crate.Inertia = new(1, 5, 1);
        // The arm (0, 0, 1) × the push (10, 0, 0) gives a turn of 10 about y, and an inertia of 5
        // makes that a spin of 2.
        crate.PushAt(new(10, 0, 0), new(0, 0, 1), PushKind.Impulse);
        Step();
        AssertNear(new(0, 2, 0), crate.AngularVelocity);
        Assert.True(crate.Node.Forward.X > 0);

        // Unlimited, this would add 1000 / 5 = 200; the body must stop at 7.
        crate.Twist(new(0, 1000, 0), PushKind.Impulse);
        Step();
        AssertNear(new(0, 7, 0), crate.AngularVelocity);
    }

    [Fact]
    public void Pushes_do_not_pile_up_on_a_frozen_body()
    {
        var crate = Crate(Vector3.Zero);
        crate.IsFrozen = true;
        for (int i = 0; i < 100; i++)
        {
            crate.Push(new(1000, 0, 0));
            Step();
        }
        Assert.Equal(Vector3.Zero, crate.Node.Position);
        crate.IsFrozen = false;
        Step();
        // One step of gravity is all that may show: the hundred pushes made while frozen must be
        // dropped, not stored.
        AssertNear(Physics.Gravity * 0.02f, crate.Velocity);
    }

    [Fact]
    public void A_blast_weakens_towards_its_radius()
    {
        var near = Crate(new(3, 0, 0), falls: false);
        var far = Crate(new(-12, 0, 0), falls: false);
        // Distance counts to the crate's surface, not its centre: 2.5 of 10 leaves 75 of the 100,
        // and a mass of 10 makes that 7.5. The far crate's face is at 11.5, beyond the radius.
        near.Blast(100, Vector3.Zero, 10, kind: PushKind.Impulse);
        far.Blast(100, Vector3.Zero, 10, kind: PushKind.Impulse);
        Step();
        AssertNear(new(7.5f, 0, 0), near.Velocity, 0.01f);
        Assert.Equal(Vector3.Zero, far.Velocity);
    }

    [Fact]
    public void Moving_the_centre_of_mass_disturbs_neither_pose_nor_contact()
    {
        Floor();
        var crate = Crate(new(0, 0.5f, 3));
        var feeler = crate.Node.Add<Feeler>();
        Step(20);
        var rest = crate.Node.Position;
        for (int i = 0; i < 100; i++)
        {
            crate.CentreOfMass = new(0, i % 2 * -0.3f, 0);
            // Keeps the crate from sleeping, so that each shift of the centre is really simulated.
            crate.Wake();
            Step();
        }
        AssertNear(rest, crate.Node.Position, 0.02f);
        Assert.Equal((1, 0), (feeler.began, feeler.ended));
    }

    [Fact]
    public void A_resting_body_sleeps_and_falls_when_its_floor_goes()
    {
        var floor = Floor();
        var crate = Crate(new(0, 1, 3));
        var feeler = crate.Node.Add<Feeler>();
        Step(200);
        Assert.True(crate.IsAsleep);
        // Falling asleep must not count as the end of the contact.
        Assert.Equal((1, 0), (feeler.began, feeler.ended));

        floor.Node.Destroy();
        // The sleeping crate gets no push or Wake, so losing its floor has to wake it and end the
        // touch.
        Step(50);
        Assert.True(crate.Node.Position.Y < -2);
        Assert.Equal(1, feeler.ended);
    }

    [Fact]
    public void A_body_can_be_given_and_taken_at_run_time()
    {
        var prop = new Node("Prop");
        // The shape sits on a child, so the new body has to find colliders below its own node, and
        // give them up again when destroyed.
        var collider = prop.AddChild("Shape").Add<CollisionSphere>();
        Step();
        var body = prop.Add<RigidBody>();
        Step(25);
        Assert.Same(body, collider.Body);
        body.DestroyNow();
        float height = prop.Position.Y;
        Step(25);
        // Half a second of falling is a little over 1.2. The height was read before the last 25
        // steps, so the ray also shows that the shape stayed there without its body.
        Assert.InRange(height, -1.4f, -1.1f);
        Assert.True(Physics.CastRay(new(-5, height, 0), Direction.Right, out var hit));
        Assert.Null(hit.Body);
    }

    [Fact]
    public void Ray_wheels_carry_drive_and_stop_a_cart()
    {
        Floor();
        var cart = Crate(new(0, 1, 0), new(1.6f, 0.4f, 3));
        cart.Mass = 1000;
        Vector3[] corners =
        [
            new(-0.7f, 0, -1.2f),
            new(0.7f, 0, -1.2f),
            new(-0.7f, 0, 1.2f),
            new(0.7f, 0, 1.2f),
        ];
        var wheels = corners
            .Select(at => cart.Node.AddChild("Wheel", at).Add(new RayWheel { MotorTorque = 200 }))
            .ToList();
        Step(150);
        Assert.InRange(cart.Velocity.Z, 5, 7);
        // Lying on the floor, the cart's centre would be at 0.2, half its height, so this range
        // shows that the wheels carry it.
        Assert.InRange(cart.Node.Position.Y, 0.55f, 0.61f);

        wheels.ForEach(wheel =>
        {
            wheel.MotorTorque = 0;
            wheel.BrakeTorque = 1000;
        });
        Step(100);
        AssertNear(Vector3.Zero, cart.Velocity, 0.05f);
    }

    [Fact]
    public void A_busy_step_allocates_nothing()
    {
        Floor();
        Wall();
        new Node("Zone").Add(new CollisionBox { Size = new(50), IsTrigger = true });
        var crates = Enumerable.Range(0, 10).Select(i => Crate(new(-1, 1, 2 * i))).ToArray();
        // The first run is a warm-up: it takes the one-time costs, such as compiling methods and
        // growing buffers, out of the measurement.
        Run();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Run();
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2000);

        void Run()
        {
            for (int i = 0; i < 400; i++)
            {
                foreach (var crate in crates)
                {
                    // Presses the crates against the wall and drags them along it, turning round
                    // every 50 steps, so contacts keep changing.
                    crate.Push(new(100, 0, i % 100 < 50 ? 130 : -130));
                    Physics.CastRay(crate.Node.Position, Direction.Down, triggers: true);
                }
                Step();
            }
        }
    }
}
