/*
 * Switches on or attaches one aid or extra at a time and checks its effect while the car drives,
 * steers or crashes. Tests of driving aids set fields on the proving ground's Controller after
 * DriveAt has brought the car to speed. The other extras are added to the car as components, or to
 * bare nodes with a rigid body where no whole car is needed. Input is held through Hold, and
 * simulated time must pass before a result can be read.
 */
namespace Darodo.Racing.Tests.Car;

/// <summary>The aids and extras that the shipped cars have switched off or do not carry.</summary>
public sealed class CarFittingTests : ProvingGround
{
    [Fact]
    public void Traction_control_lifts_on_a_slippery_road()
    {
        DriveAt(30, tuned: true);
        Drivetrain.maxAllwdVelo = 60;
        Controller.TCS = true;
        // With no slip allowed, the slightest spin on the road made slippery below sets the aid
        // off, provided the car is above the minimum velocity.
        Controller.TCSAllowedSlip = 0;
        Controller.TCSMinVelocity = 20;
        Car.Require<KCAxles>().TemporaryFrictionChange(0.1f, 30);
        RunUntil(() => Controller.TCSTriggered, withinSeconds: 1);
        Assert.InRange(Controller.throttle, 0, 0.9f);
    }

    [Fact]
    public void Steer_assistance_takes_lock_away_at_the_limit()
    {
        DriveAt(125);
        Hold(Key.D, true);
        Run(2);
        // Taken with the same key held and the aid still off, as the measure for the ratio below.
        // That ratio must show less lock, but neither none nor the opposite one.
        float free = Controller.steering;
        Controller.steerAssistance = true;
        Controller.SteerAssistanceMinVelocity = 20;
        Run(2);
        Assert.InRange(Controller.steering / free, 0.05f, 0.95f);
    }

    [Fact]
    public void The_mouse_steers_by_its_place_and_its_buttons_are_the_pedals()
    {
        Park();
        var mouse = Car.Add(new KCMouseCarController());
        Dynamics.SetController(KCCarDynamics.Controller.mouse);
        mouse.IsActive = true;
        // Three quarters of the width is halfway from the centre to the right edge, so the car
        // must drift towards +X.
        InputFeed.MovePointer(new(Screen.Width * 0.75f, 100));
        Hold(Key.MouseLeft, true);
        Run(2);
        Assert.True(Kmh > 20 && Car.Position.X > 0.5f, $"{Kmh} km/h at {Car.Position}");
    }

    [Fact]
    public void The_steering_wheel_brake_lamps_and_rattle_follow_the_driver()
    {
        DriveAt(100);
        var lamps = new Material(Shader.Unlit).Set("_Intensity", 0f);
        var wheel = Car.AddChild("Steering wheel")
            .With(new KCSteeringWheel { carController = Controller, maxSteeringAngle = 90 });
        var body = Car.AddChild("Body");
        Car.Add(new KCBrakeLights { carController = Controller, brakeLights = lamps });
        Car.Add(
                new CarNCameraShake
                {
                    carCase = body,
                    carIsShaking = true,
                    carOffset = new(0.1f),
                    carDumping = 20,
                }
            )
            .Init();

        Hold(Key.D, true);
        // The body must visibly shake, yet stay within the order of the 0.1 offset it was given.
        Assert.InRange(Peak(1, () => body.LocalPosition.Length()), 0.002f, 0.07f);
        Assert.Equal(90 * Controller.steering, wheel.LocalEuler.Z, 1f);
        Hold(Key.S, true);
        Run(0.3f);
        // The wide tolerance leaves room for lamps that have not quite finished changing after 0.3
        // seconds.
        Assert.Equal(1, lamps.GetFloat("_Intensity"), 0.21f);
        Hold(Key.S, false);
        Run(0.3f);
        Assert.Equal(0, lamps.GetFloat("_Intensity"), 0.21f);
    }

    [Fact]
    public void A_crash_dents_a_mesh_collider_and_a_repair_gives_it_its_shape_back()
    {
        var whole = Shapes.Box(2, 1, 4).ToMesh("Hull");
        var wreck = new Node("Wreck") { Position = new(0, 3, 0), Layer = Layers.Player };
        wreck.Add(new RigidBody { Mass = 1000 }).Velocity = Direction.Forward * 30;
        var hull = wreck.Add(new CollisionMesh { Mesh = whole });
        var damage = wreck.Add(
            new KCCarDamage
            {
                meshCollider = hull,
                deformRadius = 1.5f,
                maxDeform = 0.2f,
            }
        );
        Slab(new(0, 0, 6), new(40, 20, 2), Layers.Default);
        Run(0.3f);

        // The nose corners start at Z 2 and may give way by maxDeform at most, 2 - 0.2 = 1.8.
        Assert.InRange(hull.Mesh!.Positions.Where(corner => corner.Z > 0).Min(corner => corner.Z), 1.79f, 1.9f);
        // The mesh passed in must keep its shape, so the collider has to be dented in a copy.
        Assert.All(whole.Positions, corner => Assert.Equal(2, MathF.Abs(corner.Z), 0.001f));
        damage.repair = true;
        // One call is enough here, and the comparison is exact: the collider gets its shape back
        // at once.
        RunFrames();
        Assert.Equal(whole.Positions, hull.Mesh.Positions);
    }

    [Fact]
    public void A_plain_wheels_mesh_stands_on_the_road_and_turns_as_its_read_out_says()
    {
        var cart = new Node("Cart") { Position = new(0, 0.6f, 0), Layer = Layers.Player };
        cart.Add(new RigidBody { Mass = 200 });
        var wheel = cart.AddChild("Wheel").Add(new RayWheel { MotorTorque = -200 });
        var mesh = new Node("Tyre").Add(new WheelAlignment_Script { CorrespondingCollider = wheel });
        var readOut = cart.Add(new DrivingSpeed { myWheelCollider = wheel });
        Run(0.3f);

        // The road lies at height 0, so a wheel standing on it has its centre one radius up.
        Assert.Equal(wheel.Radius, mesh.Node.Position.Y, 0.03f);
        Assert.True(mesh.RotationValue < 0);
        // Negative torque turns the wheel backwards, yet the read-out shows three digits without a
        // sign.
        Assert.Matches("^00[1-9]$", readOut.Text);
    }
}
