using Darodo.Content;

namespace Darodo.Playtest;

/// <summary>Drives the player's car as a good player would, through the pad or the keyboard and nothing else.</summary>
public sealed class Autopilot(DrivingStyle style) : Component
{
    /// <summary>What the driver has decided to do with hands and feet.</summary>
    readonly record struct Intent(float Steer, bool Brake, bool Nitro, bool FireFront, bool FireBack);

    const float ReactionSeconds = 0.2f;
    const float FullLockGrip = 26; // m/s² sideways that full lock gives at speed
    const float TightestTurn = 11; // metres of radius
    const float KeyThreshold = 0.4f; // of full lock
    const float NitroHeadroom = 12; // m/s that the bends ahead must allow above the present speed
    const float StalkingGap = 22; // metres
    const float Crawl = 15; // m/s
    const float TapSeconds = 0.25f;

    readonly GameControls controls = new();
    readonly Queue<Intent> decided = [];

    SceneManager hub = null!;
    RacingLine line = null!;
    LaneChooser lanes = null!;
    RigidBody body = null!;
    CarWeapon weapons = null!;
    CarNitro nitro = null!;
    int index;

    /// <summary>Whether it goes for weapons and uses them.</summary>
    public bool Fights { get; set; } = true;

    /// <summary>Takes the wheel in the race that is loaded, until that race ends.</summary>
    public static Autopilot Engage(DrivingStyle style = DrivingStyle.Pad) =>
        Find.First<Autopilot>() ?? new Node("Autopilot").Add(new Autopilot(style));

    /// <summary>Holds a key for as long as the tutorial's first screen waits for one. Call it every frame.</summary>
    public static void PassIntroduction() => Hold(Key.Return, TutorialBeginMenu.Instance is { isActive: true });

    protected override void OnCreated()
    {
        hub = SceneManager.Instance;
        var track =
            Track.Find(hub.EventInfo.trackID) ?? throw new PlaytestFailure("The race is on no known track.");
        line = new(track.Course, reversed: !hub.resourceClass.IsDirect);
        lanes = new(line, hub);
        body = hub.PlayerCar.Require<RigidBody>();
        weapons = hub.PlayerCar.Require<CarWeapon>();
        nitro = hub.PlayerCar.Require<CarNitro>();
        hub.modeManager.raceEnded += () => Node.Destroy();
    }

    protected override void OnLateFrame()
    {
        PassIntroduction();
        if (!hub.raceRunning || Clock.Delta == 0)
            return;
        decided.Enqueue(Decide());
        if (style == DrivingStyle.Pad || decided.Count > ReactionSeconds / World.FrameTime)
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
        var car = hub.PlayerCar;
        index = line.Nearest(car.Position, index - 10, 20);
        if (Vector3.Distance(line[index].Centre, car.Position) > 25)
            index = line.Nearest(car.Position);

        float speed = body.Velocity.Length();
        float lead = style == DrivingStyle.Pad ? 0.1f : 0.1f + ReactionSeconds;
        float allowed = line.SpeedAt(index + Maths.Round(speed * lead / line.Spacing));
        if (Fights && hub.modeManager is HuntManager { cBoss: { } boss })
            allowed = MathF.Min(allowed, StalkingSpeed(boss.carInfoIndex));
        bool tap = Clock.Now % (2 * TapSeconds) < TapSeconds;
        return new(
            Steer(speed, lead),
            Brake: speed > allowed + 1,
            Nitro: nitro.nitroAmount > 0 && speed > 15 && allowed > speed + (nitro.isNitro ? 0 : NitroHeadroom),
            FireFront: Fights && weapons.aimTarget is not null && (tap || IsAutomatic(weapons.FrontWeapon)),
            FireBack: Fights && tap && (weapons.backAimTarget is not null || hub.carsInfo.Exists(IsOnOurTail))
        );
    }

    /// <summary>The speed that keeps the prey in front of the guns.</summary>
    float StalkingSpeed(int prey)
    {
        float gap = hub.GetCurrentCarDistance(prey) - hub.GetCurrentCarDistance(0);
        return MathF.Max(Crawl, hub.cars[prey].GetSpeed() + (gap - StalkingGap) / 2);
    }

    bool IsOnOurTail(CarInfo car) =>
        !car.IsImmortal
        && hub.PlayerCar.PointToLocal(car.Node.Position) is { Z: > -60 and < -5, X: > -4 and < 4 };

    static bool IsAutomatic(WeaponFunctionality slot) =>
        slot.GetWeaponType() is WeaponType.Machinegun or WeaponType.DrainGun;

    /// <summary>Steers for a point down the road, from where the car will be by the time the wheels answer.</summary>
    float Steer(float speed, float lead)
    {
        float turn = body.AngularVelocity.Y * lead * Maths.RadiansToDegrees;
        var heading = (body.Velocity + hub.PlayerCar.Forward * 5).Flat().Unit();
        var position =
            hub.PlayerCar.Position + Rotations.About(Direction.Up, turn / 2).Apply(heading) * speed * lead;
        heading = Rotations.About(Direction.Up, turn).Apply(heading);

        int aim = index + Maths.Round((10 + speed * (0.4f + lead)) / line.Spacing);
        var toAim = (line[aim].Centre + line[aim].Right * lanes.Choose(index, aim, Fights) - position).Flat();
        float angle = Maths.Clamp(Vectors.AngleAbout(heading, toAim, Direction.Up), -90, 90);
        float curvature = 2 * MathF.Sin(angle * Maths.DegreesToRadians) / toAim.Length();
        return Maths.Clamp(curvature * MathF.Max(TightestTurn, speed * speed / FullLockGrip), -1, 1);
    }

    void Act(Intent intent)
    {
        if (style == DrivingStyle.Pad)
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
    }

    void Hold(GameKeys action, bool down) =>
        Hold((style == DrivingStyle.Pad ? controls.padKeys : controls.gameKeys)[(int)action], down);
}
