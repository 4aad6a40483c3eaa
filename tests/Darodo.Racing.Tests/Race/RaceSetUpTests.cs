/*
 * Checks what a race looks like once it is loaded: the grid, laps, upgrades, mines, gate, online
 * replays and the bootstrap's own end. Most tests describe the race in a RaceSetup, whose Adjust
 * step edits the event before the scene loads, then run the clock briefly and read the Hub. Its
 * lists carsInfo, carsInScene and cars share one index, with the player at 0 and the opponents
 * after it in event order.
 */
namespace Darodo.Racing.Tests.Race;

public sealed class RaceSetUpTests : RaceTest
{
    [Fact]
    public void An_opponent_without_a_car_is_left_out_and_the_rest_stay_themselves()
    {
        new RaceSetup
        {
            Adjust = race =>
            {
                race.startPosition = 2;
                // No car has the ID 99, so this opponent is dropped.
                race.enemies[1].carID = (CarIDs)99;
                race.enemies[2].aiType = AIType.Boss;
                race.enemies[2].customization.id_case = 7;
            },
        }.Load();
        Run(0.1f);

        // The player takes slot 2 and the opponents fill 0, 1, 3, 4 and 5 in turn. The dropped one
        // leaves slot 1 empty, but the car indexes close up, so enemies[2] becomes car 2.
        Assert.Equal([2, 0, 3, 4, 5], Hub.carsInfo.Select(car => car.carGridIndex));
        Assert.Equal([0, 1, 2, 3, 4], Hub.carsInfo.Select(car => car.carInfoIndex));
        Assert.Equal(AIType.Boss, Hub.carsInfo[2].aiType);
        var look = Hub.carsInScene[2].Require<VisualController>();
        var preset = Hub.EventInfo.enemies[2].customization.casePreset;
        Assert.Contains(
            look.GetMaterialsByPart(CustomParts.Case, preset)!
                .Single(paint => paint.unitID == 7)
                .GetSkinColor(),
            look.carCase.GetAllBelow<Renderer>().Select(part => part.SharedMaterial!.GetColor("_SkinColor"))
        );
        // Five cars are in the race and the totals read 4, so they hold the last index and not the
        // number of cars.
        Assert.Equal((4, 4, 4), (Hub.totalCars, Hub.ActiveCars, Hub.resourceClass._totalCarsInEvent));
        // Slot 1 is empty, so from slot 2 the player has one car ahead and stands at place 1.
        Assert.Equal(1, Hub.carsInfo[0].carPosition);
    }

    /// <summary>
    /// A negative lap count picks a start away from the line and makes a race of one lap. Survival
    /// states 0 and gets 10.
    /// </summary>
    [Theory]
    [InlineData(RaceType.Race, -15, 1)]
    [InlineData(RaceType.TimeTravel, -3, 1)]
    [InlineData(RaceType.Survival, 0, 10)]
    public void A_sprint_starts_on_its_first_lap_away_from_the_line(RaceType mode, int stated, int laps)
    {
        new RaceSetup
        {
            Mode = mode,
            Laps = stated,
            Reversed = true,
        }.Load();
        Run(1);

        var start = StartPositionController.Instance!.GetStarter(stated, direct: false)!;
        Assert.Equal(laps, Hub.totalLaps);
        Assert.All(Hub.carsInfo, car => Assert.Equal(1, car.LapNumber));
        Assert.All(
            Hub.carsInScene,
            car => Assert.InRange(Vector3.Distance(car.Position, start.Position), 0, 35)
        );
        // InitialDistance is how far into the lap the grid already lies, so it must be well past
        // the line but within one lap.
        Assert.InRange(Hub.InitialDistance, 80, Hub.LapLength);
    }

    [Fact]
    public void Upgrades_reach_every_car_and_boosters_are_used_up()
    {
        new RaceSetup { Level = 40, OpponentLevel = 0 }.Load();
        var (player, rival) = (Hub.cars[0], Hub.cars[1]);
        Assert.True(player.MaxSpeed > 1.3f * rival.MaxSpeed);
        Assert.True(player.RAM > 2 * rival.RAM && player.carInfo.maxShield > 2 * rival.carInfo.maxShield);

        float health = player.carInfo.maxHealth;
        // This weapon is not mounted on the car, yet the damage booster has to reach it as well.
        var unmounted = player.Node.GetBelow<WeaponInitializer>()!.weapons![0]!.Require<GunInfo>();
        float damage = unmounted.damage;
        float gain = 1 + BoosterController.Instance.GetBoosterByType(BoosterType.Health).health / 100f;
        BoosterController.Instance.installedBoosters.AddRange(
            BoosterType.None,
            BoosterType.Health,
            BoosterType.Health,
            BoosterType.Damage
        );
        Hub.ApplyBoosterToPlayer();
        // Two boosters of the same type multiply: a gain of 1.1 would give 1.21 times the health.
        // The None entry in the list changes nothing.
        Assert.Equal(health * gain * gain, player.carInfo.health, 0.1);
        Assert.True(unmounted.damage > 1.1f * damage);
        Assert.Empty(BoosterController.Instance.installedBoosters);
    }

    [Fact]
    public void A_time_trial_mines_about_a_third_of_the_waypoints()
    {
        new RaceSetup { Mode = RaceType.TimeTravel }.Load();
        var mines = Find.All<MineScript>();

        // The number of mines is checked as a range, from a fifth to a half of the waypoints.
        Assert.InRange(mines.Count, Hub.waypoints.Count / 5, Hub.waypoints.Count / 2);
        Assert.All(
            mines,
            mine => Assert.True(Vector3.Distance(mine.Node.Position, Hub.FirstWaypoint.Node.Position) > 30)
        );
    }

    [Fact]
    public void A_delayed_start_lets_the_player_go_last()
    {
        new RaceSetup
        {
            Adjust = race =>
            {
                race.startMode = StartType.Delayed;
                race.startDelayPerCar = 0.5f;
            },
        }.Load();
        Hub.StartRace();
        Run(1.2f);
        // Starts are 0.5 seconds apart: the opponents go at 0, 0.5, 1, 1.5 and 2, so three are off
        // after 1.2 seconds. The player follows at 2.5, within the 2.6 run in total.
        Assert.Equal([false, true, true, true, false, false], Hub.cars.Select(car => car.IsActive));
        Run(1.4f);
        Assert.True(Hub.playerCarHandler.IsActive);
    }

    [Theory]
    [InlineData(0)] // with the weakest cars
    [InlineData(43)] // two hunts
    [InlineData(109)]
    public void Cars_leave_the_grid_without_being_taken_for_stuck(int campaignEvent)
    {
        new RaceSetup { Event = campaignEvent }.Load();
        // The tally starts before the countdown ends, so a rescue on the grid would be counted
        // too.
        var tally = RaceTally.Start();
        RaceSetup.UntilGo();
        Autopilot.Engage().Fights = false;
        Run(5);
        Assert.Empty(tally.Rescues);
    }

    [Fact]
    public void The_gate_shows_its_finish_dress_only_on_the_last_lap()
    {
        BeginStanding(new() { Laps = 3 });
        Assert.Equal(
            ["Start", "HurryUp", "LastLap", "Finish"],
            Enumerable.Range(0, 4).Select(lap => Hub.FormGateText(lap).ToString())
        );
        var screen = GateScreenChanger.Instance!.Node.Require<Renderer>();
        Assert.False(screen.Enabled);
        // Two crossings complete two of the three laps and put the player on the last one.
        CrossLine(0, 0);
        Run(3.2f);
        Assert.True(screen.Enabled);
    }

    [Fact]
    public void An_online_sprint_paces_its_replays_by_the_distance_really_left()
    {
        var online = OnlineEventsManager.Instance;
        online.InitializeEvents(FakePvpResponse.Instance.GetFakePvpResponseJson());
        var race = online.onlineSeries.pvpEvents.First(race => race.raceMode == RaceType.Race);
        race.totalLaps = -4;
        race.weaponCondition = "weapon_exploder";
        race.pvpEnemyStats[0].avgSpeed = 40;
        // A replay with no average speed cannot be timed by division, yet it must still get a
        // plausible time, checked below as 10 to 300.
        race.pvpEnemyStats[1].avgSpeed = 0;
        // The event is selected by hand, which has to happen before the scene loads and reads it.
        SeasonController.raceEventSelected = race;
        SeasonController.eventType = race.eventType;
        Scene.Load(race.trackID);
        RunUntil(() => Hub is { IsActive: true });

        var weapons = Hub.PlayerCar.Require<CarWeapon>();
        Assert.Equal(WeaponType.Plasmaball, weapons.BackWeapon.GetWeaponType());
        Assert.Equal(Hub.totalCars, Hub.carsInfo[0].carGridIndex);
        Assert.Equal(race.pvpEnemyStats[0].name.ToUpperInvariant(), Hub.carsInfo[1].playerName);
        // The time is the rest of the lap from the sprint's start at the recorded speed: 1000 left
        // at 40 gives 25 seconds.
        Assert.Equal(
            (Hub.LapLength - Hub.InitialDistance) / 40,
            Hub.cars[1].aiDriverController.AverageRaceTime,
            0.01
        );
        Assert.InRange(Hub.cars[2].aiDriverController.AverageRaceTime, 10, 300);

        var replay = Hub.cars[1].carWeapon;
        replay.InstallWeapon([WeaponType.Mortar, WeaponType.None]);
        Assert.Equal(race.pvpEnemyStats[0].fwur, replay.FrontWeapon.weapon!.WeaponGunInfo!.usageProbability);
        Assert.Null(Find.First<AIGlobalManager>());

        var wave = Hub.PlayerCar.GetBelow<ExplosionSphere>()!.Node.GetBelow<Renderer>()!;
        Hub.PlayerCar.Require<CarVisual>().RespawnEffect(true);
        Hub.PlayerCar.Require<CarVisual>().RespawnEffect(false);
        Assert.False(wave.Enabled);
    }

    [Fact]
    public void Gaps_between_cars_are_measured_within_the_lap_and_a_car_that_is_not_there_has_none()
    {
        BeginStanding(new() { Laps = 3, Adjust = race => race.startPosition = 2 });
        // This puts the opponent a lap ahead. The relative gap stays 11, while the difference in
        // distance left grows by a full lap.
        CrossLine(1);
        Hub.CalculateCarDistances();

        // The first opponent stands two slots ahead, on the same side.
        Assert.Equal(11, Hub.GetRelativeUniformDistance(1), 0.5);
        Assert.Equal(11, MathF.Sqrt(Hub.SqrDistanceFromPLayer(1)), 0.5);
        Assert.Equal(Hub.LapLength + 11, Hub.GetDistanceLeft(0) - Hub.GetDistanceLeft(1), 0.5);
        // An index just below or just past the list gives zeros instead of an exception.
        Assert.All(
            [-1, Hub.cars.Count],
            id =>
                Assert.Equal(
                    (0, 0, 0),
                    (Hub.GetRelativeUniformDistance(id), Hub.SqrDistanceFromPLayer(id), Hub.GetDistanceLeft(id))
                )
        );
    }

    [Fact]
    public void The_bootstrap_takes_its_pause_menu_with_it_and_books_the_time_raced()
    {
        new RaceSetup().Load();
        // Kept in a variable because the bootstrap's instance is gone by the time the menu is
        // checked.
        var pauseMenu = ResourcesClass.instance!.PauseMenuObject!;
        double before = GlobalClass.Instance.timeSpentDarodo;
        Run(2);
        ResourcesClass.instance.DestroyMe();
        Hub.SetActiveScript(false);
        RunFrames();

        Assert.Null(ResourcesClass.instance);
        Assert.False(pauseMenu.IsAlive());
        Assert.InRange(GlobalClass.Instance.timeSpentDarodo - before, 2, 3);
    }

    [Fact]
    public void A_player_car_without_a_template_stops_the_set_up_with_a_clear_error()
    {
        Scene.Load(new RaceSetup().Select());
        RunUntil(() => ResourcesClass.instance is not null);
        // The ID is changed after the bootstrap exists but before the car is built from it, so the
        // set-up itself meets the missing template.
        ResourcesClass.instance!.playerCarId = 99;
        Run(0.5f);
        Assert.Contains("car 99 has no race template", TakeErrors()[0]);
        Assert.False(Hub.IsActive);
    }
}
