/*
 * Puts together a whole car in code: body, colliders, wheels, axles, dynamics, drivetrain and
 * controller. CreateNewCar wraps Build in a template and instantiates it, adding a ThrottleKey,
 * which needs the KCAxisCarController that Build puts on the same node. The two size constants
 * place the boxes as well as the wheels, so changing them moves everything together.
 */
namespace Darodo.Developer;

/// <summary>Builds a drivable car of boxes and spheres, for stress tests.</summary>
public static class KestleCar
{
    static readonly Vector3 LowerSize = new(1.5f, 0.5f, 4);
    static readonly Vector3 UpperSize = LowerSize * new Vector3(1, 0.666f, 0.5f);
    /// <summary>
    /// Half of both heights sets the upper box exactly on the lower: (0.5 + 0.333) / 2 = 0.4165.
    /// </summary>
    static readonly Vector3 UpperPlace = new(0, (LowerSize.Y + UpperSize.Y) / 2, 0);

    public static Node CreateNewCar()
    {
        var car = new Template(() => Build().With(new ThrottleKey())).Instantiate();
        car.Name = nameof(KestleCar);
        return car;
    }

    /// <summary>For a dormant tree: the parts must wake together.</summary>
    public static Node Build()
    {
        var car = new Node(nameof(KestleCar)) { Layer = 1 };
        car.Add(new RigidBody { Mass = 1000, AngularDrag = 0 });
        Primitives.Cube(Child(car, "Body", default, LowerSize));
        Primitives.Cube(Child(car, "Body", UpperPlace, UpperSize));
        // The box has size one, like the cube mesh, and the node's scale carries the real measure.
        Child(car, "ColliderDown", default, LowerSize).Add(new CollisionBox { Size = Vector3.One });
        Child(car, "ColliderUp", UpperPlace, UpperSize).Add(new CollisionBox { Size = Vector3.One });
        var axles = new KCAxles
        {
            frontAxle = new()
            {
                leftWheel = Wheel(car, WheelPos.FRONT_LEFT),
                rightWheel = Wheel(car, WheelPos.FRONT_RIGHT),
                maxSteeringAngle = 33,
                tires = Tires.competition_front,
            },
            rearAxle = new()
            {
                leftWheel = Wheel(car, WheelPos.REAR_LEFT),
                rightWheel = Wheel(car, WheelPos.REAR_RIGHT),
                handbrakeFrictionTorque = 1000,
                tires = Tires.competition_rear,
            },
        };
        car.With(axles, new KCCarDynamics { centerOfMass = car.AddChild("COG") }, new KCDrivetrain());
        car.Add<KCAxisCarController>().IsActive = true;
        return car;
    }

    static KCWheel Wheel(Node car, WheelPos place)
    {
        var wheel = new KCWheel { wheelPos = place };
        // Even WheelPos numbers go to negative x and numbers below 2 to positive z, so the order
        // of that enum matters. Lengthwise, the wheels sit 4 * 0.375 = 1.5 from the middle.
        float x = (LowerSize.X - wheel.width) / 2 * ((int)place % 2 == 0 ? -1 : 1);
        float z = LowerSize.Z * 0.375f * ((int)place < 2 ? 1 : -1);
        var node = car.AddChild("wheel" + KCCarDebug.Initials(place), new(x, -0.1f, z));
        // Set before the model is made, because Child copies its parent's layer.
        node.Layer = Layers.Wheel;
        // The ball is one across, so this scale squeezes it to the wheel's width and diameter. It
        // sits on a child to keep the wheel's own node unscaled.
        wheel.model = Primitives.Ball(
            Child(
                node,
                "model" + KCCarDebug.Initials(place),
                default,
                new(wheel.width, wheel.radius * 2, wheel.radius * 2)
            )
        );
        return node.Add(wheel);
    }

    static Node Child(Node parent, string name, Vector3 position, Vector3 scale) =>
        new(name, parent)
        {
            LocalPosition = position,
            LocalScale = scale,
            Layer = parent.Layer,
        };
}
