using Darodo.Content;

namespace Darodo.Playtest;

/// <summary>Two cars at speed on a straight of a real race, for trying a weapon. Neither fires unless it is told to.</summary>
public sealed class Skirmish
{
    const float LeastSpeed = 25; // m/s
    const float StraightLength = 100;
    const float StraightDegrees = 7;

    readonly SceneManager hub;
    readonly RacingLine line;

    public Skirmish(int track = 2, CarIDs? car = null, int level = 0)
    {
        hub = new RaceSetup
        {
            Track = track,
            Car = car,
            Level = level,
            Laps = 3,
            Adjust = race => race.enemies.RemoveRange(1, race.enemies.Count - 1),
        }.Start();
        line = new(Track.Find(track)!, reversed: false);
        RechargeModuleController.Instance?.SetActive(false);
        Rival.Node.Require<NewCarWeaponAI>().Enabled = false;
        Autopilot.Engage().Fights = false;
        RunUntil(() => Player.Node.Require<CarWeapon>().IsActive, "the fight to be allowed");
    }

    public CarInfo Player => hub.carsInfo[0];
    public CarInfo Rival => hub.carsInfo[1];

    /// <summary>Drops a weapon module on the car, and gives the slot that took the weapon.</summary>
    public static WeaponFunctionality Arm(CarInfo car, WeaponType weapon)
    {
        var slots = car.Node.Require<CarWeapon>();
        RunUntil(() => !car.IsImmortal, "the car to be mortal");
        var module = new Template(() => PickUps.Module(null, weapon)).Instantiate(
            car.Node.Position,
            car.Node.Rotation
        );
        module.Require<WeaponModule>().Init();
        var before = slots.FrontWeapon;
        RunUntil(() => slots.FrontWeapon != before, "the pick-up");
        module.DestroyNow();
        return WeaponPickUp.FrontWeapons.Contains(weapon) ? slots.FrontWeapon : slots.BackWeapon;
    }

    /// <summary>Drives on to the next straight, lets go of the wheel, and puts the rival so many metres from the player.</summary>
    public void LineUp(float ahead, float right = 0)
    {
        int Here() => line.Nearest(Player.Node.Position);
        RunUntil(() => Player.carHandler.GetSpeed() > LeastSpeed && IsStraight(Here()), "a straight");
        Find.First<Autopilot>()?.Node.DestroyNow();

        int here = Here();
        float speed = Player.carHandler.GetSpeed();
        Put(Player, line[here], -right / 2, speed);
        Put(Rival, line[here + Maths.Round(ahead / line.Spacing)], right / 2, speed);
        World.Current.Run(0.3f);
    }

    /// <summary>Turns the player's car towards the rival's tail, where the rival drops things.</summary>
    public void FollowRival()
    {
        var car = Player.Node;
        var body = Player.Node.Require<RigidBody>();
        var way = (Rival.Node.PointToWorld(Direction.Back * 4) - car.Position).Across(car.Up).Unit();
        car.Rotation = Rotations.Facing(way, car.Up);
        (body.Velocity, body.AngularVelocity) = (way * body.Velocity.Length(), Vector3.Zero);
    }

    bool IsStraight(int from) =>
        Enumerable
            .Range(from, Maths.Round(StraightLength / line.Spacing))
            .All(index => Vectors.Angle(line[from].Forward, line[index].Forward) < StraightDegrees);

    static void Put(CarInfo car, RacingLine.Point point, float lane, float speed)
    {
        var up = Vector3.Cross(point.Forward, point.Right);
        car.Node.SetPose(point.Centre + point.Right * lane, Rotations.Facing(point.Forward, up));
        var body = car.Node.Require<RigidBody>();
        (body.Velocity, body.AngularVelocity) = (point.Forward * speed, Vector3.Zero);
    }

    static void RunUntil(Func<bool> condition, string what)
    {
        for (float limit = Clock.Now + 90; !condition(); World.Current.RunFrame())
            if (Clock.Now > limit)
                throw new PlaytestFailure($"Waited in vain for {what}.");
    }
}
