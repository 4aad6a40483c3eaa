/*
 * Drives one car on the test circuit and swaps its driver through SwitchPlayerAuto while something
 * awkward is going on. The constructor places the car and marks it as the player's; xUnit builds a
 * new instance for each test case, so cases do not share it. A test brings the car into a state,
 * switches, lets the clock run and then judges speed or gear.
 */
namespace Darodo.Racing.Tests.Car;

/// <summary>The button that hands the player's car to the computer driver and takes it back, pressed at awkward moments.</summary>
public sealed class AutopilotTests : SquareCircuit
{
    readonly CarHandler car;

    public AutopilotTests()
    {
        car = AddCar(Vector3.Zero);
        car.aiDriverController.IsPlayer = true;
    }

    /// <summary>
    /// One click leaves the computer at the wheel, two give it back to the player.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_car_that_is_not_released_yet_waits_whoever_drives(int clicks)
    {
        Run(0.5f);
        for (int i = 0; i < clicks; i++)
            car.SwitchPlayerAuto();
        Run(4);
        Assert.InRange(car.Node.Position.Flat().Length(), 0, 0.5f);

        Release();
        Run(2);
        Assert.InRange(car.GetSpeed(), 5, 40);
    }

    [Fact]
    public void A_car_handed_over_at_full_speed_keeps_its_gear_also_while_the_brake_is_held()
    {
        Release();
        RunUntil(() => car.kcDrivetrain!.gear == 6);
        Run(2);
        InputFeed.Press(Key.S);
        Clock.Scale = 0.01f; // so that the new driver's first frame comes before its first physics step

        car.SwitchPlayerAuto();
        RunFrames();

        Assert.Equal((6, false), (car.kcDrivetrain!.gear, car.kcDrivetrain.changingGear));
    }

    [Fact]
    public void A_stunned_car_stays_stunned()
    {
        Release();
        RunUntil(() => car.GetSpeed() > 25);
        car.StopMotor(2);
        car.SwitchPlayerAuto();
        // This second lies inside the stun, so a driver change that cleared it would leave the car
        // faster than 15.
        Run(1);
        Assert.InRange(car.GetSpeed(), 0, 15);
        RunUntil(() => car.GetSpeed() > 20, withinSeconds: 8);
    }

    [Fact]
    public void A_player_who_backed_up_before_gets_a_car_that_drives_on()
    {
        Release();
        InputFeed.Press(Key.S);
        RunUntil(() => car.GetSpeed() < -3);
        car.SwitchPlayerAuto();
        InputFeed.Release(Key.S);
        RunUntil(() => car.GetSpeed() > 20);
        // Back with the player, the car must not return to the reversing that the held brake had
        // started.
        car.SwitchPlayerAuto();
        Run(1);
        Assert.InRange(car.GetSpeed(), 20, 60);
    }
}
