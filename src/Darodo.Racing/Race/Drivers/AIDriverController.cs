namespace Darodo.Racing;

/// <summary>Drives a computer car along the ring. On the player's car it follows the progress and advises the steering.</summary>
public sealed partial class AIDriverController : Component
{
    const float LaneWidth = 4;
    const float LostOnBranch = 15; // metres from the road's line
    const float OffRoad = 20;

    public enum DriverType
    {
        Ordinary,
        Multiplayer,
        SimpleMultiplayer,
        Tutorial,
    }

    public float throttleInput;
    public float brakeInput;
    public float steerInput;
    public float handbrakeInput;

    public float maxThrottleInput = 1;
    public float incrementMI = 0.05f; // throttle a frame
    public bool nitroAllowed = true;
    public DriverType driverType;

    /// <summary>The player is at the wheel now; false on autopilot.</summary>
    public bool isPlayer;

    /// <summary>This is the player's car, whoever drives it.</summary>
    public bool naturalPlayer;
    public bool wayVariability = true;

    // How far ahead the steering aims, at rest and at top speed.
    public float minRDistance = 15;
    public float maxRDistance = 25;

    /// <summary>The speed to keep, in km/h.</summary>
    public float maxWPSpeed;

    /// <summary>The point that the steering aims at.</summary>
    public Vector3 rabbit;

    /// <summary>The cosine between the car's heading and the way to the rabbit.</summary>
    public float dotBtwnRabitNCar = 1;
    public RoadPointHandler RoadHandler_R = new();

    float carTopSpeed;
    Vector3 oldPosition;
    bool defaultWay = true;
    WaypointClass? wayVariativeWP;

    /// <summary>Since the last fork the car may be on either way, whoever drove it there.</summary>
    bool startRaycast;
    float equidistance;
    int eqCarID = -1;

    public int CarIndex { get; set; }

    /// <summary>In km/h along the car.</summary>
    public float CarSpeed => carControl.GetSpeed() * Maths.KmhPerMps;

    /// <summary>The seconds in which a replayed opponent is to finish.</summary>
    public float AverageRaceTime { get; set; }

    /// <summary>Reads in km/h, but is set in m/s.</summary>
    public float CarTopSpeed
    {
        get => carTopSpeed;
        set => carTopSpeed = value * Maths.KmhPerMps;
    }

    public bool IsPlayer
    {
        get => isPlayer;
        set
        {
            isPlayer = value;
            SetLaneToOrigin();
            ShowWrongWay(false);
        }
    }

    static SceneManager Hub => SceneManager.Instance!;
    CarHandler carControl => field ??= Node.Require<CarHandler>();
    CarInfo carInfo => carControl.carInfo;
    CarNitro carNitro => carControl.carNitro;
    bool IsBurningNitro => carNitro.NitroIsActivated();
    bool IsOnline => driverType is DriverType.Multiplayer or DriverType.SimpleMultiplayer;

    public static bool CheckForVariativeEnd(WaypointClass wp, bool opening) =>
        opening ? wp.endWayVariation : wp.beginWayVariation;

    public bool IsSpeedExceeding() => CarSpeed > maxWPSpeed && !IsBurningNitro;

    /// <summary>Call it once the race's lap count is final: samples beyond the finish are dropped.</summary>
    public void SetMultiplayerMode(float averageTime, IEnumerable<RoadPoint>? pvpRoadPoints)
    {
        AverageRaceTime = averageTime;
        RoadHandler_R = new RoadPointHandler(pvpRoadPoints, Hub.LapLength * Math.Max(Hub.totalLaps, 1));
        driverType = RoadHandler_R.IsAvailable() ? DriverType.Multiplayer : DriverType.SimpleMultiplayer;
    }

    /// <summary>Keeps this car a distance ahead of another.</summary>
    public void SetEquidistantCar(int carIndx, float distance)
    {
        if (carIndx >= 0 && carIndx != carInfo.carInfoIndex)
        {
            equidistance = distance;
            eqCarID = carIndx;
            wayVariability = false;
            driverType = DriverType.Tutorial;
        }
    }

    public void ReleaseEquidistantCar()
    {
        driverType = DriverType.Ordinary;
        eqCarID = -1;
        wayVariability = true;
    }

    public void PlayNitro() => carNitro.FakeNitroPLay(2);

    protected override void OnCreated() => SetCurrentWaypointByPos(Node.Position);

    protected override void OnStart()
    {
        CarIndex = carInfo.carInfoIndex;
        IsPlayer = naturalPlayer = carControl.isPlayer;
        throttleInput = 1;
        maxWPSpeed = currentWayPoint.maxSpeed;
        CarTopSpeed = carControl.MaxSpeed;
        oldPosition = Node.Position;
        carAIControllers =
        [
            .. Hub
                .carsInfo.Select(car => car.aiDriverControllerScript)
                .OfType<AIDriverController>()
                .Where(other => other != this),
        ];
        ResetInitLanes();
        actBeginTime = Clock.Now + StartingLaneSeconds;
    }

    protected override void OnFrame()
    {
        // In a pause the dice thrown in every frame would light every rival's nitro.
        if (Clock.Delta == 0)
            return;
        CheckCurrentWP();
        if (isPlayer)
            FindPlayerLane();
        if (!isPlayer)
            Drive();
        else if (UserSettings.Instance.usingDriveAssist)
            MotionAI();
    }

    void Drive()
    {
        if (driverType != DriverType.Multiplayer)
            ChooseLane();
        MotionAI();
        CorrectCarSpeed(currentWayPoint.canUseNitro && nitroAllowed);
        collisionDanger = false;
    }

    void CheckCurrentWP()
    {
        startRaycast = currentWayPoint.beginWayVariation || startRaycast && !currentWayPoint.endWayVariation;
        if (!isPlayer)
            ChooseWay();
        var next = currentWayPoint.GetCurrentWayPoint(oldPosition, Node.Position, isPlayer, defaultWay);
        oldPosition = Node.Position;
        if (!isPlayer && (next != currentWayPoint || driverType == DriverType.Tutorial))
            maxWPSpeed = TargetSpeed();
        currentWayPoint = next;
        if (naturalPlayer)
            CheckWrongWay();
        if (isPlayer && CarDeviation() > OffRoad)
            RefreshCurrentWP();
    }

    void ChooseWay()
    {
        if (!currentWayPoint.beginWayVariation || !wayVariability || currentWayPoint.IsBranchShut)
        {
            defaultWay = true;
            wayVariativeWP = null;
        }
        else if (currentWayPoint != wayVariativeWP)
        {
            defaultWay = Rng.Int(0, 5) != 1;
            wayVariativeWP = currentWayPoint;
        }

        if (startRaycast && CarDeviation() > LostOnBranch)
            FollowTheWayTaken();
    }

    /// <summary>A car that was pushed into the other way finds a wall between itself and its waypoint.</summary>
    void FollowTheWayTaken()
    {
        if (
            !Physics.CastLine(
                Node.Position + Direction.Up * 2,
                currentWayPoint.Position,
                out _,
                Layers.Mask(Layers.Default)
            )
        )
            return;
        var nearest = GetNearestWPOfAll();
        if (nearest != currentWayPoint)
        {
            currentWayPoint = nearest;
            defaultWay = !defaultWay;
        }
    }

    float TargetSpeed()
    {
        if (IsOnline)
        {
            float remaining = Maths.Clamp(
                AverageRaceTime - Hub.modeManager.elapsed,
                0.01f,
                MathF.Max(AverageRaceTime, 0.01f)
            );
            return Maths.Clamp(Hub.GetDistanceLeft(CarIndex) / remaining * Maths.KmhPerMps, 100, 400);
        }
        if (driverType == DriverType.Ordinary)
            return currentWayPoint.maxSpeed / 200 * carTopSpeed;
        if (eqCarID < 0)
            return 150;
        return Hub.GetCurrentCarDistance(CarIndex) - Hub.GetCurrentCarDistance(eqCarID) > equidistance
            ? 110
            : 180;
    }

    void MotionAI()
    {
        SetRabbitPosition();
        float turn = GetSteerVector().Y;
        bool isSharp = MathF.Abs(turn) >= 0.85f;
        steerInput = isSharp ? Maths.Sign(turn) : Maths.Clamp(turn * 1.2f * CarSpeed / carTopSpeed, -1, 1);
    }

    void SetRabbitPosition()
    {
        Get_WP_FromNearestByDistance(
            Maths.Lerp(minRDistance, maxRDistance, CarSpeed / carTopSpeed),
            out var onLine,
            out var facing
        );
        float offset =
            driverType == DriverType.Multiplayer
                ? RoadHandler_R.Find(Hub.GetCurrentCarDistance(CarIndex)).deviation
                : LaneIndx switch
                {
                    LeftLane => -LaneWidth,
                    RightLane => LaneWidth,
                    _ => 0,
                };
        rabbit = onLine + facing.Apply(Direction.Right) * offset;
    }

    /// <summary>Points up for a turn to the right; its length is the sine of the angle, or 1 when the rabbit is behind.</summary>
    Vector3 GetSteerVector()
    {
        var toRabbit = (rabbit - Node.Position).Flat().Unit();
        var heading = Node.Forward.Flat().Unit();
        dotBtwnRabitNCar = Vector3.Dot(toRabbit, heading);
        var turn = Vector3.Cross(heading, toRabbit);
        return dotBtwnRabitNCar >= 0 ? turn : Direction.Up * Maths.Sign(turn.Y);
    }

    void CorrectCarSpeed(bool useNitro)
    {
        if (IsBurningNitro)
            return;
        if (Rng.Int(0, 50) == 1 && useNitro)
        {
            throttleInput = 1;
            carNitro.Nitro(true);
            return;
        }
        throttleInput = Maths.Clamp(
            throttleInput + (CarSpeed < maxWPSpeed ? incrementMI : -incrementMI),
            0,
            MathF.Min(maxThrottleInput, 1)
        );
    }
}
