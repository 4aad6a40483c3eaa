namespace Darodo.Racing;

/// <summary>Directs the race camera: which car it follows, whether it looks ahead or back, and what it does at a wreck.</summary>
public sealed class CameraControl : Component
{
    const float ReversingSpeed = -9; // m/s
    const float ManualHoldSeconds = 2;
    const float TurnRate = 13;

    // Just short of a half turn and just past none, so that the swing takes the side it is told to.
    const float AheadAngle = 0.01f;
    const float BackAngle = 179.99f;

    /// <summary>Null outside a race.</summary>
    public static CameraControl? instance { get; private set; }

    public Node? Target;

    CamSmoothFollow camSmoothFollow = null!;
    CamFakeOverlay? camFakeOverlay;
    Node? lastTarget;
    CarHandler? targetCar;
    Quaternion finalRotation = Quaternion.Identity;
    float timer;
    bool canRevolve = true;

    public Camera Camera { get; private set; } = null!;
    public WeatherController? weatherController { get; private set; }

    /// <summary>1 looking ahead, -1 looking back.</summary>
    public int cameraLookForward { get; private set; } = 1;

    /// <summary>The point of the car that the chase follows. Turning it turns the view.</summary>
    Node? Target2 => camSmoothFollow.Target;

    bool LooksBack => cameraLookForward < 0;

    /// <summary>Toggles the view.</summary>
    public void Next() => Look(ahead: LooksBack);

    /// <summary>Turns the view as asked. A look back then lasts until it is taken back.</summary>
    public void Look(bool ahead)
    {
        canRevolve = ahead;
        Turn(ahead);
        timer = Clock.Now + ManualHoldSeconds;
    }

    public void Reset()
    {
        if (LooksBack)
            Forward();
        canRevolve = true;
    }

    public void Back() => Turn(ahead: false);

    public void Forward() => Turn(ahead: true);

    public void StartCarExplodedAction(Color screenColor, float duration)
    {
        camSmoothFollow.isFollowing = false;
        camFakeOverlay?.StartOverlayEffect(screenColor, duration);
        Reset();
        ArrowController.IsCamLooking = false;
    }

    public void StopCarExplodedAction()
    {
        camSmoothFollow.isFollowing = true;
        camFakeOverlay?.StopOverlayEffect();
        Look(ahead: true); // nothing showed if the view was turned meanwhile
    }

    /// <summary>The way to swing round, 1 or -1, that keeps the camera over the road.</summary>
    public int DetectSideBorder()
    {
        if (targetCar?.aiDriverController is not { LaneIndx: 1 or 2 } driver)
            return 1;
        bool alongRoad = Vector3.Dot(driver.RoadLocalDirection(), targetCar.Node.Forward) >= 0;
        return (driver.LaneIndx == 2) == alongRoad ? 1 : -1;
    }

    protected override void OnCreated()
    {
        instance = this;
        Camera = Node.GetBelow<Camera>()!;
        weatherController = Node.Get<WeatherController>();
        camSmoothFollow = Node.Require<CamSmoothFollow>();
        camFakeOverlay = Node.GetBelow<CamFakeOverlay>(includeInactive: true);
    }

    protected override void OnStart()
    {
        AdoptTarget();
        camSmoothFollow.Enabled = true;
    }

    protected override void OnFrame()
    {
        if (Target != lastTarget)
            AdoptTarget();
        if (!canRevolve || Clock.Now <= timer || targetCar is not { IsActive: true })
            return;

        float speed = targetCar.GetSpeed();
        if (speed < ReversingSpeed && targetCar.IsGearBackward())
            Back();
        else if (speed > 0)
            Forward();
    }

    protected override void OnLateFrame()
    {
        if (Target2 is { } pivot)
            pivot.LocalRotation = Rotations.Slerp(pivot.LocalRotation, finalRotation, TurnRate * Clock.Delta);
    }

    protected override void OnDestroyed() => instance = null;

    void AdoptTarget()
    {
        lastTarget = Target;
        if (Target?.Get<CarCameras>() is not { } view)
            return;
        targetCar = Target.Get<CarHandler>();
        camSmoothFollow.Target = view.CameraLookAtPoint;
        camSmoothFollow.SetCamParam(view.viewDistance, view.viewHeight);
        camSmoothFollow.rotationDamping = view.viewDamping;
    }

    void Turn(bool ahead)
    {
        if (Target2 is not { } pivot)
            return;
        int side = DetectSideBorder();
        var (from, to) = ahead ? (BackAngle, AheadAngle) : (AheadAngle, BackAngle);
        if (ahead == LooksBack)
            pivot.LocalRotation = Rotations.About(Direction.Up, side * from);
        finalRotation = Rotations.About(Direction.Up, side * to);
        cameraLookForward = ahead ? 1 : -1;

        weatherController?.SetWindOrientation(ahead);
        AimGUIDynamic.instance?.ActivateAim(ahead);
        ArrowController.IsCamLooking = ahead;
    }
}
