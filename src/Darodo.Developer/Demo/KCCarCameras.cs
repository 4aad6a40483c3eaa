/*
 * Places the camera in each late frame from the target's drawn pose, by one of four modes: a
 * damped chase, a mouse orbit, a seat fixed to the target, or a map view. OnPhysicsStep separately
 * turns the car's acceleration into deltaMovement and deltaPitchAngle, which take effect only in
 * the fixed mode with dampFixedCamera on. The modes share x, y, distance and height, so code that
 * changes mycamera should set these too, as KCCarCamerasController does.
 */
namespace Darodo.Developer;

/// <summary>Moves a test scene's camera after a car.</summary>
public sealed class KCCarCameras : Component
{
    public enum Cameras
    {
        SmoothLookAt,
        MouseOrbit,
        FixedTo,
        Map,
    }

    /// <summary>
    /// Limits on the car's own axes: sideways, up and forward.
    /// </summary>
    static readonly Vector3 MostSway = new(0.01f, 0.1f, 0.2f);

    public Cameras mycamera;

    /// <summary>The car, or a marker in it.</summary>
    public Node? target;

    /// <summary>The car.</summary>
    public Node? mtarget;
    public float distance = 10;
    public float height = 2.5f;
    public float yawAngle;

    /// <summary>Degrees in the fixed mode; in the chase, metres from the camera's height to the point it looks at.</summary>
    public float pitchAngle = -2.5f;
    public float rotationDamping = 3;
    public float heightDamping = 2;
    public bool dampFixedCamera;
    public bool mouseOrbitFixedCamera;
    public bool driverView;

    // Looking round with the mouse; x is the yaw and y the pitch.
    public float xSpeed = 10;
    public float ySpeed = 10;
    public float yMinLimit = -20;
    public float yMaxLimit = 80;
    public float distanceMin = 4;
    public float distanceMax = 30;
    public float mouseDamping = 10;
    public float x;
    public float y;

    Vector3 velocity;
    Vector3 deltaMovement;
    float deltaPitchAngle;

    /// <summary>
    /// Takes off at most one turn before clamping: with limits -20 and 80, 370 becomes 10, while
    /// 800 becomes 440 and ends at 80.
    /// </summary>
    public static float ClampAngle(float angle, float min, float max) =>
        Maths.Clamp(MathF.Abs(angle) > 360 ? angle - MathF.CopySign(360, angle) : angle, min, max);

    /// <summary>
    /// Later target may move to a marker in the car, while mtarget stays the car whose body is
    /// measured.
    /// </summary>
    protected override void OnStart() => mtarget = target;

    protected override void OnLateFrame()
    {
        if (!target.IsAlive())
            return;
        var (position, angles) = (target.DrawPosition, target.DrawRotation.ToEuler());
        switch (mycamera)
        {
            case Cameras.SmoothLookAt:
                Chase(position, angles.Y);
                break;
            case Cameras.MouseOrbit:
                Orbit(position);
                break;
            case Cameras.FixedTo:
                Ride(position, angles, target.DrawRotation.Apply(deltaMovement));
                break;
            case Cameras.Map:
                // Angles cannot be read back while looking straight down, so the turn is made about the vertical.
                float turn = Vectors.AngleAbout(Node.Right.Flat(), target.Right.Flat(), Direction.Up);
                // The camera follows the car across the ground and in its turn, but keeps its own
                // height.
                Node.SetPose(
                    position with
                    {
                        Y = Node.Position.Y,
                    },
                    Rotations.About(Direction.Up, turn) * Node.Rotation
                );
                break;
        }
    }

    protected override void OnPhysicsStep()
    {
        if (!dampFixedCamera || mtarget?.Get<RigidBody>() is not { } body)
            return;
        float step = Clock.StepLength;
        var oldVelocity = velocity;
        velocity = mtarget.DirectionToLocal(body.Velocity);
        var accel =
            (velocity - oldVelocity) / step
            + Direction.Right * (mtarget.Get<KCCarDynamics>()?.GetCentrifugalAccel() ?? 0);
        // With a step of 0.02 s, 10 m/s² forward gives 10 * 0.0004 * 5 = 0.02, within the limit of
        // 0.2; the pitch then becomes 20 * -0.02 = -0.4 degrees.
        deltaMovement = Vector3.Clamp(accel * step * step * 5, -MostSway, MostSway);
        deltaPitchAngle = Maths.Clamp(20 * (deltaMovement.Y - deltaMovement.Z), -5, 5);
    }

    void Chase(Vector3 position, float heading)
    {
        float yaw = Maths.LerpAngle(Node.Euler.Y, heading + yawAngle, rotationDamping * Clock.Delta);
        float level = Maths.Lerp(Node.Position.Y, position.Y + height, heightDamping * Clock.Delta);
        // The damped yaw sets the spot behind the target; the height is damped at its own rate and
        // so replaces Y.
        Node.Position = (position - Rotations.FromEuler(0, yaw, 0).Apply(Direction.Forward) * distance) with
        {
            Y = level,
        };
        // The default height 2.5 and pitchAngle -2.5 cancel, so the camera then looks at the
        // target's own position.
        Node.Face(position + Direction.Up * (height + pitchAngle));
    }

    void Orbit(Vector3 position)
    {
        FollowMouse();
        var rotation = Rotations.Slerp(Node.Rotation, Rotations.FromEuler(y, x, 0), Clock.Delta * mouseDamping);
        distance = Maths.Clamp(distance - NamedInput.Axis("Mouse ScrollWheel") * 5, distanceMin, distanceMax);
        // The place is derived from the blended rotation, so the target stays in the middle of the
        // view during a turn.
        Node.SetPose(position + rotation.Apply(Direction.Back * distance), rotation);
    }

    void Ride(Vector3 position, Vector3 angles, Vector3 sway)
    {
        if (mouseOrbitFixedCamera)
            FollowMouse();
        else
            x = y = 0;
        angles += new Vector3(pitchAngle, yawAngle, 0);
        Node.Rotation = dampFixedCamera
            ? Rotations.Slerp(
                Node.Rotation,
                Rotations.FromEuler(angles + new Vector3(y + deltaPitchAngle, x, 0)),
                Clock.Now
            )
            : Rotations.FromEuler(angles);
        // Needs the rotation set just before, since Node.Forward reads it. The sway is subtracted,
        // so the camera lags behind a car that speeds up.
        Node.Position =
            position + Direction.Up * height - Node.Forward * distance - (dampFixedCamera ? sway : default);
    }

    void FollowMouse()
    {
        x += NamedInput.Axis("Mouse X") * xSpeed;
        y = ClampAngle(y - NamedInput.Axis("Mouse Y") * ySpeed, yMinLimit, yMaxLimit);
    }
}
