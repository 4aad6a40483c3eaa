namespace Darodo.Racing.Tests;

/// <summary>A hub without rules, and real race cars, on a flat square ring of 400 m a side.</summary>
/// <remarks>The lap begins at the origin, heading along z, and turns right at (0, 200). Waypoints are 20 m apart.</remarks>
public abstract class SquareCircuit : GameTest
{
    protected const float LapLength = 1600;

    static readonly Vector3[] Corners =
    [
        new(0, 0, 0),
        new(0, 0, 200),
        new(400, 0, 200),
        new(400, 0, -200),
        new(0, 0, -200),
        new(0, 0, 0),
    ];

    protected SquareCircuit()
    {
        Block(new(200, -1, 0), new(600, 2, 600), Layers.Road);
        Ring = [.. Corners.Zip(Corners[1..]).SelectMany(side => Side(side.First, side.Second))];
        for (int i = 0; i < Ring.Length; i++)
            Link(Ring[i], Ring[(i + 1) % Ring.Length]);
        Ring[0].isLapBegining = true;

        // A shortcut across the first corner, from (0, 140) to (60, 200).
        Branch = [Waypoint(new(20, 0, 160)), Waypoint(new(40, 0, 180))];
        Ring[7].beginWayVariation = true;
        Ring[7].alternativeWay = Branch[0];
        Branch[0].previous = Ring[7];
        Ring[13].endWayVariation = true;
        Ring[13].alternativeWay = Branch[1];
        Branch[1].next = Ring[13];
        Link(Branch[0], Branch[1]);
        Ring[0].Initialize();

        Hub = new Node("Hub").Add(
            new SceneManager
            {
                FirstWaypoint = Ring[0],
                LapLength = LapLength,
                totalLaps = 3,
                totalCars = -1,
                EventInfo = new(),
            }
        );
    }

    protected WaypointClass[] Ring { get; }
    protected WaypointClass[] Branch { get; }
    protected SceneManager Hub { get; }

    protected static Node Block(Vector3 centre, Vector3 size, int layer = Layers.Default) =>
        new Node("Block") { Position = centre, Layer = layer }.With(
            new CollisionBox { Size = size, Surface = RoadSurfaces.Track }
        );

    protected static RigidBody BodyOf(CarHandler car) => car.Node.Require<RigidBody>();

    /// <summary>The first car added is the player's. Each has 1000 health and 500 shield.</summary>
    protected CarHandler AddCar(Vector3 position, float yaw = 0)
    {
        var node = Assets
            .Load<Template>(RaceCar.PathOf(CarIDs.Necrolancer))!
            .Instantiate(position, Rotations.FromEuler(0, yaw, 0));
        var car = node.Require<CarHandler>();
        int index = ++Hub.totalCars;
        var info = car.carInfo;
        info.carInfoIndex = index;
        info.carGridIndex = index;
        info.maxHealth = 1000;
        info.maxShield = 500;
        info.IsPlayer = car.isPlayer = index == 0;
        info.respawnBehaviour!.respawnDuration = 1;
        node.Require<CarVisual>().SetTagAndLayers(Layers.Opponents, index == 0 ? "Player" : "Enemy");
        node.Require<CarSetupInitializer>().InitCarPhysics(1);
        car.carNitro.SetMotorPower(0.9f, 10);
        car.carNitro.SetMaxSpeed(36);
        Hub.cars.Add(car);
        Hub.carsInfo.Add(info);
        Hub.carsInScene.Add(node);
        Hub.carDistanceStack.Add(0);
        car.carWeapon.Init();
        return car;
    }

    /// <summary>Lets the cars start and settle, then switches these parts of all of them on.</summary>
    protected void Release(CarHandler.ActionPart parts = CarHandler.ActionPart.All)
    {
        Hub.IsActive = true;
        Run(0.5f);
        Hub.cars.ForEach(car => car.SetGlobalActivity(parts, true));
    }

    /// <summary>Carries a car to a place at a steady speed, whatever its wheels want.</summary>
    protected void Carry(CarHandler car, Vector3 to, float speed = 20) =>
        RunUntil(() =>
        {
            var way = (to - car.Node.Position).Flat();
            BodyOf(car).IsFrozen = false;
            (BodyOf(car).Velocity, BodyOf(car).AngularVelocity) = (way.Unit() * speed, Vector3.Zero);
            return way.Length() < 1;
        });

    static IEnumerable<WaypointClass> Side(Vector3 from, Vector3 to)
    {
        int count = Maths.Round(Vector3.Distance(from, to) / 20);
        return Enumerable
            .Range(0, count)
            .Select(i => Waypoint(Vector3.Lerp(from, to, (float)i / count), isCheckPoint: i == 0));
    }

    static WaypointClass Waypoint(Vector3 position, bool isCheckPoint = false) =>
        new Node("Waypoint") { Position = position }.Add(new WaypointClass { isCheckPoint = isCheckPoint });

    static void Link(WaypointClass from, WaypointClass to) => (from.next, to.previous) = (to, from);
}
