/*
 * Holds the race camera behind the node in Target, or sends it to a fixed viewing point while
 * isFollowing is false. Each late frame places the camera, aims it from the new place, then eases
 * distance, height and view angle for the next frame. CameraControl supplies the target and its
 * distances, and swings the view by turning that node. A temporary look target changes place, aim
 * and view angle together until its time runs out.
 */
namespace Darodo.Racing;

/// <summary>The chase camera: trails the car, keeps clear of ground and walls, and widens the view with speed.</summary>
public sealed class CamSmoothFollow : Component
{
    const float _fieldOfViewInit = 60;
    const float NarrowestLook = 20;
    const float GroundClearance = 1;
    const float RayLift = 3; // ground rays start this far above their point
    const float SpectatorDistance = 12;
    const int Ground = 1 << Layers.Road;
    const int Walls = 1 << Layers.Default;

    /// <summary>Null outside a race.</summary>
    public static CamSmoothFollow? instance { get; private set; }

    public bool isFollowing = true; // false while the car is a wreck
    public float distance = 10;
    public float height = 5;
    public float heightDamping = 2;
    public float rotationDamping = 3;
    public bool tiltIsOn;
    public float tiltDumping = 4;
    public float tiltAngle = 45;
    public float maxCarGroundDist = 10;
    public float cameraMoveDamper = 2;

    Camera cam = null!;
    CarHandler? targetCarHandler;
    /// <summary>
    /// The resting view angle, not a ceiling: Approach adds the widening for speed, up to 10
    /// degrees normally and 30 under nitro.
    /// </summary>
    float _maxFieldOfView = _fieldOfViewInit;
    float _minHeight = 0.7f;
    float _distanceInit;
    float _heightInit;
    Quaternion currentTargetRotation = Quaternion.Identity;
    Vector3 shift; // out of the walls
    Vector3? camExplPos; // from where a wreck is watched
    Node? tempTarget;
    float timer;

    public Node? Target
    {
        get;
        set
        {
            field = value;
            // CameraControl sets a child of the car as target, so the handler is sought from the
            // root.
            targetCarHandler = value?.Root.Get<CarHandler>();
        }
    }

    public static Vector3 TwitchPoint() => Direction.Up * Rng.Float(-0.01f, 0.01f);

    /// <summary>
    /// Sets the current values too, so the view jumps instead of easing. Call it before the chase
    /// runs: the resting values start at 0, and Approach would draw the camera in towards them.
    /// </summary>
    public void SetCamParam(float _dist, float _height)
    {
        _distanceInit = distance = _dist;
        _heightInit = height = _height;
        _minHeight = 0.66f * _height;
    }

    /// <summary>Looks at something else for a while, from just in front of the car.</summary>
    public void FixCamLook(Node? target, float FOV, float time)
    {
        timer = Clock.Now + time;
        if (target is null)
            return;
        tempTarget = target;
        _maxFieldOfView = FOV;
    }

    public void UnfixCamLook()
    {
        tempTarget = null;
        _maxFieldOfView = _fieldOfViewInit;
    }

    /// <summary>The offset that takes a camera position out of the walls beside and behind it, but not into the car.</summary>
    public Vector3 WallDetector(Vector3 camPosition, float sideDist, float minDistToCar)
    {
        if (Target is null)
            return Vector3.Zero;

        var normals = Vector3.Zero;
        float push = 0;
        var (right, forward) = (Target.Right, Target.Forward);
        // Each side ray starts 1 m across from the camera, so a wall that it has just slipped
        // through is still met from the front.
        bool squeezedRight =
            Physics.CastRay(camPosition - right, right, out var wall, 6, Walls) && PushOut(wall);
        bool squeezedLeft = Physics.CastRay(camPosition + right, -right, out wall, 6, Walls) && PushOut(wall);
        if (Physics.CastRay(camPosition + forward * 5, -forward, out wall, 10, Walls))
        {
            // Opposite walls cancel out, so a wall behind then sets the direction alone, while
            // push keeps the largest depth.
            if (squeezedLeft && squeezedRight)
                normals = Vector3.Zero;
            PushOut(wall);
        }
        if (push <= 0)
            return Vector3.Zero;

        var offset = normals.Unit() * push;
        // If the push would end closer to the car than minDistToCar, the camera goes out to about
        // that distance along the same line. The 0.001 avoids dividing by zero.
        var overCar = Target.DrawPosition with { Y = camPosition.Y - 0.2f };
        var away = camPosition + offset - overCar;
        float gap = away.Length();
        return gap < minDistToCar ? overCar + away * minDistToCar / (gap + 0.001f) - camPosition : offset;

        bool PushOut(RayHit hit)
        {
            // What the camera lacks of sideDist, measured from the wall's plane: with 1.5,
            // standing 0.5 m in front gives 1, and 1 m behind it gives 2.5.
            float depth = sideDist - Vector3.Dot(camPosition - hit.Point, hit.Normal);
            if (depth <= 0)
                return false;
            normals += hit.Normal;
            push = MathF.Max(push, depth);
            return true;
        }
    }

    protected override void OnCreated() => instance = this;

    protected override void OnStart()
    {
        cam = Node.Require<CameraControl>().Camera;
        cam.FieldOfView = _fieldOfViewInit;
        currentTargetRotation = Node.Rotation;
        GlobalClass.Instance.isTiltOn = tiltIsOn;
    }

    protected override void OnLateFrame()
    {
        if (Target is not { } target)
            return;
        // The ray starts 3 m up, so a reach of 10 finds road down to 7 m below the car. With none
        // there, the camera is not moved along.
        if (GroundBelow(target.DrawPosition, maxCarGroundDist) is { } ground)
        {
            // The viewing point is picked once per wreck, so it does not drift with a sliding car;
            // Follow clears it.
            if (isFollowing)
                Follow(target);
            else
                Node.Position = Maths.Lerp(Node.Position, camExplPos ??= SpectatorPoint(ground), Clock.Delta);
        }
        if (isFollowing)
            Aim(target);
        AdaptToSpeed();
    }

    protected override void OnDestroyed()
    {
        instance = null;
        TqDebug.Log("CamSmoothFollow detroyed");
    }

    static Vector3? GroundBelow(Vector3 point, float reach = 10) =>
        Physics.CastRay(point + Direction.Up * RayLift, Direction.Down, out var hit, reach, Ground)
            ? hit.Point
            : null;

    void Follow(Node target)
    {
        currentTargetRotation = Rotations.Slerp(
            currentTargetRotation,
            target.DrawRotation,
            rotationDamping * Clock.Delta
        );
        var car = target.DrawPosition;
        var place = tempTarget is null
            ? car - currentTargetRotation.Apply(Direction.Forward) * distance
            : car + (tempTarget.DrawPosition - car).Unit() * 3;
        place += Node.Up * height;
        if (GroundBelow(place) is { } ground)
            place.Y = MathF.Max(place.Y, ground.Y + GroundClearance);

        // Eased apart from place, which is worked out anew each frame, so the camera slides off
        // walls without a jump.
        shift = Maths.Lerp(shift, WallDetector(place, sideDist: 1.5f, minDistToCar: 1.7f), 3 * Clock.Delta);
        Node.Position = place + shift;
        camExplPos = null;
    }

    Vector3 SpectatorPoint(Vector3 wreck)
    {
        // The sign keeps the point on the side the camera looks from: facing against the road
        // gives -1, which puts it 12 m further along the road.
        var road = targetCarHandler?.aiDriverController.RoadLocalDirection() ?? Node.Forward;
        var point =
            wreck
            - road * Maths.Sign(Vector3.Dot(road, Node.Forward)) * SpectatorDistance
            + Node.Up * (height + 1);
        return GroundBelow(point) is { } ground ? point with { Y = ground.Y + GroundClearance } : point;
    }

    void Aim(Node target)
    {
        if (tempTarget is not null)
        {
            var towards = Rotations.Facing(tempTarget.DrawPosition + Direction.Up - Node.Position);
            Node.Rotation = Rotations.Slerp(Node.Rotation, towards, 5 * Clock.Delta);
            return;
        }

        var look = Rotations.Facing(target.DrawPosition + Direction.Up * height / 2 - Node.Position);
        Node.Rotation =
            GlobalClass.Instance.DeviceIsMobile() && GlobalClass.Instance.isTiltOn
                ? RolledBySteering(look)
                : look;
    }

    Quaternion RolledBySteering(Quaternion look)
    {
        // Both ends share pitch and yaw, so only the roll is eased. Steering 1 with tiltAngle 45
        // rolls towards -45 degrees.
        var angles = look.ToEuler();
        return Rotations.Slerp(
            Rotations.FromEuler(angles with { Z = Node.Euler.Z }),
            Rotations.FromEuler(angles with { Z = -(targetCarHandler?.SteerInput ?? 0) * tiltAngle }),
            tiltDumping * Clock.Delta
        );
    }

    void AdaptToSpeed()
    {
        if (tempTarget is not null)
        {
            float range = Vector3.Distance(Node.Position, tempTarget.Position);
            // Zooms in with range: 25 m gives 40 degrees, 50 m or more gives 20.
            _maxFieldOfView = Maths.Clamp(_fieldOfViewInit - 0.8f * range, NarrowestLook, _fieldOfViewInit);
            if (Clock.Now > timer)
                UnfixCamLook();
        }

        float pace = targetCarHandler is { } car ? car.GetSpeed() / (car.MaxSpeed + 0.01f) : 0;
        ArrowController.SpeedMultiplier = pace;
        if (GlobalClass.Instance.isNitro <= 0)
        {
            Approach(_distanceInit, _heightInit, widening: 10 * Maths.Saturate(pace));
            return;
        }

        // With a set height of 3.5, full pace lowers the camera towards 3.3, and the floor is
        // 2.31. The view widens by at least 15 degrees, even at a crawl.
        Approach(
            _distanceInit + 0.1f * pace,
            Maths.Clamp(_heightInit - 0.2f * pace, _minHeight, _heightInit),
            widening: 30 * Maths.Clamp(pace, 0.5f, 1)
        );
        // Comes after Aim, so it shakes the place without turning the view, and Follow overwrites
        // it next frame.
        Node.Position += TwitchPoint() * Maths.Saturate(1000 * Clock.Delta);
    }

    void Approach(float targetDistance, float targetHeight, float widening)
    {
        distance = Maths.Lerp(distance, targetDistance, cameraMoveDamper * Clock.Delta);
        height = Maths.Lerp(height, targetHeight, cameraMoveDamper * Clock.Delta);
        float targetFieldOfView = _maxFieldOfView + widening;
        cam.FieldOfView = Maths.Lerp(cam.FieldOfView, targetFieldOfView, Clock.Delta);
    }
}
