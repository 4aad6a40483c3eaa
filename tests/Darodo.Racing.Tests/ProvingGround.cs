/*
 * Gives driving tests a car, its parts and the means to measure it. Park or DriveAt has to come
 * first, because the properties and Listen look things up on Car, which is null until then. Both
 * replace an earlier car, so a test can go through several models. Peak then runs the world and
 * samples a reading, and Hold works the keys.
 */
namespace Darodo.Racing.Tests;

/// <summary>An endless flat road with one car on it, driven by the keyboard.</summary>
public abstract class ProvingGround : GameTest
{
    /// <summary>
    /// The slab is 2 thick and centred at -1, which puts the road surface at height 0.
    /// </summary>
    protected ProvingGround() => Slab(new(0, -1, 0), new(8000, 2, 8000));

    /// <summary>The first and the last speed upgrade: power multiplier, final drive and km/h.</summary>
    protected static (float Power, float FinalDrive, float TopSpeed) Stock => (0.9f, 10, 130);
    protected static (float Power, float FinalDrive, float TopSpeed) Tuned => (2.623f, 5.821f, 242);

    protected Node Car { get; private set; } = null!;
    protected RigidBody Body => Car.Require<RigidBody>();
    protected KCCarDynamics Dynamics => Car.Require<KCCarDynamics>();
    protected KCDrivetrain Drivetrain => Car.Require<KCDrivetrain>();
    protected KCCarController Controller => Dynamics.carController!;

    /// <summary>
    /// Speed along the car's nose: negative when it rolls backwards, and 0 when it slides exactly
    /// sideways.
    /// </summary>
    protected float Kmh => Vector3.Dot(Body.Velocity, Car.Forward) * 3.6f;

    /// <summary>Degrees between where the car points and where it goes.</summary>
    protected float Slide =>
        Body.Velocity.Flat().Length() < 2 ? 0 : Vectors.Angle(Car.Forward.Flat(), Body.Velocity.Flat());

    protected static Node Slab(Vector3 centre, Vector3 size, int layer = Layers.Road) =>
        new Node("Slab") { Position = centre, Layer = layer }.With(
            new CollisionBox { Size = size, Surface = RoadSurfaces.Track }
        );

    protected void Park(CarIDs model = CarIDs.Necrolancer, bool tuned = false)
    {
        Car?.DestroyNow();
        InputFeed.ReleaseAll();
        Car = new Template(() =>
            CarChassis.Fit(new Node("Car") { Layer = Layers.Player }).Body.Node
        ).Instantiate();
        // InitCarPhysics counts models from one above the enum's value. The drivetrain values are
        // set after it so that they have the last word.
        Car.Require<CarSetupInitializer>().InitCarPhysics((int)model + 1);
        var (power, finalDrive, topSpeed) = tuned ? Tuned : Stock;
        Drivetrain.powerMultiplier = power;
        Drivetrain.finalDriveRatio = finalDrive;
        // The drivetrain takes metres per second: 130 km/h becomes about 36.1.
        Drivetrain.maxAllwdVelo = topSpeed / 3.6f;
        Controller.IsActive = false;
        // Lets the car settle on its wheels while the controller is off.
        Run(2);
    }

    /// <summary>
    /// Lowers or raises the speed limit that Park has set but keeps its power and final drive. Park
    /// has let go of the keys, so the active controller speeds up without one. Returns once the car
    /// is within 1 km/h of the wanted speed.
    /// </summary>
    protected void DriveAt(float kmh, CarIDs model = CarIDs.Necrolancer, bool tuned = false)
    {
        Park(model, tuned);
        Drivetrain.maxAllwdVelo = kmh / 3.6f;
        Controller.IsActive = true;
        RunUntil(() => Kmh > kmh - 1);
    }

    /// <summary>The largest value that a reading takes over some seconds.</summary>
    protected float Peak(float seconds, Func<float> reading)
    {
        // Starting at the lowest float lets a reading that stays negative give its true peak; a
        // duration of 0 returns this value.
        float peak = float.MinValue;
        for (float time = 0f; time < seconds; time += World.FrameTime)
        {
            RunFrames();
            peak = MathF.Max(peak, reading());
        }
        return peak;
    }

    /// <summary>Gives the car a starter and tyres that can be heard.</summary>
    protected KCSoundController Listen()
    {
        var sounds = Car.Add(
            new KCSoundController
            {
                startEngine = CarSounds.StartEngine,
                skid = CarSounds.Skid,
                rollingNoiseGrass = CarSounds.RollingNoiseGrass,
            }
        );
        sounds.UpdateItemVolume(1);
        RunFrames();
        return sounds;
    }

    protected static SoundSource SourceOf(KCSoundController sounds, SoundClip clip) =>
        sounds.Node.GetAllBelow<SoundSource>().First(source => source.Clip == clip);

    /// <summary>
    /// Sends an event only on a change, so it can be called every frame with the state that is
    /// wanted.
    /// </summary>
    protected static void Hold(Key key, bool isDown)
    {
        if (isDown && !Keyboard.Held(key))
            InputFeed.Press(key);
        else if (!isDown && Keyboard.Held(key))
            InputFeed.Release(key);
    }
}
