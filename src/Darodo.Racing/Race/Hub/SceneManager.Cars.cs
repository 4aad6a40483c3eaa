/*
 * Makes the race's cars and fills cars, carsInfo, carsInScene, carDistanceStack and enemyOrder,
 * which share one index with the player at 0. MakeCars runs the sequence: the player, the
 * opponents on the remaining slots, the corrected counts, then a second pass that arms and names
 * each car. MakeCar serves both kinds and adds to all five lists together. SoftCarRemove hides a
 * car and switches it off instead of shortening the lists, which would shift the indices of later
 * cars.
 */
namespace Darodo.Racing;

// Creating the cars, and taking them out of the race and back in.
public sealed partial class SceneManager
{
    const float PlayerReplayTime = 100;
    /// <summary>
    /// This is 100 km/h, about 27.8 m/s, for replays without a usable average speed.
    /// </summary>
    const float SlowestReplay = 100 / Maths.KmhPerMps; // m/s

    /// <summary>For each car, its opponent's number in the event. It is the car's index less one until a car is left out.</summary>
    readonly List<int> enemyOrder = [];

    public static event Action<string, string>? sendPreferedCar;

    /// <summary>The event's opponent who drives a car; none for the player, and for a car that no event brought.</summary>
    public SeasonController.Enemy? EnemyOf(int carIndex) =>
        carIndex < enemyOrder.Count ? EventInfo.GetEnemyByOrder(enemyOrder[carIndex]) : null;

    /// <summary>The online player whose run a car replays; none for the player and in offline races.</summary>
    public SeasonController.PvpEnemyStats? ReplayOf(int carIndex) =>
        (EventInfo as SeasonController.PvpEvent)?.pvpEnemyStats.ElementAtOrDefault(enemyOrder[carIndex]);

    /// <summary>Answers the player's start slot, or -1 when the car has no template.</summary>
    public int MakePlayer()
    {
        // Online the player starts behind the opponents: four of them take slots 0 to 3 and the
        // player gets 4. A position outside the grid moves to its nearest end.
        int wanted = EventInfo.isMultiplayer ? totalCars : EventInfo.startPosition;
        int slot = Maths.Clamp(wanted, 0, gridPivots.Length - 1);
        // This must be the first call to MakeCar, which takes the car at index 0 for the player.
        // Order -1 marks a car with no entry among the event's opponents.
        if (MakeCar(resourceClass.playerCarId, slot, order: -1) is not { } car)
            return -1;

        PlayerCar = car;
        sendPreferedCar?.Invoke("car", EnumHandler.Get_CarName_ByID((CarIDs)resourceClass.playerCarId));
        Node.Get<ITuningWindow>()?.selectedCar = car;
        return slot;
    }

    /// <summary>Fills the grid from the front, leaving out the player's slot.</summary>
    public void MakeEnemies(int forbidden)
    {
        // Counts grid slots, not enemies: with the player in slot 2, four opponents get 0, 1, 3
        // and 4.
        int order = 0;
        for (int indx = 0; indx < totalCars; indx++)
        {
            if (order == forbidden)
                order++;
            MakeSingleEnemy(indx, ref order);
        }
    }

    public Node? MakeSingleEnemy(int indx, ref int order)
    {
        // The slot is used up even when no car comes of it, so a missing template leaves a gap on
        // the grid and later cars keep their places.
        int slot = order++;
        if (
            indx >= resourceClass.enemyCarIds.Count
            || MakeCar(resourceClass.enemyCarIds[indx], slot, indx) is not { } car
        )
            return null;

        // Player and opponents share the same templates, so an opponent loses its cameras here and
        // gains an AI for its weapons.
        car.Get<CarCameras>()?.Destroy();
        car.Add<NewCarWeaponAI>().Init();
        return car;
    }

    /// <summary>
    /// True hides the car and false shows it; the culling gets the opposite value, the visual the
    /// flag itself. An index out of range is ignored.
    /// </summary>
    public void MakeCarInvisible(int indx, bool flag)
    {
        if (!IsCar(indx))
            return;
        if (carsInScene[indx].Get<optimizeMethodB_v2>() is { } culling)
        {
            culling.canOptimize = !flag;
            culling.ActiveObjectOnScene(!flag);
        }
        carsInScene[indx].Require<CarVisual>().ActivatePseudoTrigger(flag);
    }

    /// <summary>Brings a waiting opponent of the tutorial onto the road.</summary>
    public void PrepareCarForUse(int indx)
    {
        if (!resourceClass.tutorialMode || indx == 0 || !IsCar(indx))
            return;
        cars[indx].SetGlobalActivity(CarHandler.ActionPart.Motor, true);
        cars[indx].SetGlobalActivity(CarHandler.ActionPart.Life, true);
        MakeCarInvisible(indx, false);
    }

    /// <summary>Takes a car out of the race but keeps it in the lists, whose indices others hold.</summary>
    public void SoftCarRemove(CarInfo cInfo)
    {
        // Taken off the player's aim stack, so that a hidden car doesn't stay there as a target.
        PlayerCar.Require<CarWeapon>().RemoveCarFromAimStack(cInfo);
        MakeCarInvisible(cInfo.carInfoIndex, true);
        cars[cInfo.carInfoIndex].SetGlobalActivity(CarHandler.ActionPart.All, false);
    }

    bool IsCar(int index) => index >= 0 && index < carsInScene.Count;

    void MakeCars()
    {
        int playerSlot = MakePlayer();
        if (playerSlot < 0)
            throw new InvalidOperationException(
                $"The player's car {resourceClass.playerCarId} has no race template."
            );
        MakeEnemies(playerSlot);
        // Corrected only now, since MakeEnemies loops up to the wanted totalCars. Seven wanted
        // opponents, one of them without a template, leave 6.
        totalCars = activeCars = resourceClass._totalCarsInEvent = cars.Count - 1;

        MainCamera.Target = PlayerCar;
        PlayerCar.Get<optimizeMethodB_v2>()?.Enabled = false;
        // With no level stored, "high" applies and the cars leave marks.
        bool leavesMarks = LocalSettings.Text(PerformanceSettings.LevelKey, "high") != "low";
        for (int i = 0; i < cars.Count; i++)
        {
            var car = carsInScene[i];
            cars[i].aiDriverController.wayVariability = EventInfo.canUseShortcuts;
            Arm(i);
            NameDriver(i);
            car.Require<CarVisual>().Init();
            if (i > 0)
                PointArrowAt(carsInfo[i]);
            if (leavesMarks && car.Get<KCCarDynamics>() is { } dynamics)
                dynamics.skidmarks = skidmarks?.Instantiate().Get<KCSkidmarks>();
        }
    }

    Node? MakeCar(int carId, int slot, int order)
    {
        var place = gridPivots[slot];
        // The lists are still untouched here, so a car without a template leaves them equally
        // long.
        if (resourceClass.GetCarPrefab(carId)?.Instantiate(place.Position, place.Rotation) is not { } car)
            return null;

        // Read before the car is added, so it is the position the car is about to get in each
        // list.
        int index = cars.Count;
        bool isPlayer = index == 0;
        var info = car.Require<CarInfo>();
        var handler = car.Require<CarHandler>();
        cars.Add(handler);
        carsInfo.Add(info);
        carsInScene.Add(car);
        carDistanceStack.Add(0);
        // Must precede the aiType below: EnemyOf looks the order up by index, and without this
        // entry would give none, hence the default type.
        enemyOrder.Add(order);

        car.Tag = isPlayer ? Tags.Player : Tags.Enemy;
        car.Layer = isPlayer ? Layers.Player : Layers.Opponents;
        info.carID = carId;
        info.carGridIndex = slot;
        info.carInfoIndex = index;
        info.IsPlayer = handler.isPlayer = isPlayer;
        info.aiType = EnemyOf(index)?.aiType ?? AIType.Default;

        // The setup is asked for by car id plus one, so car 4 asks for 5.
        if (car.Get<CarSetupInitializer>() is { } setup)
            setup.InitCarPhysics(carId + 1);
        else
            Log.Warning("Car doesn't have a CarSetupInitializer component");
        car.Require<CarVisual>().SetTagAndLayers(car.Layer, car.Tag);
        car.Get<CarRaceResourceController>()?.Init();
        return car;
    }

    /// <summary>Only the tutorial and online races start armed; elsewhere weapons are picked up on the track.</summary>
    void Arm(int index)
    {
        var weapons = carsInScene[index].Require<CarWeapon>();
        // A player without a starting pair ends at the plain Init even online, as order -1 finds
        // no replay.
        if (index == 0 && StartingWeapons() is { } pair)
            weapons.Init(pair, 1, 1);
        else if (EventInfo.isMultiplayer && ReplayOf(index) is { } replay)
            weapons.Init([WeaponType.None, WeaponType.None], replay.fwur, replay.bwur);
        else
            weapons.Init();
    }

    WeaponType[]? StartingWeapons()
    {
        if (resourceClass.tutorialMode)
            return [WeaponType.RocketLauncher, WeaponType.Mine];
        // Outside the tutorial, only an online event whose weapon condition isn't "-1" gives the
        // player a weapon.
        if (
            EventInfo
            is not SeasonController.PvpEvent { isMultiplayer: true, weaponCondition: not "-1" and var name }
        )
            return null;
        var weapon = EnumHandler.Get_WeaponType_ByNamePart(name);
        // The front weapon goes first in the pair and the rear one second, as in the tutorial's;
        // the other place stays at None.
        return EnumHandler.WeaponIsFront(weapon) ? [weapon, WeaponType.None] : [WeaponType.None, weapon];
    }

    void NameDriver(int index)
    {
        var car = carsInfo[index];
        if (index == 0)
        {
            var profile = UserSettings.Instance;
            car.playerName = profile.Username;
            car.playerCountry = profile.Country;
            car.avatar = profile.Avatar;
        }
        else if (EventInfo.isMultiplayer)
        {
            // Without a replay the car still gets "-" as its name, an empty country and avatar 0.
            var replay = ReplayOf(index);
            car.playerName = string.IsNullOrEmpty(replay?.name) ? "-" : replay.name.ToUpperInvariant();
            car.playerCountry = replay?.country ?? "";
            car.avatar = replay?.avatar ?? 0;
        }
        else
        {
            var enemy = EnemyOf(index);
            // The event's names appear in cash and revenge races only; elsewhere, or when the
            // enemy has no name, the car's OwnerName is used.
            bool named =
                !resourceClass.tutorialMode
                && SeasonController.eventType is RaceEventType.CashRace or RaceEventType.Revenge;
            car.playerName = named && enemy?.name is { } name ? name.ToUpperInvariant() : car.OwnerName;
            car.avatar = enemy?.avatar ?? 0;
        }
    }

    void PointArrowAt(CarInfo enemy)
    {
        // The arrow is created below the player's car, because ArrowController measures from its
        // parent. Without a template there is simply no arrow.
        if (
            resourceClass._arrowDynamicPrefab?.Instantiate(PlayerCar.Position, PlayerCar.Rotation, PlayerCar)
            is not { } arrow
        )
            return;
        // Set before activation, so that the arrow has its enemy when it first runs.
        arrow.Require<ArrowController>().enemy = enemy;
        arrow.Active = true;
    }

    /// <summary>Gives each online opponent the time in which its recorded pace covers this race.</summary>
    void StartReplays()
    {
        float distance = GetRaceDistance() - InitialDistance;
        playerCarHandler.aiDriverController.SetMultiplayerMode(PlayerReplayTime, []);
        for (int i = 1; i < cars.Count; i++)
        {
            var replay = ReplayOf(i);
            // Over 3000 m, a recorded 30 m/s gives 100 s. A missing or zero average takes the
            // fallback, about 108 s, which also keeps the division from zero.
            float pace = replay is { avgSpeed: > 0 } ? replay.avgSpeed : SlowestReplay;
            cars[i].aiDriverController.SetMultiplayerMode(distance / pace, replay?.roadPoints ?? []);
        }
    }
}
