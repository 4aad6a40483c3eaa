/*
 * Checks when a car is put back on the road, in what state, and how it behaves afterwards. Some
 * tests bring about a mishap or a wrong turn and wait for the game to react; the others call
 * StartRespawn themselves. The constructor listens to Rescuing, so rescues holds the mishaps the
 * game has found by itself.
 */
namespace Darodo.Racing.Tests.Race.Drivers;

public class RespawnTests : SquareCircuit
{
    readonly List<AIRespawnBehaviour.Mishap> rescues = [];

    public RespawnTests() => AIRespawnBehaviour.Rescuing += (_, mishap) => rescues.Add(mishap);

    /// <summary>
    /// Each car starts with 400 health. Leaving the road or turning over refills it to 1000, while
    /// a car that is merely stuck keeps what it had.
    /// </summary>
    [Theory]
    [InlineData(AIRespawnBehaviour.Mishap.OffRoad, 1000)]
    [InlineData(AIRespawnBehaviour.Mishap.UpsideDown, 1000)]
    [InlineData(AIRespawnBehaviour.Mishap.Stuck, 400)]
    public void A_car_in_trouble_is_put_back_on_the_line_and_drives_on(
        AIRespawnBehaviour.Mishap mishap,
        float health
    )
    {
        var car = AddCar(new(-8, 0, 30));
        Release();
        car.carInfo.health = 400;
        car.Node.Require<CarLeash>().Enabled = false; // it would right the car by itself
        if (mishap == AIRespawnBehaviour.Mishap.OffRoad)
            car.Node.Position = new(-110, 0, 30);
        else if (mishap == AIRespawnBehaviour.Mishap.UpsideDown)
            car.Node.SetPose(new(-8, 2, 30), Rotations.FromEuler(0, 0, 180));
        else
            Block(new(-8, 0, 34), new(9, 10, 2));

        RunUntil(() => rescues.Count > 0, 2);
        Assert.Equal(0, car.Node.Position.X, 0.1f);
        Assert.Equal((health, true), (car.carInfo.health, car.carInfo.IsImmortal));

        Run(3);
        // One entry after three more seconds means that the rescue did not set off another.
        Assert.Equal([mishap], rescues);
        Assert.True(car.GetSpeed() > 15 && !car.carInfo.IsImmortal);
    }

    [Fact]
    public void A_respawned_car_stays_a_ghost_while_another_is_near()
    {
        var (car, other) = (AddCar(new(6, 0, 30)).carInfo, AddCar(new(0, 0, 32)));
        Release(CarHandler.ActionPart.Life);

        car.respawnBehaviour!.StartRespawn(restoreHealth: false, addForce: false);
        Run(2);
        // The other car stands 6 m to the side, which is near enough to keep the protection up.
        // Moving it on to z = 40 ends it.
        Assert.Equal((true, Layers.PassThrough), (car.IsImmortal, car.Node.Layer));

        Carry(other, new(0, 0, 40));
        Assert.False(car.IsImmortal);
    }

    [Fact]
    public void A_second_respawn_in_short_order_gets_its_own_full_protection()
    {
        var car = AddCar(Vector3.Zero).carInfo;
        Release(CarHandler.ActionPart.Life);
        // The check comes 1.2 durations after the first respawn and 0.6 after the second. If the
        // first one's end still counted, protection would be gone at 1.0.
        for (int respawn = 0; respawn < 2; respawn++)
        {
            car.respawnBehaviour!.StartRespawn(restoreHealth: false, addForce: false);
            Run(0.6f * car.respawnBehaviour.respawnDuration);
        }
        Assert.True(car.IsImmortal);
    }

    /// <summary>
    /// The frame counts put the rescue at different moments of the braking. Speed is signed, so the
    /// car may stand or back up under the held key but not go forwards.
    /// </summary>
    [Theory]
    [InlineData(3)]
    [InlineData(6)]
    [InlineData(9)]
    public void A_brake_that_is_held_through_a_rescue_does_not_drive_the_car_forwards(int framesBefore)
    {
        var car = AddCar(new(0, 0, -100));
        car.aiDriverController.IsPlayer = true;
        Release();
        RunUntil(() => car.GetSpeed() > 33);
        InputFeed.Press(Key.S);
        RunFrames(framesBefore);

        car.carInfo.respawnBehaviour!.StartRespawn(restoreHealth: false, addForce: true);
        Run(3);

        Assert.InRange(car.GetSpeed(), -30, 0);
    }

    [Fact]
    public void A_rival_that_was_too_fast_does_not_back_away_from_where_it_is_put_back()
    {
        AddCar(new(0, 0, -30));
        var rival = AddCar(Vector3.Zero);
        Release();
        RunUntil(() => rival.GetSpeed() > 20);
        // Lowers the speed allowed here beneath what the rival is doing, so it wants to slow down
        // at the moment it is put back.
        rival.aiDriverController.maxWPSpeed = 30;

        rival.carInfo.respawnBehaviour!.StartRespawn(restoreHealth: false, addForce: true);
        Run(0.3f);

        // Gear 0 is reverse.
        Assert.NotEqual(0, rival.kcDrivetrain!.gear);
    }

    [Fact]
    public void Forty_metres_the_wrong_way_turn_a_guided_player_round()
    {
        var car = AddCar(new(0, 0, 110), yaw: 180);
        car.aiDriverController.noBackwardDriving = true;
        // The assist would turn the car round at once, before the forty metres are up.
        UserSettings.Instance.usingDriveAssist = false;
        Release();

        RunUntil(() => car.carInfo.respawnBehaviour!.IsRespawning, 6);

        // 110 - 40 = 70, with some room for the distance rolled before the turn. No mishap is
        // reported for it.
        Assert.InRange(car.Node.Position.Z, 58, 70);
        Assert.Equal(1, car.Node.Forward.Z, 0.01f);
        Assert.Empty(rescues);
    }
}
