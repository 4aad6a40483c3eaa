/*
 * Tests which contacts the physics reports, and how bodies move because of them, at speeds where
 * one step covers more than the thickness of an obstacle. A test places bodies, attaches a Feeler
 * that counts beginnings and ends and keeps the first contact, and then advances in steps of 0.02
 * s. Many cases repeat with shifted starts, because a hit can be missed at one position within a
 * step and found at another. Speeds are in metres per second; the numbers in some test names are
 * km/h.
 */
namespace Darodo.Engine.Tests;

public sealed class ContactTests : PhysicsTest
{
    [Theory]
    [InlineData(3, 2)]
    [InlineData(3, 10)]
    [InlineData(0.8f, 5)]
    public void A_scrape_along_a_mesh_wall_at_250_begins_once_and_does_not_snag(
        float wallHeight,
        float sidewaysSpeed
    )
    {
        Wall(wallHeight);
        var car = Car(new(-1.5f, 0.6f, 0), new(sidewaysSpeed, 0, 69.4f));
        car.SpinLimit = 1.5f;
        var feeler = car.Node.Add<Feeler>();
        for (int i = 0; i < 150; i++)
        {
            // Keeps pressing the car against the wall for the 3 s, so a contact that ended would
            // point to a bounce or a snag.
            car.Push(new(5, 0, 0), PushKind.Acceleration);
            Step();
        }
        Assert.Equal((1, 0), (feeler.began, feeler.ended));
        Assert.InRange(car.Velocity.Z, 66, 70);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(45)]
    [InlineData(90)]
    public void Nothing_tunnels_at_300_and_the_contact_tells_the_full_speed(float yaw)
    {
        var wall = Wall();
        for (int i = 0; i < 20; i++)
        {
            // A step covers 1.67 m, and 20 starts 0.09 m apart spread over 1.71 m, so the hit
            // falls at points all through a step. The 20 m along Z keep the cars clear of one
            // another.
            var car = Car(new(-10 - 0.09f * i, 1, 20 * i), new(83.3f, 0, 0));
            car.Node.Euler = new(0, yaw, 0);
            var feeler = car.Node.Add<Feeler>();
            Step(25);
            Assert.True(car.Node.Position.X < -0.8f);
            Assert.Same(wall, feeler.first.Other);
            // The relative velocity is the wall's minus the car's, taken before the impact slows
            // the car. The normal points from the wall to the car.
            AssertNear(new(-83.3f, 0, 0), feeler.first.RelativeVelocity);
            AssertNear(Direction.Left, feeler.first.Normal);
            Assert.InRange(feeler.first.Point.X, -0.3f, 0.3f);
        }
    }

    [Theory]
    [InlineData(true, 25)]
    [InlineData(true, 83)]
    [InlineData(false, 50)]
    public void A_car_that_ends_a_step_just_touching_a_wall_is_stopped_by_it(bool isMesh, float speed)
    {
        if (isMesh)
            Wall();
        else
            new Node("Wall") { Position = new(1, 1, 0) }.Add(new CollisionBox { Size = new(2, 4, 600) });
        // The wall's face is at x = 0, so this is where the car's centre is when its side just
        // touches.
        float touching = -CarSize.X / 2;
        // Metres left between car and wall after the first step; a negative gap is a slight
        // overlap.
        float[] gaps = [-1e-4f, -1e-6f, 0, 1e-6f, 1e-5f, 1e-4f, 1e-3f];
        foreach (var (i, gap) in gaps.Index())
        {
            // Starts exactly one step's travel back from the gap. At 25 m/s that is 0.5 m.
            var car = Car(new(touching - gap - speed * Clock.StepLength, 1, 20 * i), new(speed, 0, 0));
            for (int step = 0; step < 5; step++)
            {
                Step();
                Assert.True(car.Node.Position.X - touching < 0.15f, $"It sank in from a gap of {gap} m.");
            }
        }
    }

    [Fact]
    public void A_near_miss_at_speed_is_no_contact()
    {
        Crate(new(1.5f, 0, 20), falls: false);
        var feeler = Car(Vector3.Zero, new(0, 0, 80)).Node.Add<Feeler>();
        // 30 steps at 80 m/s cover 48 m, well past the crate at 20.
        Step(30);
        Assert.Equal(0, feeler.began);
    }

    [Fact]
    public void Both_sides_hear_of_a_contact_and_may_destroy_themselves_in_it()
    {
        var car = Car(Vector3.Zero, new(0, 0, 30));
        var feeler = car.Node.Add<Feeler>();
        var crate = new Node("Crate") { Position = new(0, 0, 10) };
        // The shape sits on a child while the body is on the crate, and the contact must name the
        // crate as the other node.
        crate.AddChild("Shape").Add<CollisionSphere>();
        crate.With(new RigidBody { UsesGravity = false }, new Fragile());
        Step(30);
        Assert.False(crate.IsAlive());
        // The car still hears the contact end, although the crate destroyed itself when it began.
        Assert.Equal((1, 1), (feeler.began, feeler.ended));
        Assert.Same(crate, feeler.first.OtherNode);
        AssertNear(Direction.Back, feeler.first.Normal, 0.05f);
    }

    [Fact]
    public void Surfaces_decide_friction_and_bounce()
    {
        Floor();
        var rough = Crate(new(-5, 0.5f, 0));
        var slick = Crate(new(0, 0.5f, 0));
        var bouncy = Crate(new(5, 2.5f, 3));
        slick.Node.Require<Collider>().Surface = new SurfaceMaterial("Ice", friction: 0);
        bouncy.Node.Require<Collider>().Surface = new SurfaceMaterial("Rubber", bounce: 1);
        rough.Velocity = slick.Velocity = new(0, 0, 3);
        Step(40);
        Assert.InRange(rough.Velocity.Z, -0.05f, 0.05f);
        Assert.InRange(slick.Velocity.Z, 2.95f, 3.05f);
        // At rest the centre would be at 0.5, so more than 0.6 means that the crate is off the
        // floor again.
        Assert.True(bouncy.Node.Position.Y > 0.6f);
    }

    [Theory]
    [InlineData("layer")]
    [InlineData("trigger")]
    public void A_resting_contact_lets_go_when_the_rules_change(string change)
    {
        var below = Crate(Vector3.Zero, new(5, 1, 5));
        below.IsKinematic = true;
        below.Node.Layer = Layers.Opponents;
        var above = Crate(new(0, 1, 0)).Node;
        // Gives the upper crate 3 s to settle, so the change has to release a body that has come
        // to rest.
        Step(150);
        Assert.InRange(above.Position.Y, 0.95f, 1.01f);

        if (change == "layer")
            above.Layer = Layers.PassThrough;
        else
            above.Require<Collider>().IsTrigger = true;
        Step(50);
        Assert.True(above.Position.Y < -2);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_thin_trigger_catches_everything_that_crosses_it_at_110(bool hasBody)
    {
        var gate = new Node("Gate")
            .With(new CollisionBox { Size = new(500, 5, 0.1f), IsTrigger = true })
            .Add<Feeler>();
        // A shot covers 2.2 m a step and the gate is 0.1 m thick. Starts 0.11 m apart spread over
        // 2.09 m, nearly a whole step, so most shots are never inside the gate at the end of one.
        for (int i = 0; i < 20; i++)
        {
            var shot = new Node("Shot") { Position = new(i, 0, -10 - 0.11f * i) };
            shot.Add(new CollisionSphere { Radius = 0.1f });
            if (hasBody)
                shot.Add(new RigidBody { UsesGravity = false, Velocity = new(0, 0, 110) });
            for (int step = 0; step < 10; step++)
            {
                // Without a body nothing moves the shot, so it is moved by hand as far as 110 m/s
                // would take it in a step.
                if (!hasBody)
                    shot.Move(new(0, 0, 2.2f));
                Step();
            }
        }
        Assert.Equal((20, 20), (gate.began, gate.ended));
    }

    [Fact]
    public void A_car_that_turns_as_it_leaves_a_trigger_was_in_it_once()
    {
        var pad = new Node("Pad")
            .With(new CollisionBox { Size = new(3, 1, 3), IsTrigger = true })
            .Add<Feeler>();
        var car = new Node("Car").With(new CollisionBox { Size = CarSize });
        (float Z, float Yaw)[] way = [(-9, 0), (1.71f, 0), (2.71f, 0), (3.71f, 0), (4.71f, 5), (5.71f, 10)]; // out from 3.7 on
        // At 3.71 the car is only 0.01 m clear of the pad. The next step moves and turns it, and
        // turning it at its old place would swing a corner back over the edge, which must not
        // count as a second entry.
        foreach (var (z, yaw) in way)
        {
            (car.Position, car.Euler) = (new(0, 0, z), new(0, yaw, 0));
            Step();
        }
        Assert.Equal((1, 1), (pad.began, pad.ended));
    }

    [Fact]
    public void A_fast_trigger_meets_a_wall_but_a_teleported_one_does_not()
    {
        Wall();
        var shot = new Node("Shot") { Position = new(-5.5f, 1, 1) };
        var feeler = shot.With(new CollisionSphere { Radius = 0.1f, IsTrigger = true }).Add<Feeler>();
        shot.Add(new RigidBody { UsesGravity = false, Velocity = new(110, 0, 0) });
        Step(10);
        // This jump leads back across the wall and must not touch it. The three steps after it
        // cover 6.6 m, too little to reach the wall again.
        shot.Position = new(-50, 1, 1);
        Step(3);
        // The shot enters and leaves without a step in between, so held stays at 0.
        Assert.Equal((1, 0, 1), (feeler.began, feeler.held, feeler.ended));
    }

    sealed class Fragile : Component
    {
        /// <summary>
        /// Destroys the node inside the callback, while the contact is still being reported.
        /// </summary>
        protected override void OnContactBegan(Contact contact) => Node.DestroyNow();
    }
}
