namespace Darodo.Content;

/// <summary>A whole race car: chassis, looks, sounds, race state and driver.</summary>
public static class RaceCar
{
    const float FeelerReach = 7; // metres ahead of the nose
    const float FeelerWidth = 2.6f; // metres beside each flank

    /// <summary>The templates' resource paths, by car id.</summary>
    public static string[] Paths => [.. CarModel.All.Select(model => PathOf(model.Id))];

    public static string PathOf(CarIDs car) => $"Cars/{EnumHandler.GetCarNamePartByID(car)}";

    /// <summary>It can be instantiated only in a race: its driver needs the ring.</summary>
    internal static Node Build(CarIDs car)
    {
        var model = CarModel.Of(car);
        var root = new Node(EnumHandler.GetCarNamePartByID(car)) { Layer = Layers.Opponents };
        var chassis = RaceCarLook.FitChassis(root, car);
        var look = RaceCarLook.Dress(root, car, chassis);
        SignatureWeapons.Mount(look.Weapons, model);
        AddFeelers(root, model.CollisionBounds);
        RaceScreens.AddHitDisplay(root);

        // They start in this order: the handler switches off parts that must be ready by then.
        return root.With(
            Sounds(car, root.AddChild("Engine", model.Shell.Bonnet)),
            new KCCarDamage
            {
                body = look.Visual.carCase,
                deformRadius = 1.3f,
                deformNoise = 0.015f,
                maxDeform = 0.24f,
                multiplier = 0.12f,
            },
            new CarInfo
            {
                myExplosion = CarParticles.Explosion,
                explosionPivot = look.ExplosionPivot,
                fireSystem = look.Fire,
                carExplodeColor = Color.Hex(0xff7a26, 0.45f),
                shieldController = look.Shield,
            },
            new CarWeapon(),
            new CarNitro { newNitroEffect = look.Nitro },
            new CarHandler
            {
                carCollider = chassis.BodyCollider,
                collisionSparks = CarParticles.CollisionSparks,
                slidingSparks = CarParticles.SlidingSparks,
                hitSparks = look.HitSparks,
            },
            Cameras(root, model),
            new AIDriverController(),
            new DriverSight(),
            new AIRespawnBehaviour { heightOffset = 0.15f },
            new CarAchievementStats(),
            new CarEffectZone()
        );
    }

    /// <summary>A bigger car is seen from further back and higher up.</summary>
    static CarCameras Cameras(Node root, CarModel model)
    {
        var body = model.CollisionBounds;
        // The training car's lessons are about a car right in line with it, which its roof rockets would hide.
        float extra = model.Id == CarIDs.PricklyPro ? 0.8f : 0;
        return new()
        {
            CameraLookAtPoint = root.AddChild("CameraLookAtPoint", new(0, body.Max.Y + 0.05f, 0)),
            viewDistance = 4.3f - body.Min.Z + extra,
            viewHeight = 1.4f + extra,
        };
    }

    static void AddFeelers(Node root, Bounds body)
    {
        Node Feeler(string name, float x, float z, float width, float length) =>
            new Node(name, root) { LocalPosition = new(x, 0.8f, z), Layer = Layers.Sensors }.With(
                new CollisionBox { Size = new(width, 1, length), IsTrigger = true }
            );

        Feeler("ForwardTrigger", 0, body.Max.Z + 0.2f + FeelerReach / 2, body.Size.X, FeelerReach)
            .Add<AIForwardTrigger>();
        float aside = body.Max.X + 0.2f + FeelerWidth / 2;
        Feeler("LeftTrigger", -aside, body.Centre.Z, FeelerWidth, body.Size.Z).Add<AISideTrigger>();
        Feeler("RightTrigger", aside, body.Centre.Z, FeelerWidth, body.Size.Z)
            .Add(new AISideTrigger { rightSide = true });
    }

    internal static KCSoundController Sounds(CarIDs car, Node engine) =>
        new()
        {
            enginePosition = engine,
            engineThrottle = CarSounds.EngineThrottle(car),
            engineNoThrottle = CarSounds.EngineNoThrottle(car),
            startEngine = CarSounds.StartEngine,
            transmission = CarSounds.Transmission,
            brakeNoise = CarSounds.BrakeNoise,
            skid = CarSounds.Skid,
            crashHiSpeed = CarSounds.CrashHiSpeed,
            crashLowSpeed = CarSounds.CrashLowSpeed,
            scrapeNoise = CarSounds.ScrapeNoise,
            ABSTrigger = CarSounds.AbsTrigger,
            shiftTrigger = CarSounds.ShiftTrigger,
            shiftShot = CarSounds.ShiftShot,
            wind = CarSounds.Wind,
            rollingNoiseGrass = CarSounds.RollingNoiseGrass,
            rollingNoiseSand = CarSounds.RollingNoiseSand,
            rollingNoiseOffroad = CarSounds.RollingNoiseOffroad,
        };
}
