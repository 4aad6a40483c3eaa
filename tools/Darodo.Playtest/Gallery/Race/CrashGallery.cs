/*
 * Stages a chain of mishaps on one car in one running duel. The autopilot drives while Shoot
 * interferes: it stops the motor, pulls the handbrake, forces the car into a wall and finally
 * explodes it. The waits in between let the car recover or the effects develop, so each picture
 * depends on the timing of those before it. HitWall returns shortly after the first damage is
 * reported.
 */
namespace Darodo.Playtest;

/// <summary>The player's car in trouble, in a real race: wheelspin, a skid, a wall, its dent, and destruction through to the respawn.</summary>
sealed class CrashGallery : IGallerySet
{
    /// <summary>
    /// After counts from the previous picture, not from the explosion: flash at 0.08, fireball at
    /// 0.28, tumbling at 0.68 seconds, and so on. Changing one entry shifts all that follow.
    /// </summary>
    static readonly (string Name, float After)[] Destruction =
    [
        ("flash", 0.08f),
        ("fireball", 0.2f),
        ("tumbling", 0.4f),
        ("burning", 0.7f),
        ("wreck", 0.8f),
        ("ghost", 0.8f),
        ("restored", 1.6f),
    ];

    public GalleryKind Kind => GalleryKind.Weapons;

    public void Shoot(Playtester game, Album album)
    {
        var hub = game.StartRace(
            new()
            {
                Track = 4,
                Level = 20,
                Mode = RaceType.Duel,
            }
        );
        var car = hub.playerCarHandler;
        car.SetPlayerAutoPlay(true);
        car.aiDriverController.nitroAllowed = false;
        album.AddAfter(1, "crash-0-launch");
        game.Wait(7);

        car.StopMotor(1);
        car.aiDriverController.handbrakeInput = 1;
        // The spin is set by hand, with the handbrake already on, so the skid does not depend on
        // how the road bends here.
        car.Node.Require<RigidBody>().AngularVelocity = Direction.Down * 3;
        album.AddAfter(0.9f, "crash-0-skid");
        car.aiDriverController.handbrakeInput = 0;
        game.Wait(4);

        HitWall(game, car);
        album.Add("crash-1-sparks");
        game.Wait(2.5f);
        album.AddFrom(
            "crash-2-dent",
            car.Node.PointToWorld(new(2.6f, 1.7f, 4.6f)),
            car.Node.PointToWorld(new(0.2f, 0.5f, 0.6f))
        );
        game.Wait(2.5f);

        car.carInfo.Explode(
            car.Node.PointToWorld(new(1, 0.5f, -2)),
            WeaponType.RocketLauncher,
            respawnForce: true
        );
        foreach (var (index, (name, after)) in Destruction.Index())
        {
            // Numbers continue from the dent's 2: index 0 gives crash-3-flash and index 6 gives
            // crash-9-restored.
            album.AddAfter(after, $"crash-{3 + index}-{name}");
        }
    }

    static void HitWall(Playtester game, CarHandler car)
    {
        bool hit = false;
        var body = car.Node.Require<RigidBody>();
        // Worked out once, before the loop. Taken from the car on each check, it would add another
        // 40 degrees every time and the car would circle.
        var heading = Rotations.About(Direction.Up, 40) * car.Node.Rotation;
        car.carInfo.tookDamage += () => hit = true;
        game.Until(
            () =>
            {
                if (hit)
                    return true;
                // Heading and speed are imposed again on each check, so neither the autopilot nor
                // friction can take the car off its line before it is damaged.
                body.TurnTo(heading);
                body.Velocity = heading.Apply(Direction.Forward) * 40;
                return false;
            },
            "the wall"
        );
        game.Wait(0.12f);
    }
}
