/*
 * Looks for a mishap in each physics step, announces it through Rescuing and calls StartRespawn,
 * which can also be called directly. Both overloads go through Respawn, which moves the car,
 * clears its motion and mishap timers, and starts the timed protection. When that time is up,
 * tryToMaterialize lets OnFrame end the ghost state as soon as HasRoom agrees. The place on the
 * road comes from the car's AIDriverController, so its current waypoint must be set first.
 */
namespace Darodo.Racing;

/// <summary>Puts a car that has fallen off, flipped or stuck back on the road, as a ghost until there is room for it.</summary>
public sealed class AIRespawnBehaviour : Component
{
    const float CrawlingSpeed = 5; // m/s
    const float RoomNeeded = 5; // metres to the next car
    const float PushSeconds = 0.5f;
    const float PushAcceleration = 10;

    public enum Mishap
    {
        OffRoad,
        UpsideDown,
        Stuck,
    }

    public float respawnDuration = 5; // seconds of protection
    public float acceptedHeightDelta = 3; // metres below the road
    public float heightOffset;
    public float timeTillRespawn1 = 0.7f; // seconds upside down
    public float timeTillRespawn2 = 1; // seconds stuck

    float timerForUpsideDown;
    float timerForStuck;
    Routine? protection;
    bool tryToMaterialize;
    float timer = float.MinValue; // when the push ends
    CarInfo[] carInfoList = [];
    AudioController? respawnSound;

    /// <summary>A car is about to be rescued without having asked for it.</summary>
    public static event Action<CarInfo, Mishap>? Rescuing;

    public bool IsRespawning { get; private set; }

    CarHandler carHandler => field ??= Node.Require<CarHandler>();
    CarInfo carInfo => carHandler.carInfo;
    AIDriverController aiDriverControllerScript => carHandler.aiDriverController;
    RigidBody Body => field ??= Node.Require<RigidBody>();
    /// <summary>
    /// Without carDynamics the comparison is false, so the car counts as neither off the road nor
    /// upside down.
    /// </summary>
    bool IsAirborne => carHandler.carDynamics?.OneWheelOnGround() == false;

    /// <summary>Drops a position onto the road, if there is one from 2 m above it to 3 m below.</summary>
    public static bool RoadCollision(ref Vector3 position)
    {
        // On a miss the position is left as it came, so a caller that ignores the result still has
        // a place to use.
        if (
            !Physics.CastRay(
                position + Direction.Up * 2,
                Direction.Down,
                out var hit,
                5,
                Layers.Mask(Layers.Road)
            )
        )
            return false;
        position = hit.Point;
        return true;
    }

    public static void ShowRespawnOption(bool flag) =>
        guicontrollers.instance.IfAlive()?._guiRespawn.Active = flag;

    /// <summary>Respawns on the road's line, level with where the car is.</summary>
    public void StartRespawn(bool restoreHealth, bool addForce)
    {
        IsRespawning = true;
        var place = RespawnPosition(out var rotation);
        Respawn(place + Direction.Up * heightOffset, rotation);
        // Set after Respawn has stopped the body, so the push starts from rest.
        if (addForce)
            timer = Clock.Now + PushSeconds;
        if (restoreHealth)
            Restore();
        respawnSound?.Play();
    }

    public void StartRespawn(Vector3 position, Quaternion rotation)
    {
        RoadCollision(ref position);
        Respawn(position + Direction.Up * heightOffset, rotation);
        Restore();
        respawnSound?.Play();
    }

    public Vector3 RespawnPosition(out Quaternion rotation)
    {
        rotation = Rotations.Facing(aiDriverControllerScript.RoadLocalDirection());
        var place = aiDriverControllerScript.GetCarToRoadProjection();
        // Where no road lies within reach of the line, as over a gap, the waypoint ahead is used
        // as it is.
        return RoadCollision(ref place) ? place : aiDriverControllerScript.currentWayPoint.Position;
    }

    public void Respawn(Vector3 position, Quaternion rotation)
    {
        carInfo.ReleaseCarFromAllAffects();
        carHandler.carWeapon.ResetCurrentWeapon();
        ActivateImmortalityAndEffect(true);
        aiDriverControllerScript.SetLaneToOrigin();
        // Speed kept from the fall or the spin would carry the car off its new place.
        Body.Velocity = Body.AngularVelocity = Vector3.Zero;
        Node.SetPose(position, rotation);
        Node.SkipInterpolation();
        // Time counted before the move must not count after it: a stuck car stands still here too,
        // and would be rescued again on the next step.
        timerForStuck = timerForUpsideDown = 0;

        // A second respawn gets its own full protection.
        tryToMaterialize = false;
        // With 5 s of protection, a respawn at 0 s and another at 3 s end it at 8 s; the first
        // routine, left running, would end it at 5 s.
        protection?.Stop();
        protection = CallAfter(respawnDuration, () => tryToMaterialize = true);
    }

    /// <summary>
    /// Respawn passes true and OnFrame false. The sparks and the local activity take the opposite
    /// of the flag, so they are off while the effect and the shield are on.
    /// </summary>
    public void ActivateImmortalityAndEffect(bool flag)
    {
        Node.Get<CarVisual>()?.RespawnEffect(flag);
        carHandler.CollSparksOn = !flag;
        carInfo.shieldController?.Respawn(flag);
        carHandler.SetLocalActivity(CarHandler.ActionPart.AllButMotor, !flag);
    }

    protected override void OnStart()
    {
        // Taken once at the start and not rebuilt, which is why HasRoom checks that each car is
        // still alive and active.
        carInfoList = [.. SceneManager.Instance?.carsInfo.Where(car => car != carInfo) ?? []];
        Enabled = carInfo.aiDriverControllerScript != null;
        if (carInfo.IsPlayer)
            respawnSound = AudioFactory.Attach("CAR_RSPN", Node);
    }

    protected override void OnPhysicsStep()
    {
        // The mishap timers stand still while the car is inactive, as FindMishap is not reached.
        if (!carHandler.IsActive || FindMishap() is not { } mishap)
            return;
        // Raised before the move, so listeners still find the car where it came to grief.
        Rescuing?.Invoke(carInfo, mishap);
        // A stuck car gets no refill of health, ammo or nitro; the other mishaps give all three.
        StartRespawn(restoreHealth: mishap != Mishap.Stuck, addForce: true);
    }

    protected override void OnFrame()
    {
        // In a pause the delta is zero and no push is added.
        if (Clock.Now < timer && Clock.Delta > 0)
            Body.Push(Node.Forward * PushAcceleration, PushKind.Acceleration);
        // Room is tested again in every frame, so the protection can outlast respawnDuration while
        // another car is close.
        if (!tryToMaterialize || !HasRoom())
            return;
        ActivateImmortalityAndEffect(false);
        IsRespawning = tryToMaterialize = false;
    }

    /// <summary>
    /// The caller keeps the sum, and one step without the state sets it back to zero: 0.5 s on the
    /// roof, a step upright, and the count begins anew.
    /// </summary>
    static bool HasLasted(bool state, ref float seconds, float limit)
    {
        seconds = state ? seconds + Clock.Delta : 0;
        return seconds > limit;
    }

    Mishap? FindMishap()
    {
        if (CheckOffRoad())
        {
            // The car may only have dropped onto another stretch of road.
            aiDriverControllerScript.RefreshCurrentWP();
            if (CheckOffRoad())
                return Mishap.OffRoad;
        }
        if (HasLasted(CheckUpsideDown(), ref timerForUpsideDown, timeTillRespawn1))
            return Mishap.UpsideDown;
        return HasLasted(CheckIfStuck(), ref timerForStuck, timeTillRespawn2) ? Mishap.Stuck : null;
    }

    /// <summary>
    /// Measured from the lower end of the current stretch: with waypoints at 10 m and 12 m, the car
    /// is off the road below 7 m.
    /// </summary>
    bool CheckOffRoad() =>
        IsAirborne && Node.Position.Y < aiDriverControllerScript.MinLocalRoadHeight() - acceptedHeightDelta;

    /// <summary>
    /// An up axis of 0.7 is a tilt of about 46 degrees, so a car on its side counts as well.
    /// </summary>
    bool CheckUpsideDown() => IsAirborne && Node.Up.Y < 0.7f;

    /// <summary>
    /// The car must be trying to move: without motor input, with the input fixed or in backward
    /// gear, standing still is no mishap.
    /// </summary>
    bool CheckIfStuck() =>
        !carHandler.IsMotorInputFixed()
        && !carHandler.IsGearBackward()
        && carHandler.MotorInput != 0
        && MathF.Abs(carHandler.GetSpeed()) < CrawlingSpeed;

    bool HasRoom()
    {
        foreach (var other in carInfoList)
        {
            if (
                other.IsAlive()
                && other.Node.ActiveInTree
                && Vector3.Distance(other.Node.Position, Node.Position) < RoomNeeded
            )
                return false;
        }
        return true;
    }

    void Restore()
    {
        carInfo.RestoreHealthShield();
        carInfo.Recharge(
            ModuleType.Ammo,
            rechargeFull: true,
            isFrontWeapon: false,
            playSound: true,
            WeaponType.None
        );
        carInfo.Recharge(
            ModuleType.Nitro,
            rechargeFull: true,
            isFrontWeapon: false,
            playSound: true,
            WeaponType.None
        );
    }
}
