using Darodo.Content;

namespace Darodo.Playtest;

/// <summary>Drives the player's car as the motorist would, through the pad or the keyboard and nothing else.</summary>
public sealed class Autopilot(Motorist driver) : Component
{
    /// <summary>What the driver has decided to do with hands and feet.</summary>
    readonly record struct Intent(
        float Steer,
        bool Brake,
        bool Nitro,
        bool FireFront,
        bool FireBack,
        bool FireSignature
    );

    const float AnswerSeconds = 0.1f; // from the controls to the road
    const float FullLockGrip = 35; // m/s² sideways that full lock gives at speed
    const float TightestTurn = 11; // metres of radius
    const float KeyThreshold = 0.4f; // of full lock
    const float LaunchSpeed = 15; // m/s from which nitro does not just spin the wheels
    const float ShortcutSpeed = 45; // m/s; a slower car loses more in the narrow entry than the way is shorter
    const float RoadReach = 13; // metres from the middle of the road to where it ends
    const float Lost = 25;
    const float StalkingGap = 22; // metres
    const float Crawl = 15; // m/s
    const float TapSeconds = 0.25f;

    readonly GameControls controls = new();
    readonly Queue<Intent> decided = [];

    SceneManager hub = null!;
    RacingLine[] ways = []; // the preferred one first
    int[] places = []; // the car's point on each
    LaneChooser lanes = null!;
    RigidBody body = null!;
    CarWeapon weapons = null!;
    SignatureMount? signature;
    CarNitro nitro = null!;

    /// <summary>Whether it goes for weapons and uses them.</summary>
    public bool Fights { get; set; } = true;

    /// <summary>Takes the wheel in the race that is loaded, until that race ends.</summary>
    public static Autopilot Engage(Motorist? driver = null) =>
        Find.First<Autopilot>() ?? new Node("Autopilot").Add(new Autopilot(driver ?? Motorist.Good));

    /// <summary>Holds a key for as long as the tutorial's first screen waits for one. Call it every frame.</summary>
    public static void PassIntroduction() => Hold(Key.Return, TutorialBeginMenu.Instance is { isActive: true });

    protected override void OnCreated()
    {
        hub = SceneManager.Instance!;
        var track =
            Track.Find(hub.EventInfo.trackID) ?? throw new PlaytestFailure("The race is on no known track.");
        RacingLine Way(bool takesShortcut) =>
            new(track, reversed: !hub.resourceClass.IsDirect, driver.CutsCorners, takesShortcut);
        bool cuts = driver.TakesShortcuts && hub.playerCarHandler.MaxSpeed > ShortcutSpeed;
        ways = track.Shortcut is null ? [Way(false)] : [Way(cuts), Way(!cuts)]; // whoever strays into the other drives on
        places = new int[ways.Length];
        lanes = new(hub, driver.DetourMetres);
        body = hub.PlayerCar.Require<RigidBody>();
        weapons = hub.PlayerCar.Require<CarWeapon>();
        signature = hub.PlayerCar.GetBelow<SignatureMount>();
        nitro = hub.PlayerCar.Require<CarNitro>();
        hub.modeManager.raceEnded += () => Node.Destroy();
    }

    protected override void OnLateFrame()
    {
        PassIntroduction();
        if (!driver.IsAtTheWheel || !hub.raceRunning || Clock.Delta == 0)
            return;
        decided.Enqueue(Decide());
        if (decided.Count > driver.ReactionSeconds / World.FrameTime)
            Act(decided.Dequeue());
    }

    protected override void OnDestroyed()
    {
        InputFeed.ReleaseAll();
        controls.Dispose();
    }

    static void Hold(Key key, bool down)
    {
        if (down == Keyboard.Held(key))
            return;
        if (down)
            InputFeed.Press(key);
        else
            InputFeed.Release(key);
    }

    Intent Decide()
    {
        float speed = body.Velocity.Length();
        bool tap = Clock.Now % (2 * TapSeconds) < TapSeconds;
        bool hasTarget = weapons.aimTarget is not null;
        bool isFollowed = weapons.backAimTarget is not null || IsAnyoneOnOurTail();
        return new(
            Steer(speed),
            Brake: driver.Brakes && Fights && IsPassingPrey(speed),
            Nitro: driver.UsesNitro
                && nitro is { IsActive: true, isNitro: false, nitroAmount: > 0 }
                && speed > LaunchSpeed,
            FireFront: Fights && hasTarget && (tap || IsAutomatic(weapons.FrontWeapon)),
            FireBack: Fights && driver.IsCunning && tap && isFollowed,
            FireSignature: Fights && driver.IsCunning && tap && IsSignatureOfUse()
        );
    }

    /// <summary>Whether the prey of a hunt is about to leave the guns' sight.</summary>
    bool IsPassingPrey(float speed)
    {
        if (hub.modeManager is not HuntManager { cBoss: { carInfoIndex: var prey } })
            return false;
        float gap = hub.GetCurrentCarDistance(prey) - hub.GetCurrentCarDistance(0);
        return speed > 1 + MathF.Max(Crawl, hub.cars[prey].GetSpeed() + (gap - StalkingGap) / 2);
    }

    bool IsSignatureOfUse() =>
        signature?.weapon switch
        {
            null => false,
            SW_Space when driver.KnowsItsCar => true, // it gains ground anywhere
            SW_Oscar when driver.KnowsItsCar => false, // a rival stopped ahead is in its own way
            _ => signature.HasRivalInReach(),
        };

    bool IsAnyoneOnOurTail()
    {
        foreach (var car in hub.carsInfo)
            if (
                !car.IsImmortal
                && hub.PlayerCar.PointToLocal(car.Node.Position) is { Z: > -60 and < -5, X: > -4 and < 4 }
            )
                return true;
        return false;
    }

    static bool IsAutomatic(WeaponFunctionality slot) =>
        slot.GetWeaponType() is WeaponType.Machinegun or WeaponType.DrainGun;

    /// <summary>Steers for a point down the road, from where the car will be by the time the wheels answer.</summary>
    float Steer(float speed)
    {
        var (line, index) = FindPlace();
        float lead = driver.Foresight * (AnswerSeconds + driver.ReactionSeconds);
        float turn = body.AngularVelocity.Y * lead * Maths.RadiansToDegrees;
        var heading = (body.Velocity + hub.PlayerCar.Forward * 5).Flat().Unit();
        var position =
            hub.PlayerCar.Position + Rotations.About(Direction.Up, turn / 2).Apply(heading) * speed * lead;
        heading = Rotations.About(Direction.Up, turn).Apply(heading);

        int aim = index + Maths.Round((10 + speed * (0.4f + lead)) / line.Spacing);
        float lane = lanes.Choose(line, index, aim, Fights) + Stray();
        var toAim = (line[aim].Centre + line[aim].Right * lane - position).Flat();
        float angle = Maths.Clamp(Vectors.AngleAbout(heading, toAim, Direction.Up), -90, 90);
        float curvature = 2 * MathF.Sin(angle * Maths.DegreesToRadians) / toAim.Length();
        return Maths.Clamp(curvature * MathF.Max(TightestTurn, speed * speed / FullLockGrip), -1, 1);
    }

    (RacingLine Line, int Index) FindPlace()
    {
        var car = hub.PlayerCar.Position;
        int way = 0;
        for (; ; way++)
        {
            var line = ways[way];
            places[way] = line.Nearest(car, places[way] - 10, 20);
            if (Vector3.Distance(line[places[way]].Centre, car) > Lost)
                places[way] = line.Nearest(car);
            if (way == ways.Length - 1 || Vector3.Distance(line[places[way]].Centre, car) < RoadReach)
                return (line, places[way]);
        }
    }

    /// <summary>How far to the side of its aim the driver is going, in a slow and irregular weave.</summary>
    float Stray() =>
        driver.WanderMetres
        * (MathF.Sin(0.9f * hub.modeManager.raceTime) + MathF.Sin(2.1f * hub.modeManager.raceTime))
        / 2;

    void Act(Intent intent)
    {
        if (driver.HasPad)
        {
            float tilt = Maths.Lerp(Pad.DeadZone, 1, MathF.Abs(intent.Steer));
            InputFeed.MovePadAxis(PadAxis.LeftX, MathF.CopySign(tilt, intent.Steer));
            InputFeed.MovePadAxis(PadAxis.LeftTrigger, intent.Brake ? 1 : 0);
        }
        else
        {
            Hold(GameKeys.SteerLeft, intent.Steer < -KeyThreshold);
            Hold(GameKeys.SteerRight, intent.Steer > KeyThreshold);
            Hold(Key.S, intent.Brake);
        }
        Hold(GameKeys.Nitro, intent.Nitro);
        Hold(GameKeys.FireForward, intent.FireFront);
        Hold(GameKeys.FireBackward, intent.FireBack);
        Hold(driver.HasPad ? SignatureMount.FireButton : SignatureMount.FireKey, intent.FireSignature);
    }

    void Hold(GameKeys action, bool down) =>
        Hold((driver.HasPad ? controls.padKeys : controls.gameKeys)[(int)action], down);
}
