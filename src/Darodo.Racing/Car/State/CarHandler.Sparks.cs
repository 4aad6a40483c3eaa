/*
 * Runs three effects. OnContactBegan passes a hit to StrikeSparks, which starts sparks and sound;
 * OnContactHeld ends them once the car is slow, and OnContactEnded when a contact ends.
 * StartCollisionAfterExpl raises a flag that makes OnFrame trail sparks along the road. OnFrame
 * also compares ground contact with the frame before to catch a landing. FitSparks has to run
 * before CollSparksOn is set.
 */
namespace Darodo.Racing;

// Sparks and their sounds: of a scrape, of a sliding wreck and of a landing.
public sealed partial class CarHandler
{
    const float SparkingSpeed = 7; // m/s
    const float SparkHeight = 0.7f;

    public Template? collisionSparks;
    public Template? slidingSparks;
    public ParticleEmitter? hitSparks;

    ParticleEmitter? collSparksEmitter;
    ParticleEmitter? slidingSparksEmitter;
    AudioController? carScratchSound;
    AudioController? groundHitSound;
    bool collisionStay;
    bool carNotGrounded;
    bool activeFloorSparks;

    public bool CollSparksOn
    {
        get;
        set
        {
            // Stays false without an emitter, which is why StrikeSparks can use the emitter
            // unchecked. Setting either value stops sparks in progress.
            field = value && collSparksEmitter != null;
            collSparksEmitter?.Stop();
        }
    }

    /// <summary>Starts or ends the scraping of a burning wreck.</summary>
    public void StartCollisionAfterExpl(bool b)
    {
        if (b)
            carScratchSound?.Play();
        else
            carScratchSound?.Stop();
        activeFloorSparks = b;
        // Stopped in both cases; after a start, TrailSparks plays it again once it finds road
        // below.
        slidingSparksEmitter?.Stop();
    }

    protected override void OnContactHeld(Contact contact)
    {
        if (!CollSparksOn || !collisionStay || GetSpeed() >= SparkingSpeed)
            return;
        // Cleared so that a contact held at low speed ends the scrape once, not on each call.
        collisionStay = false;
        EndScrape();
    }

    protected override void OnContactEnded(Contact contact) => EndScrape();

    protected override void OnFrame()
    {
        if (activeFloorSparks && slidingSparksEmitter != null)
            TrailSparks(slidingSparksEmitter);
        WatchForLanding();
    }

    void FitSparks()
    {
        collSparksEmitter = collisionSparks?.Instantiate(Node).Get<ParticleEmitter>();
        slidingSparksEmitter = slidingSparks?.Instantiate(Node).Get<ParticleEmitter>();
    }

    void StrikeSparks(Vector3 point, CarZone zone, float speed)
    {
        var sparks = collSparksEmitter!;
        var local = Node.PointToLocal(point);
        // Front and back hits use a fixed place: a car 4 m long gets z 0.8 or -0.8. Other hits
        // keep their own z.
        float along = zone switch
        {
            CarZone.Front => EndZone * Length,
            CarZone.Back => -EndZone * Length,
            _ => local.Z,
        };
        sparks.Node.LocalPosition = new Vector3(local.X, SparkHeight, along);
        // The speed is signed, so the sparks turn round when the car rolls backwards.
        sparks.Node.Rotation = Rotations.Facing(Node.Forward * GetSpeed());
        if (speed <= SparkingSpeed)
            return;

        // A hit at 30 m/s on a car with a top speed of 60 gives 0.5: a rate of 150 to 175 and a
        // burst of 175.
        float strength = speed / MaxSpeed;
        sparks.Rate = Rng.Float(300, 350) * strength;
        sparks.Size = (0.015f * strength, 0.025f * strength);
        sparks.Play();
        sparks.Emit((int)(350 * strength));
        collisionStay = true;
        carScratchSound?.Play();
    }

    void EndScrape()
    {
        collSparksEmitter?.Stop();
        carScratchSound?.Stop();
    }

    void TrailSparks(ParticleEmitter sparks)
    {
        // The ray starts half a metre up the car's own axis and points straight down, reaching
        // about 1 m below an upright car. With no road in reach, the sparks pause until a later
        // frame finds it.
        if (
            !Physics.CastRay(
                Node.Position + Node.Up * 0.5f,
                Direction.Down,
                out var hit,
                1.5f,
                Layers.Mask(Layers.Road)
            )
        )
        {
            sparks.Stop();
            return;
        }
        var heading = Body.Velocity.Flat().Unit();
        sparks.Node.SetPose(hit.Point + Direction.Up * 0.1f - heading, Rotations.Facing(heading));
        if (!sparks.IsEmitting)
            sparks.Play();
    }

    void WatchForLanding()
    {
        // Saved before the next line overwrites it, since a landing is airborne then and grounded
        // now. A car that is inactive or has no dynamics counts as grounded.
        bool wasAirborne = carNotGrounded;
        carNotGrounded = IsActive && carDynamics?.OneWheelOnGround() == false;
        // The IsActive test keeps a motor switched off in mid-air from passing for a landing.
        if (!IsActive || !wasAirborne || carNotGrounded)
            return;
        hitSparks?.Play();
        groundHitSound?.Play();
    }
}
