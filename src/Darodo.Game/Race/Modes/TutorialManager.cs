/*
 * Sets up the player's car and one sparring car for each tutorial lesson. DoStageStuff turns a
 * stage number into switches on the player's car. The two weapon lessons go through BringEnemyIn,
 * which places the opponent and ties both cars to a set gap; the finish lesson releases that tie,
 * puts the whole field back on a grid and returns control to the player. A switch set in one stage
 * holds until another stage changes it, so a change to one lesson can show up in a later one.
 */
using static Darodo.Game.CarHandler;

namespace Darodo.Game;

/// <summary>The race side of the tutorial: sets the cars up for each lesson that the tutorial's HUD calls for.</summary>
public sealed class TutorialManager : ModeManager
{
    const int Sparring = 1; // the opponent of the weapon lessons
    const int FinalStretchWaypoints = 26;
    const float FinalHandicap = 30; // metres behind the player's slot

    CarHandler Player => sceneManager.playerCarHandler;
    CarHandler Enemy => sceneManager.cars[Sparring];
    CarWeapon PlayerWeapons => Player.Node.Require<CarWeapon>();

    protected override bool PlacesByArrival => false;

    /// <summary>
    /// The reversing rule set here is lifted at the end of PreparePlayerForFinish; nothing in this
    /// class lifts the damage restriction.
    /// </summary>
    public override void Init()
    {
        base.Init();
        Player.ConsderNoAutoreverse(true);
        Player.carInfo.DamageTakingRestricted = true;
    }

    public override void CarFinishedLap(int carId, int lapCount)
    {
        // Finisher is called for every car, as the left operand, but only car 0, the player, ends
        // the race.
        if (Finisher(carId, lapCount) is not null && carId == 0)
            RaceEnded();
    }

    public bool PlayerUsedSteer(out int side)
    {
        // Reduces the input to -1, 0 or 1: a steer of -0.3 gives side -1 and true, and 0 gives
        // false.
        side = Math.Sign(Player.SteerInput);
        return side != 0;
    }

    public bool PlayerUsedBrakes() => Player.BrakeInput != 0;

    public bool PlayerUsedNitro() => Player.Node.Require<CarNitro>().isNitro;

    public void StopPlayer() => Player.StopMotor(2);

    public void DoStageStuff(int stage)
    {
        // A number without a case here changes nothing.
        switch ((UITutorial.TutorialStage)stage)
        {
            case UITutorial.TutorialStage.Driving:
                Player.aiDriverController.noBackwardDriving = true;
                Player.SetPlayerAutoPlay(false);
                Player.ConsiderNoBrakes(true);
                break;
            case UITutorial.TutorialStage.Nitro:
                Player.ConsiderNoBrakes(true);
                Player.SetGlobalActivity(ActionPart.Nitro, true);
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
                Player.ConsiderNoBrakes(false);
                break;
        }
    }

    void TeachFrontWeapon()
    {
        Player.SetPlayerAutoPlay(true);
        Player.SetGlobalActivity(ActionPart.Nitro, false);
        Player.SetGlobalActivity(ActionPart.Weapon, true);
        // The weapons are switched on as a group first, and the back one is then taken out, which
        // leaves the front one for this lesson.
        PlayerWeapons.BackWeapon.SetActivity(false);
        // The opponent appears 90 ahead while the gap to keep is 70, so the player's car has 20 to
        // gain.
        BringEnemyIn(ahead: 90, keptAhead: 70, playerStop: 1.5f);
        // BringEnemyIn places the car by a respawn, so the ban has to come after it.
        // LineUpForFinish lifts it again.
        Enemy.carInfo.RespawnRestricted = true;
        LookAtEnemy();
    }

    void TeachBackWeapon()
    {
        Player.Node.Require<RigidBody>().Velocity = Player.Node.Forward * 10;
        Player.SetLocalActivity(ActionPart.Weapon, true);
        PlayerWeapons.FrontWeapon.SetActivity(false);
        PlayerWeapons.BackWeapon.MaximizeBodyDmg();
        // Negative distances put the opponent behind the player, within reach of the back weapon.
        BringEnemyIn(ahead: -50, keptAhead: -50, playerStop: 0.5f);
        CameraControl.instance.Next();
        LookAtEnemy();
    }

    /// <summary>
    /// Finds a spot on the road at the given distance from the player, negative for behind, and
    /// respawns the sparring car there on the player's lap and with the matching waypoint.
    /// </summary>
    void BringEnemyIn(float ahead, float keptAhead, float playerStop)
    {
        var waypoint = Player.aiDriverController.Get_WP_FromNearestByDistance(
            ahead,
            out var position,
            out var rotation
        );
        Player.StopMotor(playerStop);
        sceneManager.PrepareCarForUse(Sparring);
        Enemy.Node.Require<AIRespawnBehaviour>().StartRespawn(position, rotation);
        Enemy.carInfo.LapNumber = Player.carInfo.LapNumber;
        Enemy.aiDriverController.SetCurrentWaypoint(waypoint);
        Enemy.aiDriverController.SetEquidistantCar(0, keptAhead);
        // The gap is given from each car's own side, hence the opposite sign: with 70, the
        // opponent keeps 70 ahead of car 0 and the player 70 behind the opponent.
        Player.aiDriverController.SetEquidistantCar(Sparring, -keptAhead);
    }

    void LookAtEnemy() => CamSmoothFollow.instance.FixCamLook(Enemy.Node, FOV: 20, time: 2);

    void LineUpForFinish()
    {
        PlayerWeapons.FrontWeapon.MaximizeBodyDmg();
        StartRoutine(PreparePlayerForFinish(0.3f));
        // Must come before the loop, which respawns every car, this one included.
        Enemy.carInfo.RespawnRestricted = false;

        var start = sceneManager.FirstWaypoint - FinalStretchWaypoints;
        // Grid and waypoint come from the same start, so that where the cars stand agrees with
        // where their drivers believe they are. Each carGridIndex must be a valid index into these
        // slots.
        var slots = sceneManager.GetGrid(start.Node.Position, start.Node.Rotation);
        foreach (var car in sceneManager.cars)
            Regrid(car, slots[car.carInfo.carGridIndex], start);
    }

    void Regrid(CarHandler car, Node slot, WaypointClass start)
    {
        bool isPlayer = car == Player;
        sceneManager.PrepareCarForUse(car.carInfo.carInfoIndex);
        // Only the player is moved back from the slot, by 30 metres, and so has the whole field
        // ahead.
        car.Node.SetPose(slot.Position - slot.Forward * (isPlayer ? FinalHandicap : 0), slot.Rotation);
        if (!isPlayer)
            car.carInfo.LapNumber = Player.carInfo.LapNumber;

        var driver = car.aiDriverController;
        driver.SetCurrentWaypoint(start);
        driver.ResetInitLanes();
        // Ends the fixed gaps of the weapon lessons, which would otherwise still govern the cars'
        // distance.
        driver.ReleaseEquidistantCar();
        driver.wayVariability = false;
        car.SetGlobalActivity(ActionPart.AllButMotor, true);

        var respawn = car.Node.Require<AIRespawnBehaviour>();
        // The player's respawn is given no position, as the bare slot would lose the handicap set
        // above.
        if (isPlayer)
            respawn.StartRespawn(true, false);
        else
            respawn.StartRespawn(slot.Position, slot.Rotation);
    }

    /// <summary>
    /// Gives the player steering and brakes at once, but allows automatic reversing only when the
    /// motor stop of the same length is over.
    /// </summary>
    IEnumerable<Wait> PreparePlayerForFinish(float delay)
    {
        Player.SetPlayerAutoPlay(false);
        Player.ConsiderNoBrakes(false);
        Player.StopMotor(delay);
        yield return Wait.Seconds(delay);
        Player.ConsderNoAutoreverse(false);
    }
}
