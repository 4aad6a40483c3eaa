/*
 * Keeps wanted values and eases the camera to them frame by frame. Setters change the wanted
 * angles, distance, field of view, sidestep or target at once; OnFrame reads input, lets
 * SystemLerp hold the angles to what camFreeAxes permits, then moves the current values part of
 * the way and hands the result to Place. constHAngle and constVAngle are the resting angles that
 * the fixed modes return to and PartialSwipe stays around. OnFrame does nothing unless IsActive is
 * set and the target is alive, whereas RestoreCameraOrientation jumps regardless.
 */
namespace Darodo.Menus;

/// <summary>Orbits the camera round the car in the garage. Screens set what they want, and it eases there.</summary>
public sealed partial class CamMouseOrbit : Component
{
    public enum MotionTypes
    {
        None,

        /// <summary>Held at the resting angles.</summary>
        Fixed,

        /// <summary>Held at resting angles that revolve.</summary>
        FixedRevolve,
        FullSwipe,

        /// <summary>May be turned a little from the resting angles, and sways.</summary>
        PartialSwipe,
    }

    const float HomeYaw = -45;
    const float HomePitch = 15;
    const float HomeFieldOfView = 50;
    const float RevolveSpeed = 1.5f; // degrees a second

    public Node? target;
    public float distance = 7;
    public float yMinLimit = -20;
    public float yMaxLimit = 80;
    public float distMinLimit = 5;
    public float distMaxLimit = 50;
    public float orbitDamping = 4;
    public float distDamping = 4;
    public float maxDelta = 0.02f; // metres of sway
    public MotionTypes camFreeAxes;
    public float zAngle;

    Camera lens = null!;
    Node? initialTarget;
    float constHAngle;
    float constVAngle;
    float dist;
    float xDispl;
    float newXDispl;
    float newFov;
    float startTime;
    Vector3 targetPos;

    public static CamMouseOrbit? Instance { get; private set; }

    public float hAngle { get; private set; }
    public float vAngle { get; private set; }

    /// <summary>Whether it takes input and moves.</summary>
    public bool IsActive
    {
        get;
        set
        {
            field = value;
            if (value)
            {
                // Tilt is measured as a change, so the reading is taken afresh; otherwise the
                // first frame would see all the tilting done while inactive.
                lastAcceleration = Handheld.Acceleration;
                currentAccel = Vector3.Zero;
            }
        }
    }

    /// <summary>The nearest angle within the limits, going round either way.</summary>
    public static float ClampAngle(float angle, float min, float max)
    {
        // Lets the limits span the wrap: 350 to 10 becomes 350 to 370.
        while (max < min)
            max += 360;
        while (angle > max)
            angle -= 360;
        while (angle < min)
            angle += 360;
        if (angle <= max)
            return angle;
        // Outside the limits, so the nearer one wins. For -20 to 80, whose middle is 30, an angle
        // of 100 lies 70 past it and gives 80; 250 lies 220 past it and gives -20.
        return angle - (max + min) / 2 < 180 ? max : min;
    }

    /// <summary>
    /// Sets wanted and resting angles together, so that SystemLerp does not pull the camera back to
    /// an earlier rest.
    /// </summary>
    public void SetCamRotation(float h, float v)
    {
        hAngle = h;
        constHAngle = h;
        vAngle = v;
        constVAngle = v;
    }

    public void SetCamRotation(float v) => SetCamRotation(hAngle, v);

    public void ResetCamRotation() => SetCamRotation(HomeYaw, HomePitch);

    public void SetCamDistance(bool near) => distance = near ? distMinLimit : distMaxLimit;

    public void SetCamDistance(float metres) => distance = metres;

    /// <param name="xDisplacement">Metres that the camera steps to its right, which moves the car to the left.</param>
    public void SetFOV(float fov, float xDisplacement)
    {
        newFov = fov;
        newXDispl = xDisplacement;
    }

    public void ResetFOV() => SetFOV(HomeFieldOfView, 0);

    /// <param name="newTarget">None for the middle of the car.</param>
    public void SetNewTarget(Node? newTarget) => target = newTarget ?? initialTarget;

    public void SetCameraType(MotionTypes type) => camFreeAxes = type;

    public void SetCamRotZ(float roll) => zAngle = roll;

    /// <summary>Looks at the whole car, and lets the player go round it by dragging within the area.</summary>
    public void TurnFreely(Rect area, bool near)
    {
        camFreeAxes = MotionTypes.FullSwipe;
        activityRectangle = area;
        IsActive = true;
        SetNewTarget(null);
        ResetFOV();
        SetCamDistance(near);
    }

    /// <summary>Jumps to the resting view and stays there.</summary>
    public void RestoreCameraOrientation()
    {
        IsActive = false;
        ResetCamRotation();
        // The wanted and the current value are both set, so nothing is left to ease.
        distance = dist = distMaxLimit;
        xDispl = newXDispl = 0;
        targetPos = target.IfAlive()?.Position ?? Vector3.Zero;
        Place(Rotations.FromEuler(HomePitch, HomeYaw, 0), Vector3.Zero);
    }

    protected override void OnCreated()
    {
        Instance = this;
        lens = Node.Require<Camera>();
        newFov = lens.FieldOfView;
        initialTarget = target;
        // A wide screen brings the camera closer: the factor is 1 at an aspect of 1.33 and about
        // 0.84 at 1.8, which makes the default 50 about 42. It must be applied before
        // RestoreCameraOrientation reads distMaxLimit.
        float closer = 1 - (Maths.Clamp(lens.Aspect, 1.33f, 1.8f) - 1.33f) * 0.15f / 0.44f;
        distMinLimit *= closer;
        distMaxLimit *= closer;
        startTime = Clock.Now - 4 * Rng.Fraction();
        RestoreCameraOrientation();
    }

    protected override void OnFrame()
    {
        if (!IsActive || !target.IsAlive())
            return;
        ReadInput();
        SystemLerp(Maths.Saturate(3 * Clock.Delta));

        // Capped at 1 so that a long frame lands on the goal, not past it.
        float ease = Maths.Saturate(distDamping * Clock.Delta);
        dist = Maths.Lerp(dist, distance, ease);
        targetPos = Maths.Lerp(targetPos, target.Position, ease);
        xDispl = Maths.Lerp(xDispl, newXDispl, ease);
        lens.FieldOfView = Maths.Lerp(lens.FieldOfView, newFov, ease);

        bool sways = camFreeAxes == MotionTypes.PartialSwipe;
        float turn = Clock.Delta * orbitDamping * (sways ? 0.3f : 1);
        Place(
            Rotations.Slerp(Node.Rotation, Rotations.FromEuler(vAngle, hAngle, zAngle), turn),
            sways ? Sway() : Vector3.Zero
        );
    }

    protected override void OnDestroyed() => Instance = null;

    void SystemLerp(float ease)
    {
        if (camFreeAxes is MotionTypes.Fixed or MotionTypes.FixedRevolve)
            (hAngle, vAngle) = (Maths.Lerp(hAngle, constHAngle, ease), Maths.Lerp(vAngle, constVAngle, ease));
        // The resting yaw and, below, the wanted yaw turn by the same step, so the wanted one does
        // not trail behind. FullSwipe turns only the latter.
        if (camFreeAxes is MotionTypes.FixedRevolve)
            constHAngle -= RevolveSpeed * Clock.Delta;
        if (camFreeAxes is MotionTypes.FixedRevolve or MotionTypes.FullSwipe)
            hAngle -= RevolveSpeed * Clock.Delta;
        if (camFreeAxes is MotionTypes.PartialSwipe)
        {
            hAngle = ClampAngle(hAngle, constHAngle - 8, constHAngle + 8);
            vAngle = ClampAngle(vAngle, constVAngle - 5, constVAngle + 5);
        }
    }

    /// <summary>
    /// At the default maxDelta, swings up to 4 cm sideways in about 19 seconds and 2 cm up and down
    /// in about 12.
    /// </summary>
    Vector3 Sway()
    {
        float time = Clock.Now - startTime;
        return maxDelta * new Vector3(2 * MathF.Sin(time * 0.3257f), MathF.Sin(time * 0.52f), 0);
    }

    /// <summary>
    /// The position is worked out from the rotation itself, so the camera faces the target even
    /// halfway through a turn, apart from xDispl and sway.
    /// </summary>
    void Place(Quaternion rotation, Vector3 sway) =>
        Node.SetPose(rotation.Apply(new(xDispl, 0, -dist)) + targetPos + sway, rotation);
}
