/*
 * Exercises the tuning window, cameras, dashboard and small visual helpers around a parked car.
 * The constructor parks the car, and xUnit builds a new instance for each test, so this happens
 * before each one. Tests that need the window call BindWindow, which waits for the window to bind
 * to the car and then runs 2 s more. RunUntil returns the time it waited, which several tests
 * compare with an expected delay.
 */
namespace Darodo.Racing.Tests.Developer;

public sealed class DemoSceneTests : ProvingGround
{
    public DemoSceneTests() => Park();

    [Fact]
    public void The_handbrake_suspends_the_aids_and_only_the_anti_lock_brakes_return_at_once()
    {
        Dynamics.SetController(KCCarDynamics.Controller.mouse);
        Controller.IsActive = true;
        // Off before the window binds and still off at the end: giving the aids back must not
        // switch on one that was off.
        Controller.steerAssistance = false;
        BindWindow();

        Hold(Key.MouseMiddle, true);
        Run(0.5f);
        Assert.Equal((false, false, true), (Controller.ABS, Controller.ESP, Controller.TCS));
        Hold(Key.MouseMiddle, false);
        RunFrames(2);
        Assert.Equal((true, false), (Controller.ABS, Controller.ESP));

        Assert.Equal(2, RunUntil(() => Controller.ESP), 0.1f);
        Assert.False(Controller.steerAssistance);
    }

    [Fact]
    public void With_shift_held_the_reset_key_repairs_the_car_where_it_stands()
    {
        var damage = Car.Add<KCCarDamage>();
        BindWindow();
        var place = Car.Position;

        Hold(Key.LeftShift, true);
        InputFeed.Tap(Key.R);
        RunFrames(2);

        Assert.Equal((true, place), (damage.repair, Car.Position));
    }

    [Fact]
    public void The_chase_view_stands_back_from_a_truck_with_a_trailer()
    {
        var rig = new Node("Camera") { Tag = Camera.MainTag }.Add<KCCarCameras>();
        rig.Node.Add<KCCarCamerasController>();
        var starter = new Node("Starter").Add(new KCStartGame { cars = [Car] });
        RunFrames();
        float alone = rig.distance;

        Car.With(new TrailerHitch()).Tag = "Truck";
        // Called once the hitch and the tag are in place; the view must then stand 1.5 * 6 = 9
        // further back.
        starter.ChangeCar(0, -1);

        Assert.Equal(alone + 1.5f * 6, rig.distance, 0.01f);
    }

    [Fact]
    public void A_warning_lamp_is_drawn_only_while_its_aid_works()
    {
        Controller.Enabled = false;
        var lamp = Texture.Paint(100, 100, (_, _) => Color.Red);
        new Node("Camera").Add(new Camera { Background = Color.Black });
        new Node("Dashboard").Add(
            new KCDashBoard
            {
                carController = Controller,
                TCS = lamp,
                ABS = lamp,
                ESP = lamp,
                dashboardLightsDocking = KCDashBoard.Docking.Right,
            }
        );
        Controller.ABSTriggered = true;
        RunFrames();

        // At a tenth of the screen size a 100-pixel lamp is 10 wide, so 25, 15 and 5 pixels from
        // the right fall in the middle of the three lamps.
        var picture = Snapshot.OfWorld(Screen.Width / 10, Screen.Height / 10);

        Assert.Equal(
            [false, true, false],
            ((int[])[25, 15, 5]).Select(fromRight => picture.GetPixel(picture.Width - fromRight, 5).R > 0.5f)
        );
    }

    [Fact]
    public void A_part_is_nudged_out_and_back_after_a_gear_change()
    {
        var part = Car.AddChild("Driver")
            .With(new Testing { gearChangReact = true, gearChangeInitOffset = Direction.Up });
        Controller.IsActive = true;

        // Waits for the change to begin, as otherwise the next wait would be over at once.
        RunUntil(() => Drivetrain.changingGear);
        RunUntil(() => !Drivetrain.changingGear);

        Assert.Equal(0.5f, RunUntil(() => part.LocalPosition.Y > 0.999f), 0.05f);
        RunUntil(() => part.LocalPosition.Y < 0.001f, 1.5f);
    }

    [Fact]
    public void A_glow_dims_when_seen_aslant_and_a_sign_faces_the_camera()
    {
        new Node("Camera") { Tag = Camera.MainTag, Position = new(0, 3, 4) }.Add<Camera>();
        var glow = Primitives.Cube(new Node("Glow")).With(new ColorCorrection());
        var sign = new Node("Sign").With(new LookAtCam());

        RunFrames();

        // The camera is 5 away at (0, 3, 4), so the unit direction to it is (0, 0.6, 0.8): the
        // glow takes the upward part, 0.6, and the sign faces along the whole.
        Assert.Equal(0.6f, glow.Require<Renderer>().Material.GetColor("_TintColor").G, 0.001f);
        Assert.InRange(Vector3.Distance(new(0, 0.6f, 0.8f), sign.Forward), 0, 0.001f);
    }

    [Fact]
    public void The_decal_baker_keeps_its_camera_off_and_gives_the_main_one_back()
    {
        // Starts off, so finding it on later shows that the routine switched it on.
        var main = new Node("Camera") { Tag = Camera.MainTag }.Add(new Camera { Enabled = false });
        var own = new Node("Baker").Add<Camera>();
        var baker = own.Node.Add<textureGenerator>();

        baker.StartRoutine(baker.stopNitroAfterDelay(1));

        Assert.Equal(1, RunUntil(() => main.Enabled), 0.05f);
        Assert.False(own.Enabled);
    }

    void BindWindow()
    {
        var window = new Node("Tuning").Add(new KCSettingsMenu { selectedCar = Car });
        RunUntil(() => window.IsBound);
        Run(2);
    }
}
