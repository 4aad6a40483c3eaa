/*
 * Checks what hits, walls, rammings and recharges do to a car's health, shield and shape. Tests
 * add cars through AddCar or Armed, release the Life part so that damage counts, then use Hit for
 * direct damage or Throw for a real collision, and compare health, shield, events or mesh points.
 * A fresh car holds 1000 health and 500 shield, which is why losses are measured against 1500.
 * Cars are numbered from 0 in the order they are added, and these numbers name the shooter.
 */
namespace Darodo.Racing.Tests.Car;

public class CarDamageTests : SquareCircuit
{
    /// <summary>
    /// Releasing this part alone makes a car mortal while its weapons and nitro stay inactive.
    /// </summary>
    const CarHandler.ActionPart Life = CarHandler.ActionPart.Life;

    [Fact]
    public void A_shield_splits_a_hit_until_it_breaks_and_regrows_after_a_pause()
    {
        var car = Armed();
        int broken = 0;
        car.shieldBroken += () => broken++;

        // Health takes 800 * 0.35 = 280 and the shield 800 * 0.65 = 520. That is more than its
        // 500, so it breaks, and the 20 left over do not pass to health. Without a shield the next
        // 100 come off health in full.
        Hit(car, 800);
        Assert.Equal((720, 0, 1), (car.health, car.shield, broken));
        Hit(car, 100);
        Assert.Equal((620, 1), (car.health, broken));

        // The shield is still at 0 after 3.9 seconds and has 50 points at 5 seconds, so the pause
        // takes up nearly 4 of them.
        Run(3.9f);
        Assert.Equal(0, car.shield);
        Run(1.1f);
        Assert.Equal(50, car.shield, 3f);
    }

    [Fact]
    public void Low_health_is_announced_once_and_the_players_hits_are_reported()
    {
        AddCar(Vector3.Zero);
        var victim = Armed(new(0, 0, 30));
        victim.shield = 0;
        List<string> heard = [];
        victim.lowHealth += () => heard.Add("low");
        victim.damageHealth += damage => heard.Add($"{damage}");

        Hit(victim, 700, shooter: 0);
        // Shooter -1 is no car, so this damage is missing from the expected list, although it
        // lowers health like the others.
        Hit(victim, 50, shooter: -1);
        Hit(victim, 50, shooter: 0);

        Assert.Equal(["700", "low", "50"], heard);
    }

    [Fact]
    public void A_part_switched_off_globally_ignores_local_switches()
    {
        var car = AddCar(Vector3.Zero);
        Release(Life);
        car.SetLocalActivity(CarHandler.ActionPart.All, true);
        Assert.Equal(
            (false, false, false, false),
            (car.IsActive, car.carInfo.IsImmortal, car.carWeapon.IsActive, car.carNitro.IsActive)
        );

        car.SetGlobalActivity(CarHandler.ActionPart.All, true);
        // After this call local switches no longer reach weapons and nitro, and the hit of 100
        // leaves health at 1000.
        car.MoveAfterFinish();
        car.SetLocalActivity(CarHandler.ActionPart.AllButMotor, true);
        Hit(car.carInfo, 100);
        Assert.Equal(
            (true, 1000, false, false),
            (car.IsActive, car.carInfo.health, car.carWeapon.IsActive, car.carNitro.IsActive)
        );
        Assert.IsType<AICarController>(car.kcCarController);
    }

    /// <summary>
    /// The yaw turns the car but not its flight, which goes towards +Z. At speed 20 the tail costs
    /// 1.2 times as much as the nose (162 against 135); at 9 even the nose costs nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 20, 135)] // nose first
    [InlineData(180, 20, 162)] // tail first
    [InlineData(90, 20, 0)] // a wall alongside only scrapes
    [InlineData(0, 9, 0)]
    public void A_wall_hurts_by_zone_angle_and_speed(float yaw, float speed, float damage)
    {
        var car = AddCar(Vector3.Zero, yaw);
        Block(new(0, 0, 6), new(40, 20, 2));
        Release(Life);
        // A regrowing shield would hide part of the loss measured below.
        car.carInfo.canHealShield = false;

        Throw(car, Direction.Forward * speed, 0.7f);

        Assert.Equal(damage, 1500 - car.carInfo.health - car.carInfo.shield, 12f);
    }

    [Fact]
    public void Rammed_cars_each_take_the_others_ram_value()
    {
        var (rammer, victim) = (AddCar(Vector3.Zero), AddCar(new(0, 0, 6), yaw: 90));
        rammer.RAM = 200;
        victim.RAM = 50;
        Release(Life);
        // TryAdd keeps the first contact of each car, because later ones would add to the loss.
        Dictionary<CarHandler, (CarHandler.CarZone Zone, float Lost)> hits = [];
        foreach (var car in Hub.cars)
            car.HitOccured += (_, zone) =>
                hits.TryAdd(car, (zone, 1500 - car.carInfo.health - car.carInfo.shield));

        Throw(rammer, Direction.Forward * 100 / 3.6f, 0.3f);

        Assert.Equal(
            (CarHandler.CarZone.Front, CarHandler.CarZone.Side),
            (hits[rammer].Zone, hits[victim].Zone)
        );
        Assert.Equal(50, hits[rammer].Lost, 3f);
        // The side zone multiplies the rammer's value by one and a half, 200 * 1.5 = 300, while
        // the front above takes the 50 unchanged.
        Assert.Equal(300, hits[victim].Lost, 15f);
    }

    [Fact]
    public void A_destroyed_car_credits_its_killer_burns_and_returns_whole()
    {
        var killer = AddCar(new(0, 0, -50)).carInfo;
        var victim = Armed(new(6, 0, 30));
        List<string> story = [];
        CarInfo.carKilled += (dead, by) => story.Add($"{by.carInfoIndex} killed {dead.carInfoIndex}");
        CarInfo.carExploded += _ => story.Add("exploded");
        CarInfo.carRespawned += index => story.Add($"{index} is back");

        Hit(victim, 5000, killer.carInfoIndex);
        // The first 5000 already emptied the health (5000 * 0.35 = 1750), so this one lands on a
        // burning car and must not add a second kill to the story.
        Hit(victim, 5000, killer.carInfoIndex);
        Assert.True(victim.isBurning);

        Assert.Equal(2.6f, RunUntil(() => story.Count == 3), 0.1f);
        Assert.Equal(["0 killed 1", "exploded", "1 is back"], story);
        Assert.Equal((1000, true), (victim.health, victim.IsImmortal));
        Assert.Equal(0, victim.Node.Position.X, 0.1f);
        Assert.Equal(1, RunUntil(() => !victim.IsImmortal), 0.1f);
    }

    [Fact]
    public void A_car_barred_from_respawning_stays_as_a_wreck_that_others_pass_through()
    {
        var car = Armed();
        car.RespawnRestricted = true;

        Hit(car, 5000);
        // Well beyond the 2.6 seconds after which a car that may respawn is back.
        Run(6);

        Assert.Equal(
            (true, false, Layers.PassThrough),
            (car.IsImmortal, car.carHandler.IsActive, car.Node.Layer)
        );
    }

    [Fact]
    public void A_plain_actor_explodes_once()
    {
        var barrel = new Node("Barrel").Add<BaseInfo>();
        int explosions = 0;
        barrel.ExplosionOccured += () => explosions++;

        Hit(barrel, 60);
        Assert.Equal((40, 0), (barrel.health, explosions));
        // Takes the remaining 40 and stops at 0 instead of -20; the repeat after it must not set
        // off another explosion.
        Hit(barrel, 60);
        Hit(barrel, 60);
        Assert.Equal((0, 1), (barrel.health, explosions));
    }

    [Fact]
    public void A_crash_dents_only_that_cars_nose_and_a_repair_springs_it_back()
    {
        var car = AddCar(Vector3.Zero);
        var shared = Shapes.Grid(8, 20, (u, v) => new(2 * u - 1, 0.7f, 4.6f * v - 2.3f)).ToMesh("Panel");
        var panel = car.Node.Child("Case")!.AddChild("Panel").Add(new DrawnMesh(shared));
        Block(new(0, 0, 6), new(40, 20, 2));
        Release(Life);

        Throw(car, Direction.Forward * 30, 0.4f);

        // Measured against the shared mesh, so a dent made there instead of in the car's own copy
        // would show as no movement and fail the next check.
        var moves = shared
            .Positions.Zip(panel.Mesh!.Positions, (rest, now) => (From: rest, By: now - rest))
            .ToList();
        Assert.InRange(moves.Min(move => move.By.Z), -0.25f, -0.1f);
        Assert.DoesNotContain(moves, move => move.From.Z < 0 && move.By != Vector3.Zero);

        var dents = car.Node.Require<KCCarDamage>();
        // The component clears this flag itself once the repair is done, which is what the wait
        // below relies on.
        dents.repair = true;
        RunUntil(() => !dents.repair, 5);
        Assert.All(
            shared.Positions.Zip(panel.Mesh.Positions, Vector3.Distance),
            gap => Assert.True(gap < 0.002f)
        );
    }

    [Fact]
    public void Health_and_shield_are_charged_up_to_their_ceilings_and_only_while_the_car_is_mortal()
    {
        var car = Armed();
        car.health = 900;
        car.shield = 100;
        Assert.True(car.CheckIfCarIsDamaged() && car.ChargeHealth(300) && car.ChargeShield(300));
        Assert.Equal((1000, 400), (car.health, car.shield));
        Assert.False(car.CheckIfCarIsDamaged() || car.ChargeHealth(1));
        // The shield stands at 400 of 500, so there is room left and the refusal comes from
        // immortality alone.
        car.IsImmortal = true;
        Assert.False(car.ChargeShield(1));
    }

    /// <summary>
    /// While a shield holds, 0.35 of the damage goes to health and 0.65 to the shield. The default
    /// shooter of -1 credits nobody.
    /// </summary>
    static void Hit(BaseInfo victim, float damage, int shooter = -1) =>
        victim.TakeDamage(
            damage,
            0.35f,
            0.65f,
            shooter,
            victim.Node.Position + Direction.Right,
            WeaponType.RocketLauncher
        );

    CarInfo Armed(Vector3 position = default)
    {
        var car = AddCar(position);
        Release(Life);
        return car.carInfo;
    }

    /// <summary>Keeps up the velocity, against the hand brake, until the car meets something.</summary>
    void Throw(CarHandler car, Vector3 velocity, float seconds)
    {
        var body = BodyOf(car);
        body.Velocity = velocity;
        for (float time = 0f; time < seconds; time += World.FrameTime)
        {
            // A difference of 2 or more is taken for the collision. From then on the body is left
            // to the physics, since restoring the speed would push the car into the obstacle again
            // and again.
            if (Vector3.Distance(body.Velocity, velocity) < 2)
                body.Velocity = velocity;
            RunFrames();
        }
    }
}
