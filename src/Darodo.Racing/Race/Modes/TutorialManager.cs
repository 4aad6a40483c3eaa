/*
 * Stages the tutorial on the race track by switching the player's controls on and off and placing
 * the opponents. DoStageStuff is the entry point, called with a stage number, and the PlayerUsed
 * methods report whether the player has tried a control. The weapon lessons share BringEnemyIn,
 * which ties the player and one sparring car together at a fixed gap. LineUpForFinish undoes that
 * pairing and sets all cars up for a last stretch, which then ends by the lap rules.
 */
using static Darodo.Racing.CarHandler;

namespace Darodo.Racing;

/// <summary>The race side of the tutorial: sets the cars up for each lesson that the tutorial's HUD calls for.</summary>
public sealed partial class TutorialManager : LapRules
{
    const int Sparring = 1; // the opponent of the weapon lessons
    const int FinalStretchWaypoints = 26;
    const float FinalHandicap = 30; // metres behind the player's slot

    CarHandler playerHandler => sceneManager.playerCarHandler;
    CarInfo playerInfo => playerHandler.carInfo;
    CarNitro playerNitro => playerHandler.carNitro;
    CarHandler enemy => sceneManager.cars[Sparring];
    CarWeapon PlayerWeapons => playerHandler.Node.Require<CarWeapon>();

    public override void Init()
    {
        // The base call comes first because playerHandler is reached through the scene manager
        // that it sets.
        base.Init();
        playerHandler.ConsderNoAutoreverse(true);
        playerInfo.DamageTakingRestricted = true;
    }

    /// <summary>
    /// Gives the sign of the wanted steering, -1, 0 or 1, so the slightest steering counts; the car
    /// controller must exist.
    /// </summary>
    public bool PlayerUsedSteer(out int side)
    {
        side = Math.Sign(playerHandler.kcCarController!.wantedSteer);
        return side != 0;
    }

    public bool PlayerUsedNitro() => playerNitro.isNitro;

    public void StopPlayer() => playerHandler.StopMotor(2);

    /// <summary>
    /// The number is cast to the HUD's stage enum, and a stage without a case here changes nothing
    /// on the track.
    /// </summary>
    public void DoStageStuff(int stage)
    {
        switch ((UITutorial.TutorialStage)stage)
        {
            case UITutorial.TutorialStage.Driving:
                playerHandler.aiDriverController.noBackwardDriving = true;
                playerHandler.SetPlayerAutoPlay(false);
                playerHandler.ConsiderNoBrakes(true);
                break;
            case UITutorial.TutorialStage.Nitro:
                playerHandler.ConsiderNoBrakes(true);
                playerHandler.SetGlobalActivity(ActionPart.Nitro, true);
                break;
            case UITutorial.TutorialStage.FrontWeapon:
                TeachFrontWeapon();
                break;
            case UITutorial.TutorialStage.BackWeapon:
                TeachBackWeapon();
                break;
            case UITutorial.TutorialStage.PassFinish:
                LineUpForFinish();
                break;
            case UITutorial.TutorialStage.Brakes:
                playerHandler.ConsiderNoBrakes(false);
                break;
        }
    }

    /// <summary>
    /// The car drives itself during this lesson, with nitro off and the rear weapon disabled, so
    /// that only the front weapon is left to try.
    /// </summary>
    void TeachFrontWeapon()
    {
        playerHandler.SetPlayerAutoPlay(true);
        playerHandler.SetGlobalActivity(ActionPart.Nitro, false);
        playerHandler.SetGlobalActivity(ActionPart.Weapon, true);
        PlayerWeapons.BackWeapon.SetActivity(false);
        // The enemy appears 90 ahead and is then held at 70, so the gap closes a little at first.
        BringEnemyIn(ahead: 90, keptAhead: 70, playerStop: 1.5f);
        // Lasts until LineUpForFinish lifts it, so it also holds through the rear weapon lesson.
        enemy.carInfo.RespawnRestricted = true;
        LookAtEnemy();
    }

    void TeachBackWeapon()
    {
        // Replaces the velocity outright, so the car moves straight ahead at 10 whatever it was
        // doing before.
        playerHandler.Node.Require<RigidBody>().Velocity = playerHandler.Node.Forward * 10;
        playerHandler.SetLocalActivity(ActionPart.Weapon, true);
        PlayerWeapons.FrontWeapon.SetActivity(false);
        BringEnemyIn(ahead: -50, keptAhead: -50, playerStop: 0.5f);
        CameraControl.instance!.Look(ahead: false);
        LookAtEnemy();
    }

    /// <summary>
    /// A negative distance means behind the player. The gap is set on both drivers with opposite
    /// signs: with 70, the enemy keeps 70 from car 0 and the player -70 from the enemy.
    /// </summary>
    void BringEnemyIn(float ahead, float keptAhead, float playerStop)
    {
        var waypoint = playerHandler.aiDriverController.Get_WP_FromNearestByDistance(
            ahead,
            out var position,
            out var rotation
        );
        playerHandler.StopMotor(playerStop);
        PrepareCarForUse(Sparring, position, rotation);
        enemy.aiDriverController.SetCurrentWaypoint(waypoint);
        enemy.aiDriverController.SetEquidistantCar(0, keptAhead);
        playerHandler.aiDriverController.SetEquidistantCar(Sparring, -keptAhead);
    }

    void PrepareCarForUse(int indx, Vector3 position, Quaternion rotation)
    {
        sceneManager.PrepareCarForUse(indx);
        var car = sceneManager.cars[indx];
        car.Node.Require<AIRespawnBehaviour>().StartRespawn(position, rotation);
        // A car brought in keeps its own lap count otherwise, and would be ranked as if on a
        // different lap from the player.
        car.carInfo.LapNumber = playerInfo.LapNumber;
    }

    void LookAtEnemy() => CamSmoothFollow.instance!.FixCamLook(enemy.Node, FOV: 20, time: 2);

    void LineUpForFinish()
    {
        PlayerWeapons.FrontWeapon.MaximizeBodyDmg();
        StartRoutine(PreparePlayerForFinish(0.3f));
        enemy.carInfo.RespawnRestricted = false;

        // Steps back 26 waypoints from the first one, so the cars still have that stretch to drive
        // before the line.
        var start = sceneManager.FirstWaypoint - FinalStretchWaypoints;
        var slots = sceneManager.GetGrid(start.Node.Position, start.Node.Rotation);
        foreach (var car in sceneManager.cars)
            Regrid(car, slots[car.carInfo.carGridIndex], start);
    }

    void Regrid(CarHandler car, Node slot, WaypointClass start)
    {
        bool isPlayer = car == playerHandler;
        sceneManager.PrepareCarForUse(car.carInfo.carInfoIndex);
        // Only the player is moved back from the slot: one at 100 along its forward direction puts
        // the player at 70.
        car.Node.SetPose(slot.Position - slot.Forward * (isPlayer ? FinalHandicap : 0), slot.Rotation);
        if (!isPlayer)
            car.carInfo.LapNumber = playerInfo.LapNumber;

        var driver = car.aiDriverController;
        driver.SetCurrentWaypoint(start);
        driver.ResetInitLanes();
        // Ends the pairing made by BringEnemyIn, which would otherwise still hold the two cars at
        // their lesson distance.
        driver.ReleaseEquidistantCar();
        driver.wayVariability = false;
        car.SetGlobalActivity(ActionPart.AllButMotor, true);

        var respawn = car.Node.Require<AIRespawnBehaviour>();
        // The player respawns without a given pose, because the slot's pose would cancel the
        // handicap just applied; the opponents belong exactly on their slots.
        if (isPlayer)
            respawn.StartRespawn(true, false);
        else
            respawn.StartRespawn(slot.Position, slot.Rotation);
    }

    /// <summary>
    /// Runs as a routine beside the regridding. Control and brakes return at once, while the ban on
    /// automatic reversing, in force since Init, is lifted only after the motor stop has passed.
    /// </summary>
    IEnumerable<Wait> PreparePlayerForFinish(float delay)
    {
        playerHandler.SetPlayerAutoPlay(false);
        playerHandler.ConsiderNoBrakes(false);
        playerHandler.StopMotor(delay);
        yield return Wait.Seconds(delay);
        playerHandler.ConsderNoAutoreverse(false);
    }
}
