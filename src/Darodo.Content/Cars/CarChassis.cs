namespace Darodo.Content;

/// <summary>Everything that makes a car drive. The model's own figures come later, from the physics table.</summary>
/// <param name="Wheels">Front left, front right, rear left, rear right. Hang a wheel's looks on its model.</param>
public sealed record CarChassis(
    RigidBody Body,
    CollisionBox BodyCollider,
    KCCarDynamics Dynamics,
    KCWheel[] Wheels
)
{
    // All cars roll on the same tyres, whatever their wheels look like: gearing and grip then stay as tuned.
    const float TyreRadius = 0.34f;
    const float TyreWidth = 0.22f;

    /// <summary>The top of the suspension travel, such that a car at rest has its origin on the ground.</summary>
    const float AnchorHeight = 0.438f;
    const float Clearance = 0.3f;
    const float CentreOfMassHeight = 0.42f;

    // Slippery, so that a car slides along a wall instead of catching on it.
    static readonly SurfaceMaterial Bodywork = new("Bodywork", friction: 0.05f);

    /// <summary>Fits the chassis of a middling saloon.</summary>
    public static CarChassis Fit(Node car) =>
        Fit(
            car,
            [
                new(-0.82f, TyreRadius, 1.35f),
                new(0.82f, TyreRadius, 1.35f),
                new(-0.82f, TyreRadius, -1.35f),
                new(0.82f, TyreRadius, -1.35f),
            ],
            new Bounds(new(-0.95f, 0, -2.2f), new(0.95f, 1.2f, 2.2f))
        );

    /// <summary>Call it on a dormant root, before adding whatever must start after the controllers.</summary>
    /// <param name="hubs">The centres of the visible wheels, so y is their radius.</param>
    /// <param name="body">The box around the bodywork, in the car's frame.</param>
    public static CarChassis Fit(Node car, Vector3[] hubs, Bounds body)
    {
        var rigidBody = car.Add(
            new RigidBody
            {
                Mass = 1400,
                Inertia = new(2600, 2800, 900),
                AngularDrag = 0.5f,
            }
        );
        var collider = AddCollider(car, body);
        var wheels = hubs.Select((hub, place) => AddWheel(car, (WheelPos)place, hub)).ToArray();
        var cog = car.AddChild("COG", new(0, CentreOfMassHeight, hubs.Average(hub => hub.Z)));

        // They start and step in this order.
        car.Add(
            new KCAxles { frontAxle = NewAxle(wheels[0], wheels[1]), rearAxle = NewAxle(wheels[2], wheels[3]) }
        );
        var dynamics = car.Add(
            new KCCarDynamics { centerOfMass = cog, physicMaterials = RoadSurfaces.ForTyres() }
        );
        car.With(
            new KCDrivetrain
            {
                shiftTime = 0.14f,
                shiftDownRPM = 3000,
                revLimiterTime = 0.04f,
            },
            new KCAerodynamicResistance(),
            new KCArcader(),
            new KCAxisCarController { maxThrottleInReverse = 0.7f },
            new KCMobileCarController { maxThrottleInReverse = 0.7f },
            new AICarController { steeringGain = 4 },
            new CarLeash
            {
                cog = cog,
                slideRecovery = 3,
                wallDrag = 0.6f,
            },
            new CarSetupInitializer()
        );
        return new CarChassis(rigidBody, collider, dynamics, wheels);
    }

    // Collision damage finds its zones in this frame: y runs along the car, with the front at -y.
    static CollisionBox AddCollider(Node car, Bounds body)
    {
        var box = body with { Min = body.Min with { Y = Clearance } };
        var node = car.AddChild("BodyCollider", box.Centre);
        node.LocalEuler = new Vector3(-90, 0, 0);
        node.Layer = car.Layer;
        return node.Add(
            new CollisionBox { Size = new(box.Size.X, box.Size.Z, box.Size.Y), Surface = Bodywork }
        );
    }

    static KCWheel AddWheel(Node car, WheelPos place, Vector3 hub)
    {
        var node = car.AddChild(place.ToString(), hub with { Y = AnchorHeight });
        node.Layer = Layers.Wheel;
        return node.Add(
            new KCWheel
            {
                model = node.AddChild("Model", new(0, hub.Y - AnchorHeight, 0)),
                modelRadius = hub.Y,
                radius = TyreRadius,
                width = TyreWidth,
                gripMaterial = RoadSurfaces.TrackGrip,
                rotationalInertia = 6, // a real wheel's 2.9 chatters at 50 Hz
            }
        );
    }

    static Axle NewAxle(KCWheel left, KCWheel right) =>
        new()
        {
            leftWheel = left,
            rightWheel = right,
            handbrakeFrictionTorque = 2500,
            optimalTiresPressure = 400,
        };
}
